import { restoreEmpty } from "@/base-models/left-out";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { nls } from "./texts";

export type AccountType = keyof typeof nls.accountTypes;

export interface Relationship {
  code: string;
  name: string;
}

export interface RelatedTask {
  id: string;
  name: string;
  /** The codes of those that allow it. */
  relationships: string[];
}

/** What each relationship to an account allows. */
export interface Matrix {
  relationships: Relationship[];
  tasks: RelatedTask[];
  /** The type in view: whoever goes on to edit what he looks at, or to its review, finds the same one there. */
  shownType: AccountType;
}

export const relationshipMatrix = { url: "relationships/matrix" } as const;

export async function fetchMatrix(): Promise<Matrix> {
  const { relationships = [], tasks = [] }: Partial<Omit<Matrix, "shownType">> = await baseService.fetch({
    ...relationshipMatrix,
    lists: ["tasks.relationships"],
  });
  return { relationships, tasks: tasks.map((task) => restoreEmpty(task, { relationships: [] })), shownType: "CH" };
}

export interface SentMatrix {
  tasks: Omit<RelatedTask, "name">[];
}

export const saveMatrix = (matrix: SentMatrix): Promise<Answer> => baseService.update({ ...relationshipMatrix, body: matrix });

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
  /** Codes of the relationships that allow this transaction. */
  relationships: string[];
}

/** The transactions that each relationship to an account allows. */
export interface Matrix {
  relationships: Relationship[];
  tasks: RelatedTask[];
  /** The account type in view. It stays the same when the user continues to the form or its review. */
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

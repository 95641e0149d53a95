import { complete } from "@/base-models/left-out";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";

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
}

export const relationshipMatrix = { url: "relationships/matrix" } as const;

export async function fetchMatrix(): Promise<Matrix> {
  const { relationships = [], tasks = [] }: Partial<Matrix> = await baseService.fetch({
    ...relationshipMatrix,
    lists: ["tasks.relationships"],
  });
  return { relationships, tasks: tasks.map((task) => complete(task, { relationships: [] })) };
}

export interface SentMatrix {
  tasks: Omit<RelatedTask, "name">[];
}

export const saveMatrix = (matrix: SentMatrix): Promise<Answer> => baseService.update({ ...relationshipMatrix, body: matrix });

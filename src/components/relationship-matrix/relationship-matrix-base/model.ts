import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";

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

export async function fetchMatrix(): Promise<Matrix> {
  const { relationships, tasks }: Matrix = await baseService.fetch({ url: "relationships/matrix" });
  return { relationships, tasks };
}

export const saveMatrix = ({ tasks }: Matrix): Promise<Answer> => {
  const data = JSON.stringify({ tasks: tasks.map(({ id, relationships }) => ({ id, relationships })) });
  return baseService.update({ url: "relationships/matrix", data });
};

import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";

/** The bank's staff who work for a branch. */
export interface UserList {
  branchCode: string;
  users: { userId: string }[];
}

const resource = { url: "adminCreateMap/{branchCode}", version: "cz/v1" } as const;

export async function fetchUserList(branchCode: string): Promise<UserList> {
  const { users }: UserList = await baseService.fetch({ ...resource }, { branchCode });
  return { branchCode, users };
}

export const saveUserList = ({ branchCode, users }: UserList): Promise<Answer> =>
  baseService.update({ ...resource, body: { users } }, { branchCode });

import type { Answer } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";

/** The bank's staff who work for a branch. */
export interface UserList {
  branchCode: string;
  users: { userId: string }[];
}

const resource = { url: "adminCreateMap/{branchCode}", version: "cz/v1" } as const;

export const fetchUserList = async (branchCode: string): Promise<UserList> => ({
  branchCode,
  users: await fetchList("users", { ...resource }, { branchCode }),
});

export const saveUserList = ({ branchCode, users }: UserList): Promise<Answer> =>
  baseService.update({ ...resource, body: { users } }, { branchCode });

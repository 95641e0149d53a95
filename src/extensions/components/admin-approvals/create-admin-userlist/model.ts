/*
 * Reads and saves the staff of a branch through one address, with the branch code as part of it.
 */
import type { Answer } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";

/** The bank's staff who work for a branch. */
export interface UserList {
  branchCode: string;
  users: { userId: string }[];
}

/**
 * Both calls below share this, so they can't drift apart.
 */
export const oneUserList = { url: "adminCreateMap/{branchCode}", version: "cz/v1" } as const;

/**
 * The code is put back into the result, so that a list always says which branch it belongs to.
 */
export const fetchUserList = async (branchCode: string): Promise<UserList> => ({
  branchCode,
  users: await fetchList("users", oneUserList, { branchCode }),
});

/**
 * Sends the complete list of users, not just the ones added or removed.
 */
export const saveUserList = ({ branchCode, users }: UserList): Promise<Answer> =>
  baseService.update({ ...oneUserList, body: { users } }, { branchCode });

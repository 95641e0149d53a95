/*
 * Wraps the bank's Brimdigital calls: a global switch, and one address per user for reading,
 * updating and revoking.
 */
import type { Answer } from "@/base-models/request";
import { baseService, fetchRecord } from "@/base-models/service-base";

const version = "cz/v1";

export type RegistrationStatus = "RESET" | "BLOCK" | "UNBLOCK" | "PAUSE" | "UNPAUSE";

export const fetchGlobalStatus = (): Promise<{
  /**
   * The intersection with {} accepts any string while editors still suggest the known value.
   */
  status?: { result?: "SUCCESSFUL" | (string & {}) };
  regstatus?: "true" | "false" | (string & {});
}> => baseService.fetch({ url: "brimdigital/getGlobalStatus", version });

export const globalSwitch = { url: "brimdigital/toggleStatus", version } as const;
/**
 * The new status travels in the query as the text "true" or "false", and not in a body.
 */
export const setGlobalStatus = (status: "true" | "false"): Promise<Answer> => baseService.add({ ...globalSwitch, query: { status } });

/**
 * Shared by three calls that differ in their HTTP method, and by the update flow as its endpoint.
 */
export const oneUser = { url: "brimdigital/users/{userName}", version } as const;

export const fetchUserStatus = (userName: string): Promise<string> => fetchRecord("userStatus", oneUser, { userName });

export const revokeUser = (userName: string): Promise<Answer> => baseService.remove(oneUser, { userName });

export const updateUserStatus = (userName: string, status: RegistrationStatus): Promise<Answer> =>
  baseService.update({ ...oneUser, body: { status } }, { userName });

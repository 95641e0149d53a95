import { baseService } from "@/base-models/service-base";

/** The bank's data about a user's passwords. */
interface Credential {
  userId: string;
  /** The reference number of the user's printed password, if it's one that was generated in advance. */
  referenceNo?: string;
  /** True if the transaction password is locked. */
  lockFlag: boolean;
}

export const readUserCredential = (userId: string): Promise<Credential> =>
  baseService.fetch({ url: "credentials/searchUser", query: { userId }, version: "cz/v1" });

import { baseService } from "@/base-models/service-base";

/** What the bank tells of a user's passwords. */
interface Credential {
  userId: string;
  /** Of the printed password that he has got, if it is one of those that were made beforehand. */
  referenceNo?: string;
  /** The transaction password is locked. */
  lockFlag: boolean;
}

export const readUserCredential = (userId: string): Promise<Credential> =>
  baseService.fetch({ url: "credentials/searchUser", query: { userId }, version: "cz/v1" });

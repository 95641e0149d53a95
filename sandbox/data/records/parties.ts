/*
 * Tightens the app's party and address types for the sandbox's records, so that fields such as the
 * e-mail address and zip code can't be missing.
 */
import type { WithRequired } from "@/base-models/values";
import type { PostalAddress } from "@/records/locations";
import type { Party as AppParty } from "@/records/parties";

export type Address = WithRequired<PostalAddress, "state" | "zipCode">;

/** A person or company that holds accounts. */
export interface Party extends Omit<AppParty, "contactPoints" | "contacts"> {
  /**
   * Either true or absent: a private customer's record leaves it out.
   */
  isCompany?: true;
  personalDetails: WithRequired<AppParty["personalDetails"], "firstName" | "email"> & { mobileNumber: string };
  addresses: { type: "RES" | "PST" | "WRK"; postalAddress: Address }[];
  /** The tax number comes first. */
  identifications: { type: string; id: string; placeOfIssue?: string; issueDate?: string; expiryDate?: string }[];
}

import type { Identifier } from "@/records/values";
import { stored } from "../server/state";
import { type Party, parties } from "./parties";
import { companyAdministrator } from "./roles";

/** What holds for all users of a company. */
export interface PartyPreferences {
  partyId: Identifier;
  partyName: string;
  /** Whether the company may use the bank's channels at all. */
  channelAccess: boolean;
  approvalFlow: "NONE" | "SEQUENTIAL" | "PARALLEL" | "NON_SEQUENTIAL";
  /** Limit packages: for each user who has no other, and for all users together. */
  userLimitPackage?: string;
  cumulativeLimitPackage?: string;
  /** Days. */
  gracePeriod: number;
  forexDealCreation: boolean;
  corporateAdministrator: boolean;
  /** How many users the company may have, and which roles its administrators may give them; all roles if none is named. */
  maximumUsers?: number;
  allowedRoles: string[];
  /** Never leaves the bank. */
  fileEncryptionKey?: string;
  version: number;
}

const preferences = ({ id, personalDetails }: Party, more: Partial<PartyPreferences> = {}): PartyPreferences => ({
  partyId: id,
  partyName: personalDetails.fullName,
  channelAccess: true,
  approvalFlow: "SEQUENTIAL",
  gracePeriod: 5,
  forexDealCreation: false,
  corporateAdministrator: false,
  allowedRoles: [],
  version: 1,
  ...more,
});

export const partyPreferences = stored((): PartyPreferences[] => [
  preferences(parties.company, {
    cumulativeLimitPackage: "CORPORATE_TOTAL",
    forexDealCreation: true,
    corporateAdministrator: true,
    maximumUsers: 25,
    allowedRoles: ["Maker", "Checker", "Viewer", companyAdministrator],
    fileEncryptionKey: "Sample0Textiles1",
  }),
  preferences(parties.dyeWorks),
  preferences(parties.retailer, { approvalFlow: "NONE" }),
  preferences(parties.exporter, { channelAccess: false }),
]);

export const preferencesOf = (partyId: string): PartyPreferences | undefined =>
  partyPreferences.find((one) => one.partyId.value === partyId);

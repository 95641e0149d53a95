/*
 * Keeps the sample preferences of companies, one record for a party at most. Records start from
 * common defaults that each company overrides in part, and other code looks them up by party ID.
 */
import type { PartyPreferences as AppPartyPreferences } from "@/records/party-preferences";
import { stored } from "../server/state";
import { type Party, parties } from "./parties";
import { companyAdministrator } from "./roles";

/** Settings that apply to all users of a company. */
export interface PartyPreferences extends AppPartyPreferences {
  /** Never returned to the app, which only learns whether there is one. */
  fileEncryptionKey?: string;
}

/**
 * `more` is spread last, so its values replace the defaults: the retailer gets `NONE` as its
 * approval flow but keeps the grace period of 5.
 */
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

/**
 * Undefined for a party without a record, such as `parties.mills`, so callers have to handle that
 * case.
 */
export const preferencesOf = (partyId: string): PartyPreferences | undefined =>
  partyPreferences.find((one) => one.partyId.value === partyId);

/*
 * Supplies the rules by which a form reads, edits, reviews and sends a company's preferences. The
 * record that is read passes through enteredOf, which fills absent values with blanks that the
 * fields can hold, and changedOf later turns the entries into the record to send. The review looks
 * up the limit packages of that record once, and both the rows and the details below them use the
 * result.
 */
import type { Answer } from "@/base-models/request";
import type { FlowRules } from "@/framework/elements/api/forms/flow";
import { fetchPartyPreferences, type PartyPreferences } from "@/records/party-preferences";
import { nls } from "./customer-preference.texts";
import { LimitPlaces, preferenceRows } from "./preference-details";
import { PreferenceFields } from "./preference-fields";
import { type ChangedPreferences, type ChosenPackages, packagesOf, preferencesOf } from "./preferences";

/** The record with which the form starts: the bank's, or only the company's ID and name. */
type Known = Pick<PartyPreferences, "partyId" | "partyName"> & Partial<PartyPreferences>;

export interface EnteredPreference
  extends Pick<PartyPreferences, "partyId" | "partyName" | "forexDealCreation" | "corporateAdministrator" | "allowedRoles"> {
  /**
   * Null until a choice is made. The assertion in changedOf has no effect at run time, so the
   * choice must be made before the request is built.
   */
  channelAccess: boolean | null;
  approvalFlow: PartyPreferences["approvalFlow"] | "";
  userLimitPackage: string;
  cumulativeLimitPackage: string;
  gracePeriod: number | null;
  maximumUsers: number | null;
  fileEncryptionKey: string;
  /** The current key, if the bank returns it. */
  keptKey: string;
  /**
   * Kept apart from keptKey, because the bank can report that a key exists without returning it.
   */
  hasKey: boolean;
  removesKey: boolean;
  version?: number;
}

/**
 * The order matters: known values replace the blanks before them, while the key properties come
 * last, so that the field for a new key starts empty even if there is a current one.
 */
const enteredOf = ({ hasFileEncryptionKey = false, fileEncryptionKey: keptKey = "", ...known }: Known): EnteredPreference => ({
  channelAccess: null,
  approvalFlow: "",
  userLimitPackage: "",
  cumulativeLimitPackage: "",
  gracePeriod: null,
  maximumUsers: null,
  forexDealCreation: false,
  corporateAdministrator: false,
  allowedRoles: [],
  ...known,
  fileEncryptionKey: "",
  keptKey,
  hasKey: hasFileEncryptionKey,
  removesKey: false,
});

/**
 * Without corporateAdministrator, a maximum of 5 users is sent as undefined and the roles as an
 * empty list, whatever was entered before. Removal takes precedence over a typed key. With
 * neither, keptKey is sent and fileEncryptionKeyChange stays undefined.
 */
function changedOf({ hasKey: _, keptKey, removesKey, fileEncryptionKey, maximumUsers, ...entered }: EnteredPreference): ChangedPreferences {
  const { corporateAdministrator, allowedRoles = [] } = entered;
  return {
    ...entered,
    channelAccess: entered.channelAccess!,
    approvalFlow: (entered.approvalFlow || undefined) as PartyPreferences["approvalFlow"],
    gracePeriod: entered.gracePeriod ?? undefined,
    maximumUsers: (corporateAdministrator && maximumUsers) || undefined,
    allowedRoles: corporateAdministrator ? [...allowedRoles] : [],
    fileEncryptionKey: removesKey ? undefined : fileEncryptionKey || keptKey,
    fileEncryptionKeyChange: removesKey ? "REMOVED" : fileEncryptionKey ? "NEW" : undefined,
  };
}

type Rules = FlowRules<{ preferences: Known }, EnteredPreference, ChangedPreferences, Answer, object, ChosenPackages>;

/** The rules for creating preferences and for changing them. */
export const preferenceFlow = {
  banner: nls.info.reviewMessage,
  read:
    ({ preferences: { partyId, partyName } }) =>
    async () => {
      const found = await fetchPartyPreferences(partyId.value);
      // If nothing is found, the spread adds nothing and the form starts with the ID and name
      // alone. An empty stored name also gives way to the one passed in.
      return { preferences: { ...found, partyId, partyName: found?.partyName || partyName } };
    },
  initialValues: ({ preferences }) => enteredOf(preferences),
  endpoint: ({ partyId }) => [preferencesOf, { partyId: partyId.value }],
  fields: (entered) => <PreferenceFields entered={entered} />,
  request: changedOf,
  reviewData: async (preferences) => ({ packages: await packagesOf(preferences) }),
  // Reads the stored record again, since the entries no longer show its earlier state. The key
  // itself is left out, and whether there was one is included only if the key changes.
  before: async ({ partyId, fileEncryptionKeyChange: isKeyChanged }) => {
    const found = await fetchPartyPreferences(partyId.value);
    if (!found) return undefined;
    const { hasFileEncryptionKey, fileEncryptionKey: _, ...known } = found;
    return { ...known, ...(isKeyChanged && { hasFileEncryptionKey }) };
  },
  rows: (preferences, { packages }) => [
    { label: nls.party.partyID, value: preferences.partyId },
    { label: nls.party.partyName, value: preferences.partyName },
    ...preferenceRows({ ...preferences, packages }),
  ],
  details: (_, { packages }) => <LimitPlaces packages={packages} />,
  confirmation: { successMessage: nls.headings.savedSuccessfully },
} satisfies Partial<Rules> as Omit<Rules, "transactionName" | "send">;

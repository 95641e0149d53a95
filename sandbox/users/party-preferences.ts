/*
 * Keeps the preferences of company parties: administrators read them, and only bank staff create
 * or update them. Both writes go through `check`, which refuses bad input, and then `kept`, which
 * builds the record to store in `partyPreferences`. Versions guard updates against overwriting
 * each other, and the file encryption key is never sent back.
 */
import { type Party, partyFor } from "../data/parties";
import { type PartyPreferences, partyPreferences, preferencesOf } from "../data/party-preferences";
import { applicationRoles } from "../data/roles";
import { limitPackages } from "../limits/data/limit-packages";
import { properties } from "../server/lookup";
import { findOrRefuse } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, get, post, put, task } from "../server/resource";
import { listOf, oneOf, type Shaped } from "../server/shape";
import { partiesFor } from "./data/party-relations";

/**
 * Used both by `check` and in the configuration sent to screens, so the two can't differ.
 */
const maxGracePeriod = 30;

const fields = {
  partyId: "id",
  partyName: "text",
  channelAccess: "flag",
  "approvalFlow?": oneOf("NONE", "SEQUENTIAL", "PARALLEL", "NON_SEQUENTIAL"),
  "userLimitPackage?": "text",
  "cumulativeLimitPackage?": "text",
  "gracePeriod?": "number",
  forexDealCreation: "flag",
  corporateAdministrator: "flag",
  "maximumUsers?": "number",
  allowedRoles: listOf("text"),
  /** The new file encryption key. If this member and the next one are missing, the current key stays. */
  "fileEncryptionKey?": "text",
  "fileEncryptionKeyChange?": oneOf("NEW", "REMOVED"),
} as const;

type Sent = Shaped<typeof fields>;

/**
 * Only refuses and changes nothing, so it has to run before anything is stored.
 */
function check(party: Party, { partyId, gracePeriod, allowedRoles, fileEncryptionKey, fileEncryptionKeyChange, ...sent }: Sent): void {
  if (!party.isCompany) refuse("PERN_PPR_0002", "Customer Profile applies only for Corporate User.");
  // The handlers search by the number in the path, but the body's number is what gets stored, so
  // the two must agree.
  if (partyId.value !== party.id.value) refuse("PERN_PPR_0003", "These are another party's preferences.");
  // A missing period is fine. 0 and 30 pass, while -1, 2.5 and 31 are refused.
  if (gracePeriod !== undefined && (!Number.isInteger(gracePeriod) || gracePeriod < 0 || gracePeriod > maxGracePeriod))
    refuse("PERN_PPR_0004", say`The grace period can be up to ${maxGracePeriod} days.`);
  // A missing or empty package ID means no package and isn't looked up.
  for (const id of [sent.userLimitPackage, sent.cumulativeLimitPackage])
    if (id && !limitPackages.some(({ key }) => key.id === id)) refuse("PERN_PPR_0005", say`There is no limit package "${id}".`);
  // The result isn't needed: the call is there to refuse unknown roles.
  for (const role of allowedRoles) findOrRefuse(applicationRoles, role, "applicationRoleName");
  // A key must come with "NEW" and "NEW" with a key. A key with "REMOVED" or without any change is
  // refused, and so is "NEW" alone.
  if ((fileEncryptionKeyChange === "NEW") !== !!fileEncryptionKey || (fileEncryptionKey && !/^[A-Za-z0-9]{16}$/.test(fileEncryptionKey)))
    refuse("PERN_PPR_0006", "The file encryption key must have 16 letters and digits.");
}

/** The preferences as the bank stores them: with the new file encryption key, with the current one, or without one if it was removed. */
function kept({ fileEncryptionKeyChange, ...sent }: Sent, before?: PartyPreferences): PartyPreferences {
  // "NEW" takes the sent key. "REMOVED" takes it too, but `check` has made sure that there is
  // none, so the key goes. With no change sent, the previous key stays.
  const fileEncryptionKey = fileEncryptionKeyChange ? sent.fileEncryptionKey : before?.fileEncryptionKey;
  // The key and version follow the spread in order to replace what was sent. A first save gets
  // version 1, and an update of version 4 gets 5.
  return { ...sent, fileEncryptionKey, version: (before?.version ?? 0) + 1 };
}

export default [
  properties("dayoneconfig", { PARTY_MAX_GRACE_PERIOD: String(maxGracePeriod), FOREX_DEAL_CREATION: "Y" }),
  by(
    ["ADMIN", "CORPADMIN"],
    get("parties/{partyId}/preferences", ({ user, partyId }) => {
      const { id, isCompany } = findOrRefuse(partiesFor(user), partyId);
      if (!isCompany) refuse("PERN_PPR_0002", "Customer Profile applies only for Corporate User.");
      // Separates the key from the rest, so that the response can only tell whether there is one.
      const { fileEncryptionKey, ...shown } =
        preferencesOf(id.value) ?? refuse("PERN_PPR_0001", "No preferences are maintained for this party.", 404);
      const { partyName, channelAccess } = shown;
      // A company's administrator sees just the name and channel access of other companies.
      // Comparing the `id` objects works because `partiesFor` puts the administrator's own party
      // object in its list.
      if (user.segment === "CORPADMIN" && id !== user.party.id) return { partyPreferencesDTOs: { partyId: id, partyName, channelAccess } };
      return { partyPreferencesDTOs: { ...shown, hasFileEncryptionKey: !!fileEncryptionKey } };
    }),
  ),
  by(
    ["ADMIN"],
    [
      task(
        "PR_M_CPP",
        "Create Customer Profile",
        post("parties/{partyId}/preferences", fields, ({ user, partyId, body }) => {
          check(partyFor(user, partyId), body);
          if (preferencesOf(partyId)) refuse("PERN_PPR_0007", "The party already has preferences. Please open them again.");
          partyPreferences.push(kept(body));
        }),
        { single: true },
      ),
      task(
        "PR_M_UPP",
        "Update Customer Profile",
        put("parties/{partyId}/preferences", { ...fields, version: "number" }, ({ user, partyId, body }) => {
          check(partyFor(user, partyId), body);
          const before = findOrRefuse(partyPreferences, partyId, "partyId");
          if (body.version !== before.version)
            refuse("PERN_PPR_0008", "Someone else has changed these preferences. Please open them again.");
          // Replaces the entry in place. `before` is still needed for the key and the version.
          partyPreferences[partyPreferences.indexOf(before)] = kept(body, before);
        }),
        { single: true },
      ),
    ],
  ),
];

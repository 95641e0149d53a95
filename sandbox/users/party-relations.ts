/*
 * Links companies to each other and shows users the parties linked to their own. Administrators
 * send a parent's complete list of linked parties, which `link` compares with the current one
 * before replacing it in `partyRelations`. Creating is refused if links already exist, while
 * updating goes straight to `link`.
 */
import { grants } from "../data/account-access";
import { type Party, partyFor } from "../data/parties";
import { preferencesOf } from "../data/party-preferences";
import type { User } from "../data/users";
import { findOrRefuse, pick } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, get, post, put, task } from "../server/resource";
import { listOf } from "../server/shape";
import { linkedTo, partiesFor, partyRelations, relationTo } from "./data/party-relations";

const relations = (partyId: string) => ({ partyToPartyRelationship: linkedTo(partyId).map(relationTo) });

const list = { partyToPartyRelationship: listOf({ relatedParty: "id" }) } as const;
type Sent = { partyToPartyRelationship: { relatedParty: { value: string } }[] };

/**
 * Resolves each number among the parties this administrator can find, so nobody can link a party
 * outside that list. The results are the shared party objects, which lets `link` compare them
 * directly.
 */
const sentParties = (administrator: User, { partyToPartyRelationship }: Sent): Party[] =>
  partyToPartyRelationship.map(({ relatedParty }) => findOrRefuse(partiesFor(administrator), relatedParty.value));

/**
 * Every check comes before the only write at the end, so a refused list leaves the links
 * unchanged.
 */
function link(administrator: User, parent: Party, body: Sent): void {
  const linked = sentParties(administrator, body);
  if (linked.includes(parent)) refuse("PERN_PRL_0003", "Linked Party selected is same as the Parent Party.");
  // A set drops repeats: a party sent twice gives size 1 against length 2, and is refused.
  if (new Set(linked).size < linked.length) refuse("PERN_PRL_0004", "Selected Party is already added as Linked Party.");
  const held = linkedTo(parent.id.value);
  // Only newly added parties need preferences with channel access. Those already linked aren't
  // checked again, so a later change to their preferences doesn't block saving the list.
  for (const { id, personalDetails } of linked.filter((party) => !held.includes(party))) {
    const preferences = preferencesOf(id.value);
    if (!preferences) refuse("PERN_PRL_0005", say`Party Preference is not maintained for ${personalDetails.fullName}.`);
    if (!preferences.channelAccess)
      refuse("PERN_PRL_0006", say`Channel Access is disabled in Party Preferences for ${personalDetails.fullName}.`);
  }
  // A party can't be dropped while the parent still has access to one of its accounts.
  for (const { id } of held.filter((party) => !linked.includes(party)))
    if (grants.some(({ partyId, ownerId }) => partyId === parent.id.value && ownerId === id.value))
      refuse("PERN_PRL_0007", "Linkage cannot be deleted with active Party Account and User Account Access for this linkage.");
  // Stores the complete list. If A and B were linked and B and C are sent, C's preferences and A's
  // grants are checked, then B and C are stored. An empty list removes all links.
  partyRelations.set(parent.id.value, linked);
}

export default [
  by(
    ["CORP", "CORPADMIN"],
    [
      get("me/party/relations", ({ user }) => ({
        partyToPartyRelationship: linkedTo(user.party.id.value).map(({ id }) => ({ relatedParty: id })),
      })),
      get("me/party/relations/{partyId}", ({ user, partyId }) => {
        // Users can open only their own party or one linked to it, and get just the name and
        // addresses.
        const { personalDetails, addresses } = findOrRefuse([user.party, ...linkedTo(user.party.id.value)], partyId);
        return {
          party: {
            personalDetails: pick(personalDetails, "fullName"),
            addresses: addresses.map(({ type, postalAddress }) => ({
              type,
              postalAddress: { ...pick(postalAddress, "line1", "line2", "country"), line3: postalAddress.city },
            })),
          },
        };
      }),
    ],
  ),
  by(
    ["ADMIN", "CORPADMIN"],
    [
      get("parties/{partyId}/relations", ({ user, partyId }) => relations(partyFor(user, partyId).id.value)),
      task(
        "AC_M_PPL",
        "Party To Party Linkage",
        [
          post("parties/{partyId}/relations", list, ({ user, partyId, body }) => {
            const parent = partyFor(user, partyId);
            // The list below replaces what is stored, so creating over existing links would drop
            // those that the sender hasn't seen.
            if (linkedTo(partyId).length) refuse("PERN_PRL_0001", "Parties are already linked. Please open the linkage again.");
            if (!body.partyToPartyRelationship.length)
              refuse("PERN_PRL_0002", "No party selected for linkage, please link a party and save.");
            link(user, parent, body);
          }),
          put("parties/{partyId}/relations", list, ({ user, partyId, body }) => link(user, partyFor(user, partyId), body)),
        ],
        { single: true },
      ),
    ],
  ),
];

/*
 * Defines the flow for creating and changing a linkage, from the entry to the review and the call
 * that saves it. The linkage from the previous page is completed with a fresh list, edited in the
 * fields, and cut down to party IDs for the request. The review gets its names from the entered
 * values if there are any, and otherwise looks them up by ID.
 */
import { PageSection } from "@/framework/elements/api/display/page-section";
import { flow } from "@/framework/elements/api/forms/flow";
import { fetchParty, fetchPartyRelations } from "@/records/parties";
import { nls as cancelQuestions } from "@/resources/nls/cancel-questions";
import { LinkageFields } from "./linkage-fields";
import { fetchRelations, type Linkage, partyRelations, type SentLinkage, saveLinkage } from "./linkages";
import { LinkedParties } from "./linked-parties";
import { nls } from "./party-linkage.texts";

const { fieldname: labels, headers } = nls;

/** Creates or changes the list of parties that are linked to a parent party. */
export const linkage = flow({
  cancelQuestion: cancelQuestions.transaction,
  transactionName: headers.name,
  review: "linkage-review",
  // The linkage in the parameters may be out of date, so its list is fetched again and replaces
  // the old one.
  read:
    ({ linkage }: { linkage: Linkage }) =>
    async () => ({ linkage: { ...linkage, partyToPartyRelationship: [...(await fetchRelations(linkage.partyId))] } }),
  // A shallow copy, which shares its list with the parameters. The fields must therefore replace
  // the list rather than change it in place, or the known list would change too and no difference
  // could be found.
  initialValues: ({ linkage }: { linkage: Linkage }) => ({ ...linkage }),
  // Order doesn't matter: the entry is unchanged if it has as many parties as the known list and
  // all of them are in it. A party that was removed and added again is a new object, so the
  // question is still asked.
  beforeBack: ({ partyToPartyRelationship: entered }, { linkage: { partyToPartyRelationship: known } }) =>
    entered.length === known.length && entered.every((party) => known.includes(party)) ? undefined : nls.popupMessages.backMessage,
  endpoint: ({ partyId }) => [partyRelations, { partyId }],
  fields: (entered, { linkage }) => <LinkageFields linkage={entered} known={linkage.partyToPartyRelationship} />,
  // Names are left out, because only the identifiers are sent.
  request: ({ partyId, partyToPartyRelationship }: Linkage): SentLinkage => ({
    partyId,
    partyToPartyRelationship: partyToPartyRelationship.map(({ relatedParty }) => ({ relatedParty })),
  }),
  isNew: ({ isNew }) => !!isNew,
  // An approver has only the request, which contains no names. They are then fetched for the
  // parent and each linked party at the same time, and a single failed call fails the review data.
  async reviewData({ partyId, partyToPartyRelationship }, entered) {
    if (entered) return { partyName: entered.partyName, relations: [...entered.partyToPartyRelationship] };
    const nameOf = async (id: string) => (await fetchParty(id)).personalDetails.fullName;
    const [partyName, relations] = await Promise.all([
      nameOf(partyId),
      Promise.all(
        partyToPartyRelationship.map(async ({ relatedParty }) => ({ relatedParty, relatedPartyName: await nameOf(relatedParty.value) })),
      ),
    ]);
    return { partyName, relations };
  },
  banner: (_, { isNew }) => (isNew ? labels.addCreateReviewHeaderMsg : labels.addReviewHeaderMsg),
  // The stored list in the same shape as the request, as the state before the change. A new
  // linkage has none.
  before: async ({ partyId }, _, isNew) => !isNew && { partyId, partyToPartyRelationship: [...(await fetchPartyRelations(partyId))] },
  empty: { partyToPartyRelationship: [] },
  rows: ({ partyId }, { partyName }) => [
    { label: labels.partyId, value: partyId },
    { label: labels.partyName, value: partyName },
  ],
  details: (_, { relations }) => (
    <PageSection heading={headers.linkedparties}>
      <LinkedParties parties={relations} />
    </PageSection>
  ),
  // The flag selects between adding a list and updating the stored one.
  send: (linkage, { isNew }) => saveLinkage(linkage, !!isNew),
  confirmation: { successMessage: nls.common.transactionMessage },
});

import { PageSection } from "@/framework/elements/api/display/page-section";
import { flow } from "@/framework/elements/api/forms/flow";
import { fetchRelations } from "../account-access-management/model";
import { LinkageFields } from "./linkage-fields";
import { type Linkage, saveLinkage } from "./linkages";
import { LinkedParties } from "./linked-parties";
import { nls } from "./party-linkage.texts";

const { fieldname: labels, headers } = nls;

/** The list of the parties that are linked to a parent one: the first, or a changed one. */
export const linkage = flow({
  transactionName: headers.name,
  review: "linkage-review",
  banner: ({ isNew }) => (isNew ? labels.addCreateReviewHeaderMsg : labels.addReviewHeaderMsg),
  start: ({ linkage }: { linkage: Linkage }) => ({ ...linkage }),
  beforeBack: ({ partyToPartyRelationship: entered }, { linkage: { partyToPartyRelationship: known } }) =>
    entered.length === known.length && entered.every((party) => known.includes(party)) ? undefined : nls.popupMessages.backMessage,
  fields: (entered, { linkage }) => <LinkageFields linkage={entered} known={linkage.partyToPartyRelationship} />,
  request: (entered) => entered,
  isNew: ({ isNew }) => !!isNew,
  before: async ({ partyId, partyName }, _, isNew) =>
    !isNew && { partyId, partyName, partyToPartyRelationship: [...(await fetchRelations(partyId))] },
  rows: ({ partyId, partyName }) => [
    { label: labels.partyId, value: partyId },
    { label: labels.partyName, value: partyName },
  ],
  details: ({ partyToPartyRelationship }) => (
    <PageSection heading={headers.linkedparties}>
      <LinkedParties parties={partyToPartyRelationship} />
    </PageSection>
  ),
  send: saveLinkage,
  confirmation: { successMessage: nls.common.transactionMessage },
});

/*
 * Shows one of the customer's billers, lets its numbers be changed or the biller be deleted, and
 * offers to pay it. `read` gathers the relation, the biller and, if possible, the registration
 * into one `Known` record, from which the fields, actions and request are made. The relationship
 * number is part of the address and can itself be edited, so the old one travels along as `before`
 * until `send` puts it into the address.
 */
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { format } from "@/base-models/formatters";
import { paying } from "@/components/bill-payments/pay-guard";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { type BillerRegistration, fetchBillerRegistration } from "@/records/biller-registrations";
import { type Biller, fetchBiller } from "@/records/billers";
import { decided, decidedStatus } from "@/resources/nls/payments-common";
import {
  changeRelation,
  deleteRelation,
  fetchBillerDetails,
  fetchBillerNames,
  type Numbers,
  oneRelation,
  type Relation,
} from "../biller-relations";
import { nls } from "../biller-relations.texts";
import { manageBillers, RelationFields, relationRows } from "../relation-fields";

const { billers, details } = nls;

/** The customer's numbers with a biller. `before` is the relationship number before the change, by which the bank finds them. */
interface Known extends Relation {
  before: string;
  biller: Biller;
  /** The registration through which the biller is paid. Missing if the biller can't be paid yet or the registration couldn't be read. */
  registration?: BillerRegistration;
}

type Change = Numbers & Pick<Known, "before">;

/** The registration's ID is only passed if the biller can be paid. */
type Params = Pick<Relation, "billerId" | "relationshipNumber" | "registrationId">;

async function read({ billerId, relationshipNumber, registrationId }: Params): Promise<Known> {
  // The calls run side by side. Only the registration may fail without consequence, as it just
  // serves the payment action; if either of the others fails, the whole read does.
  const [relation, biller, registration] = await Promise.all([
    fetchBillerDetails(billerId, relationshipNumber),
    fetchBiller(billerId),
    registrationId ? unlessFailed(() => fetchBillerRegistration(registrationId)) : undefined,
  ]);
  // `before` and `relationshipNumber` start out equal, and only the latter is edited. After a
  // change from W1 to MILL7, `before` is still W1.
  return { ...relation, before: relationshipNumber, biller, registration };
}

/** Shows, changes and deletes one of the customer's billers. */
export default maintenance({
  headings: { VIEW: details.header, EDIT: details.edit },
  banner: details.reviewHeaderEditMsg,
  read: (params: Params) => () => read(params),
  // Looks up the record by its old number. No `registrationId` is passed, so `registration` stays
  // undefined here.
  before: ({ billerId, before }) => read({ billerId, relationshipNumber: before }),
  endpoint: ({ billerId, before }) => [oneRelation, { billerId, relationshipNumber: before }],
  isNew: () => false,
  request: ({ before, billerId, relationshipNumber, consumerNumber, accountRelationshipNumber }: Known): Change => ({
    before,
    billerId,
    relationshipNumber,
    consumerNumber,
    accountRelationshipNumber,
  }),
  // Without a record, only the sent numbers are known, so the biller's name and category are
  // fetched by its ID.
  reviewData: (sent, record) => record ?? fetchBillerNames(sent),
  rows: relationRows,
  // Splits off `before` for the address; the rest supplies the new numbers for the body.
  send: ({ before, ...relation }) => changeRelation(before, relation),
  confirmation: {
    successMessage: { ...decided, AUTO_AUTH: billers.editsuccess, INITIATED: billers.corpMaker },
    statusMessages: decidedStatus,
    actions: [manageBillers],
  },
  // Without a registration the first entry is undefined instead of a payment action.
  actions: (relation, dashboard) => [
    relation.registration && paying(relation.registration, relation.biller, dashboard),
    {
      label: billers.menuoptions.delete,
      final: true,
      question: format(details.confirmDelete, { billerName: relation.billerDescription }),
      transactionName: billers.deleteBiller,
      messages: {
        ...decided,
        AUTO_AUTH: format(details.deleted, { billerName: relation.billerDescription }),
        INITIATED: billers.corpMaker,
      },
      confirmation: { statusMessages: decidedStatus, confirmScreenDetails: relationRows(relation, relation) },
      onClick: () => deleteRelation(relation),
    },
  ],
  fields: (relation) => (
    <FormSection heading={relation.billerDescription}>
      <RelationFields relation={relation} biller={relation.biller} />
    </FormSection>
  ),
});

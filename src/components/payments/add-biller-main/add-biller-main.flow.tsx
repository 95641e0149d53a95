/*
 * Registers a biller in one flow: the category narrows the billers offered, and the chosen biller
 * decides which number fields appear. `relation` holds the entries and `choices` the options
 * loaded for them; the form uses both, the request only `relation`. The rows of review and
 * confirmation come from the same function.
 */
import { observable } from "mobx";
import { dependentOptions } from "@/framework/elements/api/fields/dependent-options";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { fetchBillerCategories, fetchBillers } from "@/records/billers";
import { decided, decidedStatus } from "@/resources/nls/payments-common";
import { addRelation, fetchBillerNames, type Numbers } from "../biller-relations";
import { nls } from "../biller-relations.texts";
import { manageBillers, RelationFields, relationRows } from "../relation-fields";

const { billers, add } = nls;

/**
 * Serves both as the initial state and to empty the numbers when another biller is chosen.
 */
const noNumbers = { relationshipNumber: "", consumerNumber: "", accountRelationshipNumber: "" };

/** Adds a biller by the numbers under which the biller knows the customer. */
export default flow({
  transactionName: add.header,
  heading: add.billeradd,
  banner: add.reviewHeaderMsg,
  messages: { ...decided, AUTO_AUTH: add.addMessage, INITIATED: billers.corpMaker },
  confirmation: { statusMessages: decidedStatus, actions: [manageBillers] },
  initialValues() {
    const relation = observable({
      categoryId: "",
      billerId: "",
      ...noNumbers,
    });
    // Billers are loaded for the chosen category, and only active ones are offered. Each option
    // carries its whole biller, so that `fields` can read it without another request.
    const choices = dependentOptions(relation, {
      categoryId: async () => (await fetchBillerCategories()).map(({ id, name }) => ({ value: id, label: name })),
      billerId: async ({ categoryId }) =>
        (await fetchBillers({ categoryId }))
          .filter(({ status }) => status === "ACTIVE")
          .map((biller) => ({ value: biller.id, label: biller.name, biller })),
    });
    return { relation, choices };
  },
  // The category only narrows the choice and isn't sent.
  request: ({ relation: { categoryId, ...sent } }): Numbers => sent,
  reviewData: fetchBillerNames,
  rows: relationRows,
  // Passes on just the biller and the relationship number; the other two numbers are left out
  // after confirmation.
  confirmRows: ({ billerId, relationshipNumber }, names) => relationRows({ billerId, relationshipNumber }, names),
  send: addRelation,
  fields({ relation, choices }) {
    const biller = choices.chosen("billerId")?.biller;
    const choice = choices.field("billerId");
    // Replaces the field's own handler, so it must still call that one to store the choice.
    const choose = (billerId: string) => {
      choice.onChange(billerId);
      Object.assign(relation, noNumbers); // belonged to the previous biller
    };
    return (
      <FormSection>
        <SelectField label={billers.category} required {...choices.field("categoryId")} />
        <SelectField label={billers.billerName} required {...choice} onChange={choose} />
        {biller && <RelationFields key={biller.id} relation={relation} biller={biller} />}
      </FormSection>
    );
  },
});

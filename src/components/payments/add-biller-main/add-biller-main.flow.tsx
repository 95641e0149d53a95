import { observable } from "mobx";
import { dependent } from "@/framework/elements/api/fields/dependent";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type Biller, fetchBillerCategories, fetchBillers } from "@/records/billers";
import { addRelation, getBillerNames, type Numbers } from "../biller-relations";
import { nls } from "../biller-relations.texts";
import { manageBillers, RelationFields, relationRows } from "../relation-fields";

const { billers, add } = nls;

const noNumbers = { relationshipNumber: "", consumerNumber: "", accountRelationshipNumber: "" };

/** Adds a biller by the customer's numbers with it. */
export default flow({
  transactionName: add.header,
  heading: add.billeradd,
  banner: add.reviewHeaderMsg,
  messages: { AUTO_AUTH: add.addMessage, INITIATED: billers.corpMaker },
  confirmation: { actions: [manageBillers] },
  start() {
    let billers: readonly Biller[] = [];
    const relation = observable({
      categoryId: "",
      billerId: "",
      ...noNumbers,
    });
    const choices = dependent(relation, {
      categoryId: async () => (await fetchBillerCategories()).map(({ id, name }) => ({ value: id, label: name })),
      billerId: async ({ categoryId }) => {
        billers = (await fetchBillers({ categoryId })).filter(({ status }) => status === "ACTIVE");
        return billers.map(({ id, name }) => ({ value: id, label: name }));
      },
    });
    return { relation, choices, biller: () => billers.find(({ id }) => id === relation.billerId) };
  },
  request: ({ relation: { categoryId, ...sent } }): Numbers => sent,
  names: getBillerNames,
  rows: relationRows,
  repeats: ({ billerId, relationshipNumber }, names) => relationRows({ billerId, relationshipNumber }, names),
  send: addRelation,
  fields({ relation, choices, biller }) {
    const chosen = biller();
    const choice = choices.field("billerId");
    const choose = (billerId: string) => {
      choice.onChange(billerId);
      Object.assign(relation, noNumbers); // those with another biller
    };
    return (
      <FormSection>
        <SelectField label={billers.category} required {...choices.field("categoryId")} />
        <SelectField label={billers.billerName} required {...choice} onChange={choose} />
        {chosen && <RelationFields key={chosen.id} relation={relation} biller={chosen} />}
      </FormSection>
    );
  },
});

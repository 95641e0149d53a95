import { observable } from "mobx";
import { fetchBillers, fetchCategories } from "@/components/bill-payments/billers";
import { optionOf } from "@/framework/elements/api/display/options";
import { dependent } from "@/framework/elements/api/fields/dependent";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { addRelation, getBillerDescription, type Relation } from "../biller-relations";
import { nls } from "../biller-relations.texts";
import { RelationFields, relationRows } from "../relation-fields";

const { billers, add } = nls;

/** Adds a biller by the customer's numbers with it. */
export default flow({
  transactionName: add.header,
  heading: add.billeradd,
  banner: add.reviewHeaderMsg,
  messages: { AUTO_AUTH: add.addMessage, INITIATED: billers.corpMaker },
  start() {
    const relation = observable({
      categoryId: "",
      billerId: "",
      billerDescription: "",
      relationshipNumber: "",
      consumerNumber: "",
      accountRelationshipNumber: "",
    });
    const choices = dependent(relation, {
      categoryId: async () => (await fetchCategories()).map(({ id, name }) => ({ value: id, label: name })),
      billerId: async ({ categoryId }) =>
        (await fetchBillers(categoryId, ""))
          .filter(({ status }) => status === "ACTIVE")
          .map(({ id, name }) => ({ value: id, label: name })),
    });
    return { relation, choices };
  },
  request({ relation, choices }): Relation {
    const nameOf = (member: "categoryId" | "billerId") =>
      choices
        .field(member)
        .options?.map(optionOf)
        .find(({ value }) => value === relation[member])?.label ?? "";
    const { categoryId, ...sent } = relation;
    return { ...sent, billerDescription: nameOf("billerId"), categoryType: nameOf("categoryId") };
  },
  kept: async (stored) => ({ ...stored, billerDescription: await getBillerDescription(stored.billerId) }),
  rows: relationRows,
  send: addRelation,
  fields: ({ relation, choices }) => (
    <FormSection>
      <SelectField label={billers.category} required {...choices.field("categoryId")} />
      <SelectField label={billers.billerName} required {...choices.field("billerId")} />
      <RelationFields relation={relation} />
    </FormSection>
  ),
});

import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import type { Relation } from "./biller-relations";
import { nls } from "./biller-relations.texts";

const { billers, add } = nls;

/** The customer's numbers with a biller. */
export function RelationFields({ relation }: { relation: Relation }) {
  const numbers = relation as Required<Relation>;
  return (
    <>
      <TextField label={add.relationship1} required maxLength={20} validator="ALPHANUMERIC" {...field(numbers, "relationshipNumber")} />
      <TextField label={add.relationship2} maxLength={20} validator="ALPHANUMERIC" {...field(numbers, "consumerNumber")} />
      <TextField label={add.relationship3} maxLength={20} validator="ALPHANUMERIC" {...field(numbers, "accountRelationshipNumber")} />
    </>
  );
}

export const relationRows = (relation: Relation): SectionedRows => [
  { label: billers.category, value: relation.categoryType },
  { label: billers.billerName, value: relation.billerDescription },
  { label: add.relationship1, value: relation.relationshipNumber },
  { label: add.relationship2, value: relation.consumerNumber },
  { label: add.relationship3, value: relation.accountRelationshipNumber },
];

import { IdentifierField } from "@/components/bill-payments/identifiers";
import type { FollowUp } from "@/framework/elements/api/confirm-screen/confirmation";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { field } from "@/framework/elements/api/fields/field";
import type { Biller } from "@/records/billers";
import type { BillerNames, Numbers, Relation } from "./biller-relations";
import { nls } from "./biller-relations.texts";

const { billers, add } = nls;

const numbers = [
  ["relationshipNumber", add.relationship1],
  ["consumerNumber", add.relationship2],
  ["accountRelationshipNumber", add.relationship3],
] as const;

interface Props {
  relation: Pick<Relation, (typeof numbers)[number][0]>;
  biller: Pick<Biller, "specifications">;
}

/**
 * The customer's numbers with a biller. There are as many fields as the biller asks for, up to three, each with the biller's own name for
 * the number.
 */
export const RelationFields = ({ relation, biller }: Props) =>
  (biller.specifications ?? [])
    .slice(0, numbers.length)
    .map((specification, at) => (
      <IdentifierField
        key={specification.id}
        specification={specification}
        label={numbers[at]![1]}
        help={specification.label}
        required={specification.required || at === 0}
        {...field(relation as Required<Relation>, numbers[at]![0])}
      />
    ));

/** Leads from the confirmation of a change back to the list of billers. */
export const manageBillers: FollowUp = {
  label: billers.manageBillers,
  opens: "biller-list",
};

export const relationRows = (relation: Numbers, names: BillerNames): SectionedRows => [
  { label: billers.category, value: names.categoryType },
  { label: billers.billerName, value: names.billerDescription },
  { label: add.relationship1, value: relation.relationshipNumber },
  { label: add.relationship2, value: relation.consumerNumber },
  { label: add.relationship3, value: relation.accountRelationshipNumber },
];

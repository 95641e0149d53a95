/*
 * Provides what the health and travel insurances share about insured people: the gender field, the
 * editor for family members and the rows that list who is covered. Fields and rows use the same
 * option lists, so a code such as CHILD is shown by the label under which it was chosen. `Family`
 * edits only `members`; the flows put the proposer in front of them before calling `coveredRows`.
 */
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { formatDate, joinTexts, withLabel } from "@/base-models/formatters";
import { optionsOf } from "@/framework/elements/api/display/options";
import { valueAsText } from "@/framework/elements/api/display/value";
import { BirthDateField } from "@/framework/elements/api/fields/birth-date-field";
import { field } from "@/framework/elements/api/fields/field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls } from "./insurance.texts";

/**
 * These labels serve the health insurance too, not only travel.
 */
const { travel: texts } = nls;
const genders = optionsOf(texts.genders);
const relations = optionsOf(texts.relations);

/** A person who is covered by a family's policy, other than the proposer. */
export interface Member {
  name: string;
  /**
   * An ISO date such as 2015-02-01, or empty until it is entered.
   */
  dob: string;
  sex: string;
  /**
   * A key of the relation texts; the flows themselves set SELF for the proposer.
   */
  relation: string;
}

/**
 * Returns a new object on each call, so that added members don't share their values.
 */
export const newMember = (): Member => ({ name: "", dob: "", sex: "", relation: "" });

export const GenderField = ({ of }: { of: { sex: string } }) => (
  <SelectField label={texts.gender} required options={genders} {...field(of, "sex")} />
);

/** Returns the rows about the people whom a policy covers: further details of the proposer, and all about the family members. */
export const coveredRows = ([self, ...members]: readonly (Member & { passportNo?: string })[]) => [
  { label: texts.gender, value: self?.sex, options: genders },
  { label: texts.passport, value: self?.passportNo },
  {
    label: texts.members,
    value: members.map(({ name, dob, sex, relation, passportNo }) =>
      joinTexts([
        name,
        valueAsText(relation, { options: relations }),
        valueAsText(sex, { options: genders }),
        formatDate(dob),
        passportNo && withLabel(texts.passport, passportNo),
      ]),
    ),
  },
];

interface Props<One> {
  family: { members: One[] };
  /**
   * Makes the member for a new row, including the fields that `more` edits, e.g. an empty
   * `passportNo` for travel.
   */
  create: () => One;
  /** Further fields for each member, if the product needs them. */
  more?: (member: One) => ReactNode;
}

/**
 * The limit of six counts the members without the proposer. The casts give `field` the known keys
 * of Member, while `more` receives the member with its own type.
 */
export const Family = observer(<One extends Member>({ family, create, more }: Props<One>) => (
  <FormSection heading={texts.members}>
    <RowsField label={texts.members} hideLabel required max={6} newRow={create} summary={({ name }) => name} {...field(family, "members")}>
      {(member: One) => (
        <>
          <TextField label={texts.memberName} required validator="NAME" maxLength={60} {...field(member as Member, "name")} />
          <BirthDateField label={nls.rows.birthDate} required {...field(member as Member, "dob")} />
          <GenderField of={member} />
          <SelectField label={texts.relation} required options={relations} {...field(member as Member, "relation")} />
          {more?.(member)}
        </>
      )}
    </RowsField>
  </FormSection>
));

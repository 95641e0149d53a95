import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { getValidator } from "@/base-models/validations";
import type { Row } from "@/framework/elements/api/display/rows";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import type { FieldProps } from "@/framework/elements/api/fields/field-state";
import { TextField } from "@/framework/elements/api/fields/text-field";
import type { BillerRegistration, BillerRelationship } from "@/records/biller-registrations";
import type { Biller, BillerSpecification } from "@/records/billers";
import { nls as relations } from "../payments/biller-relations.texts";
import { errors } from "./register-biller.texts";

const { validationErrors } = errors;

/** What the customer enters for one of a biller's labels. */
export interface BillerIdentifier extends BillerSpecification {
  label: string;
  value: string;
}

/** One field for each label that has a name, with what the customer told the biller before. */
export const identifiersOf = (
  { specifications }: Pick<Biller, "specifications">,
  known: readonly BillerRelationship[] = [],
): BillerIdentifier[] =>
  (specifications ?? [])
    .filter((one): one is BillerSpecification & { label: string } => !!one.label)
    .map((one) => observable({ ...one, value: known.find(({ labelId }) => labelId === one.id)?.value ?? "" }));

/** Only what was entered is sent. */
export const relationshipsOf = (identifiers: readonly BillerIdentifier[]): BillerRelationship[] =>
  identifiers.filter(({ value }) => value).map(({ id, value }) => ({ labelId: id, value }));

/** What tells a biller's customers apart: what may be left out does so only where nothing else is asked for. */
function customerAt({ specifications = [] }: Pick<Biller, "specifications">, told: readonly Partial<BillerRelationship>[]): string {
  const needed = specifications.filter(({ required }) => required);
  const values = (needed.length ? needed : specifications).map(({ id }) => told.find(({ labelId }) => labelId === id)?.value?.trim() ?? "");
  return values.some(Boolean) ? JSON.stringify(values) : "";
}

/** Whether what was entered for a biller is what a registration has told it. */
export function isOwn(
  { billerId, relationshipDetails = [] }: BillerRegistration,
  biller: Biller,
  entered: readonly BillerIdentifier[],
): boolean {
  const customer = customerAt(biller, relationshipsOf(entered));
  return billerId === biller.id && !!customer && customer === customerAt(biller, relationshipDetails);
}

const types = {
  ALPHANUMERIC: ["ALPHANUMERIC", validationErrors.ALPHANUMERIC],
  NUMERIC: ["NUMBERS", validationErrors.NUMERIC],
  TEXT: ["ALPHABETS", validationErrors.TEXT],
  OTHERS: ["ALPHANUMERIC_WITH_ALL_SPECIAL", validationErrors.OTHERS],
} as const;

interface FieldOptions extends FieldProps<string> {
  specification: Pick<BillerSpecification, "datatype" | "maxLength">;
}

/** A field that takes what the biller's label stands for. */
export function IdentifierField({ specification: { datatype, maxLength }, ...shared }: FieldOptions) {
  if (datatype === "DATE") return <DateField {...shared} />;
  const [type, message] = types[datatype] ?? types.OTHERS; // a bank may have further ones
  return (
    <TextField
      {...shared}
      maxLength={maxLength ?? undefined}
      inputMode={datatype === "NUMERIC" ? "numeric" : undefined}
      validator={getValidator(type, message, { type: "length", options: { min: 0, max: maxLength ?? 100 } })}
    />
  );
}

export const IdentifierFields = observer(({ identifiers }: { identifiers: readonly BillerIdentifier[] }) => {
  // Without any identifier the bank couldn't tell whom to credit, though each alone may be left out.
  const oneOfThem = identifiers.every(({ required, value }) => !required && !value);
  return identifiers.map((identifier, at) => (
    <IdentifierField
      key={identifier.id}
      specification={identifier}
      label={identifier.label}
      required={identifier.required || (oneOfThem && at === 0)}
      {...field(identifier, "value")}
    />
  ));
});

/** What a biller knows the customer by, under the biller's labels. The bank may have taken one away since. */
export const relationshipRows = (
  relationships: readonly Partial<BillerRelationship>[] | undefined = [],
  { specifications }: Pick<Biller, "specifications">,
): Row[] =>
  relationships.map(({ labelId, value }) => ({
    label: specifications?.find(({ id }) => id === labelId)?.label ?? relations.billers.relationshipnum,
    value,
  }));

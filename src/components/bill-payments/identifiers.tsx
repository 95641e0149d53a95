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

/** An identifier that a biller asks for, with the customer's entry. */
export interface BillerIdentifier extends BillerSpecification {
  label: string;
  value: string;
}

/** Returns a biller's identifiers that have a label, filled in with the values that are already known. */
export const identifiersOf = (
  { specifications }: Pick<Biller, "specifications">,
  known: readonly BillerRelationship[] = [],
): BillerIdentifier[] =>
  (specifications ?? [])
    .filter((one): one is BillerSpecification & { label: string } => !!one.label)
    .map((one) => observable({ ...one, value: known.find(({ labelId }) => labelId === one.id)?.value ?? "" }));

/** Returns the identifiers to send, without those that are empty. */
export const relationshipsOf = (identifiers: readonly BillerIdentifier[]): BillerRelationship[] =>
  identifiers.filter(({ value }) => value).map(({ id, value }) => ({ labelId: id, value }));

/**
 * Returns a key that distinguishes a biller's customers. It consists of the required identifiers or, if none is required, of all. Empty if
 * they have no values.
 */
function customerAt({ specifications = [] }: Pick<Biller, "specifications">, told: readonly Partial<BillerRelationship>[]): string {
  const needed = specifications.filter(({ required }) => required);
  const values = (needed.length ? needed : specifications).map(({ id }) => told.find(({ labelId }) => labelId === id)?.value?.trim() ?? "");
  return values.some(Boolean) ? JSON.stringify(values) : "";
}

/** True if the entered identifiers are those of this registration. */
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

/** The field for an identifier, which only accepts the right type of data. */
export function IdentifierField({ specification: { datatype, maxLength }, ...shared }: FieldOptions) {
  if (datatype === "DATE") return <DateField {...shared} />;
  const [type, message] = types[datatype] ?? types.OTHERS; // some banks have further types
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
  // Even if no identifier is required, the bank needs one to know whom to credit.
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

/**
 * Returns rows with the identifiers by which a biller knows the customer. If a label was removed in the meantime, a general one replaces
 * it.
 */
export const relationshipRows = (
  relationships: readonly Partial<BillerRelationship>[] | undefined = [],
  { specifications }: Pick<Biller, "specifications">,
): Row[] =>
  relationships.map(({ labelId, value }) => ({
    label: specifications?.find(({ id }) => id === labelId)?.label ?? relations.billers.relationshipnum,
    value,
  }));

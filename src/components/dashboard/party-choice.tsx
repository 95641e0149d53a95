import type { Identifier } from "@/base-models/values";
import type { BindingProps } from "@/framework/elements/api/fields/field-state";
import { SelectField } from "@/framework/elements/api/fields/select-field";

interface OfParty {
  partyId?: Identifier;
  partyName?: string;
}

export const allParties = "all";

export const ofParty = <One extends OfParty>(records: readonly One[], party: string): One[] =>
  records.filter(({ partyId }) => party === allParties || partyId?.value === party);

interface Props extends BindingProps<string> {
  records: readonly OfParty[];
  label: string;
  /** The label of the option for all parties. */
  all: string;
}

/** The choice of the company whose records are shown. It's hidden if all belong to the same one. */
export function PartyChoice({ records, label, all, ...bound }: Props) {
  const names = new Map(records.map(({ partyId, partyName }) => [partyId?.value ?? "", partyName ?? partyId?.displayValue ?? ""]));
  const options = [...names].map(([value, name]) => ({ value, label: name }));
  return options.length > 1 && <SelectField label={label} required options={[{ value: allParties, label: all }, ...options]} {...bound} />;
}

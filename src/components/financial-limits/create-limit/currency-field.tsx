/*
 * Offers the bank's currencies in a required select field, for limits and limit packages alike.
 * The label is set here and can't be passed, while the given props come last and override the
 * other settings.
 */
import { useReading } from "@/framework/elements/api/calls/use-reading";
import type { FieldProps } from "@/framework/elements/api/fields/field-state";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { fetchBankCurrencies } from "@/records/currencies";
import { nls } from "../financial-limits.texts";

/** The currency of a limit or a limit package. */
export function CurrencyField(props: Omit<FieldProps<string>, "label">) {
  const currencies = useReading(fetchBankCurrencies);
  return <SelectField label={nls.limit.limitCurrency} placeholder={nls.limit.selectCurrency} required options={currencies} {...props} />;
}

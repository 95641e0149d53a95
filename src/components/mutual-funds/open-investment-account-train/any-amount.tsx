import { localCurrency } from "@/base-models/money";
import type { EnteredAmount } from "@/base-models/values";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";

interface Props {
  label: string;
  /** An observable record. */
  value: EnteredAmount;
  required?: boolean;
  min?: number;
  placeholder?: string;
  /** Called after the user has chosen another currency. */
  onCurrency?: (currency: string) => void;
}

/** A field for an amount in any of the bank's currencies. */
export const AnyAmount = ({ value, onCurrency, ...props }: Props) => (
  <AmountInput currency={field(value, "currency", onCurrency)} url="currency" {...props} {...field(value, "amount")} />
);

export const noAmount = (): EnteredAmount => ({ amount: null, currency: localCurrency() });

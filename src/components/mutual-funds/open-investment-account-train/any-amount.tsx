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
  /** Runs when another currency was chosen. */
  onCurrency?: (currency: string) => void;
}

/** An amount in any currency that the bank knows. */
export const AnyAmount = ({ value, onCurrency, ...props }: Props) => (
  <AmountInput currency={field(value, "currency", onCurrency)} url="currency" {...props} {...field(value, "amount")} />
);

export const noAmount = (): EnteredAmount => ({ amount: null, currency: localCurrency() });

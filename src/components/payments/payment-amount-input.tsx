import { Alert, Stack } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { readOnChange } from "@/base-models/calls/read-on-change";
import { compare } from "@/base-models/money";
import { AmountInput, type AmountInputProps } from "@/framework/elements/api/fields/amount-input";
import { fieldValue } from "@/framework/elements/api/fields/field-state";
import { useReportLoading } from "@/framework/elements/api/fields/validation-group";
import type { Account } from "@/records/accounts";
import type { fetchPaymentQuote } from "@/records/payments";
import { type Cost, costText, newCost } from "./cost";
import { nls } from "./payments-money-transfer/texts";

interface Props extends AmountInputProps {
  /** The account or card that pays. */
  from: Pick<Account, "availableBalance" | "currencyCode"> | null | undefined;
  /** True if nothing is paid today. The amount isn't compared with the balance then, as that may change until the payment. */
  later?: boolean;
  /** The total that other payments in the same form take from the account today. */
  besides?: number;
  /** The party that bears the charges of an international payment, which can add to its cost. */
  charges?: string;
  /** Number of the forex deal whose exchange rate applies. */
  dealNumber?: string;
  /** The reading that receives the cost. Only needed if the form itself uses the cost. */
  cost?: Cost;
}

/**
 * The amount of a payment from an account or card. If it costs something else there, e.g. because of another currency, the cost is shown,
 * too, and the form waits for it.
 * An amount above today's balance causes a warning, not an error: only the bank knows if an overdraft or a linked deposit covers the rest.
 */
export const PaymentAmountInput = observer(({ from, later, besides = 0, charges, dealNumber, cost: kept, ...input }: Props) => {
  const [own] = useState(newCost);
  const cost = kept ?? own;
  const amount = fieldValue(input);
  const currency = typeof input.currency === "string" ? input.currency : (fieldValue(input.currency) ?? "");
  const isConverted = !!from && !!currency && (!!charges || from.currencyCode !== currency);
  const question: Parameters<typeof fetchPaymentQuote> | undefined =
    isConverted && amount ? [amount, currency, from.currencyCode, charges, dealNumber] : undefined;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new quote is only needed if the content of the question has changed
  useEffect(() => readOnChange(cost, () => question), [cost, JSON.stringify(question)]);
  useReportLoading(cost.busy);

  const quote = cost.value;
  const taken = isConverted ? quote?.debitAmount.amount : amount;
  const held = from?.availableBalance;
  const isBeyond = (sum: number) => !!held && compare(sum, held.amount, held.currency) > 0;
  return (
    <Stack gap="md">
      {/* If the amount isn't allowed, its limits are more useful than its cost. */}
      <AmountInput {...input} costs={quote && !input.rule?.(amount ?? null) ? costText(quote) : undefined} />
      {!later && !!taken && isBeyond(taken + besides) && (
        <Alert color="yellow" role="status">
          {isBeyond(taken) ? nls.beyondBalance : nls.beyondBalanceTogether}
        </Alert>
      )}
    </Stack>
  );
});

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
  /** Nothing is paid today: what the account will hold by then, nobody knows. */
  later?: boolean;
  /** What other payments of the same form take from the account today. */
  besides?: number;
  /** Who bears the charges of a payment abroad, by which it costs more than its amount. */
  charges?: string;
  /** Of a deal whose rate holds. */
  dealNumber?: string;
  /** Keeps what it costs, where the form goes on with that. */
  cost?: Cost;
}

/**
 * An amount that is paid from an account or card, and what it costs there if that isn't the amount itself: the form waits for it. What is more than
 * the account holds today is remarked on, not refused. Whether an overdraft or a linked deposit pays the rest, the bank knows.
 */
export const PaymentAmountInput = observer(({ from, later, besides = 0, charges, dealNumber, cost: kept, ...input }: Props) => {
  const [own] = useState(newCost);
  const cost = kept ?? own;
  const amount = fieldValue(input);
  const currency = typeof input.currency === "string" ? input.currency : (fieldValue(input.currency) ?? "");
  const isConverted = !!from && !!currency && (!!charges || from.currencyCode !== currency);
  const question: Parameters<typeof fetchPaymentQuote> | undefined =
    isConverted && amount ? [amount, currency, from.currencyCode, charges, dealNumber] : undefined;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the question is asked anew when it says something else
  useEffect(() => readOnChange(cost, () => question), [cost, JSON.stringify(question)]);
  useReportLoading(cost.busy);

  const quote = cost.value;
  const taken = isConverted ? quote?.debitAmount.amount : amount;
  const held = from?.availableBalance;
  const isBeyond = (sum: number) => !!held && compare(sum, held.amount, held.currency) > 0;
  return (
    <Stack gap="md">
      {/* Where the amount can't be taken, its limits help more than its cost. */}
      <AmountInput {...input} costs={quote && !input.rule?.(amount ?? null) ? costText(quote) : undefined} />
      {!later && !!taken && isBeyond(taken + besides) && (
        <Alert color="yellow" role="status">
          {isBeyond(taken) ? nls.beyondBalance : nls.beyondBalanceTogether}
        </Alert>
      )}
    </Stack>
  );
});

/*
 * Leads a customer through adding money to a running deposit. Choosing a deposit starts a read of
 * its details into known, and the rest of the form depends on them, since the currency, unit and
 * maximum come from there. Before the review, request fetches the details again, and reviewData
 * simulates the top-up to get the values after it. What is finally sent is the request, not the
 * simulated values.
 */
import { reading } from "@/base-models/calls/reading";
import { format, rateText } from "@/base-models/formatters";
import { toMinorUnits } from "@/base-models/money";
import { PaymentAmountInput } from "@/components/payments/payment-amount-input";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import type { AccountParams } from "@/framework/elements/api/accounts/account-inquiry";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { valueAsText } from "@/framework/elements/api/display/value";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Account } from "@/records/accounts";
import { type Deposit, fetchDeposit } from "@/records/deposits";
import { isRunning } from "../deposit-choice";
import { depositFollowUps } from "../follow-ups";
import { simulate, type TopUp, topUp } from "./model";
import { nls } from "./texts";

const texts = nls.transactions.topUp;

/** Adds money to an active term deposit. */
export default flow({
  transactionName: texts.topUp,
  banner: nls.common.reviewHeader,
  // The reading is one of the entered values, so that fields and request share it: the details
  // read when a deposit is chosen are the ones that request fetches again.
  initialValues: ({ id }: AccountParams) => ({
    id,
    deposit: null as Deposit | null,
    known: reading(async (accountId: string) => (await fetchDeposit(accountId)).termDepositDetails),
    source: null as Account | null,
    amount: null as number | null,
    narration: "",
  }),
  // The rule for the amount compares minor units, because a remainder of decimal fractions would
  // be inexact. With a unit of 100.00, an amount of 150.00 gives 15000 % 10000 = 5000 and is
  // refused, while 200.00 gives 0. The maximum is checked after that, so an amount that breaks
  // both rules gets the message about the unit. If the deposit has no unit or no maximum, that
  // check is skipped.
  fields: (entered) => (
    <FormSection>
      <AccountInput<Deposit>
        label={texts.tdAccountNumber}
        required
        customURL="deposit?module=CON&module=ISL"
        taskCode="TD_F_TTD"
        parser={({ accounts }: { accounts: Deposit[] }) => accounts.filter(isRunning)}
        preselected={entered.id}
        {...field(entered, "deposit", (deposit) => {
          // Another deposit can have another currency and other limits, so its details are read at
          // once. Without a deposit, the old details are cleared.
          if (deposit) entered.known.read(deposit.id.value);
          else entered.known.clear();
        })}
      />
      {entered.deposit && (
        <Loaded needed reading={entered.known}>
          {({ currentPrincipalAmount, currencyCode, topUpUnit, maximumTopUp }) => (
            <>
              <ReadOnly label={texts.currentPrincipal} value={currentPrincipalAmount} />
              <AccountInput label={texts.sourceAccount} required query={{ accountCurrency: currencyCode }} {...field(entered, "source")} />
              <PaymentAmountInput
                label={texts.topUpAmount}
                required
                from={entered.source}
                currency={currencyCode}
                help={topUpUnit && format(texts.unitMessage, { unit: valueAsText(topUpUnit) })}
                rule={(amount) =>
                  (topUpUnit &&
                    toMinorUnits(amount, currencyCode) % toMinorUnits(topUpUnit.amount, currencyCode) !== 0 &&
                    format(texts.unitMessage, { unit: valueAsText(topUpUnit) })) ||
                  (maximumTopUp && amount! > maximumTopUp.amount && format(texts.limitMessage, { max: valueAsText(maximumTopUp) }))
                }
                {...field(entered, "amount")}
              />
              <TextField label={texts.narration} validator="COMMENTS" maxLength={80} {...field(entered, "narration")} />
            </>
          )}
        </Loaded>
      )}
    </FormSection>
  ),
  async request({ deposit, known, source, amount, narration }): Promise<TopUp> {
    const { id, currencyCode, currentPrincipalAmount } = await known.refetch(); // it may have changed since the form was opened
    return {
      amount: { amount: amount!, currency: currencyCode },
      sourceAccountId: source!.id,
      account: deposit?.id ?? id,
      currentPrincipal: currentPrincipalAmount,
      narration,
    };
  },
  /** An approver sees the deposit's values as of the present day, before and after the top-up. */
  async reviewData({ account, sourceAccountId, amount, narration }) {
    // Read again instead of taken from the request, because the principal may have changed by the
    // time of the approval. The simulation gets the same value, so the principal shown as current
    // is also the one that the simulation was asked with.
    const currentPrincipal = (await fetchDeposit(account.value)).termDepositDetails.currentPrincipalAmount;
    return { currentPrincipal, revised: await simulate({ account, sourceAccountId, amount, narration, currentPrincipal }) };
  },
  rows: (request, { currentPrincipal, revised }) => [
    { label: texts.tdAccountNumber, value: request.account },
    { label: texts.sourceAccount, value: request.sourceAccountId },
    { label: texts.currentPrincipal, value: currentPrincipal },
    { label: texts.topUpAmount, value: request.amount, main: true },
    { label: texts.narration, value: request.narration },
    { label: texts.revisedPrincipal, value: revised.revisedPrincipal },
    { label: texts.revisedMaturity, value: revised.revisedMaturityAmount },
    { label: texts.revisedInterestRate, value: rateText(revised.revisedInterestRate) },
  ],
  send: topUp,
  messages: nls.confirmationMsg,
  followUps: ({ account }) => depositFollowUps(account),
});

/*
 * Lets the customer choose a recurring deposit, shows its present payouts and takes the new one,
 * which `amendTD` sends to the bank. The rest of the form appears once a deposit is chosen, as its
 * ID and currency are needed there. `before` returns the present state in the same shape as
 * `request`, so that `rows` can present either of them.
 */
import { DepositChoice } from "@/components/term-deposits/deposit-choice";
import { recurringDetails } from "@/components/term-deposits/follow-ups";
import { instructionOf, newPayout, payoutRows } from "@/components/term-deposits/payout";
import { PayoutFields } from "@/components/term-deposits/payout-fields";
import { PresentPayouts } from "@/components/term-deposits/present-payouts";
import type { AccountParams } from "@/framework/elements/api/accounts/account-inquiry";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { field } from "@/framework/elements/api/fields/field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { amendTD, type Deposit, type DepositAmendment, fetchPayoutInstructions, oneDeposit } from "@/records/deposits";
import { nls } from "./texts";

/** The account is part of the request's address, not of its body. */
interface Change extends Omit<DepositAmendment, "id"> {
  /**
   * Has a name of its own, so that `before` and `send` can separate it from the rest of the
   * change.
   */
  accountId: DepositAmendment["id"];
}

const labels = { payTo: nls.payTo, account: nls.creditAccountNum };

/** Changes who gets the money of a recurring deposit. Nothing else can be changed, as these deposits always end at maturity. */
export default flow({
  transactionName: nls.header.amend,
  banner: nls.header.reviewHeader,
  // `id` is just the preselection. `deposit` stays null until `DepositChoice` provides the whole
  // record.
  initialValues: ({ id }: AccountParams) => ({
    id,
    deposit: null as Deposit | null,
    payout: newPayout(""),
  }),
  // There's no endpoint before a deposit is chosen, as the address contains the deposit's ID.
  endpoint: ({ deposit }) => deposit && [oneDeposit, { accountId: deposit.id.value }],
  fields: (entered) => (
    <>
      <FormSection>
        <DepositChoice recurring preselected={entered.id} {...field(entered, "deposit")} />
      </FormSection>
      {entered.deposit && <PresentPayouts id={entered.deposit.id} module="RD" />}
      {entered.deposit && (
        <FormSection>
          <ReadOnly label={nls.maturityInstruction} value={nls.rollOverType.A} />
          <PayoutFields
            payout={entered.payout}
            label={nls.payTo}
            account={nls.creditAccountNum}
            query={{ accountCurrency: entered.deposit.currencyCode }}
          />
        </FormSection>
      )}
    </>
  ),
  // Requires a chosen deposit. Only the account and the payout come from the form. The roll-over
  // type is the constant `A`, in line with the read-only text above the payout fields.
  request: ({ deposit, payout }): Change => ({
    accountId: deposit!.id,
    rollOverType: "A",
    module: "RD",
    payoutInstructions: [instructionOf(payout, "P", "account")],
  }),
  // Takes over the account and the constants from the change and replaces the payouts with those
  // that the bank has now. A comparison can thus differ in nothing but the payout.
  before: async ({ accountId, ...change }) => ({
    accountId,
    ...change,
    payoutInstructions: await fetchPayoutInstructions(accountId.value, "RD"),
  }),
  // Shows the first payout instruction. A new request contains exactly one.
  rows: ({ accountId, payoutInstructions }) => [
    { label: nls.accountNumber, value: accountId },
    { label: nls.maturityInstruction, value: nls.rollOverType.A },
    ...payoutRows(payoutInstructions?.[0], labels),
  ],
  send: ({ accountId, ...change }) => amendTD(accountId, change),
  messages: { AUTO_AUTH: nls.confirmScreenLabels.createSuccessMessage },
  followUps: ({ accountId }) => [recurringDetails(accountId)],
});

/*
 * Lets the user choose a deposit and shows its details together with its closure. The choice sets
 * `deposit` and calls `chosen`, which discards the old history and reads the new one. That reading
 * joins the full details from `fetchDeposit` with the result of `closureOf`, and the render
 * function takes the two apart again. `labelsOf` then words the closure as premature or matured.
 */
import { reading } from "@/base-models/calls/reading";
import { dayOf } from "@/base-models/dates";
import { rateText } from "@/base-models/formatters";
import { DepositChoice } from "@/components/term-deposits/deposit-choice";
import type { AccountParams } from "@/framework/elements/api/accounts/account-inquiry";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { type Deposit, depositBalanceOf, fetchClosingTerms, fetchDeposit, fetchDepositClosure } from "@/records/deposits";
import { nls } from "./texts";

/**
 * Returns what a closed deposit has yielded, or what an active one would yield if it were closed today. Undefined if the bank has no
 * details of the closure.
 */
async function closureOf({ id, status, currencyCode }: Deposit) {
  // An active deposit has no closure on record yet, so its figures come from the closing terms.
  // Any other status goes on to the recorded closure below.
  if (status === "ACTIVE") {
    const { preclosureAmt, interestAmt, interestRate } = await fetchClosingTerms(id.value);
    // The closing terms hold bare numbers, so the deposit's currency is added. For a deposit in
    // USD, 1050 becomes an amount of 1050 with the currency "USD".
    const money = (amount: number) => ({ amount, currency: currencyCode });
    // Without a date, `labelsOf` picks the labels for a premature closure, even if the deposit has
    // already reached its maturity date.
    return { date: undefined, amount: money(preclosureAmt), interest: money(interestAmt), rate: interestRate };
  }
  const closure = await fetchDepositClosure(id.value);
  // A missing closure is passed through, and the screen then shows `noClosure` instead of the
  // rows. Otherwise `labelsOf` compares the date by day: a deposit closed on its maturity date
  // counts as matured, one closed the day before as premature.
  return closure && { date: closure.date, amount: closure.netCreditAmt, interest: closure.interestAmount, rate: closure.interestRate };
}

/** Returns the labels for the closure. If the deposit was paid out on its maturity date or later, it wasn't closed early. */
const labelsOf = ({ maturityDate }: Deposit, { date }: { date?: string }) =>
  date && maturityDate && dayOf(date) >= dayOf(maturityDate) ? nls.matured : nls.premature;

/** Shows the history of a deposit, from its opening to its closure. */
export default screen(
  ({ params }: ComponentParams<AccountParams>) =>
    viewModel({
      preselected: params.id,
      deposit: null as Deposit | null,
      history: reading(async (deposit: Deposit) => {
        // Neither call needs the other's result, so they run at the same time. If one of them
        // fails, the whole reading fails, but a closure that is merely undefined doesn't count as
        // a failure.
        const [{ termDepositDetails }, closure] = await Promise.all([fetchDeposit(deposit.id.value), closureOf(deposit)]);
        return { ...termDepositDetails, closure };
      }),
      chosen(deposit: Deposit | null) {
        // Clearing comes first, so that the history of the former deposit is never shown for the
        // new one. If the choice was emptied, nothing is read afterwards.
        this.history.clear();
        if (deposit) this.history.read(deposit);
      },
    }),
  (vm) => (
    <>
      <FormSection>
        <DepositChoice
          preselected={vm.preselected}
          keep={() => true}
          empty={nls.none}
          {...field(vm, "deposit", (deposit) => vm.chosen(deposit))}
        />
      </FormSection>
      {vm.deposit && (
        <Loaded reading={vm.history}>
          {({ closure, ...deposit }) => (
            <>
              <PageSection heading={nls.accountDetails}>
                <Rows
                  rows={[
                    { label: nls.accountNumber, value: deposit.id },
                    { label: nls.depositNumber, value: deposit.depositNumber },
                    { label: nls.branchCode, value: deposit.branchCode },
                    { label: nls.customerId, value: deposit.partyId },
                    { label: nls.currency, value: deposit.currencyCode },
                    { label: nls.balance, value: deposit.status === "CLOSED" ? null : depositBalanceOf(deposit) },
                    { label: nls.productCode, value: deposit.productDTO.productId },
                    { label: nls.productName, value: deposit.productDTO.name },
                    { label: nls.depositDate, value: deposit.openingDate },
                    { label: nls.maturityDate, value: deposit.maturityDate },
                    { label: nls.principalAmount, value: deposit.principalAmount },
                    { label: nls.maturityAmount, value: deposit.maturityAmount },
                  ]}
                />
              </PageSection>
              <PageSection heading={nls.closureDetails}>
                {closure ? (
                  <Rows
                    rows={[
                      { label: nls.closureDate, value: closure.date },
                      { label: labelsOf(deposit, closure).amount, value: closure.amount },
                      { label: labelsOf(deposit, closure).rate, value: rateText(closure.rate) },
                      { label: labelsOf(deposit, closure).interest, value: closure.interest },
                    ]}
                  />
                ) : (
                  <p>{nls.noClosure}</p>
                )}
              </PageSection>
            </>
          )}
        </Loaded>
      )}
    </>
  ),
  { heading: nls.heading },
);

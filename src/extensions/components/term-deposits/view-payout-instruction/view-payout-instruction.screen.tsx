/*
 * Lets the user choose a deposit and lists its payout instructions with the amounts they yield at
 * maturity. A choice goes through `chosen`, which starts one reading of the deposit and its
 * instructions. `payoutAmounts` then adds the amounts, and the table shows one row per
 * instruction. Three outcomes are kept apart: the deposit can't be read, only the instructions
 * can't be read, or there are none.
 */
import { Group } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { DepositChoice } from "@/components/term-deposits/deposit-choice";
import { nls as depositTexts } from "@/components/term-deposits/td-details/texts";
import { nls as payoutTexts } from "@/components/term-deposits/td-payout.texts";
import type { AccountParams } from "@/framework/elements/api/accounts/account-inquiry";
import { Failed } from "@/framework/elements/api/calls/failed";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { PrintButton } from "@/framework/elements/api/display/print-button";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { type Deposit, fetchDeposit, fetchPayouts } from "@/records/deposits";
import { payoutAmounts } from "./amounts";
import { nls } from "./texts";

/**
 * The table uses these texts of the deposit details to name the component that an instruction pays
 * out.
 */
const { amountType } = depositTexts.termDepositDetails;

/** Shows where the money of a deposit is paid when it matures, and in which shares. */
export default screen(
  ({ params }: ComponentParams<AccountParams>) =>
    viewModel({
      preselected: params.id,
      deposit: null as Deposit | null,
      known: reading(async (accountId: string) => {
        // Only the deposit is indispensable. If the instructions can't be fetched, the reading
        // still succeeds with `payouts` unset, so the deposit's number and currency appear with an
        // offer to retry. An empty list is different: it counts as an answer, and the table shows
        // its text for no instructions.
        const [{ termDepositDetails }, payouts] = await Promise.all([fetchDeposit(accountId), unlessFailed(() => fetchPayouts(accountId))]);
        return { ...termDepositDetails, payouts };
      }),
      // Runs on each change of the choice, also when it is emptied.
      chosen(deposit: Deposit | null) {
        // Cleared first, so that the instructions of the previous deposit don't stay under the new
        // one while it loads. With no deposit, nothing is read and the screen stays empty below
        // the choice.
        this.known.clear();
        if (deposit) this.known.read(deposit.id.value);
      },
    }),
  (vm) => (
    <>
      <FormSection>
        <DepositChoice
          taskCode="TD_I_AD"
          product={nls.productName}
          preselected={vm.preselected}
          {...field(vm, "deposit", (deposit) => vm.chosen(deposit))}
        />
      </FormSection>
      {vm.deposit && (
        <Loaded reading={vm.known}>
          {({ payouts, ...deposit }) => (
            <>
              <PageSection>
                <Rows
                  rows={[
                    { label: nls.depositNo, value: deposit.depositNumber },
                    { label: nls.AccountCurrency, value: deposit.currencyCode },
                  ]}
                />
              </PageSection>
              {!payouts && <Failed onRetry={vm.known.retry} />}
              {payouts && (
                <Table
                  label={nls.depositDetails}
                  rows={payoutAmounts(deposit, payouts).map((one, at) => ({ ...one, priority: at + 1 }))}
                  columns={[
                    { key: "level", label: nls.leveltype, value: () => nls.level },
                    { key: "priority", label: nls.priority, value: ({ priority }) => `${priority}` },
                    { key: "type", label: nls.payoutType, options: optionsOf(payoutTexts.payoutInstructions.options) },
                    { key: "percentage", label: nls.percentage, percentage: true },
                    { key: "amount", label: nls.amount },
                    { key: "payoutAmount", label: nls.payoutAmt },
                    {
                      key: "place",
                      label: nls.payoutMode,
                      // Combines the destination into one cell: the account identifier or, without
                      // one, the plain account, then the branch and its address. The empty object
                      // lets an instruction without an address pass through `addressLines`.
                      value: ({ accountId, account, branchName, branchAddress }) => [
                        accountId ?? account,
                        branchName,
                        ...addressLines(branchAddress ?? {}),
                      ],
                    },
                    { key: "part", label: nls.fullOrPart, value: ({ percentage }) => (percentage === 100 ? nls.full : nls.part) },
                    { key: "payoutComponentType", label: nls.payoutFor, options: optionsOf(amountType) },
                  ]}
                  empty={nls.none}
                />
              )}
              <Group>
                <PrintButton>{nls.print}</PrintButton>
              </Group>
            </>
          )}
        </Loaded>
      )}
    </>
  ),
  { heading: nls.depositDetails },
);

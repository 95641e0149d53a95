/*
 * Shows the receipt of the deposit that the customer chooses, with buttons to download it, print
 * it or go back. Choosing a deposit calls `chosen`, which sets the page's heading and starts the
 * reading; this first builds the receipt's key and then fetches the receipt with it. The receipt
 * is drawn only while a deposit is chosen, and `leave` returns to the state before the choice.
 */
import { Button, Group } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { rateText } from "@/base-models/formatters";
import { DepositChoice } from "@/components/term-deposits/deposit-choice";
import { maturityInstructions } from "@/components/term-deposits/maturity";
import { nls as depositTexts } from "@/components/term-deposits/td-details/texts";
import type { AccountParams } from "@/framework/elements/api/accounts/account-inquiry";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PrintButton } from "@/framework/elements/api/display/print-button";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { field } from "@/framework/elements/api/fields/field";
import { tenureText } from "@/framework/elements/api/fields/tenure";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { Deposit } from "@/records/deposits";
import { downloadReceipt, fetchReceipt, keyOf, type Receipt } from "./model";
import { nls } from "./texts";

/**
 * An entry with only a heading starts a new section, so the order of the entries decides what is
 * grouped together. The status and the maturity instruction are codes that their options turn into
 * text. The instructions depend on the deposit's module, which the receipt doesn't contain, so the
 * caller passes it.
 */
const rowsOf = (receipt: Receipt, module: string | undefined) => [
  { heading: nls.customerDetails },
  { label: nls.customerName, value: receipt.customerName },
  { label: nls.customerId, value: receipt.customerId },
  { label: nls.modeOfOperation, value: receipt.modeOfOperation },
  { label: nls.address, value: receipt.address },
  { heading: nls.receiptDetails },
  { label: nls.accountNumber, value: receipt.tdAccountNumber },
  { label: nls.depositNumber, value: receipt.depositNumber },
  { label: nls.productName, value: receipt.productName },
  { label: nls.branchName, value: receipt.branchName },
  { label: nls.branchCode, value: receipt.branchCode },
  { label: nls.nomineeName, value: receipt.nomineeName },
  { label: nls.status, value: receipt.status, options: optionsOf(depositTexts.termDepositDetails.cardStatus) },
  { heading: nls.instructionDetails },
  { label: nls.maturityInstruction, value: receipt.maturityInstruction, options: maturityInstructions(module) },
  { label: nls.tenure, value: tenureText(receipt.tenure) },
  { label: nls.valueDate, value: receipt.valueDate },
  { label: nls.maturityDate, value: receipt.maturityDate },
  { heading: nls.amountDetails },
  { label: nls.interestRate, value: rateText(receipt.interestRate) },
  { label: nls.principalAmount, value: receipt.principalAmount },
  { label: nls.maturityAmount, value: receipt.maturityAmount },
];

/** Shows the receipt of a deposit, to print or download it. */
export default screen(
  ({ params, dashboard }: ComponentParams<AccountParams>) =>
    viewModel({
      preselected: params.id,
      deposit: null as Deposit | null,
      receipt: reading(async (deposit: Deposit) => {
        // Has to finish first, because the key includes the branch's name, which is looked up
        // separately.
        const key = await keyOf(deposit);
        // The key is kept with the receipt, so the download asks for the very receipt on display.
        // The view separates the two again before it lists the rows.
        return { key, ...(await fetchReceipt(key)) };
      }),
      // Runs with the new deposit when the field changes, and with null when the customer goes
      // back.
      chosen(deposit: Deposit | null) {
        dashboard.headerName = deposit ? nls.verify : nls.heading;
        // Removes the previous deposit's receipt before the next one is read, and is all that
        // happens to the reading if no deposit is chosen.
        this.receipt.clear();
        if (deposit) this.receipt.read(deposit);
      },
      /** Returns to the choice of the deposit. */
      leave() {
        // `chosen` doesn't touch this property, so both steps are needed: this one hides the
        // receipt, the next one resets the heading and the reading. The button receives `leave`
        // without its object, so `this` depends on `viewModel` binding it.
        this.deposit = null;
        this.chosen(null);
      },
    }),
  (vm) => (
    <>
      <FormSection>
        <DepositChoice taskCode="TD_I_AD" preselected={vm.preselected} {...field(vm, "deposit", (deposit) => vm.chosen(deposit))} />
      </FormSection>
      {vm.deposit && (
        <Loaded reading={vm.receipt}>
          {({ key, ...receipt }) => (
            <>
              <RowSections rows={rowsOf(receipt, vm.deposit?.module)} />
              <p>{nls.disclaimer}</p>
              <Group>
                <CallButton onClick={() => downloadReceipt(key)}>{nls.download}</CallButton>
                <PrintButton>{nls.print}</PrintButton>
                <Button variant="default" onClick={vm.leave}>
                  {nls.back}
                </Button>
              </Group>
            </>
          )}
        </Loaded>
      )}
    </>
  ),
  { heading: nls.heading },
);

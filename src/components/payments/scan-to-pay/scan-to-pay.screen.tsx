/*
 * Lets a logged-in user pay a merchant by scanning a QR code. The beneficiary's name decides what
 * is shown: while it's empty, the scanner or the message about an invalid code, and afterwards the
 * form. A scanned text is first checked for its format, then the bank is asked for the name.
 * Submitting the form moves no money but opens the review, which makes the payment.
 */
import { Button } from "@mantine/core";
import { observable } from "mobx";
import { readThen } from "@/base-models/calls/read-then";
import { localCurrency } from "@/base-models/money";
import { ViewLimits } from "@/components/financial-limits/view-limits";
import { Component } from "@/framework/component";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { ConfirmDialog } from "@/framework/elements/api/display/confirm-dialog";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, fromAddress, screen, viewModel } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import { newCost } from "../cost";
import { PaymentAmountInput } from "../payment-amount-input";
import { fetchBeneficiary, readCode } from "./model";
import { nls } from "./texts";

/** Visitors return to this screen after they have logged in. */
const landing = { landingModule: "payments", landingComponent: "scan-to-pay" };

/** A payment by a merchant's QR code, always in the bank's own currency. */
const scanToPay = screen(
  ({ dashboard }: ComponentParams) => {
    // Observed shallowly, so the chosen account is stored as it is.
    const entered = observable(
      { beneCode: "", name: "", amount: null as number | null, account: null as Account | null, notes: "" },
      {},
      { deep: false },
    );
    const vm = viewModel({
      entered,
      isInvalid: false,
      quote: newCost(),
      // The scanner calls this through its rootModel, which is this view model, so the name must
      // match what the scanner expects.
      onCode(text: string) {
        const code = readCode(text);
        // For an unreadable code the bank isn't asked, and the name is undefined just as for a
        // code that the bank doesn't know. Both end in the same message.
        return readThen(
          async () => code && fetchBeneficiary(code.beneCode),
          (name) => {
            // The code and the name are set together, so the form never appears with only one of
            // them. A code without a positive amount sets null, and the user enters the amount.
            if (name) Object.assign(entered, code, { name });
            else vm.isInvalid = true;
          },
        );
      },
      scanAgain() {
        // Clearing the name brings back the scanner. The account and the notes are kept for the
        // next code.
        Object.assign(entered, { beneCode: "", name: "", amount: null });
      },
      review() {
        const { beneCode, name, amount, account, notes } = entered;
        // The amount and the account are asserted to be present, which relies on their fields
        // being required in the form.
        const scanToPay = {
          userReferenceNo: notes,
          purpose: "",
          purposeText: "",
          amount: { amount: amount!, currency: localCurrency() },
          debitAccountId: { value: account!.id.value },
          status: "",
          beneCode,
        };
        // The request holds just the account's value, so the full identifier is passed separately
        // for display. The cost is undefined if there is no quote.
        return dashboard.loadComponent("review-scan-to-pay", { scanToPay, name, from: account!.id, cost: vm.quote.value?.debitAmount });
      },
    });
    return vm;
  },
  (vm, dashboard) => {
    // The profile is missing until the visitor logs in, so this check comes before the scanner.
    if (!dashboard.userData.userProfile) return <Component name="login-page" params={landing} />;
    const { entered } = vm;
    if (!entered.name)
      return (
        <PageSection heading={nls.scanQRCodeToPay}>
          {!vm.isInvalid && <Component name="scan-qr" rootModel={vm} />}
          {vm.isInvalid && (
            <ConfirmDialog
              title={nls.invalidQRCode}
              text={nls.invalidQRCodePopupMessage}
              onNo={() => dashboard.switchModule()}
              onClose={() => {
                // Replaces the message with a newly mounted scanner, which starts the camera
                // again.
                vm.isInvalid = false;
              }}
              onYes={() => {}}
            />
          )}
        </PageSection>
      );
    return (
      <FormPage
        sendsNothing
        onSubmit={vm.review}
        more={
          <Button size="md" variant="default" onClick={vm.scanAgain}>
            {nls.scanQRCodeToPay}
          </Button>
        }
      >
        <ViewLimits taskCode="PC_F_QR" />
        <FormSection>
          <ReadOnly label={nls.transferTo} value={entered.name} />
          <AccountInput label={nls.transferFrom} taskCode="PC_F_QR" required preselected="first" {...field(entered, "account")} />
          <PaymentAmountInput
            label={nls.amount}
            required
            currency={localCurrency()}
            from={entered.account}
            cost={vm.quote}
            {...field(entered, "amount")}
          />
          <TextField label={nls.notes} maxLength={40} validator="COMMENTS" {...field(entered, "notes")} />
        </FormSection>
      </FormPage>
    );
  },
  { heading: nls.header },
);

export default fromAddress({}, scanToPay);

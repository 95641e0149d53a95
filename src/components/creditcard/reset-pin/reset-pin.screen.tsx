/*
 * Draws the two steps of setting a card's PIN, for a credit or a debit card. The view model holds
 * all entries and the flag that tells whether the card was validated, and that flag alone decides
 * which step is open. Validating moves on to the PIN, and choosing the card step again takes the
 * flag back. Cancelling in either step first asks for confirmation.
 */
import { bidi } from "@/base-models/formatters";
import { DebitCardHead } from "@/components/demand-deposits/debit-card-head";
import { CodeField } from "@/framework/elements/2fa/code-field";
import { ConfirmDialog } from "@/framework/elements/api/display/confirm-dialog";
import { FieldRow } from "@/framework/elements/api/display/field-row";
import { BirthDateField } from "@/framework/elements/api/fields/birth-date-field";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { StepAccordion } from "@/framework/elements/api/forms/step-accordion";
import { screen } from "@/framework/screen";
import { isActiveCard } from "@/records/credit-cards";
import { CreditCardInput } from "../credit-card-input";
import { nls } from "./texts";
import { pinReset } from "./view-model";

const { resetPin: labels } = nls;

/**
 * Shared by the month and year fields. It shapes the typing only; the rules of the fields check
 * the digits.
 */
const digits = { inputMode: "numeric", maxLength: 2, autoComplete: "off" } as const;

/** Lets the holder of a card set its PIN. This needs the card's details and then the code that the bank has sent. */
export default screen(pinReset, (vm, dashboard) => {
  // A rule gives a message if the entry is wrong and false if it is right. With "1234" as the new
  // PIN, repeating it as "1243" shows the mismatch, while "1234" gives false.
  const pin = () => (
    <FormPage submit={labels.resetPin} onSubmit={vm.resetPin} onCancel={vm.ask}>
      <FormSection help={labels.generatePinHeadText}>
        <CodeField label={labels.enterOTP} length={6} {...field(vm, "code")} />
        <CodeField label={labels.newPin} length={4} secret incomplete={labels.pinLength} {...field(vm.reset, "pin")} />
        <CodeField
          label={labels.reEnterNewPin}
          length={4}
          secret
          incomplete={labels.pinLength}
          rule={(again) => again !== vm.reset.pin && labels.mismatch}
          {...field(vm, "again")}
        />
        <BirthDateField
          label={labels.dateOfBirth}
          required={labels.validDateOfBirth}
          invalid={labels.validDateOfBirth}
          {...field(vm.reset, "dob")}
        />
      </FormSection>
    </FormPage>
  );
  // A debit card is known from the parameters, so only a credit card has to be chosen here. The
  // month must be 01 to 12 with both digits: "07" passes, "7", "00" and "13" don't. The year needs
  // two digits, and isn't compared with today's date.
  const card = () => (
    <FormPage submit={labels.validate} onSubmit={vm.validate} onCancel={vm.ask}>
      <FormSection>
        {!vm.debitCard && <CreditCardInput keep={isActiveCard} detailsOptional preselected={vm.preselected} {...field(vm, "card")} />}
        <FieldRow>
          <TextField
            label={bidi`${labels.expiryDate} (${labels.monthFormat})`}
            required={labels.validMonth}
            rule={(month) => !/^(0[1-9]|1[0-2])$/.test(month) && labels.validMonth}
            {...digits}
            {...field(vm.validation, "expiryMonth")}
          />
          <TextField
            label={bidi`${labels.expiryDate} (${labels.yearFormat})`}
            required={labels.validYear}
            rule={(year) => !/^\d\d$/.test(year) && labels.validYear}
            {...digits}
            {...field(vm.validation, "expiryYear")}
          />
        </FieldRow>
        <CodeField label={labels.cvvNumber} length={3} secret incomplete={labels.enterCvv} {...field(vm.validation, "cvv")} />
      </FormSection>
    </FormPage>
  );
  // The card step is marked as done exactly while the PIN step is open. Declining to cancel only
  // hides the dialog, so the entries stay.
  return (
    <>
      {vm.debitCard && <DebitCardHead card={vm.debitCard} />}
      <StepAccordion
        steps={[
          { id: "card", label: labels.enterDetails, content: card },
          { id: "pin", label: labels.newPin, content: pin },
        ]}
        current={vm.validated ? "pin" : "card"}
        done={vm.validated ? ["card"] : []}
        onChoose={vm.choose}
      />
      {vm.asking && (
        <ConfirmDialog title={labels.resetPin} text={labels.cancelConfirm} onYes={() => dashboard.hideDetails()} onClose={vm.goOn} />
      )}
    </>
  );
});

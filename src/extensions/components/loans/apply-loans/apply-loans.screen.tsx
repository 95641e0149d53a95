/*
 * Renders the form for requesting a call, while the view model keeps the entries, finds the
 * branches and sends the request. The chosen subject decides the label of the product list and
 * whether an amount is asked for. The branch is found by account or by postal code, and each
 * change to that search goes through `vm.searchChanged`, which also updates the chosen branch.
 * Contacts, time slots and branches are named in `reads`, as the form takes its details and
 * options from them.
 */
import { getDate } from "@/base-models/dates";
import { format } from "@/base-models/formatters";
import { localCurrency } from "@/base-models/money";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { screen } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "./texts";
import { callBack, type Subject } from "./view-model";

const { label: labels } = nls;

/**
 * The question above the product list for each subject. As the keys are typed by `Subject`, a
 * subject added to the texts doesn't compile until it has a label here.
 */
const productLabels: Record<Subject, string> = {
  LOAN: labels.loanCategory,
  INSURANCE: labels.applyForInsurance,
  SCSS: labels.applyForScss,
};

/**
 * The values must match those of `searchBy` in the view model. With "account" the form shows the
 * account input, with "pin" the field for six digits.
 */
const searches = [
  { value: "account", label: labels.accNo },
  { value: "pin", label: labels.pin },
] as const;

/** Asks the bank to call back about a loan, an insurance or a scheme. */
export default screen(
  callBack,
  (vm, { userData }) => {
    // The contacts can be undefined, and destructuring that would throw. With the empty object the
    // two rows merely have no value, and the form can still be used.
    const { mobile, email } = vm.contacts.value ?? {};
    // The observable holds a plain string, but it starts as LOAN and its options are made from the
    // keys of `subjects`, so the value is one of those keys.
    const subject = vm.wanted.subject as Subject;
    return (
      <FormPage submit={labels.continue} onSubmit={vm.submit}>
        <PageSection heading={labels.personalDetails}>
          <Rows
            rows={[
              { label: labels.name, value: format(generic.common.name, userData.userProfile!) },
              { label: labels.mobile, value: mobile },
              { label: labels.email, value: email },
            ]}
          />
        </PageSection>
        <FormSection>
          <SelectField label={labels.applyFor} required {...vm.products.field("subject")} />
          <SelectField label={productLabels[subject]} required={labels.selectLoanProductError} {...vm.products.field("product")} />
          {subject === "LOAN" && <AmountInput label={labels.amount} required currency={localCurrency()} {...field(vm, "amount")} />}
          <DateField label={labels.chooseDate} required min={getDate()} help={labels.chooseDateNote} {...field(vm, "date")} />
          <SelectField label={labels.timeSlot} required options={vm.slots} {...field(vm, "timeSlot")} />
        </FormSection>
        <FormSection heading={labels.branchInfo}>
          <RadioField label={labels.searchBranchBy} options={searches} {...field(vm, "searchBy", vm.searchChanged)} />
          {vm.searchBy === "account" ? (
            <AccountInput label={labels.accNo} required {...field(vm, "account", vm.searchChanged)} />
          ) : (
            <TextField label={labels.enterPincode} required inputMode="numeric" maxLength={6} {...field(vm, "pin", vm.searchChanged)} />
          )}
          <SelectField label={labels.selectBranch} required={labels.selectBranchError} options={vm.found} {...field(vm, "branchCode")} />
        </FormSection>
        <p>{labels.modalMessage}</p>
      </FormPage>
    );
  },
  { heading: labels.cardHeading, reads: ["contacts", "slots", "branches"] },
);

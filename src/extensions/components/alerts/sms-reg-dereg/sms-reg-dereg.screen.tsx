/*
 * Lets a customer turn SMS alerts for debits and credits on or off, each with an optional minimum
 * amount. One reading gathers the party, the stored registration and the covered accounts, and
 * turns the registration into observable values that the fields edit in place. On submit, those
 * values are converted back to the bank's strings, compared with what the bank holds now, saved,
 * and shown on the confirmation screen. With no mobile number, submitting is disabled as long as
 * either alert is on, so switching both off remains possible.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { localCurrency } from "@/base-models/money";
import { checkConflict } from "@/base-models/service/changes";
import { nls as alerts } from "@/components/alerts/alerts-subscription/texts";
import { DisableSubmit, Loaded } from "@/framework/elements/api/calls/loaded";
import { confirmParams } from "@/framework/elements/api/confirm-screen/confirm-params";
import { FieldRow } from "@/framework/elements/api/display/field-row";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { SwitchField } from "@/framework/elements/api/fields/switch-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { SmsRegData } from "@/records/alerts";
import { contactsOf, fetchOwnParty } from "@/records/parties";
import { createSmsReg, fetchAlertedAccounts, fetchRegistration, newSmsAlerts } from "./model";
import { nls } from "./texts";

/** Reads the current registration with the accounts and the mobile number that it applies to. */
async function readForm() {
  // The three reads don't depend on each other and run together. If one fails, the whole form
  // fails to load.
  const [party, present, accounts] = await Promise.all([fetchOwnParty(), fetchRegistration(), fetchAlertedAccounts()]);
  // The order of the spreads matters: blanks come first and stored values replace them, so a
  // partial or empty registration still yields all four fields.
  const { creditAlertFlg, debitAlertFlg, minAmtCredit, minAmtDebit } = { ...newSmsAlerts(), ...present };
  // The registration is kept twice: present stays as the bank sent it, for the conflict check,
  // while wanted holds the editable form. A stored "1500" becomes 1500 and "" becomes null, which
  // keeps an empty amount apart from zero.
  return {
    present,
    customerId: party.id,
    mobileNumber: contactsOf(party).mobile,
    accountNumbers: accounts.map(({ id }) => id),
    wanted: observable({
      credits: creditAlertFlg === "Y",
      debits: debitAlertFlg === "Y",
      minAmtCredit: minAmtCredit ? Number(minAmtCredit) : null,
      minAmtDebit: minAmtDebit ? Number(minAmtDebit) : null,
    }),
  };
}

/**
 * Derived from the reader, so a field added there reaches submit without a second declaration.
 */
type Form = Awaited<ReturnType<typeof readForm>>;

const smsRegDereg = ({ dashboard }: ComponentParams) => {
  const currency = localCurrency();
  return viewModel({
    currency,
    form: reading(readForm),
    async submit({ present, wanted, customerId, mobileNumber, accountNumbers }: Form) {
      // The minimum amount of an alert that is switched off isn't sent.
      const minAmtCredit = wanted.credits ? wanted.minAmtCredit : null;
      const minAmtDebit = wanted.debits ? wanted.minAmtDebit : null;
      // Reverses the conversion made when reading: 2500.5 becomes "2500.5" and null becomes "".
      // Because ?? is used, an amount of 0 is sent as "0" and not as blank.
      const sent: SmsRegData = {
        creditAlertFlg: wanted.credits ? "Y" : "N",
        debitAlertFlg: wanted.debits ? "Y" : "N",
        minAmtCredit: `${minAmtCredit ?? ""}`,
        minAmtDebit: `${minAmtDebit ?? ""}`,
      };
      // Has to come before the save, or a change made in another window would be overwritten. On a
      // conflict the form is read again and nothing is sent, so the customer continues from the
      // latest values.
      await checkConflict({ record: present, read: fetchRegistration }, sent, this.form.read);
      const answer = await createSmsReg(sent);
      // An amount row gets a value only for a non-zero minimum; null and 0 pass through &&
      // unchanged. The amounts are marked as not main, which places them among the details after
      // the accounts.
      const rows = [
        { label: nls.casaAccountNo, value: accountNumbers.length ? accountNumbers : nls.noAccounts },
        { label: nls.customerId, value: customerId },
        { label: nls.mobileNumber, value: mobileNumber },
        { label: nls.minAmountDr, value: minAmtDebit && { amount: minAmtDebit, currency }, main: false },
        { label: nls.minAmountCr, value: minAmtCredit && { amount: minAmtCredit, currency }, main: false },
      ];
      await dashboard.loadComponent("confirm-screen", confirmParams(answer, { transactionName: nls.header }, rows));
    },
  });
};

/** Switches SMS alerts about debits and credits on or off. */
export default screen(
  smsRegDereg,
  (vm) => (
    <Loaded reading={vm.form}>
      {(form) => (
        <FormPage onSubmit={() => vm.submit(form)}>
          <FormSection>
            <ReadOnly label={nls.casaAccountNo} value={form.accountNumbers.length ? form.accountNumbers : nls.noAccounts} />
            <ReadOnly label={nls.mobileNumber} value={form.mobileNumber || alerts.subscription.smsNotAvailable} />
            {!form.mobileNumber && (form.wanted.debits || form.wanted.credits) && <DisableSubmit />}
            <FieldRow>
              <SwitchField label={nls.debitAlert} {...field(form.wanted, "debits")} />
              {form.wanted.debits && <AmountInput label={nls.minAmountDr} currency={vm.currency} {...field(form.wanted, "minAmtDebit")} />}
            </FieldRow>
            <FieldRow>
              <SwitchField label={nls.creditAlert} {...field(form.wanted, "credits")} />
              {form.wanted.credits && (
                <AmountInput label={nls.minAmountCr} currency={vm.currency} {...field(form.wanted, "minAmtCredit")} />
              )}
            </FieldRow>
          </FormSection>
        </FormPage>
      )}
    </Loaded>
  ),
  { heading: nls.header, reads: "form" },
);

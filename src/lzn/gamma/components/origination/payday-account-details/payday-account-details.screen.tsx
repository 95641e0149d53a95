/*
 * Asks for one bank account and stores it as the settlement details of the submission. Reading and
 * saving share one address, and saving reads first to find out whether it has to update or add.
 * The fields check the form of each answer, and the rows show the answers again with the account
 * number masked.
 */
import { enumeration } from "@/base-models/calls/enumeration";
import { masked } from "@/base-models/formatters";
import { baseService, fetchRecord } from "@/base-models/service-base";
import { step } from "@/components/origination/step";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { TwiceField } from "@/framework/elements/api/fields/twice-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { CheckHelp } from "./check-help";
import { nls } from "./texts";

/** The account to which the loan is paid, and from which it is repaid. It can be at any bank. */
interface Account {
  accountNumber: string;
  routingNumber: string;
  bankName: string;
  accountType: string;
}

interface Place {
  submissionId: string;
}

const { messages } = nls;
const url = "submissions/{submissionId}/settlementDetails";

/**
 * A record without an account number counts as none, so the step starts empty and saveAccount adds
 * instead of updating.
 */
async function fetchAccount({ submissionId }: Place): Promise<Account | undefined> {
  const account: Account | undefined = await fetchRecord("settlementDetails", { url, throttle: false }, { submissionId });
  return account?.accountNumber ? account : undefined;
}

/**
 * Reads again at each save, so that a second save updates what the first one added. If that read
 * rejects, nothing is written.
 */
async function saveAccount(account: Account, { submissionId }: Place): Promise<void> {
  await ((await fetchAccount({ submissionId }))
    ? baseService.update({ url, body: account }, { submissionId })
    : baseService.add({ url, dedupeKey: [], body: account }, { submissionId }));
}

export default step({
  lists: { types: () => enumeration("settlementAccountTypes") },
  initialValues: (): Account => ({ accountNumber: "", routingNumber: "", bankName: "", accountType: "" }),
  read: fetchAccount,
  // A rule returns the message to show, or false if the value is accepted. The account number
  // needs 4 to 17 digits, so 123 is refused and 1234 accepted. A bank name has to start with a
  // letter or digit: "1st Bank" passes, "-Bank" doesn't.
  fields: (account, _, { types }) => (
    <FormSection heading={nls.needAccountDetails} help={<CheckHelp />}>
      <TextField
        label={nls.routingNumber}
        maxLength={9}
        inputMode="numeric"
        required={messages.routingNumber}
        rule={(number) => !/^\d{9}$/.test(number) && messages.routingNumber}
        {...field(account, "routingNumber")}
      />
      <TwiceField
        label={nls.accountNumber}
        repeat={nls.reenterAccountNumber}
        mismatch={messages.accountNumberMatch}
        missing={messages.reenterAccountNumber}
        maxLength={17}
        inputMode="numeric"
        required={messages.accountNumber}
        rule={(number) => !/^\d{4,17}$/.test(number) && messages.accountNumber}
        {...field(account, "accountNumber")}
      />
      <TextField
        label={nls.bankName}
        maxLength={40}
        required={messages.bankName}
        rule={(name) => !/^[\p{L}\d][\p{L}\p{M}\p{Join_C}\d .,&'-]*$/u.test(name) && messages.bankName}
        {...field(account, "bankName")}
      />
      <SelectField label={nls.accountType} options={types} required {...field(account, "accountType")} />
    </FormSection>
  ),
  save: saveAccount,
  // The account type is passed with the options from which it was chosen, and the account number
  // only in masked form.
  rows: (account, { types }) => [
    { label: nls.routingNumber, value: account.routingNumber },
    { label: nls.accountNumber, value: masked(account.accountNumber) },
    { label: nls.bankName, value: account.bankName },
    { label: nls.accountType, value: account.accountType, options: types },
  ],
});

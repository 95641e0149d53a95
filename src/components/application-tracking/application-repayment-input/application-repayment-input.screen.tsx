/*
 * Describes the repayment step to `step`: the lists to read, the record to start with, its fields,
 * how it's saved, and the rows that sum it up. The fields are bound to one `Repayment`, read by
 * `fetchRepayment` or created empty by `newRepayment`. Its mode decides which fields appear and
 * which part of the record `saveRepayment` sends. Own and linked accounts share `account`, while
 * the details of another account are kept apart in `outside`.
 */
import { observer } from "mobx-react-lite";
import { enumeration } from "@/base-models/calls/enumeration";
import type { Reading } from "@/base-models/calls/reading";
import { step } from "@/components/origination/step";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type OwnAccount, ownAccountOptions } from "../own-accounts";
import { accountReads, fetchModes, fetchRepayment, newRepayment, type Repayment, saveRepayment } from "./model";
import { nls } from "./texts";

/** The step in which the applicant chooses the account from which the loan is repaid. */
export default step({
  lists: {
    modes: fetchModes,
    own: accountReads.OWN,
    linked: accountReads.LINKED_EXTERNAL,
    // The code types don't depend on the application, so this function ignores the context that
    // the other lists need to find the customer type or the loan's currency.
    codeTypes: () => enumeration("institutioncodetypes"),
  },
  initialValues: newRepayment,
  read: fetchRepayment,
  // The lists arrive here as readings, which may not have a value yet, so they are handed on whole
  // to the fields.
  fields: (repayment, _, { modes, own, linked, codeTypes }) => (
    <FormSection help={nls.linkAccount}>
      <SelectField label={nls.bankAccount} options={modes} required={nls.messages.accountType} {...field(repayment, "mode")} />
      {repayment.mode === "OWN" && <KnownAccount label={nls.accountNumber} accounts={own} repayment={repayment} />}
      {repayment.mode === "LINKED_EXTERNAL" && <KnownAccount label={nls.linkedAccounts} accounts={linked} repayment={repayment} />}
      {repayment.mode === "EXTERNAL" && (
        <>
          <TextField label={nls.accountName} maxLength={80} required={nls.messages.specify} {...field(repayment.outside, "accountName")} />
          <TextField
            label={nls.accountNumber}
            maxLength={34}
            required={nls.messages.accountNumber}
            {...field(repayment.outside, "accountNumber")}
          />
          <SelectField
            label={nls.institutionCodeType}
            options={codeTypes}
            required={nls.messages.institutionCodeType}
            {...field(repayment.outside, "institutionCodeType")}
          />
          <TextField
            label={nls.institutionCode}
            maxLength={11}
            required={nls.messages.specify}
            {...field(repayment.outside, "institutionCode")}
          />
        </>
      )}
    </FormSection>
  ),
  save: saveRepayment,
  // Here the own and linked accounts are plain arrays. They are searched together, since `account`
  // holds a number that may come from either list.
  rows: ({ mode, account, outside }, { modes, own, linked, codeTypes }) => [
    { label: nls.bankAccount, value: mode, options: modes },
    ...(mode === "EXTERNAL"
      ? [
          { label: nls.accountName, value: outside.accountName },
          { label: nls.accountNumber, value: outside.accountNumber },
          { label: nls.institutionCodeType, value: outside.institutionCodeType, options: codeTypes },
          { label: nls.institutionCode, value: outside.institutionCode },
        ]
      : [{ label: nls.accountNumber, value: account, options: ownAccountOptions([...own, ...linked]) }]),
  ],
});

interface Props {
  label: string;
  accounts: Reading<readonly OwnAccount[]>;
  repayment: Repayment;
}

/**
 * Defined below its first use, which works because the fields are rendered after the module has
 * been evaluated. As an observer, it's rendered again when the chosen account or the reading
 * changes.
 */
const KnownAccount = observer(({ label, accounts, repayment }: Props) => {
  // Stays undefined while the accounts are being read, while none is chosen, and if the saved
  // account isn't in the list, e.g. because its currency differs from the loan's. The details are
  // then left out.
  const chosen = accounts.value?.find(({ id }) => id.value === repayment.account);
  return (
    <>
      <SelectField
        label={label}
        options={optionsFrom(accounts, ownAccountOptions)}
        required={nls.messages.accountNumber}
        {...field(repayment, "account")}
      />
      {chosen && <ReadOnly label={nls.accountDetails} value={[chosen.displayName, chosen.branchName]} />}
    </>
  );
});

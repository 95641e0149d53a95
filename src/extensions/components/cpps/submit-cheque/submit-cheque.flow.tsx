/*
 * Defines the form, review and confirmation for submitting a cheque, or for modifying one that is
 * passed in. `initialValues` fills the fields, `request` turns the entries into the payload, and
 * `rows` and `send` work on that payload. The `urn` is carried through all of these steps and
 * tells the two cases apart: without one the cheque is new, with one the endpoint, the call and
 * the confirmation heading are those of a modification.
 */
import { getDate } from "@/base-models/dates";
import type { Answer } from "@/base-models/request";
import { getValidator } from "@/base-models/validations";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Account } from "@/records/accounts";
import type { ChequeRecord } from "@/records/cheques";
import { earliest, findCheque, modifyCheque, oneCheque, submitCheque } from "../positive-pay";
import { nls } from "./texts";

const { submitCheque: labels, messages } = nls;

/**
 * The minimum and maximum are the same, so just one length passes: `digits(9, …)` turns down
 * "41100203", which has eight digits. Both checks share one message, so the user reads the same
 * text whichever fails.
 */
const digits = (count: number, message: string) =>
  getValidator("NUMBERS", message, { type: "length", options: { min: count, max: count, messageDetail: message } });
/**
 * A hyphen isn't allowed, so "Ravi-Menon" is refused and "Ravi Menon" accepted. The upper length
 * equals the `maxLength` of the field below.
 */
const payeeName = getValidator("ALPHANUMERIC_WITH_SPACE", messages.payeeName, { type: "length", options: { min: 1, max: 100 } });

interface Params {
  /** The cheque to modify. Missing for a new one. */
  cheque?: ChequeRecord;
}

/** Tells the bank about a cheque before it is presented. */
export default flow({
  heading: nls.compName.compName,
  transactionName: labels.transactionName,
  banner: labels.reviewMessageParty,
  buttons: { review: labels.review, confirm: labels.confirm },

  // The record from the list may be outdated, so a modification reads the cheque again by its URN.
  // Null, the result for a 404, becomes undefined because `cheque` is optional in `Params`, not
  // nullable. A new cheque has nothing to read.
  read: ({ cheque }: Params) => cheque && (async () => ({ cheque: (await findCheque(cheque.urn)) ?? undefined })),
  // The account starts as null even for a modification, since the record has only the account's
  // key. `AccountInput` gets that key as `preselected`. An amount that isn't entered yet is null
  // rather than zero.
  initialValues: ({ cheque }: Params) => ({
    urn: cheque?.urn,
    account: null as Account | null,
    chequeAmount: cheque?.amount.amount ?? null,
    chequeNumber: cheque?.chequeNumber ?? "",
    payeeName: cheque?.payeeName ?? "",
    chequeDate: cheque?.chequeDate ?? "",
    micrCode: cheque?.micrCode ?? "",
  }),
  endpoint: ({ urn }) => urn && [oneCheque, { urn }],
  // The highest amount is 1e14 less one hundredth, which the hint writes as 99999999999999.99. The
  // currency is empty until an account is chosen, as it comes from the account and not from the
  // user.
  fields: (entered, { cheque }) => (
    <FormSection>
      <AccountInput label={labels.selectAccount} required preselected={cheque?.accountId} {...field(entered, "account")} />
      <AmountInput
        label={labels.amount}
        currency={entered.account?.currencyCode ?? ""}
        required={messages.amount}
        invalid={messages.amount}
        min={1}
        max={1e14 - 0.01}
        help={messages.amountHint}
        {...field(entered, "chequeAmount")}
      />
      <TextField
        label={labels.chequeNumber}
        required={messages.chequeNumber}
        validator={digits(6, messages.chequeNumber)}
        maxLength={6}
        inputMode="numeric"
        {...field(entered, "chequeNumber")}
      />
      <TextField
        label={labels.payeeName}
        required={messages.payeeName}
        validator={payeeName}
        maxLength={100}
        {...field(entered, "payeeName")}
      />
      <DateField label={labels.chequeDate} required min={earliest()} max={getDate()} {...field(entered, "chequeDate")} />
      <TextField
        label={labels.micrCode}
        required={messages.micrError}
        validator={digits(9, messages.micrError)}
        maxLength={9}
        inputMode="numeric"
        {...field(entered, "micrCode")}
      />
    </FormSection>
  ),
  // Needs a chosen account and an amount, which the form requires. For 25000 and an account in
  // INR, the amount becomes 25000 with the currency INR. The `urn` stays in the result through the
  // rest properties, as `before` and `send` need it.
  request: ({ account, chequeAmount, ...cheque }) => ({
    ...cheque,
    accountId: account!.id,
    amount: { amount: chequeAmount!, currency: account!.currencyCode },
  }),
  // Reads the cheque as the bank has it before the modification. For a new one this yields the
  // missing URN and makes no call.
  before: ({ urn }) => urn && findCheque(urn),
  rows: (cheque) => [
    { label: labels.accountNumber, value: cheque.accountId },
    { label: labels.amount, value: cheque.amount },
    { label: labels.chequeNumber, value: cheque.chequeNumber },
    { label: labels.payeeName, value: cheque.payeeName },
    { label: labels.chequeDate, value: cheque.chequeDate },
    { label: labels.micrCode, value: cheque.micrCode },
  ],
  // The URN is taken out of the body, because `modifyCheque` puts it into the path.
  send: ({ urn, ...cheque }): Promise<Answer<{ cheque?: ChequeRecord }>> => (urn ? modifyCheque(urn, cheque) : submitCheque(cheque)),
  // The answer's cheque is optional, and the answer type of `modifyCheque` doesn't declare one.
  // Without it the confirmation has its heading but no details.
  confirmation: ({ cheque }, { urn }) => ({
    heading: urn ? labels.modified : labels.confirmtion,
    confirmScreenDetails: cheque && [
      { label: labels.urn, value: cheque.urn },
      { label: labels.statusCode, value: cheque.statusCode },
      { label: labels.statusDesc, value: cheque.statusDescription },
      { label: labels.errorCode, value: cheque.errorCode },
      { label: labels.errorDesc, value: cheque.errorDescription },
    ],
  }),
});

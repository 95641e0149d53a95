/*
 * Defines the flow for requesting money from a debtor, from the form through the review to the
 * confirmation. `request` turns the entered values into a `Request`, `reviewData` finds the
 * debtor's label, `rows` lists both for review, and `send` passes the request to the bank. The
 * form and the review share one reading of the debtors, so the list needn't be fetched again if it
 * is at hand.
 */
import { reading } from "@/base-models/calls/reading";
import { getDate } from "@/base-models/dates";
import { bidi } from "@/base-models/formatters";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Account } from "@/records/accounts";
import { type DebtorRequest, fetchDebtors, type ListedDebtor, requestMoney } from "../debtors";
import { nls } from "./texts";

const { debtors: labels } = nls;

const currencies = ["EUR", "GBP", "USD"].map((code) => ({ value: code, label: code }));

/**
 * Carries the debtor's id along with the body, because the review needs it to find the label.
 * `send` separates the two again.
 */
interface Request extends DebtorRequest {
  debtorId: string;
}

const labelOf = ({ nickName, iban }: ListedDebtor) => bidi`${nickName} (${iban})`;

/**
 * Returns the label of the debtor with this id, or undefined if the list has no such debtor.
 */
const nameOf = async (debtorId: string, read?: readonly ListedDebtor[]) => {
  // Fetches only if no list was passed. An empty list counts as read and isn't fetched again.
  const found = (read ?? (await fetchDebtors())).find(({ id }) => id === debtorId);
  return found && labelOf(found);
};

/** Asks a debtor for money through the banks. */
export default flow({
  transactionName: labels.requestMoney,
  banner: labels.reviewHeaderMsg,
  // An id passed in, as the debtor list does, selects that debtor at the start.
  initialValues: ({ debtorId = "" }: { debtorId?: string }) => ({
    debtors: reading(fetchDebtors),
    debtorId,
    account: null as Account | null,
    amount: null as number | null,
    currency: "EUR",
    receiveOn: "",
    remarks: "",
  }),
  // Starts reading when the flow opens, since the options of the first field depend on the list.
  opened: ({ debtors }) => debtors.read(),
  fields: (entered) => (
    <FormSection>
      <SelectField
        label={labels.requstFrom}
        required
        onlyAvailable
        placeholder={labels.selectDebtorNumber}
        options={optionsFrom(entered.debtors, (all) => all.map((debtor) => ({ value: debtor.id, label: labelOf(debtor) })))}
        {...field(entered, "debtorId")}
      />
      <AccountInput label={labels.creditAccount} taskCode="PC_F_RQM" required preselected="first" {...field(entered, "account")} />
      <SelectField label={labels.requestIn} required options={currencies} {...field(entered, "currency")} />
      <AmountInput label={labels.amount} required currency={entered.currency} keepAmount {...field(entered, "amount")} />
      <DateField label={labels.receivedOn} required min={getDate()} {...field(entered, "receiveOn")} />
      <TextField label={labels.note} maxLength={80} validator="COMMENTS" {...field(entered, "remarks")} />
    </FormSection>
  ),
  // `account` and `amount` start as null, and the assertions only quiet the type checker. This
  // must therefore run after the required fields were validated, otherwise `account!.id` throws.
  request: ({ debtorId, account, amount, currency, receiveOn, remarks }): Request => ({
    debtorId,
    creditAccountId: account!.id,
    amount: { amount: amount!, currency },
    receiveOn,
    remarks,
  }),
  // `entered` can be missing. Then there is no list to look in, and `nameOf` fetches it.
  reviewData: async ({ debtorId }, entered) => ({ debtor: await nameOf(debtorId, entered?.debtors.value) }),
  rows: ({ creditAccountId, amount, receiveOn, remarks }, { debtor }) => [
    { label: labels.requstFrom, value: debtor },
    { label: labels.creditAccount, value: creditAccountId },
    { label: labels.amount, value: amount },
    { label: labels.receivedOn, value: receiveOn },
    { label: labels.note, value: remarks },
  ],
  // The id belongs in the URL and not in the body, so it is split off here.
  send: ({ debtorId, ...request }) => requestMoney(debtorId, request),
  confirmation: { pending: true }, // the debtor still has to pay
});

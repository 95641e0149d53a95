import { reading, readLists } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { format } from "@/base-models/formatters";
import { PaidAmount } from "@/components/payments/paid-amount";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { identified } from "@/framework/elements/api/accounts/account-list";
import { AccountSelect } from "@/framework/elements/api/accounts/account-select";
import { CommentBox } from "@/framework/elements/api/fields/comment-box";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Account } from "@/records/accounts";
import { type ExternalAccount, fetchLinkedExternalAccounts, linkedLists } from "@/records/external-accounts";
import { fetchPaymentPurposes } from "@/records/payment-purposes";
import { nls } from "@/resources/nls/aggregate-register-payment";
import { type Transfer, transfer } from "../model";

/** Brings money home from an account at another bank. */
export default flow({
  transactionName: nls.header.transferMoney,
  banner: format(nls.reviewHeaderMsg, { txnName: nls.txnName }),
  buttons: { review: nls.transfer },
  confirmation: { successMessage: nls.successMessage },

  start: () => ({
    sources: reading(async () => readLists((await linkedLists()).map(async (list) => (await list).filter(({ type }) => type === "CSA")))),
    purposes: reading(() => fetchPaymentPurposes()),
    from: null as ExternalAccount | null,
    to: null as Account | null,
    amount: null as number | null,
    purpose: "",
    comment: "",
  }),
  opened({ sources, purposes }) {
    sources.read();
    purposes.read();
  },
  fields: (payment) => (
    <FormSection>
      <AccountSelect label={nls.fromAccount} required accounts={payment.sources} {...field(payment, "from")} />
      <AccountInput label={nls.toAccount} required {...field(payment, "to")} />
      <PaidAmount
        label={nls.amount}
        required
        currency={payment.from?.currencyCode ?? ""}
        from={payment.from}
        {...field(payment, "amount")}
      />
      <SelectField label={nls.purpose} options={payment.purposes} {...field(payment, "purpose")} />
      <CommentBox label={nls.comment} {...field(payment, "comment")} />
    </FormSection>
  ),
  request: ({ from, to, amount, purpose, comment }): Transfer & { accNo: string } => ({
    accNo: from!.id.value,
    bankCode: from!.bankCode,
    toAccount: to!.id.value,
    amount: { amount: amount!, currency: from!.currencyCode },
    purpose,
    comment,
  }),
  async names({ accNo, bankCode, toAccount }) {
    const [sources, purposes, to] = await Promise.all([
      unlessFailed(fetchLinkedExternalAccounts, []),
      unlessFailed(fetchPaymentPurposes, []),
      identified(toAccount),
    ]);
    const from = sources.find(({ id }) => id.value === accNo);
    return { from: [from?.id ?? accNo, from?.bankName ?? bankCode], to, purposes };
  },
  rows: ({ amount, purpose, comment }, { from, to, purposes }) => [
    { label: nls.fromAccount, value: from },
    { label: nls.toAccount, value: to },
    { label: nls.amount, value: amount },
    { label: nls.purpose, value: purpose, options: purposes },
    { label: nls.comment, value: comment },
  ],
  send: ({ accNo, ...payment }) => transfer(accNo, payment),
});

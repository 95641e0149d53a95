import { format } from "@/framework/base-models/formatters";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { fetchAccounts } from "@/framework/elements/api/accounts/account-list";
import { AccountSelect } from "@/framework/elements/api/accounts/account-select";
import { reading, readLists } from "@/framework/elements/api/calls/reading";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { CommentBox } from "@/framework/elements/api/fields/comment-box";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Account } from "@/records/accounts";
import type { ExternalAccount } from "@/records/external-accounts";
import { nls } from "@/resources/nls/aggregate-register-payment";
import { fetchLinkedAccounts, fetchPurposes, linkedLists, transfer } from "../model";

const lastDigits = (value: string) => ({ value, displayValue: value.replace(/.(?=.{4})/g, "x") });

/** Brings money home from an account at another bank. */
export default flow({
  transactionName: nls.header.transferMoney,
  banner: format(nls.reviewHeaderMsg, { txnName: nls.txnName }),
  buttons: { review: nls.transfer },
  confirmation: { successMessage: nls.successMessage },

  start: () => ({
    sources: reading(async () => readLists((await linkedLists()).map(async (list) => (await list).filter(({ type }) => type === "CSA")))),
    purposes: reading(async () => (await fetchPurposes()).purposeList ?? []),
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
      <AmountInput
        label={nls.amount}
        required
        currency={payment.from?.currencyCode ?? ""}
        max={payment.from?.availableBalance?.amount}
        {...field(payment, "amount")}
      />
      <SelectField label={nls.purpose} options={payment.purposes} {...field(payment, "purpose")} />
      <CommentBox label={nls.comment} {...field(payment, "comment")} />
    </FormSection>
  ),
  request: ({ from, to, amount, purpose, comment, purposes }) => ({
    from: from!.id,
    bankCode: from!.bankCode,
    bankName: from!.bankName,
    to: to!.id,
    amount: { amount: amount!, currency: from!.currencyCode },
    purpose,
    purposeText: purposes.value?.find(({ code }) => code === purpose)?.description,
    comment,
  }),
  /** The bank has kept the accounts' keys and the purpose's code. */
  kept: async (request) => {
    const { accNo, toAccount } = request as unknown as { accNo: string; toAccount: string };
    const [sources, { purposeList = [] }, accounts] = await Promise.all([
      fetchLinkedAccounts(),
      fetchPurposes(),
      fetchAccounts("demandDeposit"),
    ]);
    const from = sources.find(({ id }) => id.value === accNo);
    return {
      ...request,
      from: from?.id ?? lastDigits(accNo),
      bankName: from?.bankName ?? request.bankCode,
      to: accounts.find(({ id }) => id.value === toAccount)?.id ?? lastDigits(toAccount),
      purposeText: purposeList.find(({ code }) => code === request.purpose)?.description,
    };
  },
  rows: ({ from, bankName, to, amount, purposeText, comment }) => [
    { label: nls.fromAccount, value: [from, bankName] },
    { label: nls.toAccount, value: to },
    { label: nls.amount, value: amount },
    { label: nls.purpose, value: purposeText },
    { label: nls.comment, value: comment },
  ],
  send: ({ from, bankCode, to, amount, purpose, comment }) =>
    transfer(from.value, { bankCode, toAccount: to.value, amount, purpose, comment }),
});

/*
 * Defines a transfer from a linked account as one object for `flow`: the entered values, the
 * fields, the request, the review and the sending. `request` turns the entered values into the
 * data to send plus the number of the paying account. `reviewData` and `rows` work from that
 * request and not from the form, so what the review shows must be in the request or be read again.
 * The choice in `recipient` decides both which fields appear and which part of the request is
 * filled.
 */
import { reading, readLists } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { format } from "@/base-models/formatters";
import { ViewLimits } from "@/components/financial-limits/view-limits";
import { PaymentAmountInput } from "@/components/payments/payment-amount-input";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { fetchIdentifier } from "@/framework/elements/api/accounts/account-list";
import { AccountSelect } from "@/framework/elements/api/accounts/account-select";
import { CommentBox } from "@/framework/elements/api/fields/comment-box";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import type { Account } from "@/records/accounts";
import { type Bank, fetchBank } from "@/records/banks";
import { type ExternalAccount, fetchLinkedExternalAccounts, linkedLists } from "@/records/external-accounts";
import { fetchPaymentPurposes } from "@/records/payment-purposes";
import { nls } from "@/resources/nls/aggregate-register-payment";
import { type AnotherAccount, type Transfer, transfer } from "../model";
import { AnotherAccountFields, accountTypes, PayVia } from "./another-account";

/**
 * `fields` and `request` compare these values with literals. Thanks to `as const` they also form
 * the type of `recipient`, so renaming one here makes the outdated comparisons fail to compile.
 */
const recipients = [
  { value: "own", label: nls.ownAccount },
  { value: "another", label: nls.anotherAccount },
] as const;

/** Transfers money from an account at another bank. */
export default flow({
  transactionName: nls.header.transferMoney,
  banner: format(nls.reviewHeaderMsg, { txnName: nls.txnName }),
  buttons: { review: nls.transfer },
  confirmation: { successMessage: nls.successMessage },

  // Null and empty strings mean that nothing is entered yet. `bankCode` holds the code in the
  // field for the payee's bank and `bank` the record belonging to it; the request takes the code
  // from `bank`.
  initialValues: () => ({
    sources: reading(async () => readLists((await linkedLists()).map(async (list) => (await list).filter(({ type }) => type === "CSA")))),
    purposes: reading(() => fetchPaymentPurposes()),
    from: null as ExternalAccount | null,
    recipient: "own" as (typeof recipients)[number]["value"],
    to: null as Account | null,
    accountNumber: "",
    accountType: "" as AnotherAccount["accountType"] | "",
    bankCode: "",
    bank: null as Bank | null,
    network: "",
    amount: null as number | null,
    purpose: "",
    comment: "",
  }),
  // The purposes are read without waiting for them, so they load alongside the accounts and don't
  // delay the preselection.
  async opened(payment) {
    payment.purposes.read();
    const [first] = await payment.sources.readValue();
    // Keeps an account that was chosen while the list was loading. Without any linked account,
    // `from` stays null.
    payment.from ??= first ?? null;
  },
  // `PayVia` appears only when the payee's bank is known, because the networks are requested for
  // that bank.
  fields: (payment) => (
    <FormSection help={<ViewLimits taskCode="PC_F_LAT" />}>
      <AccountSelect label={nls.fromAccount} required accounts={payment.sources} {...field(payment, "from")} />
      <RadioField label={nls.toAccount} options={recipients} {...field(payment, "recipient")} />
      {payment.recipient === "own" ? (
        <AccountInput label={nls.selectAccountNo} required {...field(payment, "to")} />
      ) : (
        <AnotherAccountFields payment={payment} />
      )}
      <PaymentAmountInput
        label={nls.amount}
        required
        currency={payment.from?.currencyCode ?? ""}
        from={payment.from}
        {...field(payment, "amount")}
      />
      {payment.recipient === "another" && payment.bank && <PayVia payment={payment} />}
      <SelectField label={nls.purpose} options={payment.purposes} {...field(payment, "purpose")} />
      <CommentBox label={nls.comment} {...field(payment, "comment")} />
    </FormSection>
  ),
  // The non-null assertions rely on the required fields: `from` and `amount` for both kinds of
  // transfer, `to` for an own account, `bank` for another one. What was entered for the other kind
  // is left out. For example, 500 from 77001004121 at NORD to the own account A4122 gives that
  // `accNo` and `bankCode` with `toAccount` "A4122", but neither `beneficiary` nor `network`.
  request: ({
    from,
    recipient,
    to,
    accountNumber,
    accountType,
    bank,
    network,
    amount,
    purpose,
    comment,
  }): Transfer & { accNo: string } => ({
    accNo: from!.id.value,
    bankCode: from!.bankCode,
    ...(recipient === "own"
      ? { toAccount: to!.id.value }
      : { beneficiary: { accountNumber, accountType: accountType as AnotherAccount["accountType"], bankCode: bank!.code }, network }),
    amount: { amount: amount!, currency: from!.currencyCode },
    purpose,
    comment,
  }),
  async reviewData({ accNo, bankCode, toAccount, beneficiary }) {
    // The reads run at the same time, and those for the absent kind of recipient are skipped. The
    // two lists fall back to empty ones, so the review can do without them.
    const [sources, purposes, to, bank] = await Promise.all([
      unlessFailed(fetchLinkedExternalAccounts, []),
      unlessFailed(fetchPaymentPurposes, []),
      toAccount && fetchIdentifier(toAccount),
      beneficiary && unlessFailed(() => fetchBank({ network: "IFSC" }, beneficiary.bankCode)),
    ]);
    const from = sources.find(({ id }) => id.value === accNo);
    // If the account isn't found, for instance because the list couldn't be read, the number and
    // the bank code from the request take the place of its identifier and the bank's name.
    return { from: [from?.id ?? accNo, from?.bankName ?? bankCode], to, bank, purposes };
  },
  // For an own account `beneficiary` is undefined, and so are the values taken from it. For
  // another account `to` is empty, and the entered number is shown instead.
  rows: ({ beneficiary, network, amount, purpose, comment }, { from, to, bank, purposes }) => [
    { label: nls.fromAccount, value: from },
    { label: nls.toAccount, value: to || beneficiary?.accountNumber },
    { label: nls.accountType, value: beneficiary?.accountType, options: accountTypes },
    { label: nls.ifsc, value: beneficiary?.bankCode },
    { label: nls.bankdetails, value: bank && [bank.name, bank.branchName, ...addressLines(bank.branchAddress)] },
    { label: nls.payVia, value: network },
    { label: nls.amount, value: amount },
    { label: nls.purpose, value: purpose, options: purposes },
    { label: nls.comment, value: comment },
  ],
  // `accNo` belongs in the address of the request and not in its body, so it is separated from the
  // rest here.
  send: ({ accNo, ...payment }) => transfer(accNo, payment),
});

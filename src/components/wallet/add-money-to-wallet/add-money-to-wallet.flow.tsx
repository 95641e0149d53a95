/*
 * Collects a source, an amount and a note, and turns them into one of three ways to fill the
 * user's wallet. `request` condenses the entries into a `Load`, which feeds the review rows, the
 * call in `send` and the confirmation. The source decides which fields are shown and which payer
 * the load names. Money from outside the bank leaves this path at the review, where `add-fund`
 * takes over, so `send` only has to tell the other two apart.
 */
import { observer } from "mobx-react-lite";
import { type Reading, reading } from "@/base-models/calls/reading";
import type { Amount, Identifier } from "@/base-models/values";
import { ViewLimits } from "@/components/financial-limits/view-limits";
import { PaymentAmountInput } from "@/components/payments/payment-amount-input";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { optionsOf } from "@/framework/elements/api/display/options";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { CommentBox } from "@/framework/elements/api/fields/comment-box";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Account } from "@/records/accounts";
import { addFunds, currencyOf, fetchWallet, type Paid, requestFunds, type Wallet } from "../wallet";
import { nls as request } from "../wallet-request/texts";
import { nls as success } from "../wallet-success.texts";
import { nls } from "./texts";

type Source = keyof typeof nls.sources;

/**
 * Entries of all sources live side by side, so an account or a mobile number can remain after the
 * user has switched to another source.
 */
interface Entered {
  wallet: Reading<Wallet>;
  source: Source;
  account: Account | null;
  mobileNumber: string;
  amount: number | null;
  note: string;
}

/**
 * `add-fund` passes a record with these fields to `review-add-money-to-wallet` when the user picks
 * an account at this bank there, so a change here has to be made there too.
 */
interface Load {
  source: Source;
  debitAccountId?: Identifier;
  payeeNumber?: string;
  amount: Amount;
  comments: string;
}

/**
 * The fields wait for the wallet because the amount takes its currency from it. `from` is null for
 * the other sources, since `account` may still hold an earlier choice.
 */
const Fields = observer(({ entered }: { entered: Entered }) => (
  <Loaded reading={entered.wallet} needed>
    {(wallet) => (
      <FormSection>
        <RadioField label={nls.transferType} options={optionsOf(nls.sources)} {...field(entered, "source")} />
        {entered.source === "myAccounts" && (
          <AccountInput label={nls.transferFrom} taskCode="WL_F_ADD" required preselected="first" {...field(entered, "account")} />
        )}
        {entered.source === "requestFromWallet" && (
          <TextField label={nls.requestMobileNumber} required={request.missing} validator="MOBILE_NO" {...field(entered, "mobileNumber")} />
        )}
        <ReadOnly label={nls.transferTo} value={nls.wallet} />
        <PaymentAmountInput
          label={nls.amount}
          required
          currency={currencyOf(wallet)}
          from={entered.source === "myAccounts" ? entered.account : null}
          {...field(entered, "amount")}
        />
        {entered.source === "myAccounts" && <ViewLimits taskCode="WL_F_ADD" />}
        <CommentBox label={nls.note} {...field(entered, "note")} />
      </FormSection>
    )}
  </Loaded>
));

/**
 * A load names at most one payer, so a single row can show either the account or the mobile
 * number.
 */
const rowsOf = ({ source, debitAccountId, payeeNumber, amount, comments }: Load) => [
  { label: nls.transferType, value: nls.sources[source] },
  { label: nls.transferFrom, value: debitAccountId ?? payeeNumber },
  { label: nls.transferTo, value: nls.wallet },
  { label: nls.amount, value: amount },
  { label: nls.note, value: comments },
];

/** Adds money to the user's wallet: from an account, from another wallet holder who is asked for it, or from outside the bank. */
export default flow({
  transactionName: nls.header,
  banner: nls.review,
  buttons: { confirm: nls.confirm },
  initialValues: (_: object): Entered => ({
    wallet: reading(fetchWallet),
    source: "myAccounts",
    account: null,
    mobileNumber: "",
    amount: null,
    note: "",
  }),
  // Starts the reading that `Fields` waits for and from whose value `request` takes the currency.
  opened: ({ wallet }) => wallet.read(),
  fields: (entered) => <Fields entered={entered} />,
  // Only the payer of the chosen source is copied. If the user picks an account and then switches
  // to `requestFromWallet`, the load has a `payeeNumber` and no `debitAccountId`, because
  // spreading `false` adds nothing. The assertions on `account`, `amount` and the wallet rely on
  // the required fields having been filled.
  request: ({ wallet, source, account, mobileNumber, amount, note }): Load => ({
    source,
    ...(source === "myAccounts" && { debitAccountId: account!.id }),
    ...(source === "requestFromWallet" && { payeeNumber: mobileNumber }),
    amount: { amount: amount!, currency: currencyOf(wallet.value!) },
    comments: note,
  }),
  /** Money from outside the bank is paid through a gateway, so a page for that opens instead of the review. */
  review: ({ source }) => (source === "externalSources" ? "add-fund" : undefined),
  rows: rowsOf,
  // The presence of `debitAccountId` decides, not `source`: with it the account is debited at
  // once, without it another holder is asked.
  send: ({ debitAccountId, payeeNumber, amount, comments }) =>
    debitAccountId ? addFunds({ debitAccountId, amount, comments }) : requestFunds({ payeeNumber, amount, comments }),
  // Serves both calls. The answer is read as a partial `Paid`, so the balance row may have no
  // value, as after a mere request.
  confirmation: (answer, load) => ({
    successMessage: load.debitAccountId ? success.successful : request.sent,
    confirmScreenDetails: [...rowsOf(load), { label: success.balance, value: (answer as Partial<Paid>).availableBalance }],
  }),
});

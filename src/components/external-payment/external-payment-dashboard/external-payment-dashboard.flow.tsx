/*
 * Defines a merchant's payment as a flow of entry, review and confirmation. The reference from the
 * address starts a reading of what the merchant asks; the form shows those figures and takes an
 * account. Submitting it runs initiate, whose result feeds the review's banner and rows, and also
 * pay, which needs the payment ID that the bank has just given. The confirmation combines the
 * bank's answer with the total from the review. figuresOf and rowsOf serve both pages, so that the
 * customer sees the same amounts twice.
 */
import { observable, observableRef } from "mobx";
import { format, formatCurrency } from "@/framework/base-models/formatters";
import { sumOf } from "@/framework/base-models/money";
import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import { URL } from "@/framework/constants/constants-external-payment";
import type { Identifier } from "@/framework/dashboard-context";
import type { Account } from "@/framework/elements/api/accounts/account";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { type Reading, reading } from "@/framework/elements/api/calls/reading";
import { Rows } from "@/framework/elements/api/display/rows";
import type { Amount } from "@/framework/elements/api/display/value";
import { field } from "@/framework/elements/api/fields/field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { fromAddress } from "@/framework/screen";
import { leaveFor } from "@/framework/view-model/sign-out";
import { nls } from "./texts";

const { epi: texts } = nls;

/** What a merchant asks his customer to pay. */
interface Asked {
  merchantCode: string;
  merchRefNbr: string;
  txnAmt: Amount;
  txnScAmt: Amount;
}

interface Entered {
  epiRefId: string;
  asked: Reading<Asked>;
  account: Account | null;
}

interface Payment {
  paymentId: string;
  merchantCode: string;
  merchRefNbr: string;
  debitAccountId: Identifier;
  amount: Amount;
  /**
   * Left out if the merchant charges nothing; rowsOf then shows a single amount.
   */
  charge?: Amount;
  /** What leaves the account. */
  total: Amount;
}

/** The merchant's amount, with what he charges for the service. */
const figuresOf = ({ txnAmt, txnScAmt }: Asked) => ({
  amount: txnAmt,
  charge: txnScAmt.amount ? txnScAmt : undefined,
  total: { ...txnAmt, amount: sumOf([txnAmt.amount, txnScAmt.amount], txnAmt.currency) },
});
/**
 * An amount of 250 with a charge of 11.8 gives three rows: 250, 11.80 and, as the main one, the
 * total of 261.80. figuresOf turns a charge of 0 into undefined, which leaves one row, labelled as
 * the amount and not as a total.
 */
const rowsOf = ({ amount, charge, total }: ReturnType<typeof figuresOf>) => [
  ...(charge
    ? [
        { label: texts.amount, value: amount },
        { label: texts.charge, value: charge },
      ]
    : []),
  { label: charge ? texts.total : texts.amount, value: total, main: true },
];

/**
 * Returns a function instead of fetching at once, because a reading takes the call that it is to
 * make.
 */
const fetchAsked = (epiRefId: string) => (): Promise<Asked> =>
  baseService.fetch({ url: URL.GET_MERCHANT_TRANSFER_DATA, throttle: false }, { epiRefId });

/**
 * Must run after the request was read and an account chosen, as it uses both without a check. The
 * form sees to that: its fields appear within Loaded, and the account is required. Besides the new
 * payment ID, the result carries what the review shows, so the review needn't read the form.
 */
async function initiate({ epiRefId, asked, account }: Entered): Promise<Payment> {
  const { merchantCode, merchRefNbr, txnAmt, txnScAmt } = asked.value!;
  const transferDetails = {
    merchantCode,
    transactionAmount: txnAmt,
    serviceCharges: { amount: txnScAmt.amount },
    debitAccountId: { value: account!.id.value },
  };
  const data = JSON.stringify({ epiRefId, transferDetails });
  const { paymentId }: { paymentId: string } = await baseService.add({ url: URL.INITIATE_EXTERNAL_PAYMENT, data, repeatable: true });
  return { paymentId, merchantCode, merchRefNbr, debitAccountId: account!.id, ...figuresOf(asked.value!) };
}

interface Paid {
  transferStatus?: { bankRefNo?: string };
  /** Where the merchant waits for the customer. */
  refLinks?: { href: string }[];
}

const pay = ({ paymentId, merchantCode }: Pick<Payment, "paymentId" | "merchantCode">): Promise<Answer<Paid>> =>
  baseService.add({ url: URL.VERIFY_EXTERNAL_PAYMENT, data: JSON.stringify({ merchantCode }) }, { paymentId });

const payment = flow({
  transactionName: texts.header,
  // The values are held by reference: a deep observable would convert plain objects such as an
  // account into observable copies.
  start: ({ epiRefId = "" }: { epiRefId?: string }): Entered =>
    observable({ epiRefId, asked: reading(fetchAsked(epiRefId)), account: null }, { account: observableRef }, { deep: false }),
  opened: ({ asked }) => asked.read(),
  fields: (entered) => (
    <Loaded reading={entered.asked} needed>
      {(asked) => (
        <FormSection help={format(texts.initiated, { merchant: asked.merchantCode })}>
          <Rows rows={[{ label: texts.reference, value: asked.merchRefNbr }, ...rowsOf(figuresOf(asked))]} />
          <AccountInput label={texts.account} taskCode="CZMTCR" required currency={asked.txnAmt.currency} {...field(entered, "account")} />
        </FormSection>
      )}
    </Loaded>
  ),
  request: initiate,
  banner: ({ merchantCode }) => format(texts.check, { merchant: merchantCode }),
  // rowsOf expects a charge key, which a payment may lack. As the figures are spread after the
  // undefined one, a real charge replaces it.
  rows: ({ merchRefNbr, debitAccountId, ...figures }) => [
    ...rowsOf({ charge: undefined, ...figures }),
    { label: texts.reference, value: merchRefNbr },
    { label: texts.from, value: debitAccountId },
  ],
  buttons: { confirm: texts.pay },
  send: pay,
  // The way back to the merchant is offered only if the bank's answer has a link; otherwise the
  // list holds false in its place.
  confirmation: ({ transferStatus, refLinks }, { total }) => ({
    successMessage: {
      AUTO_AUTH: [
        format(texts.paid, { amount: formatCurrency(total.amount, total.currency) }),
        format(texts.external, { number: transferStatus?.bankRefNo ?? "" }),
      ].join(" "),
    },
    actions: [!!refLinks?.[0] && { label: texts.done, onClick: () => leaveFor(refLinks[0]!.href) }],
  }),
});

/** Pays what a merchant has asked for: the merchant's page leads here. */
export default { ...payment, form: fromAddress({ epiRefId: /\d{1,32}/ }, payment.form, true) };

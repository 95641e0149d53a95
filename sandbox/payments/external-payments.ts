import { html } from "hono/html";
import type { OrderEnd } from "@/records/merchants";
import { accountOf, accounts, accountsOf } from "../data/accounts";
import { suffices } from "../data/cover";
import { hasBankLayer } from "../data/market";
import { merchants } from "../data/merchants";
import { receive } from "../data/receipts";
import { merchantPaymentTask } from "../data/tax-levels";
import { onlyLooks, type User } from "../data/users";
import { balanceOf, moveIn, ownWallet } from "../data/wallets";
import { now } from "../server/clock";
import { digits } from "../server/digits";
import { findOrRefuse } from "../server/records";
import { Refusal, refuse } from "../server/refusal";
import { by, get, own, post, task } from "../server/resource";
import type { Fields } from "../server/shape";
import { stored } from "../server/state";
import {
  endOf,
  type HandedPayment,
  handedPayments,
  handOver,
  madeByAnother,
  madeFor,
  merchantOf,
  openPayment,
  ownPayment,
  totalOf,
  typeOf,
} from "./data/handed-payments";
import { checkLimits } from "./data/limit-use";
import { settle } from "./data/payments";

const plainPage = { homeModule: "external-payment", homeComponent: "external-payment-dashboard", menuNavigationAvailable: "false" };
/** The page for merchants' payments in the bank's own layer. Without that layer, it's the plain page. */
const ownPage = hasBankLayer() ? { module: "epi-transaction" } : plainPage;
const entries: [address: `${string}{code}`, page: Record<string, string>][] = [
  ["cz/v1/payments/externaltransfer/create/{code}", ownPage],
  ["payments/externaltransfer/create/{code}", plainPage],
];
const verify = "cz/v1/payments/externaltransfer/verify/{code}";

/** Merchants encrypt their requests with a key from the bank. The sandbox has no keys: here the data is only encoded. */
const readable = (fields: Record<string, string>): Record<string, string> =>
  fields.encData ? Object.fromEntries(new URLSearchParams(Buffer.from(fields.encData, "base64").toString())) : fields;

/** The page that the customer's browser gets if the merchant's request is wrong, with a link back to the merchant. */
function turnedAway(code: string, { message }: Refusal): Response {
  const merchant = merchants.find(({ merchantCode }) => merchantCode === code);
  const page = html`<!doctype html>
    <html lang="en">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width" />
      <title>This payment can't be made</title>
      <h1>This payment can't be made</h1>
      <p>${message} Nothing was debited.</p>
      ${merchant?.staticUrl && html`<p><a href="${merchant.staticUrl}">Back to ${merchant.merchantDescription}</a></p>`}
    </html>`;
  return new Response(String(page), { status: 422, headers: { "Content-Type": "text/html; charset=utf-8" } });
}

/**
 * Sends the customer's browser to the login page, and from there to the payment. If the request is refused, browsers get a page, but a
 * merchant's own test gets the reason as data.
 */
function begin(code: string, fields: Record<string, string>, page: Record<string, string>, headers: Headers): Response {
  let epiRefId: string;
  try {
    epiRefId = handOver(code, readable(fields)).epiRefId;
  } catch (error) {
    if (error instanceof Refusal && headers.get("Accept")?.includes("text/html")) return turnedAway(code, error);
    throw error;
  }
  const wanted = new URLSearchParams({ ...(typeOf(code) === "OTHER" ? page : ownPage), epiRefId });
  const address = `/index.html?${new URLSearchParams({ module: "login", redirect_url: `${wanted}` })}`;
  return new Response(null, { status: 303, headers: { Location: address } });
}

/** Tells a merchant the outcome of a payment, by the merchant's reference number and, if given, the amount. */
function outcome(code: string, fields: Record<string, string>) {
  const { merchantCode } = merchantOf(code);
  const { fldMerchRefNbr, fldTxnAmt } = readable(fields);
  const last =
    handedPayments.findLast(
      (handed) =>
        handed.merchantCode === merchantCode &&
        handed.merchRefNbr === fldMerchRefNbr &&
        (!fldTxnAmt || handed.txnAmt.amount === Number(fldTxnAmt)),
    ) ?? refuse("PERN_EPI_0005", "There is no payment with this reference number.");
  const payment = madeFor(last) ?? last;
  const values = new URLSearchParams({
    fldMerchRefNbr: payment.merchRefNbr,
    fldTxnAmt: payment.txnAmt.amount.toFixed(2),
    status: endOf(payment) ?? payment.status,
    fldBankRefNbr: payment.bankRefNo ?? "",
  });
  return { paramForRU: `${values}` };
}

/**
 * The link back to the merchant, with the outcome. Since its address came through the customer's browser, any outcome that it already
 * contains is replaced.
 */
const toMerchant = ({ returnUrl, merchRefNbr, txnAmt }: HandedPayment, status: OrderEnd) => {
  const own = "http://bank";
  const address = new URL(returnUrl, own);
  const outcome = { merchRefNbr, status, amount: txnAmt.amount.toFixed(2) };
  for (const [name, value] of Object.entries(outcome)) address.searchParams.set(name, value);
  return { refLinks: [{ rel: "RETURN", href: address.origin === own ? address.href.slice(own.length) : address.href }] };
};

/** Details of a completed payment for the customer's records. */
const transferStatusOf = ({ bankRefNo, cinNo, paidAt: payDateTime }: HandedPayment) => ({
  bankRefNo,
  cinNo,
  payDateTime,
  confirmStatus: "Successful",
});

/**
 * The outcome of a payment that has ended, with the link back to the merchant. The customer may have reloaded the page, or the response was
 * lost.
 */
function endShown(payment: HandedPayment) {
  const end = endOf(payment);
  return end && { end, ...toMerchant(payment, end), ...(end === "SUCCESS" && { transferStatus: transferStatusOf(payment) }) };
}

/** If another customer has paid the order, this one learns only that, and gets the link back to the merchant. */
function takenShown(made: HandedPayment) {
  const { merchantCode, merchRefNbr, txnAmt, txnScAmt } = made;
  const end = endOf(made)!;
  return {
    merchantType: typeOf(merchantCode),
    merchantCode,
    merchRefNbr,
    txnAmt,
    txnScAmt,
    end,
    byAnother: true,
    ...toMerchant(made, end),
  };
}

/** The charges of the state services' gateway for a payment, by type of account. */
const gatewayCharges = { SAVINGS: 5.9, CURRENT: 11.8 };
const takesCharges = ({ merchantCode }: HandedPayment) => typeOf(merchantCode) === "EMITRA";

/** True for a mandate, which moves no money yet: it only allows the merchant to collect later. */
const isMandate = ({ merchantCode }: HandedPayment) => merchantCode === "EMANDATE";

/** Debits an account or the customer's wallet, and returns the reference number. */
function pay(user: User, payment: HandedPayment): string {
  if (isMandate(payment)) return digits(14);
  const total = totalOf(payment);
  const { merchantDescription, accountId = "" } = findOrRefuse(merchants, payment.merchantCode, "merchantCode");
  if (typeOf(payment.merchantCode) === "PRELOGIN") {
    const wallet = ownWallet(user) ?? refuse("PERN_EPI_0006", "You have no wallet.");
    return moveIn(wallet, "D", total, { name: merchantDescription, description: "Online payment" }).reference;
  }
  checkLimits(user, total, { task: merchantPaymentTask });
  return settle({
    transactionType: "MERCHANT",
    partyId: user.party.id.value,
    createdBy: user.userName,
    amount: total,
    debitAccountId: accountOf(user, payment.debitAccountId!, "CSA").id,
    creditAccountId: { value: accountId, displayValue: merchantDescription },
    payeeNickName: merchantDescription,
    payeeAccountName: merchantDescription,
    remarks: payment.remark,
  }).referenceNumber;
}

const order = {
  epiRefId: "text",
  transferDetails: {
    "merchantCode?": "text",
    "transactionAmount?": "amount",
    "serviceCharges?": { "amount?": "number" },
    "debitAccountId?": { "value?": "text" },
    "status?": "text",
    "partyId?": "text",
    "remark?": "text",
  },
} as const satisfies Fields;

const prepared = (paymentId: string): HandedPayment =>
  handedPayments.find((payment) => payment.paymentId === paymentId) ??
  refuse("PERN_EPI_0016", "A different account was chosen for this payment in another window. Please check it again.");

const taxes = ["GBM", "NSDL", "TOLV_KHAJANE", "MAHGOVT", "TOLV_UPCT", "MH-CST", "DVAT", "KARVAT"];

/** Coupons that are offered to customers who pay for tickets, recharges and services. */
const coupons = [
  { name: "Corner Bakery", publicId: "BREAD10", description: "Ten per cent off bread and cakes", usesToday: 42 },
  { name: "Riverside Books", publicId: "READ25", description: "25 rupees off a book", usesToday: 17 },
].map(({ name: title, ...coupon }) => ({
  ...coupon,
  title,
  storeLogoRectangleUrl: "/images/icon.svg",
  outlinkUrl: `/sandbox/portal/${coupon.publicId}?from=bank`,
}));
const withCoupons = ["IRCTC", "RJIO", "EMITRA"];
/** Users who don't want to see coupons. */
const withoutCoupons = stored(() => new Set<string>());

/** The merchant's request, with what the customer has entered for it so far. */
const termsOf = ({ returnUrl, status, partyId, ...terms }: HandedPayment) => ({
  ...terms,
  debitAccountId: accounts.find(({ id }) => id.value === terms.debitAccountId)?.id,
  merchantType: typeOf(terms.merchantCode),
});

export default [
  by("anyone", [
    ...entries.flatMap(([create, page]) => [
      post(create, "record", ({ code, body, headers }) => begin(code, body as Record<string, string>, page, headers)),
      get(create, ({ code, query, headers }) => begin(code, Object.fromEntries(query), page, headers)),
    ]),
    post(verify, "record", ({ code, body }) => outcome(code, body as Record<string, string>)),
    get(verify, ({ code, query }) => outcome(code, Object.fromEntries(query))),
  ]),
  by(
    ["RETAIL", "CORP", "CORPADMIN"],
    [
      get("payments/transfers/merchantTransferData?epiRefId={epiRefId}", ({ user, epiRefId }) => {
        const taken = madeByAnother(user, epiRefId);
        if (taken) return takenShown(taken);
        const payment = ownPayment(user, epiRefId);
        const { merchantCode, txnAmt, txnScAmt } = payment;
        const merchantType = typeOf(merchantCode);
        if (merchantType === "PRELOGIN") {
          const wallet = ownWallet(user);
          payment.paymentId ??= digits(12);
          return {
            merchantType,
            externalTransferTxnResponse: {
              epiRefId,
              transferDetails: { merchantCode, transactionAmount: txnAmt, serviceCharges: txnScAmt, walletMobileNo: wallet?.mobileNo },
            },
            paymentId: payment.paymentId,
            walletBalance: wallet && balanceOf(wallet),
            ...endShown(payment),
          };
        }
        return {
          ...termsOf(payment),
          merchantChallanURL:
            merchantType === "GBM" ? `/sandbox/portal/CHALLAN?reference=${encodeURIComponent(payment.merchRefNbr)}` : undefined,
          listAccountAndSC: takesCharges(payment)
            ? accountsOf(user, "CSA").map(({ id, ddaAccountType }) => ({
                account: id,
                paymentGatewayCharges: { amount: gatewayCharges[ddaAccountType] },
              }))
            : undefined,
          ...endShown(payment),
        };
      }),
      // Users who may only view can still cancel a request that they have opened.
      own(
        post("payments/transfers/external", order, ({ user, body: { epiRefId, transferDetails: asked } }) => {
          const payment = openPayment(user, epiRefId);
          if (asked.status === "CAN") {
            payment.status = "CAN";
            return toMerchant(payment, "CANCELLED");
          }
          if (onlyLooks(user) || user.segment === "CORPADMIN") refuse("PERN_COM_0403", "You have view access only.", 403);
          const { txnAmt, txnScAmt } = payment;
          if (asked.transactionAmount?.amount !== txnAmt.amount || asked.transactionAmount.currency !== txnAmt.currency)
            refuse("PERN_EPI_0007", "This isn't the amount that the merchant requested.");
          if (!takesCharges(payment) && asked.serviceCharges?.amount !== txnScAmt.amount)
            refuse("PERN_EPI_0011", "This isn't the service charge that the merchant requested.");
          const account = accountOf(user, asked.debitAccountId?.value ?? "", "CSA", txnAmt.currency);
          if (payment.fldAcctNo && payment.userAccountFlag !== "N" && payment.fldAcctNo.value !== account.id.value)
            refuse("PERN_EPI_0009", "The merchant accepts this payment only from the account specified.");
          if (takesCharges(payment)) payment.txnScAmt = { ...txnAmt, amount: gatewayCharges[account.ddaAccountType] };
          if (!isMandate(payment) && !suffices(account, totalOf(payment).amount))
            refuse("PERN_PAY_0001", "The account's balance is too low.");
          // If a retail customer chooses another account, the payment has to be reviewed again: another window may still show the former
          // one. A company's payment keeps its number, by which the approver reads it again.
          if (payment.debitAccountId && payment.debitAccountId !== account.id.value && user.segment === "RETAIL")
            payment.paymentId = undefined;
          payment.debitAccountId = account.id.value;
          payment.remark = asked.remark;
          payment.paymentId ??= digits(12);
          return { paymentId: payment.paymentId, ...toMerchant(payment, "PENDING") }; // used while the payment awaits approval
        }),
      ),
    ],
  ),
  by(
    ["RETAIL", "CORP"],
    [
      /**
       * The payment as the customer has prepared it. Customers read it before they confirm, and a company's approvers before they decide.
       */
      get("payments/transfers/external/{paymentId}", ({ user, paymentId }) => {
        const payment = ownPayment(user, prepared(paymentId).epiRefId);
        return termsOf(payment);
      }),
      task(
        merchantPaymentTask,
        "Merchant Payment",
        [
          post("payments/transfers/external/{paymentId}", { merchantCode: "text", "status?": "text" }, ({ user, paymentId, body }) => {
            const payment = openPayment(user, prepared(paymentId).epiRefId);
            if (body.status === "CAN") {
              payment.status = "CAN";
              return toMerchant(payment, "CANCELLED");
            }
            payment.bankRefNo = pay(user, payment);
            payment.status = "PAID";
            payment.paidAt = now().toISOString();
            if (taxes.includes(payment.merchantCode)) {
              payment.cinNo = digits(12);
              receive(payment.merchantCode === "NSDL" ? "D" : "I", user.party, totalOf(payment), { hostRefNo: payment.bankRefNo });
            }
            return { ...toMerchant(payment, "SUCCESS"), transferStatus: transferStatusOf(payment) };
          }),
        ],
        {
          when: ({ body }) => body?.status !== "CAN",
          single: true,
          lists: ({ paymentId }) => {
            const payment = prepared(paymentId);
            const accountId = accounts.find(({ id }) => id.value === payment.debitAccountId)?.id;
            return { amount: totalOf(payment), accountId, creditAccountName: payment.merchantCode };
          },
        },
      ),
      post("cz/v1/epi/coupons", { merchantCode: "text" }, ({ user, body: { merchantCode } }) => {
        const couponEnabledForMerchant = withCoupons.includes(merchantCode);
        const couponEnabledForUser = !withoutCoupons.has(user.userName);
        return {
          couponEnabledForUser,
          couponEnabledForMerchant,
          listCoupons: couponEnabledForUser && couponEnabledForMerchant ? coupons : [],
        };
      }),
      post("cz/v1/epi/coupons/verify", { merchantReferenceNo: "text", publicId: "text" }, ({ body: { publicId } }) => {
        const { title: company, description } = findOrRefuse(coupons, publicId, "publicId");
        return { company, publicId, description };
      }),
      post(
        "cz/v1/epi/coupons/preference",
        { enablecoupon: "flag", "userid?": "text", "customerid?": "text", epiRefid: "text" },
        ({ user, body: { enablecoupon, epiRefid } }) => {
          if (enablecoupon) withoutCoupons.delete(user.userName);
          else withoutCoupons.add(user.userName);
          return { epiRefid: openPayment(user, epiRefid).epiRefId };
        },
      ),
    ],
  ),
];

import { html } from "hono/html";
import type { OrderEnd } from "@/records/merchants";
import { accountOf, accounts, accountsOf } from "../data/accounts";
import { suffices } from "../data/cover";
import { hasBankLayer } from "../data/market";
import { merchants } from "../data/merchants";
import { receive } from "../data/receipts";
import { handedOver } from "../data/tax-levels";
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
/** Merchants of the bank itself have a page with their own figures, others the plain one. */
const ownPage = hasBankLayer() ? { module: "epi-transaction" } : plainPage;
const entries: [address: `${string}{code}`, page: Record<string, string>][] = [
  ["cz/v1/payments/externaltransfer/create/{code}", ownPage],
  ["payments/externaltransfer/create/{code}", plainPage],
];
const verify = "cz/v1/payments/externaltransfer/verify/{code}";

/** Merchants encrypt what they send by a key that the bank has given them. The sandbox has given none: here it is only encoded. */
const readable = (fields: Record<string, string>): Record<string, string> =>
  fields.encData ? Object.fromEntries(new URLSearchParams(Buffer.from(fields.encData, "base64").toString())) : fields;

/** The customer's browser stands here with a merchant's mistake: it gets a page that says so, and the way back. */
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

/** The customer's browser goes on to the login page, and from there to the payment. A merchant's own test reads a reason, not a page. */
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

/** Tells a merchant what became of a payment, by his own reference number and, where he names it, the amount. */
function outcome(code: string, fields: Record<string, string>) {
  const { merchantCode } = merchantOf(code);
  const { fldMerchRefNbr, fldTxnAmt } = readable(fields);
  const last =
    handedPayments.findLast(
      (handed) =>
        handed.merchantCode === merchantCode &&
        handed.merchRefNbr === fldMerchRefNbr &&
        (!fldTxnAmt || handed.txnAmt.amount === Number(fldTxnAmt)),
    ) ?? refuse("PERN_EPI_0005", "There is no payment of this reference number.");
  const payment = madeFor(last) ?? last;
  const values = new URLSearchParams({
    fldMerchRefNbr: payment.merchRefNbr,
    fldTxnAmt: payment.txnAmt.amount.toFixed(2),
    status: endOf(payment) ?? payment.status,
    fldBankRefNbr: payment.bankRefNo ?? "",
  });
  return { paramForRU: `${values}` };
}

/** The merchant's address came by the customer's browser, with the request: what it says already of how the payment ended isn't the bank's word. */
const toMerchant = ({ returnUrl, merchRefNbr, txnAmt }: HandedPayment, status: OrderEnd) => {
  const own = "http://bank";
  const address = new URL(returnUrl, own);
  const outcome = { merchRefNbr, status, amount: txnAmt.amount.toFixed(2) };
  for (const [name, value] of Object.entries(outcome)) address.searchParams.set(name, value);
  return { refLinks: [{ rel: "RETURN", href: address.origin === own ? address.href.slice(own.length) : address.href }] };
};

/** What the customer keeps of a payment. */
const transferStatusOf = ({ bankRefNo, cinNo, paidAt: payDateTime }: HandedPayment) => ({
  bankRefNo,
  cinNo,
  payDateTime,
  confirmStatus: "Successful",
});

/** For whom the page was loaded anew, or the answer got lost: what came of it, and the way back to the merchant. */
function endShown(payment: HandedPayment) {
  const end = endOf(payment);
  return end && { end, ...toMerchant(payment, end), ...(end === "SUCCESS" && { transferStatus: transferStatusOf(payment) }) };
}

/** Whoever comes with an order that somebody else has paid learns no more than that, and finds back to the merchant. */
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

/** What the gateway of the state's services takes for a payment, by the account that it comes from. */
const gatewayCharges = { SAVINGS: 5.9, CURRENT: 11.8 };
const takesCharges = ({ merchantCode }: HandedPayment) => typeOf(merchantCode) === "EMITRA";

/** A mandate only allows the merchant to collect later. */
const isMandate = ({ merchantCode }: HandedPayment) => merchantCode === "EMANDATE";

/** Takes the money, from an account or from the customer's wallet. */
function pay(user: User, payment: HandedPayment): string {
  if (isMandate(payment)) return digits(14);
  const total = totalOf(payment);
  const { merchantDescription, accountId = "" } = findOrRefuse(merchants, payment.merchantCode, "merchantCode");
  if (typeOf(payment.merchantCode) === "PRELOGIN") {
    const wallet = ownWallet(user) ?? refuse("PERN_EPI_0006", "You have no wallet.");
    return moveIn(wallet, "D", total, { name: merchantDescription, description: "Online payment" }).reference;
  }
  checkLimits(user, total, { task: handedOver });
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
  refuse("PERN_EPI_0016", "Another account was chosen for this payment in another window. Please check it once more.");

const taxes = ["GBM", "NSDL", "TOLV_KHAJANE", "MAHGOVT", "TOLV_UPCT", "MH-CST", "DVAT", "KARVAT"];

/** Shops whose coupons are offered to those who pay for tickets, recharges and services. */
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
/** Who wants to see no coupons. */
const withoutCoupons = stored(() => new Set<string>());

/** What the merchant has asked for. */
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
      // Whoever has opened a request gives it up, too.
      own(
        post("payments/transfers/external", order, ({ user, body: { epiRefId, transferDetails: asked } }) => {
          const payment = openPayment(user, epiRefId);
          if (asked.status === "CAN") {
            payment.status = "CAN";
            return toMerchant(payment, "CANCELLED");
          }
          if (onlyLooks(user) || user.segment === "CORPADMIN") refuse("PERN_COM_0403", "You may only view.", 403);
          const { txnAmt, txnScAmt } = payment;
          if (asked.transactionAmount?.amount !== txnAmt.amount || asked.transactionAmount.currency !== txnAmt.currency)
            refuse("PERN_EPI_0007", "This isn't the amount that the merchant has asked for.");
          if (!takesCharges(payment) && asked.serviceCharges?.amount !== txnScAmt.amount)
            refuse("PERN_EPI_0011", "This isn't the service charge that the merchant has asked for.");
          const account = accountOf(user, asked.debitAccountId?.value ?? "", "CSA", txnAmt.currency);
          if (payment.fldAcctNo && payment.userAccountFlag !== "N" && payment.fldAcctNo.value !== account.id.value)
            refuse("PERN_EPI_0009", "The merchant takes this payment from the account only that he has named.");
          if (takesCharges(payment)) payment.txnScAmt = { ...txnAmt, amount: gatewayCharges[account.ddaAccountType] };
          if (!isMandate(payment) && !suffices(account, totalOf(payment).amount))
            refuse("PERN_PAY_0001", "The account's balance doesn't suffice.");
          // Nobody confirms in one window what he has read in another. An approver reads it anew, and knows it by its first number.
          if (payment.debitAccountId && payment.debitAccountId !== account.id.value && user.segment === "RETAIL")
            payment.paymentId = undefined;
          payment.debitAccountId = account.id.value;
          payment.remark = asked.remark;
          payment.paymentId ??= digits(12);
          return { paymentId: payment.paymentId, ...toMerchant(payment, "PENDING") }; // where it leads to while it waits for an approver
        }),
      ),
    ],
  ),
  by(
    ["RETAIL", "CORP"],
    [
      /** As the customer has prepared it. He reads it before he confirms it, and his company's approver before he decides. */
      get("payments/transfers/external/{paymentId}", ({ user, paymentId }) => {
        const payment = ownPayment(user, prepared(paymentId).epiRefId);
        return termsOf(payment);
      }),
      task(
        handedOver,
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

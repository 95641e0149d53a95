import { html } from "hono/html";
import { balanceOf, ownWallet, walletLimits } from "../data/wallets";
import { by, get, patch, post, put } from "../server/resource";
import { oneOf, wholeRecord } from "../server/shape";
import { beginTopUp, credit, type TopUp, topUpOf } from "./data/top-ups";
import { walletOf } from "./data/wallet-records";

const redirect = (address: string) => new Response(null, { status: 303, headers: { Location: address } });

/** Where the gateway sends the holder back to. Aggregators report by a page of their own. */
function returnOf({ reference, status, method, bankReferenceNo, amount: { amount } }: TopUp): string {
  const page = (homeModule: string, homeComponent: string, more: object) =>
    `/home.html?${new URLSearchParams({ homeModule, homeComponent, ...more })}`;
  if (method === "AGG") return page("wallets", "external-funding-verification", { paymentId: reference });
  if (status === "FAILED") return page("wallet-external", "add-fund-failure", { transactionReferenceNo: reference });
  return page("wallet-external", "add-fund-success", { transactionReferenceNo: reference, bankReferenceNo, amount });
}

/** What the page tells of a payment. The bank goes by what the gateway has reported. */
const payIn = wholeRecord({
  transactionReferenceNo: "text",
  transactionAmount: "amount",
  "comments?": "text",
  transactionStatus: oneOf("SUCCESSFUL"),
  bankReferenceNo: "text",
});

const transferOf = ({ reference, amount }: TopUp) => ({ paymentId: reference, amount });

/** How money comes into a wallet from outside the bank. The gateway's own page stands here, too. */
export default [
  by("anyone", [
    // The browser sends this form by itself, so that it has no token. It only leads to the gateway.
    post(
      "payments/transfers/merchantTransferData",
      {
        "merchantCode?": "text",
        "failureStaticFlag?": "text",
        "userAccountNumber?": "text",
        "accNoRequestFlag?": "text",
        "successStaticFlag?": "text",
        transactionAmt: "number",
        "merchantRefNumber?": "text",
        "serviceCharges?": "text",
        "checksumValue?": "text",
        txnCurrency: "text",
      },
      ({ user, body: { merchantCode = "", transactionAmt, txnCurrency } }) => {
        const own = walletOf(user);
        const { amount, currency } = balanceOf(own);
        const begun = beginTopUp(own, { amount: transactionAmt, currency: txnCurrency }, merchantCode);
        const fits = txnCurrency === currency && transactionAmt > 0 && transactionAmt <= walletLimits.credit;
        if (fits && amount + transactionAmt <= walletLimits.total) return redirect(`/pern/v1/wallets/gateway/${begun.reference}`);
        begun.status = "FAILED";
        return redirect(returnOf(begun));
      },
    ),
    get("wallets/gateway/{reference}", ({ reference }) => {
      const { amount, method } = topUpOf(reference);
      const page = html`<!doctype html>
        <html lang="en">
          <meta charset="utf-8" />
          <meta name="viewport" content="width=device-width" />
          <title>Payment gateway</title>
          <h1>Payment gateway</h1>
          <p>${amount.currency} ${amount.amount.toFixed(2)} by ${method || "any way"}</p>
          <form method="post"><button name="outcome" value="PAID">Pay</button> <button name="outcome" value="FAILED">Fail</button></form>
        </html>`;
      return new Response(String(page), { headers: { "Content-Type": "text/html; charset=utf-8" } });
    }),
    post("wallets/gateway/{reference}", { outcome: oneOf("PAID", "FAILED") }, ({ reference, body }) => {
      const topUp = topUpOf(reference);
      if (topUp.status === "OPEN") topUp.status = body.outcome;
      return redirect(returnOf(topUp));
    }),
  ]),
  by(
    ["RETAIL"],
    [
      put("wallets/{reference}/credit", { payInDTO: payIn }, ({ user, reference }) => ({
        payInDTO: { transactionReferenceNo: credit(walletOf(user), reference).reference },
      })),
      get("wallets/transfer/{paymentId}", ({ user, paymentId }) => {
        const found = topUpOf(paymentId);
        return found.walletId === ownWallet(user)?.walletId ? transferOf(found) : {};
      }),
      patch("wallets/transfer/external/{paymentId}", ({ user, paymentId }) => void credit(walletOf(user), paymentId)),
    ],
  ),
];

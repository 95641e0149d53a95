import { html } from "hono/html";
import { balanceOf, ownWallet, walletLimits } from "../data/wallets";
import { by, get, patch, post, put } from "../server/resource";
import { oneOf, wholeRecord } from "../server/shape";
import { beginTopUp, credit, returnOf, type TopUp, topUpOf } from "./data/top-ups";
import { walletOf } from "./data/wallet-records";

const redirect = (address: string) => new Response(null, { status: 303, headers: { Location: address } });

/** Leads to the payment gateway in the same way as banks do: by a page whose form submits itself. */
function handOver(address: string): Response {
  const page = html`<!doctype html>
    <html lang="en">
      <meta charset="utf-8" />
      <title>Payment gateway</title>
      <form action="${address}"><button>Go on to the payment gateway</button></form>
      <script>
        document.forms[0].submit();
      </script>
    </html>`;
  return new Response(String(page), { headers: { "Content-Type": "text/html; charset=utf-8" } });
}

/** The page's data about a payment. The bank relies on the gateway's report instead. */
const payIn = wholeRecord({
  transactionReferenceNo: "text",
  transactionAmount: "amount",
  "comments?": "text",
  transactionStatus: oneOf("SUCCESSFUL"),
  bankReferenceNo: "text",
});

const transferOf = ({ reference, amount }: TopUp) => ({ paymentId: reference, amount });

/** Payments into a wallet from outside the bank. A page of the sandbox stands in for the payment gateway. */
export default [
  by("anyone", [
    // The browser submits this form by itself, so the request has no token. It only leads to the gateway.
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
        if (fits && amount + transactionAmt <= walletLimits.total) return handOver(`/sandbox/gateway/${begun.reference}`);
        begun.status = "FAILED";
        return redirect(returnOf(begun));
      },
    ),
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

/*
 * Sends a request for money, with the same fields as a payment but without `spends`, so the user's
 * own balance doesn't limit the amount.
 */
import { flow } from "@/framework/elements/api/forms/flow";
import { newTransfer, TransferFields, transferOf } from "../transfer-fields";
import { requestFunds } from "../wallet";
import { nls } from "./texts";

/** Asks another wallet holder for money, who can pay or decline. */
export default flow({
  transactionName: nls.header,
  buttons: { review: nls.sendRequest, confirm: nls.confirm },
  initialValues: newTransfer,
  // The fields wait for the wallet, and `transferOf` takes the currency from it.
  opened: ({ wallet }) => wallet.read(),
  fields: (entered) => <TransferFields entered={entered} texts={nls} />,
  request: transferOf,
  // `transferOf` sets either the email or the number, never both.
  rows: ({ payeeEmail, payeeNumber, amount, comments }) => [
    { label: nls.who, value: payeeEmail ?? payeeNumber },
    { label: nls.amount, value: amount },
    { label: nls.comments, value: comments },
  ],
  send: requestFunds,
  messages: { AUTO_AUTH: nls.sent },
  confirmation: { pending: true }, // until the other holder pays
});

import "./data/payment-samples";
import { beforeDiscard } from "../server/records";
import { refuse } from "../server/refusal";
import { get, post, remove } from "../server/resource";
import { seed } from "../server/state";
import { payees } from "./data/payees";
import { type Payment, paymentOf, payments, paymentsOf } from "./data/payments";

/** A payment that the customer wants to make again, as returned in the list of favourites. */
const asListed = ({ paymentId, ...payment }: Payment) => ({
  id: paymentId,
  transactionType: payment.transactionType,
  amount: payment.amount,
  relationshipNumber: payment.relationshipNumber,
  payeeId: payment.payeeId,
  payeeGroupId: payment.payeeGroupId,
  payeeNickName: payment.payeeNickName,
  payeeAccountName: payment.payeeAccountName,
  debitAccountId: payment.debitAccountId,
  creditAccountId: payment.creditAccountId,
  purpose: payment.purpose,
  otherPurposeText: payment.otherPurposeText,
  charges: payment.charges,
  remarks: payment.remarks,
  valueDate: payment.valueDate,
  otherDetails: payment.otherDetails,
  billerCategory: payment.billerCategory,
});

export default [
  get("payments/favorites", ({ user }) => ({
    favorites: paymentsOf(user)
      .filter(({ favourite }) => favourite)
      .map(asListed),
  })),
  /** Accepts the payment's ID or its reference number, which the customer sees when saving it. */
  post("payments/favorites", { transactionId: "text" }, ({ user, body: { transactionId } }) => {
    const payment = paymentOf(user, transactionId);
    if (payment.favourite) refuse("PERN_FAV_0001", "This transaction is already a favourite.");
    payment.favourite = true;
  }),
  remove("payments/favorites?transactionId={transactionId}", ({ user, transactionId, query }) => {
    const payment = paymentOf(user, transactionId);
    if (!payment.favourite || payment.transactionType !== query.get("type")) refuse("PERN_FAV_0002", "There is no such favourite.", 404);
    payment.favourite = false;
  }),
];

/** A payment can't be made again without its beneficiary, so it's no longer a favourite. */
beforeDiscard(payees, ({ id }) => {
  for (const payment of payments) if (payment.payeeId === id) payment.favourite = false;
});

/** At the start, each customer's latest payments are favourites: one of every type to every payee, except UPI transfers. */
seed(() => {
  const seen = new Set<string>();
  for (const payment of payments.toReversed()) {
    const kind = `${payment.partyId} ${payment.transactionType} ${payment.payeeId}`;
    if (payment.status !== "COM" || payment.transactionType === "UPI" || seen.has(kind)) continue;
    seen.add(kind);
    payment.favourite = true;
  }
});

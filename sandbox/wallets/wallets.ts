/*
 * Lets retail users work with their own wallets: view them, pay others, ask others for money, load
 * money from an account and claim money that was sent before the wallet existed. Handlers resolve
 * the wallet in the path through ownAt with the signed-in user before they do anything else;
 * claims by visitors use openedBy instead. Payments meet in transfer, which either credits the
 * payee's wallet or leaves the money in unclaimed. Requests for money stay in walletRequests until
 * they are paid or declined, and both remove them.
 */
import type { Amount } from "@/base-models/values";
import { accountOf } from "../data/accounts";
import { pay } from "../data/ledger";
import { identifier } from "../data/parties";
import {
  balanceOf,
  holderName,
  moveIn,
  type Unclaimed,
  unclaimed,
  type Wallet,
  type WalletRequest,
  walletAt,
  walletLimits,
  walletRequests,
} from "../data/wallets";
import { now } from "../server/clock";
import { digits } from "../server/digits";
import { discard } from "../server/records";
import { refuse } from "../server/refusal";
import { by, get, post, put, remove, task } from "../server/resource";
import { wholeRecord } from "../server/shape";
import { wholly } from "../server/state";
import { openedBy } from "./data/sign-ups";
import { claim, isFor, ownAt, recordOf, statementItem, walletBy, walletOf } from "./data/wallet-records";

/**
 * Both fields are optional here, so the shape alone accepts none or two of them. contactOf
 * enforces that exactly one is given.
 */
const payee = { "payeeEmail?": "text", "payeeNumber?": "text" } as const;

function contactOf({ payeeEmail, payeeNumber }: { payeeEmail?: string; payeeNumber?: string }, own: Wallet): string {
  // The negations are equal if both contacts are missing (true and true) or both are given (false
  // and false). With just one of them they differ, and the request goes on.
  if (!payeeEmail === !payeeNumber) refuse("PERN_WLT_0010", "Please provide an email address or a mobile number.");
  // Brought into one form, because the contact is used for the lookup and is also what unclaimed
  // money is stored under.
  const contact = (payeeEmail ?? payeeNumber)!.trim().toLowerCase();
  // Compares the wallets themselves, not the contacts, so users can't get around it by entering
  // their mobile number instead of their e-mail address.
  if (walletAt(contact) === own) refuse("PERN_WLT_0011", "This is your own wallet.");
  return contact;
}

/** Pays another wallet. If there is none with this e-mail address or mobile number, the money waits until one is opened. */
const transfer = (from: Wallet, contact: string, amount: Amount, comments?: string) =>
  wholly(() => {
    // Looked up once, so the name on the payer's movement and the choice between paying and
    // parking the money can't disagree.
    const to = walletAt(contact);
    // The debit comes first because its reference identifies the payment from here on: in the
    // unclaimed record and in the answer. Without a wallet there is no holder's name yet, so the
    // contact stands in for it.
    const sent = moveIn(from, "D", amount, { name: to ? holderName(to) : contact, description: "Sent to a wallet", comments });
    // The names are crosswise: the payee's movement shows the payer, and the payer's shows the
    // payee.
    if (to) moveIn(to, "C", amount, { name: holderName(from), description: "Received from a wallet", comments });
    else unclaimed.unshift({ reference: sent.reference, from: from.walletId, contact, amount, comments, date: now().toISOString() });
    // The balance is read after the debit, so it is what remains.
    return { referenceNumber: sent.reference, externalReferenceId: sent.reference, availableBalance: balanceOf(from) };
  });

/**
 * Takes the two wallet IDs out of the request and puts names in their place, so neither side
 * learns the other's ID.
 */
const requestShown = ({ from, to, ...request }: WalletRequest) => ({
  ...request,
  requestedBy: holderName(walletBy(from)),
  requesterEmail: walletBy(from).emailId, // names don't identify the requester, because users can choose any
  requestedFrom: holderName(walletBy(to)),
});

/**
 * Finds only requests addressed to this wallet. The ID of somebody else's request gets the same
 * 404 as one that is already settled.
 */
const askedOf = (own: Wallet, id: string): WalletRequest =>
  walletRequests.find(({ to, notificationId }) => to === own.walletId && notificationId === id) ??
  refuse("PERN_WLT_0013", "This request has already been paid or declined.", 404);

/** Resources for holders' own wallets. */
export default by(
  ["RETAIL"],
  [
    get("wallets/me", ({ user }) => recordOf(walletOf(user))),
    get("wallets/{walletId}", ({ user, walletId }) => {
      const own = ownAt(user, walletId);
      return { ...recordOf(own), balance: { availableBalance: balanceOf(own) } };
    }),
    get("wallets/{walletId}/limits", ({ user, walletId }) => {
      // Limits are kept as plain numbers, so each gets the currency of the wallet's balance: {
      // debit: 500 } becomes { debit: { amount: 500, currency } }.
      const { currency } = balanceOf(ownAt(user, walletId));
      return { limits: Object.fromEntries(Object.entries(walletLimits).map(([kind, amount]) => [kind, { amount, currency }])) };
    }),
    put("wallets/{walletId}/profile", { firstName: "text", lastName: "text" }, ({ user, walletId, body }) => {
      Object.assign(ownAt(user, walletId), body);
    }),
    get("wallets/{walletId}/transactions", ({ user, walletId, query }) => {
      const { movements } = ownAt(user, walletId);
      // A missing count gives 0 and text gives NaN. Both are falsy, so all movements are returned.
      const count = Number(query.get("noOfTransactions")) || movements.length;
      return { walletFinancialStatementItemDTOs: movements.slice(0, count).map(statementItem) };
    }),

    get("wallets/{walletId}/notifications", ({ user, walletId }) => {
      const own = ownAt(user, walletId);
      // The same list serves both sides: here it is filtered by the wallet that should pay, under
      // requests by the one that asked.
      return { notifications: walletRequests.filter(({ to }) => to === own.walletId).map(requestShown) };
    }),
    remove("wallets/{walletId}/notifications/{notificationId}", ({ user, walletId, notificationId }) => {
      const own = ownAt(user, walletId);
      // askedOf runs first, so only the wallet that was asked can decline.
      discard(walletRequests, askedOf(own, notificationId).notificationId, "notificationId");
    }),
    get("wallets/{walletId}/requests", ({ user, walletId }) => {
      const own = ownAt(user, walletId);
      return { requests: walletRequests.filter(({ from }) => from === own.walletId).map(requestShown) };
    }),
    post("wallets/{walletId}/requests", wholeRecord({ amount: "amount", ...payee, "comments?": "text" }), ({ user, walletId, body }) => {
      const own = ownAt(user, walletId);
      // Unlike a transfer, a request needs an existing wallet, since somebody has to see and pay
      // it.
      const to = walletAt(contactOf(body, own)) ?? refuse("PERN_WLT_0012", "There is no wallet with this email address or mobile number.");
      if (!(body.amount.amount > 0)) refuse("PERN_WLT_0002", "Please enter an amount.");
      // Compared with the requester's own balance, so the amount is in the currency that the
      // requester's wallet holds.
      if (body.amount.currency !== balanceOf(own).currency) refuse("PERN_WLT_0001", "Wallets are in another currency.");
      const notificationId = digits(8);
      const { amount, comments } = body;
      walletRequests.unshift({ notificationId, from: own.walletId, to: to.walletId, amount, comments, date: now().toISOString() });
      return { notificationId };
    }),

    task(
      "WL_F_TRF",
      "Pay From Wallet",
      post(
        "wallets/{walletId}/transfer",
        { "notificationId?": "text", "amount?": "amount", ...payee, "comments?": "text" },
        ({ user, walletId, body: { notificationId, amount, comments, ...to } }) => {
          const own = ownAt(user, walletId);
          // Without a notification the payee and amount come from the body. With one, they come
          // from the stored request, and whatever the body says about them is ignored.
          if (!notificationId)
            return transfer(own, contactOf(to, own), amount ?? refuse("PERN_WLT_0002", "Please enter an amount."), comments);
          const request = askedOf(own, notificationId);
          const paid = transfer(own, walletBy(request.from).emailId, request.amount, request.comments);
          // Runs after the transfer, so a payment that is refused leaves the request open for
          // another try.
          discard(walletRequests, notificationId, "notificationId");
          return paid;
        },
      ),
      {
        approval: false,
        lists: ({ user, walletId, body: { notificationId, amount, payeeEmail, payeeNumber } }) => {
          // Repeats the handler's choice, so that the details listed for the task are those of the
          // payment that is really made.
          const request = notificationId && askedOf(ownAt(user, walletId), notificationId);
          return {
            amount: request ? request.amount : amount,
            accountId: identifier(walletId),
            creditAccountName: request ? walletBy(request.from).emailId : (payeeEmail ?? payeeNumber),
          };
        },
      },
    ),
    task(
      "WL_F_ADD",
      "Add Money To Wallet",
      post(
        "wallets/{walletId}/funds",
        { debitAccountId: "id", amount: "amount", "comments?": "text" },
        ({ user, walletId, body: { debitAccountId, amount, comments } }) => {
          const own = ownAt(user, walletId);
          const account = accountOf(user, debitAccountId.value, "CSA");
          const { key } = wholly(() => {
            // The account is debited first because the wallet's movement takes over its reference.
            // Both statements then show the same number.
            const entry = pay(account, amount, "Wallet loaded");
            moveIn(own, "C", amount, { description: "Loaded from account", comments, reference: entry.key.transactionReferenceNumber });
            return entry;
          });
          return { referenceNumber: key.transactionReferenceNumber, availableBalance: balanceOf(own) };
        },
      ),
      {
        approval: false,
        lists: ({ walletId, body: { amount, debitAccountId } }) => ({
          amount,
          accountId: debitAccountId,
          creditAccountId: identifier(walletId),
        }),
      },
    ),

    get("wallets/{walletId}/claims", ({ user, walletId }) => {
      const own = ownAt(user, walletId);
      // Replaces the sender's wallet ID with the name. Received money is matched by isFor, sent
      // money by the wallet ID that transfer stored.
      const withSender = ({ from, ...money }: Unclaimed) => ({ ...money, sentBy: holderName(walletBy(from)) });
      return {
        received: unclaimed.filter((money) => isFor(own, money)).map(withSender),
        sent: unclaimed.filter(({ from }) => from === own.walletId).map(withSender),
      };
    }),
    by(
      "visitor", // also for users who have just opened the wallet and haven't signed in yet
      post("wallets/{walletId}/claims", ({ visit, walletId }) =>
        claim(visit.session?.user ? ownAt(visit.session.user, walletId) : openedBy(visit, walletId)),
      ),
    ),
  ],
);

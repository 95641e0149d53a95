/*
 * Serves the UPI requests of retail customers: their addresses, transfers, money requests, split
 * bills, history and the switch that blocks UPI. A transfer takes two calls: a POST checks it and
 * prepares a payment, and a PATCH on its id checks again and carries it out. A money request is
 * stored as open by one customer, and then paid in a single step or rejected by the customer who
 * owns the debited address. Payments, requests, addresses and blocks live in shared lists that the
 * handlers change in place, so checks come before changes.
 */
import { totalIn } from "@/base-models/money";
import type { Identifier } from "@/base-models/values";
import { accountOf, accounts } from "../data/accounts";
import { suffices } from "../data/cover";
import { local, localCurrency } from "../data/market";
import { openKey } from "../data/parties";
import type { User } from "../data/users";
import { digits } from "../server/digits";
import { enumeration } from "../server/lookup";
import { discard, findOrRefuse, where } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, get, type Lists, patch, post, put, remove, task } from "../server/resource";
import { listOf, oneOf } from "../server/shape";
import { checkLimits } from "./data/limit-use";
import { checkPayee, notePaid, payeeOf } from "./data/payees";
import { carryOut, type Payment, paymentOf, payments, prepare, settle } from "./data/payments";
import {
  ask,
  blocked,
  handle,
  holderOf,
  isOpen,
  type MoneyRequest,
  moneyRequests,
  mostContributors,
  ownVpa,
  vpas,
  vpasOf,
  vpaWith,
} from "./data/upi";

/** Types of transactions in the history. */
const types = { PAY: "Sent", RECEIVE: "Received", REQUEST: "Money Request" };

/**
 * Called for its refusal, not its result. The block is kept by party id, so it holds for whichever
 * user of that party sends the request.
 */
const checkService = ({ party }: User) => blocked.has(party.id.value) && refuse("PERN_UPI_0002", "UPI is blocked. Unblock it first.");

/**
 * Resolves an address on either side of a payment, the receiving one included, or refuses if
 * nobody has it.
 */
const payer = (vpaId: string) => vpaWith(vpaId) ?? refuse("PERN_UPI_0003", say`VPA ID ${vpaId} is invalid`);

/** Returns the receiver of a transfer: a UPI address, entered or from a payee, or an account at any bank. */
function receiverOf(user: User, sent: { payeeId?: string; vpaId?: string; accountNumber?: string; ifscCode?: string; bankName?: string }) {
  const payee = sent.payeeId ? payeeOf(user, sent.payeeId) : undefined;
  // The amount isn't known here, so the payee is checked with zero. The PATCH that carries out the
  // transfer repeats the check with the real amount.
  if (payee) checkPayee(payee, local(0));
  // A saved payee's address wins over one sent along with it.
  const vpaId = payee?.vpaId ?? sent.vpaId;
  if (vpaId) {
    const vpa = payer(vpaId);
    const { partyName, id } = holderOf(vpa);
    const name = { payeeNickName: payee?.nickName ?? partyName, payeeAccountName: partyName };
    return { ...name, payeeId: payee?.id, payeeGroupId: payee?.groupId, creditAccountId: id, creditVpaId: vpa.id };
  }
  const { accountNumber = "", ifscCode = "", bankName = "" } = sent;
  // Without a UPI address, both the account number and the IFSC code are required. An empty text
  // counts as missing, while the bank name may stay empty.
  if (!accountNumber || !ifscCode) refuse("PERN_PAY_0021", "The beneficiary is missing.");
  const creditAccountId = openKey(accountNumber);
  const bankDetails = { code: ifscCode, name: bankName };
  return { payeeNickName: accountNumber, payeeAccountName: accountNumber, creditAccountId, bankDetails, creditVpaId: undefined };
}

/** UPI payments are only made in the bank's own currency. */
const payingAccount = (user: User, number: string) => accountOf(user, number, "CSA", localCurrency()).id;

/**
 * Finds nothing for an account that isn't in this bank's data, so callers must allow for
 * undefined.
 */
const accountWith = (number: Identifier) => accounts.find(({ id }) => id.value === number.value);

/** A payment as the user sees it in the history: sent or received. */
const entryOf = (user: User, { otherDetails = {}, ...payment }: Payment) => ({
  transactionId: payment.referenceNumber,
  rrn: payment.rrn,
  transactionDate: payment.valueDate,
  transactionType: payment.partyId === user.party.id.value ? "PAY" : "RECEIVE",
  transactionStatus: payment.status,
  amount: payment.amount,
  remarks: payment.remarks,
  payeeName: payment.payeeNickName ?? payment.payeeAccountName,
  payerName: accountWith(payment.debitAccountId)?.partyName,
  debitVpaId: otherDetails.debitVpaId,
  creditVpaId: otherDetails.creditVpaId,
});

/**
 * Gives a request the same field names as a payment entry, so that both can be filtered and sorted
 * in one list. Expiry is worked out on reading: a request that is no longer open but is still
 * stored as PENDING shows as EXPIRED. For a split bill, the contributors are the payers of all
 * requests with the same splitId, this one included; other requests have none.
 */
const requestEntry = (request: MoneyRequest) => ({
  transactionId: request.requestId,
  transactionDate: request.requestDate,
  transactionType: "REQUEST",
  transactionStatus: request.status === "PENDING" && !isOpen(request) ? "EXPIRED" : request.status,
  amount: request.amount,
  remarks: request.remarks,
  payeeName: request.receiverName,
  payerName: request.payerName,
  debitVpaId: request.debitVpaId,
  creditVpaId: request.creditVpaId,
  expiryDate: request.expiryDate,
  contributors: request.splitId && moneyRequests.filter(({ splitId }) => splitId === request.splitId).map(({ payerName }) => payerName),
});

function historyOf(user: User) {
  const own = new Set(vpasOf(user).map(({ id }) => id));
  // A transaction belongs to the history if either of its addresses is the user's, so the paying
  // and the receiving customer both see it.
  const concerns = ({ debitVpaId, creditVpaId }: { debitVpaId?: unknown; creditVpaId?: unknown }) =>
    own.has(debitVpaId as string) || own.has(creditVpaId as string);
  const paid = payments.filter(
    ({ transactionType, status, otherDetails }) => transactionType === "UPI" && status !== "PVN" && concerns(otherDetails ?? {}),
  );
  const requests = moneyRequests.filter((request) => concerns(request)).map(requestEntry);
  // Puts later dates first by comparing them as text, which needs payments and requests to write
  // their dates in the same format.
  return [...paid.map((payment) => entryOf(user, payment)), ...requests].sort((a, b) => (a.transactionDate < b.transactionDate ? 1 : -1));
}

/** Finds an open request for money that this user is asked to pay. Any other is refused. */
const toPay = (user: User, requestId: string): MoneyRequest => {
  const request = findOrRefuse(moneyRequests, requestId, "requestId");
  // Ownership is checked before the state, so someone else's request gets the 404 whether or not
  // it is still open.
  if (!vpasOf(user).some(({ id }) => id === request.debitVpaId)) refuse("PERN_UPI_0004", "This request isn't addressed to you.", 404);
  return isOpen(request) ? request : refuse("PERN_UPI_0005", "This request was settled or has expired.");
};

/**
 * The fields that a single request and a split bill have in common. A name ending in "?" may be
 * left out.
 */
const money = { creditVpaId: "text", amount: "amount", expiryDate: "date", "remarks?": "text" } as const;

/** A transaction without approval, since retail customers have no approvers. */
const ownTask = (code: string, name: string, area: Parameters<typeof task>[2], lists?: Lists) =>
  task(code, name, area, { approval: false, lists });

export default by(
  ["RETAIL"],
  [
    get("virtualPaymentAddresses", ({ user }) => ({ virtualPaymentAddressDTOs: vpasOf(user) })),
    get("virtualPaymentAddresses/{vpaId}/availability", ({ vpaId }) => ({ available: !vpaWith(vpaId) })),
    /** The holder of an address, so that customers can check who they are about to pay. */
    get("virtualPaymentAddresses/{vpaId}", ({ vpaId }) => ({ vpaId: payer(vpaId).id, name: holderOf(payer(vpaId)).partyName })),
    ownTask("PC_N_VPA", "Manage VPA", [
      post("virtualPaymentAddresses", { id: "text", accountId: "id" }, ({ user, body: { id, accountId } }) => {
        checkService(user);
        // Cuts as many characters as the handle has, whatever they are. The name is therefore only
        // meaningful together with the endsWith test below, which is sensitive to case. What
        // remains must be 3 to 30 letters or digits.
        const name = id.slice(0, -handle.length);
        if (!id.endsWith(handle) || !/^[a-z\d]{3,30}$/i.test(name)) refuse("PERN_UPI_0006", "A VPA has letters and digits only.");
        if (vpaWith(id)) refuse("PERN_UPI_0007", "This VPA is taken.");
        // The account is looked up before the push happens, so a refused account adds no address.
        vpas.push({ id, accountId: payingAccount(user, accountId.value) });
      }),
      put("virtualPaymentAddresses/{vpaId}", { accountId: "id" }, ({ user, vpaId, body: { accountId } }) => {
        // The address is looked up among the user's own before the account is, and a refusal from
        // either leaves the existing link as it was.
        ownVpa(user, vpaId).accountId = payingAccount(user, accountId.value);
      }),
      remove("virtualPaymentAddresses/{vpaId}", ({ user, vpaId }) => void discard(vpas, ownVpa(user, vpaId).id)),
    ]),

    post(
      "payments/transfers/upi",
      {
        debitVpaId: "text",
        amount: "amount",
        "payeeId?": "text",
        "vpaId?": "text",
        "accountNumber?": "text",
        "ifscCode?": "text",
        "bankName?": "text",
        "remarks?": "text",
      },
      ({ user, body: { debitVpaId, amount, remarks, ...to } }) => {
        checkService(user);
        // The address is taken out because a payment keeps it in otherDetails, while the other
        // receiver fields are spread into the payment itself.
        const { creditVpaId, ...receiver } = receiverOf(user, to);
        const from = holderOf(ownVpa(user, debitVpaId));
        // Compares the accounts behind the addresses, not the addresses. Two VPAs linked to the
        // same account can't pay each other.
        if (from.id.value === receiver.creditAccountId.value) refuse("PERN_PAY_0024", "Choose two different accounts.");
        if (amount.amount <= 0) refuse("PERN_PAY_0023", "This amount can't be paid.");
        if (!suffices(from, amount.amount)) refuse("PERN_PAY_0001", "The account's balance is too low.");
        checkLimits(user, amount, { task: "PC_F_UPI" });
        // Reached only when every check above has passed, so a refused transfer leaves no prepared
        // payment. The client gets just the id, which it needs for the PATCH.
        const { paymentId } = prepare({
          transactionType: "UPI",
          partyId: user.party.id.value,
          createdBy: user.userName,
          amount,
          debitAccountId: from.id,
          remarks,
          ...receiver,
          otherDetails: { debitVpaId, creditVpaId },
        });
        return { paymentId };
      },
    ),
    get("payments/transfers/upi/{paymentId}", ({ user, paymentId }) => ({ payment: paymentOf(user, paymentId) })),
    ownTask(
      "PC_F_UPI",
      "UPI Transfer",
      patch("payments/transfers/upi/{paymentId}", ({ user, paymentId }) => {
        // UPI may have been blocked, or the limits used up, since the payment was prepared, so
        // both are checked again.
        checkService(user);
        const payment = paymentOf(user, paymentId);
        const payee = payment.payeeId ? payeeOf(user, payment.payeeId) : undefined;
        if (payee) checkPayee(payee, payment.amount);
        checkLimits(user, payment.amount, { task: "PC_F_UPI" });
        carryOut(payment);
        // Comes after carryOut, so a payment that throws isn't noted for the payee.
        if (payee) notePaid(payee, payment.amount);
        return { externalReferenceId: payment.referenceNumber, payment };
      }),
      ({ user, paymentId }) => {
        // Tells the task which amount and accounts are involved, read from the prepared payment
        // because the PATCH sends only its id.
        const { amount, debitAccountId: accountId, creditAccountId } = paymentOf(user, paymentId);
        return { amount, accountId, creditAccountId };
      },
    ),

    get("payments/transfers/upi/transactionHistory", ({ user, query }) => {
      // A filter that the screen leaves at "All" arrives as the text "null".
      const filters = new URLSearchParams([...query].filter(([, value]) => value && value !== "null"));
      return {
        transactions: where(historyOf(user), filters, "transactionStatus", "transactionType", {
          // Matches the address on either side, so filtering by one's own VPA keeps both sent and
          // received entries.
          vpaId: ({ debitVpaId, creditVpaId }, id) => debitVpaId === id || creditVpaId === id,
          // The first ten characters hold the day, and days written this way sort as text. Both
          // ends are included: an entry at 18:30 on the last day still counts.
          startDate: ({ transactionDate }, from) => transactionDate.slice(0, 10) >= from.slice(0, 10),
          endDate: ({ transactionDate }, to) => transactionDate.slice(0, 10) <= to.slice(0, 10),
        }),
      };
    }),
    enumeration("transferType/UPI", types),
    enumeration("transferStatus/UPI", {
      COM: "Completed",
      ERR: "Failed",
      PENDING: "Pending",
      PAID: "Paid",
      REJECTED: "Rejected",
      EXPIRED: "Expired",
    }),

    /** Open requests for money: those that the customer has to pay, and those that others have to pay to them. */
    get("payments/transfers/upi/requests", ({ user }) => {
      const own = new Set(vpasOf(user).map(({ id }) => id));
      // New requests are pushed to the end of the list, so reversing puts the latest first. The
      // stored order doesn't change.
      const open = moneyRequests.filter(isOpen).toReversed();
      return {
        withMe: open.filter(({ debitVpaId }) => own.has(debitVpaId)),
        withPayer: open.filter(({ creditVpaId }) => own.has(creditVpaId)),
      };
    }),
    ownTask(
      "PC_F_UPI_REQ",
      "Request Money by UPI",
      [
        post(
          "payments/transfers/upi/requests",
          { ...money, debitVpaId: "text" },
          ({ user, body: { creditVpaId, debitVpaId, ...request } }) => {
            checkService(user);
            const debited = payer(debitVpaId);
            // Looks for the very same object, not an equal id, so vpaWith and vpasOf have to hand
            // out the same records.
            if (vpasOf(user).includes(debited)) refuse("PERN_UPI_0008", "You can't request money from yourself.");
            moneyRequests.push(ask(ownVpa(user, creditVpaId), debited, request));
          },
        ),
        post(
          "payments/transfers/upi/splitBills",
          { ...money, userAmount: "amount", contributors: listOf({ name: "text", vpaId: "text", amount: "amount" }) },
          ({ user, body: { creditVpaId, amount, userAmount, contributors, ...request } }) => {
            checkService(user);
            // The customer's own share counts towards the total, though no request is made for it.
            const shared = totalIn(amount.currency, [userAmount, ...contributors.map((one) => one.amount)]).amount;
            if (!contributors.length || contributors.length > mostContributors)
              refuse("PERN_UPI_0009", "You can split a bill with one to five others.");
            // There is no tolerance: 33.34 + 33.33 + 33.33 matches a bill of 100, but three times
            // 33.33 gives 99.99 and is refused.
            if (shared !== amount.amount) refuse("PERN_UPI_0010", "The shares don't add up to the bill.");
            // Addresses become records first, so the next two checks don't depend on how an
            // address was typed.
            const payers = contributors.map((one) => payer(one.vpaId));
            if (payers.some((one) => vpasOf(user).includes(one))) refuse("PERN_UPI_0008", "You can't request money from yourself.");
            // A set keeps each record once. "RAVI@hollinbank" and "ravi@HollinBank" give one
            // record for two payers, and 1 < 2 refuses the bill.
            if (new Set(payers).size < payers.length) refuse("PERN_UPI_0012", "Each contributor can be asked only once.");
            // Ties the requests of one bill together, which lets requestEntry list all
            // contributors on each of them.
            const splitId = digits(10);
            const receiver = ownVpa(user, creditVpaId);
            // The payers are in the order of the contributors, so the same index finds each share.
            // All requests are built before any is stored, so a refusal here leaves no partly
            // split bill.
            const shares = payers.map((one, at) => ask(receiver, one, { ...request, amount: contributors[at]!.amount, splitId }));
            moneyRequests.push(...shares);
          },
        ),
      ],
      ({ body }) => ({
        amount: body.amount,

        creditAccountName: body.debitVpaId,
      }),
    ),
    ownTask(
      "PC_F_UPI_PAY",
      "Pay Money Request",
      patch("payments/transfers/upi/requests/{requestId}", ({ user, requestId }) => {
        checkService(user);
        const request = toPay(user, requestId);
        // The user pays, so the money leaves the account behind the debited address and goes to
        // the one who asked.
        const [from, to] = [holderOf(payer(request.debitVpaId)), holderOf(payer(request.creditVpaId))];
        // Uses the code of ordinary UPI transfers, not that of this task, so paying a request is
        // checked against the same limits as a transfer.
        checkLimits(user, request.amount, { task: "PC_F_UPI" });
        const payment = settle({
          transactionType: "UPI",
          partyId: user.party.id.value,
          createdBy: user.userName,
          amount: request.amount,
          debitAccountId: from.id,
          creditAccountId: to.id,
          payeeNickName: to.partyName,
          payeeAccountName: to.partyName,
          remarks: request.remarks,
          otherDetails: { debitVpaId: request.debitVpaId, creditVpaId: request.creditVpaId },
        });
        // Set only after the payment, so the request stays open if settle throws. Once it is PAID,
        // toPay refuses a second attempt.
        request.status = "PAID";
        return { externalReferenceId: payment.referenceNumber, payment };
      }),
      ({ user, requestId }) => {
        // Goes through toPay as well, so a request that is settled, expired or addressed to
        // someone else is refused here too.
        const { amount, debitVpaId, creditVpaId } = toPay(user, requestId);
        return { amount, accountId: holderOf(payer(debitVpaId)).id, creditAccountId: holderOf(payer(creditVpaId)).id };
      },
    ),
    remove("payments/transfers/upi/requests/{requestId}", ({ user, requestId }) => {
      // The request stays in the list with its new status, so the history of both sides can still
      // show it.
      toPay(user, requestId).status = "REJECTED";
    }),

    get("payments/upiService", ({ user }) => ({
      blocked: blocked.has(user.party.id.value),
      mobileNumber: user.party.personalDetails.mobileNumber,
    })),
    ownTask(
      "PC_N_UPI",
      "Block/Unblock UPI",
      put("payments/upiService", { action: oneOf("BLOCK", "UNBLOCK"), userName: "text" }, ({ user, body: { action, userName } }) => {
        // Only the entered name is put in lower case, so stored user names must already be lower
        // case to match.
        if (userName.toLowerCase() !== user.userName) refuse("PERN_UPI_0011", "Please enter your own username.");
        if (action === "BLOCK") blocked.add(user.party.id.value);
        else blocked.delete(user.party.id.value);
      }),
    ),
  ],
);

/*
 * Lets retail customers ask friends for money and lets those friends pay, decline or be reminded.
 * The records sit in one stored list, and a friend is linked to a request only through the
 * contact, which is looked up among the parties each time. Paying and declining both go through
 * `toAnswer`, which finds a request that is meant for the user and still open. Paying then checks
 * the limits, settles an internal transfer and marks the request as paid, in that order.
 */
import { sumOf } from "@/base-models/money";
import type { FundRequest as AppFundRequest } from "@/records/upi";
import { accountOf, accounts } from "../data/accounts";
import { day } from "../data/dates";
import { type Party, parties } from "../data/parties";
import type { User } from "../data/users";
import { today } from "../server/clock";
import { digits } from "../server/digits";
import { findOrRefuse } from "../server/records";
import { refuse } from "../server/refusal";
import { by, get, type Lists, patch, post, remove, task } from "../server/resource";
import { listOf, oneOf } from "../server/shape";
import { stored } from "../server/state";
import { checkLimits } from "./data/limit-use";
import { settle } from "./data/payments";

/** A request for a friend's share of an expense. */
interface FundRequest extends AppFundRequest {
  /** The party that asks for the money. */
  partyId: string;
  /** E-mail address or mobile number of the person who is asked. */
  contact: string;
  /**
   * Starts as INITIATED and moves once, to PAID or DECLINED. Expiry isn't a status: `isOpen` works
   * it out from the date, so an expired request still says INITIATED.
   */
  status: "INITIATED" | "PAID" | "DECLINED";
  reminders: number;
}

/**
 * Only the given contact is put in lower case, so an e-mail address matches if the party's own is
 * stored in lower case. The result is undefined for someone who isn't a party, and `newRequest`
 * then shows the contact instead of a name.
 */
const partyBy = (contact: string) =>
  Object.values(parties).find(({ personalDetails: { email, mobileNumber } }) => [email, mobileNumber].includes(contact.toLowerCase()));

/** A request that starts today. */
const newRequest = ({ id, personalDetails }: Party, asked: Pick<FundRequest, "title" | "contact" | "amount" | "remarks">): FundRequest => ({
  ...asked,
  id: digits(8),
  requestDate: day(0),
  expiryDate: day(12),
  partyId: id.value,
  requestedFrom: personalDetails.fullName,
  requestedTo: partyBy(asked.contact)?.personalDetails.fullName ?? asked.contact,
  status: "INITIATED",
  reminders: 0,
});

/**
 * The later spread value replaces only the request date, so a sample was made two days ago but
 * still expires 12 days from today.
 */
const sample = (from: Party, to: Party, title: string, amount: number): FundRequest => ({
  ...newRequest(from, { title, contact: to.personalDetails.email, amount: { amount, currency: "INR" } }),
  requestDate: day(-2),
});

const requests = stored(() => [
  sample(parties.ravi, parties.asha, "Birthday present", 600),
  sample(parties.asha, parties.ravi, "Boat trip", 1_150.5),
]);

/**
 * Comparing the date parts as text keeps a request open through its last day: one that expires on
 * the 13th can be answered on the 13th but not on the 14th.
 */
const isOpen = ({ status, expiryDate }: FundRequest) => status === "INITIATED" && expiryDate.slice(0, 10) >= today();
/**
 * Compares the party objects themselves, so a user's party has to be the same object as the one in
 * `parties`, not a copy.
 */
const isFor = ({ party }: User, { contact }: FundRequest) => partyBy(contact) === party;
const toAnswer = (user: User, id: string) => {
  // Filtering before the search means that another person's request is treated like an ID that
  // doesn't exist.
  const request = findOrRefuse(
    requests.filter((request) => isFor(user, request)),
    id,
  );
  return isOpen(request) ? request : refuse("PERN_FND_0001", "This request was settled or has expired.");
};

const ownTask = (code: string, name: string, lists: Lists, area: Parameters<typeof task>[2]) =>
  task(code, name, area, { approval: false, lists });

/**
 * The body names only the account to debit, so the amount and the name are taken from the stored
 * request and the payer can't alter them.
 */
const paysFriend: Lists = ({ user, requestId, body }) => {
  const { amount, requestedFrom } = toAnswer(user, requestId);
  return { amount, accountId: body.debitAccountId, creditAccountName: requestedFrom };
};

export default by(
  ["RETAIL"],
  [
    get("payments/fundRequests", ({ user }) => {
      // New requests are pushed at the end, so reversing puts the latest first.
      const open = requests.filter(isOpen).toReversed();
      return {
        received: open.filter((request) => isFor(user, request)),
        sent: open.filter(({ partyId }) => partyId === user.party.id.value),
      };
    }),
    ownTask("PC_F_FND", "Request Money from Friends", ({ body }) => ({ amount: body.amount, creditAccountName: body.title }), [
      post(
        "payments/fundRequests",
        {
          title: "text",
          split: oneOf("equally", "percentage"),
          amount: "amount",
          friends: listOf({ contact: "text", amount: "amount" }),
          "remarks?": "text",
        },
        ({ user, body: { title, amount, friends, remarks } }) => {
          const shared = sumOf(
            friends.map((friend) => friend.amount.amount),
            amount.currency,
          );
          // Shares of 300, 300 and 300 match an amount of 900, while 300, 300 and 299 are refused
          // before any request is stored.
          if (shared !== amount.amount) refuse("PERN_FND_0002", "The shares don't add up to the amount.");
          // Here `amount` is the friend's share and hides the total of the same name.
          for (const { contact, amount } of friends) requests.push(newRequest(user.party, { title, contact, amount, remarks }));
        },
      ),
    ]),
    ownTask("PC_F_FNP", "Pay a Friend's Request", paysFriend, [
      patch("payments/fundRequests/{requestId}", { debitAccountId: "id" }, ({ user, requestId, body }) => {
        const request = toAnswer(user, requestId);
        // Undefined if the asker has no active CSA account, hence the optional access below.
        const to = accounts.find(({ partyId, type, status }) => partyId.value === request.partyId && type === "CSA" && status === "ACTIVE");
        // The limits are those of the internal transfer task, not of this one, and are checked
        // before any money moves.
        checkLimits(user, request.amount, { task: "PC_F_INTRNL" });
        const payment = settle({
          transactionType: "INTERNALFT",
          partyId: user.party.id.value,
          createdBy: user.userName,
          amount: request.amount,
          debitAccountId: accountOf(user, body.debitAccountId.value, "CSA").id,
          creditAccountId: to?.id,
          payeeNickName: request.requestedFrom,
          payeeAccountName: request.requestedFrom,
          remarks: request.title,
        });
        // Set only after `settle` has returned, so a failed payment leaves the request open. From
        // here on `toAnswer` refuses a second payment.
        request.status = "PAID";
        return { externalReferenceId: payment.referenceNumber };
      }),
    ]),
    remove("payments/fundRequests/{requestId}", ({ user, requestId }) => {
      toAnswer(user, requestId).status = "DECLINED";
    }),
    post("payments/fundRequests/{requestId}/reminders", ({ user, requestId }) => {
      // Searches all requests, because the sender isn't the one `toAnswer` looks for. Ownership is
      // checked next, with the same refusal as for a closed request.
      const request = findOrRefuse(requests, requestId);
      if (request.partyId !== user.party.id.value || !isOpen(request)) refuse("PERN_FND_0001", "This request was settled or has expired.");
      request.reminders++;
    }),
  ],
);

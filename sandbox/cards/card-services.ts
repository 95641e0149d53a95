/*
 * Lets customers register a card so that its bill can be paid from one of their accounts, and pays
 * such bills by itself on the due date. A registration starts as PENDING, becomes ACTIVE when
 * staff validate it and ends as CLOSED; the daily job skips whatever isn't ACTIVE. That job and
 * the routes work on the same stored list, and each attempt to pay is added to the payments that
 * staff can read. A refund of a credit balance takes two steps: the route checks the card and
 * raises a request, and the handler given to `fulfil` moves the money later.
 */
import type { RegisteredCard } from "@/records/credit-cards";
import { accountOf, accounts } from "../data/accounts";
import { inr } from "../data/amounts";
import { creditCards } from "../data/cards";
import { day, months } from "../data/dates";
import { book } from "../data/ledger";
import { identifier, parties } from "../data/parties";
import type { User } from "../data/users";
import { daily, today } from "../server/clock";
import { digits } from "../server/digits";
import { properties } from "../server/lookup";
import { findOrRefuse, where } from "../server/records";
import { refuse } from "../server/refusal";
import { by, get, patch, post, put, remove, task } from "../server/resource";
import { listOf, type Shaped } from "../server/shape";
import { seed, stored } from "../server/state";
import { creditCardOf } from "./credit-cards";
import { bookOnCard, cardBalance, duesOf, payBill } from "./data/card-ledger";
import { fulfil, isPending, raise } from "./data/service-requests";

/**
 * The period and the maximum are optional here because a plain registration has none. That a
 * standing instruction can't do without them is enforced by `checkRegistration`.
 */
const registration = {
  creditCard: "id",
  accountId: "id",
  standingInstruction: "flag",
  "validFrom?": "date",
  "validTo?": "date",
  "maximumAmount?": "amount",
} as const;

/**
 * `partyId` ties a registration to its customer: `ownOf` filters by it, so it decides who can see,
 * change or close the entry.
 */
interface Registration extends RegisteredCard {
  partyId: string;
}

/** Cards whose bills can be paid from an account. With a standing instruction, the bank pays them by itself. */
const registrations = stored((): Registration[] => {
  // The ID is built from the account's last four digits and the first letter of the status:
  // account 100300009001 with PENDING gives CCR9001P. Samples for the same account therefore need
  // statuses with different first letters, and a test relies on that very ID.
  const sample = (party: keyof typeof parties, accountId: string, status: Registration["status"], more: Partial<Registration> = {}) => ({
    registrationId: `CCR${accountId.slice(-4)}${status[0]}`,
    partyId: parties[party].id.value,
    customerName: parties[party].personalDetails.fullName,
    creditCard: creditCards.find(({ partyId }) => partyId === parties[party].id.value)!.creditCard,
    accountId: identifier(accountId),
    standingInstruction: false,
    registrationDate: day(-90),
    status,
    ...more,
  });
  const order = { standingInstruction: true, validFrom: day(-60), validTo: months(22), maximumAmount: inr(30_000) };
  return [
    sample("ravi", "100200005271", "ACTIVE", order),
    sample("company", "100300009001", "PENDING", { ...order, registrationDate: day(-3) }),
    sample("ravi", "100200005271", "CLOSED", { registrationDate: day(-300), deregistrationDate: day(-120) }),
  ];
});

/** Payments by standing instructions, including failed ones. */
const payments = stored(() => {
  // Takes the first sample registration, the active one of `ravi`, so the order of the samples
  // above matters for these payments.
  const [{ creditCard, customerName, accountId }] = registrations as [Registration];
  const payment = (daysAgo: number, amount: number, status: "SUCCESS" | "FAILED") => ({
    creditCard,
    customerName,
    accountId,
    amount: { amount, currency: "INR" },
    date: day(-daysAgo),
    hostReference: digits(12),
    status,
  });
  // Newest first, the order that the daily job keeps by adding to the front.
  return [payment(8, 12_325, "SUCCESS"), payment(38, 12_325, "SUCCESS"), payment(69, 9_870.25, "FAILED")];
});

/** Pays the card bills that are due today and have a standing instruction, up to the customer's maximum. */
daily(() => {
  for (const { creditCard, customerName, accountId, status, standingInstruction, ...order } of registrations) {
    const { validFrom = "", validTo = "", maximumAmount } = order;
    // Both ends of the period are included, so a registration valid to today is still paid today.
    // The strings compare correctly because they are cut to year, month and day. A missing
    // `validTo` becomes an empty string, which sorts before any date, so such an entry is skipped.
    if (status !== "ACTIVE" || !standingInstruction || validFrom.slice(0, 10) > today() || validTo.slice(0, 10) < today()) continue;
    const card = findOrRefuse(creditCards, creditCard.value, "creditCard");
    const { totalAmountDue, paymentDueDate } = duesOf(card);
    // Pays the smaller of bill and maximum: with a maximum of 30,000, a bill of 12,325 is paid in
    // full, while one of 40,000 would leave 10,000 due. The maximum is there because
    // `checkRegistration` refuses a standing instruction without one.
    const amount = { ...totalAmountDue, amount: Math.min(totalAmountDue.amount, maximumAmount!.amount) };
    // A bill with nothing left to pay is passed over without a record, so it doesn't show up as a
    // payment of zero.
    if (paymentDueDate.slice(0, 10) !== today() || !amount.amount) continue;
    const entry = payBill(card, findOrRefuse(accounts, accountId.value), amount);
    // A failed payment has no ledger entry to take the reference from, so it gets twelve digits of
    // its own.
    const hostReference = entry?.key.transactionReferenceNumber ?? digits(12);
    payments.unshift({ creditCard, customerName, accountId, amount, date: day(0), hostReference, status: entry ? "SUCCESS" : "FAILED" });
  }
});

/**
 * Closed registrations are left out, so they can't be changed again and don't stop the customer
 * from registering the same card anew.
 */
const ownOf = (user: User) => registrations.filter(({ partyId, status }) => partyId === user.party.id.value && status !== "CLOSED");

/**
 * Shared by the routes that create and change a registration. It returns just the fields the
 * customer may choose; ID, status and owner are up to the caller.
 */
function checkRegistration(user: User, { creditCard, accountId, standingInstruction, ...order }: Shaped<typeof registration>) {
  const card = creditCardOf(user, creditCard.value);
  // Called for its checks alone: the result isn't used.
  accountOf(user, accountId.value, "CSA", card.cardCurrency);
  const { validFrom = "", validTo = "", maximumAmount } = order;
  // A period of a single day passes, since both dates may be equal. If `validTo` is missing, the
  // comparison with an empty string fails, and the request is refused.
  if (standingInstruction && !(validFrom && validFrom <= validTo && (maximumAmount?.amount ?? 0) > 0))
    refuse("PERN_CCR_0001", "A standing instruction needs a period and a maximum amount.");
  // Without a standing instruction, a period or maximum that was sent along is dropped: spreading
  // `false` adds no fields.
  return { creditCard: card.creditCard, accountId, standingInstruction, ...(standingInstruction && order) };
}

/**
 * Filters for the staff's lists by date of registration. Both limits are inclusive, and cutting to
 * ten characters keeps the time of day from mattering.
 */
const inTime = {
  fromDate: ({ registrationDate }: Registration, from: string) => registrationDate.slice(0, 10) >= from.slice(0, 10),
  toDate: ({ registrationDate }: Registration, to: string) => registrationDate.slice(0, 10) <= to.slice(0, 10),
};

const prepaidCards = stored(() => [
  {
    card: { value: "PPC412001", displayValue: "6070 12XX XXXX 0041" },
    partyId: "000412",
    cardStatus: "Active",
    cardHolderName: "ASHA VERMA",
    emailId: "asha.verma@example.com",
    totalCashLimit: inr(10_000),
    totalCreditLimit: inr(50_000),
    availableBalance: inr(8_214.6),
  },
]);

/** A card with a credit balance: a merchant has refunded a purchase. */
seed(() => {
  // A negative amount lowers what is owed on the card.
  bookOnCard(creditCards.find(({ cardStatus }) => cardStatus === "IAT")!, -1_250.4, "Refund, Furniture House", day(-6));
});

/** Pays a card's credit balance to the customer's first active account in the card's currency. */
fulfil("REFUND_CARD_BALANCE", ({ partyId }, { creditCardId = "" }) => {
  const card = findOrRefuse(creditCards, creditCardId, "creditCard");
  const account = accounts.find(
    ({ partyId: owner, type, status, currencyCode }) =>
      owner.value === partyId && type === "CSA" && status === "ACTIVE" && currencyCode === card.cardCurrency,
  );
  // On a card, a negative balance is the customer's money: a balance of -1,250.40 means that
  // 1,250.40 is owed to them.
  const owed = -cardBalance(card);
  // The balance is looked at again because purchases since the request may have used it up.
  // Leaving here comes before both bookings, so neither side changes alone.
  if (!account || owed <= 0) return;
  book(account, owed, "Credit card balance refunded");
  // The positive amount offsets the credit and brings the card's balance to zero.
  bookOnCard(card, owed, "Balance refunded");
});

const base = "cz/v1/creditCardRegistrations" as const;

export default [
  get(base, ({ user }) => ({ registrations: ownOf(user) })),
  task(
    "CC_N_REG",
    "Credit Card Registration",
    [
      post(base, registration, ({ user, body }) => {
        // A pending registration counts as well, so a customer can't file the same card twice
        // while waiting for staff.
        if (ownOf(user).some(({ creditCard }) => creditCard.value === body.creditCard.value))
          refuse("PERN_CCR_0002", "This card is already registered.");
        registrations.push({
          ...checkRegistration(user, body),
          registrationId: `CCR${digits(8)}`,
          partyId: user.party.id.value,
          customerName: user.party.personalDetails.fullName,
          status: "PENDING",
          registrationDate: day(0),
        });
      }),
      put(`${base}/{registrationId}`, registration, ({ user, registrationId, body }) => {
        const found = findOrRefuse(ownOf(user), registrationId, "registrationId");
        // The old period and maximum are cleared first, because `checkRegistration` leaves them
        // out when there is no standing instruction and they would otherwise survive. It runs
        // before anything is assigned, so a refusal leaves the registration as it was.
        Object.assign(found, { validFrom: undefined, validTo: undefined, maximumAmount: undefined }, checkRegistration(user, body));
      }),
      remove(`${base}/{registrationId}`, ({ user, registrationId }) => {
        // The entry is marked and not deleted, so staff still find it in their lists.
        Object.assign(findOrRefuse(ownOf(user), registrationId, "registrationId"), { status: "CLOSED", deregistrationDate: day(0) });
      }),
    ],
    {
      lists({ user, registrationId, body }) {
        // A removal has no body, so the accounts come from the stored registration whenever the
        // address names one.
        const { accountId, creditCard } = registrationId ? findOrRefuse(ownOf(user as User), registrationId, "registrationId") : body;
        return { accountId, creditAccountId: creditCard };
      },
    },
  ),

  by(
    ["ADMIN"],
    [
      get(`${base}/customers`, ({ query }) => ({ registrations: where(registrations, query, "status", inTime) })),
      get(`${base}/standingInstructions`, ({ query }) => ({
        registrations: where(
          registrations.filter(({ standingInstruction }) => standingInstruction),
          query,
          inTime,
        ),
      })),
      get(`${base}/payments`, { payments }),
      task(
        "CC_N_VAL",
        "Credit Card Validation",
        patch(`${base}/customers`, { registrationIds: listOf("text") }, ({ body }) => {
          // Every ID is looked up and checked before the first status changes. One unknown or
          // already validated registration therefore stops the whole batch.
          const found = body.registrationIds.map((id) => findOrRefuse(registrations, id, "registrationId"));
          if (found.some(({ status }) => status !== "PENDING")) refuse("PERN_CCR_0003", "One of them is already validated.");
          for (const registration of found) registration.status = "ACTIVE";
        }),
      ),
    ],
  ),

  task(
    "CC_N_RFD",
    "Credit Card Refund of Balance",
    post("cz/v1/creditCards/{creditCardId}/refund", ({ user, creditCardId }) => {
      const card = creditCardOf(user, creditCardId);
      if (cardBalance(card) >= 0) refuse("PERN_CCR_0010", "There is no balance to refund on this card.");
      // Until the first request is carried out, the balance stays negative and would pass the
      // check above, so a second request has to be stopped here.
      if (isPending("REFUND_CARD_BALANCE", card.creditCard))
        refuse("PERN_CCD_0010", "You have already requested this. The bank is working on it.");
      return { serviceID: raise(user, "REFUND_CARD_BALANCE", "CR", card.creditCard, { creditCardId: card.creditCard }) };
    }),
  ),
  task(
    "CC_N_RNW",
    "Credit Card Renewal",
    put("cz/v1/creditCards/{creditCardId}/renewal", { renew: "flag" }, ({ user, creditCardId, body }) => {
      const card = creditCardOf(user, creditCardId);
      if (card.cardStatus !== "ACT") refuse("PERN_CCD_0001", "This card isn't active.");
      card.renewal = body.renew;
    }),
  ),
  properties("dayoneconfig", {
    PRE_APPROVED_CARD_URL: "https://cards.example.com/pre-approved",
    TOLVANY_CREDITCARD_URL: "https://cards.example.net/login",
  }),
  get("cz/v1/prepaidCards", ({ user }) => ({ prepaidCards: prepaidCards.filter(({ partyId }) => partyId === user.party.id.value) })),
];

/*
 * Shows the debit cards of an account and takes requests about them. The routes for limits,
 * replacement and new cards check what is asked and file a service request, which changes no card
 * yet. The functions given to `fulfil` make the change once staff complete the request: they read
 * its text values and alter the shared `debitCards` and `dailyLimits`. What they need must
 * therefore be in the request under the same name. A permanent block and the switch for use abroad
 * take effect at once instead.
 */
import { accountOf, accounts } from "../data/accounts";
import { type DebitCard, type DebitCardType, debitCards, hotlistReasons, isBlocked, newDebitCard } from "../data/cards";
import { day, months } from "../data/dates";
import type { User } from "../data/users";
import { digits } from "../server/digits";
import { enumeration } from "../server/lookup";
import { findOrRefuse } from "../server/records";
import { refuse, say } from "../server/refusal";
import { get, post, put, task } from "../server/resource";
import { listOf } from "../server/shape";
import { type DailyLimits, dailyLimits, dailyLimitsOf, type LimitItem, limitItem, switchAbroad } from "./data/debit-card-limits";
import { delivery, placeOf } from "./data/deliveries";
import { type Asking, fulfil, inFigures, inWords, isPending, raise } from "./data/service-requests";

const applicationReasons = { NEW: "First card for this account", ADD: "Additional card", JOINT: "Card for a joint holder" };

/**
 * Goes through `accountOf` first, so that the list is limited to an account of this user and of
 * type `CSA`.
 */
const cardsOf = (user: User, accountId: string) => {
  const { id } = accountOf(user, accountId, "CSA");
  return debitCards.filter((card) => card.accountId.value === id.value);
};
/**
 * Searches the cards of this one account, so a number that belongs to another account counts as
 * not found.
 */
export const debitCardOf = (user: User, accountId: string, cardNo: string) => findOrRefuse(cardsOf(user, accountId), cardNo, "cardNo");

/** Returns a card if it isn't blocked. Refused otherwise. */
export function usable(card: DebitCard): DebitCard {
  if (isBlocked(card)) refuse("PERN_DCD_0001", "This card is blocked.");
  return card;
}

/**
 * Looks at pending requests of the same type for this card. A completed or rejected one doesn't
 * stop a new request, nor does a pending one of another type.
 */
function checkOnce(requestType: string, { cardNo }: DebitCard): void {
  if (isPending(requestType, cardNo)) refuse("PERN_DCD_0002", "You have already requested this. The bank is working on it.");
}

/**
 * Adds the account and card number to each request, because the `fulfil` functions find the card
 * by these values. Without a `status`, `raise` files the request as pending.
 */
function file(
  user: User,
  requestType: string,
  card: DebitCard,
  asked: Parameters<typeof raise>[4] = {},
  status?: Parameters<typeof raise>[5],
) {
  checkOnce(requestType, card);
  return { serviceId: raise(user, requestType, "DE", card.cardNo, { accountId: card.accountId, cardNo: card.cardNo, ...asked }, status) };
}

/** Blocks a card permanently, and records that as a service request. */
export function hotlist(user: User, card: DebitCard, reason = "", reasonDesc = "") {
  // An empty reason is allowed; a code that is given must be a known one.
  if (reason && !(reason in hotlistReasons)) refuse("PERN_DCD_0006", say`There is no reason "${reason}".`);
  // An `INACTIVE` card passes, so a temporary block can still be made permanent. There is no way
  // back: `ACTIVATE_DEBIT_CARD` changes nothing but `INACTIVE` cards.
  if (card.cardStatus === "HOTLISTED") refuse("PERN_DCD_0008", "This card is already permanently blocked.");
  card.cardStatus = "HOTLISTED";
  // Completed at once: staff have nothing to do.
  return file(user, "HOTLIST_DEBIT_CARD", card, { reason: inWords(reason, hotlistReasons), ...(reasonDesc && { reasonDesc }) }, "CO");
}

/**
 * Searches the cards of all customers, since the work on a completed request is given no user to
 * search by.
 */
const filed = (cardNo = "") => findOrRefuse(debitCards, cardNo, "cardNo");

/**
 * Adds a card with a new 16-digit number, valid for 60 months from today. `more` is spread last,
 * so it can override these dates. The account must exist, as this lookup doesn't refuse an unknown
 * one.
 */
function issue(accountId = "", more: Partial<DebitCard> = {}) {
  const account = accounts.find(({ id }) => id.value === accountId)!;
  debitCards.push(newDebitCard(account, `4000${digits(12)}`, { validFrom: day(0), expiryDate: months(60), ...more }));
}

/** Finds the customer's own card that a request is about. Refused if the data for the staff name another card. */
function askedFor(user: User, { requestType, entityTypeIdentifier: cardNo }: Asking, asked: { cardNo?: string; accountId?: string }) {
  // The card is looked up among all cards, so the next step has to prove that its account is the
  // user's. The result of `accountOf` isn't needed, just its refusal.
  const card = findOrRefuse(debitCards, cardNo, "cardNo");
  accountOf(user, card.accountId.value, "CSA");
  checkOnce(requestType, card);
  // The work done later reads the card and account from the data, not from the request's own key.
  // If the two could differ, one card would be checked and another one changed.
  if (asked.cardNo !== cardNo || asked.accountId !== card.accountId.value)
    refuse("PERN_COM_0400", "The request names another card than the one that it is about.");
  return card;
}
fulfil(
  "BLOCKED_DEBIT_CARD",
  (_, { cardNo }) => {
    const card = filed(cardNo);
    // The card may have been blocked permanently while this request was waiting. That block must
    // not be weakened to a temporary one.
    if (card.cardStatus !== "HOTLISTED") card.cardStatus = "INACTIVE";
  },
  (user, request, asked) => void usable(askedFor(user, request, asked)),
);
fulfil(
  "ACTIVATE_DEBIT_CARD",
  (_, { cardNo }) => {
    const card = filed(cardNo);
    // A card that was hotlisted in the meantime stays so.
    if (card.cardStatus === "INACTIVE") card.cardStatus = "ISSUED";
  },
  (user, request, asked) => {
    if (askedFor(user, request, asked).cardStatus !== "INACTIVE") refuse("PERN_DCD_0003", "This card can't be unblocked.");
  },
);
fulfil(
  "CHANGE_DEBIT_CARD",
  (_, { accountId, cardNo, cardType }) => {
    filed(cardNo).cardStatus = "HOTLISTED"; // the new card replaces it
    issue(accountId, { cardType: cardType as DebitCardType });
  },
  (user, request, asked) => {
    const { accountId } = usable(askedFor(user, request, asked));
    // The type arrives as plain text, and the work above casts it without a test. This check keeps
    // out unknown types, `VIRTUAL` and any type that isn't an upgrade.
    if (!higherTypes(accountId.value).includes(asked.cardType as keyof typeof types))
      refuse("PERN_DCD_0004", "This card can't be changed to that type.");
  },
);
// The new card keeps the type and holder's name of the old one but gets a new number and dates.
// The route doesn't call `usable`, so a blocked card can be replaced too.
fulfil("REPLACE_DEBIT_CARD", (_, { accountId, cardNo }) => {
  const { cardType, cardHolderName } = filed(cardNo);
  filed(cardNo).cardStatus = "HOTLISTED";
  issue(accountId, { cardType, cardHolderName });
});
// An empty name or type adds no property, which leaves the choice to `newDebitCard`. The route
// below sends neither `cardType` nor `usageType`, so its cards start without international use.
fulfil("APPLY_DEBIT_CARD", (_, { accountId, nameOnCard, cardType, usageType }) =>
  issue(accountId, {
    ...(nameOnCard && { cardHolderName: nameOnCard }),
    ...(cardType && { cardType: cardType as DebitCardType }),
    isInternationalUsage: usageType === "INT",
  }),
);
// Parses the JSON text that the limits route filed, and puts it in place of the card's whole entry
// instead of merging the two.
fulfil("UPDATE_DEBIT_CARD_LIMIT", (_, { cardNo = "", limits = "{}" }) => void dailyLimits.set(cardNo, JSON.parse(limits)));

/**
 * The order of the keys is the ranking that `higherTypes` uses, lowest first. Moving a line
 * changes which upgrades are offered.
 */
export const types: Record<Exclude<DebitCardType, "VIRTUAL">, string> = {
  SILVER: "Silver Debit Card",
  GOLD: "Gold Debit Card",
  PLATINUM: "Platinum Debit Card",
  CORAL: "Coral Debit Card",
};

/** Lists the types of card above the best one that an account has. If it has no card, these are all types. */
function higherTypes(accountId: string): (keyof typeof types)[] {
  const ranks = Object.keys(types) as (keyof typeof types)[];
  // Blocked cards don't count, so a customer whose gold card is blocked can be offered gold again.
  const own = debitCards.filter((card) => card.accountId.value === accountId && !isBlocked(card));
  // With a silver and a gold card, the ranks are 0 and 1, so the list starts at 2: platinum and
  // coral. A virtual card has rank -1 and counts like no card, which gives a start of 0. A coral
  // card leaves an empty list.
  return ranks.slice(Math.max(-1, ...own.map(({ cardType }) => ranks.indexOf(cardType as keyof typeof types))) + 1);
}

/** Refuses limits above the highest ones for the card. */
function checkLimits(card: DebitCard, wanted: DailyLimits): void {
  // The maximums come from the card's current limits, which are created here if it has none yet.
  const ceilings = dailyLimitsOf(card);
  const check = (items: LimitItem[], knownItems: LimitItem[]) => {
    for (const { limitType, amount, count } of items) {
      // Refuses a limit type that the card doesn't have. If its international list is empty, each
      // international limit is refused.
      const { maxLimitAmount } = findOrRefuse(knownItems, limitType, "limitType");
      // A new gold card has a maximum of 50,000 for `OWN_ATM`: 50,000 passes and 50,001 doesn't.
      // Zero is allowed. A row without a maximum, such as `ECOMMERCE`, has no upper bound here.
      // The negated comparison also catches a count that is `NaN`.
      if (amount.amount < 0 || amount.amount > (maxLimitAmount?.amount ?? Number.POSITIVE_INFINITY) || !(count >= 0))
        refuse("PERN_DCD_0005", "A limit is above the bank's maximum for this card.");
    }
  };
  check(wanted.debitCardLimit, ceilings.debitCardLimit);
  check(wanted.debitCardInternationalLimit, ceilings.debitCardInternationalLimit);
  // A missing total counts as 0 and passes.
  if ((wanted.totalAmountLimit?.amount ?? 0) > (ceilings.totalAmountMaxLimit?.amount ?? Number.POSITIVE_INFINITY))
    refuse("PERN_DCD_0005", "A limit is above the bank's maximum for this card.");
}

const limitTypes = {
  OWN_ATM: "own cash machines",
  REMOTE_ATM: "other cash machines",
  OWN_POS: "own points of sale",
  REMOTE_POS: "other points of sale",
  ECOMMERCE: "online",
};

/**
 * Writes one line per limit for staff to read, e.g. "At home, own cash machines: INR 25,000.00, 5
 * times a day". The total comes last, if there is one.
 */
function limitsInWords({ debitCardLimit, debitCardInternationalLimit, totalAmountLimit }: DailyLimits): string {
  const words = (place: string) => (item: LimitItem) =>
    `${place}, ${inWords(item.limitType, limitTypes).displayValue}: ${inFigures(item.amount).displayValue}, ${item.count} times a day`;
  const together = totalAmountLimit ? [`Together: ${inFigures(totalAmountLimit).displayValue}`] : [];
  return [...debitCardLimit.map(words("At home")), ...debitCardInternationalLimit.map(words("Abroad")), ...together].join("\n");
}

const base = "accounts/demandDeposit/{accountId}/debitCards" as const;
/**
 * The address for a PIN letter has the fields of a delivery address except `zipCode`.
 */
const { "zipCode?": _, ...address } = delivery.address;

export default [
  get(base, ({ user, accountId }) => ({
    debitCardDetails: cardsOf(user, accountId).map(({ cardType: _, ...card }) => card),
  })),
  get(`${base}/{cardNo}`, ({ user, accountId, cardNo }) => debitCardOf(user, accountId, cardNo)),
  get(`${base}/applicableTypes`, ({ user, accountId }) => ({
    cardTypes: higherTypes(accountOf(user, accountId, "CSA").id.value).map((code) => ({ code, description: types[code] })),
  })),
  get(`${base}/{cardNo}/limits`, ({ user, accountId, cardNo }) => {
    const { branchId, branchName } = debitCardOf(user, accountId, cardNo);
    return { accountId, branchId, branchName, ...dailyLimitsOf(debitCardOf(user, accountId, cardNo)) };
  }),
  task(
    "CH_N_DCL",
    "Debit Card Limits Update",
    put(
      `${base}/{cardNo}/limits`,
      {
        accountId: "text",
        "branchId?": "text",
        "branchName?": "text",
        debitCardLimit: listOf(limitItem),
        debitCardInternationalLimit: listOf(limitItem),
        "totalAmountLimit?": "amount",
        "totalAmountMaxLimit?": "amount",
      },
      ({ user, accountId, cardNo, body: { accountId: _, branchId, branchName, ...limits } }) => {
        // The account and branch fields are split off above, so that what is checked and filed has
        // the form of `DailyLimits`.
        const card = usable(debitCardOf(user, accountId, cardNo));
        checkLimits(card, limits);
        // The JSON is for the work that follows completion, the words are for the staff who
        // decide.
        return file(user, "UPDATE_DEBIT_CARD_LIMIT", card, {
          limits: { value: JSON.stringify(limits), displayValue: limitsInWords(limits) },
        });
      },
    ),
  ),
  task(
    "CH_N_DIU",
    "Debit Card International Usage",
    put(
      `${base}/{cardNo}/internationalusage`,
      {
        "accountId?": "id",
        "branchId?": "text",
        "branchName?": "text",
        "cardNo?": "id",
        "cardHolderName?": "text",
        "expiryDate?": "text",
        "cardStatus?": "text",
        isInternationalUsage: "flag",
      },
      ({ user, accountId, cardNo, body: { isInternationalUsage } }) => {
        // Files no request: the channels and the card's flag change immediately. The daily limits
        // stay as they are.
        switchAbroad(usable(debitCardOf(user, accountId, cardNo)), isInternationalUsage);
      },
    ),
  ),
  /** Blocks the card at once. The body only contains the code of the reason. */
  task(
    "CH_N_BDC",
    "Hotlist Debit Card",
    post(`${base}/{cardNo}/hotlist`, "text", ({ user, accountId, cardNo, body }) =>
      hotlist(user, debitCardOf(user, accountId, cardNo), body),
    ),
  ),
  task(
    "CH_N_RLDC",
    "Replace Debit Card",
    post(`${base}/{cardNo}/replace`, delivery, ({ user, accountId, cardNo, body }) =>
      file(user, "REPLACE_DEBIT_CARD", debitCardOf(user, accountId, cardNo), { deliveryLocation: placeOf(body) }),
    ),
  ),
  task(
    "CH_N_DPR",
    "Debit Card PIN Request",
    post(`${base}/{cardNo}/pin`, { ...delivery, address }, ({ user, accountId, cardNo, body }) =>
      file(user, "DEBIT_CARD_PIN", usable(debitCardOf(user, accountId, cardNo)), { deliveryLocation: placeOf(body) }),
    ),
  ),
  task(
    "CH_N_ADC",
    "New Debit Card",
    post(base, { ...delivery, name: "text", "reason?": "text" }, ({ user, accountId, body: { name, reason = "", ...place } }) => {
      const { id, status } = accountOf(user, accountId, "CSA");
      if (status !== "ACTIVE") refuse("PERN_DCD_0007", "Cards are available for active accounts only.");
      if (reason && !(reason in applicationReasons)) refuse("PERN_DCD_0006", say`There is no reason "${reason}".`);
      // There is no card yet, so the account is the subject. That's why `isPending` and `raise`
      // are called directly here, not through `file`.
      if (isPending("APPLY_DEBIT_CARD", id)) refuse("PERN_DCD_0002", "You have already requested this. The bank is working on it.");
      const application = {
        accountId: id,
        nameOnCard: name,
        reason: inWords(reason, applicationReasons),
        deliveryLocation: placeOf(place),
      };
      return { serviceId: raise(user, "APPLY_DEBIT_CARD", "DE", id, application) };
    }),
  ),
  enumeration("debitCardApplicationReason", applicationReasons),
];

/*
 * Shows customers their credit cards and takes their requests to change them. A change usually
 * needs two steps: a route checks the card and files a request through `fileRequest`, and the
 * `fulfil` handler for that request type later edits the card in the shared `creditCards` list.
 * Blocking a card and switching international usage take effect in the route itself. Handlers that
 * alter limits or add a card finish with `reckonLimits`, because cards with the same `billId` draw
 * on one bill.
 */
import { type CreditCard, creditCards, hotlistReasons, newCreditCard } from "../data/cards";
import { parties } from "../data/parties";
import type { User } from "../data/users";
import { digits } from "../server/digits";
import { enumeration } from "../server/lookup";
import { findOrRefuse, pick } from "../server/records";
import { refuse } from "../server/refusal";
import { alsoBelow, get, own, post, put, task } from "../server/resource";
import { oneOf } from "../server/shape";
import { changeCycle, duesOf, reckonLimits } from "./data/card-ledger";
import { delivery, placeOf } from "./data/deliveries";
import { fulfil, inFigures, inWords, isPending, raise } from "./data/service-requests";

const creditCardsOf = ({ party }: User) => creditCards.filter(({ partyId }) => partyId === party.id.value);
/**
 * Searches only the user's own cards, so somebody else's card is refused just like an unknown one.
 * Routes with a card in their address rely on this call as their ownership check.
 */
export const creditCardOf = (user: User, key: string) => findOrRefuse(creditCardsOf(user), key, "creditCard");

/** The details that a card's own address returns. Add-on cards and replaced cards have no bill of their own. */
const detailsOf = (card: CreditCard) => ({
  ...pick(card, "creditCard", "isInternationalUsageAllowed", "cardOwnershipType"),
  limits: card.limits.map((limit) => pick(limit, "type", "available")),
  ...pick(card, "cardProduct", "expiryDate", "billingCycleDay", "renewal"),
  ...(card.cardType === "PRIMARY" && !card.replaced && duesOf(card)),
});

/** Files a request about a card for the bank's staff. Refused while the same request is pending. */
function fileRequest(user: User, requestType: string, { creditCard }: CreditCard, asked: Parameters<typeof raise>[4] = {}) {
  // Pending requests are looked up by type and card, so a customer can still ask for a replacement
  // while a limit change is waiting.
  if (isPending(requestType, creditCard)) refuse("PERN_CCD_0010", "You have already requested this. The bank is working on it.");
  return { serviceID: raise(user, requestType, "CR", creditCard, { creditCardId: creditCard, ...asked }) };
}

/**
 * Searches the cards of all customers, because a handler has only the key in the request.
 * Ownership was checked when the route filed it.
 */
const cardOfRequest = (creditCardId: string) => findOrRefuse(creditCards, creditCardId, "creditCard");

/** For each status: the statuses from which a card can change to it, and the type of the request that asks for it. */
const changes: Record<string, [from: CreditCard["cardStatus"][], requestType: string]> = {
  ACT: [["IAT"], "ACTIVATE_CARD"],
  HTL: [["ACT", "IAT"], "HOTLIST_CARD"],
  CLD: [["ACT", "IAT", "HTL"], "CANCEL_CARD"],
};
// `HOTLIST_CARD` needs no such handler for the status, which the status route sets itself.
fulfil("ACTIVATE_CARD", (_, { creditCardId = "" }) => {
  cardOfRequest(creditCardId).cardStatus = "ACT";
});
fulfil("CANCEL_CARD", (_, { creditCardId = "" }) => {
  const closed = cardOfRequest(creditCardId);
  // Has to come before the search below, or the card being cancelled could count as the primary
  // card that keeps the bill open.
  closed.cardStatus = "CLD";
  const together = creditCards.filter(({ billId }) => billId === closed.billId);
  // A blocked primary card doesn't keep the bill open, but its replacement does, even before
  // activation. Cancelling an add-on card beside an active primary one closes just the add-on
  // card.
  const isHeld = together.some(({ cardType, cardStatus }) => cardType === "PRIMARY" && (cardStatus === "ACT" || cardStatus === "IAT"));
  if (!isHeld) for (const card of together) card.cardStatus = "CLD"; // add-on cards end with the last primary one
});
// The closing day belongs to the bill, so the change reaches every card that shares it.
fulfil("UPDATE_BILL_CYCLE", (_, { creditCardId = "", billingCycleDay }) =>
  changeCycle(cardOfRequest(creditCardId).billId, Number(billingCycleDay)),
);
fulfil("UPDATE_CARD_LIMIT", (_, { creditCardId = "", ...totals }) => {
  if (!creditCardId) return; // requests made at a branch name no card
  const card = cardOfRequest(creditCardId);
  // A limit that the request doesn't name keeps its total. The total is replaced by a new object
  // instead of being edited, because an add-on card's `maximum` is taken from the primary card's
  // `total` object and mustn't move with it.
  for (const limit of card.limits) limit.total = { ...limit.total, amount: Number(totals[limit.type] ?? limit.total.amount) };
  reckonLimits(card);
});

/** Issues a card with the data of another one. The customer has to activate it. */
function issue(like: CreditCard, more: Partial<CreditCard>) {
  const party = Object.values(parties).find(({ id }) => id.value === like.partyId)!;
  const { creditCard, expiryDate } = newCreditCard(party, `51000000${digits(8)}`, 0);
  // The order of the spreads matters: the copy comes first, then the new card's own values, then
  // `more`, which wins over both. The deep copy keeps the two cards' limits apart; otherwise
  // `REPLACE_CARD`, which sets the old card's totals to 0, would do the same to the new card.
  // `billId` is copied too, so the new card joins the existing bill.
  const card: CreditCard = { ...structuredClone({ ...like }), creditCard, expiryDate, cardStatus: "IAT", renewal: undefined, ...more };
  creditCards.push(card);
  // Needs the card in the list already, since `reckonLimits` looks there for the cards of the
  // bill.
  reckonLimits(card);
}
fulfil("REPLACE_CARD", (_, { creditCardId }) => {
  if (!creditCardId) return; // requests made at a branch name no card
  const lost = cardOfRequest(creditCardId);
  // Must run before the totals are set to 0, because the new card copies them. With a total of
  // 100,000 and 30,000 owed, the new card ends with 70,000 available and the old one with 0.
  issue(lost, {});
  // `replaced` also makes `detailsOf` leave out the dues, so the bill shows up on the new card
  // alone.
  Object.assign(lost, { cardStatus: "HTL", replaced: true });
  for (const limit of lost.limits) limit.total = { ...limit.total, amount: 0 };
  reckonLimits(lost);
});
fulfil("CREDIT_CARD_SUPPLIMENTARY", (_, { creditCardId = "", nameOnCard = "", CR, CA = "0" }) => {
  const primary = cardOfRequest(creditCardId);
  // `map` keeps the order of the limits, which `reckonLimits` needs: credit first, cash second.
  // The primary card's present totals become the add-on card's maximums.
  const limits = primary.limits.map((limit) => {
    const total = { ...limit.total, amount: Number(limit.type === "CR" ? CR : CA) };
    return { ...limit, total, maximum: limit.total };
  });
  issue(primary, { cardType: "ADDON", cardOwnershipType: "ADDON", ownerName: nameOnCard, cardNickname: undefined, limits });
});

/**
 * These tables serve twice: as the lists of choices at the end of the routes, and to put the
 * chosen code into words when a request is filed.
 */
const activationReasons = { N: "New", D: "Deactivated" };
const cancelReasons = { RLC: "Permanent Relocation", SRC: "Unhappy with services", CHG: "Too many charges", OTH: "Other" };
const relationships = { FATHER: "Father", MOTHER: "Mother", SON: "Son", DAUGHTER: "Daughter", SPOUSE: "Spouse" };

/** Descriptions of the reason codes, by the field that contains them. The other fields contain the customer's own words. */
const meanings: Record<string, Record<string, string>> = {
  activateReason: activationReasons,
  hotlistReason: hotlistReasons,
  cancelReason: cancelReasons,
};

/** The days of the month on which a statement can be closed. */
const cycleDays = Object.fromEntries(["5", "10", "15", "20", "25"].map((day) => [day, day]));

const base = "accounts/cards/credit/{creditCardId}" as const;

export default [
  alsoBelow("cz/v1", [
    get("accounts/cards/credit", ({ user }) => ({
      creditcards: creditCardsOf(user).map((card) =>
        pick(card, "creditCard", "cardType", "cardStatus", "cardNickname", "ownerName", "cardCurrency"),
      ),
      associatedParty: user.party.id.value,
    })),
  ]),
  get(base, ({ user, creditCardId }) => ({
    creditCard: detailsOf(creditCardOf(user, creditCardId)),
    associatedParty: user.party.id.value,
  })),
  get(`${base}/limit`, ({ user, creditCardId }) => ({
    limitDTO: creditCardOf(user, creditCardId).limits.map((limit) => pick(limit, "type", "total", "available")),
  })),

  task(
    "CC_N_ULM",
    "Credit Card Limit Update",
    put(`${base}/limit`, { "CR?": "amount", "CA?": "amount" }, ({ user, creditCardId, body }) => {
      const card = creditCardOf(user, creditCardId);
      if (card.cardStatus !== "ACT") refuse("PERN_CCD_0001", "This card isn't active.");
      for (const { type, maximum } of card.limits)
        if ((body[type]?.amount ?? 0) > maximum.amount) refuse("PERN_CCD_0011", "The new limit is above the bank's maximum for this card.");
      // A limit missing from the body counts with its present total. With a cash limit of 30,000,
      // lowering only the credit limit to 20,000 is therefore refused.
      const [credit, cash] = card.limits.map(({ type, total }) => (body[type] ?? total).amount);
      if (cash! > credit!) refuse("PERN_CCD_0017", "The cash limit can't be more than the credit limit.");
      // Only the limits that were sent go into the request. The card keeps its old ones until the
      // request is fulfilled.
      return fileRequest(
        user,
        "UPDATE_CARD_LIMIT",
        card,
        Object.fromEntries(Object.entries(body).flatMap(([type, limit]) => (limit ? [[type, inFigures(limit)]] : []))),
      );
    }),
  ),
  task(
    "CC_N_CST",
    "Credit Card Status Change",
    put(
      `${base}/status`,
      {
        statusType: oneOf("ACT", "HTL", "CLD"),
        statusUpdateReason: {
          "activateReason?": "text",
          "hotlistReason?": "text",
          "cancelReason?": "text",
          "reasonDesc?": "text",
          "comment?": "text",
        },
      },
      ({ user, creditCardId, body: { statusType, statusUpdateReason } }) => {
        const card = creditCardOf(user, creditCardId);
        const [from, requestType] = changes[statusType]!;
        // No entry in `changes` starts from `CLD`, so a cancelled card can't leave that status
        // here. A blocked card can only be cancelled, not activated.
        if (!from.includes(card.cardStatus)) refuse("PERN_CCD_0012", "The card's current status doesn't allow this.");
        const reasons = Object.entries(statusUpdateReason).map(([kind, reason]) => [kind, inWords(reason, meanings[kind] ?? {})]);
        // Comes before the status change below, so a refused duplicate request leaves the card as
        // it is.
        const answer = fileRequest(user, requestType, card, Object.fromEntries(reasons));
        if (statusType === "HTL") card.cardStatus = "HTL"; // blocked at once, before staff work on the request
        return answer;
      },
    ),
  ),
  task(
    "CC_N_RPL",
    "Replace Credit Card",
    post(`${base}/replace`, delivery, ({ user, creditCardId, body }) => {
      const card = creditCardOf(user, creditCardId);
      if (card.cardStatus === "CLD") refuse("PERN_CCD_0013", "A cancelled card can't be replaced.");
      return fileRequest(user, "REPLACE_CARD", card, { deliveryLocation: placeOf(body) });
    }),
  ),
  task(
    "CC_N_SCR",
    "Add-On Card",
    post(
      `${base}/supplementary`,
      {
        relationship: oneOf("FATHER", "MOTHER", "SON", "DAUGHTER", "SPOUSE"),
        nameOnCard: "text",
        creditLimit: "amount",
        "cashLimit?": "amount",
        ...delivery,
      },
      ({ user, creditCardId, body: { relationship, nameOnCard, creditLimit, cashLimit, ...place } }) => {
        const card = creditCardOf(user, creditCardId);
        if (card.cardType !== "PRIMARY" || card.cardStatus !== "ACT")
          refuse("PERN_CCD_0014", "Add-on cards are available for active primary cards only.");
        // Keyed by limit type to match `card.limits`. The comparison uses totals, not what is
        // available, so money already spent doesn't reduce what an add-on card may get. Without a
        // cash limit, 0 is checked here, and the handler also falls back to "0".
        const wanted = { CR: creditLimit.amount, CA: cashLimit?.amount ?? 0 };
        if (card.limits.some(({ type, total }) => wanted[type] > total.amount))
          refuse("PERN_CCD_0015", "An add-on card's limits can't exceed the primary card's.");
        if (wanted.CA > wanted.CR) refuse("PERN_CCD_0017", "The cash limit can't be more than the credit limit.");
        return fileRequest(user, "CREDIT_CARD_SUPPLIMENTARY", card, {
          relationship: inWords(relationship, relationships),
          nameOnCard,
          CR: inFigures(creditLimit),
          ...(cashLimit && { CA: inFigures(cashLimit) }),
          deliveryLocation: placeOf(place),
        });
      },
    ),
  ),
  task(
    "CC_N_PIN",
    "Credit Card PIN Request",
    put(`${base}/credentials`, delivery, ({ user, creditCardId, body }) => {
      const card = creditCardOf(user, creditCardId);
      if (card.cardStatus !== "ACT") refuse("PERN_CCD_0001", "This card isn't active.");
      return fileRequest(user, "CREDIT_CARD_SET_CREDENTIAL", card, { deliveryLocation: placeOf(body) });
    }),
  ),
  task(
    "CC_N_CBC",
    "Credit Card Billing Cycle",
    put(`${base}/billcycle`, { billingCycleDay: "number", "reason?": "text" }, ({ user, creditCardId, body: { billingCycleDay } }) => {
      const card = creditCardOf(user, creditCardId);
      // `in` turns the number into a key, so 15 finds "15" and passes, while 12 is refused.
      if (!(billingCycleDay in cycleDays)) refuse("PERN_CCD_0016", "Statements can't be issued on this day.");
      return fileRequest(user, "UPDATE_BILL_CYCLE", card, { billingCycleDay });
    }),
  ),
  task(
    "CC_N_CIU",
    "Credit Card International Usage",
    put(
      `${base}/internationalusage`,
      { creditCard: "text", isInternationalUsageAllowed: "flag" },
      ({ user, creditCardId, body: { creditCard, isInternationalUsageAllowed } }) => {
        const card = creditCardOf(user, creditCardId);
        if (creditCard !== creditCardId) refuse("PERN_COM_0400", "The body names another card than the address.");
        if (card.cardStatus !== "ACT") refuse("PERN_CCD_0001", "This card isn't active.");
        // Takes effect at once, without a request to the bank's staff.
        card.isInternationalUsageAllowed = isInternationalUsageAllowed;
      },
    ),
  ),

  get(`${base}/rewardPoints`, ({ user, creditCardId }) => {
    // Called only for its refusal when the card isn't the user's. The answer is the same for every
    // card.
    creditCardOf(user, creditCardId);
    return { location: "https://rewards.example.com/points" };
  }),
  own(
    post("accounts/cards/credit/rewardPoints", ({ user }) => {
      if (!creditCardsOf(user).length) refuse("PERN_CCD_0020", "You have no credit card.");
    }),
  ),

  enumeration("billcycles", cycleDays),
  enumeration("relationshipType", relationships),
  enumeration("cardActivationReasons", activationReasons),
  enumeration("cardHotlistReasons", hotlistReasons),
  enumeration("cardCancelReasons", cancelReasons),
];

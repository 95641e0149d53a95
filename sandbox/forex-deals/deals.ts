/*
 * Books forex deals in two steps: a user requests an offer with a fixed rate, then turns it into a
 * deal before its cut-off. The settings of currency pairs, which administrators edit, decide
 * whether a pair can be offered and how long its rate holds. Offers stay in their own list, and
 * booking copies their terms into the shared deals, where dealFor and drawOn use them for
 * payments. Amount, period and pair are checked only when the offer is made, so booking relies on
 * the stored offer.
 */
import { rounded } from "@/base-models/money";
import type { DealOffer, ForexPair } from "@/records/forex-deals";
import { accounts } from "../data/accounts";
import { inr } from "../data/amounts";
import { day } from "../data/dates";
import { rateOf, rates } from "../data/forex";
import { pay } from "../data/ledger";
import { preferencesOf } from "../data/party-preferences";
import type { User } from "../data/users";
import { now, today } from "../server/clock";
import { digits } from "../server/digits";
import { properties } from "../server/lookup";
import { where } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, get, post, put, remove, task } from "../server/resource";
import { listOf, oneOf } from "../server/shape";
import { stored } from "../server/state";
import { deals, statusOf } from "./data/deals";

/**
 * Each pair may occur only once, because settingOf takes the first match. Offers are refused
 * unless the status is "A". The window is how long an offered rate holds: 5 minutes and 30 seconds
 * for EUR-INR make 330 seconds.
 */
const settings = stored((): ForexPair[] => [
  { currency1: "USD", currency2: "INR", status: "A", refreshWindow: { active: true, minutes: 30, seconds: 0 } },
  { currency1: "EUR", currency2: "INR", status: "A", refreshWindow: { active: true, minutes: 5, seconds: 30 } },
  { currency1: "GBP", currency2: "INR", status: "I", refreshWindow: { active: false, minutes: 0, seconds: 0 } },
]);

const takes = {
  forexDealMaintenanceList: listOf({
    currency1: "text",
    currency2: "text",
    status: oneOf("A", "I"),
    refreshWindow: { active: "flag", minutes: "number", seconds: "number" },
  }),
} as const;

type Pair = Pick<ForexPair, "currency1" | "currency2">;
/**
 * The direction counts: USD-INR and INR-USD are different pairs.
 */
const isPair = (one: Pair) => (other: Pair) => one.currency1 === other.currency1 && one.currency2 === other.currency2;

function check({ refreshWindow: { active, minutes, seconds } }: ForexPair): void {
  // Both counts must be whole numbers from 0 to 59 and can't both be 0: 0 and 30 pass, 60 and 0
  // don't.
  const isPeriod = [minutes, seconds].every((count) => Number.isInteger(count) && count >= 0 && count < 60) && minutes + seconds > 0;
  // An inactive window may hold anything, such as the zeros of GBP-INR, since offers then last
  // until the end of the day instead.
  if (active && !isPeriod) refuse("PERN_FXD_0001", "Rates can't be fixed for this period.");
}

/** Addresses of currency pairs. While a request for a pair awaits approval, no other one can be sent for it. */
const aboutPairs = (pairs: Pair[]) =>
  pairs.map(({ currency1, currency2 }) => `v1/forexDeals/configurations?currency1=${currency1}&currency2=${currency2}`);

/**
 * Edit and delete rely on getting the stored element itself rather than a copy: one changes it in
 * place, the other looks up its index.
 */
const settingOf = (pair: Pair) =>
  settings.find(isPair(pair)) ?? refuse("PERN_FXD_0002", say`${pair.currency1}-${pair.currency2} isn't set up.`, 404);

interface Offer extends DealOffer {
  /**
   * The owner of the offer. offerOf matches on it, and toAnswer leaves it out.
   */
  partyId: string;
  /** True if the offer has become a deal. Users who open that deal's request later can still read the terms. */
  taken?: true;
}

const offers = stored((): Offer[] => []);

/** A spot deal is settled after two days. */
const spotDays = 2;
const longest = 365;

/**
 * Runs both for the offer and for the booking, so a company that loses this preference in between
 * can't book an offer it still has.
 */
function checkParty(user: User): void {
  if (!preferencesOf(user.party.id.value)?.forexDealCreation) refuse("PERN_FXD_0003", "Your company can't book forex deals.", 403);
}

/** The account by which a company's deals are settled: its first one in the currency that it pays with. */
const settling = ({ party }: User, currency: string) =>
  accounts.find(
    ({ type, status, partyId, currencyCode }) =>
      type === "CSA" && status === "ACTIVE" && partyId.value === party.id.value && currencyCode === currency,
  ) ?? refuse("PERN_FXD_0014", say`Your company has no account in ${currency}.`);

const noOffer = () => refuse("PERN_FXD_0004", "There is no such offer.", 404);
/**
 * An offer of another company gets the same 404 as an unknown id, so the answer doesn't tell that
 * it exists.
 */
const offerOf = (user: User, id: string): Offer =>
  offers.find(({ offerId, partyId }) => offerId === id && partyId === user.party.id.value) ?? noOffer();

const toAnswer = ({ partyId, taken, ...offer }: Offer) => ({ offer });

export default [
  properties("dayoneconfig", { FOREX_DEAL_TIMER: "Y" }),
  get("forexDeals/configurations", { forexDealMaintenanceList: settings }),
  by(
    ["ADMIN"],
    [
      task(
        "FX_M_CDS",
        "Add Forex Deal Settings",
        post("forexDeals/configurations", takes, ({ body: { forexDealMaintenanceList: sent } }) => {
          if (!sent.length) refuse("PERN_FXD_0005", "There is no pair to add.");
          for (const pair of sent) {
            // Offers look up the rate of currency1 later, so a currency without one must not get
            // into the settings.
            if (!(pair.currency1 in rates) || pair.currency2 !== "INR")
              refuse("PERN_FXD_0006", "The bank doesn't trade this currency pair.");
            // Each pair is stored before the next one is checked, so this also refuses a pair that
            // is sent twice in one request.
            if (settings.some(isPair(pair))) refuse("PERN_FXD_0007", say`${pair.currency1}-${pair.currency2} is already set up.`);
            check(pair);
            settings.push(pair);
          }
        }),
      ),
      task(
        "FX_M_UDS",
        "Edit Forex Deal Settings",
        put("forexDeals/configurations", takes, ({ body: { forexDealMaintenanceList: sent } }) => {
          for (const pair of sent) {
            check(pair);
            // The pair was found by its two currencies, so these stay as they are and only the
            // status and the window can change.
            Object.assign(settingOf(pair), pair);
          }
        }),
        { single: ({ body }) => aboutPairs(body.forexDealMaintenanceList) },
      ),
      task(
        "FX_M_DDS",
        "Delete Forex Deal Settings",
        remove("forexDeals/configurations?currency1={currency1}&currency2={currency2}", (pair) => {
          // settingOf refuses an unknown pair first. Otherwise indexOf would give -1, and splice
          // would remove the last setting.
          settings.splice(settings.indexOf(settingOf(pair)), 1);
        }),
        { single: true },
      ),
    ],
  ),

  get("forexDeals", ({ user, query }) => ({
    forexDeals: where(
      deals.filter(({ partyId }) => partyId === user.party.id.value).map((deal) => ({ ...deal, status: statusOf(deal) })),
      query,
      "dealNumber~",
      "status",
    ),
  })),
  /** Offers a rate that is valid until the cut-off. Nothing is booked yet. */
  post(
    "forexDeals/offers",
    {
      currency1: "text",
      currency2: "text",
      rateType: oneOf("B", "S"),
      dealPatternType: oneOf("S", "F"),
      amount: "number",
      "validity?": "number",
    },
    ({ user, body: { amount, validity = 0, ...body } }) => {
      checkParty(user);
      const { status, refreshWindow } = settingOf(body);
      if (status !== "A") refuse("PERN_FXD_0008", "Deals in this currency pair aren't available right now.");
      if (amount <= 0) refuse("PERN_FXD_0009", "Please enter an Amount");
      // For "S" the validity sent is ignored. For "F" a missing one counts as 0, which the next
      // check refuses.
      const days = body.dealPatternType === "S" ? spotDays : validity;
      if (!Number.isInteger(days) || days < 1 || days > longest)
        refuse("PERN_FXD_0010", say`A deal can be valid for up to ${longest} days.`);
      // The names take the bank's side: a user who buys pays sellRate, and one who sells gets
      // buyRate. The markup below is 2% a year for the days after spot. For 30 days that is 0.02 *
      // 28 / 365, so a purchase costs about 1.0015 times the rate and a sale brings 0.9985 times;
      // at 2 days the rate is unchanged.
      const { buyRate, sellRate } = rateOf(body.currency1);
      // Written in the same UTC format as the end-of-day cut-off below, because booking compares
      // the cut-off with the current time as text.
      const end = new Date(now().getTime() + (refreshWindow.minutes * 60 + refreshWindow.seconds) * 1000).toISOString();
      // The later the deal is settled, the more a purchase costs, and the less a sale brings.
      const markup = 1 + ((body.rateType === "B" ? 1 : -1) * 0.02 * (days - spotDays)) / 365;
      // settling refuses while this object is being built if the company has no account in
      // currency2, so such an offer is never stored.
      const offer: Offer = {
        ...body,
        offerId: digits(10),
        partyId: user.party.id.value,
        validity: days,
        amount: { amount: rounded(amount, body.currency1), currency: body.currency1 },
        exchangeRate: Number(((body.rateType === "B" ? sellRate : buyRate) * Math.max(markup, 0.9)).toFixed(4)),
        cutOff: refreshWindow.active ? end : `${today()}T23:59:59.000Z`,
        convenienceCharges: inr(500),
        settlementAccount: settling(user, body.currency2).id,
      };
      offers.push(offer);
      return toAnswer(offer);
    },
  ),
  get("forexDeals/offers/{offerId}", ({ user, offerId }) => toAnswer(offerOf(user, offerId))),
  task(
    "FX_F_CFD",
    "Initiate Forex Deal",
    post("forexDeals", { offerId: "text" }, ({ user, body }) => {
      checkParty(user);
      const offer = offerOf(user, body.offerId);
      // A used offer is answered like a missing one, which keeps it from being booked twice.
      // Reading it by its id still works.
      if (offer.taken) noOffer();
      if (now().toISOString() > offer.cutOff) refuse("PERN_FXD_0011", "Transaction has timed out, please initiate again.");
      // Takes out what a deal doesn't keep or stores under another name. As kept is copied before
      // taken is set, the flag doesn't end up in the deal.
      const { offerId, cutOff, convenienceCharges, amount, ...kept } = offer;
      const dealNumber = `FXD${digits(7)}`;
      // The account is looked up again here. If there is none by now, the refusal comes before the
      // offer is marked as taken and before a deal is added.
      pay(settling(user, offer.currency2), convenienceCharges, `Charges for deal ${dealNumber}`);
      offer.taken = true;
      const utilizedAmount = { amount: 0, currency: amount.currency };
      const expiryDate = day(offer.validity).slice(0, 10);
      // The deal starts as "A" with nothing used, the state in which dealFor can accept it for
      // payments if it is a purchase.
      deals.push({ ...kept, dealNumber, bookingDate: today(), expiryDate, bookedAmount: amount, utilizedAmount, status: "A" });
      return { dealNumber, hostReference: `HS${digits(10)}` };
    }),
    {
      single: "v1/forexDeals?offerId={offerId}",
      lists: ({ user, body }) => ({ amount: offerOf(user, body.offerId).amount }),
    },
  ),
];

/*
 * Builds the view model for redeeming fund holdings on top of the shared `orderTrain`. A search
 * fills `found`, a picked holding goes into the cart as an order, and `held` reads that holding
 * together with its scheme. `submit` combines the cart's order with these details in `entryOf`,
 * which derives the rows to display and the body for the bank, and hands the result to `place`. A
 * redemption that the bank already has comes in as `RedemptionToChange` and is turned back into an
 * order by `orderOf`.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { rounded } from "@/base-models/money";
import type { Amount, Identifier } from "@/base-models/values";
import type { Row } from "@/framework/elements/api/display/rows";
import { type ComponentParams, viewModel } from "@/framework/screen";
import {
  type FundHolding,
  fetchFundHoldings,
  fetchFundScheme,
  type InvestmentScheme,
  investmentAccountLabel,
} from "@/records/mutual-funds";
import type { SchemeSearch } from "../held-scheme-fields";
import type { OrderEntry } from "../orders/cart";
import { fetchHolding } from "../orders/model";
import { nls as shared } from "../orders/order.texts";
import { noTime, type Timed, timedBy, timingOf, timingRows } from "../orders/timing";
import { orderTrain, type TrainParams } from "../orders/train";
import { nls } from "./texts";

export type RedeemType = keyof typeof nls.kinds;

/**
 * The order as the form edits it. If both `units` and `amount` are set, `amount` decides the
 * order's value, see `amountOf`.
 */
interface RedeemOrder extends Timed {
  investmentAccount: string;
  holdingId: string;
  /**
   * True if the fund is held in several folios, and the bank doesn't return which of them the order sells. `holdingId` is then only one of
   * them.
   */
  folioUntold?: boolean;
  redeemType: RedeemType;
  /**
   * Null means that no number was entered. `amountOf` then counts 0 units, unless the order has an
   * amount.
   */
  units: number | null;
  amount: number | null;
  accepted: string;
}

/**
 * A function rather than a constant, so that each order starts with an object of its own and
 * editing one can't change the defaults.
 */
const blank = (): RedeemOrder => ({
  investmentAccount: "",
  holdingId: "",
  redeemType: "UN",
  units: null,
  amount: null,
  accepted: "",
  ...noTime(),
});

/** A redemption, as returned by the bank. */
export interface PlacedRedemption extends Partial<Timed> {
  investmentAccountNumber: Identifier;
  accountHoldingId: string;
  /**
   * The intersection with `{}` keeps "SWP" as a suggestion in editors, while other strings are
   * still accepted.
   */
  instructionTypeCode: "SWP" | (string & {});
  txnUnits?: number;
  txnAmount?: Amount;
}

export type RedemptionToChange = PlacedRedemption & Pick<RedeemOrder, "folioUntold">;

/**
 * Turns a placed redemption back into a form order. The type code decides for "SWP"; otherwise a
 * number of units other than 0 means "UN", and anything else "AMT". With `txnUnits` 120 and no
 * amount, the result is "UN", 120 units and a null amount. "AUN" is not restored: such an order
 * comes back with its number of units. The blank order is spread first, so that the placed values
 * replace its defaults.
 */
const orderOf = ({ txnUnits, txnAmount, ...placed }: RedemptionToChange): RedeemOrder => ({
  ...blank(),
  ...timedBy(placed),
  investmentAccount: placed.investmentAccountNumber.value!,
  holdingId: placed.accountHoldingId,
  folioUntold: placed.folioUntold,
  redeemType: placed.instructionTypeCode === "SWP" ? "SWP" : txnUnits ? "UN" : "AMT",
  units: txnUnits ?? null,
  amount: txnAmount?.amount ?? null,
});

/** Returns the amount of an order. If units are sold, it's their value at today's price. */
const amountOf = ({ amount, units }: RedeemOrder, { nav }: InvestmentScheme): Amount => ({
  amount: amount ?? rounded((units ?? 0) * nav.amount, nav.currency),
  currency: nav.currency,
});

/** A holding, with the details of its scheme. */
interface Held {
  holding: FundHolding;
  scheme: InvestmentScheme;
}

/**
 * The two requests can't run in parallel, because the scheme's code is known only from the
 * holding. If either fails, the whole reading fails.
 */
async function fetchHeld(investmentAccount: string, holdingId: string): Promise<Held> {
  const holding = await fetchHolding(investmentAccount, holdingId);
  return { holding, scheme: await fetchFundScheme(holding.scheme.schemeCode) };
}

const searchHoldings = ({ investmentAccount, fundHouseCode, schemeCode }: SchemeSearch): Promise<readonly FundHolding[]> =>
  fetchFundHoldings(investmentAccount, { fundHouseCode, schemeCode });

/**
 * Members that are used through `this` but not defined below, such as `cart`, `place` and
 * `unitsFor`, come from the spread `orderTrain`.
 */
export const redeemTrain = (given: ComponentParams<TrainParams<RedeemOrder, RedemptionToChange>>) =>
  viewModel({
    ...orderTrain(given, {
      blank,
      orderOf,
      review: "redeem-funds-review",
      // Opened with both a holding and its account, the screen starts with that order already
      // picked. One without the other isn't enough, as `fetchHolding` needs both.
      begin(cart) {
        const { holdingId, investmentAccount, instructionTypeCode } = given.params;
        if (holdingId && investmentAccount)
          cart.pick({ investmentAccount: investmentAccount.value!, holdingId, redeemType: instructionTypeCode === "SWP" ? "SWP" : "UN" });
      },
    }),
    /** The search for holdings and its results. They're kept for users who return to choose another holding. */
    criteria: observable<SchemeSearch>({ investmentAccount: "", fundHouseCode: "", schemeCode: "" }),
    found: reading(searchHoldings),
    held: reading(fetchHeld),
    // Empty until the accounts are loaded, and also if the customer has none.
    get firstAccount(): string {
      return this.accounts.value?.[0]?.accountId.value ?? "";
    },

    /** Lists the holdings of the chosen account or, if there is none, of the first one. */
    list() {
      // Fills in an account only where none is chosen, so a choice made earlier survives. The
      // value is stored in the criteria, not just used for this search.
      this.criteria.investmentAccount ||= this.firstAccount;
      // Passes a plain copy, so that later edits of the form don't reach into a search that has
      // already begun.
      this.found.read({ ...this.criteria });
    },
    pick(investmentAccount: string, holdingId: string, redeemType: RedeemType) {
      this.cart.pick({ investmentAccount, holdingId, redeemType });
    },
    /** Returns how many units can be sold. Infinity if the order's folio isn't known: the bank checks the number. */
    availableUnits(investmentAccount: string, holding: FundHolding): number {
      // The third argument of `unitsFor` is the number of units in the order being changed. An
      // amount is converted at the current price: 5,000 at a price of 25 gives 200 units. An "SWP"
      // order counts as 0, and so does a new order, because the blank one has neither units nor
      // amount.
      const { units, amount, redeemType, folioUntold } = this.placed?.order ?? blank();
      if (folioUntold) return Number.POSITIVE_INFINITY;
      return this.unitsFor(
        investmentAccount,
        holding,
        redeemType === "SWP" ? 0 : (units ?? (amount ? amount / holding.scheme.nav.amount : 0)),
      );
    },
    rowsOf(order: RedeemOrder, { holding, scheme }: Held): (Row | false)[] {
      // May find no account; the row then has no value.
      const account = this.accountOf(order);
      return [
        { label: shared.schemeName, value: scheme.schemeName, main: true },
        { label: nls.redeemBy, value: nls.kinds[order.redeemType] },
        { label: nls.units, value: order.units, main: true },
        { label: shared.orderAmount, value: amountOf(order, scheme), main: true },
        { label: shared.investmentAccount, value: account && investmentAccountLabel(account) },
        {
          label: shared.fundHouse,
          value: this.houseName(holding.fundHouseCode),
        },
        { label: shared.folio, value: order.folioUntold ? undefined : holding.folioNumber },
        ...timingRows(order, order.redeemType === "SWP", nls.redemptions),
      ];
    },
    // Builds the cart entry for an order. An order by amount takes the equivalent in units: 1,000
    // at a price of 40 takes 25. Without an entered amount the value depends on today's price, so
    // it's marked as provisional. For "AUN", `all` builds the entry again once the number of units
    // is given, which also updates the amount, rows and body.
    entryOf(order: RedeemOrder, held: Held): OrderEntry<RedeemOrder> {
      const { holding, scheme } = held;
      const { currency, amount: price } = scheme.nav;
      const amount = amountOf(order, scheme);
      // An order in parts has no `takes`, so its entry claims no units of the holding. The flag
      // also selects the type code and the timing that are sent.
      const inParts = order.redeemType === "SWP";
      return {
        order,
        investmentAccount: order.investmentAccount,
        names: [scheme.schemeName],
        folio: holding.folioNumber,
        amount,
        provisional: order.amount == null,
        takes: inParts
          ? undefined
          : {
              holding: `${order.investmentAccount} ${order.holdingId}`,
              units: order.units ?? amount.amount / price,
              least: scheme.minimumUnits,
              all: order.redeemType === "AUN" ? (units) => this.entryOf({ ...order, units }, held) : undefined,
            },
        rows: this.rowsOf(order, held),
        body: {
          investmentAccountNumber: this.accountIdOf(order),
          accountHoldingId: this.placed ? undefined : order.holdingId, // the bank already knows the holding of an existing order
          fundHouseCode: holding.fundHouseCode,
          instructionTypeCode: inParts ? "SWP" : "ONE_TIME",
          txnUnits: order.units ?? undefined,
          txnAmount: order.amount == null ? undefined : { amount: order.amount, currency },
          ...timingOf(order, inParts),
        },
      };
    },
    // Copies the order, so that the entry doesn't change when the cart's order is edited or
    // replaced. The callback describes another order with the holding and scheme already read
    // here, without a new request.
    submit(held: Held, andAnother: boolean) {
      this.place(this.entryOf({ ...this.cart.order }, held), andAnother, (other) => this.rowsOf(other, held));
    },
  });

export type RedeemViewModel = ReturnType<typeof redeemTrain>;

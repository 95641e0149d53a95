import { reading } from "@/base-models/calls/reading";
import type { Identifier } from "@/base-models/values";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import type { ComponentParams } from "@/framework/screen";
import {
  type FundHolding,
  fetchFundHouses,
  fetchFundSettings,
  fetchInvestmentAccounts,
  type InvestmentAccount,
} from "@/records/mutual-funds";
import type { HeldScheme } from "../held-scheme";
import { OrderCart, type OrderEntry } from "./cart";
import type { PlacedOrder } from "./model";
import { nls } from "./order.texts";
import { freeUnits } from "./units";

/** The parameters of the screens for orders. */
export interface TrainParams<Order extends object, Placed> extends Partial<HeldScheme> {
  /** An order that was placed before and is to be changed. */
  change?: PlacedOrder & { order: Placed };
  /** Orders that the bank has refused. */
  refused?: readonly OrderEntry<Order>[];
}

interface Kind<Order extends object, Placed> {
  blank: () => Order;
  /** Returns an order that was placed before, as the form needs it. */
  orderOf: (placed: Placed) => Order;
  editable?: (order: Order) => Order;
  review: "purchase-order-review" | "redeem-funds-review" | "switch-funds-review";
  /** Starts with the scheme or holding that the screen was opened for. */
  begin: (cart: OrderCart<Order>) => void;
}

/** The view model that purchases, redemptions and switches have in common: the cart, the data for the forms, and the way to the review. */
export const orderTrain = <Order extends { investmentAccount: string }, Placed>(
  { params: { change, refused }, dashboard }: ComponentParams<TrainParams<Order, Placed>>,
  { blank, orderOf, editable, review, begin }: Kind<Order, Placed>,
) => ({
  cart: new OrderCart(blank, editable),
  accounts: reading(fetchInvestmentAccounts),
  houses: reading(fetchFundHouses),
  settings: reading(fetchFundSettings),
  placed: change && { ...change, order: orderOf(change.order) },
  begun: false,

  opened() {
    dashboard.beforeBack = () => (this.cart.entries.length ? nls.back : undefined);
    if (this.begun) return;
    this.begun = true;
    if (this.cart.takeUp(this.placed?.order, refused)) return;
    begin(this.cart);
    this.cart.given = this.cart.stop === "details";
  },
  accountOf({ investmentAccount }: Order): InvestmentAccount | undefined {
    return this.accounts.value?.find(({ accountId }) => accountId.value === investmentAccount);
  },
  /**
   * Returns the identifier of the order's account, even if the account is no longer listed: the bank decides whether the order is still
   * allowed.
   */
  accountIdOf(order: Order): Identifier {
    const { investmentAccount: value } = order;
    return this.accountOf(order)?.accountId ?? { value, displayValue: value };
  },
  houseName(code: string): string | undefined {
    return this.houses.value?.find(({ fundHouseCode }) => fundHouseCode === code)?.fundHouseName;
  },
  /**
   * Returns the units that an order can take. Those of pending orders and of other orders in the cart are excluded. `own` are the units of
   * the order that is being changed, which are available for it.
   */
  unitsFor(investmentAccount: string, { accountHoldingId, investmentSummary }: FundHolding, own: number): number {
    return freeUnits(investmentSummary.availableUnits + own - this.cart.takenFrom(`${investmentAccount} ${accountHoldingId}`));
  },
  /** Opens the review, or adds the order to the cart. The review of a changed order also shows its previous values. */
  place(entry: OrderEntry<Order>, andAnother: boolean, rowsOf: (order: Order) => SectionedRows) {
    if (!this.placed) return this.checkout(this.cart.submit(entry, andAnother, this.settings.value?.orders));
    const { order, ...placed } = this.placed;
    dashboard.loadComponent(review, { entries: [entry], placed: { ...placed, rows: rowsOf(order) } });
  },
  checkout(entries: readonly OrderEntry[] | undefined) {
    if (entries) dashboard.loadComponent(review, { entries });
  },
});

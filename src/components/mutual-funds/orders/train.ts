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

/** What a train of orders is opened with. */
export interface TrainParams<Order extends object, Placed> extends Partial<HeldScheme> {
  /** An order that was placed before, to be changed. */
  change?: PlacedOrder & { order: Placed };
  /** Orders that the bank has refused. */
  refused?: readonly OrderEntry<Order>[];
}

interface Kind<Order extends object, Placed> {
  blank: () => Order;
  /** The form of an order that was placed before. */
  orderOf: (placed: Placed) => Order;
  editable?: (order: Order) => Order;
  review: "purchase-order-review" | "redeem-funds-review" | "switch-funds-review";
  /** Begins with the scheme or holding that the train was opened for. */
  begin: (cart: OrderCart<Order>) => void;
}

/** What purchases, redemptions and switches have in common: the cart, what their forms choose from, and the way to the review. */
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
  /** Whether an order may still be placed for an account that is gone, the bank says. */
  accountIdOf(order: Order): Identifier {
    const { investmentAccount: value } = order;
    return this.accountOf(order)?.accountId ?? { value, displayValue: value };
  },
  houseName(code: string): string | undefined {
    return this.houses.value?.find(({ fundHouseCode }) => fundHouseCode === code)?.fundHouseName;
  },
  /** Without what other orders are about to take, also those of the cart. What the one that is being changed has taken counts as there. */
  unitsFor(investmentAccount: string, { accountHoldingId, investmentSummary }: FundHolding, own: number): number {
    return freeUnits(investmentSummary.availableUnits + own - this.cart.takenFrom(`${investmentAccount} ${accountHoldingId}`));
  },
  /** Leads to the review, or to the cart; a changed order is reviewed beside what it was. */
  place(entry: OrderEntry<Order>, andAnother: boolean, rowsOf: (order: Order) => SectionedRows) {
    if (!this.placed) return this.checkout(this.cart.submit(entry, andAnother, this.settings.value?.orders));
    const { order, ...placed } = this.placed;
    dashboard.loadComponent(review, { entries: [entry], placed: { ...placed, rows: rowsOf(order) } });
  },
  checkout(entries: readonly OrderEntry[] | undefined) {
    if (entries) dashboard.loadComponent(review, { entries });
  },
});

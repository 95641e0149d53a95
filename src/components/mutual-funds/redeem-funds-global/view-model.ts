import { observable } from "mobx";
import { rounded } from "@/framework/base-models/money";
import { fetchList } from "@/framework/base-models/service-base";
import { reading } from "@/framework/elements/api/calls/reading";
import type { Row } from "@/framework/elements/api/display/rows";
import { type ComponentParams, viewModel } from "@/framework/screen";
import {
  type FundHolding,
  fetchFundHouses,
  fetchFundScheme,
  fetchFundSettings,
  fetchInvestmentAccounts,
  type InvestmentScheme,
  investmentAccountLabel,
} from "@/records/mutual-funds";
import type { Amount, Identifier } from "@/records/values";
import type { HeldScheme } from "../held-scheme";
import type { SchemeSearch } from "../held-scheme-fields";
import { OrderCart, type OrderEntry } from "../orders/cart";
import { fetchHolding } from "../orders/model";
import { nls as shared } from "../orders/order.texts";
import { noTime, type Timed, timedBy, timingOf, timingRows } from "../orders/timing";
import { freeUnits } from "../orders/units";
import { nls } from "./texts";

export type RedeemType = keyof typeof nls.kinds;

interface RedeemOrder extends Timed {
  investmentAccount: string;
  holdingId: string;
  redeemType: RedeemType;
  units: number | null;
  amount: number | null;
  accepted: boolean;
}

const blank = (): RedeemOrder => ({
  investmentAccount: "",
  holdingId: "",
  redeemType: "UN",
  units: null,
  amount: null,
  accepted: false,
  ...noTime(),
});

/** A redemption as the bank keeps it. */
export interface PlacedRedemption extends Partial<Timed> {
  investmentAccountNumber: Identifier;
  accountHoldingId: string;
  instructionTypeCode: string;
  txnUnits?: number;
  txnAmount?: Amount;
}

const orderOf = ({ txnUnits, txnAmount, ...placed }: PlacedRedemption): RedeemOrder => ({
  ...blank(),
  ...timedBy(placed),
  investmentAccount: placed.investmentAccountNumber.value!,
  holdingId: placed.accountHoldingId,
  redeemType: placed.instructionTypeCode === "SWP" ? "SWP" : txnUnits ? "UN" : "AMT",
  units: txnUnits ?? null,
  amount: txnAmount?.amount ?? null,
});

/** By today's price, where units are sold. */
const amountOf = ({ amount, units }: RedeemOrder, { nav }: InvestmentScheme): Amount => ({
  amount: amount ?? rounded((units ?? 0) * nav.amount, nav.currency),
  currency: nav.currency,
});

interface Params extends Partial<HeldScheme> {
  /** An order that was placed before, to be changed. */
  change?: { instructionId: string; order: PlacedRedemption };
  /** Orders that the bank has refused. */
  refused?: readonly OrderEntry<RedeemOrder>[];
}

/** What is held, with the scheme that it's held of. */
export interface Held {
  holding: FundHolding;
  scheme: InvestmentScheme;
}

async function fetchHeld(investmentAccount: string, holdingId: string): Promise<Held> {
  const holding = await fetchHolding(investmentAccount, holdingId);
  return { holding, scheme: await fetchFundScheme(holding.scheme.schemeCode) };
}

const searchHoldings = ({ investmentAccount, fundHouseCode, schemeCode }: SchemeSearch): Promise<readonly FundHolding[]> =>
  fetchList(
    "accountHoldings",
    { url: "accounts/investmentAccounts/{investmentAccount}/holdings", query: { fundHouseCode, schemeCode } },
    { investmentAccount },
  );

export const redeemTrain = ({ params, dashboard }: ComponentParams<Params>) =>
  viewModel({
    cart: new OrderCart(blank),
    accounts: reading(fetchInvestmentAccounts),
    houses: reading(fetchFundHouses),
    settings: reading(fetchFundSettings),
    /** What is looked for and found, also for who comes back to choose something else. */
    criteria: observable<SchemeSearch>({ investmentAccount: "", fundHouseCode: "", schemeCode: "" }),
    found: reading(searchHoldings),
    held: reading(fetchHeld),
    placed: params.change && { instructionId: params.change.instructionId, order: orderOf(params.change.order) },
    begun: false,
    get firstAccount(): string {
      return this.accounts.value?.[0]?.accountId.value ?? "";
    },

    opened() {
      dashboard.beforeBack = () => (this.cart.entries.length ? shared.back : undefined);
      if (this.begun) return;
      this.begun = true;
      const { holdingId, investmentAccount, instructionTypeCode, refused } = params;
      if (this.cart.takeUp(this.placed?.order, refused)) return;
      if (holdingId && investmentAccount) this.pick(investmentAccount.value!, holdingId, instructionTypeCode === "SWP" ? "SWP" : "UN");
    },
    /** What the first account holds, or the one that was chosen. */
    list() {
      this.criteria.investmentAccount ||= this.firstAccount;
      this.found.read({ ...this.criteria });
    },
    pick(investmentAccount: string, holdingId: string, redeemType: RedeemType) {
      this.cart.pick({ investmentAccount, holdingId, redeemType });
    },
    /** Without what other orders are about to redeem, also those of the cart. The one that is being changed doesn't count. */
    availableUnits(investmentAccount: string, { accountHoldingId, investmentSummary, scheme }: FundHolding): number {
      const { units, amount, redeemType } = this.placed?.order ?? blank();
      const own = redeemType === "SWP" ? 0 : (units ?? (amount ?? 0) / scheme.nav.amount);
      return freeUnits(investmentSummary.availableUnits + own - this.cart.takenFrom(`${investmentAccount} ${accountHoldingId}`));
    },
    rowsOf(order: RedeemOrder, { holding, scheme }: Held): (Row | false)[] {
      const account = this.accounts.value?.find(({ accountId }) => accountId.value === order.investmentAccount);
      return [
        { label: shared.schemeName, value: scheme.schemeName, main: true },
        { label: nls.redeemBy, value: nls.kinds[order.redeemType] },
        { label: nls.units, value: order.units, main: true },
        { label: shared.orderAmount, value: amountOf(order, scheme), main: true },
        { label: shared.investmentAccount, value: account && investmentAccountLabel(account) },
        {
          label: shared.fundHouse,
          value: this.houses.value?.find((house) => house.fundHouseCode === holding.fundHouseCode)?.fundHouseName,
        },
        { label: shared.folio, value: holding.folioNumber },
        ...timingRows(order, order.redeemType === "SWP"),
      ];
    },
    submit(held: Held, andAnother: boolean) {
      const order = { ...this.cart.order };
      const { holding, scheme } = held;
      const { currency, amount: price } = scheme.nav;
      const amount = amountOf(order, scheme);
      const inParts = order.redeemType === "SWP";
      const account = this.accounts.value!.find(({ accountId }) => accountId.value === order.investmentAccount)!;
      const entry: OrderEntry<RedeemOrder> = {
        order,
        investmentAccount: order.investmentAccount,
        names: [scheme.schemeName],
        folio: holding.folioNumber,
        amount,
        provisional: order.amount === null,
        takes: inParts
          ? undefined
          : { holding: `${order.investmentAccount} ${order.holdingId}`, units: order.units ?? amount.amount / price },
        rows: this.rowsOf(order, held),
        body: {
          investmentAccountNumber: account.accountId,
          accountHoldingId: order.holdingId,
          fundHouseCode: holding.fundHouseCode,
          instructionTypeCode: inParts ? "SWP" : "ONE_TIME",
          txnUnits: order.units ?? undefined,
          txnAmount: order.amount === null ? undefined : { amount: order.amount, currency },
          ...timingOf(order, inParts),
        },
      };
      if (!this.placed) return this.checkout(this.cart.submit(entry, andAnother));
      const { instructionId, order: before } = this.placed;
      dashboard.loadComponent("redeem-funds-review", { entries: [entry], placed: { instructionId, rows: this.rowsOf(before, held) } });
    },
    checkout(entries: readonly OrderEntry[] | undefined) {
      if (entries) dashboard.loadComponent("redeem-funds-review", { entries });
    },
  });

export type RedeemViewModel = ReturnType<typeof redeemTrain>;

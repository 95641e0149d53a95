/*
 * Extends the shared order train with what is special to switches: two schemes per order, units
 * that the sale takes from a holding, and an optional purchase beforehand. The steps edit the
 * order in the cart, and the readings sides and into supply the schemes it refers to. On
 * submitting, the order is copied and entryOf turns it into a cart entry with display rows, the
 * units it takes and the body to send. The same methods serve new orders and changes to placed
 * ones, with the placed order as a reference for units and schemes.
 */
import { observable, toJS } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { rounded } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import { optionsOf } from "@/framework/elements/api/display/options";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { type FundHolding, fetchFundScheme, type InvestmentScheme, investmentAccountLabel } from "@/records/mutual-funds";
import type { OrderEntry } from "../orders/cart";
import { newFolio } from "../orders/folio-field";
import { findHolding } from "../orders/model";
import { nls as shared } from "../orders/order.texts";
import { wantedAllTheSame } from "../orders/suitability";
import { instalmentsIn, timingOf, timingRows } from "../orders/timing";
import { orderTrain, type TrainParams } from "../orders/train";
import { blank, noScheme, orderOf, type PlacedSwitch, type SwitchOrder } from "./order";
import { nls } from "./texts";

/** The schemes to sell and to buy. If the customer already holds the one to sell, also the holding. */
export interface Sides {
  out: InvestmentScheme;
  into?: InvestmentScheme;
  holding?: FundHolding;
}

/**
 * Both requests run at the same time, and a failure of either fails the whole reading. If the
 * scheme isn't held, no holding is requested.
 */
async function fetchOut(investmentAccount: string, schemeCode: string, folioNumber: string, isHeld: boolean): Promise<Sides> {
  const [out, holding] = await Promise.all([
    fetchFundScheme(schemeCode),
    isHeld ? findHolding(investmentAccount, schemeCode, folioNumber) : undefined,
  ]);
  return { out, holding };
}

/** Returns the amount of an order. If units are switched, it's their value at today's price. */
const amountOf = ({ amount, units }: SwitchOrder, { nav }: InvestmentScheme): Amount => ({
  amount: amount ?? rounded((units ?? 0) * nav.amount, nav.currency),
  currency: nav.currency,
});

const folioText = (folio: string) => (folio === newFolio ? shared.newFolio : folio);
/**
 * A new folio has no number yet, so it's left undefined for the bank, while folioText shows a
 * label for it.
 */
const folioSent = (folio: string) => (folio === newFolio ? undefined : folio);

/** Turns both schemes into observable records, since fields edit their members. */
const editable = (order: SwitchOrder): SwitchOrder => ({
  ...order,
  out: observable({ ...order.out }),
  into: observable({ ...order.into }),
});

export const switchTrain = (given: ComponentParams<TrainParams<SwitchOrder, PlacedSwitch>>) =>
  viewModel({
    ...orderTrain(given, {
      blank,
      orderOf,
      editable,
      review: "switch-funds-review",
      begin(cart) {
        const { schemeCode, fundHouseCode, folioNumber, investmentAccount } = given.params;
        // An order begins prefilled just when scheme, house and folio are all given, as together
        // they identify what to sell. The account may be missing and is then left empty for the
        // customer to choose.
        if (schemeCode && fundHouseCode && folioNumber)
          cart.begin({ investmentAccount: investmentAccount?.value ?? "", out: { ...noScheme(), schemeCode, fundHouseCode, folioNumber } });
      },
    }),
    sides: reading(fetchOut),
    into: reading(fetchFundScheme),

    /** Clears the quantity and the dates, which were entered for the previous scheme. */
    enterAnother() {
      Object.assign(this.cart.order, { units: null, amount: null, scheduledDate: "", startDate: "", frequency: "", installments: null });
    },
    /**
     * Clears what was entered for the previous scheme to sell. If a scheme is bought first, the one to switch into is looked for at the
     * same fund house, unless the customer chooses another. A scheme can't be switched into itself.
     */
    leaveAnother() {
      const { switchType, out, into } = this.cart.order;
      Object.assign(this.cart.order, { purchaseAmount: null, units: null, amount: null });
      // If B is being bought with A and the customer now sells B, the scheme to buy is emptied,
      // along with the quantity and dates entered for it. Its fund house stays.
      if (out.schemeCode && into.schemeCode === out.schemeCode) {
        into.schemeCode = "";
        this.enterAnother();
      }
      // The order of the arguments matters: noScheme empties the record, and the house is then set
      // on top. If the houses already match, the chosen scheme and folio are kept.
      if (switchType === "PSTP" && into.fundHouseCode !== out.fundHouseCode)
        Object.assign(into, noScheme(), { fundHouseCode: out.fundHouseCode });
    },
    availableUnits(holding: FundHolding | undefined): number {
      if (!holding) return 0;
      // While a placed order is being changed, its own units are passed on to unitsFor. An order
      // for 30 units passes 30; one for an amount of 500 at a price of 20 passes 25. Without a
      // placed order the blank one gives 0, and types other than ONE_TIME pass 0 as well.
      const { units, amount, switchType } = this.placed?.order ?? blank();
      const own = switchType === "ONE_TIME" ? (units ?? (amount ?? 0) / holding.scheme.nav.amount) : 0;
      return this.unitsFor(this.cart.order.investmentAccount, holding, own);
    },
    /**
     * Returns how many instalments the units cover, including those that are bought first. Undefined if an existing order has bought units,
     * since their number isn't known.
     */
    lasts({ out, holding }: Sides): number | undefined {
      const { switchType, amount, units, purchaseAmount } = this.cart.order;
      const bought = switchType === "PSTP";
      if (bought && this.placed) return undefined;
      // Adds the initial purchase to the value of the units held. With 100 units at 20 and a
      // purchase of 1000, the total is 3000; instalments of 25 units are worth 500 each, so
      // instalmentsIn gets 3000 and 500.
      const worth = this.availableUnits(holding) * out.nav.amount + (bought ? (purchaseAmount ?? 0) : 0);
      return instalmentsIn(worth, amount ?? (units ?? 0) * out.nav.amount);
    },
    rowsOf(order: SwitchOrder, out: InvestmentScheme, into: InvestmentScheme): SectionedRows {
      const account = this.accountOf(order);
      // Null stays null, so that a purchase that wasn't entered has no amount, while 0 is still
      // shown as money.
      const money = (amount: number | null) => (amount == null ? null : { amount, currency: out.nav.currency });
      return [
        { label: nls.switchType, value: nls.types[order.switchType] },
        { label: shared.investmentAccount, value: account && investmentAccountLabel(account) },
        { label: nls.units, value: order.units },
        { label: nls.amount, value: amountOf(order, out) },
        ...timingRows(order, order.switchType !== "ONE_TIME"),
        { heading: nls.schemeOut },
        { label: nls.schemeOut, value: out.schemeName, main: true },
        { label: shared.fundHouse, value: this.houseName(order.out.fundHouseCode) },
        { label: shared.folio, value: folioText(order.out.folioNumber) },
        { label: nls.purchaseAmount, value: money(order.purchaseAmount) },
        { label: shared.payFrom, value: order.payFrom?.id ?? order.paidFrom },
        { heading: nls.schemeIn },
        { label: nls.schemeIn, value: into.schemeName, main: true },
        { label: shared.fundHouse, value: this.houseName(order.into.fundHouseCode) },
        { label: nls.destinationFolio, value: folioText(order.into.folioNumber) },
        { label: shared.dividend, value: order.dividendOption, options: optionsOf(shared.dividends) },
      ];
    },
    // Rows, amount and body are all derived from the order passed in, not from the one in the
    // cart, which lets the function call itself with other units. For AUN, the all callback does
    // that: given the number of units, it returns a complete entry for them. An amount that wasn't
    // entered is provisional, because it's computed from today's price.
    entryOf(order: SwitchOrder, out: InvestmentScheme, into: InvestmentScheme, holdingId?: string): OrderEntry<SwitchOrder> {
      // Both amounts in the body use the currency of the sold scheme, and its price converts an
      // amount to units: 500 at 20 takes 25 from the holding.
      const { currency, amount: price } = out.nav;
      const amount = amountOf(order, out);
      // Orders in parts take nothing from the holding when they're placed, so takes is undefined
      // for them. Their type is sent as the instruction code, whereas a one-time order sends LATER
      // or ONE_TIME depending on when; orderOf reverses this.
      const inParts = order.switchType !== "ONE_TIME";
      const bought = order.switchType === "PSTP";
      const side = ({ fundHouseCode, folioNumber }: SwitchOrder["out"], { schemeCode, schemeName, fundCategory }: InvestmentScheme) => ({
        investmentAccountNumber: this.accountIdOf(order),
        fundHouseCode,
        folioNumber: folioSent(folioNumber),
        scheme: { schemeCode, schemeName, fundCategory },
      });
      return {
        order,
        investmentAccount: order.investmentAccount,
        names: [out.schemeName, into.schemeName],
        folio: folioText(order.out.folioNumber),
        amount,
        provisional: order.amount == null,
        takes: inParts
          ? undefined
          : {
              holding: `${order.investmentAccount} ${holdingId}`,
              units: order.units ?? amount.amount / price,
              least: into.minimumUnits,
              all: order.switchBy === "AUN" ? (units) => this.entryOf({ ...order, units }, out, into, holdingId) : undefined,
            },
        rows: this.rowsOf(order, out, into),
        body: {
          switchOutDetails: {
            ...side(order.out, out),
            ...(bought && {
              purchaseAmount: { amount: order.purchaseAmount, currency },
              debitAccountId: order.payFrom?.id ?? order.paidFrom,
            }),
          },
          switchInDetails: {
            ...side(order.into, into),
            dividendOption: order.dividendOption,
            instructionTypeCode: inParts ? order.switchType : order.when === "LATER" ? "LATER" : "ONE_TIME",
            txnUnits: order.units ?? undefined,
            txnAmount: order.amount == null ? undefined : { amount: order.amount, currency },
            ...timingOf(order, inParts),
          },
        },
      };
    },
    async submit(out: InvestmentScheme, into: InvestmentScheme, andAnother: boolean) {
      // The earlier version is the placed order or, failing that, the cart entry being changed.
      // Its two schemes go along with the question below.
      const before = this.placed?.order ?? this.cart.changed?.order;
      // Just the schemes that are bought are put to the customer: the one to switch into and, if
      // the source is NEW, also the one bought first.
      const entered = this.cart.order.source === "NEW" ? [out, into] : [into];
      // Must come before the entry is made; if the answer is no, the cart stays as it was.
      if (!(await wantedAllTheSame(entered, before && [before.out.schemeCode, before.into.schemeCode]))) return;
      // The entry gets plain copies of both sides, since the form goes on editing the observable
      // ones.
      const order = { ...this.cart.order, out: toJS(this.cart.order.out), into: toJS(this.cart.order.into) };
      const entry = this.entryOf(order, out, into, this.sides.value?.holding?.accountHoldingId);
      // The callback rebuilds the rows of another order with the schemes already loaded here.
      this.place(entry, andAnother, (other) => this.rowsOf(other, out, into));
    },
  });

export type SwitchViewModel = ReturnType<typeof switchTrain>;

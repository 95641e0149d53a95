/*
 * Holds the state of a fund purchase and turns the customer's order into what the cart shows and
 * the bank receives. The shared order train supplies the cart, the accounts and the placing of
 * orders; added here are the readings and the steps that are special to purchases. An order starts
 * blank, from a holding, from a listed fund or from an earlier purchase. On submit it is checked
 * for suitability, copied, and packed with its summary rows and request body into one cart entry.
 */
import { reading } from "@/base-models/calls/reading";
import type { Amount, Identifier } from "@/base-models/values";
import { optionsOf } from "@/framework/elements/api/display/options";
import type { Row } from "@/framework/elements/api/display/rows";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import { fetchFundScheme, type InvestmentScheme, investmentAccountLabel, type ListedScheme } from "@/records/mutual-funds";
import type { HeldScheme } from "../held-scheme";
import type { OrderCart, OrderEntry } from "../orders/cart";
import { newFolio } from "../orders/folio-field";
import { nls as shared } from "../orders/order.texts";
import { wantedAllTheSame } from "../orders/suitability";
import { noTime, type Timed, timedBy, timingOf, timingRows } from "../orders/timing";
import { orderTrain, type TrainParams } from "../orders/train";
import { fetchFirstDays, fetchPurchaseTypes } from "./model";
import { nls } from "./texts";

/**
 * Empty strings and nulls stand for what hasn't been chosen yet, so an order can be incomplete
 * until its form is submitted.
 */
interface PurchaseOrder extends Timed {
  source: "NEW" | "EXISTING";
  investmentAccount: string;
  fundHouseCode: string;
  fundCategoryCode: string;
  schemeCode: string;
  folioNumber: string;
  instructionTypeCode: string;
  payFrom: Account | null;
  /** The account that pays for an order that was placed before. */
  paidFrom: Identifier | null;
  dividendOption: "PAYOUT" | "REINVEST";
  amount: number | null;
  accepted: string;
}

/**
 * A function rather than a constant, so that each order gets an object of its own and edits to one
 * can't show up in the next.
 */
const blank = (): PurchaseOrder => ({
  source: "NEW",
  investmentAccount: "",
  fundHouseCode: "",
  fundCategoryCode: "",
  schemeCode: "",
  folioNumber: "",
  instructionTypeCode: "",
  payFrom: null,
  paidFrom: null,
  dividendOption: "REINVEST",
  amount: null,
  accepted: "",
  ...noTime(),
});

/** A purchase, as returned by the bank. */
export interface PlacedPurchase extends Partial<Timed> {
  investmentAccountNumber: Identifier;
  fundHouseCode: string;
  scheme: { schemeCode: string };
  folioNumber: string;
  instructionTypeCode: string;
  dividendOption: PurchaseOrder["dividendOption"];
  debitAccountId: Identifier;
  txnAmount: Amount;
}

/**
 * Starts from a blank order, so that fields the bank doesn't return still have a value. The paying
 * account is known just by its identifier: it goes into `paidFrom`, while `payFrom` stays null
 * until the details form has preselected or received an account.
 */
const orderOf = (placed: PlacedPurchase): PurchaseOrder => ({
  ...blank(),
  ...timedBy(placed),
  investmentAccount: placed.investmentAccountNumber.value!,
  fundHouseCode: placed.fundHouseCode,
  schemeCode: placed.scheme.schemeCode,
  folioNumber: placed.folioNumber,
  instructionTypeCode: placed.instructionTypeCode,
  paidFrom: placed.debitAccountId,
  dividendOption: placed.dividendOption,
  amount: placed.txnAmount.amount,
});

/**
 * The form, the summary rows and the request body all ask this function, so they agree on whether
 * an order is a plan. Another type of plan has to be added here.
 */
export const isInParts = ({ instructionTypeCode }: Pick<PurchaseOrder, "instructionTypeCode">): boolean =>
  ["SIP", "SI"].includes(instructionTypeCode);

/** Opens the details at once if the screen was opened for a fund that the customer already has. */
function beginWith(
  { schemeCode, fundHouseCode, folioNumber, instructionTypeCode, investmentAccount }: Partial<HeldScheme>,
  cart: OrderCart<PurchaseOrder>,
) {
  // Without a scheme code the screen opens normally, with the choice of a fund.
  if (schemeCode)
    cart.begin(
      {
        source: "EXISTING",
        investmentAccount: investmentAccount?.value ?? "",
        fundHouseCode,
        schemeCode,
        folioNumber,
        instructionTypeCode,
      },
      "details",
    );
}

export const purchaseTrain = (given: ComponentParams<TrainParams<PurchaseOrder, PlacedPurchase>>) =>
  viewModel({
    ...orderTrain(given, { blank, orderOf, review: "purchase-order-review", begin: (cart) => beginWith(given.params, cart) }),
    types: reading(fetchPurchaseTypes),
    scheme: reading(fetchFundScheme),
    firstDays: reading(fetchFirstDays),

    /** Opens the details for a fund from one of the lists, without the form for choosing one. */
    buy({ schemeCode, fundHouseCode, fundCategory }: ListedScheme, instructionTypeCode: string) {
      const { fundCategoryCode } = fundCategory;
      this.cart.pick({ schemeCode, fundHouseCode, fundCategoryCode, instructionTypeCode });
    },
    // An account chosen in the form takes precedence over the one that paid before. The marker for
    // a new folio is replaced by its wording, as it isn't a real folio number. The amount must be
    // filled in by now.
    rowsOf(order: PurchaseOrder, { schemeName, minimumAmount: { currency } }: InvestmentScheme): (Row | false)[] {
      const account = this.accountOf(order);
      return [
        { label: shared.schemeName, value: schemeName, main: true },
        { label: shared.orderAmount, value: { amount: order.amount!, currency }, main: true },
        { label: shared.fundHouse, value: this.houseName(order.fundHouseCode) },
        { label: nls.purchaseType, value: order.instructionTypeCode, options: this.types.value },
        { label: shared.investmentAccount, value: account && investmentAccountLabel(account) },
        { label: shared.riskProfile, value: account?.riskProfile },
        { label: shared.payFrom, value: order.payFrom?.id ?? order.paidFrom },
        { label: shared.folio, value: order.folioNumber === newFolio ? shared.newFolio : order.folioNumber },
        { label: shared.dividend, value: order.dividendOption, options: optionsOf(shared.dividends) },
        ...timingRows(order, isInParts(order)),
      ];
    },
    async submit(scheme: InvestmentScheme, andAnother: boolean) {
      // The scheme of the order being corrected or changed, if there is one, is passed along with
      // the new scheme to the suitability question. For a new order this is undefined.
      const before = this.placed?.order ?? this.cart.changed?.order;
      // If the customer declines, nothing has been touched yet and the form stays as it was.
      if (!(await wantedAllTheSame([scheme], before && [before.schemeCode]))) return;
      // Copied so that later edits to the cart's order don't alter the entry, whose rows and body
      // are worked out here once.
      const order = { ...this.cart.order };
      const { currency } = scheme.minimumAmount;
      const { fundHouseCode, schemeCode, folioNumber, instructionTypeCode, dividendOption } = order;
      const amount = { amount: order.amount!, currency };
      // For a new folio the body carries undefined instead of the marker, while the entry shows
      // the wording. `payFrom` must be set, which the form ensures by requiring it.
      const entry: OrderEntry<PurchaseOrder> = {
        order,
        investmentAccount: order.investmentAccount,
        names: [scheme.schemeName],
        folio: folioNumber === newFolio ? shared.newFolio : folioNumber,
        amount,
        rows: this.rowsOf(order, scheme),
        body: {
          investmentAccountNumber: this.accountIdOf(order),
          fundHouseCode,
          scheme: { schemeCode, schemeName: scheme.schemeName },
          folioNumber: folioNumber === newFolio ? undefined : folioNumber,
          instructionTypeCode,
          dividendOption,
          debitAccountId: order.payFrom!.id,
          txnAmount: amount,
          ...timingOf(order, isInParts(order)),
        },
      };
      // The function passed last describes another version of the order, with the names and
      // currency of this same scheme.
      this.place(entry, andAnother, (other) => this.rowsOf(other, scheme));
    },
  });

export type PurchaseViewModel = ReturnType<typeof purchaseTrain>;

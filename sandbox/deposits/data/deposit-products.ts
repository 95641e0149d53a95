import type { Amount } from "@/base-models/values";
import type { DepositProduct as AppDepositProduct, DepositRateStep, SegmentProductMapping } from "@/records/deposits";
import { segmentOf } from "../../data/authentication-maintenances";
import { later, type Tenure } from "../../data/dates";
import { local, localCurrency } from "../../data/market";
import type { User } from "../../data/users";
import { today } from "../../server/clock";
import { refuse, say } from "../../server/refusal";
import { stored } from "../../server/state";

export interface DepositProduct extends Omit<AppDepositProduct, "tenureParameter" | "amountParameters"> {
  /** Term or recurring deposit. */
  kind: "TD" | "RD";
  /**
   * For residents (`CON`), for people who have returned from abroad (`RFC`) or for non-residents (the others). `RFC` and `FCNR` are in
   * foreign currencies.
   */
  type: "CON" | "RFC" | "FCNR" | "NRE" | "NRO";
  tenureParameter: { minTenure: Required<Tenure>; maxTenure: Required<Tenure> };
  amountParameters: {
    currency: string;
    minAmount: Amount;
    maxAmount: Amount;
  }[];
  expiryDate?: string;
  /** True if interest earns interest. */
  compounding: boolean;
  slabs: DepositRateStep[];
  /** The maturity instructions that customers can choose. If they are missing, all of them. */
  rollOverTypes?: string[];
}

const slab = (unit: "years" | "months" | "days", count: number, rate: number): DepositRateStep => ({
  years: 0,
  months: 0,
  days: 0,
  [unit]: count,
  rate,
});

const usual = [slab("days", 7, 3.5), slab("days", 46, 4.75), slab("months", 6, 6.5), slab("years", 1, 7.1), slab("years", 5, 6.75)];
const foreign = [slab("years", 1, 4.6), slab("years", 2, 4.25), slab("years", 3, 4)];

const tenure = (years: number, months = 0, days = 0) => ({ years, months, days });
const limits = (minTenure = tenure(0, 0, 7), maxTenure = tenure(10)) => ({ minTenure, maxTenure });
const within = (currency: string, minAmount: number, maxAmount: number) => ({
  currency,
  minAmount: { currency, amount: minAmount },
  maxAmount: { currency, amount: maxAmount },
});

/**
 * The limits in these foreign currencies. If none are given, those in the bank's own currency and in rupees: customers in every market have
 * deposits in rupees.
 */
const amounts = (minAmount: number, maxAmount: number, ...foreign: string[]) => {
  if (foreign.length) return foreign.map((currency) => within(currency, minAmount, maxAmount));
  const inRupees = within("INR", minAmount, maxAmount);
  return localCurrency() === "INR" ? [inRupees] : [within(localCurrency(), local(minAmount).amount, local(maxAmount).amount), inRupees];
};

const product = (productId: string, name: string, more: Partial<DepositProduct> = {}): DepositProduct => ({
  productId,
  name,
  kind: "TD",
  module: "CON",
  type: "CON",
  tenureParameter: limits(),
  amountParameters: amounts(1_000, 10_000_000),
  compounding: true,
  slabs: usual,
  ...more,
});

const exactly = (days: number, rate: number) => ({
  tenureParameter: limits(tenure(0, 0, days), tenure(0, 0, days)),
  slabs: [slab("days", days, rate)],
});

const recurring = { kind: "RD", module: "RD" } as const;
const onlyClosed = ["A"];

export const depositProducts = stored((): DepositProduct[] => [
  product("TD01", "Term Deposit"),
  product("TD02", "Fixed Deposit Receipt", { compounding: false, rollOverTypes: ["A", "P", "S", "T"] }),
  product("TD03", "Tax Saver Deposit", {
    tenureParameter: limits(tenure(5), tenure(5)),
    amountParameters: amounts(1_000, 150_000),
    rollOverTypes: onlyClosed,
  }),
  product("TD04", "333 Days Deposit", exactly(333, 7.25)),
  product("TD05", "444 Days Deposit", exactly(444, 7.4)),
  product("TD10", "Mudaraba Deposit", {
    module: "ISL",
    tenureParameter: limits(tenure(0, 3)),
    slabs: [slab("months", 3, 5.5), slab("years", 1, 6.4)],
  }),
  product("TD20", "Resident Foreign Currency Deposit", {
    type: "RFC",
    tenureParameter: limits(tenure(1), tenure(3)),
    amountParameters: amounts(500, 1_000_000, "USD", "GBP", "EUR"),
    slabs: foreign,
  }),
  product("TD21", "Foreign Currency Non-Resident Deposit", {
    type: "FCNR",
    tenureParameter: limits(tenure(1), tenure(5)),
    amountParameters: amounts(1_000, 1_000_000, "USD", "GBP", "EUR"),
    slabs: foreign,
  }),
  product("TD22", "Non-Resident External Deposit", { type: "NRE", tenureParameter: limits(tenure(1)) }),
  product("TD23", "Non-Resident Ordinary Deposit", { type: "NRO" }),
  product("251", "Recurring Deposit", {
    ...recurring,
    tenureParameter: limits(tenure(0, 6), tenure(0, 120)),
    amountParameters: amounts(100, 1_000_000),
  }),
  product("255", "Brimora Rupellia", {
    ...recurring,
    tenureParameter: limits(tenure(1), tenure(10)),
    amountParameters: amounts(500, 100_000),
  }),
  product("256", "RD BRIMORA RUPELLIA EX STF SR CTZN", {
    ...recurring,
    tenureParameter: limits(tenure(1), tenure(10)),
    amountParameters: amounts(500, 100_000),
    slabs: usual.map((one) => ({ ...one, rate: one.rate + 1 })),
  }),
  product("257", "Exporter's Savings Plan", {
    ...recurring,
    tenureParameter: limits(tenure(1), tenure(5)),
    amountParameters: amounts(100, 50_000, "INR", "USD"),
    slabs: foreign,
  }),
]);

/**
 * True if new deposits can be opened in this currency. If the bank's own currency isn't the rupee, existing deposits in rupees continue,
 * but there are no new ones.
 */
const isOpened = ({ currency }: { currency: string }) => currency !== "INR" || localCurrency() === "INR";

/**
 * The deposit products that a user can choose. If staff have assigned products to the user's segment, only these, with the limits that are
 * set there. Staff see all products.
 */
export function productsFor(user: User | undefined): DepositProduct[] {
  const segment = user && user.segment !== "ADMIN" && segmentOf(user);
  const mapped = (kind: string) =>
    productMappings.find(({ userSegmentId, productType = "TD" }) => userSegmentId === segment && productType === kind)?.productIds;
  return depositProducts.flatMap((one) => {
    const product = { ...one, amountParameters: one.amountParameters.filter(isOpened) };
    const own = mapped(product.kind);
    if (!own) return [product];
    const limits = own.find(({ productId }) => productId === product.productId);
    if (!limits) return [];
    const { minAmount, maxAmount } = limits;
    const amountParameters = product.amountParameters.map((usual) => ({
      currency: usual.currency,
      minAmount: minAmount?.currency === usual.currency ? minAmount : usual.minAmount,
      maxAmount: maxAmount?.currency === usual.currency ? maxAmount : usual.maxAmount,
    }));
    return [{ ...product, amountParameters }];
  });
}

/** A product as the bank returns it. The limits' currency is next to them, not in each amount. */
export const productShown = ({ slabs, kind, type, compounding, rollOverTypes, amountParameters, ...product }: DepositProduct) => ({
  ...product,
  amountParameters: amountParameters.map(({ currency, minAmount, maxAmount }) => ({
    currency,
    minAmount: { amount: minAmount.amount },
    maxAmount: { amount: maxAmount.amount },
  })),
});

/** Refuses an amount or a term that a product doesn't allow. The term counts from today, even if the request has waited for approval. */
export function checkTerms(
  { amountParameters, tenureParameter }: Pick<DepositProduct, "amountParameters" | "tenureParameter">,
  principal: Amount,
  maturityDate: string,
): void {
  const limits =
    amountParameters.find(({ currency }) => currency === principal.currency) ??
    refuse("PERN_TD_0020", say`This deposit isn't available in ${principal.currency}.`);
  if (principal.amount < limits.minAmount.amount || principal.amount > limits.maxAmount.amount)
    refuse("PERN_TD_0021", say`The amount must be between ${limits.minAmount.amount} and ${limits.maxAmount.amount}.`);
  if (maturityDate < later(today(), tenureParameter.minTenure) || maturityDate > later(today(), tenureParameter.maxTenure))
    refuse("PERN_TD_0022", "This term isn't available for this deposit.");
}

/** The rate of a product for a deposit that runs between two days. */
export const rateFor = ({ slabs }: DepositProduct, from: string, to: string): number =>
  slabs.findLast((one) => later(from, one) <= to.slice(0, 10))?.rate ?? 0;

/** The products that staff have assigned to a category of deposits or to a segment of customers. */
export interface ProductMapping extends Omit<SegmentProductMapping, "productType"> {
  productType?: string;
}

export const depositCategories = {
  FDRTD: "Fixed Deposit (FDR)",
  ZDRTD: "Cumulative Deposit (ZDR)",
  TAXTD: "Tax Saver Deposit",
  ISLTD: "Islamic Deposit",
  /** No products have been assigned to it yet. */
  SENTD: "Senior Citizen Deposit",
};

export const productMappings = stored((): ProductMapping[] => [
  { userSegmentId: "FDRTD", productIds: [{ productId: "TD02" }] },
  {
    userSegmentId: "ZDRTD",
    productIds: ["TD01", "TD04", "TD05", "TD20", "TD21", "TD22", "TD23"].map((productId) => ({ productId })),
  },
  { userSegmentId: "TAXTD", productIds: [{ productId: "TD03" }] },
  { userSegmentId: "ISLTD", productIds: [{ productId: "TD10" }] },
]);

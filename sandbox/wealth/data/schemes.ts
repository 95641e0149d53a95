import { rounded } from "@/base-models/money";
import type { FundCategory, FundHouse, FundReturns } from "@/records/mutual-funds";
import { day, daysBetween } from "../../data/dates";
import { now, today } from "../../server/clock";
import { findOrRefuse } from "../../server/records";
import { stored } from "../../server/state";

export const fundHouses: FundHouse[] = [
  { fundHouseCode: "BNY", fundHouseName: "Banyan Tree Mutual Fund" },
  { fundHouseCode: "SGR", fundHouseName: "Sagar Asset Management" },
  { fundHouseCode: "MNS", fundHouseName: "Monsoon Funds" },
];

export const fundCategories: FundCategory[] = [
  {
    fundCategoryCode: "EQ",
    fundCategoryDesc: "Equity",
    subCategories: [
      { subCategoryCode: "EQLC", subCategoryDesc: "Large Cap" },
      { subCategoryCode: "EQMC", subCategoryDesc: "Mid Cap" },
      { subCategoryCode: "EQGL", subCategoryDesc: "Global Equity" },
    ],
  },
  {
    fundCategoryCode: "DT",
    fundCategoryDesc: "Debt",
    subCategories: [
      { subCategoryCode: "DTLQ", subCategoryDesc: "Liquid" },
      { subCategoryCode: "DTCB", subCategoryDesc: "Corporate Bond" },
    ],
  },
  { fundCategoryCode: "HY", fundCategoryDesc: "Hybrid" },
];

interface FundScheme {
  schemeCode: string;
  schemeName: string;
  /** The codes of the fund house, the category and, if there is one, the subcategory, e.g. `BNY:EQ:EQLC`. */
  kind: `${string}:${string}` | `${string}:${string}:${string}`;
  currency: string;
  /** The price of one unit on the day on which the sandbox starts. */
  price: number;
  /** The growth per year, and how far the price swings around it, both in percent. */
  growth: number;
  swing: number;
  rating: number;
  recommendCode: "Buy" | "Hold" | "Sell";
  minimumAmount: number;
  minimumUnits: number;
  open?: false;
}

const schemes: FundScheme[] = [
  {
    schemeCode: "BNYLC",
    schemeName: "Banyan Tree Large Cap Fund - Growth",
    kind: "BNY:EQ:EQLC",
    currency: "INR",
    price: 250,
    growth: 12,
    swing: 2,
    rating: 4.6,
    recommendCode: "Buy",
    minimumAmount: 1000,
    minimumUnits: 1,
  },
  {
    schemeCode: "BNYLQ",
    schemeName: "Banyan Tree Liquid Fund - Dividend",
    kind: "BNY:DT:DTLQ",
    currency: "INR",
    price: 100,
    growth: 0,
    swing: 0,
    rating: 4,
    recommendCode: "Hold",
    minimumAmount: 5000,
    minimumUnits: 10,
  },
  {
    schemeCode: "SGRMC",
    schemeName: "Sagar Mid Cap Fund, Direct - Growth",
    kind: "SGR:EQ:EQMC",
    currency: "INR",
    price: 80,
    growth: -9,
    swing: -4,
    rating: 2.9,
    recommendCode: "Sell",
    minimumAmount: 500,
    minimumUnits: 1,
  },
  {
    schemeCode: "SGRCB",
    schemeName: "Sagar Corporate Bond Fund - Growth",
    kind: "SGR:DT:DTCB",
    currency: "INR",
    price: 40,
    growth: 7,
    swing: 0.3,
    rating: 3.7,
    recommendCode: "Buy",
    minimumAmount: 1000,
    minimumUnits: 5,
  },
  {
    schemeCode: "MNSHY",
    schemeName: "Monsoon Balanced Fund - Growth",
    kind: "MNS:HY",
    currency: "INR",
    price: 32,
    growth: 9,
    swing: 1,
    rating: 3.2,
    recommendCode: "Hold",
    minimumAmount: 500,
    minimumUnits: 1,
  },
  {
    schemeCode: "MNSGL",
    schemeName: "Monsoon Global Technology Fund - Growth",
    kind: "MNS:EQ:EQGL",
    currency: "USD",
    price: 18,
    growth: 15,
    swing: 3,
    rating: 4.1,
    recommendCode: "Buy",
    minimumAmount: 100,
    minimumUnits: 1,
  },
  {
    schemeCode: "MNSOL",
    schemeName: "Monsoon Infrastructure Fund - Growth",
    kind: "MNS:EQ:EQMC",
    currency: "INR",
    price: 55,
    growth: 6,
    swing: 2,
    rating: 3,
    recommendCode: "Sell",
    minimumAmount: 1000,
    minimumUnits: 1,
    open: false,
  },
];

const start = stored(() => ({ day: today() }));

/**
 * The number of days from the sandbox's first day to a date. Prices depend on it, so that the samples have the same value on every first
 * day.
 */
const daysSince = (date: string) => daysBetween(start.day, date);

export const schemeOf = (schemeCode: string): FundScheme => findOrRefuse(schemes, schemeCode, "schemeCode");
export const houseOf = (schemeCode: string): string => schemeOf(schemeCode).kind.split(":")[0]!;

/** The price of one unit on a day. */
export function priceOn(schemeCode: string, date = today()): number {
  const { price, growth, swing, currency } = schemeOf(schemeCode);
  const days = daysSince(date);
  return rounded(price * (1 + growth / 100) ** (days / 365) * (1 + (swing / 100) * Math.sin(days / 7)), currency);
}

export const percent = (share: number): number => Math.round(share * 100 * 100) / 100 || 0;

const daysBefore = (days: number) => day(-days);

/** The return over this many days, in percent. For more than a year, it's the return per year. */
function returnSince(schemeCode: string, days: number): number {
  const growth = priceOn(schemeCode) / priceOn(schemeCode, daysBefore(days));
  return percent(growth ** (days > 365 ? 365 / days : 1) - 1);
}

export const returnsOf = (schemeCode: string): FundReturns => ({
  oneWeek: returnSince(schemeCode, 7),
  oneMonth: returnSince(schemeCode, 30),
  threeMonth: returnSince(schemeCode, 91),
  sixMonth: returnSince(schemeCode, 182),
  oneYear: returnSince(schemeCode, 365),
  threeYear: returnSince(schemeCode, 3 * 365),
  fiveYear: returnSince(schemeCode, 5 * 365),
});

export function categoryOf(schemeCode: string): FundCategory {
  const [, category, kind] = schemeOf(schemeCode).kind.split(":");
  const { subCategories, ...found } = findOrRefuse(fundCategories, category!, "fundCategoryCode");
  return kind ? { ...found, subCategories: subCategories!.filter(({ subCategoryCode }) => subCategoryCode === kind) } : found;
}

/** The lowest priority of a risk profile that each category of funds is suitable for. */
const risks: Record<string, number> = { EQ: 4, HY: 3, DT: 1 };

/** A scheme as customers see it. `riskAllowed` is the priority of the customer's risk profile, and decides if the scheme is suitable. */
export function shownScheme(schemeCode: string, riskAllowed = 5) {
  const scheme = schemeOf(schemeCode);
  const { currency, kind, rating, recommendCode, minimumAmount, minimumUnits } = scheme;
  const money = (amount: number) => ({ amount: rounded(amount, currency), currency });
  const [price, before] = [priceOn(schemeCode), priceOn(schemeCode, daysBefore(1))];
  const { fiveYear, ...schemeReturns } = returnsOf(schemeCode);
  return {
    schemeCode,
    schemeName: scheme.schemeName,
    fundHouseCode: kind.split(":")[0]!,
    fundRating: rating,
    nav: money(price),
    latestPriceDiff: money(price - before),
    latestPriceDiffPercent: percent(price / before - 1),
    suitable: risks[kind.split(":")[1]!]! <= riskAllowed,
    cutOff: `${today()}T15:00:00.000Z`,
    minimumAmount: money(minimumAmount),
    minimumUnits,
    fundCategory: categoryOf(schemeCode),
    frequencyList: [
      { code: "DAILY", description: "Daily" },
      { code: "WEEKLY", description: "Weekly" },
      { code: "MONTHLY", description: "Monthly" },
    ],
    installmentList: [6, 12, 24, 36, 60],
    recommendation: { recommendCode },
    startDate: day(-9 * 365),
    schemeReturns: { ...schemeReturns, fiveyear: fiveYear },
    fundManager: "Anand Kulkarni",
    assets: money(price * 40_000_000),
    assetDate: day(-now().getDate()),
    subscriptionOpen: scheme.open !== false,
  };
}

export const allSchemes = () => schemes.map(({ schemeCode }) => shownScheme(schemeCode));

import { rounded } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import type { GoalProduct as AppGoalProduct } from "@/records/goals";
import { local, localCurrency } from "../../data/market";
import { refuse, say } from "../../server/refusal";
import { stored } from "../../server/state";

/** Interest rates for amounts up to `amount`. Each rate applies to terms up to its own `term`. */
interface Slab {
  amount: { amount: number };
  interestSlabRateList: { term: { months: number }; rate: number }[];
}

export interface GoalProduct extends AppGoalProduct {
  productType: string;
  goalAmountParameters: [
    { currency: string; minAmount: { amount: number }; maxAmount: { amount: number | null }; interestRate: { slabs: Slab[] } },
  ];
  /** How much can be withdrawn at a time if the goal continues. */
  partialRedeemParameter?: { minAmount: Amount; maxAmount: Amount };
}

const slab = (amount: number, ...rates: [months: number, rate: number][]): Slab => ({
  amount: { amount: local(amount).amount },
  interestSlabRateList: rates.map(([months, rate]) => ({ term: { months }, rate })),
});

function product(
  productId: string,
  productName: string,
  [least, most]: [number, number?],
  [minYears, maxYears]: [number, number],
  [isTopupAllowed, isPartialRedeemAllowed]: [boolean, boolean],
  slabs: Slab[],
): GoalProduct {
  const { amount, currency } = local(least);
  return {
    productId,
    productName,
    productType: "GOAL",
    goalAmountParameters: [
      { currency, minAmount: { amount }, maxAmount: { amount: most ? local(most).amount : null }, interestRate: { slabs } },
    ],
    goalTenureParameter: { minTenure: { years: minYears }, maxTenure: { years: maxYears } },
    goalFacilityParameter: { isTopupAllowed, isPartialRedeemAllowed },
    partialRedeemParameter: isPartialRedeemAllowed ? { minAmount: local(500), maxAmount: local(50_000) } : undefined,
  };
}

export const goalProducts = stored(() => [
  product(
    "GL01",
    "Dream Saver",
    [10_000, 1_000_000],
    [0, 5],
    [true, true],
    [slab(100_000, [6, 4.5], [18, 5], [24, 5.5], [60, 6]), slab(1_000_000, [6, 5], [18, 5.5], [24, 6], [60, 6.5])],
  ),
  product("GL02", "Home Builder", [100_000], [1, 10], [true, false], [slab(5_000_000, [12, 6], [60, 6.75], [120, 7.25])]),
]);

/** A product as it's returned to everyone. */
export const shownProduct = ({ productType: _, partialRedeemParameter: __, ...product }: GoalProduct): AppGoalProduct => product;

/**
 * The yearly interest rate for an amount and a term, in per cent. Larger amounts get the rates of the last slab, longer terms the rate of
 * the longest one.
 */
export function rateOfGoal({ goalAmountParameters: [{ interestRate }] }: GoalProduct, amount: number, months: number): number {
  const { slabs } = interestRate;
  const { interestSlabRateList: rates } = slabs.find((one) => amount <= one.amount.amount) ?? slabs.at(-1)!;
  return (rates.find(({ term }) => months <= term.months) ?? rates.at(-1)!).rate;
}

/** Refuses an amount or a term that the product isn't for. */
export function checkGoal(
  { goalAmountParameters: [{ currency: own, minAmount, maxAmount }], goalTenureParameter: { minTenure, maxTenure } }: GoalProduct,
  { amount, currency }: Amount,
  months: number,
): void {
  if (currency !== own) refuse("PERN_GOL_0001", say`Goals must be in ${own}.`);
  if (amount < minAmount.amount || (maxAmount.amount && amount > maxAmount.amount))
    refuse("PERN_GOL_0002", "This category isn't for a goal of this amount.");
  if (months < 1 || months < minTenure.years * 12 || months > maxTenure.years * 12 + 11)
    refuse("PERN_GOL_0003", "This category isn't for a goal of this tenure.");
}

const periodsAYear = { Weekly: 52, Monthly: 12, Quarterly: 4 };
export type GoalFrequency = keyof typeof periodsAYear;

/** The amount to save in each period to reach the target. It takes into account the interest on it and on what is already saved. */
export function contributionTo(target: number, saved: number, months: number, frequency: GoalFrequency, rate: number) {
  const periods = Math.max(1, Math.floor((months * periodsAYear[frequency]) / 12));
  const interest = rate / 100 / periodsAYear[frequency];
  const growth = (1 + interest) ** periods;
  return rounded(Math.max(0, ((target - saved * growth) * interest) / (growth - 1)), localCurrency());
}

/*
 * Offers calculators that need no account: loan instalments, the loan a person can afford, the
 * return on a deposit, and exchange rates. The two loan calculators are inverses built on
 * `instalment`: one multiplies a principal by it, the other divides an affordable payment by it.
 * Nothing is stored.
 */
import { rounded } from "@/base-models/money";
import { later } from "../data/dates";
import { cashRateOf, costOf, currencies, rateOf } from "../data/forex";
import { localCurrency } from "../data/market";
import { interestOn } from "../deposits/data/deposit-interest";
import { today } from "../server/clock";
import { by, get, post } from "../server/resource";

/** The smallest and largest value of each input. */
const ranges: Record<string, { min: number; max: number }> = {
  amount: { min: 10_000, max: 50_000_000 },
  year: { min: 1, max: 30 },
  interest: { min: 1, max: 24 },
};

/**
 * The term and rate that three of the calculators take. Each part of the term is optional.
 */
const terms = { tenure: { "year?": "number", "month?": "number", "day?": "number" }, interestRate: "number" } as const;
/**
 * Leaves out days, because instalments are counted in whole months. Only the deposit calculator
 * uses the days.
 */
type Terms = { tenure: { year?: number; month?: number }; interestRate: number };

/**
 * 1 year and 6 months give 18.
 */
const monthsOf = ({ tenure: { year, month } }: Terms) => (year ?? 0) * 12 + (month ?? 0);

/** The monthly instalment that repays one unit of money. */
function instalment(request: Terms): number {
  // Turns a yearly percentage into a monthly fraction: 12 becomes 0.01.
  const rate = request.interestRate / 1200;
  // The annuity formula. At 12% over 12 months it gives about 0.08885, so a loan of 1,000 costs
  // 88.85 a month.
  return rate / (1 - (1 + rate) ** -monthsOf(request));
}

/**
 * Without a known `var`, the range for amounts is returned.
 */
export default by("anyone", [
  get("calculators/defaultRange", ({ query }) => ranges[query.get("var") ?? ""] ?? ranges.amount!),
  post("calculators/mortgage/schedule", { principalAmount: "amount", ...terms }, ({ body }) => {
    const { amount, currency } = body.principalAmount;
    const installmentAmount = { amount: rounded(amount * instalment(body), currency), currency };
    // Every month has the same instalment, so the schedule repeats it once for each month.
    return { loanScheduleDetails: Array.from({ length: monthsOf(body) }, () => ({ installmentAmount })) };
  }),
  post(
    "calculators/loanEligibility",
    { grossMonthlyIncomeAmount: "amount", monthlyExpenseAmount: "amount", ...terms },
    ({ body: { grossMonthlyIncomeAmount: income, monthlyExpenseAmount: expenses, ...rest } }) => {
      // Half of what is left after expenses may go into instalments, and never less than 0. An
      // income of 80,000 with expenses of 30,000 gives 25,000, which at 12% over 12 months repays
      // about 281,377.
      const affordable = Math.max(0, (income.amount - expenses.amount) / 2);
      return {
        eligibleAmount: { amount: rounded(affordable / instalment(rest), income.currency), currency: income.currency },
        averageInstallment: { amount: rounded(affordable, income.currency), currency: income.currency },
      };
    },
  ),
  post("calculators/deposit/maturity", { initialDepositAmount: "amount", ...terms }, ({ body }) => {
    const { initialDepositAmount: deposit, interestRate, tenure } = body;
    const until = later(today(), { years: tenure.year ?? 0, months: tenure.month ?? 0, days: tenure.day ?? 0 });
    // The interest stays unrounded here, so the total is rounded only once, after the deposit is
    // added.
    const interest = interestOn({ amount: deposit.amount, since: today() }, interestRate, until);
    return {
      totalReturns: { amount: rounded(deposit.amount + interest, deposit.currency), currency: deposit.currency },
      interestEarned: { amount: rounded(interest, deposit.currency), currency: deposit.currency },
    };
  }),
  get("forex/currencyPairs", () => ({
    exchangeRateCurrency: currencies
      .filter(({ code }) => code !== localCurrency())
      .map(({ code }) => ({ ccy1: code, ccy2: [localCurrency()] })),
  })),
  /** Returns two rates: one for transfers, then one for cash. */
  get("forex/rates", ({ query }) => {
    const currency = query.get("ccy1Code") || "USD";
    // Both rates are divided by the buy rate of the second currency: a buy rate of 80 against one
    // of 100 gives 0.8.
    const into = rateOf(query.get("ccy2Code") || localCurrency()).buyRate;
    const rates = [rateOf(currency), cashRateOf(currency)];
    return { exchangeRateDetails: rates.map(({ buyRate, sellRate }) => ({ buyRate: buyRate / into, sellRate: sellRate / into })) };
  }),
  post(
    "calculators/foreignExchange",
    { sellCurrency: { currency: "text", "amount?": "number" }, buyCurrency: { currency: "text", amount: "number" } },
    ({ body: { buyCurrency, sellCurrency } }) => {
      // The rate is rounded first and the amount uses the rounded rate, so the two figures in the
      // answer agree. A rate of 83.1234567 becomes 83.123457, and 100 units then cost 8,312.3457.
      const rate = Number(costOf(buyCurrency.currency, sellCurrency.currency).toFixed(6));
      return { sellingCurrency: { amount: Number((buyCurrency.amount * rate).toFixed(6)) }, midRateAmountReciprocal: rate };
    },
  ),
]);

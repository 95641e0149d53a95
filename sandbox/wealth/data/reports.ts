/*
 * Builds an account's reports of capital gains, dividends and transactions from its movements,
 * with the newest first. The movements arrive with the oldest first, and the reports on gains and
 * dividends look back from each line at the earlier ones of the same holding, so the lists may
 * only be reversed at the end. Two methods meet in the gains: the oldest units decide the purchase
 * dates, but the cost is the average from `position`.
 */
import { rounded } from "@/base-models/money";
import { daysBetween, financialYearOf } from "../../data/dates";
import { type Movement, movementsUntil, roundedUnits } from "./movements";
import { holdingIdOf, position } from "./portfolio";
import { houseOf, schemeOf } from "./schemes";

/** Units of a holding that were added on the same day. */
interface Lot {
  /**
   * Each purchase or reinvestment makes its own lot, even on the same day.
   */
  date: string;
  /**
   * What is left of the lot. It shrinks while redemptions are replayed; the movement itself stays
   * as it is.
   */
  units: number;
}

/**
 * Exactly 365 days still count as short term.
 */
const isLongTerm = (from: string, to: string) => daysBetween(from, to) > 365;

const sameHolding = (one: Movement) => (other: Movement) => holdingIdOf(one) === holdingIdOf(other);

const linesOf = (accountId: string) => movementsUntil([accountId]).map((line) => ({ ...line, fundHouseCode: houseOf(line.schemeCode) }));

const moneyOf = (amount: number, schemeCode: string) => {
  const { currency } = schemeOf(schemeCode);
  return { amount: rounded(amount, currency), currency };
};

/** The lots that are redeemed. The oldest units are redeemed first. */
function lotsTaken(earlier: readonly Movement[], wanted: number): Lot[] {
  // Earlier redemptions are replayed first, to use up the lots they took. With lots of 100 and 50
  // units and an earlier redemption of 120, the first lot is gone and the second has 30 left, so
  // 20 wanted units all get the second date.
  const lots: Lot[] = [];
  const take = (units: number): Lot[] => {
    const taken: Lot[] = [];
    for (let left = units; left > 0 && lots[0]; ) {
      const part = Math.min(left, lots[0].units);
      taken.push({ date: lots[0].date, units: part });
      // Without rounding, a tiny remainder could keep an empty lot in the list.
      left = roundedUnits(left - part);
      lots[0].units = roundedUnits(lots[0].units - part);
      if (!lots[0].units) lots.shift();
    }
    return taken;
  };
  // A dividend that was paid out has no units and makes no lot.
  for (const { type, units, date } of earlier)
    if (type === "REDEEM") take(units);
    else if (units) lots.push({ date, units });
  return take(wanted);
}

/**
 * The gains and losses from redemptions: one record for each purchase whose units were redeemed. Their cost is the average of all units, as
 * in the account's figures.
 */
export const capitalGainsOf = (accountId: string) =>
  linesOf(accountId)
    .flatMap((line, at, all) => {
      if (line.type !== "REDEEM") return [];
      // The redemption itself is left out, so cost and units are those just before it. There has
      // to be an earlier movement, as `position` needs at least one line.
      const earlier = all.slice(0, at).filter(sameHolding(line));
      const { cost, units: held } = position(earlier, line.date);
      return lotsTaken(earlier, line.units).map(({ date, units }) => {
        const term = isLongTerm(date, line.date) ? "LT" : "ST";
        // Proceeds and cost are shared out by units. If 50 of 200 units with a cost of 2400 are
        // sold for 700, a lot of 30 gets proceeds of 420 and a cost of 360.
        const [value, paid] = [(line.amount * units) / line.units, (cost * units) / held];
        // Puts a figure in the column of its term, and `none` in the other.
        const only = <T>(wanted: "LT" | "ST", figure: T, none: T) => (term === wanted ? figure : none);
        const money = (amount: number) => moneyOf(amount, line.schemeCode);
        const year = financialYearOf(line.date);
        return {
          schemeName: schemeOf(line.schemeCode).schemeName,
          schemeCode: line.schemeCode,
          fundHouseCode: line.fundHouseCode,
          financialYear: `${year}-${year + 1}`,
          redeemDate: line.date,
          purchaseDate: date,
          capitalGainLossType: term,
          totalUnitsST: only("ST", units, 0),
          totalUnitsLT: only("LT", units, 0),
          redemtionValueST: money(only("ST", value, 0)),
          redemtionValueLT: money(only("LT", value, 0)),
          purchaseValueST: money(only("ST", paid, 0)),
          purchaseValueLT: money(only("LT", paid, 0)),
          shortTermGainLoss: money(only("ST", value - paid, 0)),
          longTermGainLoss: money(only("LT", value - paid, 0)),
        };
      });
    })
    .toReversed()
    .map((record, at) => ({ ...record, recordNumber: at + 1 }));

/** Dividends, paid out or reinvested, with the number of units for which they were paid. */
export const dividendsOf = (accountId: string) =>
  linesOf(accountId)
    .flatMap((line, at, all) => {
      if (line.type !== "DIVIDEND" && line.type !== "REINVESTMENT") return [];
      // Units before the dividend, so those it buys itself don't count. A dividend of 900 on 450
      // units is 2 per unit.
      const { units } = position(all.slice(0, at).filter(sameHolding(line)), line.date);
      return [
        {
          schemeName: schemeOf(line.schemeCode).schemeName,
          schemeCode: line.schemeCode,
          fundHouseCode: line.fundHouseCode,
          date: line.date,
          units,
          dividendAmount: moneyOf(line.amount, line.schemeCode),
          dividendPerUnit: moneyOf(line.amount / units, line.schemeCode),
        },
      ];
    })
    .toReversed();

/**
 * Movements of every type, including dividends.
 */
export const transactionsOf = (accountId: string) =>
  linesOf(accountId)
    .map((line) => ({
      schemeName: schemeOf(line.schemeCode).schemeName,
      schemeCode: line.schemeCode,
      fundHouseCode: line.fundHouseCode,
      date: line.date,
      transactionType: line.type,
      units: line.units,
      transactionAmount: moneyOf(line.amount, line.schemeCode),
    }))
    .toReversed();

/*
 * Calculates what accounts hold and how well it did, by replaying their movements each time it's
 * asked; no result is kept. Movements are grouped by scheme and folio, and each group is reduced
 * to units, cost, value and gain. From there the figures go two ways: into single holdings, which
 * stay in the currency of their scheme, and into totals over accounts, which are converted to
 * rupees first. Changes since yesterday come from running the same calculation for both days. Open
 * orders are read as well, for the units still free and for the plans.
 */
import { divideAmount, rounded, sumOf, totalPercentage } from "@/base-models/money";
import type { FundHolding, InvestmentSummary, RecurringFundHolding } from "@/records/mutual-funds";
import { day, daysBetween } from "../../data/dates";
import { priceOf } from "../../data/forex";
import { now, today } from "../../server/clock";
import { type Movement, movementsUntil, roundedUnits } from "./movements";
import { dueOn, orders } from "./orders";
import { categoryOf, fundCategories, percent, priceOn, schemeOf, shownScheme } from "./schemes";

/**
 * Totals over several schemes are in this currency, because the schemes themselves can have
 * different ones.
 */
const local = "INR";

/** The figures of one scheme in one folio on a day. The cost of redeemed units is the average of all units. */
export function position(lines: readonly Movement[], date = today()) {
  // The lines must belong to one holding, with at least one of them and the oldest first, since
  // each redemption uses the average cost reached by then.
  const { schemeCode } = lines[0]!;
  const { currency } = schemeOf(schemeCode);
  const total = { units: 0, cost: 0, paidIn: 0, bought: 0, realised: 0, paidOut: 0, reinvested: 0 };
  for (const { type, units, amount } of lines) {
    if (type === "PURCHASE") {
      total.units += units;
      total.bought += units;
      total.cost += amount;
      total.paidIn += amount;
    } else if (type === "REDEEM") {
      // The redeemed units take their share of the cost with them. With 200 units that cost 2400,
      // redeeming 50 for 700 removes a cost of 600 and realises 100; 150 units with a cost of 1800
      // remain. There must be units at this point, as their number is the divisor.
      const cost = (total.cost * units) / total.units;
      total.realised += amount - cost;
      total.cost -= cost;
      total.units = roundedUnits(total.units - units);
    } else if (type === "DIVIDEND") total.paidOut += amount;
    else {
      // Reinvested units add no cost and no money paid in, so the whole dividend appears as gain
      // through the higher value.
      total.units += units;
      total.reinvested += amount;
    }
  }
  const value = rounded(total.units * priceOn(schemeCode, date), currency);
  // Dividends that were paid out aren't part of `gain`. A caller that wants them has to add
  // `paidOut`.
  return { ...total, units: roundedUnits(total.units), schemeCode, currency, value, gain: total.realised + value - total.cost };
}

/**
 * The return in percent: in total within the first year, per year after that. Purchases count as money paid in, redemptions and dividends
 * as money paid out, each from its own day.
 */
export function rateOfReturn(lines: readonly Movement[], value: number, date = today(), worth = (one: Movement) => one.amount): number {
  // `value` has to be in the same currency as the results of `worth`. The default suits the lines
  // of one scheme; for several schemes, pass a function that converts. Without a purchase there is
  // nothing to measure against, and the rate is 0.
  const paid = lines.filter(({ type }) => type === "PURCHASE");
  if (!paid.length) return 0;
  // A reinvested dividend never left the fund, so it's no flow. Its units are already in `value`.
  const flows = lines
    .filter(({ type }) => type !== "REINVESTMENT")
    .map((one) => ({
      years: daysBetween(one.date, date) / 365,
      amount: one.type === "PURCHASE" ? worth(one) : -worth(one),
    }));
  const gain = value - flows.reduce((sum, { amount }) => sum + amount, 0);
  // The age of the oldest flow decides. Under 365 days, the gain is simply divided by all
  // purchases: 1000 paid in and a value of 1050 are a return of 5 percent, whether after one month
  // or ten.
  if (Math.max(...flows.map(({ years }) => years)) < 1) return percent(gain / paid.reduce((sum, one) => sum + worth(one), 0));
  // Searches for the yearly rate at which the flows would have grown to `value`, by halving the
  // range 60 times. For 1000 paid in two years ago and a value of 1210, the first try of 4.505
  // gives far too much, so the upper end moves down, and the range closes in on 0.1. Rates below
  // -99 or above 1000 percent end at the limit.
  let [low, high] = [-0.99, 10];
  for (let step = 0; step < 60; step++) {
    const rate = (low + high) / 2;
    const grown = flows.reduce((sum, { years, amount }) => sum + amount * (1 + rate) ** years, 0);
    if (grown < value) low = rate;
    else high = rate;
  }
  return percent(low);
}

/**
 * Orders have both fields too, so they can be matched to holdings by this id. It doesn't contain
 * the account, so a folio number must not be used for the same scheme in two accounts.
 */
export const holdingIdOf = ({ folioNumber, schemeCode }: Pick<Movement, "folioNumber" | "schemeCode">): string =>
  `H${schemeCode}${folioNumber}`;

/**
 * Each group keeps the order of the movements, which `position` relies on, and has at least one
 * line.
 */
function linesByHolding(accountIds: readonly string[], date = today()): Movement[][] {
  const groups = new Map<string, Movement[]>();
  for (const line of movementsUntil(accountIds, date)) {
    const key = holdingIdOf(line);
    groups.set(key, [...(groups.get(key) ?? []), line]);
  }
  return [...groups.values()];
}

/** The units of a holding that no open one-time order is going to take. */
const freeUnits = (accountHoldingId: string, units: number) =>
  roundedUnits(
    units -
      orders
        .filter((order) => order.transactionTypeCode !== "PURCHASE" && ["ACCEPTED", "IN_PROCESS"].includes(order.status))
        .filter((order) => holdingIdOf(order) === accountHoldingId && !order.frequency)
        .reduce((sum, { units: asked, amount, schemeCode }) => sum + (asked ?? (amount ?? 0) / priceOn(schemeCode)), 0),
  );

function holding(lines: readonly Movement[]): FundHolding {
  const { folioNumber, schemeCode, accountId } = lines[0]!;
  const found = position(lines);
  const { fundHouseCode, nav, fundRating, schemeName } = shownScheme(schemeCode);
  const { fundCategoryCode, subCategories } = categoryOf(schemeCode);
  const money = (amount: number) => ({ amount: rounded(amount, found.currency), currency: found.currency });
  // The rate of yesterday leaves out today's movements and uses yesterday's price. A holding that
  // was first bought today has no earlier rate, so its own is used and the change is 0.
  const earlier = lines.filter(({ date }) => date.slice(0, 10) < today());
  const irr = rateOfReturn(lines, found.value);
  const irrBefore = earlier.length ? rateOfReturn(earlier, position(earlier, day(-1)).value, day(-1)) : irr;
  const plan = orders.find((order) => order.accountId === accountId && order.frequency && holdingIdOf(order) === holdingIdOf(lines[0]!));
  // `txnAmount` is all money ever paid in, while `amountInvested` is only the cost of the units
  // still held. The average purchase price leaves out reinvested units, as they weren't bought.
  return {
    accountHoldingId: holdingIdOf(lines[0]!),
    fundHouseCode,
    folioNumber,
    instructionTypeCode: plan?.instructionTypeCode ?? "ONE_TIME",
    scheme: {
      schemeCode,
      schemeName,
      nav,
      fundRating,
      fundCategory: { fundCategoryCode, subCategories: subCategories?.map(({ subCategoryCode }) => ({ subCategoryCode })) },
    },
    txnAmount: money(found.paidIn),
    averagePurchaseNav: money(found.paidIn / found.bought),
    absReturn: percent((found.gain + found.paidOut) / found.paidIn),
    cagrXIRR: irr,
    investmentSummary: {
      amountInvested: money(found.cost),
      marketValue: money(found.value),
      realizedGainLoss: money(found.realised),
      unrealizedGainLoss: money(found.value - found.cost),
      dividend: money(found.reinvested),
      dividendsPaid: money(found.paidOut),
      dividendsReInvested: money(found.reinvested),
      availableUnits: freeUnits(holdingIdOf(lines[0]!), found.units),
      currentUnits: found.units,
      irr,
      irrChange: totalPercentage([irr, -irrBefore]),
      asOnDate: now().toISOString(),
    },
  };
}

/** The holdings of accounts, by scheme and folio. With `historic`, also those that were sold. */
export const holdingsOf = (accountIds: readonly string[], historic = false): FundHolding[] =>
  linesByHolding(accountIds)
    .map(holding)
    .filter(({ investmentSummary }) => historic || investmentSummary.currentUnits > 0);

/**
 * An account's plans to buy funds in instalments. With `historic`, also those that have ended. Plans that haven't bought anything yet are
 * left out.
 */
export const plansOf = (accountId: string, historic = false): RecurringFundHolding[] =>
  orders
    .filter((order) => order.accountId === accountId && order.transactionTypeCode === "PURCHASE" && order.frequency)
    .filter(({ status }) => historic || status === "ACCEPTED")
    .flatMap((order) => {
      // Sold holdings are included, so a plan stays visible after all its units were redeemed.
      const held = holdingsOf([accountId], true).find(({ accountHoldingId }) => accountHoldingId === holdingIdOf(order));
      const installments = order.installments ?? 1;
      // Instalments are counted from 0, so the last of 52 has the number 51. With 10 done, 42
      // remain.
      return held
        ? {
            ...held,
            instructionTypeCode: order.instructionTypeCode,
            installmentAmount: { amount: order.amount!, currency: schemeOf(order.schemeCode).currency },
            startDate: order.startDate,
            endDate: dueOn(order, installments - 1),
            frequency: order.frequency!,
            installmentsRemaining: installments - order.done,
          }
        : [];
    });

/**
 * Takes no date: old movements are converted in the same way as today's value. The result isn't
 * rounded here.
 */
const toLocal = (amount: number, currency: string) => amount * priceOf(currency, local);

/** The amount of a movement in rupees. */
export const worthHere = ({ amount, schemeCode }: Movement): number => toLocal(amount, schemeOf(schemeCode).currency);

/** The figures of several accounts together on a day, in rupees. */
export function figuresOn(accountIds: readonly string[], date = today()) {
  const positions = linesByHolding(accountIds, date).map((lines) => position(lines, date));
  const sum = (figure: (one: ReturnType<typeof position>) => number) =>
    sumOf(
      positions.map((one) => toLocal(figure(one), one.currency)),
      local,
    );
  // Needed before the other figures, as the rate is calculated from it. That rate treats the
  // movements of all holdings as one stream of money; it isn't an average of the holdings' rates.
  const value = sum((one) => one.value);
  return {
    positions,
    value,
    invested: sum(({ cost }) => cost),
    realised: sum(({ realised }) => realised),
    dividend: sum(({ paidOut, reinvested }) => paidOut + reinvested),
    gain: sum(({ gain }) => gain),
    rate: rateOfReturn(movementsUntil(accountIds, date), value, date, worthHere),
  };
}

/** The share of each category and its subcategories in the total value, in percent. The shares add up to 100. */
function allocation(positions: ReturnType<typeof figuresOn>["positions"]): Required<InvestmentSummary>["schemeCategories"] {
  const held = positions.filter(({ value }) => value > 0);
  // The shares are divided once, by holding, and then added up by category, so that a category and
  // its subcategories use the same rounded parts.
  const shares = divideAmount(
    100,
    held.map(({ value, currency }) => toLocal(value, currency)),
    "%",
  );
  const shareOf = (matches: (schemeCode: string) => boolean) =>
    totalPercentage(held.map(({ schemeCode }, at) => (matches(schemeCode) ? shares[at] : 0)));
  return fundCategories.flatMap(({ fundCategoryCode, fundCategoryDesc, subCategories }) => {
    const percentAllocation = shareOf((code) => categoryOf(code).fundCategoryCode === fundCategoryCode);
    if (!percentAllocation) return [];
    const kinds = subCategories
      ?.map(({ subCategoryCode, subCategoryDesc }) => ({
        subCategoryDesc,
        percentAllocation: shareOf((code) => categoryOf(code).subCategories?.[0]?.subCategoryCode === subCategoryCode),
      }))
      .filter((kind) => kind.percentAllocation);
    // A category without subcategories gets no such field, and one without a share was already
    // left out.
    return [{ fundCategoryDesc, percentAllocation, ...(kinds && { subCategories: kinds }) }];
  });
}

/** The headline figures of one account, or of all that a customer has. */
export function summaryOf(accountIds: readonly string[]): Required<InvestmentSummary> {
  const money = (amount: number) => ({ amount: rounded(amount, local), currency: local });
  // Both days are calculated in full, because yesterday's figures need yesterday's movements as
  // well as its prices.
  const [present, before] = [figuresOn(accountIds), figuresOn(accountIds, day(-1))];
  return {
    schemeCategories: allocation(present.positions),
    marketValue: money(present.value),
    amountInvested: money(present.invested),
    realizedGainLoss: money(present.realised),
    dividend: money(present.dividend),
    noOfSips: orders.filter(
      ({ accountId, frequency, transactionTypeCode, status }) =>
        accountIds.includes(accountId) && frequency && transactionTypeCode === "PURCHASE" && status === "ACCEPTED",
    ).length,
    irr: present.rate,
    profLossChange: money(present.gain - before.gain),
    irrChange: totalPercentage([present.rate, -before.rate]),
    asOnDate: now().toISOString(),
  };
}

/*
 * Produces the figures for a fund's information pages: a snapshot with graphs, the investment
 * conditions, the performance against a benchmark and the portfolio. Prices and returns of the
 * fund are taken from the schemes module, whereas the benchmark is calculated from one constant
 * yearly growth. The portfolio is a fixed table that doesn't depend on the scheme.
 */
import { day } from "../../data/dates";
import { firstDays } from "./orders";
import { categoryOf, percent, priceOn, returnsOf, schemeOf } from "./schemes";

/**
 * Thirteen days in steps of 30, oldest first: from 360 days ago up to today.
 */
const shownDays = () => Array.from({ length: 13 }, (_, at) => day(-30 * (12 - at)));

/** The growth of the whole market in a year. 0.1 is 10%. */
const marketGrowth = 0.1;

/**
 * Rounds to four decimals, which is a hundredth of a percent. A tiny loss such as -0.00001 rounds
 * to -0, and the || turns that into a plain 0.
 */
const change = (value: number) => Math.round(value * 10_000) / 10_000 || 0;

export function snapshotOf(schemeCode: string) {
  const { fundCategoryDesc, subCategories } = categoryOf(schemeCode);
  // One price for each of the last 365 days, today included. The highest and lowest of the year
  // are taken from these.
  const prices = Array.from({ length: 365 }, (_, ago) => priceOn(schemeCode, day(-ago)));
  // Both graphs use this one list, so their points belong to the same days. Each starts at 0; the
  // benchmark's last point is 360 days on, 1.1 ** (360 / 365) - 1, or 0.0986.
  const daysShown = shownDays();
  const first = priceOn(schemeCode, daysShown[0]!);
  // Schemes are recognised by the end of their name. For others this is false, and spreading false
  // adds no dividend fields.
  const pays = schemeOf(schemeCode).schemeName.endsWith("Dividend");
  return {
    fundCategoryName: [fundCategoryDesc, ...(subCategories ?? []).map(({ subCategoryDesc }) => subCategoryDesc)].join(" - "),
    weekHigh: Math.max(...prices),
    weekLow: Math.min(...prices),
    returnSinceLaunch: percent(priceOn(schemeCode) / priceOn(schemeCode, day(-9 * 365)) - 1),
    ...(pays && { latestDividend: 1.8, date: day(-30) }),
    benchmark: daysShown.map((date, at) => ({ date, priceChange: change((1 + marketGrowth) ** ((at * 30) / 365) - 1) })),
    fundGraph: daysShown.map((date) => ({ priceChange: change(priceOn(schemeCode, date) / first - 1) })),
  };
}

export function investmentDetailsOf(schemeCode: string) {
  const { minimumAmount, currency, open } = schemeOf(schemeCode);
  // A scheme without the property counts as open; only an explicit false closes it. Closing ends
  // purchases and recurring transfers, but selling and recurring withdrawals stay allowed.
  const isOpen = open !== false;
  return {
    lumpsumInvestment: {
      minInitialInvestment: minimumAmount,
      minSubsequentInvestment: minimumAmount / 2,
      minWithdrwal: minimumAmount / 2,
      minBalance: minimumAmount,
      repurchaseAllowed: isOpen,
      resellAllowed: true,
      repurchaseStartDate: day(-9 * 365),
      repurchaseEndDate: isOpen ? null : day(-200),
      purchasePricingMethod: "Forward",
      purchaseCutOffTime: 15,
      redemptionTime: 3,
    },
    systematicInvestment: {
      minInvestmentAmount: { amount: minimumAmount, currency },
      minNoOfInstallment: 6,
      dateAllowed: firstDays.join(", "),
    },
    schemeOtherDetailsDTO: { recurringTransferAllowed: isOpen, recurringWithdrawlAllowed: true },
  };
}

export function performanceOf(schemeCode: string) {
  // Up to a year this is the growth over the period, about 4.9% for 182 days. The cap at 365 makes
  // longer periods show the yearly rate, so three and five years both give 10%, not the
  // accumulated growth.
  const market = (days: number) => percent((1 + marketGrowth) ** (Math.min(days, 365) / 365) - 1);
  return [
    { id: "FUND", name: "Fund Return", schemePerformanceDTO: returnsOf(schemeCode) },
    {
      id: "BENCHMARK",
      name: "Benchmark Return",
      schemePerformanceDTO: {
        oneWeek: market(7),
        oneMonth: market(30),
        threeMonth: market(91),
        sixMonth: market(182),
        oneYear: market(365),
        threeYear: market(3 * 365),
        fiveYear: market(5 * 365),
      },
    },
  ];
}

/**
 * Allocations are listed per security. portfolioOf adds them up for the sector and repeats the sum
 * in each of its rows: 9.4, 6.1 and 4.2 give 19.7 for FIN, rounded to one decimal to remove
 * floating-point remainders.
 */
const papers: [sectorCode: string, sectorName: string, papers: [scripName: string, allocation: number][]][] = [
  [
    "FIN",
    "Financial Services",
    [
      ["Deccan Bank", 9.4],
      ["Malabar Housing Finance", 6.1],
      ["Sample Insurance", 4.2],
    ],
  ],
  [
    "TEC",
    "Information Technology",
    [
      ["Bright Software", 8.3],
      ["Cloudline Systems", 7.9],
    ],
  ],
  [
    "ENG",
    "Energy",
    [
      ["Coastal Power", 6.8],
      ["Solar Fields", 3.5],
    ],
  ],
  ["CON", "Consumer Goods", [["Daily Foods", 5.7]]],
  ["PHA", "Pharmaceuticals", [["Nilgiri Laboratories", 5.2]]],
  [
    "AUT",
    "Automobiles",
    [
      ["Pune Motors", 4.9],
      ["Two Wheels", 2.4],
    ],
  ],
];

/** The securities in a fund, with their shares and those of their sectors, in percent. */
export const portfolioOf = () =>
  papers.flatMap(([sectorCode, sectorName, scrips]) =>
    scrips.map(([scripName, allocation]) => ({
      sectorCode,
      sectorName,
      sectorAllocationValue: Math.round(scrips.reduce((sum, [, share]) => sum + share, 0) * 10) / 10,
      scripName,
      allocation,
    })),
  );

/*
 * Defines the five lists in which an account's holdings can be shown: where each is read from, its
 * columns, and which of these have totals. Small builders make the columns, and several lists
 * share the resulting objects, so a change to one of them shows in every list that uses it.
 * `summary` ties the columns to an address, and `holdingsReading` turns the chosen list's `read`
 * into a reading. Recommendations aren't part of the lists: the column's cells read them one by
 * one.
 */
import { observer } from "mobx-react-lite";
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { sumOf } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import type { Column } from "@/framework/elements/api/display/columns";
import { optionsOf } from "@/framework/elements/api/display/options";
import type { FundHolding, RecurringFundHolding } from "@/records/mutual-funds";
import { nls } from "../investment-details.texts";
import { fetchRecommendation, fetchSummary, type SummaryList } from "./model";

const texts = nls.summary;

/** Returns the gain or loss on a holding, for sold and unsold units together. */
export const gainOf = ({ investmentSummary: { realizedGainLoss, unrealizedGainLoss } }: FundHolding): Amount => {
  // The result takes the currency of the unrealised part, so both parts must be in the same one.
  // Realised 500 and unrealised -200, for example, give a gain of 300.
  const { currency } = unrealizedGainLoss;
  return { amount: sumOf([realizedGainLoss.amount, unrealizedGainLoss.amount], currency), currency };
};

/**
 * Each cell makes a reading for its own scheme, apart from the list, so the rows needn't wait for
 * it. As an observer, the component is drawn again when the value arrives; until then the span is
 * empty.
 */
const Recommendation = observer(({ schemeCode }: { schemeCode: string }) => {
  const found = useReading(() => unlessFailed(() => fetchRecommendation(schemeCode)));
  return <span>{found.value}</span>;
});

/** Includes the folio number, since a customer may hold the same scheme under several. */
const name: Column<FundHolding> = {
  key: "schemeName",
  label: texts.schemeName,
  value: ({ scheme, folioNumber }) => [scheme.schemeName, `${texts.folio} ${folioNumber}`],
};
const recommendation: Column<FundHolding> = {
  key: "recommendation",
  label: texts.recommendation,
  // The key makes React start afresh when a row comes to show another scheme, so no state of the
  // former scheme's reading is carried over.
  value: ({ scheme: { schemeCode } }) => <Recommendation key={schemeCode} schemeCode={schemeCode} />,
};
const gain: Column<FundHolding> = { key: "gainLoss", label: texts.gainLoss, value: gainOf };
/**
 * The member serves both as the column's key and as the place in `investmentSummary` where the
 * amount is found, so two figures with different members can't clash within a list.
 */
const figure = (
  label: string,
  member: "amountInvested" | "marketValue" | "dividend" | "dividendsPaid" | "dividendsReInvested",
): Column<FundHolding> => ({ key: member, label, value: ({ investmentSummary }) => investmentSummary[member] });

const invested = figure(texts.amountInvested, "amountInvested");
const marketValue = figure(texts.marketValue, "marketValue");
/**
 * The label is a parameter because the lists word the same price differently: "current price" in
 * the portfolio, just "price" among the dividends.
 */
const price = (label: string): Column<FundHolding> => ({ key: "nav", label, value: ({ scheme }) => scheme.nav });

const average = (label: string): Column<FundHolding> => ({
  key: "averagePurchaseNav",
  label,
  value: ({ averagePurchaseNav }) => averagePurchaseNav,
});

export interface Summary {
  /**
   * Takes the account's number, and whether redeemed holdings are to be included.
   */
  read: (accountId: string, historic: boolean) => Promise<readonly FundHolding[]>;
  columns: readonly Column<FundHolding>[];
  /** The columns for which there are totals. */
  summed: readonly Column<FundHolding>[];
  /** True if no orders can be placed from this list. */
  fixed?: boolean;
}

/**
 * Note the order of the arguments: the columns with totals come before the full list of columns.
 * Both are arrays of the same type, so the compiler wouldn't notice a swap.
 */
const summary = (address: SummaryList, summed: Summary["summed"], columns: Summary["columns"]): Summary => ({
  read: (accountId, historic) => fetchSummary(address, accountId, historic),
  columns,
  summed,
});

/**
 * Has the same label as `invested` but another source: without a `value` function, the figure is
 * the holding's own `txnAmount`, not one from its `investmentSummary`.
 */
const paidIn: Column<FundHolding> = { key: "txnAmount", label: texts.amountInvested };
const paidOut = figure(texts.dividendsPaid, "dividendsPaid");
const reinvested = figure(texts.dividendsReinvested, "dividendsReInvested");

/**
 * Changes only the type, so that columns for members of recurring holdings fit into a list of
 * `FundHolding` columns. The compiler no longer checks that the members exist, so use it for the
 * recurring list alone.
 */
const planned = (column: Column<RecurringFundHolding>) => column as unknown as Column<FundHolding>;

/**
 * The portfolio and the holdings are read from the same address and differ only in their columns
 * and totals. `recurring` adds `fixed` to what `summary` returns, which has no such member and so
 * doesn't overwrite it.
 */
export const summaries = {
  portfolio: summary(
    "holdings",
    [invested, marketValue, gain],
    [
      name,
      recommendation,
      price(texts.currentPrice),
      average(texts.averagePrice),
      invested,
      marketValue,
      gain,
      { key: "irr", label: texts.returnRate, decimals: 2, value: ({ investmentSummary }) => investmentSummary.irr },
    ],
  ),
  performance: summary(
    "holdings/performances",
    [invested, marketValue, gain],
    [
      name,
      recommendation,
      invested,
      marketValue,
      gain,
      { key: "absReturn", label: texts.absoluteReturn, decimals: 2 },
      { key: "cagrXIRR", label: texts.cagr, decimals: 2 },
    ],
  ),
  holdings: summary(
    "holdings",
    [paidIn, gain],
    [
      name,
      recommendation,
      paidIn,
      average(texts.price),
      figure(texts.dividendsReinvested, "dividend"),
      { key: "currentUnits", label: texts.unitsHeld, value: ({ investmentSummary }) => investmentSummary.currentUnits },
      gain,
    ],
  ),
  dividends: summary(
    "holdings/dividends",
    [invested, paidOut, reinvested, marketValue],
    [name, recommendation, invested, price(texts.price), paidOut, reinvested, marketValue],
  ),
  recurring: {
    fixed: true,
    ...summary(
      "holdings/recurring",
      [marketValue],
      [
        name,
        planned({ key: "installmentAmount", label: texts.installmentAmount }),
        planned({ key: "startDate", label: texts.startDate }),
        planned({ key: "endDate", label: texts.endDate }),
        planned({ key: "frequency", label: texts.frequency, options: optionsOf(texts.frequencies) }),
        planned({ key: "installmentsRemaining", label: texts.installmentsRemaining }),
        marketValue,
        { key: "cagrXIRR", label: texts.xirr, decimals: 2 },
      ],
    ),
  },
} satisfies Record<string, Summary>;

/**
 * Follows the keys of `summaries`. These stay known to the compiler because the object is checked
 * with `satisfies`; an annotation as a `Record` would widen them to any string.
 */
export type SummaryName = keyof typeof summaries;

/**
 * The reading takes the arguments of `read`: the account's number, then the choice about redeemed
 * holdings.
 */
export const holdingsReading = (name: SummaryName) => reading(summaries[name].read);

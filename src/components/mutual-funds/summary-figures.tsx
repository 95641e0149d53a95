/*
 * Lists an investment summary as label and value rows, with a dash for figures that are missing.
 * Profit is worked out here from value and cost, whereas the changes come ready in the summary. A
 * change that is missing or zero gets no arrow, and a negative one points down.
 */
import { numberText, rateText } from "@/base-models/formatters";
import { sumOf } from "@/base-models/money";
import { Rows } from "@/framework/elements/api/display/rows";
import { FormattedValue, valueAsText } from "@/framework/elements/api/display/value";
import type { InvestmentSummary } from "@/records/mutual-funds";
import { nls } from "./investment-details.texts";
import { Trend } from "./trend";

const texts = nls.accountsOverview;

/** Shown instead of figures that the bank doesn't return. */
const unknown = "-";

/** The cost, value and returns of investments, with their changes since the previous day. */
export function SummaryFigures(summary: InvestmentSummary) {
  // The default replaces an undefined rate, so that numberText receives the dash instead.
  const { marketValue, amountInvested, profLossChange, irr = unknown, irrChange } = summary;
  // Needs both figures; if one is missing, the row shows a dash instead of a gain. A value of 1200
  // and a cost of 1000 give 200, in the currency of the value.
  const gain = marketValue &&
    amountInvested && { ...marketValue, amount: sumOf([marketValue.amount, -amountInvested.amount], marketValue.currency) };
  return (
    <Rows
      rows={[
        { label: texts.currentValue, value: marketValue ?? unknown },
        { label: texts.investedValue, value: amountInvested ?? unknown },
        {
          label: texts.profitLoss,
          value: (
            <>
              <FormattedValue value={gain ?? unknown} />{" "}
              {!!profLossChange?.amount && <Trend up={profLossChange.amount > 0}>{`${valueAsText(profLossChange)}*`}</Trend>}
            </>
          ),
        },
        {
          label: texts.returnRate,
          value: (
            <>
              {numberText(irr)} {!!irrChange && <Trend up={irrChange > 0}>{`${rateText(irrChange)} *`}</Trend>}
            </>
          ),
        },
        { label: texts.realised, value: summary.realizedGainLoss ?? unknown },
        { label: texts.dividends, value: summary.dividend ?? unknown },
        { label: texts.sips, value: summary.noOfSips ?? unknown },
      ]}
    />
  );
}

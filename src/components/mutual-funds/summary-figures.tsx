import { sumOf } from "@/framework/base-models/money";
import { Rows } from "@/framework/elements/api/display/rows";
import { Shown, textOf } from "@/framework/elements/api/display/value";
import type { InvestmentSummary } from "@/records/mutual-funds";
import { nls } from "./investment-details.texts";
import { Trend } from "./trend";

const texts = nls.accountsOverview;

/** What investments have cost and brought, with what has changed since the day before. */
export function SummaryFigures(summary: InvestmentSummary) {
  const { profLossChange, irrChange, unrealizedGainLoss, realizedGainLoss } = summary;
  const { currency } = unrealizedGainLoss;
  const gain = { amount: sumOf([unrealizedGainLoss.amount, realizedGainLoss.amount], currency), currency };
  return (
    <Rows
      rows={[
        { label: texts.currentValue, value: summary.marketValue },
        { label: texts.investedValue, value: summary.amountInvested },
        {
          label: texts.profitLoss,
          value: (
            <>
              <Shown value={gain} />{" "}
              {!!profLossChange.amount && <Trend up={profLossChange.amount > 0}>{`${textOf(profLossChange)}*`}</Trend>}
            </>
          ),
        },
        {
          label: texts.returnRate,
          value: (
            <>
              {summary.irr} {!!irrChange && <Trend up={irrChange > 0}>{`${irrChange}% *`}</Trend>}
            </>
          ),
        },
        { label: texts.realised, value: realizedGainLoss },
        { label: texts.dividends, value: summary.dividend },
        { label: texts.sips, value: summary.noOfSips },
      ]}
    />
  );
}

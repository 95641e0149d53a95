/*
 * Shows a fund's key figures as rows once its scheme has been read. The price is dated with the
 * current date, whereas the assets carry their own date, which is left out if the fund has none.
 * Without assets, the row gets the falsy value itself and no half-filled text. The null check on
 * subscriptionOpen keeps an unknown state apart from a closed one: false reads as closed, but null
 * or undefined gives no text.
 */
import type { Reading } from "@/base-models/calls/reading";
import { getDate } from "@/base-models/dates";
import { format, formatDate } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { yesOrNo } from "@/framework/elements/api/display/options";
import { Rows } from "@/framework/elements/api/display/rows";
import { FormattedValue } from "@/framework/elements/api/display/value";
import type { InvestmentScheme } from "@/records/mutual-funds";
import { Price, Rating } from "../price";
import { nls } from "./texts";

const { bar } = nls;

/** The key figures of a fund, at the top of its information. */
export const FundInfoBar = ({ scheme }: { scheme: Reading<InvestmentScheme> }) => (
  <Loaded reading={scheme}>
    {(fund) => (
      <Rows
        rows={[
          {
            label: bar.latestPrice,
            value: (
              <>
                <Price {...fund} /> {format(bar.navAsOn, { currentDate: formatDate(getDate()) })}
              </>
            ),
          },
          { label: bar.fundManager, value: fund.fundManager },
          {
            label: bar.assets,
            value: fund.assets && (
              <>
                <FormattedValue value={fund.assets} /> {fund.assetDate && format(bar.assetsAsOn, { assetDate: formatDate(fund.assetDate) })}
              </>
            ),
          },
          { label: bar.suitability, value: yesOrNo(fund.suitable) },
          { label: bar.ranking, value: <Rating value={fund.fundRating} /> },
          { label: bar.subscription, value: fund.subscriptionOpen != null && (fund.subscriptionOpen ? bar.open : bar.closed) },
        ]}
      />
    )}
  </Loaded>
);

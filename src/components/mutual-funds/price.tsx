import { Rating as Stars } from "@mantine/core";
import { format } from "@/base-models/formatters";
import { FormattedValue } from "@/framework/elements/api/display/value";
import type { InvestmentScheme } from "@/records/mutual-funds";
import { nls } from "./mutual-funds-global.texts";
import { Trend } from "./trend";

/** Half a star counts for nothing. */
const wholeRating = (rating: number | string | null | undefined): number => Number.parseInt(`${rating}`, 10) || 0;

/** How a scheme is rated, out of 5. */
export function Rating({ value }: { value: number | string | null | undefined }) {
  const rating = wholeRating(value);
  return (
    <span role="img" aria-label={format(nls.rating, { rating })}>
      <Stars aria-hidden readOnly value={rating} count={5} size="sm" />
    </span>
  );
}

/** What a unit costs, and what has changed since the day before. */
export const Price = ({ nav, latestPriceDiff, latestPriceDiffPercent }: InvestmentScheme) => (
  <>
    <FormattedValue value={nav} />{" "}
    {latestPriceDiffPercent != null && (
      <Trend up={latestPriceDiffPercent >= 0}>{`${latestPriceDiff?.amount ?? ""}(${latestPriceDiffPercent}%)`}</Trend>
    )}
  </>
);

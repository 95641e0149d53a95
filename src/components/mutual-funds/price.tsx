import { Rating as Stars } from "@mantine/core";
import { format } from "@/base-models/formatters";
import { FormattedValue } from "@/framework/elements/api/display/value";
import type { InvestmentScheme } from "@/records/mutual-funds";
import { nls } from "./mutual-funds-global.texts";
import { Trend } from "./trend";

/** Returns a rating without half stars. Zero if there is no rating. */
const wholeRating = (rating: number | string | null | undefined): number => Number.parseInt(`${rating}`, 10) || 0;

/** The rating of a scheme, out of 5 stars. */
export function Rating({ value }: { value: number | string | null | undefined }) {
  const rating = wholeRating(value);
  return (
    <span role="img" aria-label={format(nls.rating, { rating })}>
      <Stars aria-hidden readOnly value={rating} count={5} size="sm" />
    </span>
  );
}

/** The price of a unit, and its change since the previous day. */
export const Price = ({ nav, latestPriceDiff, latestPriceDiffPercent }: InvestmentScheme) => (
  <>
    <FormattedValue value={nav} />{" "}
    {latestPriceDiffPercent != null && (
      <Trend up={latestPriceDiffPercent >= 0}>{`${latestPriceDiff?.amount ?? ""}(${latestPriceDiffPercent}%)`}</Trend>
    )}
  </>
);

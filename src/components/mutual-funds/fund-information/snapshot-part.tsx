/*
 * Shows a fund's key figures as rows and, below them, a chart of its price changes beside those of
 * the benchmark. `SnapshotPart` adds the chart only if the benchmark has entries, and `YearChart`
 * relies on that.
 */
import type { Reading } from "@/base-models/calls/reading";
import { format, formatDate, rateText } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Rows } from "@/framework/elements/api/display/rows";
import { Lines } from "../lines";
import type { Snapshot } from "./model";
import { nls } from "./texts";

const texts = nls.snapshot;

/**
 * Needs both the dividend and its date, or returns null. A dividend of 0 is still shown, since
 * it's compared with null.
 */
const dividendOf = ({ latestDividend, date }: Snapshot) =>
  latestDividend != null && date ? format(texts.dividendOn, { latestDividend, date: formatDate(date) }) : null;

/** A fund's key figures, and its past year compared with the benchmark. */
export const SnapshotPart = ({ snapshot }: { snapshot: Reading<Snapshot> }) => (
  <Loaded reading={snapshot}>
    {(found) => (
      <>
        <Rows
          rows={[
            { label: texts.fundCategory, value: found.fundCategoryName },
            { label: texts.weekHigh, value: found.weekHigh },
            { label: texts.weekLow, value: found.weekLow },
            { label: texts.returnSinceLaunch, value: rateText(found.returnSinceLaunch) },
            { label: texts.latestDividend, value: dividendOf(found) },
          ]}
        />
        {found.benchmark?.length > 0 && <YearChart {...found} />}
      </>
    )}
  </Loaded>
);

function YearChart({ benchmark, fundGraph }: Snapshot) {
  // The first and last entries exist because the caller has checked the length. They're taken as
  // the start and end of the period, so the benchmark must be in order of date. The values of
  // `fundGraph` have no dates of their own and are matched to the groups by position.
  const period = format(texts.period, { fromDate: formatDate(benchmark[0]!.date), toDate: formatDate(benchmark.at(-1)!.date) });
  return (
    <>
      <p>{period}</p>
      <Lines
        label={period}
        groups={benchmark.map(({ date }) => formatDate(date))}
        series={[
          { name: texts.benchmark, values: benchmark.map(({ priceChange }) => priceChange) },
          { name: texts.fundGraph, values: (fundGraph ?? []).map(({ priceChange }) => priceChange) },
        ]}
      />
    </>
  );
}

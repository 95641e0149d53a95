/*
 * Shows fund returns as a table with a row for each entry of the performance list and a column for
 * each period, followed by two notes.
 */
import type { Reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { Table } from "@/framework/elements/api/display/table";
import type { FundReturns } from "@/records/mutual-funds";
import type { Performance } from "./model";
import { nls } from "./texts";

const texts = nls.performance;
/**
 * The order here is the order of the columns. Each name is also looked up in the texts, so another
 * period needs a label there.
 */
const periods = ["oneWeek", "oneMonth", "threeMonth", "sixMonth", "oneYear", "threeYear", "fiveYear"] satisfies (keyof FundReturns)[];

export const PerformanceTable = ({ performance }: { performance: Reading<readonly Performance[]> }) => (
  <>
    <Table
      label={nls.parts.performance}
      rows={performance}
      columns={[
        { key: "name", label: "", value: ({ name }) => format(texts.fundReturn, { fundReturn: name }) },
        ...periods.map((period) => ({
          key: period,
          label: texts[period],
          decimals: 2,
          // An entry without `schemePerformanceDTO` keeps its row, and its cells get undefined.
          value: ({ schemePerformanceDTO }: Performance) => schemePerformanceDTO?.[period],
        })),
      ]}
    />
    <p>{texts.figures}</p>
    <p>{texts.annualized}</p>
  </>
);

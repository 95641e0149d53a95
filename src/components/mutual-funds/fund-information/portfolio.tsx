/*
 * Shows either the five largest sectors of a fund or its ten largest holdings, with a control to
 * switch between them. Both tables come from the same reading of portfolio lines, so switching
 * only sorts and cuts the lines again and reads nothing.
 */
import { SegmentedControl } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import type { Reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { Table } from "@/framework/elements/api/display/table";
import type { PortfolioLine } from "./model";
import { nls } from "./texts";

const texts = nls.portfolio;

/** Returns each sector once, though the lines repeat it for every security. */
const sectorsOf = (lines: readonly PortfolioLine[]) => [...new Map(lines.map((line) => [line.sectorCode, line])).values()];

/**
 * Lines without the figure are dropped first, because subtracting undefined gives NaN and the sort
 * order would be unreliable. `toSorted` returns a copy, so the list in the reading keeps its
 * order. For the shares 3, none, 7 and 5 and a count of 2, the result is the lines with 7 and 5.
 */
const largest = (lines: readonly PortfolioLine[], share: "sectorAllocationValue" | "allocation", count: number) =>
  lines
    .filter((line) => line[share] != null)
    .toSorted((one, other) => other[share] - one[share])
    .slice(0, count);

/** A fund's largest sectors or holdings. */
export const Portfolio = observer(({ lines, schemeName = "" }: { lines: Reading<readonly PortfolioLine[]>; schemeName?: string }) => {
  const [view, setView] = useState<"sectors" | "holdings">("sectors");
  const { value, busy, failed, retry } = lines;
  // `Table` takes a reading, so this passes on the state of `lines` and replaces only the value.
  // Without a value, `rows` isn't called.
  const rowsReading = (rows: (all: readonly PortfolioLine[]) => PortfolioLine[]) => ({ value: value && rows(value), busy, failed, retry });
  return (
    <>
      <SegmentedControl
        value={view}
        onChange={setView}
        data={[
          { value: "sectors", label: texts.sectors },
          { value: "holdings", label: texts.holdings },
        ]}
      />
      {view === "sectors" ? (
        <Table
          key={view}
          label={texts.sectors}
          rows={rowsReading((all) => largest(sectorsOf(all), "sectorAllocationValue", 5))}
          columns={[
            { key: "sectorName", label: texts.sector },
            { key: "sectorAllocationValue", label: texts.allocation },
          ]}
        />
      ) : (
        <>
          <h3>{format(texts.holdingsOf, { schemeName })}</h3>
          <Table
            key={view}
            label={texts.holdings}
            rows={rowsReading((all) => largest(all, "allocation", 10))}
            columns={[
              { key: "scripName", label: texts.scrip },
              { key: "allocation", label: texts.allocation },
            ]}
          />
        </>
      )}
    </>
  );
});

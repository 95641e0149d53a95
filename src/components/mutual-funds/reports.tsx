/*
 * Turns the rules of a single report into a complete search screen. `reportScreen` adds the
 * account, scheme and fund house that the reports share to the report's own fields and columns,
 * and passes the result to `searchScreen`. The search and the PDF download build their address and
 * query with the same `request`, so they can't drift apart. `ReportActions` adds the buttons below
 * the results, and the exported interfaces describe the lines of the individual reports.
 */
import { Button, Group } from "@mantine/core";
import { type ReactNode, useState } from "react";
import { baseService, fetchRecord } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import { useDashboard } from "@/framework/component";
import { useCall } from "@/framework/elements/api/calls/use-call";
import type { Column } from "@/framework/elements/api/display/columns";
import { labelsFrom } from "@/framework/elements/api/display/options";
import { PasswordNote } from "@/framework/elements/api/display/password-note";
import { searchScreen } from "@/framework/elements/api/forms/search-screen";
import type { Screen } from "@/framework/screen";
import { fetchFundHouseOptions } from "@/records/mutual-funds";
import { HeldSchemeFields, type SchemeSearch } from "./held-scheme-fields";
import { nls } from "./mutual-funds-reports.texts";

/** The members that each line of a report has. */
interface ReportLine {
  schemeName: string;
  fundHouseCode: string;
}

/**
 * A line splits units, values and gains into short term (`ST`) and long term (`LT`). Lines are
 * used as they arrive, without conversion, so the member names must match the response exactly.
 */
export interface CapitalGain extends ReportLine {
  financialYear: string;
  redeemDate: string;
  purchaseDate: string;
  totalUnitsST: number;
  totalUnitsLT: number;
  redemtionValueST: Amount;
  redemtionValueLT: Amount;
  purchaseValueST: Amount;
  purchaseValueLT: Amount;
  shortTermGainLoss: Amount;
  longTermGainLoss: Amount;
}

export interface Dividend extends ReportLine {
  date: string;
  units: number;
  dividendAmount: Amount;
  dividendPerUnit: Amount;
}

export interface FundTransaction extends ReportLine {
  date: string;
  transactionType: string;
  units: number;
  transactionAmount: Amount;
}

/**
 * `Address` and `Member` are type parameters so that their literal types are kept, which gives the
 * request a typed address. `Line` has to extend `ReportLine`, because the shared columns read the
 * scheme's name and the fund house's code.
 */
interface Rules<Address extends string, Member extends string, More extends Record<string, string>, Line extends ReportLine> {
  heading: string;
  /** The end of the report's address, and the member of the response that contains the report. */
  address: Address;
  member: Member;
  /** Returns the initial values of the criteria that only this report has. */
  more: () => More;
  /**
   * Renders the inputs for the criteria from `more`. They appear below the shared scheme fields.
   */
  fields: (criteria: More) => ReactNode;
  /** The columns between the scheme and its fund house. */
  before?: readonly Column<Line>[];
  columns: readonly Column<Line>[];
}

/** Returns the screen of a report about an investment account. If it's opened for an account, it searches by itself. */
export const reportScreen = <Address extends string, Member extends string, More extends Record<string, string>, Line extends ReportLine>({
  heading,
  address,
  member,
  more,
  fields,
  before = [],
  columns,
}: Rules<Address, Member, More, Line>): Screen<{ investmentAccount?: Identifier }> => {
  /** Returns the request for a report. Empty criteria are sent without a value, e.g. `schemeCode=`. */
  const request = ({ investmentAccount, ...query }: SchemeSearch & More) => ({
    url: `accounts/investmentAccounts/${encodeURIComponent(investmentAccount)}/${address}` as const,
    query: query as Omit<SchemeSearch, "investmentAccount"> & More,
  });
  return searchScreen({
    heading,
    // `more` is called for each set of initial values, so that screens don't share one object.
    initialValues: ({ investmentAccount }: { investmentAccount?: Identifier }): SchemeSearch & More => ({
      investmentAccount: investmentAccount?.value ?? "",
      fundHouseCode: "",
      schemeCode: "",
      ...more(),
    }),
    // An identifier without a value doesn't start a search, since the account is part of the
    // address.
    atOnce: ({ investmentAccount }) => !!investmentAccount?.value,
    // For account 100160004131 and the address `capitalGains`, this reads
    // `accounts/investmentAccounts/100160004131/capitalGains`. A missing report or a report
    // without `reportHoldings` counts as an empty result, not as a failure.
    async search(criteria): Promise<readonly Line[]> {
      const report = await fetchRecord<{ reportHoldings?: Line[] } | undefined>(member, request(criteria));
      return report?.reportHoldings ?? [];
    },
    lists: { houses: fetchFundHouseOptions },
    fields: (criteria) => (
      <>
        <HeldSchemeFields criteria={criteria} historic />
        {fields(criteria)}
      </>
    ),
    label: nls.searchResults,
    showLabel: true,
    // The columns depend on the loaded houses, because a line contains just the code of its fund
    // house and the label has to be looked up.
    columns: ({ houses }) => [
      { key: "schemeName", label: nls.schemeName, value: ({ schemeName }) => schemeName },
      ...before,
      { key: "fundHouseCode", label: nls.fundHouse, value: ({ fundHouseCode }) => fundHouseCode, options: labelsFrom(houses) },
      ...columns,
    ],
    // The download uses the address and criteria of the search, and differs in the added `media`,
    // which asks for a PDF.
    below: (criteria) => {
      const { url, query } = request(criteria);
      return <ReportActions download={() => baseService.downloadFile<string>({ url, query: { ...query, media: "application/pdf" } })} />;
    },
  });
};

/**
 * The buttons below a report, with a note about the file's password after a download.
 */
function ReportActions({ download }: { download: () => Promise<void> }) {
  const dashboard = useDashboard();
  // Closing the note resets this, so the next download shows it again.
  const [isNoted, note] = useState(false);
  // The note is set after the download has finished. If the download fails, the line that shows it
  // isn't reached.
  const [save, busy] = useCall(async () => {
    await download();
    note(true);
  });
  return (
    <Group mt="md">
      <Button variant="default" loading={busy} onClick={save}>
        {nls.download}
      </Button>
      <Button variant="subtle" onClick={() => dashboard.switchModule("mutual-funds")}>
        {nls.backToOverview}
      </Button>
      {isNoted && <PasswordNote texts={nls} onClose={() => note(false)} />}
    </Group>
  );
}

/*
 * Builds the search screens for a demat account's transactions, instructions and requests, which
 * differ in list, texts, columns and details. The form's criteria go to `fetchDematLines`, and the
 * lines become rows as they are or through `rowsOf`. The chosen account number also goes to
 * `Customer`, which looks the account up again to show its holders and the period. Rows are marked
 * as expanded only when `rowsOf` is given.
 */
import type { ReactNode } from "react";
import { getDate } from "@/base-models/dates";
import { format, formatDate } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import type { Column } from "@/framework/elements/api/display/columns";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { DateRange } from "@/framework/elements/api/fields/date-range";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { searchScreen } from "@/framework/elements/api/forms/search-screen";
import type { Screen } from "@/framework/screen";
import { type DematList, type DematSearch, fetchDematAccounts, fetchDematLines } from "./model";

interface Texts {
  heading: string;
  account: string;
  isin: string;
  /** The heading of the customer's details. */
  customer: string;
  dpId: string;
  accountNumber: string;
  /**
   * Labels for the first, second and third holder, in that order. Their number decides how many
   * holders are shown: with one label, only the first holder gets a row.
   */
  holders: readonly string[];
  period: string;
  lines: string;
  view: string;
  reset: string;
  noData: string;
}

/**
 * Creates a search for what has happened in a demat account within a period, for one of its securities or for all. Each row leads to its
 * security. `rowsOf` turns the lines that the bank returns into rows, if they differ.
 */
export const dematSearch = <Line extends { isin: string }, Row extends { isin: string } = Line>(
  list: DematList,
  texts: Texts,
  columns: readonly Column<Row>[],
  details?: (row: Row) => ReactNode,
  rowsOf?: (lines: readonly Line[]) => readonly Row[],
): Screen =>
  searchScreen({
    heading: texts.heading,
    initialValues: () => ({ accountNumber: "", isin: "", fromDate: "", toDate: "" }),
    search: async (criteria: DematSearch) => {
      const lines = await fetchDematLines<Line>(list, criteria);
      // Without `rowsOf` the lines are the rows, and the double cast is needed because TypeScript
      // can't know that `Row` is then `Line`. A caller that names a different `Row` type must
      // therefore pass `rowsOf` too, or the columns would look for fields that the lines don't
      // have.
      return rowsOf?.(lines) ?? (lines as readonly object[] as readonly Row[]);
    },
    buttons: { search: texts.view, clear: texts.reset },
    lists: { accounts: fetchDematAccounts },
    fields: (criteria, { accounts }) => (
      <>
        <SelectField
          label={texts.account}
          required
          options={optionsFrom(accounts, (all) =>
            all.map(({ accountNumber }) => ({ value: accountNumber.value!, label: accountNumber.displayValue! })),
          )}
          {...field(criteria, "accountNumber")}
        />
        <TextField label={texts.isin} {...field(criteria, "isin")} />
        <DateRange from={field(criteria, "fromDate")} to={field(criteria, "toDate")} max={getDate()} />
      </>
    ),
    label: texts.lines,
    empty: texts.noData,
    columns,
    details,
    expanded: !!rowsOf,
    onOpen: ({ isin }, dashboard) => {
      dashboard.loadComponent("demat-isin-search", { isin });
    },
    // With the account number as the key, a search for another account mounts a new `Customer`,
    // while a change of dates only renders the present one again.
    below: (criteria) => <Customer key={criteria.accountNumber} texts={texts} criteria={criteria} />,
  });

function Customer({ texts, criteria }: { texts: Texts; criteria: DematSearch }) {
  // The criteria hold just the account's number, so the holders and the DPID have to come from the
  // accounts themselves.
  const accounts = useReading(fetchDematAccounts);
  // The period gets a row if at least one date is filled in. With a start but no end, the row
  // shows today as the end, while the query still carries the end date as the user left it.
  const { fromDate, toDate } = criteria;
  return (
    <Loaded reading={accounts}>
      {(all) => {
        // Compares with `value`, as the options of the select field carry that and not the display
        // value. If no account matches, the optional chaining below leaves the values undefined
        // instead of throwing.
        const account = all.find(({ accountNumber }) => accountNumber.value === criteria.accountNumber);
        const holders = [account?.firstHolder, account?.secondHolder, account?.thirdHolder];
        return (
          <PageSection heading={texts.customer}>
            <Rows
              rows={[
                { label: texts.dpId, value: account?.dpId },
                { label: texts.accountNumber, value: account?.accountNumber },
                ...texts.holders.map((label, at) => ({ label, value: holders[at] })),
                !!(fromDate || toDate) && {
                  label: texts.period,
                  value: format("{from} – {to}", { from: formatDate(fromDate), to: formatDate(toDate || getDate()) }),
                },
              ]}
            />
          </PageSection>
        );
      }}
    </Loaded>
  );
}

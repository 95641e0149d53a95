/*
 * Shows one list of an account's holdings with its filters and, unless the list is fixed, the
 * orders that can be placed for each holding. `HoldingSummary` reads the holdings when it appears
 * and again when the checkbox for redeemed ones changes. The two select fields only narrow down
 * what has been read. `List` then builds the table, with groups and totals as long as neither
 * scheme nor category is chosen.
 */
import { Box } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import type { Identifier } from "@/base-models/values";
import { useDashboard } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import type { Action } from "@/framework/elements/api/display/action";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { CheckboxField } from "@/framework/elements/api/fields/checkbox-field";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type FundHolding, fetchFundCategories } from "@/records/mutual-funds";
import type { HeldScheme } from "../held-scheme";
import { nls } from "../investment-details.texts";
import { Rating } from "../price";
import { all, type CategoryNames, categoriesOf, filtered, grouped, namesOf, schemesOf, sumsOf, type WantedHoldings } from "./holding-list";
import styles from "./investment-details-dashboard.module.css";
import { holdingsReading, type Summary, type SummaryName, summaries } from "./summaries";

const texts = nls.summary;

/** The orders that can be placed for a scheme: label, screen and kind of order. The last value is true if the order needs units to sell. */
const deals = [
  [nls.menu.purchase, "purchase-mutual-fund-train", "ONE_TIME"],
  [nls.menu.sip, "purchase-mutual-fund-train", "SIP"],
  [nls.menu.redeem, "redeem-funds-global", "ONE_TIME", true],
  [nls.menu.swp, "redeem-funds-global", "SWP", true],
  [nls.menu.switch, "switch-funds-global", "ONE_TIME", true],
] as const;

interface Props {
  name: SummaryName;
  investmentAccount: Identifier;
  /** The filters. They're an observable record that is kept while the user is on an order's screen. */
  wanted: WantedHoldings;
}

/** One of the account's lists of holdings: grouped by category with totals, or filtered. */
export const HoldingSummary = observer(({ name, investmentAccount, wanted }: Props) => {
  // The reading is created once and stays with the component, so a changed `name` alone would not
  // replace it. The parent must therefore give the component a key that changes with the list and
  // the account.
  const [found] = useState(() => holdingsReading(name));
  // Takes `historic` from the record at the time of the call, so the first read respects a filter
  // that was set earlier. The effect calls it with `void` because React would take a returned
  // value for a cleanup function.
  const read = () => found.read(investmentAccount.value!, wanted.historic);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another list or account creates the component again
  useEffect(() => void read(), []);
  // Until the categories are there, `namesOf` falls back to an empty list, and the headings and
  // options show codes instead of names. The holdings don't have to wait for them.
  const names = namesOf(useReading(() => unlessFailed(fetchFundCategories)).value);
  const kind: Summary = summaries[name];
  return (
    <>
      <Box mb="sm">
        <CheckboxField label={nls.includeRedeemed} {...field(wanted, "historic", read)} />
      </Box>
      <Loaded reading={found}>
        {(holdings) => (
          <>
            <FormSection>
              <SelectField label={nls.searchScheme} options={schemesOf(holdings)} required {...field(wanted, "scheme")} />
              <SelectField label={nls.selectCategory} options={categoriesOf(holdings, names)} required {...field(wanted, "category")} />
            </FormSection>
            <List
              kind={kind}
              label={texts[name]}
              investmentAccount={investmentAccount}
              holdings={filtered(holdings, wanted)}
              names={names}
              flat={wanted.scheme !== all || wanted.category !== all}
            />
          </>
        )}
      </Loaded>
    </>
  );
});

interface ListProps extends Pick<Props, "investmentAccount"> {
  kind: Summary;
  label: string;
  holdings: readonly FundHolding[];
  names: CategoryNames;
  /** True if the table has no headings and totals. */
  flat: boolean;
}

/**
 * Builds the table for holdings that are already filtered. Columns, summed columns and the
 * presence of actions all come from `kind`, so the lists differ by their entry in `summaries` and
 * not by code here.
 */
function List({ kind, label, holdings, names, flat, investmentAccount }: ListProps) {
  const dashboard = useDashboard();
  // Orders marked as selling are left out if the holding has no available units. With 0 units,
  // only purchase and SIP are offered; with 12.5 units, all five are.
  const actionsOf = ({ scheme, fundHouseCode, folioNumber, accountHoldingId, investmentSummary }: FundHolding): Action[] =>
    deals
      .filter(([, , , sells]) => !sells || investmentSummary.availableUnits > 0)
      .map(([label, screen, instructionTypeCode]) => ({
        label,
        opens: screen,
        // `satisfies` checks the parameters against `HeldScheme` when compiling, so a required
        // field added to that interface must be filled in here, too.
        onClick: () =>
          dashboard.loadNamed(screen, {
            schemeCode: scheme.schemeCode,
            schemeName: scheme.schemeName,
            fundHouseCode,
            folioNumber,
            holdingId: accountHoldingId,
            instructionTypeCode,
            investmentAccount,
          } satisfies HeldScheme),
      }));
  // Used for the subtotals of each group and for the total of the whole list, so both add up the
  // same columns.
  const sums = (label: string, rows: readonly FundHolding[]) => ({ label, values: sumsOf(rows, kind.summed) });
  // A filtered or empty list has no groups, and then the totals and the page size are left out as
  // well. Otherwise the page size is the number of holdings, which keeps the groups together on
  // one page. For 12 holdings in categories of 7 and 5, there are two groups with subtotals, one
  // total and a page of 12.
  const groups = flat ? [] : grouped(holdings, names);
  return (
    <PageSection>
      <div className={styles.schemes}>
        <Table
          label={label}
          rows={holdings}
          columns={kind.columns}
          {...(groups.length > 0 && {
            groups: groups.map(({ heading, holdings: rows }) => ({ heading, rows, sums: sums(texts.subTotal, rows) })),
            sums: sums(texts.total, holdings),
            pageSize: holdings.length,
          })}
          {...(!kind.fixed && {
            actions: actionsOf,
            actionsHead: nls.moreOptions,
            details: (holding: FundHolding) => <More {...holding} />,
          })}
        />
      </div>
    </PageSection>
  );
}

/**
 * Receives a holding spread into its props. The rating is passed as an element, while the other
 * values are left to `Rows` to display.
 */
const More = ({ folioNumber, scheme, investmentSummary }: FundHolding) => (
  <Rows
    rows={[
      { label: texts.folio, value: folioNumber },
      { label: texts.rating, value: <Rating value={scheme.fundRating} /> },
      { label: texts.units, value: investmentSummary.availableUnits },
      { label: texts.dividendsReinvested, value: investmentSummary.dividend },
    ]}
  />
);

/*
 * Lists up to four fund holdings with their price and change, each marked as top or bottom. The
 * rows keep the order in which the bank returns them; sorting serves only to decide which mark a
 * holding gets. The date below the table is that of the first holding.
 */
import { Text } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { format, formatDate, joinTexts } from "@/base-models/formatters";
import { Trend } from "@/components/mutual-funds/trend";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { screen } from "@/framework/screen";
import type { FundHolding } from "@/records/mutual-funds";
import { fetchTopFunds } from "../model";
import { nls } from "./texts";

/**
 * The largest number of rows. Further holdings are neither shown nor compared.
 */
const most = 4;

/** The schemes that did worst and best since the previous day. Shows nothing if the customer has none. */
export default screen(
  () => ({ funds: reading(() => fetchTopFunds(true)) }),
  ({ funds }) =>
    funds.value?.length === 0 ? null : (
      <PageSection heading={nls.heading}>
        <Loaded reading={funds}>
          {(holdings) => {
            const listed = holdings.slice(0, most);
            // The better half gets the mark for top, rounded up: of four holdings two are top, of
            // three also two, and a single one is top even if it fell. `toSorted` copies the list,
            // so `listed` keeps the bank's order. The copy holds the same objects, which
            // `best.includes` relies on, as it compares by identity.
            const best = listed
              .toSorted((a, b) => b.investmentSummary.irrChange - a.investmentSummary.irrChange)
              .slice(0, Math.ceil(listed.length / 2));
            // A customer may have the same fund under several folio numbers, each with its own change. Some banks don't return the number.
            const nameOf = (holding: FundHolding) => [
              holding.scheme.schemeName,
              joinTexts([best.includes(holding) ? nls.top : nls.bottom, holding.folioNumber && format(nls.folio, holding)]),
            ];
            return (
              <>
                <Table
                  label={nls.heading}
                  rows={listed}
                  columns={[
                    { key: "name", label: nls.name, value: nameOf },
                    { key: "price", label: nls.price, value: ({ scheme }) => scheme.nav },
                    {
                      key: "change",
                      label: nls.change,
                      decimals: 2,
                      value: ({ investmentSummary }) => investmentSummary.irrChange,
                      // A change of zero, or none at all, gets no arrow. The `!!` matters, since
                      // React would render a bare 0 as text in front of the value.
                      before: ({ investmentSummary: { irrChange } }) => !!irrChange && <Trend up={irrChange > 0} />,
                    },
                  ]}
                />
                {holdings[0] && (
                  <Text size="sm" mt="sm">
                    {format(nls.asOn, { asOnDate: formatDate(holdings[0].investmentSummary.asOnDate) })}
                  </Text>
                )}
              </>
            );
          }}
        </Loaded>
      </PageSection>
    ),
  { reads: "funds" },
);

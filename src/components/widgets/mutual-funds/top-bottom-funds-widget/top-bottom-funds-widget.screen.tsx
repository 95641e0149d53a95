import { Text } from "@mantine/core";
import { format, formatDate } from "@/framework/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { reading } from "@/framework/elements/api/calls/reading";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { screen } from "@/framework/screen";
import { fetchTopFunds } from "../model";
import { nls } from "./texts";

const most = 4;

export default screen(
  () => ({ funds: reading(() => fetchTopFunds(true)) }),
  ({ funds }) => (
    <PageSection heading={nls.heading}>
      <Loaded reading={funds}>
        {(holdings) => (
          <>
            <Table
              label={nls.heading}
              rows={holdings.slice(0, most)}
              columns={[
                { key: "name", label: nls.name, value: ({ scheme }) => scheme.schemeName },
                { key: "price", label: nls.price, value: ({ scheme }) => scheme.nav },
                { key: "change", label: nls.change, value: ({ investmentSummary }) => investmentSummary.irrChange },
              ]}
            />
            {holdings[0] && (
              <Text size="sm" mt="sm">
                {format(nls.asOn, { asOnDate: formatDate(holdings[0].investmentSummary.asOnDate) })}
              </Text>
            )}
          </>
        )}
      </Loaded>
    </PageSection>
  ),
  { reads: "funds" },
);

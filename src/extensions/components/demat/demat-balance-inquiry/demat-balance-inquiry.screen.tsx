import { accountInquiry } from "@/framework/elements/api/accounts/account-inquiry";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { dematChoice, fetchSecurityHoldings, type SecurityHolding } from "../model";
import { nls } from "./texts";

/** Shows the securities in a demat account, and those that are still pending. */
export default accountInquiry(
  { heading: nls.heading, label: nls.selectAccount, read: fetchSecurityHoldings, ...dematChoice },
  ({ answer }, dashboard) => (
    <Loaded reading={answer}>
      {({ freeBalance, pendingBalance }) =>
        [
          { heading: nls.sub_heading1, holdings: freeBalance },
          { heading: nls.sub_heading2, holdings: pendingBalance },
        ].map(({ heading, holdings }) => (
          <PageSection key={heading} heading={heading}>
            <Table<SecurityHolding>
              label={heading}
              rows={holdings ?? []}
              empty={nls.noData}
              columns={[
                { key: "sr", label: nls.sr, rowNumber: true, value: (holding) => String(holdings.indexOf(holding) + 1) },
                { key: "isin", label: nls.isin },
                { key: "companyName", label: nls.company },
                { key: "scripType", label: nls.scrip },
                { key: "quantity", label: nls.balance },
                { key: "marketRate", label: nls.market_rate },
                { key: "marketValue", label: nls.market_value },
                { key: "statusDescription", label: nls.status },
                { key: "remarks", label: nls.remarks },
              ]}
              onOpen={({ isin }) => dashboard.loadComponent("demat-isin-search", { isin })}
            />
          </PageSection>
        ))
      }
    </Loaded>
  ),
);

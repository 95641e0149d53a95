import { Button } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { getDate, monthsAfter } from "@/base-models/dates";
import { nls } from "@/components/payments/fund-transfer-history.texts";
import { fetchHistory, TransferHistory } from "@/components/payments/transfer-history";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { type ComponentParams, screen } from "@/framework/screen";

/** The last transfers, on the dashboard. */
export default screen(
  (_: ComponentParams) => ({
    payments: reading(() => fetchHistory(monthsAfter(getDate("ISO_DATE"), -2), getDate("ISO_DATE"))),
  }),
  ({ payments }, dashboard) => (
    <PageSection
      heading={nls.heading.FundsTransferHistory}
      aside={
        <Button variant="subtle" onClick={() => dashboard.loadComponent("fund-transfer-history")}>
          {nls.FundsTransferHistory.viewAll}
        </Button>
      }
    >
      <TransferHistory payments={payments} pageSize={5} />
    </PageSection>
  ),
  { reads: "payments" },
);

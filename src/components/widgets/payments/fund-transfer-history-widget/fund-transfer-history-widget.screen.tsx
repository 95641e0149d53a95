import { reading } from "@/base-models/calls/reading";
import { addMonths, getDate } from "@/base-models/dates";
import { nls } from "@/components/payments/fund-transfer-history.texts";
import { fetchHistory, TransferHistory } from "@/components/payments/transfer-history";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { type ComponentParams, screen } from "@/framework/screen";

/** The latest transfers, on the dashboard. */
export default screen(
  (_: ComponentParams) => ({
    payments: reading(() => fetchHistory(addMonths(getDate("ISO_DATE"), -2), getDate("ISO_DATE"))),
  }),
  ({ payments }) => (
    <PageSection
      heading={nls.heading.FundsTransferHistory}
      aside={
        <ScreenButton variant="subtle" to="fund-transfer-history">
          {nls.FundsTransferHistory.viewAll}
        </ScreenButton>
      }
    >
      <TransferHistory payments={payments} pageSize={5} />
    </PageSection>
  ),
  { reads: "payments" },
);

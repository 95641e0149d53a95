import { reading } from "@/base-models/calls/reading";
import { NoticeTable } from "@/components/liquidity-management/notice-table";
import { nls } from "@/components/liquidity-management/notification-details.texts";
import { fetchNotications } from "@/components/liquidity-management/sweeps";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { ScreenLink } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";

/** The latest notifications about liquidity structures. */
export default screen(
  () => ({ notices: reading(async () => (await fetchNotications()).slice(0, 3)) }),
  ({ notices }) => (
    <PageSection
      heading={nls.header}
      aside={
        <ScreenLink size="sm" to="view-notification-details">
          {nls.viewAll}
        </ScreenLink>
      }
    >
      <NoticeTable rows={notices} />
    </PageSection>
  ),
  { reads: "notices" },
);

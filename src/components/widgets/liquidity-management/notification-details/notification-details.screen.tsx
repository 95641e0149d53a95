import { Anchor } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { NoticeTable } from "@/components/liquidity-management/notice-table";
import { nls } from "@/components/liquidity-management/notification-details.texts";
import { fetchNotications } from "@/components/liquidity-management/sweeps";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { screen } from "@/framework/screen";

/** The newest of what the bank tells of the structures. */
export default screen(
  () => ({ notices: reading(async () => (await fetchNotications()).slice(0, 3)) }),
  ({ notices }, dashboard) => (
    <PageSection
      heading={nls.header}
      aside={
        <Anchor component="button" type="button" size="sm" onClick={() => dashboard.loadComponent("view-notification-details")}>
          {nls.viewAll}
        </Anchor>
      }
    >
      <NoticeTable rows={notices} />
    </PageSection>
  ),
  { reads: "notices" },
);

import { Markup } from "@/framework/elements/api/display/markup";
import { PageSection } from "@/framework/elements/api/display/page-section";
import type { BannerMessage } from "@/framework/elements/core/banner/banner";
import { nls } from "@/framework/elements/core/banner/texts";
import { type ComponentParams, screen } from "@/framework/screen";

/** All of the bank's announcements. */
export default screen(
  ({ dashboard, params }: ComponentParams<readonly BannerMessage[]>) => ({
    bannerMessages: params,
    opened() {
      dashboard.headerName = nls.heading;
    },
  }),
  ({ bannerMessages }) =>
    bannerMessages.map(({ mapId, content }) => (
      <PageSection key={mapId}>
        <Markup html={content} />
      </PageSection>
    )),
);

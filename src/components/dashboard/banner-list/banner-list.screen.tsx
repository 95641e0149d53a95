import { Markup } from "@/framework/elements/api/display/markup";
import { PageSection } from "@/framework/elements/api/display/page-section";
import type { BannerMessage } from "@/framework/elements/core/banner/banner";
import { nls } from "@/framework/elements/core/banner/texts";
import { type ComponentParams, screen } from "@/framework/screen";

/** All of the bank's announcements. */
export default screen(
  ({ params }: ComponentParams<readonly BannerMessage[]>) => ({
    bannerMessages: params,
  }),
  ({ bannerMessages }) =>
    bannerMessages.map(({ mapId, content }) => (
      <PageSection key={mapId}>
        <Markup html={content} />
      </PageSection>
    )),
  { heading: nls.heading },
);

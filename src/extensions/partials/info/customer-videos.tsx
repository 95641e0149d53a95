import { openPortal } from "@/base-models/portal";
import { nls } from "@/extensions/resources/nls/customer-videos";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { PageSection } from "@/framework/elements/api/display/page-section";

/** Links to the videos, which are on the bank's page with all its videos. */
export default function CustomerVideos() {
  return (
    <PageSection>
      <p>{nls.about}</p>
      <CallButton onClick={() => openPortal("CUSTOMER_VIDEOS_URL")}>{nls.watch}</CallButton>
    </PageSection>
  );
}

import { openPortal } from "@/base-models/portal";
import { nls } from "@/extensions/resources/nls/customer-videos";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { PageSection } from "@/framework/elements/api/display/page-section";

/** The films lie with the bank's other films. */
export default function CustomerVideos() {
  return (
    <PageSection>
      <p>{nls.about}</p>
      <CallButton onClick={() => openPortal("CUSTOMER_VIDEOS_URL")}>{nls.watch}</CallButton>
    </PageSection>
  );
}

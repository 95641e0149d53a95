import { nls } from "@/extensions/resources/nls/customer-videos";
import { openPortal } from "@/framework/base-models/portal";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { OutsidePages } from "@/framework/elements/api/links/outside-pages";

/** The films lie with the bank's other films. */
export default function CustomerVideos() {
  const link = <CallButton onClick={() => openPortal("CUSTOMER_VIDEOS_URL")}>{nls.watch}</CallButton>;
  return <OutsidePages pages={[{ about: nls.about, link }]} />;
}

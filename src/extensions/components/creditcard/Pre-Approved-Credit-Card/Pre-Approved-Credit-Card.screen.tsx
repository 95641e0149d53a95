/*
 * Shows a note and a control that leads to another website after a question. HandOver gets the
 * name of a property, PRE_APPROVED_CARD_URL, rather than an address. The view model is empty
 * because the screen neither reads nor keeps anything itself.
 */
import { PageSection } from "@/framework/elements/api/display/page-section";
import { HandOver } from "@/framework/elements/api/links/hand-over";
import { screen } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "./texts";

const preApproved = () => ({});

/** Leads customers to the credit card that the bank has already approved for them. */
export default screen(
  preApproved,
  () => (
    <PageSection>
      <p>{nls.note}</p>
      <HandOver
        label={nls.preapproved}
        property="PRE_APPROVED_CARD_URL"
        texts={{
          heading: nls.preapprovedcardheader,
          question: nls.redirectionMsg,
          confirm: generic.common.proceed,
          cancel: generic.common.cancel,
        }}
      />
    </PageSection>
  ),
  { heading: nls.preapprovedcardheader },
);

/*
 * Shows the certificate once more and sends the removal request when the user confirms.
 */
import { initiated } from "@/framework/elements/api/confirm-screen/confirmation";
import { Review } from "@/framework/elements/api/forms/review";
import { childScreen } from "@/framework/screen";
import { certificateRows } from "../certificate";
import { nls } from "../digital-signature-enroll.texts";
import type { DigitalSignatureDeenrol } from "./view-model";

/**
 * The flow is the view model of the previous screen, whose form appears only after the details are
 * loaded.
 */
export default childScreen<DigitalSignatureDeenrol>((flow) => (
  <Review
    transactionName={nls.heading4}
    rows={certificateRows(flow.details.value!)}
    confirmation={{ transactionName: nls.heading3, heading: nls.heading3, successMessage: initiated(nls.successMsgDeEnroll) }}
    onConfirm={flow.signdeEnroll}
  />
));

/*
 * Shows what will be enrolled and sends it when the user confirms.
 */
import { initiated } from "@/framework/elements/api/confirm-screen/confirmation";
import { Review } from "@/framework/elements/api/forms/review";
import { childScreen } from "@/framework/screen";
import { certificateRows } from "../certificate";
import { nls } from "../digital-signature-enroll.texts";
import type { DigitalSignatureEnrol } from "./view-model";

/**
 * The key's serial number is written after the spread, so it replaces that of a certificate the
 * bank already has. The other rows still come from the bank's details, which may be empty.
 */
export default childScreen<DigitalSignatureEnrol>((flow) => (
  <Review
    transactionName={nls.heading1}
    rows={[
      { label: nls.userId, value: flow.userId },
      ...certificateRows({ ...flow.details.value!, serialNumber: flow.key.value!.serialNumber }),
    ]}
    confirmation={{ transactionName: nls.heading, heading: nls.heading2, successMessage: initiated(nls.successMsgEnroll) }}
    onConfirm={flow.enroll}
  />
));

import { withOutcome } from "@/components/approvals/model";
import { inParts } from "@/components/approvals/parts-text";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Review } from "@/framework/elements/api/forms/review";
import { reviewScreen } from "@/framework/elements/api/forms/review-screen";
import type { LocationKind } from "@/records/locations";
import { nls } from "../locations.texts";
import { downloadStatus, uploadDocument } from "../model";

/** An uploaded file. For an approver it's only a name, as the bank stores no more for the review. */
interface Upload {
  type: LocationKind;
  file: File | string;
}

/** The review of a file with many ATMs or branches. A report with the outcome of each can be downloaded, also later. */
export default reviewScreen<Upload>(({ type, file }, _, recordId) => (
  <Review
    transactionName={nls.header}
    banner={nls.reviewBanner}
    rows={[
      { label: nls.inputType, value: nls.reviewFile[type] },
      { label: nls.fileLabel, value: typeof file === "string" ? file : file.name },
    ]}
    onConfirm={async () => withOutcome(await uploadDocument(file as File, type))}
    atEachStatus // also if none was accepted
    confirmation={({ recordId, transactionAction, isUnread }) => ({
      ...inParts(transactionAction?.transactionDTO, nls.takenInPart),
      pending: isUnread, // the bank may have refused all of them
      actions: [!!recordId && { label: nls.recordStatus, tells: true, onClick: () => downloadStatus(recordId) }],
    })}
  >
    {recordId && <CallButton onClick={() => downloadStatus(recordId)}>{nls.recordStatus}</CallButton>}
  </Review>
));

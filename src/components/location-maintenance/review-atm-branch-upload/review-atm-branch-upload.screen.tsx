import { withOutcome } from "@/components/approvals/model";
import { inParts } from "@/components/approvals/parts-text";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Review } from "@/framework/elements/api/forms/review";
import { reviewScreen } from "@/framework/elements/api/forms/review-screen";
import type { LocationKind } from "@/records/locations";
import { nls } from "../locations.texts";
import { downloadStatus, uploadDocument } from "../model";

/** An approver learns the file's name: the bank keeps no more for the review. */
interface Upload {
  type: LocationKind;
  file: File | string;
}

/** Many ATMs or branches from a file. What became of each is told by a file, also to whoever looks for it later. */
export default reviewScreen<Upload>(({ type, file }, _, recordId) => (
  <Review
    transactionName={nls.header}
    banner={nls.reviewBanner}
    rows={[
      { label: nls.inputType, value: nls.reviewFile[type] },
      { label: nls.fileLabel, value: typeof file === "string" ? file : file.name },
    ]}
    onConfirm={async () => withOutcome(await uploadDocument(file as File, type))}
    atEachStatus // also where none of them was taken
    confirmation={({ recordId, transactionAction }) => ({
      ...inParts(transactionAction?.transactionDTO, nls.takenInPart),
      actions: [!!recordId && { label: nls.recordStatus, tells: true, onClick: () => downloadStatus(recordId) }],
    })}
  >
    {recordId && <CallButton onClick={() => downloadStatus(recordId)}>{nls.recordStatus}</CallButton>}
  </Review>
));

import { showMessages } from "@/base-models/messages";
import { FailedCall } from "@/base-models/request";
import { baseService, fetchOnlyList } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import type { TrackedKeys } from "@/records/applications";
import { fetchChanges } from "../history";
import { nls } from "./texts";

/** The decisions that an applicant can make on the bank's offer, by their codes. */
export type OfferDecision = keyof typeof nls.decided;

export interface LoanOffer {
  documents: readonly { id: string; name: string }[];
  decision?: OfferDecision;
}

const url = "submissions/{submissionId}/applications/{applicationId}";

async function fetchDocuments(place: TrackedKeys): Promise<LoanOffer["documents"]> {
  const offerDocuments: { documentId: Identifier; title?: string }[] = await fetchOnlyList(
    { url: `${url}/offerDocuments` as const },
    place,
  );
  return offerDocuments.map(({ documentId, title }) => ({ id: documentId.value, name: title ?? nls.decisionLetter }));
}

/** True if the remarks in the application's history are the code of a decision on the offer. */
export const isDecision = (remarks = ""): remarks is OfferDecision => remarks in nls.decided;

const fetchDecision = async (place: TrackedKeys): Promise<OfferDecision | undefined> =>
  (await fetchChanges(place)).map(({ remarks }) => remarks).find(isDecision);

export async function fetchOffer({ submissionId, applicationId }: TrackedKeys): Promise<LoanOffer> {
  const place = { submissionId, applicationId };
  const [documents, decision] = await Promise.all([fetchDocuments(place), fetchDecision(place)]);
  return { documents, decision };
}

/** Sends the applicant's decision on the offer. Returns false if that fails, after showing a message. */
export async function decide(status: OfferDecision, { submissionId, applicationId }: TrackedKeys): Promise<boolean> {
  const place = { submissionId, applicationId };
  const findOutcome = async () => ((await fetchDecision(place)) === status ? { status: { result: "SUCCESSFUL" } } : undefined);
  try {
    await baseService.update({ url: `${url}/offers/{status}` as const, showMessage: false, findOutcome }, { ...place, status });
    return true;
  } catch (error) {
    if (!(error instanceof FailedCall)) throw error;
    showMessages(null, [error.status ? nls.messages[status] : nls.messages.errorContacting]);
    return false;
  }
}

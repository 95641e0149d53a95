/*
 * Reads the user's submissions, splits them into drafts and submitted applications, and completes
 * the latter with a batch of further calls. `fetchApplications` builds the list first, and
 * `fetchProgress` then changes those same objects in place, so its failure leaves a list that can
 * still be shown. `resume` starts from a draft of that list.
 */
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { switchPage } from "@/base-models/page";
import { batchCalls } from "@/base-models/service/batch-calls";
import { baseService, fetchList } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import type { SubmittedApplication, TrackedDetails } from "@/records/applications";

interface Submission {
  submissionId: Identifier;
  /**
   * Can be a boolean or a text, so it's compared as text. In a plain truth test, "false" would
   * count as submitted.
   */
  submitted: boolean | "true" | "false";
  productGroupCode: string;
  productGroupName: string;
  applications?: SubmittedApplication[];
}

/** A submitted application, with the details that the list shows. */
export interface Followed extends SubmittedApplication, Pick<Submission, "submissionId" | "productGroupName"> {
  /**
   * A whole number of per cent. It stays undefined if the bank gives none or the call fails.
   */
  progress?: number;
  submittedOn?: string;
}

export interface Applications {
  drafts: readonly Submission[];
  submitted: readonly Followed[];
}

/** Adds each application's progress and date of submission. The list can be shown without them. */
async function fetchProgress(followed: readonly Followed[]): Promise<void> {
  if (!followed.length) return;
  const { parts } = await batchCalls(
    () =>
      followed.flatMap(
        ({ submissionId, applicationId }, at): Promise<{ overAllProgress?: number; applicationDetails?: TrackedDetails }>[] => {
          // Each application takes two consecutive content IDs, progress first and details second:
          // the one at index 0 has 0 and 1, the one at index 2 has 4 and 5.
          const application = { submissionId: submissionId.value, applicationId: applicationId.value };
          const url = "submissions/{submissionId}/applications/{applicationId}";
          return [
            baseService.fetch({ url: `${url}/progress`, headers: { "Content-Id": `${2 * at}` } }, application),
            baseService.fetch({ url, headers: { "Content-Id": `${2 * at + 1}` } }, application),
          ];
        },
      ),
    { showMessage: false, selfLoader: true },
  );
  // Relies on the parts being in the order of the calls. For index 2, the slice starts at part 4,
  // so `state` is the progress and `known` the details. Another call for each application would
  // change the factor 2 here and in the content IDs.
  followed.forEach((one, at) => {
    const [state, known] = parts.slice(2 * at).map(({ answer }) => answer);
    // Cuts the fraction off instead of rounding, so 99.9 becomes 99 and an unfinished application
    // doesn't show 100%.
    one.progress = state?.overAllProgress === undefined ? undefined : Math.trunc(Number(state.overAllProgress));
    one.submittedOn = known?.applicationDetails?.submissionDate;
  });
}

/** Reads the user's submitted applications and drafts. If a submission contains several applications, only the first is listed. */
export async function fetchApplications(): Promise<Applications> {
  const submissions: Submission[] = await fetchList("submissions", { url: "submissions" });
  const isSubmitted = ({ submitted }: Submission) => `${submitted}` === "true";
  // A submitted entry without applications gives no row here, and it isn't among the drafts
  // either.
  const submitted = submissions
    .filter(isSubmitted)
    .flatMap(({ submissionId, productGroupName, applications = [] }): Followed[] =>
      applications.slice(0, 1).map((application) => ({ ...application, submissionId, productGroupName })),
    );
  await unlessFailed(() => fetchProgress(submitted));
  return { drafts: submissions.filter((one) => !isSubmitted(one)), submitted };
}

/** Leaves the page to continue a draft with the data that is stored at the bank. */
export const resume = ({ submissionId, productGroupCode, productGroupName }: Submission): void =>
  switchPage({ homeComponent: { component: "product-base", module: "origination", query: { context: "index" } } }, false, {
    submissionId: JSON.stringify(submissionId),
    productCode: productGroupCode,
    productDescription: productGroupName,
  });

import { switchPage } from "@/framework/base-models/page";
import { baseService } from "@/framework/base-models/service-base";
import type { SubmittedApplication, TrackedDetails } from "@/records/applications";
import type { Identifier } from "@/records/values";

interface Submission {
  submissionId: Identifier;
  submitted: boolean | "true" | "false";
  productGroupCode: string;
  productGroupName: string;
  applications?: SubmittedApplication[];
}

/** An application at the bank, as its list shows it. */
export interface Followed extends SubmittedApplication, Pick<Submission, "submissionId" | "productGroupName"> {
  progress?: number;
  submittedOn?: string;
}

export interface Applications {
  drafts: readonly Submission[];
  submitted: readonly Followed[];
}

const parts = ["/progress", ""];

/** How far each application has come, and since when the bank has it. The list is good without it, too. */
async function fetchStates(followed: readonly Followed[]): Promise<void> {
  if (!followed.length) return;
  const { batchDetailResponseDTOList: answers } = await baseService.batch<{
    overAllProgress?: number;
    applicationDetails?: TrackedDetails;
  }>({ url: "batch", showMessage: false, selfLoader: true }, undefined, {
    batchDetailRequestList: followed.flatMap(({ submissionId, applicationId }, at) =>
      parts.map((part, place) => ({
        methodType: "GET" as const,
        uri: {
          value: `/submissions/{submissionId}/applications/{applicationId}${part}`,
          params: { submissionId: submissionId.value, applicationId: applicationId.value },
        },
        headers: { "Content-Id": parts.length * at + place, "Content-Type": "application/json" },
      })),
    ),
  });
  followed.forEach((one, at) => {
    const [state, known] = answers.slice(parts.length * at).map(({ status, responseObj }) => (status < 400 ? responseObj : {}));
    one.progress = state?.overAllProgress === undefined ? undefined : Math.trunc(Number(state.overAllProgress));
    one.submittedOn = known?.applicationDetails?.submissionDate;
  });
}

/** All that the user applies for. Of several applications in one, the first is followed. */
export async function fetchApplications(): Promise<Applications> {
  const { submissions = [] }: { submissions?: Submission[] } = await baseService.fetch({ url: "submissions" });
  const isSubmitted = ({ submitted }: Submission) => `${submitted}` === "true";
  const submitted = submissions
    .filter(isSubmitted)
    .flatMap(({ submissionId, productGroupName, applications = [] }): Followed[] =>
      applications.slice(0, 1).map((application) => ({ ...application, submissionId, productGroupName })),
    );
  await fetchStates(submitted).catch(() => {});
  return { drafts: submissions.filter((one) => !isSubmitted(one)), submitted };
}

/** Leaves for the application, which goes on with what the bank has of it. */
export const resume = ({ submissionId, productGroupCode, productGroupName }: Submission): void =>
  switchPage({ homeComponent: { component: "product-base", module: "origination", query: { context: "index" } } }, false, true, {
    submissionId: JSON.stringify(submissionId),
    productCode: productGroupCode,
    productDescription: productGroupName,
  });

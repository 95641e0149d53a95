import { runInAction } from "mobx";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { showMessages } from "@/base-models/messages";
import { FailedCall } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { fetchSubmittedApplications } from "@/records/applications";
import type { SubmissionStatus } from "@/resources/nls/submission-status";
import { type Application, isSubmitted } from "./application";
import { nls } from "./product.texts";

export interface RegistrationNeed {
  registrationRequired: boolean;
  /** Whether the questions have to be answered at once. */
  securityQuestionsRequired: boolean;
}

/** Whether the applicant has to become a user of the bank first. */
export const fetchRegistrationRequired = ({ submissionId }: Pick<Application, "submissionId">): Promise<RegistrationNeed> =>
  baseService.fetch({ url: "submissions/{submissionId}/registrationValidation", throttle: false }, { submissionId });

/** What has come of an application. */
export interface SubmissionOutcome {
  applicationId?: Identifier;
  applicationStatus?: string;
  submissionStatus?: SubmissionStatus;
  /** Of an account that was opened at once. */
  accountId?: Identifier;
}

interface Submitted {
  submissionOutputDTO?: { applications?: SubmissionOutcome[]; applicants?: { partyId?: Pick<Identifier, "value"> }[] };
  /** As the bank answers in some markets. */
  applicationDetailsDTO?: SubmissionOutcome[];
}

/** What the bank has made of it, once it has taken it. */
async function lookUpSubmission(application: Application): Promise<object | undefined> {
  if (!(await isSubmitted(application))) return undefined;
  return {
    submissionOutputDTO: { applications: await fetchSubmittedApplications(application.submissionId) },
    status: { result: "SUCCESSFUL" },
  };
}

/** Hands the application to the bank. What may have been done isn't done again unasked: the bank takes each only once. */
export async function submit(application: Application): Promise<void> {
  const { submissionId } = application;
  const { submissionOutputDTO, applicationDetailsDTO }: Submitted = await baseService.update(
    {
      url: "submissions/{submissionId}",
      repeatable: false,
      findOutcome: () => lookUpSubmission(application),
      unknownText: nls.mayBeSubmitted,
      headers: { "If-Match": "" }, // its parts have changed since a draft was read
    },
    { submissionId },
  );
  const [outcome] = submissionOutputDTO?.applications ?? applicationDetailsDTO ?? [];
  // An answer that tells of no application may mean that there is none.
  if (!outcome && !(await unlessFailed(() => isSubmitted(application), true))) {
    showMessages(null, [nls.mayBeSubmitted]);
    throw new FailedCall(0, undefined, undefined, "abort"); // the review stays
  }
  const party = submissionOutputDTO?.applicants?.[0]?.partyId;
  runInAction(() => {
    application.submitted = true;
    application.applicationId = outcome?.applicationId?.value ? outcome.applicationId : null;
    application.accountId = outcome?.accountId?.value ? outcome.accountId : undefined;
    if (party) application.applicants[0]!.partyId = party.value;
  });
}

/** The account that was opened at once, where the page that has submitted the application was left since. */
async function fetchAccount({ submissionId }: Application, applicationId = ""): Promise<Identifier | undefined> {
  const summary: Record<string, { accountId?: Identifier } | undefined> = await baseService.fetch(
    { url: "submissions/{submissionId}/applications/{applicationId}/summary" },
    { submissionId, applicationId },
  );
  return Object.values(summary).find((part) => part?.accountId?.value)?.accountId;
}

/** How far the bank is with it, and what it has said before. */
export async function fetchOutcome(application: Application): Promise<SubmissionOutcome> {
  const { accountId, productClassName } = application;
  const [outcome] = await fetchSubmittedApplications(application.submissionId);
  const isOpened = outcome && !accountId && productClassName === "CASA";
  return {
    accountId: isOpened ? await unlessFailed(() => fetchAccount(application, outcome.applicationId?.value)) : accountId,
    ...outcome,
  };
}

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
  /** True if the security questions have to be answered during the registration. */
  securityQuestionsRequired: boolean;
}

/** Reads whether the applicant has to register as a user first, and whether that includes security questions. */
export const fetchRegistrationRequired = ({ submissionId }: Pick<Application, "submissionId">): Promise<RegistrationNeed> =>
  baseService.fetch({ url: "submissions/{submissionId}/registrationValidation", throttle: false }, { submissionId });

/** The outcome of an application. */
export interface SubmissionOutcome {
  applicationId?: Identifier;
  applicationStatus?: string;
  submissionStatus?: SubmissionStatus;
  /** The new account, if it was opened at once. */
  accountId?: Identifier;
}

interface Submitted {
  submissionOutputDTO?: { applications?: SubmissionOutcome[]; applicants?: { partyId?: Pick<Identifier, "value"> }[] };
  /** Some markets return the outcome here. */
  applicationDetailsDTO?: SubmissionOutcome[];
}

/** Reads the outcome if the bank has the application, e.g. after a lost response. Otherwise undefined. */
async function lookUpSubmission(application: Application): Promise<object | undefined> {
  if (!(await isSubmitted(application))) return undefined;
  return {
    submissionOutputDTO: { applications: await fetchSubmittedApplications(application.submissionId) },
    status: { result: "SUCCESSFUL" },
  };
}

/**
 * Submits the application. The bank accepts each application only once. If the response is lost, the app asks the user before it submits
 * the application again.
 */
export async function submit(application: Application): Promise<void> {
  const { submissionId } = application;
  const { submissionOutputDTO, applicationDetailsDTO }: Submitted = await baseService.update(
    {
      url: "submissions/{submissionId}",
      repeatable: false,
      findOutcome: () => lookUpSubmission(application),
      unknownText: nls.mayBeSubmitted,
      headers: { "If-Match": "" }, // parts of the application have changed since the draft was read
    },
    { submissionId },
  );
  const [outcome] = submissionOutputDTO?.applications ?? applicationDetailsDTO ?? [];
  // If the response contains no application, there may be none.
  if (!outcome && !(await unlessFailed(() => isSubmitted(application), true))) {
    showMessages(null, [nls.mayBeSubmitted]);
    throw new FailedCall(0, undefined, undefined, "abort"); // keeps the review open
  }
  const party = submissionOutputDTO?.applicants?.[0]?.partyId;
  runInAction(() => {
    application.submitted = true;
    application.applicationId = outcome?.applicationId?.value ? outcome.applicationId : null;
    application.accountId = outcome?.accountId?.value ? outcome.accountId : undefined;
    if (party) application.applicants[0]!.partyId = party.value;
  });
}

/** Reads the account that was opened at once, if the application was submitted on an earlier page. */
async function fetchAccount({ submissionId }: Application, applicationId = ""): Promise<Identifier | undefined> {
  const summary: Record<string, { accountId?: Identifier } | undefined> = await baseService.fetch(
    { url: "submissions/{submissionId}/applications/{applicationId}/summary" },
    { submissionId, applicationId },
  );
  return Object.values(summary).find((part) => part?.accountId?.value)?.accountId;
}

/** Reads the current status of the application, and the account that was opened for it. */
export async function fetchOutcome(application: Application): Promise<SubmissionOutcome> {
  const { accountId, productClassName } = application;
  const [outcome] = await fetchSubmittedApplications(application.submissionId);
  const isOpened = outcome && !accountId && productClassName === "CASA";
  return {
    accountId: isOpened ? await unlessFailed(() => fetchAccount(application, outcome.applicationId?.value)) : accountId,
    ...outcome,
  };
}

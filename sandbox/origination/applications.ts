import { refuse, say } from "../server/refusal";
import { get, put } from "../server/resource";
import { checkFunds } from "./data/funding";
import { customerOf } from "./data/new-customers";
import { take } from "./data/progress";
import { isUser } from "./data/prospects";
import { type Applicant, checkPrimary, ofSubmission, recordsOf, type Submission, submissionOf } from "./data/submissions";

/** Names what the bank can't do without. Steps that only some products have are theirs to check. */
function checkFinished(submission: Submission): void {
  const { applicants, productClass } = submission;
  const lacks = ({ personalInfo, ...applicant }: Applicant) => [
    !personalInfo?.firstName && "Primary Information",
    !recordsOf<object[]>(submission, "addresses", { personalInfo, ...applicant })?.length && "Contact Information",
  ];
  const requirements = recordsOf<{ requestedAmount?: object }>(submission, "loanApplications");
  const missing = [
    ...(applicants.length ? applicants.flatMap(lacks) : ["Primary Information"]),
    productClass === "LOANS" && !requirements?.requestedAmount && "Loan Requirements",
  ].filter(Boolean);
  const home = recordsOf<{ type: string; status?: string; postalAddress: { state?: string } }[]>(
    submission,
    "addresses",
    applicants[0],
  )?.find(({ type, status }) => type === "RES" && status !== "PAST");
  if (submission.state && home?.postalAddress.state && home.postalAddress.state !== submission.state)
    refuse("PERN_ORG_0017", "You live in another state than the one that was chosen.");
  if (missing.length) refuse("PERN_ORG_0006", say`This application isn't finished. Still missing: ${[...new Set(missing)].join(", ")}.`);
}

/** The end of an application: who has to register for it, and what has come of it. */
export default ofSubmission([
  get("submissions/{submissionId}/registrationValidation", ({ submissionId, visit }) => ({
    registrationRequired: !isUser(visit),
    // Whoever borrows proves later by them that it's really him.
    securityQuestionsRequired: ["LOANS", "CREDIT_CARD"].includes(submissionOf(visit, submissionId).productClass),
  })),
  put("submissions/{submissionId}", ({ submissionId, visit }) => {
    const submission = submissionOf(visit, submissionId);
    checkPrimary(submission, visit);
    checkFinished(submission);
    checkFunds(submission);
    customerOf(submission, submission.applicants[0]!);
    take(submission);
    const outcomes = submission.applications.map(({ applicationId, accountId, applicationStatus, submissionStatus }) => ({
      applicationId,
      accountId,
      applicationStatus,
      submissionStatus,
    }));
    return {
      submissionOutputDTO: {
        applications: outcomes.map(({ applicationId, accountId }) => ({ applicationId, accountId })),
        applicants: submission.applicants.map(({ partyId }) => ({ partyId: partyId && { value: partyId.value } })),
      },
      applicationDetailsDTO: outcomes, // as markets read it
    };
  }),
]);

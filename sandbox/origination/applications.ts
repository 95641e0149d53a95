/*
 * Tells clients what an applicant still needs before submitting, and submits the application. The
 * PUT first checks the primary applicant, the sections and the funds, and only then calls
 * customerOf and `take`, so a refused application reaches neither. The answer is built from the
 * submission after `take` has run.
 */
import { refuse, say } from "../server/refusal";
import { get, put } from "../server/resource";
import { checkFunds } from "./data/funding";
import { customerOf } from "./data/new-customers";
import { take } from "./data/progress";
import { isUser } from "./data/prospects";
import { type Applicant, checkPrimary, ofSubmission, recordsOf, type Submission, submissionOf } from "./data/submissions";

/** Refuses an application that lacks sections the bank always needs, and names them. */
function checkFinished(submission: Submission): void {
  const { applicants, productClass } = submission;
  // Gives a section's name where something is lacking and a falsy value where it isn't. The falsy
  // ones are filtered out below.
  const lacks = ({ personalInfo, ...applicant }: Applicant) => [
    !personalInfo?.firstName && "Primary Information",
    !recordsOf<object[]>(submission, "addresses", { personalInfo, ...applicant })?.length && "Contact Information",
  ];
  const requirements = recordsOf<{ requestedAmount?: object }>(submission, "loanApplications");
  // Without applicants, flatMap would find nothing missing, so the first section is named
  // outright. Loan requirements belong to the whole submission and count only for LOANS.
  const missing = [
    ...(applicants.length ? applicants.flatMap(lacks) : ["Primary Information"]),
    productClass === "LOANS" && !requirements?.requestedAmount && "Loan Requirements",
  ].filter(Boolean);
  // An address without a status counts as the present home, since only PAST is ruled out.
  const home = recordsOf<{ type: string; status?: string; postalAddress: { state?: string } }[]>(
    submission,
    "addresses",
    applicants[0],
  )?.find(({ type, status }) => type === "RES" && status !== "PAST");
  // This needs both states to be known, and it comes before the refusal for missing sections, so a
  // wrong state is reported first.
  if (submission.state && home?.postalAddress.state && home.postalAddress.state !== submission.state)
    refuse("PERN_ORG_0017", "You don't live in the state that was chosen.");
  // The Set names a section once, even if two applicants both lack it.
  if (missing.length) refuse("PERN_ORG_0006", say`This application isn't finished. Still missing: ${[...new Set(missing)].join(", ")}.`);
}

/** The submission of an application: whether the applicant has to register, and the outcome. */
export default ofSubmission([
  get("submissions/{submissionId}/registrationValidation", ({ submissionId, visit }) => ({
    registrationRequired: !isUser(visit),
    // Borrowers use them later to confirm their identity.
    securityQuestionsRequired: ["LOANS", "CREDIT_CARD"].includes(submissionOf(visit, submissionId).productClass),
  })),
  put("submissions/{submissionId}", ({ submissionId, visit }) => {
    const submission = submissionOf(visit, submissionId);
    checkPrimary(submission, visit);
    checkFinished(submission);
    checkFunds(submission);
    // The `!` holds because checkFinished refuses a submission without applicants.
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
      applicationDetailsDTO: outcomes, // the same under the name that some markets read
    };
  }),
]);

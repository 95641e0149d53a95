import { demandDeposit } from "../data/accounts";
import { months } from "../data/dates";
import { newNumber, openAccount } from "../data/ledger";
import { offers } from "../products/data/product-catalogue";
import { digits } from "../server/digits";
import { one } from "../server/records";
import { refuse } from "../server/refusal";
import { get, put } from "../server/resource";
import { firstPayment } from "./data/funding";
import { customerOf } from "./data/new-customers";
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
  if (missing.length) refuse("PERN_ORG_0006", `This application isn't finished. Still missing: ${[...new Set(missing)].join(", ")}.`);
}

/** A savings or current account opens at once. */
function accountFor(submission: Submission) {
  const { offerId, productGroupName, productSubClass, applicants } = submission;
  const name = offers.find((offer) => offer.offerId === offerId)?.offerName ?? productGroupName;
  return openAccount(
    demandDeposit(customerOf(submission, applicants[0]!), newNumber("1001", "CSA"), name, {
      ddaAccountType: productSubClass === "CHECKING" ? "CURRENT" : "SAVINGS",
      openingDate: months(0),
      holdingPattern: applicants.length > 1 ? "JOINT" : "SINGLE",
    }),
    ...firstPayment(submission),
  );
}

function submit(submission: Submission): void {
  const opened = submission.productClass === "CASA" ? accountFor(submission) : undefined;
  const number = digits(10);
  submission.submitted = true;
  submission.applications.push({
    applicationId: { value: number, displayValue: number },
    applicationStatus: opened ? "ACCOUNT_OPENING_DONE" : "APPLICATION_SUBMITTED",
    submissionStatus: opened ? "SUBMISSION_COMPLETED" : "SUBMISSION_SUBMITTED",
    productCode: submission.productGroupCode,
    accountId: opened?.id,
  });
}

/** The end of an application: who has to register for it, and what has come of it. */
export default ofSubmission([
  get("submissions/{submissionId}/registrationValidation", ({ submissionId, visit }) => ({
    registrationRequired: !isUser(visit),
    // Who borrows proves later by them that it's really him.
    securityQuestionsRequired: ["LOANS", "CREDIT_CARD"].includes(submissionOf(visit, submissionId).productClass),
  })),
  put("submissions/{submissionId}", ({ submissionId, visit }) => {
    const submission = submissionOf(visit, submissionId);
    checkPrimary(submission, visit);
    checkFinished(submission);
    customerOf(submission, submission.applicants[0]!);
    submit(submission);
    const { applications, applicants } = submission;
    return { submissionOutputDTO: { applications, applicants }, applicationDetailsDTO: applications };
  }),
  get("submissions/{submissionId}/applications", ({ submissionId, visit }) => ({
    applications: submissionOf(visit, submissionId).applications,
  })),
  get("submissions/{submissionId}/applications/{applicationId}/summary", ({ submissionId, applicationId, visit }) =>
    one(submissionOf(visit, submissionId).applications, applicationId, "applicationId"),
  ),
]);

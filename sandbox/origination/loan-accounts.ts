/*
 * Lets the holders of a home loan read, configure and confirm how they will repay it. Each call
 * first finds the submission and checks the holder's number in the address. Reading needs no more
 * than that, while changes also have to pass the check for the primary applicant. The account
 * itself is kept by the imported functions, and these resources only shape what goes in and out.
 */
import { findOrRefuse } from "../server/records";
import { get, put } from "../server/resource";
import type { Visit } from "../server/session";
import { listOf, wholeRecord } from "../server/shape";
import { configure, confirm, loanAccountOf, summaryOf } from "./data/loan-accounts";
import { checkPrimary, ofSubmission, type Submission, submissionOf } from "./data/submissions";

/** The holder's number is an applicant's or an application's. Both lead to the same account. */
const address = "submissions/{submissionId}/applicants/{holderId}/accountConfiguration/loans";

interface Place {
  submissionId: string;
  holderId: string;
  visit: Visit;
}

/**
 * Applicants and applications are both mapped to objects with an id, because that is the member
 * that findOrRefuse searches by. Its result is ignored: only the refusal of an unknown number
 * matters.
 */
function submissionFor({ submissionId, holderId, visit }: Place): Submission {
  const submission = submissionOf(visit, submissionId);
  const { applicants, applications } = submission;
  findOrRefuse([...applicants.map(({ applicantId: id }) => ({ id })), ...applications.map(({ applicationId: id }) => ({ id }))], holderId);
  return submission;
}

/**
 * Every change goes through here before it reaches configure or confirm.
 */
function ownSubmission(place: Place): Submission {
  const submission = submissionFor(place);
  checkPrimary(submission, place.visit);
  return submission;
}

const term = { years: "number", months: "number" } as const;

/** The repayment of a home loan, which its holders configure after applying. */
export default ofSubmission(
  [
    get(address, (call) => {
      const submission = submissionFor(call);
      const account = loanAccountOf(submission);
      // Before there is an account, the member is still there but holds an empty object. The
      // summary is added to a copy, so it doesn't become part of the account.
      return { loanAccountConfigurationDTO: account ? { ...account, accountSummary: summaryOf(submission) } : {} };
    }),
    put(
      address,
      {
        loanAccountConfiguration: {
          loanAccountConfigStageDetails: listOf({ stageCode: "text", stageName: "text", tenure: term, frequencies: "text" }),
          fixedTermPresent: "flag",
          fixedTermDuration: term,
          variableTermDuration: term,
          interestOnlyPresent: "flag",
          redraw: "flag",
          statementRequired: "flag",
          "statementFrequncy?": "text",
        },
      },
      (call) => configure(ownSubmission(call), call.body.loanAccountConfiguration),
    ),
    get(`${address}/preferences`, (call) => {
      // The empty object stands in while there is no account. Both preferences are then undefined,
      // and the call still succeeds.
      const { statementFrequncy, redraw } = loanAccountOf(submissionFor(call)) ?? {};
      return { loanAccountAdditionalDetails: { statementFrequncy, redraw } };
    }),
    put(`${address}/preferences`, wholeRecord({ "statementFrequncy?": "text", redraw: "flag" }), (call) =>
      configure(ownSubmission(call), { ...call.body, statementRequired: !!call.body.statementFrequncy }),
    ),
    put(`${address}/confirm`, (call) => confirm(ownSubmission(call))),
  ],
  { afterwards: true },
);

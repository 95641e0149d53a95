import { loanMonths } from "@/records/loan-term";
import { stored } from "../../server/state";
import { wantedOf } from "./loan-offers";
import { type Applicant, keepRecords, type Submission } from "./submissions";

/**
 * The loan terms that applicants agreed to when they joined, by submission and applicant number. Only set if the requirements were sent
 * again since.
 */
const agreed = stored(() => new Map<string, string>());

/** The terms that borrowers are liable for, as a text to compare: amount, term and purpose. */
function promiseOf(submission: Submission): string {
  const { requestedAmount, requestedTenure, purpose } = wantedOf(submission);
  return JSON.stringify([requestedAmount?.amount, requestedAmount?.currency, loanMonths(requestedTenure), purpose?.code]);
}

const placeOf = ({ submissionId }: Submission, { applicantId }: Applicant) => `${submissionId.value}/${applicantId.value}`;

/** Stores the requirements of an application. For applicants who have already joined, it keeps the terms that they agreed to. */
export function keepWanted(submission: Submission, wanted: object): void {
  const before = promiseOf(submission);
  keepRecords(submission, "loanApplications", wanted);
  for (const applicant of submission.applicants) {
    const place = placeOf(submission, applicant);
    if (applicant.partyId && !agreed.has(place)) agreed.set(place, before);
  }
}

export const agree = (submission: Submission, applicant: Applicant): void => void agreed.delete(placeOf(submission, applicant));

/** True if the applicant takes part and has agreed to the current terms. The primary applicant agrees by applying. */
export function agrees(submission: Submission, applicant: Applicant): boolean {
  const promise = agreed.get(placeOf(submission, applicant));
  return !!applicant.partyId && (applicant === submission.applicants[0] || !promise || promise === promiseOf(submission));
}

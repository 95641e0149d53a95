import { loanMonths } from "@/records/loan-term";
import { stored } from "../../server/state";
import { wantedOf } from "./loan-offers";
import { type Applicant, keepRecords, type Submission } from "./submissions";

/** What others agreed to when they joined, by the application and their numbers in it, where it was sent anew since. */
const agreed = stored(() => new Map<string, string>());

/** Whoever borrows with somebody answers for this much, for so long, for this purpose. */
function promiseOf(submission: Submission): string {
  const { requestedAmount, requestedTenure, purpose } = wantedOf(submission);
  return JSON.stringify([requestedAmount?.amount, requestedAmount?.currency, loanMonths(requestedTenure), purpose?.code]);
}

const placeOf = ({ submissionId }: Submission, { applicantId }: Applicant) => `${submissionId.value}/${applicantId.value}`;

/** Keeps what is applied for. Whoever takes part has agreed to what it was before. */
export function keepWanted(submission: Submission, wanted: object): void {
  const before = promiseOf(submission);
  keepRecords(submission, "loanApplications", wanted);
  for (const applicant of submission.applicants) {
    const place = placeOf(submission, applicant);
    if (applicant.partyId && !agreed.has(place)) agreed.set(place, before);
  }
}

export const agree = (submission: Submission, applicant: Applicant): void => void agreed.delete(placeOf(submission, applicant));

/** Whether somebody takes part, and in what is applied for now. Whoever began it has said so himself. */
export function agrees(submission: Submission, applicant: Applicant): boolean {
  const promise = agreed.get(placeOf(submission, applicant));
  return !!applicant.partyId && (applicant === submission.applicants[0] || !promise || promise === promiseOf(submission));
}

import { stored } from "../../server/state";
import { monthsOf, wantedOf } from "./loan-offers";
import { type Applicant, keepRecords, type Submission } from "./submissions";

/** What others agreed to when they joined, by their numbers in the application, where it was sent anew since. */
const agreed = stored(() => new Map<string, string>());

/** Who borrows with somebody answers for this much, for so long, for this purpose. */
function promiseOf(submission: Submission): string {
  const { requestedAmount, requestedTenure, purpose } = wantedOf(submission);
  return JSON.stringify([requestedAmount?.amount, requestedAmount?.currency, monthsOf(requestedTenure), purpose?.code]);
}

/** Keeps what is applied for. Who takes part has agreed to what it was before. */
export function keepWanted(submission: Submission, wanted: object): void {
  const before = promiseOf(submission);
  keepRecords(submission, "loanApplications", wanted);
  for (const { applicantId, partyId } of submission.applicants)
    if (partyId && !agreed.has(applicantId.value)) agreed.set(applicantId.value, before);
}

export const agree = ({ applicantId }: Applicant): void => void agreed.delete(applicantId.value);

/** Whether somebody takes part, and in what is applied for now. Who began it has said so himself. */
export function agrees(submission: Submission, applicant: Applicant): boolean {
  const { partyId, applicantId } = applicant;
  const promise = agreed.get(applicantId.value);
  return !!partyId && (applicant === submission.applicants[0] || !promise || promise === promiseOf(submission));
}

/*
 * Sends a code to a customer who is to become a co-applicant, sends it again on request, and
 * checks it. A correct code puts the customer into the shared `confirmed` map.
 */
import { resendCode, sendCode } from "../server/factor";
import { refuse } from "../server/refusal";
import { patch, post, put } from "../server/resource";
import { isToken } from "../server/token";
import { confirmed, customerFor } from "./data/co-applicants";
import { checkPrimary, ofSubmission, submissionOf } from "./data/submissions";

const address = "submissions/{submissionId}/coApplicants/{userId}/verificationCode";
/**
 * Ties a code to one customer in one submission, such as "S1/U2". Sending, resending and checking
 * must all build the same text.
 */
const reference = (call: { submissionId: string; userId: string }) => `${call.submissionId}/${call.userId}`;

/** Customers enter a code to confirm that they are co-applicants. */
export default ofSubmission([
  post(address, { emailOpted: "flag", mobileOpted: "flag" }, (call) => {
    const submission = submissionOf(call.visit, call.submissionId);
    checkPrimary(submission, call.visit);
    const { personalDetails } = customerFor(submission, call.userId);
    const { emailOpted, mobileOpted } = call.body;
    // A channel counts only if it was chosen and the customer has an address or number for it. If
    // neither remains, no code is sent.
    const to = [emailOpted && personalDetails.email, mobileOpted && personalDetails.mobileNumber].filter(Boolean);
    if (!to.length) refuse("PERN_COA_0003", "Where should we send the code?");
    sendCode(to.join(", "), "Co-applicant", reference(call));
  }),
  patch(address, (call) => resendCode(reference(call))),
  put(`${address}/authentication`, (call) => {
    // A wrong code is a normal answer here, not a refusal, and leaves `confirmed` as it was.
    if (!isToken(reference(call), call.headers)) return { tokenValid: false };
    const party = customerFor(submissionOf(call.visit, call.submissionId), call.userId);
    // The key is the submission alone, so a later confirmation replaces the one before.
    confirmed.set(call.submissionId, party);
    return { tokenValid: true, party: { id: { value: party.id.value } } };
  }),
]);

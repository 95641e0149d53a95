/*
 * Reads, adds and changes the settlement account of an application, and lists the types of
 * account. POST and PUT share one handler factory, and the stored record decides which of them is
 * allowed. The account is written only after the checks of caller, existing record and number
 * formats.
 */
import { enumeration } from "../server/lookup";
import { refuse } from "../server/refusal";
import { get, post, put } from "../server/resource";
import { oneOf, type Shaped } from "../server/shape";
import { checkPrimary, keepRecords, ofSubmission, recordsOf, submissionOf } from "./data/submissions";

const address = "submissions/{submissionId}/settlementDetails";
const types = { CHECKING: "Checking", SAVINGS: "Savings" };
const account = { accountNumber: "text", routingNumber: "text", bankName: "text", accountType: oneOf("CHECKING", "SAVINGS") } as const;

/**
 * Taken from submissionOf, so that the type of the visit follows that function.
 */
type Call = Parameters<typeof submissionOf>[0];

/** Stores the account, at any bank, that a loan is paid out to and repaid from. The flag is true if it replaces an earlier one. */
const keep =
  (held: boolean) =>
  ({ submissionId, visit, body }: { submissionId: string; visit: Call; body: Shaped<typeof account> }) => {
    const submission = submissionOf(visit, submissionId);
    checkPrimary(submission, visit);
    // The double negation turns a record or undefined into a flag. POST passes false, so a kept
    // account gives true and is refused; PUT is refused in the opposite case.
    if (held !== !!recordsOf(submission, "settlementDetails"))
      refuse("PERN_SET_0003", held ? "There is no account to change yet." : "This application already has an account.");
    if (!/^\d{9}$/.test(body.routingNumber)) refuse("PERN_SET_0001", "A routing number must have nine digits.");
    if (!/^\d{4,17}$/.test(body.accountNumber)) refuse("PERN_SET_0002", "An account number must have 4 to 17 digits.");
    keepRecords(submission, "settlementDetails", body);
    return { settlementDetails: body };
  };

export default [
  ofSubmission([
    get(address, ({ submissionId, visit }) => ({
      settlementDetails: recordsOf(submissionOf(visit, submissionId), "settlementDetails") ?? {},
    })),
    post(address, account, keep(false)),
    put(address, account, keep(true)),
  ]),
  enumeration("settlementAccountTypes", types),
];

/*
 * Maps the status codes of an application to readable texts and looks them up. A code goes into
 * statusText, which uses it as a key of the table and returns the entry, so "FUNDED" gives
 * "Funded". A code that isn't in the table gives undefined, and the caller has to decide what to
 * show instead. The code UNDEFINED is a normal entry with its own text and is not that missing
 * case.
 */
import { bundle } from "@/resources/bundle";

/** The status of an application at the bank, by code. */
export const nls = bundle("submission-status", {
  SUBMISSION_INCOMPLETE: "Submission Incomplete",
  SUBMISSION_IN_PROGRESS: "Submission In Progress",
  SUBMISSION_SUBMITTED: "Submission Submitted",
  SUBMISSION_WITHDRAWN: "Submission Withdrawn",
  SUBMISSION_EXPIRED: "Submission Expired",
  SUBMISSION_CANCELLED: "Submission Cancelled",
  SUBMISSION_PREASSESSMENT_COMPLETED: "Submission Pre-Assessment Completed",
  SUBMISSION_COMPLETED: "Submission Completed",
  SUBMISSION_COMPLETED_JOINT_PENDING: "Joint Applicant Pending",
  MARKED_FOR_WITHDRAW: "Submission marked for withdraw",
  MARKED_FOR_EDIT: "Submission marked for edit",
  MARKED_FOR_EDIT_SAVED: "Submission marked for edit saved",
  MARKED_FOR_EXPIRY: "Submission marked for expiry",
  MARKED_FOR_MANUAL_CREDIT_DECISION: "Submission marked for Manual Credit Decision",
  PRELIMINARY_ASSESSMENT_FAILED: "Preliminary Assessment Failed",
  PRELIMINARY_DECISION_APPROVED: "Preliminary Decision Approved",
  PRELIMINARY_DECISION_CONDITIONALLY_APPROVED: "Preliminary Decision Conditionally Approved",
  PRELIMINARY_DECISION_DECLINED: "Preliminary Decision Declined",
  PRELIMINARY_DECISION_REFERRED: "Preliminary Decision Referred",
  AUTO_DUE_DILIGENCE_APPROVED: "Auto Due Diligence Approved",
  AUTO_DUE_DILIGENCE_REFERRED: "Auto Due Diligence Referred",
  IPA_TERM_SHEET_DISPATCHED: "IPA Term Sheet Dispatched",
  PRESCREEN: "Pre-Screen",
  PRESCREEN_APPROVED: "Pre-Screen Approved",
  PRESCREEN_REJECTED: "Pre-Screen Rejected",
  PREQUALIFY: "Pre-Qualify",
  NEW: "New",
  APPROVED: "Approved",
  CONDITIONED: "Conditioned",
  REJECTED: "Rejected",
  WITHDRAWN: "Withdrawn",
  CONVERSION: "Conversion",
  DOCUMENTS_MISSING: "Documents Missing",
  REC_APPROVAL: "Recommend Approval",
  REC_REJECTION: "Recommend Rejection",
  REVIEW_REQUIRED: "Review Required",
  AUTO_APPROVED: "Auto Approved",
  AUTO_REJECTED: "Auto Rejected",
  FLAT_CANCEL: "Flat Cancel",
  FUNDED: "Funded",
  VERIFIED: "Verified",
  UNDEFINED: "Undefined",
  OVERRIDE_REQUIRED: "Override Required",
});

/**
 * Accepts any string but still lets editors suggest the known codes. The "& {}" matters: a union
 * with plain string would collapse to string and lose the suggestions. A value of this type is
 * therefore not sure to have a text.
 */
export type SubmissionStatus = keyof typeof nls | (string & {});

/** Returns the text for a status code. Undefined if there is none. */
export const statusText = (code: string): string | undefined => (nls as Record<string, string>)[code];

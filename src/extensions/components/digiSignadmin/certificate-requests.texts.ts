/*
 * Holds the texts for staff who handle certificate requests, for enrolment and de-enrolment alike.
 * `statuses` and `outcomes` are keyed by the status code of a request, where a leading `D` marks a
 * de-enrolment: `R` gives the outcome of a rejected enrolment and `DR` that of a rejected
 * de-enrolment. `I` and `DI` have no outcome, as they precede the decision.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("certificate-requests", {
  userId: "User Id",
  status: "Status",
  requestDate: "Request Date",
  certissueAuthName: "Certificate Issuing Authority Name",
  certSerNumber: "Certificate Serial Number",
  certIssuefrom: "Certificate Issued From",
  certissuedto: "Certificate Issued To",
  expired: "expired",
  certissueAuthDetail: "Certificate Issuing Authority Details",
  reviewReqDate: "Date Of Request",
  rejectReason: "Reject Reason",
  reasonMissing: "Please enter the reason, which the user reads.",
  authorize: "Authorize",
  deenrol: "De-Enrol",
  reject: "Reject",
  listOfUsers: "List Of Users",
  enrolment: "Digital Certificate Enrolment Request",
  deEnrolment: "Digital Certificate De-Enrolment Request",
  statuses: { I: "Initiated", A: "Approved", R: "Rejected", DI: "Initiated", DA: "Approved", DR: "Rejected" },
  outcomes: {
    A: "Digital Certificate Enrolment Request is Successfully Approved",
    R: "Digital Certificate Enrolment Request is Successfully Rejected",
    DA: "Digital Certificate De-Enrolment Request is Successfully Approved",
    DR: "Digital Certificate De-Enrolment Request is Successfully Rejected",
  },
});

import { bundle } from "@/resources/bundle";

export const nls = bundle("transaction-detail", {
  heading: "Transaction Details",
  refNo: "Ref No",
  valueDate: "Value Date",
  maker: "Maker",
  creationDate: "Creation Date",
  replacedBy: "Replaced By",
  alike: "{name} made the same request on {date}:",
  actions: { APPROVE: "Approve", REJECT: "Reject", MODIFY: "Request Modification" },
  reasonMissing: "Please Provide the reason for Rejection",
  /** Shown if the bank would no longer accept the request, or if what it's about can't be read. */
  unreadable: "This can't be approved in its current form. Reject it, or send it back for changes.",
  outcomes: {
    APPROVE: "Approved Successfully.",
    REJECT: "Rejected Successfully.",
    MODIFY: "Sent Back for Modification.",
  },
});

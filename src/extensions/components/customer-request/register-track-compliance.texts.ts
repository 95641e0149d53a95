/*
 * Holds the texts of the complaint list and form. The keys of `statuses` are the codes found in
 * the bank's complaints, so they must match these exactly.
 */
import { bundle } from "@/resources/bundle";

/**
 * Tests find fields and buttons by these texts, for example "Reopen Complains", so a changed
 * wording has to be changed there too.
 */
export const nls = bundle("register-track-compliance", {
  registerTrack: {
    cardHeading: "Register and Track Complaint",
    regNewComplaint: "Register New Complaint",
    natureOfComplaint: "Nature of Complaint",
    subject: "Subject",
    status: "Status",
    date: "Date",
    reOpen: "Reopen Complains",
    custSupportComment: "Customer Support Comments",
    close: "Close Complaint",
    closeQuestion: "Are you sure you want to close this complaint?",
    statuses: { OPEN: "Open", CLOSED: "Closed" },
    closingDate: "Closing Date",
    complaintNumber: "Complaint Number",
    complaintValidate: "Enter valid text",
    description: "Description",
    state: "State",
    branchOffice: "Complaint Against Branch / Office",
    id1: "1",
    id2: "2",
    state1: "Karnataka",
    state2: "Arunachal Pradesh",
    confirm: "Proceed",
    review: "Review",
  },
});

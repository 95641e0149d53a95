/*
 * Texts shared by the status inquiry, the status update and the notes for staff. The keys of
 * statuses are the codes sent to the bank, so renaming one changes the request and not just a
 * label. The notes appear in the order written here, and the support note takes its address from
 * the bank's settings.
 */
import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

export const nls = bundle("brimdigital-status", {
  updateHeader: "Status Update BrimDigital User",
  inquiryHeader: "BrimDigital User Status Inquiry",
  username: "Username",
  usernameMissing: "Please enter Username",
  current: "BrimDigital status",
  status: "Brimdigital Status",
  statusMissing: "Please select status",
  statuses: { RESET: "Reset", BLOCK: "Block", UNBLOCK: "Unblock", PAUSE: "Pause", UNPAUSE: "Unpause" },
  done: "{selectedStatus} Completed for User {username}",
  notes: {
    reset: "In order to Unblock/Reset the user id in Brimdigital Application---> Use Reset Option",
    pause: "In order to Pause/Waive the user id in Brimdigital Application--->Use Pause Option",
    waiver: "Please refer circular 293/2013 for Brimdigital Waiver and obtain signed request form from customer.",
    support: `For any other query about Brimdigital write to ${bank.supportDesk}.`,
    mobile: "Please verify the mobile number of customer before changing the status of Brimdigital.",
  },
});

/*
 * Holds the wording of the card that leads viewers to the approver's dashboard.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("pending-for-action-mail-box", {
  pendingActionMailDetails: {
    labels: {
      msgText: "Pending For Action",
      msFooterText: "Switch to Approver Dashboard",
      noAccess: "No transactions awaiting your approval.",
    },
  },
});

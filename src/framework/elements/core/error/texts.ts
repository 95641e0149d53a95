/*
 * Holds the texts of the error screen. Messages 1 to 3 form one paragraph and 4 to 6 another; the
 * exact wording of `error` decides which is shown.
 */
import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

export const nls = bundle("error", {
  error: "Service Downtime.",
  message1: "We regret for the inconvenience caused to you.",
  message2: "Associated customer details are not available anymore.",
  message3: `Please contact your branch or our help desk on ${bank.helpDesk}.`,
  message4: "Thanks for using our service. Unfortunately we are unable",
  message5: "to service your request presently due to technical issue.",
  message6: "Please try again after sometime.",
});

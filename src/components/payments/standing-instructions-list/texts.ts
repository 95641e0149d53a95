/*
 * Holds the list's heading, its column labels and the text for an empty list.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("standing-instructions-list", {
  header: "Standing Instruction",
  payee: "Transfer To",
  type: "Transfer Type",
  amount: "Amount",
  frequency: "Frequency",
  next: "Next Payment",
  none: "You have no standing instructions.",
});

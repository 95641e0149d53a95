/*
 * Holds the wording for the screen that sends passwords to users; the keys under `criteria.words`
 * are password types, joined by a comma for both.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("extensions-user-print-information", {
  partyId: "Customer ID",
  noEmail: "Customer does not have a registered Email Id.",
  ways: { email: "Email", print: "Print" },
  criteria: {
    label: "Please select Criteria",
    words: {
      LOGIN: "Login Password only",
      TPIN: "Transaction Password only",
      "LOGIN,TPIN": "Login and Transaction Password both",
    },
  },
  printed: "Users",
  sentAt: "Sent",
});

/*
 * Holds the texts of the statement step. The keys of `channels` are also the codes exchanged with
 * the bank.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("application-loan-statement-input", {
  statementRequired: "Do you require a statement?",
  frequency: "Frequency",
  correspondencePref: "Correspondence Preference",
  channels: {
    ONLINE: "Email",
    PHYSICAL: "Post",
  },
  messages: {
    statementFrequency: "Please select a statement frequency",
  },
});

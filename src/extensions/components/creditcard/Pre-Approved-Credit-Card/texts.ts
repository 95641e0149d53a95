/*
 * Holds the texts of the offer for pre-approved customers. The bank's name is put into the note
 * once, when this module loads, and not at each display.
 */
import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

export const nls = bundle("Pre-Approved-Credit-Card", {
  preapprovedcardheader: "Pre-Approved Credit Card Offers",
  note: `${bank.name} introduces a state-of-art process to generate a Credit Card for pre-approved customers without the hassles of documentation. You are minutes away from availing the exclusive privileges.`,
  preapproved: "Proceed to Check eligibility & Apply",
  redirectionMsg: "You will be redirected to another website. Do you wish to continue?",
});

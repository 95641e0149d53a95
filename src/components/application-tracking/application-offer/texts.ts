/*
 * Holds the texts with which an applicant reads, confirms and decides on the bank's offer.
 */
import { bundle } from "@/resources/bundle";

/**
 * The keys of `decided` are data as well: `OfferDecision` is derived from them, and `isDecision`
 * looks up the remarks of the history among them. Adding or renaming one changes which remarks
 * count as a decision, and `messages` needs the same key for `decide`.
 */
export const nls = bundle("application-offer", {
  offerAccept: "Offer Letter Acceptance",
  decisionLetter: "Offer Letter",
  noOffer: "Offer generation pending",
  tnc1: "I, {firstName} {lastName} hereby confirm that I have read and understood the Terms & Conditions of the offer document.",
  tnc2: "I hereby confirm that my co-applicant, has read and understood the Terms & Conditions of the offer document.",
  tnc3: "I, {firstName} hereby confirm that I have read and understood the Terms & Conditions of the offer document.",
  onlyPrimary: "Note: Only primary applicant can accept or reject the offer",
  accept: "Accept",
  reject: "Reject",
  rejectOffer: "Reject the offer? This will end your application.",
  decided: {
    ACCEPTED: "The offer has been accepted",
    REJECTED: "The offer has been rejected",
  },
  decidedNow: {
    ACCEPTED: "You have accepted the offer",
    REJECTED: "You have rejected the offer",
  },
  messages: {
    ACCEPTED: "Unable to process the application. Please contact the bank.",
    REJECTED: "Unable to process the application. Please contact the bank.",
    errorContacting: "There was an error contacting the server",
  },
});

/*
 * Holds the step names, questions and terms of the application for an outward guarantee. The steps
 * take their labels from the heading group.
 */
import { bundle } from "@/resources/bundle";

/**
 * The text of the terms is markup with its own paragraphs, unlike the other entries, which are
 * plain text. It needs a place that renders it as such.
 */
export const nls = bundle("initiate-guarantee", {
  heading: {
    initiateGuarantee: "Initiate Outward Guarantee",
    parties: "Outward Guarantee Details",
    commitment: "Commitment Details",
    instructions: "Bank Instructions",
    contracts: "Guarantee Advices",
    attachments: "Attachments",
    confirmGuarantee: "You initiated a request for Outward Guarantee Initiation. Please review details before you confirm.",
  },
  labels: {
    continueInitiate: "Do you want to continue initiating Outward Guarantee?",
    instructionsToBank: "Instructions to the Bank: Not forming part of Guarantee",
  },
  tnc: {
    tncContent: `<div><p>You are responsible for the details you enter here. The bank issues the guarantee based on them and doesn't check them against
the underlying contract.</p></div>
<div><p>You pay all fees and charges for this guarantee, including other banks'.</p></div>`,
  },
});

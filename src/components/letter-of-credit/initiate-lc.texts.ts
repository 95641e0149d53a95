/*
 * Holds the texts for applying for a letter of credit, registered as a bundle under the name
 * "initiate-lc". They cover headings, labels, the names of the confirmation choices and the terms
 * and conditions.
 */
import { bundle } from "@/resources/bundle";

/**
 * The keys under confirmationInstruction and requestedConfirmationParty are the same codes that
 * the letter's record stores and application.ts compares, such as "WITHOUT" or "ABK", so a key
 * can't be renamed here alone. tncContent is HTML rather than plain text: a change has to keep its
 * tags balanced and write characters such as < and & as entities.
 */
export const nls = bundle("initiate-lc", {
  labels: {
    continueInitiate: "Do you want to continue initiating LC?",
    productFirst: "Choose a product first to see its documents.",
  },
  heading: {
    attachments: "Attachments",
    documents: "Documents",
    initiateLC: "Initiate Letter Of Credit",
    instructions: "Instructions",
    lcDetails: "Letter of Credit Details",
    shipmentDetails: "Shipment Details",
    confirmLC: "You initiated a request for LC Initiation. Please review details before you confirm.",
  },
  /** The options for whether another bank should confirm the credit, i.e. guarantee the payment, too. */
  confirmationInstruction: {
    WITHOUT: "Without",
    CONFIRM: "Confirm",
    MAYADD: "May Add",
  },
  requestedConfirmationParty: {
    ABK: "Advising Bank",
    ATB: "Advising Through Bank",
    COB: "Confirming Bank",
  },
  tnc: {
    tncContent: `<div><p>The bank deals with documents and not with goods. It is not liable</p><ol>
<li>for the form, accuracy or genuineness of any document, or for what it says;</li>
<li>for the quantity, quality, condition, packing or delivery of the goods;</li>
<li>for the acts or the solvency of the beneficiary, carriers, insurers or anyone else;</li>
<li>for delay, loss or mutilation of messages and documents on their way, or for errors of translation;</li>
<li>for the consequences of events beyond its control.</li></ol></div>
<div><p>The bank's record of your instructions is binding. You pay the bank's fees and charges for this application, including other banks'.</p></div>`,
  },
});

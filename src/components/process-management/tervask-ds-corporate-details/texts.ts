/*
 * Holds the wording of the corporate details step, with the bank's help desk contact inserted into
 * the introduction.
 */
import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

/**
 * The contact is filled in once, when this module is loaded.
 */
export const nls = bundle("corporate-details", {
  corporateDetails: {
    corporateDetailsDiscription: `Here are your corporate details, please verify. For query call us on ${bank.helpDesk}`,
    partyId: "Customer Id",
    partyName: "Party Name",
    addressDetails: "Address Details",
    contactDetails: "Contact Details",
    incorporationDate: "Date of Incorporation",
    incorporationCountry: "Country of Incorporation",
  },
});

/*
 * Holds the wording of the loan requirements step, including the two messages with which the check
 * of the linked facilities reports an error.
 */
import { bundle } from "@/resources/bundle";

/**
 * The screen reads the group by the name `loadRequirements`, so the key can only be renamed in
 * both places. `cardHeading` serves as column title, row label and start of each linked facility's
 * heading.
 */
export const nls = bundle("loan-requirements", {
  loadRequirements: {
    loanAmountDetails: "Loan Amount Details",
    loanAmountDetailsDiscription: "Please let us know your requirement so as to serve you better.",
    amountNeeded: "Enter the amount of loan that you require",
    loanAmount: "Enter loan Amount",
    durationOfLoan: "For how long do you need this loan?",
    specificInstruction: "Do you have any specific instructions for us?",
    specificInstructionDescription: "Specify Your Instructions",
    view: "View:",
    all: "All",
    selected: "Selected",
    linkFacilities: "Link Facilities",
    youCanFacilitiesAvailable: "You can link multiple facilities for your loan requirement.",
    noFacilitiesAvailable: "No Facilities are Available",
    cardHeading: "Facility",
    facilityAmount: "Facility Amount",
    availableAmount: "Available Amount",
    priority: "Priority",
    percentage: "Percentage",
    wrongTotal: "The linked facilities' percentages must add up to 100",
    samePriority: "Each facility needs its own priority",
  },
});

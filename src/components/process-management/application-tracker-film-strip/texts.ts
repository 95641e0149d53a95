/*
 * Holds the English texts for choosing a module whose applications are to be followed.
 */
import { bundle } from "@/resources/bundle";

/**
 * The groups "headers" and "discription" must have the same keys as the modules on the screen,
 * which reads the title and description of a card by them.
 */
export const nls = bundle("application-tracker-film-strip", {
  header: "Application Tracker",
  heading: "Select Module",
  filmstripText: "Modules",
  clickHere: "Click Here",
  headers: {
    tradeFinance: "Trade Finance",
    creditFacility: "Credit Facilities",
    loans: "Loan",
  },
  discription: {
    tradeFinance:
      "Track the status of your Letter of Credit and Guarantee related requests. You can also retrieve and complete your saved applications.",
    creditFacility:
      "Track the status of Facility creation and amendment related requests. You can also retrieve and complete your saved applications.",
    loans: "Track the status of your Loan applications. You can also retrieve and complete your saved applications.",
  },
});

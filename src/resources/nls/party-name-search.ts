/*
 * Supplies the labels and messages for finding a customer by name or ID. emptyInputField asks for
 * a name and userIDError for an ID, so the two aren't interchangeable.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("party-name-search", {
  fieldname: {
    partyname: "Customer Name",
    partyid: "Customer ID",
    partyPlaceholder: "Enter Customer Name",
  },
  error: {
    invalidInputProvided: "The information you have provided is incorrect. Please check your details.",
    emptyInputField: "Please provide valid Party Name.",
    userIDError: "Please enter Customer ID to search.",
  },
});

/*
 * Holds the texts for linking parties to a parent party and passes them to `bundle` under the name
 * "party-linkage". The groups separate labels, headings, field names, error messages and the
 * question asked before going back. None of the texts contains a placeholder, so they can be shown
 * as they are. The two review messages differ only in whether a linkage is updated or created.
 */
import { bundle } from "@/resources/bundle";

/**
 * Other code reads these texts by their keys: rewording a value changes only what is shown, while
 * a renamed key must be renamed wherever it is read.
 */
export const nls = bundle("party-linkage", {
  common: {
    partyID: "Customer ID",
    partyName: "Party Name",
    emptyTableText: "There are no parties linked to selected parent party.",
    deleteIcon: "Delete selected party",
    validatePartyId: "Enter only alphanumeric values.",
    validatePartyName: "Enter valid party name.",
    transactionMessage: "Transaction completed.",
  },
  headers: {
    name: "Party To Party Linkage",
    linkparties: "Link Parties",
    linkedparties: "Linked Parties",
    searchresults: "Search Results",
    action: "Action",
  },
  fieldname: {
    partyId: "Parent Party ID",
    partyName: "Parent Party Name",
    childpartyid: "Linked Party ID",
    childpartyname: "Linked Party Name",
    addReviewHeaderMsg: "You Initiated a request for updating the Party to Party Linkage. Please review details before you confirm!",
    addCreateReviewHeaderMsg: "You Initiated a request for creating the Party to Party Linkage. Please review details before you confirm!",
  },
  errors: {
    partyAddedAlready: "Selected Party is already added as Linked Party.",
    parentPartyCheck: "Linked Party selected is same as the Parent Party.",
    partyPreferenceCheck: "Party Preference is not maintained for the selected party.",
    p2paccountsetupexists: "Linkage cannot be deleted with active Party Account and User Account Access for this linkage.",
    idnamevalidation: "Please provide Party ID or Party Name.",
    emptyPartyCheck: "No party selected for linkage, please link a party and save.",
    channelAccessCheck: "Channel Access is disabled in Party Preferences for the selected party.",
  },
  popupMessages: {
    backMessage: "If you go back all changes made will be lost.  Are you sure you want to go back?",
  },
});

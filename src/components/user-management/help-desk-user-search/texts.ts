/*
 * Supplies the wording of the help desk's customer search: field labels, column headings, the
 * messages for missing criteria or an empty result, and the row's action.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("help-desk-user", {
  helpDeskUser: {
    headerName: "User Helpdesk",
    userName: "User Name",
    partyId: "Party ID",
    fullName: "Full Name",
    userSegment: "User Segment",
    searchResults: "Search Results",
    searchErrorMessage: "Please enter either user name or party id.",
    recordNotFound: "No such record found.",
    noUserType: "Please provide User Type",
    userType: "User Type",
    lookAs: "See the User's Screens",
  },
});

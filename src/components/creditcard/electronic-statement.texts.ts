/*
 * Supplies the texts for two screens, the search for statements to download and the switch for
 * statements by email, which both read the same group.
 */
import { bundle } from "@/resources/bundle";

/**
 * The names in braces must match the keys that the email screen passes when it fills a text,
 * cardId and emailID. Each direction has two texts, one before proceeding and one for confirming,
 * so a change of wording usually concerns both. Screens read these entries by key, so a key has to
 * be renamed there too.
 */
export const nls = bundle("electronic-statement", {
  eStatement: {
    selectNote: "Select a period to download your pre-generated Statements.",
    year: "Year",
    month: "Month",
    allMonths: "All Months",
    search: "Search",
    searchResult: "Search Results",
    statementNo: "Statement Number",
    fromDate: "From",
    toDate: "To",
    download: "Download",
    typePDF: "PDF",
    tableHeading: "List Statement",
    tableName: "Pre Generated Statement List",
    estatementHeading: "E-Statement",
    subscribedText: "You are Subscribed!",
    subscribeCCText: "You will receive monthly statements for your credit card {cardId} by email at {emailID}",
    unsubscribeCCText: "You will stop receiving monthly statements for your credit card {cardId} by email at {emailID}",
    subscribeCCConfirmText:
      "You have chosen to subscribe for the E-Statements. You will receive monthly statements for your credit card {cardId} by email at {emailID}",
    unsubscribeCCConfirmText:
      "You have chosen to unsubscribe for the E-Statements. You will not receive monthly statements for your credit card {cardId} by email at {emailID}",
    estatement: "Subscribe to E-Statement",
    estatementUnsub: "Unsubscribe to E-Statement",
    prodceedEstatement: "Proceed",
    confirm: "Confirm",
    noSubscriptionData: "There is no subscription data available",
    eStatement: "E-Statement",
    unsubscribeEStatement: "Request for unsubscribing eStatement",
  },
});

/*
 * Holds the wording of the screens that show, set up and review access to accounts. Components
 * read it either by a fixed path, such as nls.common.auto, or with a code from the data, such as
 * nls.navLabels[type] for the label of an account type. Names in braces are gaps that are filled
 * with values when the text is shown. Several messages exist in variants for a party, a linked
 * party, a user and a user with a linked party, and the calling code picks the one that fits the
 * subject.
 */
import { bundle } from "@/resources/bundle";

/**
 * An account type's code is itself the key under navLabels, so renaming CSA or another code there
 * would leave its rows without a label. The names in braces must match the properties that the
 * caller passes to format: the questions before a deletion use partyId, partyName, userName,
 * linkedPartyId and linkedPartyName, and each takes just those it needs. For party 000900 named
 * Sample Textiles Ltd, "{partyId}-{partyName}" becomes "000900-Sample Textiles Ltd". The text
 * autoManualMessage contains strong tags, so plain text output would show them literally. Tests
 * find elements by many of these words and fail if the wording changes.
 */
export const nls = bundle("access-management", {
  pageTitle: {
    accessManagement: "{user} Account Setup",
  },
  navLabels: {
    PartyLevel_title: "Customer",
    UserLevel_title: "User",
    CSA: "Current & Savings",
    TRD: "Term Deposit",
    LON: "Loans",
    LER: "Liquidity Management - Real Account",
    VER: "Virtual Account Management - Real Account",
    VRA: "Virtual Account",
  },
  info: {
    preferenceInfo: "No party preference set up done for this party",
    linkagePreferenceInfo: "No party preference set up done for the linked party",
    accountSetUp: "No accounts mapped for the linked party",
    parentSetUp: "No accounts mapped for the party",
    userParentSetUp: "Account Access not maintained for the Party",
    userLinkedParentSetUp: "Account Access not maintained for the Linked Party",
    userSetUp: "No Accounts mapped to the user",
    userLinkageSetUp: "No Accounts mapped to the user for this linked party",
    linkageParentChannelAccess: "Channel Access not maintained for the linked party",
    accountTransactionSetup: "Account Transaction not set for all modules!",
    reviewMessageUser: "You have initiated a request for maintaining User Account Setup. Please review details before you confirm!",
    reviewMessageParty: "You have initiated a request for maintaining Customer Account Setup. Please review details before you confirm!",
  },
  headers: {
    Mappingmodules: "Account Types",
    AccountNumber: "Account Number",
    currency: "Currency",
    displayName: "Product Name",
    accountStatus: "Account Status",
    summary: "Mapping Summary",
    noAccountsAvailable: "There are no accounts opened for the selected party in this account type",
    ownAccount: "Own Account Mapping Summary",
    linkedpartyAccount: "Linked Party Account Mapping Summary",
    acctTabs: "Account Mapping Tabs",
    transTabs: "Transaction Mapping Tabs",
  },
  lists: {
    CSA: "Current & Savings Account List",
    TRD: "Term Deposit Account List",
    LON: "Loan Account List",
    LER: "Liquidity Management Enabled Account List",
    VER: "Virtual Account Management - Real Account List",
    VRA: "Virtual Account List",
  },
  fieldname: {
    mappingType: "Type of mapping",
    partyID: "Customer ID",
    partyName: "Party Name",
    userID: "User ID",
    userName: "User Name",
    fullName: "{firstName} {lastName}",
    totalAccts: "Total Number of Accounts",
    mappedAccts: "Number of Accounts Mapped",
    accountType: "Account Type",
    mapAccts: "Map Accounts",
    transMapping: "Transaction Mapping",
    linkedTransMapping: "Transaction Mapping for Linked Party Accounts",
    partyNameHeading: "{linkedPartyId}-{linkedPartyName}",
    linkedPartyID: "Linked Party ID",
    linkedPartyName: "Linked Party Name",
    tdMapping: "Term Deposits",
  },
  common: {
    auto: "Auto",
    manual: "Manual",
    map: "Map",
    backMessage: "If you go back all changes made will be lost. Do you want to go back?",
    deletePartySetUpMessage: "Are you sure you want to delete Party Account Access setup for party {partyId}-{partyName}?",
    deleteLinkedPartySetUpMessage:
      "Are you sure you want to delete Party Account Access setup for linked party {linkedPartyId}-{linkedPartyName}?",
    deleteUserSetUpMessage: "Are you sure you want to delete User Account Access for {userName} and party {partyId}-{partyName}?",
    deleteLinkedUserSetUpMessage:
      "Are you sure you want to delete User Account Access for {userName} and linked party {linkedPartyId}-{linkedPartyName}?",
    accountsTabVisitMessage:
      "Please map Current & Savings, Term Deposit and Loans by visiting the respective account type tabs above, before clicking on next.",
    transactionTabVisitMessage:
      "Please do Transaction Mapping for each of the accounts by visiting the respective Account Type tabs above, before clicking on save.",
  },
  headings: {
    editAccountMapping: "Edit Account Mapping",
    mapAllTransactionToAllAccnts: "Map All Transactions to All Accounts",
    savedSuccessfully: "Account-Transaction Mapping saved successfully.",
  },
  messages: {
    tooltip: {
      autoManualMessage:
        "Select <strong>Auto</strong> if you wish to allow access to all future {accountType1} accounts. Select <strong>Manual</strong> if you wish to allow specific access to all future {accountType} accounts",
    },
  },
  statuses: {
    ACTIVE: "Active",
    DORMANT: "Dormant",
    MATURED: "Matured",
  },
});

/*
 * Holds the texts shared by the access screens of parties and users. General texts contain
 * placeholders such as {attributeName}, while whole sentences that differ by module are kept under
 * attributes, with the module's code as key. A screen looks up the module there and fills its name
 * into the general texts: for CF, "{attributeName} Mapping" becomes "Credit Facility Mapping".
 */
import { bundle } from "@/resources/bundle";

/**
 * Some keys are more than names for texts. Those of attributes decide which modules MappingSummary
 * offers, so a module without an entry can't be chosen, and a new entry needs all seven texts. The
 * keys of mappingTypes are the values of the field: picking "Manual" sends MANUAL. Its two words
 * must also occur in each text called future in exactly the same spelling, or they aren't
 * emphasised there. Placeholders have to keep their names, because the calling code fills them in
 * by name.
 */
export const nls = bundle("corporate-resource-access", {
  headings: {
    party: "Party Resource Access",
    user: "User Resource Access",
    summary: "{attributeName} Mapping Summary",
    attributes: "{attributeName} Mapping",
    transactions: "Transaction Mapping",
    accessType: "Access Type",
    review: "Review Transaction Details",
    users: "Search Results",
    userList: "User List",
  },
  fieldname: {
    partyId: "Customer ID",
    partyName: "Party Name",
    userId: "User ID",
    userName: "User Name",
    moduleName: "Module Name",
    initials: "Initials",
    fullName: "Full Name",
    mapAllTransaction: "Map All Transaction",
    future: "New {attributeName} Mapping",
    applyPartyLevel: "Apply Party Level Changes Automatically",
  },
  mappingTypes: { AUTO: "Auto", MANUAL: "Manual" },
  columns: {
    id: "{attributeName} ID",
    name: "{attributeName} Name",
    status: "Status",
    resourceType: "Resource Type",
  },
  statuses: { ACTIVE: "Active", CLOSED: "Closed" },
  actions: { map: "Map" },
  info: {
    partySetupNotExist: "Party Resource Access is not maintained for the Party",
    partySetupMissing: "{module} not maintained for the Party",
    noData: "No details to display for the specified party and module combination.",
    review: "You have initiated {attributeName} transactions mapping. Please review details before you confirm!",
    deleteMessageParty: "Are you sure you want to delete {attributeName} mapping setup for party {partyId} - {partyName}?",
    deleteMessageUser: "Are you sure you want to delete {attributeName} mapping setup for {username} and party {partyId} - {partyName}?",
  },
  /** Texts about the attributes of each module. */
  attributes: {
    SCF: {
      name: "Program",
      future:
        "Select Auto if you wish to allow access to all future Programs. Select Manual if you wish to allow specific access to all future Programs.",
      none: "No Programs mapped.",
      mapped: "Number of Programs Mapped",
      total: "Total Number of Programs",
      all: "Map All Programs",
      mapAll: "Map All Transactions to All Programs",
    },
    CF: {
      name: "Credit Facility",
      future:
        "Select Auto if you wish to allow access to all future Facilities. Select Manual if you wish to allow specific access to all future Facilities.",
      none: "No Facilities mapped.",
      mapped: "Number of Facilities Mapped",
      total: "Total Number of Facilities",
      all: "Map All Facilities",
      mapAll: "Map All Transactions to All Facilities",
    },
    VAM: {
      name: "Remitter List",
      future:
        "Select Auto if you wish to allow access to all future Remitter Lists. Select Manual if you wish to allow specific access to all future Remitter Lists.",
      none: "No Remitter Lists mapped.",
      mapped: "Number of Remitter Lists Mapped",
      total: "Total Number of Remitter Lists",
      all: "Map All Remitter Lists",
      mapAll: "Map All Transactions to All Remitter Lists",
    },
  },
});

/*
 * Holds the labels of the list of associated parties; those under `filters` serve both as the
 * choices of the radio buttons and as the role shown in a row.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("counter-party-list", {
  header: "View Associated Parties",
  partyId: "Customer ID : {partyId}",
  search: "Search",
  list: "Associated Party List",
  filters: { all: "All", anchor: "Anchor", counterparty: "Counterparty" },
  name: "Name",
  counterpartyName: "Counterparty name",
  identifier: "Counterparty Identifier",
  contactNumber: "Contact Number",
  pan: "Pan number",
  product: "Product",
  partyRole: "Party Role",
  status: "Status",
  address: "Address",
  notFound: "Can't find what you are looking for?",
  onboardNew: "Onboard new",
});

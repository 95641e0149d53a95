/*
 * Supplies the English labels for the program search.
 */
import { bundle } from "@/resources/bundle";

/**
 * roleText is a template for the user's role in a program. Its {relation} comes from `relations`,
 * whose keys must match the bank's relation codes.
 */
export const nls = bundle("view-program-search", {
  componentHeader: "View/Edit Program",
  errorMessage: "The details of this program can't be viewed, as it isn't active.",
  partyId: "Party ID : {partyId}",
  role: "Switch View",
  programName: "Program Name",
  programType: "Type of Program",
  programCode: "Program Code",
  counterparty: "Counterparty Name",
  programs: "Program List",
  counterparties: "No. of Counterparties",
  userRole: "Your Role",
  roleText: "{relation}, {role}",
  status: "Status",
  modified: "Modified",
  empty: "There are no programs to display.",
  relations: { A: "Anchor", C: "Counterparty" },
});

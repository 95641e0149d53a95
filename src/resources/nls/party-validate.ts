/*
 * Supplies the texts for finding a corporate customer by ID or name, and the notes on managing
 * such a customer's users.
 */
import { bundle } from "@/resources/bundle";

/**
 * noDescription is for a search with neither an ID nor a name, while notFetched tells the user to
 * go through Fetch before going on. The notes are five separate keys, not a list, so a sixth one
 * appears only where a screen reads its key. Their order is given by the numbers in the keys.
 */
export const nls = bundle("party-validate", {
  validateParty: "Validate Party",
  corporateid: "Customer ID",
  corporatename: "Party Name",
  fetch: "Fetch",
  clear: "Clear",
  noDescription: "Please enter Party ID or Party Name.",
  notFetched: "Choose Fetch to find this customer first.",
  validatePartyId: "Enter only alphanumeric values.",
  validatePartyName: "Enter valid party name.",
  userManagementNote1:
    "Corporate customers can be provided with the preprinted login & preprinted transaction password kits. Personalized passwords will not be dispatched to the Corporate customers.",
  userManagementNote2:
    "Customer consent is mandatory before providing Internet Banking facility. Maker/Checker to ensure the same to avoid any disciplinary actions.",
  userManagementNote3: "All Corporate Users are mandatorly login through Brimdigital application only.",
  userManagementNote4:
    "Please refer the circular 293/2013 for Brimdigital Waiver and obtain the signed request form from the customer before waiving the brimdigital facility.",
  userManagementNote5:
    "Please verify the mobile number of the customer through Admin Login ->User Management path before changing the status of Brimdigital facility.",
});

/*
 * Holds the labels of the program review and of its confirm screen. The header and the banner
 * exist in two versions, for creating and for editing, and the screen picks one by whether the
 * program has a `keyId`. The texts under `confirmation` are for the time after the request was
 * sent.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("create-program-review", {
  createHeader: "Create Program",
  editHeader: "Edit Program",
  createBanner: "You initiated a request for Program Creation. Please review details before you confirm!",
  editBanner: "You initiated a request for Program Update. Please review details before you confirm!",
  programDetails: "Program Details",
  type: "Type of Program",
  programName: "Program Name",
  programCode: "Program Code",
  validityFrom: "Program Validity From",
  validityTo: "Program Validity To",
  autoAccept: "Auto Accept Invoice",
  autoAcceptDays: "Number of days for auto acceptance",
  autoFinance: "Auto Finance",
  linkCounterParties: "Link Counter Parties",
  counterParties: "Counter Parties List",
  counterPartyName: "Counter Party Name",
  id: "Counter Party Id",
  address: "Address",
  confirmation: {
    success: "Your request has been initiated successfully !",
    programName: "Program Name:",
    programId: "Program ID:",
    viewProgram: "View Program",
    overview: "Supply Chain Dashboard",
  },
});

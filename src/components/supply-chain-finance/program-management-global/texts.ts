/*
 * Holds the English wording of the program form in three bundles: one for the headings, the step
 * labels and the stored program, one for the parameters and one for the selection of
 * counterparties. Names in braces, such as `{partyId}`, are placeholders and have to keep their
 * spelling when a text is changed. The tests find fields and messages by these words, so new
 * wording has to be repeated there.
 */
import { bundle } from "@/resources/bundle";

/**
 * The nested `attributes` label the rows of the dialog with the terms; the other texts serve the
 * page and its summary.
 */
export const nls = bundle("program-management-global", {
  createHeader: "Create Program",
  editHeader: "Edit Program",
  partyId: "Party ID : {partyId}",
  programParameters: "Program Parameters",
  linkCounterParties: "Link Counter Parties",
  programType: "Program Type",
  status: "Status",
  programId: "Program ID",
  programName: "Program Name",
  viewAttributes: "View Attributes",
  attributes: {
    title: "Program Attributes",
    minTenor: "Min Tenor Allowed",
    minFinance: "Min Finance %",
    maxTenor: "Max Tenor Allowed",
    maxFinance: "Max Finance %",
    programTenor: "Program Tenor",
    counterparties: "No Of Counterparties",
    recourse: "With Recourse",
    graceDays: "Grace Days",
  },
});

/**
 * The messages under `errors` share their keys with the labels of the fields, so both have to be
 * read with their path.
 */
export const parameters = bundle("create-program-parameters", {
  type: "Type of Program",
  programName: "Program Name",
  programCode: "Program Code",
  validityFrom: "Validity From",
  validityTo: "Validity To",
  autoAccept: "Auto Accept Invoice",
  autoAcceptDays: "Number of days for Auto Acceptance",
  autoFinance: "Auto Finance",
  autoFinanceHelp: "On selection all uploaded invoices would be Auto Financed",
  uploadDocuments: "Upload Documents",
  uploadedDocuments: "Uploaded Documents",
  uploadMore: "Upload More Documents",
  errors: {
    programCode: "Please enter a valid Program Code",
    programName: "Please enter a valid Program Name",
    validityTo: "'Program Validity To' date should be a future date.",
  },
});

/**
 * `mandatory` appears when the user submits without a selected counterparty.
 */
export const linking = bundle("create-program-link", {
  selectCounterparties: "Select Counterparties",
  info: "Link Counterparties on the go to the newly created program.",
  list: "List of Counterparties to be linked with program",
  characterIndex: "Character Index",
  id: "Id - {spokeId}",
  showSelected: "Show Selected",
  showAll: "Show All",
  selectAll: "Select All",
  deselectAll: "Deselect All",
  none: "There are no Counterparties on-boarded by you to display.",
  mandatory: "At least One Spoke is mandatory for Program Creation",
  locked: "Has outstanding invoices",
});

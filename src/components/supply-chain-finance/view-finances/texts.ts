/*
 * Supplies the English labels for the list of finances, its detail rows and the party line, where
 * {partyId} marks the place of a value.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("view-finances", {
  header: "View Finance",
  partyId: "Party ID : {partyId}",
  list: "List of Finances",
  counterpartyName: "Counterparty Name",
  programName: "Program Name",
  dueDate: "Due Date",
  referenceNo: "Reference No",
  financedAmount: "Financed Amount",
  outstandingAmount: "Outstanding Amount",
  repaidAmount: "Repaid Amount",
  status: "Status",
  principal: "Principal :",
  interest: "Interest :",
});

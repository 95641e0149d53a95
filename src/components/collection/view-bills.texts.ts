/*
 * Holds the English texts for viewing import and export bills.
 */
import { bundle } from "@/resources/bundle";

/**
 * `{billNumber}` is filled in by name, so it must match the key passed to `format`: an ID of 42
 * gives "Bill Number 42".
 */
export const nls = bundle("view-bills", {
  heading: {
    importBills: "View Import Bills",
    exportBills: "View Export Bills",
  },
  leftMenu: {
    viewBillDetails: "View Bill Details",
    discrepancies: "Discrepancies",
    charges: "Charges",
    viewSwiftMessages: "Swift Messages",
    viewAdvice: "Advice",
  },
  labels: {
    billNo: "Bill Number",
    billNumber: "Bill Number {billNumber}",
    importTable: "Import Bills Table",
    exportTable: "Export Bills Table",
    discrepancyTable: "Discrepancies Table",
  },
});

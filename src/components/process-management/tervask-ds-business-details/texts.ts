/*
 * Holds the wording of the business details step; `natures` supplies the choices to the select
 * field and also to the row that shows the chosen one.
 */
import { bundle } from "@/resources/bundle";

/**
 * For the licence number, `placeholdetExport` is used as the label and `exportImportLicenceNo` as
 * the placeholder, so go by their use on the screen when changing either.
 */
export const nls = bundle("business-detail", {
  businessDetails: {
    businessDetailsDescription: "Please verify & update your business details.",
    businessNature: "What is the nature of your business?",
    natures: {
      MANUFACTURING: "Manufacturing",
      TRADING: "Trading",
      SERVICES: "Services",
      AGRICULTURE: "Agriculture",
      CONSTRUCTION: "Construction",
    },
    turnoverccy: "Currency in which you deal with",
    OperatingProfit: "What is your operating profit for the year?",
    placeholderProfit: "Enter the current year Operating profit",
    placeholdetExport: "Export import license number",
    exportImportLicenceNo: "Enter your export import license number",
    balanceSheetSize: "Specify your balance sheet size",
    placeholderBalance: "Enter your balance sheet size",
    currentYearNetProfit: "What is your net profit for the year?",
    placeholderYear: "Enter current year Net profit",
  },
});

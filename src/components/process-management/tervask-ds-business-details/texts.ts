import { bundle } from "@/resources/bundle";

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
    placeholdetExport: "Export import license number",
    balanceSheetSize: "Specify your balance sheet size",
    currentYearNetProfit: "What is your net profit for the year?",
  },
});

import { bundle } from "@/resources/bundle";

export const nls = bundle("debit-card-atmposlimit", {
  headerName: "Set Debit Card Limits",
  headerNameInternational: "Set ATM/POS International Limit",
  note: "Please Select ATM/ Debit Card for Limit Change from the list below.",
  note1: "Please set the Limits below.",
  confirmMessage: "Your request for Debit Card Limits Change has completed successfully",
  domestic: "Domestic",
  international: "International",
  setDomLimits: "Please set your domestic limits:",
  setIntLimits: "Please set your international limits:",
  allOff: "Switch on at least one way to use the card here.",
  rupayNote: "NOTE:",
  rupayNote1: "1. Singapore - only POS Limit will be enabled.",
  rupayNote2: "2. South Korea - ATM, POS, E-Commerce Limit will be enabled.",
  rupayNote3: "3. UAE - ATM, POS, E-Commerce Limit will be enabled.",
});

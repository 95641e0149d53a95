/*
 * Holds the wording for creating a structure: the introduction, the labels of its fields and the
 * button that builds the tree.
 */
import { bundle } from "@/resources/bundle";

/**
 * Code looks the texts up by key, so a key and its uses must be renamed together. The tests find
 * elements by visible text such as "Build Structure", so new wording can break them.
 */
export const nls = bundle("virtual-structure-create", {
  title: "Virtual Accounts Structure",
  note: "Benefits",
  helpInfo:
    "Virtual Account Structure is a reflection of the cash flow pattern within an organization. Creation of structures helps in tracking & directing the flow of money",
  balanceDetails: "Balance Details",
  vmcaBalanceDetails: "Virtual Multi-Currency Account Balance Details",
  structureCode: "Structure Code",
  structureName: "Structure Name",
  singleCurrencyText: "Real Account - Single Currency",
  multiCurrencyText: "Real Account- Multi-Currency",
  realAccountHeader: "Real/Virtual Multi-Currency Account Number",
  realAccountNumber: "Real Account Number",
  virtualMultiCurrencyAccount: "Virtual Multi-Currency Account",
  headerAccountNo: "Header Account Number",
  intrestCalculation: "Interest Calculation Required",
  selectVirtualAccount: "Select Virtual Account",
  pleaseSelect: "Please Select",
  buildStructure: "Build Structure",
  clickToUploadFile: "Click Here to upload bulk file",
});

/*
 * Holds the texts that the merchant screens share, as one bundle. The keys under accountTypes are
 * more than text names: optionsOf turns them into the choices of the account type field, whose
 * initial value is CSA, so renaming a key changes the stored data as well. The {name} in the
 * deletion question is filled in by the merchant flow.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("messages-merchant", {
  header: "Merchant Management",
  bothHeader: "Merchant And Template Maintenance",
  names: { CREATE: "Create Merchant", EDIT: "Update Merchant", VIEW: "Merchant Details" },
  delete: "Delete",
  deletion: "Merchant Deletion",
  deletionQuestion: "Are you sure you want to delete {name}?",
  found: "Merchants",
  labels: {
    merchantCode: "Merchant ID",
    merchantDescription: "Merchant Description",
    accountType: "Account Type",
    accountId: "Account ID/Number",
    staticUrl: "Static URL",
    dynamicUrl: "Dynamic URL",
  },
  accountTypes: { CSA: "Current and Savings", GL: "General Ledger" },
  help: {
    staticUrl: "The page that customers return to after a payment.",
    dynamicUrl: "If the merchant names a page for each payment, its address must begin with this.",
  },
  merchant: {
    merchantId: "Please enter valid Merchant ID",
    merchantDescription: "Please enter valid Merchant description",
    accountType: "Please enter valid Account type",
    accountId: "Please enter valid Account ID/number",
    staticUrl: "Please enter valid Static URL",
    dynamicUrl: "Please enter valid Dynamic URL",
  },
});

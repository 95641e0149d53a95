/*
 * Holds the texts of the task aspects screen. The keys under labels are aspect codes rather than
 * free names: the test filters on the taskAspect "approval", whose switch is called "Approval".
 * Renaming such a key would part the text from its aspect.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("task-aspects", {
  header: { transactionAspects: "Transaction Aspects" },
  common: {
    transaction: "Transaction",
    reviewHeader1: "You initiated a request for Transaction Aspects. Please review details before you confirm!",
    pleaseSelect: "Please Select any transaction",
    view: "View",
    edit: "Edit",
    message: "No aspects found for this transaction",
    aspects: "Aspects",
  },
  labels: {
    "grace-period": "Grace Period",
    "account-access": "Account Access",
    "working-window": "Working Window",
    "account-relationship": "Customer Relationship Matrix",
    limit: "Limits",
    approval: "Approval",
    audit: "Audit",
    blackout: "Transaction Blackout",
    "2fa": "2 Factor Authentication",
    ereceipt: "E-Receipt",
    maintenance: "Maintenance",
    "currency-config": "Currency Mapping",
    "purpose-mapping": "Purpose Mapping",
  },
});

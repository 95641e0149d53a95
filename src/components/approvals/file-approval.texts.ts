/*
 * Holds the headings for approving files and a readable label for each code of a file type, as one
 * bundle that is read through `nls`.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("file-approval", {
  fileApproval: {
    bulkFileApproval: "Bulk File Approval",
    otherTransactionsApproval: "Other Transactions Approval",
    fileType: {
      ITG: "Internal Funds Transfer",
      DTF: "Domestic Funds Transfer",
      ITR: "International Funds Transfer",
      MIX: "Mixed Funds Transfer",
      DP: "Domestic Beneficiary",
      ILP: "International Beneficiary",
      IP: "Internal Beneficiary",
      MPY: "Mixed Beneficiary",
    },
  },
});

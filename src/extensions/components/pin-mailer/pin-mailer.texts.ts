/*
 * Holds the wording that the screens for generating and printing PIN letters share, including the
 * messages for a missing choice of branch or batch.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("pin-mailer", {
  generatePin: "Generate Pin",
  printPin: "Print Pin",
  branch: "Branch",
  branchId: "Branch Id",
  branchName: "Branch Name",
  batchId: "Batch Id",
  printedBatchId: "Batch ID",
  createdBy: "Created By",
  generate: "Generate",
  print: "Print",
  chooseBranch: "Please select a branch from the dropdown",
  chooseBatch: "Please select atleast one batch",
  generated: "Pin Generation Successful.",
  printed: "Print Pin Request Successful",
});

import { bundle } from "@/resources/bundle";

/** Texts that several UPI screens share. */
export const nls = bundle("upi", {
  errorMessageNoVpaId: "You do not have a VPA",
  noVpa: "You do not have a VPA. You need to create a VPA to be able to use UPI features.",
  accountNo: "Account Number:{accountNumber}",
  invalidVPA: "VPA ID {VPAId} is invalid",
  splitBillForOne: "Split bill with {contributor1}",
  splitBillForTwo: "Split bill with {contributor1},{contributor2}",
  splitBillMultiple: "Split bill with {contributor1},{contributor2} and {remaining} more",
});

/*
 * Holds the wording of the form that splits a bill, of its review and of its confirmation. The
 * list of contributors that comes before it has its own bundle, under another name.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("split-bill-request", {
  componentHeader: "Split Money",
  note: "Note",
  SplitMoney: {
    ReceiveIn: "Receive Funds in",
    EnterAmount: "Enter Amount",
    amount: "Amount",
    ValidTill: "Valid Till",
    Proceed: "Proceed",
    amountValidation: "Sum of amount contributed does not match total bill amount. Please check and try again.",
    shares: "Contributors",
    equally: "Equally",
    userAmount: "user Amount",
    splitMoneyWith: "Split Money with",
    splitAnotherBill: "Split Another Bill",
  },
  reviewHeader: "You have initiated a request to receive money. Please review the details before you confirm!",
});

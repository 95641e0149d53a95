/*
 * Texts for the outcome of a gateway payment. The outcome screens fill `{refnumber}` in
 * `reference` through `format`.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("wallet-external", {
  success: "Success!",
  successful: "Transaction Successful",
  fail: "Fail!",
  unable: "Unable to complete the transaction.Please contact bank administrator",
  reference: "Reference Number is {refnumber}",
  done: "Done",
});

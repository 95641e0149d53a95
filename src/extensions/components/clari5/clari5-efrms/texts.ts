/*
 * Holds the labels of the fraud checks; `enque`, `decide` and the keys of `sets` are looked up by
 * code.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("clarifive", {
  header: "Clari5 API Maintanence",
  set: "Transactions",
  sets: { INTERNAL: "Internal", EXTERNAL: "External" },
  transactionName: "Transaction Name",
  enque: "ENQUE",
  decide: "DECIDE",
  submit: "Submit",
  unchanged: "Nothing was changed.",
});

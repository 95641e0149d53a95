/*
 * Sets up the shared nominee list for the deposits of module RD.
 */
import { fetchDeposits } from "@/records/deposits";
import { nomineeList } from "../nominee-list";

export default nomineeList({
  read: () => fetchDeposits("RD"),
  type: "TRD",
  module: "RD",
});

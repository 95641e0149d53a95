/*
 * Lists demand deposit accounts with the nominee action for each.
 */
import { fetchDemandDeposits } from "@/records/accounts";
import { nomineeList } from "../nominee-list";

export default nomineeList({
  read: () => fetchDemandDeposits({ taskCode: "NM_M_LNM" }),
  type: "CSA",
});

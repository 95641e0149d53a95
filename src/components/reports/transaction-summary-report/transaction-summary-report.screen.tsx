import { fetchDemandDeposits } from "@/records/accounts";
import { maskedNumberOf } from "@/records/namesakes";
import { parameterScreen } from "../parameter-screen";

/** The user's accounts. In a report's parameters, the bank expects number and branch, e.g. `100300009001~1003`. */
async function accounts() {
  const found = await fetchDemandDeposits();
  return found.map(({ id, branchCode = "" }) => ({ value: `${id.value}~${branchCode}`, label: maskedNumberOf(id) }));
}

export default parameterScreen({
  duration: true,
  parameters: [{ name: "account", options: accounts, required: true, onlyAvailable: true }],
});

import { fetchDemandDeposits } from "@/records/accounts";
import { maskedNumberOf } from "@/records/namesakes";
import { parameterScreen } from "../parameter-screen";

/** The bank knows an account in a report by its number and branch. */
async function accounts() {
  const found = await fetchDemandDeposits();
  return found.map(({ id, branchCode = "" }) => ({ value: `${id.value}~${branchCode}`, label: maskedNumberOf(id) }));
}

export default parameterScreen({
  duration: true,
  parameters: [{ name: "account", options: accounts, required: true, onlyAvailable: true }],
});

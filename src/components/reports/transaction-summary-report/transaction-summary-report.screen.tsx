import { baseService } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { parameterScreen } from "../parameter-screen";

interface Accounts {
  accounts?: { id: Identifier; branchCode?: string }[];
}

/** The bank knows an account in a report by its number and branch. */
async function accounts() {
  const { accounts: found = [] }: Accounts = await baseService.fetch({ url: "accounts/demandDeposit" });
  return found.map(({ id, branchCode = "" }) => ({ value: `${id.value}~${branchCode}`, label: id.displayValue }));
}

export default parameterScreen({
  duration: true,
  parameters: [{ name: "account", options: accounts, required: true }],
});

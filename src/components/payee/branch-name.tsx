import { observer } from "mobx-react-lite";
import { bankProperty } from "@/base-models/bank-property";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { fetchBranches } from "@/records/branches";

/** Reads the position of the branch code within account numbers, e.g. `1,4` for the first four digits. */
const fetchMask = async (): Promise<string> => (await bankProperty("ExtSystemsConfig", "extsystem.branch.code.mask.position")) ?? "";

async function branchOf(accountNumber: string): Promise<string> {
  const [mask, branches] = await Promise.all([fetchMask(), fetchBranches()]);
  const [from = 1, to = 0] = mask.split(",").map(Number);
  const code = accountNumber.slice(from - 1, to);
  return branches.find(({ id }) => id === code)?.branchName ?? code;
}

/** The branch that keeps an account of this bank. */
export const BranchName = observer(({ accountNumber }: { accountNumber: string }) => {
  const { value } = useReading(() => branchOf(accountNumber));
  return <>{value}</>;
});

import { observer } from "mobx-react-lite";
import { baseService } from "@/base-models/service-base";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { fetchBranches } from "@/records/branches";

interface Setting {
  configResponseList?: { propertyValue: string }[];
}

/** Where an account number holds its branch's code: "1,4" are the first four digits. */
async function fetchMask(): Promise<string> {
  const url = "configurations/base/ExtSystemsConfig/properties/extsystem.branch.code.mask.position";
  const { configResponseList }: Setting = await baseService.fetch({ url, mayLack: true });
  return configResponseList?.[0]?.propertyValue ?? "";
}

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

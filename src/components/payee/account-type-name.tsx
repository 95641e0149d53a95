import { observer } from "mobx-react-lite";
import { enumeration } from "@/base-models/calls/enumeration";
import { useReading } from "@/framework/elements/api/calls/use-reading";

export const fetchAccountTypes = () => enumeration("payeeAccountType?REGION=INDIA");

/** The name of an account type, e.g. “Savings Account”. If the bank has no name for it, or the names can't be read, the code is shown. */
export const AccountTypeName = observer(({ code }: { code: string }) => {
  const { value, failed } = useReading(fetchAccountTypes);
  const unnamed = (value || failed) && code; // the code isn't shown while its name is loading
  return <>{value?.find((type) => type.code === code)?.description ?? unnamed}</>;
});

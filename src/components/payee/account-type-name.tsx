import { observer } from "mobx-react-lite";
import { enumeration } from "@/base-models/calls/enumeration";
import { useReading } from "@/framework/elements/api/calls/use-reading";

export const fetchAccountTypes = () => enumeration("payeeAccountType?REGION=INDIA");

/** What kind of account somebody is paid to. */
export const AccountTypeName = observer(({ code }: { code: string }) => {
  const { value, failed } = useReading(fetchAccountTypes);
  const unnamed = (value || failed) && code; // nobody reads the code while its name is on the way
  return <>{value?.find((type) => type.code === code)?.description ?? unnamed}</>;
});

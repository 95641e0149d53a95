import { observer } from "mobx-react-lite";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { Shown } from "@/framework/elements/api/display/value";
import { fetchRealAccounts } from "./accounts";

/** A real account as the bank masks it, with its name. */
export const RealAccountText = observer(({ number }: { number: string }) => {
  const known = useReading(() => fetchRealAccounts()).value?.find(({ realAccountNo }) => realAccountNo.value === number);
  return (
    <Shown
      value={
        known ? `${known.realAccountNo.displayValue} ${known.accountName}` : { value: number, displayValue: `xxxx${number.slice(-4)}` }
      }
    />
  );
});

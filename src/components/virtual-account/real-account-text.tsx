import { observer } from "mobx-react-lite";
import type { Identifier } from "@/base-models/values";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { Shown } from "@/framework/elements/api/display/value";
import { fetchRealAccounts } from "./accounts";

/** An account to which the reader has no access. */
export const masked = (number: string): Identifier => ({ value: number, displayValue: number.replace(/.(?=.{4})/g, "x") });

/** A real account as the bank masks it, with its name. */
export const RealAccountText = observer(({ number }: { number: string }) => {
  const account = useReading(() => fetchRealAccounts()).value?.find(({ realAccountNo }) => realAccountNo.value === number);
  return <Shown value={account ? `${account.realAccountNo.displayValue} ${account.accountName}` : masked(number)} />;
});

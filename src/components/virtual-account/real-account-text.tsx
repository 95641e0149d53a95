import { observer } from "mobx-react-lite";
import { masked } from "@/base-models/formatters";
import type { Identifier } from "@/base-models/values";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { FormattedValue } from "@/framework/elements/api/display/value";
import { fetchRealAccounts } from "./accounts";

/** An account to which the reader has no access. */
export const unknownAccount = (number: string): Identifier => ({ value: number, displayValue: masked(number) });

/** A real account as the bank masks it, with its name. */
export const RealAccountText = observer(({ number }: { number: string }) => {
  const account = useReading(() => fetchRealAccounts()).value?.find(({ realAccountNo }) => realAccountNo.value === number);
  return <FormattedValue value={account ? `${account.realAccountNo.displayValue} ${account.accountName}` : unknownAccount(number)} />;
});

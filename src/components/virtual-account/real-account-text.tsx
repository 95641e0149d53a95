import { observer } from "mobx-react-lite";
import { masked } from "@/base-models/formatters";
import type { Identifier } from "@/base-models/values";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { FormattedValue } from "@/framework/elements/api/display/value";
import { fetchRealAccounts } from "./accounts";

/** Returns an account to which the user has no access, with its number masked. */
export const unknownAccount = (number: string): Identifier => ({ value: number, displayValue: masked(number) });

/** The masked number of a real account, with its name if the user has access to it. */
export const RealAccountText = observer(({ number }: { number: string }) => {
  const account = useReading(() => fetchRealAccounts()).value?.find(({ realAccountNo }) => realAccountNo.value === number);
  return <FormattedValue value={account ? `${account.realAccountNo.displayValue} ${account.accountName}` : unknownAccount(number)} />;
});

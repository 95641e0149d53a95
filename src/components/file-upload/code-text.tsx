import { observer } from "mobx-react-lite";
import { enumeration } from "@/base-models/calls/enumeration";
import { useReading } from "@/framework/elements/api/calls/use-reading";

interface Props {
  /** The bank's list that the code is of. */
  list: "transactionTypes" | "accountingTypes" | "approvalTypes" | "formatTypes" | "fileTemplates";
  code: string;
}

/** What a code means. */
export const CodeText = observer(({ list, code }: Props) => {
  const codes = useReading(() => enumeration(list));
  if (!codes.value && !codes.failed) return null;
  return codes.value?.find((one) => one.code === code)?.description ?? code;
});

import { observer } from "mobx-react-lite";
import { enumeration } from "@/base-models/calls/enumeration";
import { useReading } from "@/framework/elements/api/calls/use-reading";

interface Props {
  /** The bank's list that contains the code. */
  list: "transactionTypes" | "accountingTypes" | "approvalTypes" | "formatTypes" | "fileTemplates";
  code: string;
}

/** The description of a code, or the code itself if it has none. */
export const CodeText = observer(({ list, code }: Props) => {
  const codes = useReading(() => enumeration(list));
  if (!codes.value && !codes.failed) return null;
  return codes.value?.find((one) => one.code === code)?.description ?? code;
});

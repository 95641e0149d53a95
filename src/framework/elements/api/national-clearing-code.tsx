import { observer } from "mobx-react-lite";
import { nls } from "@/resources/nls/bank-lookup";
import { BankCode, type BankCodeProps } from "./bank-code";
import { enumeration } from "./enumeration";
import { type Bound, currentOf } from "./field-state";
import { SelectField } from "./select-field";
import { useReading } from "./use-reading";

interface Props extends Omit<BankCodeProps, "network" | "codeType"> {
  /** Keeps the type of the code. */
  type: Bound<string>;
}

/** A bank's code in the clearing of its country, after the type of the code. */
export const NationalClearingCode = observer(({ type, ...code }: Props) => {
  const types = useReading(() => enumeration("nationalClearingCodeType"));
  const chosen = currentOf(type);
  return (
    <>
      <SelectField
        {...type}
        label={nls.codeType}
        required={code.required}
        options={types.failed ? [] : types.value}
        onChange={(next) => {
          code.onChange("");
          code.bank.onChange(null);
          type.onChange(next);
        }}
      />
      {chosen && <BankCode key={chosen} {...code} network="NCC" codeType={chosen} />}
    </>
  );
});

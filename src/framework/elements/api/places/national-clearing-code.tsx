import { observer } from "mobx-react-lite";
import { enumeration } from "@/base-models/calls/enumeration";
import { nls } from "@/resources/nls/bank-lookup";
import { useReading } from "../calls/use-reading";
import { type BindingProps, fieldValue } from "../fields/field-state";
import { SelectField } from "../fields/select-field";
import { BankCode, type BankCodeProps } from "./bank-code";

interface Props extends Omit<BankCodeProps, "network" | "codeType"> {
  /** Keeps the type of the code. */
  type: BindingProps<string>;
}

/** A bank's code in the clearing of its country, after the type of the code. */
export const NationalClearingCode = observer(({ type, ...code }: Props) => {
  const types = useReading(() => enumeration("nationalClearingCodeType"));
  const chosen = fieldValue(type);
  return (
    <>
      <SelectField
        {...type}
        label={nls.codeType}
        required={code.required}
        options={types}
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

/*
 * Asks for the type of a clearing code and shows the code field only once a type is chosen.
 * Changing the type empties the code and its bank, so neither remains from a type that it wasn't
 * entered for.
 */
import { observer } from "mobx-react-lite";
import { enumeration } from "@/base-models/calls/enumeration";
import { nls } from "@/resources/nls/bank-lookup";
import { useReading } from "../calls/use-reading";
import { type BindingProps, fieldValue } from "../fields/field-state";
import { SelectField } from "../fields/select-field";
import { BankCode, type BankCodeProps } from "./bank-code";

interface Props extends Omit<BankCodeProps, "network" | "codeType"> {
  /** Stores the type of the code. */
  type: BindingProps<string>;
}

/** Fields for a bank's national clearing code: first its type, then the code itself. */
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
          // The new type also becomes the key of `BankCode`, which therefore starts afresh with
          // its own state.
          type.onChange(next);
        }}
      />
      {chosen && <BankCode key={chosen} {...code} network="NCC" codeType={chosen} />}
    </>
  );
});

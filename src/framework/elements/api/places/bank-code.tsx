import { Anchor, Group } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useContext, useEffect, useRef, useState } from "react";
import { joinTexts, withLabel } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import type { Bank, BankPlace } from "@/records/banks";
import { CallButton } from "../calls/call-button";
import { type BindingProps, type FieldProps, fieldValue } from "../fields/field-state";
import { TextField } from "../fields/text-field";
import { Tracker } from "../fields/validation-group";
import styles from "./bank-code.module.css";
import { BankLookUp } from "./bank-look-up";
import { bankNetworks, verifyCode } from "./banks";
import { addressLines } from "./postal-address";

export interface BankCodeProps extends Omit<FieldProps<string>, "label" | "check">, BankPlace {
  label?: string;
  /** Stores the bank to which the code belongs. */
  bank: BindingProps<Bank | null>;
  /** The error for a code that no bank has, instead of the usual text. */
  unknown?: string;
  /**
   * Clears a code that no bank has: at once or, with "refused", only when the form couldn't be sent because of it. If no code is required,
   * the form can then be sent without one.
   */
  clears?: boolean | "refused";
  /** Label of the link that opens the search, instead of the usual one. */
  search?: string;
  /**
   * Adds a button that looks up the code, as leaving the field then doesn't. `missing` is the error if the user continues without pressing
   * it.
   */
  submit?: { label: string; missing: string };
  /** Label of a button that looks up the code. Leaving the field does so, too. */
  verify?: string;
}

/**
 * A field for the code of a bank: `<BankCode network="IFSC" {...field(payee, "bankCode")} bank={field(vm, "bank")} />`. The bank is looked
 * up when the user leaves the field. Users who don't know the code can search for the bank.
 */
export const BankCode = observer(({ network, codeType, tellsAlike, bank, submit, verify: now, clears, ...props }: BankCodeProps) => {
  const { label = bankNetworks[network].label, search = bankNetworks[network].search, unknown, ...field } = props;
  const [searching, setSearching] = useState(false);
  /** The error about the code that was last looked up. */
  const [problem, setProblem] = useState("");
  const unknownCode = useRef<{ code: string; wrong: string } | null>(null);
  const refusals = useContext(Tracker)?.refusals;
  const place = { network, codeType, tellsAlike };
  const current = fieldValue(bank);
  const isFound = !!current && current.code === fieldValue(field); // perhaps by the form, after the field couldn't check its code

  const choose = (found: Bank) => {
    bank.onChange(found);
    field.onChange(found.code);
  };
  const verify = () => verifyCode(place, field, bank, unknown);
  const check = async () => {
    const entered = fieldValue(field);
    const wrong = await verify();
    if (!wrong || !entered || !clears || fieldValue(field) !== entered) return wrong;
    if (clears === "refused") {
      unknownCode.current = { code: entered, wrong };
      return wrong;
    }
    setProblem(wrong);
    field.onChange("");
    return wrong;
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: until sending the form has failed, the user can still correct the code
  useEffect(() => {
    const { code, wrong } = unknownCode.current ?? {};
    if (!code || fieldValue(field) !== code) return;
    unknownCode.current = null;
    field.onChange("");
    showMessages(null, [withLabel(wrong, code)]);
  }, [refusals]);
  const lastType = useRef(codeType);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a stored code or another network needs a look-up here
  useEffect(() => {
    if (lastType.current !== codeType) bank.onChange(null);
    lastType.current = codeType;
    if (!fieldValue(bank)) verify().catch(() => {});
  }, [codeType]);

  return (
    <div>
      <TextField
        key={codeType} // errors are about the previous network, so another one gets a new field
        {...field}
        label={label}
        maxLength={20}
        autoCapitalize="characters"
        spellCheck={false}
        {...(submit
          ? { rule: (code) => field.rule?.(code) || (!fieldValue(bank) && (problem || submit.missing)) }
          : { check: isFound ? undefined : check, required: (clears && problem) || field.required })}
        onChange={(code) => {
          setProblem("");
          bank.onChange(null);
          field.onChange(code);
        }}
        help={current ? joinTexts([current.name, current.branchName, ...addressLines(current.branchAddress)]) : field.help}
      />
      {!field.readOnly && !field.disabled && (
        <Group gap="md" mt={4}>
          {submit && (
            <CallButton variant="default" size="xs" onClick={async () => setProblem(await verify())}>
              {submit.label}
            </CallButton>
          )}
          {now && (
            <CallButton variant="default" size="xs" onClick={check}>
              {now}
            </CallButton>
          )}
          <Anchor component="button" type="button" className={styles.search} onClick={() => setSearching(true)}>
            {search}
          </Anchor>
        </Group>
      )}
      {searching && <BankLookUp {...place} onChoose={choose} onClose={() => setSearching(false)} />}
    </div>
  );
});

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
  /** Keeps the bank that the code stands for. */
  bank: BindingProps<Bank | null>;
  /** Said of a code that no bank has, in place of the usual words. */
  unknown?: string;
  /**
   * A code that no bank has is taken away again: at once or, as "refused", when the form wasn't sent because of it. A form that needs no code
   * then goes on without one.
   */
  clears?: boolean | "refused";
  /** The words of the look-up, where they aren't the usual ones. */
  search?: string;
  /** The user has the code looked up by a button, and is told so if he goes on without. */
  submit?: { label: string; missing: string };
  /** A button that looks the code up at once; leaving the field does so, too. */
  verify?: string;
}

/**
 * The code of a bank: `<BankCode network="IFSC" {...field(payee, "bankCode")} bank={field(vm, "bank")} />`. Its bank is found as soon as
 * the user has left the field, and the code by a look-up where the user doesn't know it.
 */
export const BankCode = observer(({ network, codeType, tellsAlike, bank, submit, verify: now, clears, ...props }: BankCodeProps) => {
  const { label = bankNetworks[network].label, search = bankNetworks[network].search, unknown, ...field } = props;
  const [searching, setSearching] = useState(false);
  /** What was wrong with the code that was looked up last. */
  const [problem, setProblem] = useState("");
  const unknownCode = useRef<{ code: string; wrong: string } | null>(null);
  const refusals = useContext(Tracker)?.refusals;
  const place = { network, codeType, tellsAlike };
  const current = fieldValue(bank);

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
  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever only leaves the field can still correct the code
  useEffect(() => {
    const { code, wrong } = unknownCode.current ?? {};
    if (!code || fieldValue(field) !== code) return;
    unknownCode.current = null;
    field.onChange("");
    showMessages(null, [withLabel(wrong, code)]);
  }, [refusals]);
  const lastType = useRef(codeType);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a stored code comes without its bank, and another network may not reach it
  useEffect(() => {
    if (lastType.current !== codeType) bank.onChange(null);
    lastType.current = codeType;
    if (!fieldValue(bank)) verify().catch(() => {});
  }, [codeType]);

  return (
    <div>
      <TextField
        key={codeType} // what was said of a code holds for its network
        {...field}
        label={label}
        maxLength={20}
        autoCapitalize="characters"
        spellCheck={false}
        {...(submit
          ? { rule: (code) => field.rule?.(code) || (!fieldValue(bank) && (problem || submit.missing)) }
          : { check, required: (clears && problem) || field.required })}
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

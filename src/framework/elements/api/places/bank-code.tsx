import { Anchor } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { inLine } from "@/framework/base-models/formatters";
import { FailedCall } from "@/framework/base-models/request";
import type { Bank, BankPlace } from "@/records/banks";
import { nls } from "@/resources/nls/bank-lookup";
import { type Bound, currentOf, type FieldProps } from "../fields/field-state";
import { TextField } from "../fields/text-field";
import styles from "./bank-code.module.css";
import { BankLookUp } from "./bank-look-up";
import { networks, settleBank } from "./banks";
import { addressLines } from "./postal-address";

export interface BankCodeProps extends Omit<FieldProps<string>, "label" | "check">, BankPlace {
  label?: string;
  /** Keeps the bank that the code stands for. */
  bank: Bound<Bank | null>;
  /** Said of a code that no bank has, in place of the usual words. */
  unknown?: string;
}

/**
 * The code of a bank: `<BankCode network="IFSC" {...field(payee, "bankCode")} bank={field(vm, "bank")} />`. Its bank is found as soon as
 * the user has left the field, and the code by a look-up where the user doesn't know it.
 */
export const BankCode = observer(
  ({ network, codeType, tellsAlike, bank, label = networks[network].label, unknown = nls.invalidCode, ...field }: BankCodeProps) => {
    const [searching, setSearching] = useState(false);
    const place = { network, codeType, tellsAlike };
    const known = currentOf(bank);

    const choose = (found: Bank) => {
      bank.onChange(found);
      field.onChange(found.code);
    };
    const verify = async () => {
      try {
        await settleBank(place, field, bank);
        return "";
      } catch (error) {
        if (error instanceof FailedCall && error.status >= 400 && error.status < 500) return unknown;
        throw error;
      }
    };
    // biome-ignore lint/correctness/useExhaustiveDependencies: only a stored code comes without its bank
    useEffect(() => {
      if (!known) verify().catch(() => {});
    }, []);

    return (
      <div>
        <TextField
          {...field}
          label={label}
          maxLength={20}
          autoCapitalize="characters"
          spellCheck={false}
          check={verify}
          onChange={(code) => {
            bank.onChange(null);
            field.onChange(code);
          }}
          help={known ? inLine([known.name, known.branchName, ...addressLines(known.branchAddress)]) : field.help}
        />
        {!field.readOnly && !field.disabled && (
          <Anchor component="button" type="button" className={styles.search} onClick={() => setSearching(true)}>
            {networks[network].search}
          </Anchor>
        )}
        {searching && <BankLookUp {...place} onChoose={choose} onClose={() => setSearching(false)} />}
      </div>
    );
  },
);

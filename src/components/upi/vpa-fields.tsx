import { observer } from "mobx-react-lite";
import type { Reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { type FieldProps, fieldValue } from "@/framework/elements/api/fields/field-state";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { holderOf, type Vpa } from "./upi";
import { nls } from "./upi.texts";

/** The choice of one of the customer's own addresses. It also shows the account that belongs to the chosen address. */
export const OwnVpa = observer(({ vpas, ...field }: FieldProps<string> & { vpas: Reading<Vpa[]> }) => {
  const chosen = vpas.value?.find(({ id }) => id === fieldValue(field));
  return (
    <SelectField
      required
      onlyAvailable
      options={optionsFrom(vpas, (all) => all.map(({ id }) => ({ value: id, label: id })))}
      empty={nls.noVpa}
      help={vpas.value?.length === 0 ? nls.noVpa : chosen && format(nls.accountNo, { accountNumber: chosen.accountId.displayValue })}
      {...field}
    />
  );
});

/** The field for any UPI address. The bank must know its holder, as the address may contain a typo otherwise. */
export const AnyVpa = (field: FieldProps<string>) => (
  <TextField
    required
    maxLength={60}
    spellCheck={false}
    autoCapitalize="none"
    check={async (vpaId) => !(await holderOf(vpaId)) && format(nls.invalidVPA, { VPAId: vpaId })}
    {...field}
  />
);

/** Returns the name of a split bill, e.g. “Split bill with Ravi Menon”. */
export function splitBillName([contributor1, contributor2, ...others]: readonly string[]): string {
  const text = others.length ? nls.splitBillMultiple : contributor2 ? nls.splitBillForTwo : nls.splitBillForOne;
  return format(text, { contributor1, contributor2, remaining: others.length });
}

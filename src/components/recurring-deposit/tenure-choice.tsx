/*
 * Offers the years and months that a product's limits allow and writes the choice straight into
 * the given `term`. The months on offer depend on the chosen years, so both lists are derived
 * again on each render. A caller that passes `onChange` is told after either part has changed.
 */
import { observer } from "mobx-react-lite";
import { withLabel } from "@/base-models/formatters";
import { FieldRow } from "@/framework/elements/api/display/field-row";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import type { DepositProduct } from "@/records/deposits";
import { boundsText, monthOptions, yearOptions } from "./tenure";
import { nls } from "./tenure.texts";

export interface Term {
  /**
   * While this is null, the months are disabled and their list is made as for 0 years.
   */
  years: number | null;
  months: number | null;
}

interface Props {
  term: Term;
  product: DepositProduct;
  label: string;
  /** A hint that replaces the usual one about the product's limits. */
  help?: string;
  /** A hint below the months. */
  note?: string;
  onChange?: () => void;
}

/** The term of a recurring deposit, in years and months within the product's limits. */
export const TenureChoice = observer(({ term, product, label, help, note, onChange }: Props) => {
  const { minTenure, maxTenure } = product.tenureParameter;
  const months = monthOptions(term.years ?? 0, minTenure, maxTenure);
  return (
    <FieldRow>
      <SelectField
        label={withLabel(label, nls.years)}
        required
        options={yearOptions(minTenure, maxTenure)}
        help={help ?? boundsText(minTenure, maxTenure)}
        {...field(term, "years", () => {
          // The list is made again because `months` belongs to the last render, before the new
          // years were chosen.
          const offered = monthOptions(term.years ?? 0, minTenure, maxTenure);
          // A single option is filled in here because its field is disabled. With limits of 6 and
          // 120 months, 10 years leaves 120 - 120 = 0, so `months` becomes 0.
          if (offered.length === 1) term.months = offered[0]!.value;
          onChange?.();
        })}
      />
      <SelectField
        label={withLabel(label, nls.months)}
        required
        options={months}
        help={note}
        disabled={term.years === null || months.length === 1}
        {...field(term, "months", onChange)}
      />
    </FieldRow>
  );
});

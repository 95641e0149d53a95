/*
 * Shows a required select field whose options are derived from the `accounts` reading that the
 * caller passes in. The caller's binding props are spread last, so they win over the label,
 * placeholder and other settings made here.
 */
import { observer } from "mobx-react-lite";
import type { Reading } from "@/base-models/calls/reading";
import { optionsFrom } from "@/framework/elements/api/display/options";
import type { BindingProps } from "@/framework/elements/api/fields/field-state";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { type InvestmentAccount, investmentAccountOptions } from "@/records/mutual-funds";
import { nls } from "./order.texts";

interface Props extends BindingProps<string> {
  accounts: Reading<readonly InvestmentAccount[]>;
  /**
   * Also switches off `onlyAvailable`, in addition to reaching the select field with the other
   * bound props.
   */
  readOnly?: boolean;
}

/** One of the customer's investment accounts. */
export const InvestmentAccountField = observer(({ accounts, ...bound }: Props) => (
  <SelectField
    label={nls.investmentAccount}
    required
    first
    onlyAvailable={!bound.readOnly}
    placeholder={nls.select}
    options={optionsFrom(accounts, investmentAccountOptions)}
    {...bound}
  />
));

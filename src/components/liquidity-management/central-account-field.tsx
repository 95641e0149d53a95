/*
 * Draws a required select field with one option per account, and binds the choice to
 * centralAccount of the object it is given. The user sees the displayed number and the
 * description, but the stored value is numberOf(account), so code that looks the account up again
 * has to compare with numberOf.
 */
import type { Reading } from "@/base-models/calls/reading";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import type { LiquidityAccount } from "@/records/liquidity";
import { nls } from "./create-structure/set-structure-details.texts";
import { numberOf } from "./structure";

interface Props {
  /**
   * Typed by the one member the field needs, so the whole details of a structure fit as well as a
   * smaller object.
   */
  entered: { centralAccount: string | null };
  accounts: Reading<readonly LiquidityAccount[]>;
}

/** The field for the account that receives the interest of a pool, if it isn't divided among the pool's accounts. */
export const CentralAccountField = ({ entered, accounts }: Props) => (
  <SelectField
    label={nls.centralAccount}
    required
    placeholder={nls.pleaseSelect}
    options={optionsFrom(accounts, (all) =>
      all.map((account) => ({
        value: numberOf(account),
        label: `${account.accountDetails.accountKey.accountNo.displayValue} ${account.accountDetails.accountDesc}`,
      })),
    )}
    {...field(entered, "centralAccount")}
  />
);

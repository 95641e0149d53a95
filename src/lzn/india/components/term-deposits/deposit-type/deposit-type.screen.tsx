import { type DepositForm, productChanged } from "@/components/term-deposits/td-open/deposit-form";
import { nls } from "@/components/term-deposits/td-open/texts";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { childScreen } from "@/framework/screen";
import type { DepositProductType } from "@/records/deposits";

const types = Object.entries(nls.review.types).map(([value, label]) => ({ value: value as DepositProductType, label }));

/**
 * The type of deposit. Customers who live abroad or have returned from there have their own types, which are paid from their own types of
 * accounts.
 */
export default childScreen((opening: DepositForm) => (
  <SelectField
    label={nls.openTermDeposit.depositType}
    required
    options={types}
    {...field(opening, "productType", () => {
      opening.source = null;
      opening.product = null;
      productChanged(opening);
    })}
  />
));

import { observer } from "mobx-react-lite";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { field } from "@/framework/elements/api/fields/field";
import { type DepositForm, settleCurrency } from "./deposit-form";
import { nls } from "./texts";

const texts = nls.openTermDeposit;

/** The account that pays for a new deposit, chosen from a list of the customer's accounts. Its holders will also hold the deposit. */
export const SourceField = observer(({ opening, list }: { opening: DepositForm; list: string }) => (
  <div>
    <AccountInput
      label={texts.accountDebited}
      customURL={list}
      taskCode="TD_F_OTD"
      required={texts.selectAccount}
      eager
      rule={(account) => opening.sourceRule?.(account, opening.productType)}
      {...field(opening, "source", () => settleCurrency(opening))}
    />
    {opening.source?.holdingPattern && <p>{texts.holding[opening.source.holdingPattern]}</p>}
  </div>
));

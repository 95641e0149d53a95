import { observer } from "mobx-react-lite";
import { enumeration } from "@/base-models/calls/enumeration";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import type { Account } from "@/records/accounts";
import { type Maturity, maturityInstructions, paidOut } from "./maturity";
import { PayoutFields } from "./payout-fields";
import { nls } from "./td-payout.texts";

interface Props {
  maturity: Maturity;
  module?: string;
  currency: string;
  label?: string;
  /** Returns true for the instructions that the deposit's product allows. */
  allowed?: (code: string) => boolean;
  rule?: (code: string) => string | false | undefined;
  /** Returns an error if the money can't be paid to this one of the customer's own accounts. */
  accountRule?: (account: Account | null) => string | false | null | undefined;
}

/** The maturity instruction and, depending on it, the amount to renew and where the rest is paid. */
export const MaturityFields = observer((props: Props) => {
  const { maturity, module, currency, label = nls.payoutInstructions.maturityInstruction, allowed = () => true, rule, accountRule } = props;
  const offered = useReading(() => enumeration("rollOverType"));
  return (
    <>
      <SelectField
        label={label}
        required
        options={optionsFrom(offered, (all) => maturityInstructions(module, all).filter(({ value }) => allowed(value)))}
        rule={rule}
        {...field(maturity, "rollOverType")}
      />
      {maturity.rollOverType === "S" && (
        <AmountInput label={nls.payoutInstructions.renewAmount} required currency={currency} {...field(maturity, "rollOverAmount")} />
      )}
      {paidOut(maturity.rollOverType) && <PayoutFields payout={maturity.payout} network rule={accountRule} />}
    </>
  );
});

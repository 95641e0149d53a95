import { observer } from "mobx-react-lite";
import type { Reading } from "@/base-models/calls/reading";
import { DepositChoice } from "@/components/term-deposits/deposit-choice";
import { nls as table } from "@/components/term-deposits/deposit-table.texts";
import type { AccountParams } from "@/framework/elements/api/accounts/account-inquiry";
import { field } from "@/framework/elements/api/fields/field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Deposit } from "@/records/deposits";

interface Entered extends AccountParams {
  deposit: Deposit | null;
  /** The bank's figures for the chosen deposit. */
  figures: Reading<unknown, [string]>;
}

interface Props {
  entered: Entered;
  /** Returns the reason why nothing can be taken out of the deposit here. False if there is none. */
  rule: (deposit: Deposit | null) => string | false;
  /** Returns true for the deposits that are offered. By default, all active ones are. */
  keep?: (deposit: Deposit) => boolean;
}

/** The choice of the deposit to take money out of. The bank's figures for it are read immediately. */
export const RedeemableChoice = observer(({ entered, rule, keep }: Props) => (
  <FormSection>
    <DepositChoice
      preselected={entered.id}
      rule={rule}
      keep={keep}
      note={table.recieptNote}
      {...field(entered, "deposit", (deposit) =>
        deposit && !rule(deposit) ? entered.figures.read(deposit.id.value) : entered.figures.clear(),
      )}
    />
  </FormSection>
));

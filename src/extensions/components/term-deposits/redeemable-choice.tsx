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
  /** What the bank tells of the chosen deposit. */
  figures: Reading<unknown, [string]>;
}

interface Props {
  entered: Entered;
  /** Says why nothing can be taken out of a deposit here. */
  rule: (deposit: Deposit | null) => string | false;
  /** Which deposits are offered, where those that run aren't all. */
  keep?: (deposit: Deposit) => boolean;
}

/** The deposit to take money out of. Its figures are read as soon as it is chosen. */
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

/*
 * Takes an amount and an account to debit, asks for confirmation and then adds the money to the
 * goal. Submitting the form sends nothing yet: `ask` prepares the request and its question, and
 * only the confirmed action calls `topUpGoal` through `run`. The goal's own currency is used for
 * both inputs and for the request.
 */
import { observable, observableRef } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { format } from "@/base-models/formatters";
import { sumOf } from "@/base-models/money";
import { PaymentAmountInput } from "@/components/payments/payment-amount-input";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { useAction } from "@/framework/elements/api/display/action";
import { valueAsText } from "@/framework/elements/api/display/value";
import { field } from "@/framework/elements/api/fields/field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Account } from "@/records/accounts";
import { topUpGoal } from "../model";
import type { PartProps } from "./manage-goal.screen";
import { nls } from "./texts";

const texts = nls.manageGoal;

/** Adds money to a goal once. */
export const TopUp = observer(({ goal, run }: PartProps) => {
  const { id, goalName, currentAmount } = goal;
  const { currency } = currentAmount;
  // `observableRef` makes MobX keep the chosen account as the object it is, tracking only its
  // replacement.
  const [entered] = useState(() =>
    observable({ amount: null as number | null, account: null as Account | null }, { account: observableRef }),
  );
  const action = useAction();
  const ask = () => {
    // Both `!` rely on the required fields, so `ask` may only run after the form has been checked.
    const contributionAmount = { amount: entered.amount!, currency };
    const debitAccount = entered.account!.id;
    const amount = valueAsText(contributionAmount);
    // The new balance is worked out here for the question only: with 100 in the goal and 25
    // entered, it shows 125. The request carries just the contribution and the account.
    action.run({
      label: texts.tabs.topUp,
      question: format(texts.topUpWarning, {
        amount,
        accountNumber: debitAccount.displayValue,
        updatedBalance: valueAsText({ amount: sumOf([currentAmount.amount, entered.amount], currency), currency }),
      }),
      // The request uses the constants from when the question was asked, so what is sent is what
      // the user confirmed, even if the form changes afterwards.
      onClick: () => run(topUpGoal(id, { contributionAmount, debitAccount }), format(texts.topUpDone, { amount, goalName })),
    });
  };
  // `action.question` has to be rendered, or the user would have nothing to confirm.
  return (
    <>
      <FormPage submit={texts.tabs.topUp} onSubmit={ask} onCancel={null}>
        <FormSection>
          <PaymentAmountInput label={texts.topUpAmount} required currency={currency} from={entered.account} {...field(entered, "amount")} />
          <AccountInput label={texts.debitAccount} required currency={currency} {...field(entered, "account")} />
        </FormSection>
      </FormPage>
      {action.question}
    </>
  );
});

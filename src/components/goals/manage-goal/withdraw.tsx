/*
 * Takes money out of a goal, either a part of it or everything. The chosen type steers the form: a
 * partial withdrawal needs an amount that passes `wrongPart`, while a full one hides that field
 * and warns that the goal will close. Submitting only opens a question, and the confirmed action
 * sends the request through `run`, which also reads the goal again. A goal that has been closed
 * this way is then left with its transactions alone.
 */
import { observable, observableRef } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { format } from "@/base-models/formatters";
import { compare } from "@/base-models/money";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { useAction } from "@/framework/elements/api/display/action";
import { optionsOf } from "@/framework/elements/api/display/options";
import { Rows } from "@/framework/elements/api/display/rows";
import { valueAsText } from "@/framework/elements/api/display/value";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Account } from "@/records/accounts";
import { type WholeGoal, type Withdrawal, withdrawFromGoal } from "../model";
import type { PartProps } from "./manage-goal.screen";
import { nls as manage } from "./texts";
import { nls } from "./withdraw-goal.texts";

const texts = nls.withdrawGoal;

type Taken = Pick<WholeGoal, "currentAmount" | "productMin" | "productMax">;

/** Returns what is wrong with the amount of a partial withdrawal, or false. */
function wrongPart({ currentAmount: { amount: there, currency }, productMin: min, productMax: max }: Taken, amount: number) {
  // A limit that is null or undefined doesn't apply, but the message needs both ends, so 0 or the
  // current value fills the gap. With a minimum of 50, no maximum and 300 in the goal, entering 20
  // gives "between 50 and 300".
  if ((min != null && amount < min) || (max != null && amount > max))
    return format(texts.minMaxAmount, {
      min: valueAsText({ amount: min ?? 0, currency }),
      max: valueAsText({ amount: max ?? there, currency }),
    });
  // Taking exactly the current value is refused as well, since that calls for a full withdrawal:
  // of 300, an amount of 300 gets the message, while 299 yields `false`. This check is still
  // needed after the limits, because the product's maximum may be higher than what the goal holds.
  return compare(amount, there, currency) >= 0 && texts.largeAmount;
}

/** Withdraws money from a goal: a part, if the product allows that, or everything, which closes the goal. */
export const Withdraw = observer(({ goal, run }: PartProps) => {
  const { id, goalName, currentAmount, isPartialRedeemAllowed } = goal;
  const { currency } = currentAmount;
  // The first type must be among the options offered below, so it is "FULL" where the product
  // allows no partial withdrawal.
  const [entered] = useState(() =>
    observable(
      {
        type: (isPartialRedeemAllowed ? "PARTIAL" : "FULL") as Withdrawal["withdrawalType"],
        amount: null as number | null,
        account: null as Account | null,
      },
      { account: observableRef },
    ),
  );
  const isFull = entered.type === "FULL";
  const action = useAction();
  const ask = () => {
    // An amount typed before switching to "FULL" stays in `entered`, so the type decides which
    // amount counts: with 40 typed and 300 in the goal, a full withdrawal asks about 300. The `!`
    // relies on the amount being required for a partial one.
    const taken = isFull ? currentAmount : { amount: entered.amount!, currency };
    const creditAccount = entered.account!.id;
    const withdrawAmount = valueAsText(taken);
    action.run({
      label: manage.manageGoal.tabs.withdraw,
      final: isFull,
      question: format(texts.warning, { withdrawAmount, accountNumber: creditAccount.displayValue }),
      // For a full withdrawal the amount is left out of the request; the current value appears
      // only in the question and the success message. The texts and the partial amount were fixed
      // when the question was asked, but `entered.type` is read on confirmation.
      onClick: () =>
        run(
          withdrawFromGoal(id, { withdrawalType: entered.type, amount: isFull ? undefined : taken, creditAccount }),
          format(texts.done, { withdrawAmount, goalDataName: goalName }),
        ),
    });
  };
  return (
    <>
      <FormPage submit={manage.manageGoal.tabs.withdraw} onSubmit={ask} onCancel={null}>
        <FormSection help={texts.help}>
          <Rows rows={[{ label: texts.currentValue, value: currentAmount }]} />
          <RadioField
            label={texts.howMuch}
            options={optionsOf(texts.types, isPartialRedeemAllowed ? ["PARTIAL", "FULL"] : ["FULL"])}
            help={isFull ? texts.closes : undefined}
            {...field(entered, "type")}
          />
          {!isFull && (
            <AmountInput
              label={texts.amount}
              required
              currency={currency}
              rule={(amount) => wrongPart(goal, amount!)}
              {...field(entered, "amount")}
            />
          )}
          <AccountInput label={texts.creditAccount} required currency={currency} {...field(entered, "account")} />
        </FormSection>
      </FormPage>
      {action.question}
    </>
  );
});

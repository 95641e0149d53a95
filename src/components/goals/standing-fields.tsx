import { runInAction } from "mobx";
import { observer } from "mobx-react-lite";
import { useEffect, useRef } from "react";
import { dayOf, getDate } from "@/base-models/dates";
import { format, formatDate } from "@/base-models/formatters";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { maturityOf } from "./create-goal/maturity";
import { nls } from "./create-goal/texts";
import { frequencyOptions } from "./goal";
import { nls as common } from "./goals.texts";
import { type Standing, wrongEnd, wrongStart } from "./standing";

const texts = nls.goal.account;

interface Props {
  standing: Standing;
  currency: string;
  /** The day on which the goal is to be reached. */
  goalEnd?: string;
}

/** What feeds a goal by itself, how often, and from when to when. */
export const StandingFields = observer(({ standing, currency, goalEnd }: Props) => {
  const suggested = useRef("");
  useEffect(() => {
    const [nextMonth, end] = [maturityOf({ year: 0, month: 1 }), goalEnd ? dayOf(goalEnd) : ""];
    if (end <= nextMonth || standing.endDate !== suggested.current) return;
    suggested.current = end;
    runInAction(() => Object.assign(standing, { startDate: standing.startDate || nextMonth, endDate: end }));
  }, [standing, goalEnd]);
  return (
    <>
      <RadioField label={texts.frequency} options={frequencyOptions} {...field(standing, "frequency")} />
      <AmountInput
        label={format(texts.contribution, { frequency: common.frequencies[standing.frequency] })}
        required
        currency={currency}
        {...field(standing, "contribution")}
      />
      <AccountInput label={texts.debitAccount} required currency={currency} {...field(standing, "account")} />
      <DateField
        label={texts.startDate}
        required
        min={getDate()}
        rule={(start) => wrongStart(start, standing.endDate)}
        {...field(standing, "startDate")}
      />
      <DateField
        label={texts.endDate}
        required
        help={goalEnd && format(texts.latest, { date: formatDate(goalEnd) })}
        rule={(end) => wrongEnd(standing.startDate, end, goalEnd)}
        {...field(standing, "endDate")}
      />
    </>
  );
});

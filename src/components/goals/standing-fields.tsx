/*
 * Edits a Standing in place and suggests its dates. The suggestions depend on the frequency and on
 * the day the goal is due, and are renewed when either changes, but a date that the user has
 * changed is left alone. Each date field checks its entry against the other date through
 * wrongStart and wrongEnd.
 */
import { runInAction } from "mobx";
import { observer } from "mobx-react-lite";
import { useEffect, useRef } from "react";
import { dayFromToday, dayOf, getDate } from "@/base-models/dates";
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
  /** The day on which the goal is due. */
  goalEnd?: string;
}

/** Fields for a standing instruction that pays into a goal. */
export const StandingFields = observer(({ standing, currency, goalEnd }: Props) => {
  const { frequency } = standing;
  // The dates suggested last. They start out empty like those of newStanding, so the first
  // suggestion fills a new instruction but doesn't overwrite dates that are already set.
  const suggested = useRef({ startDate: "", endDate: "" });
  useEffect(() => {
    const before = suggested.current;
    // If the payments start later than the bank's calculation assumes, the goal isn't reached.
    const startDate = frequency === "Weekly" ? dayFromToday(7) : maturityOf({ year: 0, month: 1 });
    const endDate = goalEnd ? dayOf(goalEnd) : "";
    // Without a due day, endDate is empty and sorts before every start, so nothing is suggested.
    // The same happens if the goal is due too soon: three weeks ahead is too short for "Monthly",
    // which starts after a month, but long enough for "Weekly", which starts after 7 days.
    if (endDate <= startDate) return;
    suggested.current = { startDate, endDate };
    // One action for both dates, so that observers never see the new start next to the old end.
    runInAction(() => {
      if (standing.startDate === before.startDate) standing.startDate = startDate;
      if (standing.endDate === before.endDate) standing.endDate = endDate;
    });
  }, [standing, goalEnd, frequency]);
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

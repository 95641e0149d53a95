/*
 * Keeps a standing instruction while it's entered, checks its dates, and converts it for sending
 * and for display. newStanding creates the observable object that the fields change, standingOf
 * makes the record from it, and standingRows shows such a record. Dates are compared as text,
 * which relies on a notation that sorts by date.
 */
import { observable, observableRef } from "mobx";
import { dayOf } from "@/base-models/dates";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import type { Account } from "@/records/accounts";
import type { GoalFrequency, GoalInstruction } from "@/records/goals";
import { nls } from "./create-goal/texts";
import { frequencyOptions } from "./goal";

const texts = nls.goal.account;

/** A standing instruction that pays into a goal, while it's being entered. */
export interface Standing {
  frequency: GoalFrequency;
  /**
   * Null until an amount is entered.
   */
  contribution: number | null;
  account: Account | null;
  startDate: string;
  endDate: string;
}

/**
 * The account is observed by reference only, so choosing another one is noticed, but the account
 * object itself isn't made observable.
 */
export const newStanding = (frequency: GoalFrequency = "Monthly", contribution: number | null = null): Standing =>
  observable({ frequency, contribution, account: null, startDate: "", endDate: "" } as Standing, { account: observableRef });

/**
 * Call this only when the required fields are filled: it throws if there is no account, and a
 * missing contribution would be passed on as null.
 */
export const standingOf = ({ frequency, contribution, account, startDate, endDate }: Standing, currency: string): GoalInstruction => ({
  frequency,
  contributionAmount: { amount: contribution!, currency },
  debitAccount: account!.id,
  startDate,
  endDate,
});

/** Returns what is wrong with the start date, or false. It must be before the end date. While one of them is missing, nothing is wrong. */
export const wrongStart = (start: string, end: string): string | false =>
  !!end && ((start === end && texts.sameDates) || (start > end && texts.invalidStartDate));

/**
 * The comparison with the start comes first, and its message wins over that for the goal's due
 * day. Ending on the due day itself is allowed: for a goal due on 31 May, 31 May passes and 1 June
 * doesn't.
 */
export const wrongEnd = (start: string, end: string, goalEnd?: string): string | false =>
  (!!start && ((start === end && texts.sameDates) || (end < start && texts.invalidEndDate))) ||
  (!!goalEnd && end > dayOf(goalEnd) && texts.exceeds);

export const standingRows = (standing: GoalInstruction | null | undefined): SectionedRows =>
  standing
    ? [
        { label: texts.standingSummary.frequency, value: standing.frequency, options: frequencyOptions },
        { label: texts.contributions[standing.frequency], value: standing.contributionAmount },
        { label: texts.debitAccount, value: standing.debitAccount },
        { label: texts.standingSummary.startDate, value: standing.startDate },
        { label: texts.standingSummary.endDate, value: standing.endDate },
      ]
    : [];

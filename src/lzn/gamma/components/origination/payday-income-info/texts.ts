/*
 * Holds the wording of the payday income step. The keys of holidays are more than names: optionsOf
 * makes the choices from them, and the chosen key, such as DAY_BEFORE, is sent to the bank, so
 * renaming one changes the stored data.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("payday-income-info", {
  incomeSource: "Income Source",
  incomeEarned: "Income earned on your last paycheck",
  howOften: "How often are you paid?",
  nextPayDate: "Next payday",
  secondPayDate: "Second payday",
  ifPaydayHoliday: "If your payday falls on a holiday, when are you paid?",
  holidays: {
    DAY_BEFORE: "Day before the holiday",
    DAY_AFTER: "Day after the holiday",
    NO_CHANGE: "No change - On the holiday",
  },
  messages: {
    incomeType: "Please select a valid source of income",
    invalidFrequency: "Please select a valid option",
    alternatePayDay: "Please select a valid option",
    nextPayDate: "Please enter a valid next payday",
    secondPayDate: "Please enter a valid second payday",
    invalidSecondPayDay: "Second Pay day can not be less than or same as next pay day.",
  },
});

import { calendarNames } from "@/base-models/formatters";
import { locale } from "@/resources/bundle";
import type { LoanTerms } from "./model";

const inEnglish = ["Jan", "Feb", "March", "Apr", "May", "June", "July", "Aug", "Sept", "Oct", "Nov", "Dec"];

/** Returns a date such as `15-01-2026` with the month's name. Any other text stays as it is. */
export function withMonthName(date: string): string {
  const [day, month, year] = date.split("-");
  const months = locale().startsWith("en") ? inEnglish : calendarNames("monthsShort");
  const name = /^\d\d$/.test(month ?? "") && months[Number(month) - 1];
  return name ? `${day}\u00a0${name}\u00a0${year}` : date;
}

/** Returns the interest rate of the loan. Undefined unless the bank returns all its parts. */
export const loanRate = ({
  rateOfInterest,
  ldVariant,
  intVar,
}: Pick<LoanTerms, "rateOfInterest" | "ldVariant" | "intVar">): number | undefined =>
  rateOfInterest && ldVariant && intVar ? Math.round((rateOfInterest + ldVariant + Number(intVar)) * 10_000) / 10_000 : undefined;

/** Returns the highest amount of the loan, rounded down to the paisa. */
export const lendable = ({ depositAmt, lendableMarginPercentage }: Pick<LoanTerms, "depositAmt" | "lendableMarginPercentage">): number =>
  Math.floor(Math.round(depositAmt.amount * lendableMarginPercentage * 100) / 100) / 100;

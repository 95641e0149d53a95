import { rounded } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import type { LoanCost } from "@/records/applications";
import { loanMonths } from "@/records/loan-term";
import { daysBetween, later } from "../../data/dates";
import { today } from "../../server/clock";
import { wantedOf } from "./loan-offers";
import { recordsOf, type Submission } from "./submissions";

/** Annual interest rates by kind of loan, in per cent. */
const rates: Record<string, number> = { PERSONAL_LOAN: 12, AUTOLOANFLL: 7.5 };

/** The fee for a payday loan, in per cent of the amount. It doesn't depend on the term. */
const fee = 15;

const days = (from: string, to: string) => Math.max(1, daysBetween(from, to));

/** The cost of the requested loan. Undefined if it can't be calculated yet, or if the bank has no standard rate for this kind of loan. */
export function costOf(submission: Submission): LoanCost | undefined {
  const { requestedAmount, requestedTenure } = wantedOf(submission);
  if (!requestedAmount) return undefined;
  const { amount, currency } = requestedAmount;
  const money = (amount: number): Amount => ({ amount: rounded(amount, currency), currency });
  const costOfPayments = (annualPercentageRate: number, numberOfPayments: number, payment: Amount, dueDate: string): LoanCost => ({
    annualPercentageRate,
    financeCharge: money(payment.amount * numberOfPayments - amount),
    amountFinanced: requestedAmount,
    totalOfPayments: money(payment.amount * numberOfPayments),
    paymentSchedule: { numberOfPayments, amount: payment, dueDate },
  });
  if (submission.productSubClass === "PAYDAY") {
    const { nextPayDate } = recordsOf<{ nextPayDate?: string }>(submission, "loanApplications") ?? {};
    const dueDate = nextPayDate?.slice(0, 10) ?? "";
    if (dueDate < today()) return undefined;
    const rate = Math.round((fee * 365 * 100) / days(today(), dueDate)) / 100;
    return costOfPayments(rate, 1, money(amount * (1 + fee / 100)), dueDate);
  }
  const rate = rates[submission.productSubClass ?? ""];
  const months = loanMonths(requestedTenure);
  if (!rate || !months) return undefined;
  const monthly = rate / 1200;
  return costOfPayments(rate, months, money((amount * monthly) / (1 - (1 + monthly) ** -months)), later(today(), { months: 1 }));
}

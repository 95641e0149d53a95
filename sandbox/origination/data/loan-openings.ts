import type { Amount, Identifier } from "@/base-models/values";
import type { LoanCost } from "@/records/applications";
import { loanMonths } from "@/records/loan-term";
import { accounts, type DemandDeposit, firstAccountOf, type Loan, loan } from "../../data/accounts";
import { later } from "../../data/dates";
import { book, newNumber, openAccount, pay } from "../../data/ledger";
import { isGuided } from "../../data/market";
import { annuity, type Frequency, frequencies, type Plan, phasesOf, plans } from "../../loans/data/loans";
import { now, today } from "../../server/clock";
import { costOf } from "./loan-cost";
import { feesOf, feesSettled } from "./loan-fees";
import { offerOf, offersFor, wantedOf } from "./loan-offers";
import { customerOf } from "./new-customers";
import { recordsOf, type Submission } from "./submissions";

/** The account that the applicant has linked to a loan. */
interface Repayment {
  account?: { id?: Identifier; accountNumber?: string };
}

const own = (number?: string) => accounts.find(({ id, type }) => id.value === number && type === "CSA") as DemandDeposit | undefined;

/**
 * The account that a loan is paid out to and repaid from: the chosen one, at any bank, or else the applicant's first account in the loan's
 * currency.
 */
function linkedTo(submission: Submission, { partyId, currencyCode }: Loan): string | undefined {
  const { account = recordsOf<NonNullable<Repayment["account"]>>(submission, "settlementDetails") } =
    recordsOf<Repayment>(submission, "repayment") ?? {};
  return account?.id?.value ?? account?.accountNumber ?? firstAccountOf(partyId.value, currencyCode)?.id.value;
}

/**
 * The rate of the chosen offer. Without one, the rate and cost that were disclosed before the applicant agreed, or else the rate of the
 * first offer that suits.
 */
export function termsOf(submission: Submission): { rate: number; disclosed?: LoanCost } {
  const offer = offerOf(submission);
  if (offer) return { rate: offer.interestRate };
  const disclosed = recordsOf<LoanCost>(submission, "disclosedCost") ?? costOf(submission);
  return disclosed ? { rate: disclosed.annualPercentageRate, disclosed } : { rate: offersFor(submission)[0]?.interestRate ?? 0 };
}

/** True if a payday loan would be due by the time it's paid out. */
export const isOver = (submission: Submission): boolean =>
  submission.productSubClass === "PAYDAY" && (termsOf(submission).disclosed?.paymentSchedule.dueDate ?? "9999") <= today();

/** How often a loan is repaid. The holders of a home loan choose this with its account, others in the application. */
function rhythmOf(submission: Submission): Pick<Plan, "frequency" | "first"> {
  const { loanAccountConfigStageDetails: stages = [] } =
    recordsOf<{
      loanAccountConfigStageDetails?: { stageName: string; frequencies: Frequency; tenure: { years: number; months: number } }[];
    }>(submission, "loanAccount") ?? {};
  const first = stages.find(({ stageName }) => stageName === "INTEREST");
  const { frequency } = wantedOf(submission) as { frequency?: Frequency };
  const chosen = stages.at(-1)?.frequencies ?? (frequency && frequency in frequencies ? frequency : "MONTHLY");
  return { frequency: chosen, first: first && { frequency: first.frequencies, months: loanMonths(first.tenure) } };
}

/** Opens a loan on the terms that were agreed, and pays it out. */
export function openLoan(submission: Submission, more: Partial<Loan>): Loan {
  const { requestedAmount, requestedTenure } = wantedOf(submission);
  const { amount, currency } = requestedAmount as Amount;
  const { rate, disclosed } = termsOf(submission);
  const isPayday = submission.productSubClass === "PAYDAY";
  const maturityDate = isPayday && disclosed ? disclosed.paymentSchedule.dueDate : later(today(), { months: loanMonths(requestedTenure) });
  const fees = feesOf(submission);
  // Applicants who aren't asked how to pay the fees pay them with the first instalment.
  const unasked = isGuided() ? undefined : "DEFER";
  const paidBy = (way: string) => fees.filter(({ collectionType = unasked }) => collectionType === way);
  const opened = openAccount(
    loan(customerOf(submission, submission.applicants[0]!), newNumber("1001", "LON"), submission.productGroupName, 0, 0, rate, {
      openingDate: now().toISOString(),
      maturityDate,
      currencyCode: currency,
      ...more,
    }),
    [-amount, "Disbursement"],
    ...paidBy("CAPITALIZE").map(({ amount, description }): [number, string] => [-amount.amount, description]),
  );

  const payer = linkedTo(submission, opened);
  const plan = { ...rhythmOf(submission), installment: 0, payer, fees: paidBy("DEFER") };
  plans.set(opened.id.value, plan);
  const count = phasesOf(opened)[1].length;
  const disclosedAmount = disclosed?.paymentSchedule.numberOfPayments === count ? disclosed.paymentSchedule.amount.amount : undefined;
  plans.set(opened.id.value, {
    ...plan,
    installment: disclosedAmount ?? annuity(opened.outstandingAmount.amount, rate, plan.frequency, count, currency),
    charge: isPayday ? disclosed?.financeCharge.amount : undefined,
  });

  const [account, feePayer] = [payer, feesSettled(submission).account?.id.value].map(own);
  if (account) book(account, amount, `${submission.productGroupName} paid out`);
  if (feePayer) for (const fee of paidBy("COLLECT")) pay(feePayer, fee.amount, fee.description);
  return opened;
}

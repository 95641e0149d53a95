/*
 * Manages the repayment setup of a new loan account, from a proposal to a confirmed configuration.
 * Until something is stored, loanAccountOf derives a proposal from the chosen offer and the
 * requested term. configure merges changes into the current state, checks the result against the
 * offer and stores it; confirm then locks it. summaryOf reads the same state and turns it into
 * repayment periods with their installments.
 */
import { rounded } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import type { LoanAccountConfiguration, LoanAccountStage } from "@/records/applications";
import { loanMonths, loanTermOf } from "@/records/loan-term";
import { refuse } from "../../server/refusal";
import { offerOf, wantedOf } from "./loan-offers";
import { forgetRecords, keepRecords, recordsOf, type Submission } from "./submissions";

/** How the holders of a new loan account would like to repay it. */
interface Configuration extends Omit<LoanAccountConfiguration, "redraw" | "statementRequired"> {
  /** Missing until the holders have chosen. */
  redraw?: boolean;
  statementRequired?: boolean;
}

/**
 * Set by confirm; from then on checkOpen refuses further changes.
 */
interface LoanAccount extends Configuration {
  confirmed?: boolean;
}

/**
 * The configuration until the holders change it: one stage over the whole term, repaid as often as they have applied for if the offer
 * allows that. Undefined if the chosen offer has no repayment terms.
 */
function proposed(submission: Submission): LoanAccount | undefined {
  const { allowedRateType, stageDetails = [] } = offerOf(submission)?.repayment ?? {};
  const stage = stageDetails.find(({ stageName }) => stageName === "PRINCIPAL");
  if (!stage) return undefined;
  const { requestedTenure, frequency } = wantedOf(submission);
  const total = loanMonths(requestedTenure);
  // Only a purely fixed-rate offer starts with a fixed term. Where both rates are allowed, the
  // proposal is variable throughout.
  const fixed = allowedRateType === "FIXED" ? total : 0;
  const { stageCode, stageName, defaultFrequency, frequencies: allowed } = stage;
  // The offer's frequencies are put in upper case to match the requested one. If it isn't among
  // them, the stage's default applies.
  const frequencies = allowed.map((one) => one.toUpperCase()).find((one) => one === frequency) ?? defaultFrequency;
  return {
    loanAccountConfigStageDetails: [{ stageCode, stageName, tenure: loanTermOf(total), frequencies }],
    fixedTermPresent: fixed > 0,
    fixedTermDuration: loanTermOf(fixed),
    variableTermDuration: loanTermOf(total - fixed),
    interestOnlyPresent: false,
  };
}

/**
 * A proposal isn't stored, so it follows changes to the requested term until the first configure
 * call saves it.
 */
export const loanAccountOf = (submission: Submission): LoanAccount | undefined =>
  recordsOf<LoanAccount>(submission, "loanAccount") ?? proposed(submission);

/**
 * Payments per year, used to turn the yearly rate and the months of the term into figures per
 * payment.
 */
const perYear: Record<string, number> = { WEEKLY: 52, FORTNIGHTLY: 26, MONTHLY: 12, QUARTERLY: 4, ANNUALLY: 1 };

/** The periods in which a loan is repaid. A new one begins when the interest-only payments end, and when the rate is no longer fixed. */
export function summaryOf(submission: Submission): (LoanAccountStage & { rateType: string; installmentAmount: Amount })[] {
  const account = loanAccountOf(submission);
  const { requestedAmount, requestedTenure } = wantedOf(submission);
  if (!account || !requestedAmount) return [];
  const { amount, currency } = requestedAmount;
  const total = loanMonths(requestedTenure);
  const fixed = loanMonths(account.fixedTermDuration);
  const rate = offerOf(submission)!.interestRate / 100;
  const stages = account.loanAccountConfigStageDetails;
  const interestOnly = loanMonths(stages.find(({ stageName }) => stageName === "INTEREST")?.tenure);
  // Months at which a period ends, without duplicates and zeros. Interest-only for 24 months,
  // fixed for 36 and a term of 240 give 24, 36 and 240, so periods of 24, 12 and 204 months.
  const ends = [...new Set([interestOnly, fixed, total])].filter(Boolean).sort((a, b) => a - b);
  return ends.map((end, at) => {
    const begin = ends[at - 1] ?? 0;
    // The comparison with begin is evaluated first: periods that start before the interest-only
    // end use the INTEREST stage, later ones the other stage.
    const stage = stages.find(({ stageName }) => (stageName === "INTEREST") === begin < interestOnly)!;
    const often = perYear[stage.frequencies]!;
    const interest = rate / often;
    // Counts the payments of the whole principal phase, not of this period, so the installment
    // stays the same when the fixed rate ends.
    const count = ((total - interestOnly) / 12) * often;
    // Share of the loan due per payment: just the interest at first, then a level annuity. At 12%
    // a year, paid monthly, a loan of 100,000 costs 1,000 in an interest-only month; repaid over
    // 12 payments, it costs about 8,885 each.
    const share = begin < interestOnly ? interest : interest / (1 - (1 + interest) ** -count);
    return {
      ...stage,
      tenure: loanTermOf(end - begin),
      rateType: begin < fixed ? "Fixed" : "Variable",
      installmentAmount: { amount: rounded(amount * share, currency), currency },
    };
  });
}

function check(submission: Submission, wanted: Configuration): void {
  const { allowedRateType, intrestOnlyRepaymentAllowed, stageDetails } = offerOf(submission)!.repayment!;
  const total = loanMonths(wantedOf(submission).requestedTenure);
  const stages = wanted.loanAccountConfigStageDetails;
  // Name, code and frequency must all match the same stage of the offer.
  const isAllowed = ({ stageName, stageCode, frequencies, tenure }: LoanAccountStage) =>
    loanMonths(tenure) > 0 &&
    stageDetails.some(
      (stage) =>
        stage.stageName === stageName &&
        stage.stageCode === stageCode &&
        stage.frequencies.some((frequency) => frequency.toUpperCase() === frequencies),
    );
  // The check of the last stage also refuses an empty list, which every would accept.
  if (!stages.every(isAllowed) || stages.at(-1)?.stageName !== "PRINCIPAL") refuse("PERN_LAC_0002", "This loan can't be repaid this way.");
  if (stages.reduce((sum, { tenure }) => sum + loanMonths(tenure), 0) !== total)
    refuse("PERN_LAC_0003", "The repayment stages don't cover the loan's term.");
  const hasInterestOnly = stages.some(({ stageName }) => stageName === "INTEREST");
  // The flag must agree with the stages, and the offer states its permission as the text "true".
  if (hasInterestOnly !== wanted.interestOnlyPresent || (hasInterestOnly && intrestOnlyRepaymentAllowed !== "true"))
    refuse("PERN_LAC_0004", "This loan has no interest-only period.");
  const fixed = loanMonths(wanted.fixedTermDuration);
  // A fixed offer must be fixed for the whole term and a variable one not at all; otherwise any
  // split will do that adds up, e.g. 36 fixed and 204 variable months of 240.
  const isRight = { FIXED: fixed === total, VARIABLE: !fixed, BOTH: true }[allowedRateType];
  if (!isRight || fixed > 0 !== wanted.fixedTermPresent || fixed + loanMonths(wanted.variableTermDuration) !== total)
    refuse("PERN_LAC_0005", "This loan's rate can't be fixed for this period.");
  if (wanted.statementRequired && !wanted.statementFrequncy) refuse("PERN_LAC_0006", "How often would you like a statement?");
}

/** Refuses changes once the holders have confirmed the account. */
export function checkOpen(submission: Submission): void {
  if (loanAccountOf(submission)?.confirmed) refuse("PERN_LAC_0001", "This account configuration has been confirmed.");
}

/** Drops the configuration when another offer is chosen, since its terms differ. */
export const forgetLoanAccount = (submission: Submission): void => forgetRecords(submission, "loanAccount");

/**
 * The merge is shallow: fields left out keep their value, but a new list of stages replaces the
 * old one entirely.
 */
export function configure(submission: Submission, changed: Partial<Configuration>): void {
  const account = loanAccountOf(submission) ?? refuse("PERN_LAC_0007", "Choose one of the bank's offers first.");
  checkOpen(submission);
  const next = { ...account, ...changed };
  check(submission, next);
  keepRecords(submission, "loanAccount", next);
}

/**
 * A proposal has no redraw choice, so configure has to supply one first. False counts as a choice;
 * only undefined is refused.
 */
export function confirm(submission: Submission): void {
  checkOpen(submission);
  const account = loanAccountOf(submission);
  if (account?.redraw === undefined) refuse("PERN_LAC_0008", "This account isn't configured yet.");
  keepRecords(submission, "loanAccount", { ...account, confirmed: true });
}

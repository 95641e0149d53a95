/*
 * Turns the bank's loan account and the terms of the application's offer into one flat choice for
 * a form, and turns the choice back into the stages that the bank stores. `readChoice` reads both
 * sources and prefers stored values to the offer's defaults. `saveChoice` reads the terms again,
 * because `configurationOf` needs their stage codes, and hands the result to `saveLoanAccount`.
 * Terms are entered as years and months, but sums are done in months, and the tenures of the
 * stages add up to the total in both directions.
 */
import { fetchRecord } from "@/base-models/service-base";
import { fetchLoanAccount, type LoanAccountConfiguration, type OfferedTerms } from "@/records/applications";
import { loanMonths, loanTermOf } from "@/records/loan-term";
import { saveLoanAccount } from "../loan-account";
import type { StepContext } from "../step";

type EnteredTerm = { years: number | null; months: number | null };

interface LoanAccountChoice {
  /** True if the applicant has chosen these values. Otherwise, they are the bank's proposal. */
  isChosen: boolean;
  /** The loan's whole term in months. */
  total: number;
  isFixed: boolean;
  /**
   * Counts only while `isFixed` is true. If the offer's `allowedRateType` is "FIXED",
   * `fixedMonthsOf` ignores both and takes the total.
   */
  fixedTerm: EnteredTerm;
  interestOnly: boolean;
  interestTerm: EnteredTerm;
  interestFrequency: string;
  principalFrequency: string;
  redraw: boolean;
  statementRequired: boolean;
  statementFrequency: string;
}

/**
 * Makes a new object for each call, so that the two terms of a choice don't share their years and
 * months.
 */
const noTerm = (): EnteredTerm => ({ years: null, months: null });

export const newChoice = (): LoanAccountChoice => ({
  isChosen: false,
  total: 0,
  isFixed: false,
  fixedTerm: noTerm(),
  interestOnly: false,
  interestTerm: noTerm(),
  interestFrequency: "",
  principalFrequency: "",
  redraw: true,
  statementRequired: true,
  statementFrequency: "",
});

/**
 * Without an offer there are no terms, so the result is empty. Callers then find neither stages
 * nor an allowed rate type.
 */
export async function fetchTerms({ application: { submissionId, productGroupSerialNumber, offer } }: StepContext): Promise<OfferedTerms> {
  if (!offer) return {};
  return fetchRecord(
    "loanApplicationOfferDetails",
    { url: "submissions/{submissionId}/products/{productGroupSerialNumber}/offers/{offerId}", lists: ["stageDetails.frequencies"] },
    { submissionId, productGroupSerialNumber, offerId: offer.offerId },
  );
}

export const stageOf = <Stage extends { stageName: string }>(stages: readonly Stage[] | undefined, name: string): Stage | undefined =>
  stages?.find(({ stageName }) => stageName === name);

/**
 * Reads the stored choice. Before the applicant has chosen, the bank may return stages that fill the whole term, or none. The term is then
 * the requested one.
 */
export async function readChoice(about: StepContext): Promise<Partial<LoanAccountChoice> | undefined> {
  const [held, { stageDetails }] = await Promise.all([fetchLoanAccount(about), fetchTerms(about)]);
  const stages = held.loanAccountConfigStageDetails;
  // The offer's stages alone are enough for a proposal with default frequencies. Only if both are
  // missing is there nothing to show.
  if (!stages && !stageDetails) return undefined;
  const interest = stageOf(stages, "INTEREST");
  return {
    isChosen: held.redraw !== undefined,
    total: stages?.reduce((sum, { tenure }) => sum + loanMonths(tenure), 0) ?? loanMonths(about.application.requirements?.requestedTenure),
    isFixed: !!held.fixedTermPresent,
    fixedTerm: held.fixedTermPresent ? held.fixedTermDuration! : noTerm(),
    interestOnly: !!held.interestOnlyPresent,
    interestTerm: interest?.tenure ?? noTerm(),
    interestFrequency: interest?.frequencies ?? stageOf(stageDetails, "INTEREST")?.defaultFrequency ?? "",
    principalFrequency: stageOf(stages, "PRINCIPAL")?.frequencies ?? stageOf(stageDetails, "PRINCIPAL")?.defaultFrequency ?? "",
    redraw: held.redraw ?? true,
    statementRequired: held.statementRequired ?? true,
    statementFrequency: held.statementFrequncy ?? "",
  };
}

/** Returns the months at a fixed rate. The rest of the term has a variable rate. */
export const fixedMonthsOf = ({ total, isFixed, fixedTerm }: LoanAccountChoice, { allowedRateType }: OfferedTerms): number =>
  allowedRateType === "FIXED" ? total : isFixed ? loanMonths(fixedTerm) : 0;

function configurationOf(choice: LoanAccountChoice, terms: OfferedTerms): LoanAccountConfiguration {
  const { total, interestOnly, interestTerm, statementRequired } = choice;
  // With a total of 360 months, a fixed term of 5 years and an interest-only term of 2 years, this
  // gives 60 fixed and 300 variable months, and stages of 24 and 336 months.
  const fixed = fixedMonthsOf(choice, terms);
  const interestMonths = interestOnly ? loanMonths(interestTerm) : 0;
  // Requires terms with a stage of this name, since the bank's code for it comes from there.
  const stage = (stageName: string, months: number, frequencies: string) => ({
    stageCode: stageOf(terms.stageDetails, stageName)!.stageCode,
    stageName,
    tenure: loanTermOf(months),
    frequencies,
  });
  return {
    loanAccountConfigStageDetails: [
      ...(interestOnly ? [stage("INTEREST", interestMonths, choice.interestFrequency)] : []),
      stage("PRINCIPAL", total - interestMonths, choice.principalFrequency),
    ],
    fixedTermPresent: fixed > 0,
    fixedTermDuration: loanTermOf(fixed),
    variableTermDuration: loanTermOf(total - fixed),
    interestOnlyPresent: interestOnly,
    redraw: choice.redraw,
    statementRequired,
    ...(statementRequired && { statementFrequncy: choice.statementFrequency }),
  };
}

export const saveChoice = async (choice: LoanAccountChoice, about: StepContext): Promise<void> =>
  saveLoanAccount(about, configurationOf(choice, await fetchTerms(about)));

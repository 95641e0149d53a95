import { runInAction } from "mobx";
import { baseService } from "@/framework/base-models/service-base";
import type { LoanAccountConfiguration, LoanAccountStage, LoanTerm } from "@/records/applications";
import type { Amount } from "@/records/values";
import type { About } from "./step";

/** A part of the loan's term with instalments of its own. */
export interface RepaymentStage extends LoanAccountStage {
  rateType: string;
  installmentAmount: Amount;
}

/** As the bank holds it. What its holders haven't been asked yet isn't there. */
export interface LoanAccount extends Partial<LoanAccountConfiguration> {
  accountSummary?: RepaymentStage[];
  /** Nothing of it changes any more. */
  confirmed?: boolean;
}

export interface ApplicationKeys {
  submissionId: string;
  /** The applicant's number or, in the tracker, that of the application. */
  applicantId: string;
}

const url = "submissions/{submissionId}/applicants/{applicantId}/accountConfiguration/loans";

/** A term that isn't entered yet has none. */
export const monthsOf = (term: { years: number | null; months: number | null } | null): number =>
  12 * (term?.years ?? 0) + (term?.months ?? 0);

export const termOf = (months: number): LoanTerm => ({ years: Math.floor(months / 12), months: months % 12 });

export async function fetchLoanAccount({ submissionId, applicantId }: ApplicationKeys): Promise<LoanAccount> {
  const { loanAccountConfigurationDTO = {} }: { loanAccountConfigurationDTO?: LoanAccount } = await baseService.fetch(
    { url },
    { submissionId, applicantId },
  );
  return loanAccountConfigurationDTO;
}

/** What the bank has made of a change, for the steps that answer to it. */
async function readAnew({ application, ...place }: About): Promise<void> {
  const account = await fetchLoanAccount(place);
  runInAction(() => {
    application.loanAccount = account;
  });
}

export async function saveLoanAccount(about: About, loanAccountConfiguration: LoanAccountConfiguration): Promise<void> {
  const { submissionId, applicantId } = about;
  await baseService.update({ url, data: JSON.stringify({ loanAccountConfiguration }) }, { submissionId, applicantId });
  await readAnew(about);
}

export interface AccountPreference {
  statementFrequncy: string;
  redraw: boolean;
}

const preferences = `${url}/preferences` as const;

export async function fetchAccountPreference({ submissionId, applicantId }: ApplicationKeys): Promise<Partial<AccountPreference>> {
  const { loanAccountAdditionalDetails = {} }: { loanAccountAdditionalDetails?: Partial<AccountPreference> } = await baseService.fetch(
    { url: preferences },
    { submissionId, applicantId },
  );
  return loanAccountAdditionalDetails;
}

export async function saveAccountPreference(about: About, { statementFrequncy, redraw }: AccountPreference): Promise<void> {
  const { submissionId, applicantId } = about;
  await baseService.update(
    { url: preferences, data: JSON.stringify({ statementFrequncy: statementFrequncy || undefined, redraw }) },
    { submissionId, applicantId },
  );
  await readAnew(about);
}

/** The bank does this once. Its words are the caller's to show. */
export const confirmLoanAccount = ({ submissionId, applicantId }: ApplicationKeys): Promise<unknown> =>
  baseService.update({ url: `${url}/confirm` as const, showMessage: false, repeatable: false }, { submissionId, applicantId });

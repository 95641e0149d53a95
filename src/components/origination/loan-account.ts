/*
 * Saves the two parts of a loan account, its configuration and the applicant's preferences, and
 * reads the preferences. Both saves end with `readAnew`, which replaces `application.loanAccount`,
 * so a save is only complete once the account has been read again.
 */
import { runInAction } from "mobx";
import { baseService, fetchRecord } from "@/base-models/service-base";
import { type ApplicationKeys, fetchLoanAccount, type LoanAccountConfiguration, loanAccount } from "@/records/applications";
import type { StepContext } from "./step";

/** Reads the loan account again after a change, for the steps that depend on it. */
async function readAnew({ application, ...place }: StepContext): Promise<void> {
  const account = await fetchLoanAccount(place);
  // After the `await`, the code no longer runs inside a MobX action, so the assignment needs its
  // own.
  runInAction(() => {
    application.loanAccount = account;
  });
}

export async function saveLoanAccount(about: StepContext, loanAccountConfiguration: LoanAccountConfiguration): Promise<void> {
  const { submissionId, applicantId } = about;
  await baseService.update({ url: loanAccount, body: { loanAccountConfiguration } }, { submissionId, applicantId });
  await readAnew(about);
}

export interface AccountPreference {
  statementFrequncy: string;
  redraw: boolean;
}

const preferences = `${loanAccount}/preferences` as const;

export async function fetchAccountPreference({ submissionId, applicantId }: ApplicationKeys): Promise<Partial<AccountPreference>> {
  const held: Partial<AccountPreference> | undefined = await fetchRecord(
    "loanAccountAdditionalDetails",
    { url: preferences },
    { submissionId, applicantId },
  );
  // Without a record, the caller gets an empty object that it can take apart, in which `redraw` is
  // undefined.
  return held ?? {};
}

export async function saveAccountPreference(about: StepContext, { statementFrequncy, redraw }: AccountPreference): Promise<void> {
  const { submissionId, applicantId } = about;
  // An empty frequency is sent as null, not as an empty code.
  await baseService.update(
    { url: preferences, body: { statementFrequncy: statementFrequncy || null, redraw } },
    { submissionId, applicantId },
  );
  await readAnew(about);
}

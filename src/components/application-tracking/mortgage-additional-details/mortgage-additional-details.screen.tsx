/*
 * Configures the general follow-up page for a home loan. `prepare` loads the loan account before
 * the steps are created, `settled` then decides whether the account summary replaces them, and
 * `confirm` runs as the last action. All three share `application.loanAccount`, whose `confirmed`
 * flag switches the page from the steps to the summary.
 */
import { runInAction } from "mobx";
import { showMessages } from "@/base-models/messages";
import { FailedCall } from "@/base-models/request";
import { type Application, coApplicant } from "@/components/origination/application";
import { Component } from "@/framework/component";
import { confirmLoanAccount, fetchLoanAccount } from "@/records/applications";
import { followUp } from "../follow-up";
import { nls } from "./texts";

/**
 * Uses the first applicant, so the list of applicants must not be empty.
 */
const placeOf = ({ submissionId, applicants }: Application) => ({ submissionId, applicantId: applicants[0]!.applicantId });

/** The bank's error code if the account was already confirmed, e.g. in another window. */
const confirmedBefore = "PERN_LAC_0001";

async function confirm(application: Application): Promise<void> {
  try {
    await confirmLoanAccount(placeOf(application));
  } catch (error) {
    if (!(error instanceof FailedCall)) throw error;
    // An account that was confirmed before counts as success: the user sees a message, and the
    // flag is still set below. After other failed calls the function returns early, so the steps
    // remain and the user can try again.
    const isKnown = error.serverMessage.code === confirmedBefore;
    showMessages(error, isKnown ? [nls.errorMessageReSubmit] : null);
    if (!isKnown) return;
  }
  // The code after an `await` runs outside the original MobX action, so the change needs an action
  // of its own.
  runInAction(() => {
    application.loanAccount!.confirmed = true;
  });
}

const Settled = ({ application }: { application: Application }) => {
  const { submissionId, applicantId } = placeOf(application);
  return (
    <>
      {application.loanAccount?.confirmed && <p>{nls.confirmed}</p>}
      <Component name="account-summary" params={{ submissionId, applicationId: applicantId }} />
    </>
  );
};

/** The page on which the applicant for a home loan chooses an offer, configures the account and confirms it. */
export default followUp({
  list: "mortgage-additional-input",
  prepare: async (application) => {
    application.loanAccount = await fetchLoanAccount(placeOf(application));
  },
  // A co-applicant gets the summary even if the account isn't confirmed, but then without the
  // confirmation text.
  settled: (application) => (application.loanAccount?.confirmed || coApplicant(application)) && <Settled application={application} />,
  last: { label: nls.confirmText, run: confirm },
});

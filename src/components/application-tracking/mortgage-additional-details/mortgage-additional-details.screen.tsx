import { runInAction } from "mobx";
import { showMessages } from "@/base-models/messages";
import { FailedCall } from "@/base-models/request";
import { type Application, coApplicant } from "@/components/origination/application";
import { Component } from "@/framework/component";
import { confirmLoanAccount, fetchLoanAccount } from "@/records/applications";
import { followUp } from "../follow-up";
import { nls } from "./texts";

const placeOf = ({ submissionId, applicants }: Application) => ({ submissionId, applicantId: applicants[0]!.applicantId });

/** Said where the account was confirmed before, in another window perhaps. */
const confirmedBefore = "PERN_LAC_0001";

async function confirm(application: Application): Promise<void> {
  try {
    await confirmLoanAccount(placeOf(application));
  } catch (error) {
    if (!(error instanceof FailedCall)) throw error;
    const isKnown = error.serverMessage.code === confirmedBefore;
    showMessages(error, isKnown ? [nls.errorMessageReSubmit] : null);
    if (!isKnown) return;
  }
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

/** What a home loan still needs once it was applied for: offer and account, which the applicant then confirms. */
export default followUp({
  list: "mortgage-additional-input",
  prepare: async (application) => {
    application.loanAccount = await fetchLoanAccount(placeOf(application));
  },
  settled: (application) => (application.loanAccount?.confirmed || coApplicant(application)) && <Settled application={application} />,
  last: { label: nls.confirmText, run: confirm },
});

/*
 * Keeps the state of the page on which an applicant configures the account of a submitted loan.
 * `details` reads the application and the steps, then the loan account, and turns them into a
 * journey with a single section. `finish` saves a step and moves on to a later one that isn't
 * done, and `confirm` sends the confirmation and sets `isConfirmed`. Both take the journey from
 * `details.value`, so they need a completed reading.
 */
import { type Application, coApplicant, readApplication } from "@/components/origination/application";
import type { Stage } from "@/components/origination/flows";
import { createJourney, type Journey } from "@/components/origination/journey-model";
import { confirmLoanAccount, fetchLoanAccount } from "@/components/origination/loan-account";
import type { OpenStep } from "@/components/origination/step";
import { showMessages } from "@/framework/base-models/messages";
import { FailedCall } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { Identifier } from "@/framework/dashboard-context";
import { reading } from "@/framework/elements/api/calls/reading";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { nls } from "./texts";

export interface Params {
  submissionId: Identifier;
}

async function fetchComponents(): Promise<Stage[]> {
  const { sections }: { sections: { component: string; name: string }[] } = await baseService.fetchJSON({
    url: "app-tracker/mortgage-additional-input",
  });
  return sections.map(({ component, name }) => ({ id: component, name }));
}

/**
 * The first applicant stands for the application, so the list of applicants must not be empty.
 */
const placeOf = ({ submissionId, applicants }: Application) => ({ submissionId, applicantId: applicants[0]!.applicantId });

/** Said where the account was confirmed before, in another window perhaps. */
const confirmedBefore = "PERN_LAC_0001";

export const additionalDetails = ({ params: { submissionId } }: ComponentParams<Params>) =>
  viewModel({
    isConfirmed: false,
    /** The application with its steps. */
    details: reading(async (): Promise<Journey> => {
      // Neither of these reads needs the other, so they run together. The loan account has to
      // wait, because its address takes the applicant's ID from the application.
      const [application, stages] = await Promise.all([
        readApplication({ submissionId: JSON.stringify(submissionId) }) as Promise<Application>,
        fetchComponents(),
      ]);
      application.plain = true;
      application.loanAccount = await fetchLoanAccount(placeOf(application));
      const journey = createJourney(application, [{ id: "additional-info", name: nls.additionalInfo, stages }], { coApp: [], stages: [] });
      if (!coApplicant(application) && !application.loanAccount.confirmed) await journey.show(0);
      return journey;
    }),
    /** What one step settles, others begin with. */
    async finish(step: OpenStep) {
      // If saving fails, the error leaves `finish` here and the current step stays open.
      await step.save();
      const journey = this.details.value!;
      // The position is taken before the section is shown again. After the second of four steps,
      // `next` is 2, so only the third and fourth are searched; if both are done, `current`
      // becomes null.
      const next = journey.steps.indexOf(step) + 1;
      await journey.show(0);
      journey.current = journey.steps.slice(next).find(({ done }) => !done) ?? null;
    },
    async confirm() {
      try {
        await confirmLoanAccount(placeOf(this.details.value!.application));
      } catch (error) {
        if (!(error instanceof FailedCall)) throw error;
        const isKnown = error.responseJSON?.message?.code === confirmedBefore;
        showMessages(error, isKnown ? [nls.errorMessageReSubmit] : null);
        if (!isKnown) return;
      }
      // Also reached if the bank reports an earlier confirmation, since the account is confirmed
      // in that case too. Other failures have returned or thrown before.
      this.isConfirmed = true;
    },
  });

/*
 * Shows the steps of a journey for a last check and submits the application. For the primary
 * applicant, the submission passes several gates in order: the steps are read again if there are
 * several applicants, incomplete steps are looked for, and a required registration is asked for.
 * Each gate can end the attempt before anything is submitted. For a co-applicant, the same button
 * only moves the journey on. The page draws its sections from the `steps` reading, which the
 * submission also reads again and compares.
 */
import { Button } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { reading } from "@/base-models/calls/reading";
import { format, withLabel } from "@/base-models/formatters";
import { closeNotificationMessages, showMessages } from "@/base-models/messages";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useCall } from "@/framework/elements/api/calls/use-call";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls as origination } from "@/resources/nls/origination-generic";
import { nls as service } from "@/resources/nls/service-base";
import { coApplicant } from "../application";
import { nls as form } from "../application-form.texts";
import { type Journey, waysOut } from "../journey-model";
import { nls as offers } from "../offers/texts";
import { type OpenStep, StepRows } from "../step";
import { LaterButton } from "../step-form";
import { fetchRegistrationRequired, submit } from "../submission";
import { CardTerms } from "./card-terms";
import { Disclosures } from "./disclosures";
import styles from "./review.module.css";
import { nls } from "./texts";

const review = ({ rootModel: journey }: ComponentParams<object, Journey>) => {
  const { application } = journey;
  return viewModel({
    journey,
    steps: reading(journey.allSteps),
    /** True for the primary applicant. Co-applicants can't submit the application. */
    get isPrimary() {
      return !coApplicant(application);
    },
    /**
     * Reads the application again, as a co-applicant may have changed something. Returns false if it can't be read, or if the user has to
     * check the changes before the application is submitted.
     */
    async isAsShown(): Promise<boolean> {
      // Keeps what each step had as `sent` while the user was looking at it. This has to happen
      // before the reads below, since reading a step's entries overwrites `sent`. The steps are
      // loaded by now, as the form appears only inside `Loaded`.
      const shown = new Map(this.steps.value!.map((step) => [step, step.sent]));
      await journey.readJoined();
      await this.steps.read();
      const { failed, value = [] } = this.steps;
      // It takes only one step with unreadable entries to stop the submission, even if the list of
      // steps itself was read.
      if (failed || value.some(({ entered }) => entered.failed)) return false;
      // Steps are matched by object, so one that wasn't in the list before has no earlier text and
      // counts as changed. If `sent` was {"a":1} and is now {"a":2}, the step is named in a
      // message and the result is false. The next attempt starts from {"a":2} and gets through,
      // unless something has changed again.
      const changed = value.filter((step) => step.sent !== shown.get(step));
      const told = changed.map((step) => withLabel(journey.headingOf(step), service.changedShown));
      if (told.length) showMessages(null, told, "INFO");
      return !told.length;
    },
    async submitApplication() {
      if (!this.isPrimary) return journey.next();
      // A sole applicant has no one else who could have changed the entries, so the second reading
      // is skipped.
      if (application.applicants.length > 1 && !(await this.isAsShown())) return;
      closeNotificationMessages("info"); // the user has already read about the earlier changes
      // A later change may have made an earlier step incomplete.
      if (this.steps.value!.some(({ passed }) => !passed)) {
        // A step hasn't passed if it has unsaved entries, or if it is neither done nor validly
        // skipped as optional. The attempt ends here, and the user has to submit again after
        // completing it.
        await journey.proceed();
        return showMessages(null, [form.continueInvalid]);
      }
      const need = await fetchRegistrationRequired(application);
      // The application isn't submitted in this case. The answer is handed to the component, and
      // this attempt ends.
      if (need.registrationRequired) return journey.showPluginComponent("user-creation", { need });
      await submit(application);
      // Reached only if `submit` has succeeded. If it rejects, the journey isn't told that the
      // application was submitted.
      await journey.submitted();
    },
  });
};

/** All entries, which the applicant can check and change before the application is submitted. */
export default screen(
  review,
  ({ journey, steps, isPrimary, submitApplication }) => {
    // `onLater` is taken out because it gets its own button in `more`. The other ways out go to
    // the form page as they are.
    const { onLater, ...ways } = waysOut(journey);
    const { application } = journey;
    // Undefined as long as there is no offer. The name gets a row of its own only if no step of
    // the "offers" stage is in the list, so that the choice isn't shown twice.
    const { offerName } = application.offer ?? {};
    return (
      <Loaded reading={steps}>
        {(all) => (
          <FormPage
            submit={isPrimary ? origination.common.submitApplication : origination.common.done}
            onSubmit={submitApplication}
            more={<LaterButton onClick={onLater} />}
            {...ways}
          >
            <p>{isPrimary ? nls.beforesubmit : nls.beforeFinishing}</p>
            {offerName && !all.some(({ stage }) => stage.id === "offers") && (
              <PageSection>
                <Rows rows={[{ label: offers.selectedOffer, value: offerName }]} />
              </PageSection>
            )}
            {all.map((step) => (
              <Reviewed key={`${step.stage.id} ${journey.headingOf(step)}`} journey={journey} step={step} />
            ))}
            {application.settings.consents && application.productClassName === "CREDIT_CARD" && application.offer && (
              <CardTerms offerId={application.offer.offerId} accepted={application.accepted} />
            )}
            {(application.settings.consents || !application.settings.plain) && <Disclosures application={application} />}
          </FormPage>
        )}
      </Loaded>
    );
  },
  { reads: "steps" },
);

/**
 * One step with its heading, its values and a button to change it. The button is missing for steps
 * that are read-only or only inform. A step that was saved on this page isn't read-only, so it can
 * still be corrected from here.
 */
const Reviewed = observer(({ journey, step }: { journey: Journey; step: OpenStep }) => {
  const [edit] = useCall(() => journey.edit(step));
  const title = journey.headingOf(step);
  const named = step.stage.name === "featuresAndSpecifications" ? nls.featuresAndSpecifications : title;
  return (
    <section aria-label={title}>
      <div className={styles.head}>
        <h3>{title}</h3>
        {!step.readOnly && !step.rules.onlyTells && (
          <Button variant="subtle" size="compact-md" aria-label={format(nls.reviewEdit, { title: named })} onClick={edit}>
            {origination.common.edit}
          </Button>
        )}
      </div>
      <StepRows step={step} />
    </section>
  );
});

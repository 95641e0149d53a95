/*
 * Leads an applicant through registration inside the journey, with the flags of the view model
 * choosing what is shown. Unsaved sections are checked and saved first. Then comes the form for
 * credentials and security questions, if registration is still required. When `submits` is set,
 * registering leads on to submission, which waits until the remaining applicants have been sent
 * their links. Otherwise the screen ends by confirming that the application is saved. An existing
 * user can instead have a link sent, and a notice about it then replaces the form.
 */
import { Group, Skeleton } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { type ReactNode, useEffect, useRef } from "react";
import { format } from "@/base-models/formatters";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { OutcomeBanner } from "@/framework/elements/api/display/outcome-banner";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { ValidationGroup } from "@/framework/elements/api/fields/validation-group";
import { YesNo } from "@/framework/elements/api/fields/yes-no";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type Screen, screen } from "@/framework/screen";
import { nls as origination } from "@/resources/nls/origination-generic";
import { QuestionFields } from "../../user-security-question/question-fields";
import { unregistered } from "../application";
import styles from "../journey.module.css";
import type { Journey } from "../journey-model";
import { goHome, trackApplication } from "../leave";
import { StepFields } from "../step";
import { CredentialsForm } from "./credentials-form";
import { Invite } from "./invite";
import { nls } from "./texts";
import { type UserCreation, type UserCreationParams, type UserCreationSettings, userCreation } from "./view-model";

const { messages } = nls;

/**
 * The names that the question fields look up differ from those in `messages`, so they are mapped
 * here. They follow the spread and therefore win over members of `nls` with the same name.
 */
const questionTexts = {
  ...nls,
  select: messages.selectQuestion,
  repeated: messages.duplicateQuestions,
  noQuestion: messages.securityQuestion,
  noAnswer: messages.securityQuestionAnswer,
};

/** Creates the screen where an applicant registers, to submit the application or to continue it on another day. */
export const registration = (settings: UserCreationSettings = {}): Screen<UserCreationParams, Journey> =>
  screen(userCreation(settings), (vm) => {
    const { journey, submits, isRegistered, linkSentTo, uninvited, finish } = vm;
    // `isLeftKept` starts as true if the journey has no unsaved sections, and this stage is then
    // skipped.
    if (!vm.isLeftKept) return <Left vm={vm} />;
    if (linkSentTo)
      return (
        <Appearing>
          <OutcomeBanner outcome="pending" title={format(nls.answerSent, { email: linkSentTo })}>
            {nls.answerSentHelp}
          </OutcomeBanner>
          <div>
            <CallButton size="md" onClick={() => goHome("")}>
              {origination.common.homepage}
            </CallButton>
          </div>
        </Appearing>
      );
    // `registerUser` has already called `finish` once, but `finish` returns without submitting
    // while `uninvited` has entries. It is therefore passed on as `onSent` and tries again after
    // each link. With two applicants left, the call after the first link does nothing, and the one
    // after the second submits.
    if (isRegistered && submits)
      return (
        <Appearing>
          <OutcomeBanner outcome="pending" title={nls.sucessRegistration}>
            {!journey.application.submitted && nls.submittedWithLink}
          </OutcomeBanner>
          {uninvited.map((applicant) => (
            <Invite key={applicant.applicantId} application={journey.application} applicant={applicant} onSent={finish} />
          ))}
        </Appearing>
      );
    // `need` isn't read again after registering and still says that registration is required, so
    // `isRegistered` has to be checked too. Without it, the form would return in place of the
    // confirmation.
    return (
      <Loaded reading={vm.need}>
        {({ registrationRequired }) => (registrationRequired && !isRegistered ? <Register vm={vm} /> : <Saved vm={vm} />)}
      </Loaded>
    );
  });

/** Renders the unsaved sections invisibly, as only their fields can check them. Valid sections are saved before anything else is shown. */
const Left = ({ vm: { left, keepLeft } }: { vm: UserCreation }) => {
  // Runs after mounting, when the fields that the trackers check have been rendered. `void` drops
  // the promise, as an effect may return only a cleanup function.
  useEffect(() => void keepLeft(), [keepLeft]);
  // The key joins stage, applicant and employment, so that steps of the same stage for different
  // people or jobs don't share a group.
  return (
    <>
      <Skeleton h="6rem" />
      <div hidden>
        {left.map(({ step, tracker }) => (
          <ValidationGroup key={`${step.stage.id} ${step.about.applicantId} ${step.about.employment?.id}`} tracker={tracker}>
            <StepFields step={step} />
          </ValidationGroup>
        ))}
      </div>
    </>
  );
};

/** Returns the reasons to register, or what is left to do. */
function helpFor({ submits, isUser, journey }: UserCreation): readonly string[] {
  // Comes first because the form stays open if a request fails after the user was created.
  // `registerUser` then skips the creation and only completes the rest.
  if (isUser) return [nls.unfinishedRegistration];
  if (!submits) return [nls.saveAndComplete1, nls.saveAndComplete2, nls.saveAndComplete3];
  // The application can be submitted while this form is still open: without `registered` and with
  // nobody left to invite, `registerUser` submits before it creates the user.
  return [journey.application.submitted ? nls.registerToFollow : nls.registrationCompulsoryMsg];
}

/** Content that replaces a long form. It gets the focus, so that the user reads it from the start. */
const Appearing = ({ children }: { children: ReactNode }) => {
  const place = useRef<HTMLDivElement>(null);
  // The empty list limits this to the first rendering. Later updates, such as an invitation being
  // sent, don't pull the focus away from where the user is.
  useEffect(() => place.current?.focus(), []);
  // A `div` can take the focus from code only with a `tabIndex`; -1 keeps it out of the tab order.
  return (
    <div ref={place} tabIndex={-1} className={styles.stage}>
      {children}
    </div>
  );
};

/**
 * If the questions are optional, `skips` starts as true and they are read only when the user
 * chooses to answer them. The login button depends on `refused`, which a failed registration sets
 * and the next check of a changed address clears.
 */
const Register = observer(({ vm }: { vm: UserCreation }) => {
  // `person` is passed as its current value and not through `Loaded`, so the form doesn't wait for
  // the applicant's details.
  const { journey, submits, credentials, choice, questions, isUser } = vm;
  return (
    <CredentialsForm
      credentials={credentials}
      person={vm.person.value}
      heading={submits ? nls.headerName : nls.saveAndCompleteLater}
      help={helpFor(vm)}
      isUser={isUser}
      onRegister={vm.registerUser}
      more={
        <>
          {credentials.refused && (
            <CallButton variant="default" size="md" onClick={vm.signIn}>
              {origination.common.login}
            </CallButton>
          )}
          {!journey.application.submitted && <ReturnButton journey={journey} />}
        </>
      }
    >
      <FormSection
        heading={nls.setSecurityQuestions}
        help={vm.areQuestionsRequired ? nls.securityQuestionsText : `${nls.securityQuestionsText} ${nls.questionsLater}`}
      >
        {!vm.areQuestionsRequired && (
          <YesNo label={nls.skipSecurityQuestions} {...field(choice, "skips", vm.skipSecurityQuestionsChange)} />
        )}
        {!choice.skips && (
          <Loaded reading={questions} needed>
            {(read) => <QuestionFields {...read} texts={questionTexts} />}
          </Loaded>
        )}
      </FormSection>
    </CredentialsForm>
  );
});

/** Confirms that the application is saved, and explains where to find it. */
const Saved = observer(({ vm: { journey, isRegistered } }: { vm: UserCreation }) => {
  const { application } = journey;
  const { offer, submissionKey, userId } = application;
  // Also shown with `isRegistered` false, if no registration was required, so the sentences about
  // the new user are conditional. `journey.unsaved()` now lists what `keepLeft` couldn't save,
  // such as sections with invalid entries.
  return (
    <>
      <OutcomeBanner title={offer?.offerName ? format(nls.savedSucessMsg1, { offerName: offer.offerName }) : nls.defaultSucessMsg1}>
        {isRegistered && `${nls.sucessRegistration} ${nls.successMsg}`} {nls.savedSuccessMsg2} {nls.savedSuccessMsg3}
      </OutcomeBanner>
      {journey.unsaved().map((step) => (
        <OutcomeBanner key={journey.headingOf(step)} outcome="pending" title={journey.headingOf(step)}>
          {nls.unfinished}
        </OutcomeBanner>
      ))}
      <PageSection heading={nls.savedStatus}>
        <p>
          {nls.savedAppMsg} {isRegistered && nls.trackMsg2}
        </p>
        {submissionKey && <p>{format(nls.savedApplication2, { submissionId: submissionKey.displayValue })}</p>}
      </PageSection>
      {/* Applicants whose names are known can be invited to continue with their own part. */}
      {unregistered(application).map(
        (applicant) => applicant.firstName && <Invite key={applicant.applicantId} application={application} applicant={applicant} />,
      )}
      <Group mt="md">
        <CallButton size="md" onClick={() => trackApplication(userId)}>
          {origination.common.trackApplication}
        </CallButton>
        <ReturnButton journey={journey} />
      </Group>
    </>
  );
});

/**
 * Passing null shows no plugin component, which brings back the journey. `finish` does the same
 * when submitting fails.
 */
const ReturnButton = ({ journey }: { journey: Journey }) => (
  <CallButton variant="default" size="md" onClick={() => journey.showPluginComponent(null)}>
    {origination.common.returnApplication}
  </CallButton>
);

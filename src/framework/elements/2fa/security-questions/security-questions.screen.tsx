/*
 * Asks the user to answer the security questions that the challenge names, one text field for each
 * question that has loaded. If the challenge names none, the user gets a link to the screen for
 * setting them up instead.
 */
import { HideSubmit, Loaded } from "@/framework/elements/api/calls/loaded";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";
import { ChallengeForm } from "../challenge-form";
import { nls } from "./texts";
import { securityQuestions } from "./view-model";

const { headers, labels } = nls.securityQuestion;

/**
 * A missing and an empty `questionIDs` are treated alike. `hasAnswered` then picks the texts: too
 * few questions, or none set up. Fields appear as responses arrive, so the question rendered first
 * is the one with `autoFocus`, which needn't be the challenge's first.
 */
export default screen(securityQuestions, (vm) => (
  <ChallengeForm authentication={vm.authentication} heading={headers.securityQuestion} typed={vm.answers} onSubmit={vm.submitAnswers}>
    {!vm.authentication.challenge.questionIDs?.length && (
      <>
        <HideSubmit />
        <Loaded reading={vm.hasAnswered}>
          {(hasAnswered) => (
            <EmptyState title={hasAnswered ? labels.tooFew : labels.notMaintained}>
              <ScreenButton variant="default" to="view-user-security-question">
                {hasAnswered ? labels.answerMore : labels.setUpNow}
              </ScreenButton>
            </EmptyState>
          )}
        </Loaded>
      </>
    )}
    {vm.questions.map(({ questionId, question }, at) => (
      <TextField key={questionId} label={question} autoComplete="off" autoFocus={at === 0} {...field(vm.answers, questionId)} />
    ))}
  </ChallengeForm>
));

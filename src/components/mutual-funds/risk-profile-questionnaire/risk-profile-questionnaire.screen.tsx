/*
 * Asks the risk questions one at a time and has the bank calculate a profile from the answers.
 * `at` is the index of the question shown; `next` and `back` move it, and after the last question
 * `next` sends the answers. If a profile results, the review opens, otherwise customers choose one
 * themselves. The review receives this view model and can call `begin` to start over.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { Component } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { BackHandler } from "@/framework/elements/api/forms/back-handler";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls } from "../risk-profile.texts";
import { calculateRiskProfiles, fetchRiskProfileQuestionnaire, type ProfiledAccount, type RiskAnswers } from "../risk-profiles";

interface Params {
  investmentAccount: ProfiledAccount;
  /** The answers. The previous screen keeps this record, in case the user returns there. */
  answers: RiskAnswers;
}

/**
 * MobX returns an object that is already observable as it is, so `answers` remains the record of
 * the previous screen instead of becoming a copy.
 */
const riskProfileQuestionnaire = ({ params, dashboard }: ComponentParams<Params>) =>
  viewModel({
    investmentAccount: params.investmentAccount,
    questions: reading(fetchRiskProfileQuestionnaire),
    answers: observable(params.answers),
    at: 0,
    // Starts over with the first question; the review calls it for customers who want to answer
    // again. The answers are emptied in place, because the previous screen holds the same record.
    begin() {
      this.at = 0;
      for (const question of Object.keys(this.answers)) this.answers[question] = "";
    },
    async next() {
      // With 4 questions, `at` runs from 0 to 3: the first three calls just move on, and the
      // fourth sends the answers.
      if (this.at < this.questions.value!.length - 1) {
        this.at++;
        return;
      }
      // Follows the order of the questions, not the order in which they were answered. The
      // assertion relies on each form requiring an answer before `next` is called.
      const answers = this.questions.value!.map(({ questionId }) => ({ questionId, optionId: this.answers[questionId]! }));
      const { investmentAccount } = this;
      const riskProfileCategory = await calculateRiskProfiles(answers);
      if (riskProfileCategory) dashboard.loadComponent("risk-profile-review", { investmentAccount, riskProfileCategory }, this);
      // The bank returned no profile, so customers choose one themselves
      else dashboard.loadComponent("choose-risk-profile", { investmentAccount });
    },
    // Offered from the second question on, so `at` doesn't fall below 0.
    back() {
      this.at--;
    },
  });

export default screen(
  riskProfileQuestionnaire,
  (vm) => (
    <Loaded reading={vm.questions}>
      {(questions) => {
        // Reached if the bank has no questions: index 0 is then empty, and customers choose a
        // profile directly.
        if (!questions[vm.at]) return <Component name="choose-risk-profile" params={{ investmentAccount: vm.investmentAccount }} />;
        const { questionId, question, answerOptions } = questions[vm.at]!;
        // The key gives each question a form of its own, so no state of the previous form is
        // carried over. The back handler is rendered from the second question on; at the first,
        // going back leaves the screen.
        return (
          <FormPage
            key={questionId}
            submit={vm.at < questions.length - 1 ? nls.nextButton : nls.crpButton}
            sendsNothing={vm.at < questions.length - 1}
            onSubmit={vm.next}
            onBack={vm.at ? vm.back : undefined}
          >
            {vm.at > 0 && <BackHandler onBack={vm.back} />}
            <p>{nls.questionnaireDetailsLabel1}</p>
            <p>{format(nls.questionnaireDetailsLabel2, { noOfQuestions: questions.length })}</p>
            <FormSection heading={`${vm.at + 1} / ${questions.length}`}>
              <RadioField
                label={question}
                options={answerOptions.map(({ optionId, answer }) => ({ value: optionId, label: answer }))}
                {...field(vm.answers, questionId)}
              />
            </FormSection>
          </FormPage>
        );
      }}
    </Loaded>
  ),
  { heading: nls.riskProfileTitle, reads: "questions" },
);

import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import type { AuthViewModel } from "@/base-models/second-factor";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { fetchAnsweredQuestions } from "@/records/security-questions";
import { fetchQuestion, type SecurityQuestion } from "./model";

export const securityQuestions = ({ rootModel: authentication }: ComponentParams<object, AuthViewModel>) =>
  viewModel({
    authentication,
    /** The questions that have been loaded, in the order in which their responses arrived. */
    questions: observable([] as SecurityQuestion[]),
    answers: observable({} as Record<string, string>),

    /**
     * Read only if the challenge contains no questions. True if the user has answered some, but fewer than required. False also if this
     * can't be read.
     */
    hasAnswered: reading(async () => (await unlessFailed(() => fetchAnsweredQuestions({ showMessage: false }), [])).length > 0),

    opened() {
      const { questionIDs = [] } = authentication.challenge;
      if (!questionIDs.length) this.hasAnswered.read();
      for (const questionId of questionIDs) this.ask(questionId);
    },
    async ask(questionId: string) {
      const question = await unlessFailed(() => fetchQuestion(questionId), null); // the others can still be answered
      if (!question) return;
      this.answers[questionId] = "";
      this.questions.push(question);
    },
    submitAnswers() {
      const questionAnswers = this.questions.map(({ questionId }) => ({ questionId, answer: this.answers[questionId]! }));
      return authentication.submit2fa({ referenceNo: authentication.challenge.referenceNo, questionAnswers });
    },
  });

import { observable } from "mobx";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import type { AuthViewModel } from "@/base-models/second-factor";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { fetchQuestion, type SecurityQuestion } from "./model";

export const securityQuestions = ({ rootModel: authentication }: ComponentParams<object, AuthViewModel>) =>
  viewModel({
    authentication,
    /** In the order in which they arrived. */
    questions: observable([] as SecurityQuestion[]),
    answers: observable({} as Record<string, string>),

    opened() {
      for (const questionId of authentication.challenge.questionIDs ?? []) this.ask(questionId);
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

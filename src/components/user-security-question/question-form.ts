import { observable, toJS } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { fetchAnsweredQuestions, fetchQuestionConfiguration, fetchQuestions, type QuestionAnswer } from "@/records/security-questions";
import type { QuestionAnswers } from "./model";
import { nls } from "./user-security-question.texts";

const { headers } = nls.userSecurityQuestion;

export type ReviewMode = "CREATEREVIEW" | "EDITREVIEW";

/**
 * Creates the form in which users choose and answer security questions. It doesn't show stored answers, as anyone who reads them could pass
 * for the user.
 */
export const questionForm =
  (mode: ReviewMode) =>
  ({ dashboard }: ComponentParams) =>
    viewModel({
      form: reading(async () => {
        const [questions, { noOfQuestions }, chosen] = await Promise.all([
          fetchQuestions(),
          fetchQuestionConfiguration(),
          mode === "EDITREVIEW" ? fetchAnsweredQuestions() : [],
        ]);
        const least = Math.min(noOfQuestions, questions.length);
        /**
         * The chosen questions that the bank still offers. The others become empty entries at the end, unless there are no questions left
         * to choose.
         */
        const kept = chosen.filter(({ questionId }) => questions.some((one) => one.questionId === questionId));
        const entries = Array.from(
          { length: Math.min(questions.length, Math.max(least, chosen.length)) },
          (_, at): QuestionAnswer => ({ questionId: kept[at]?.questionId ?? "", answer: "" }),
        );
        return { questions, least, entries: observable(entries) };
      }),

      opened() {
        dashboard.headerName = headers.userSecurityQuestion;
        this.form.readOnce();
      },
      addMore() {
        this.form.value!.entries.push({ questionId: "", answer: "" });
      },
      review() {
        const userSecurityQuestionList = toJS(this.form.value!.entries).filter(({ questionId }) => questionId);
        const data: QuestionAnswers = { userSecurityQuestionList };
        return dashboard.loadComponent("review-user-security-question", { mode, data }, this);
      },
    });

export type QuestionForm = ReturnType<ReturnType<typeof questionForm>>;

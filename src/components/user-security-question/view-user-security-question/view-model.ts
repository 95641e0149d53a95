import { nls } from "@/components/user-security-question/user-security-question.texts";
import { reading } from "@/framework/elements/api/calls/reading";
import type { ComponentParams } from "@/framework/screen";
import { fetchQuestions, fetchUserQuestions } from "../model";

export const viewUserSecurityQuestion = ({ dashboard }: ComponentParams) => ({
  /** The texts of the questions that the user has answered. Null where the bank has no questions. */
  questions: reading(async () => {
    const [questions, chosen] = await Promise.all([fetchQuestions(), fetchUserQuestions()]);
    if (!questions.length) return null;
    return chosen.map(({ questionId }) => questions.find((one) => one.questionId === questionId)?.question ?? questionId);
  }),

  opened() {
    dashboard.headerName = nls.userSecurityQuestion.headers.userSecurityQuestion;
    this.questions.read();
  },
  create: () => dashboard.loadComponent("create-user-security-question"),
  edit: () => dashboard.loadComponent("edit-user-security-question"),
  skip: () => dashboard.hideDetails(),
});

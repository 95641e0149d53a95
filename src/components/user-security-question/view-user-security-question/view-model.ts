import { reading } from "@/base-models/calls/reading";
import { fetchQuestion } from "@/framework/elements/2fa/security-questions/model";
import type { ComponentParams } from "@/framework/screen";
import { fetchAnsweredQuestions, fetchQuestions } from "@/records/security-questions";

export const viewUserSecurityQuestion = ({ dashboard }: ComponentParams) => ({
  /** The texts of the questions that the user has answered. Null if the bank has no questions. */
  questions: reading(async () => {
    const [questions, chosen] = await Promise.all([fetchQuestions(), fetchAnsweredQuestions()]);
    if (!questions.length) return null;
    const questionOf = async (questionId: string) => questions.find((one) => one.questionId === questionId) ?? fetchQuestion(questionId);
    // The bank may no longer offer this question
    return Promise.all(chosen.map(async ({ questionId }) => (await questionOf(questionId)).question));
  }),

  create: () => dashboard.loadComponent("create-user-security-question"),
  edit: () => dashboard.loadComponent("edit-user-security-question"),
  skip: () => dashboard.hideDetails(),
});

/*
 * Keeps the entries that the form passed on, loads the texts of the questions for display, and
 * sends the entries unchanged on confirmation.
 */
import { reading } from "@/base-models/calls/reading";
import type { ComponentParams } from "@/framework/screen";
import { fetchQuestions } from "@/records/security-questions";
import { addQuesAns, type QuestionAnswers, updateQuesAns } from "../model";
import type { ReviewMode } from "../question-form";

interface Params {
  mode: ReviewMode;
  data: QuestionAnswers;
}

/**
 * The form's mode picks the call, so a further ReviewMode needs an entry here too.
 */
const calls = { CREATEREVIEW: addQuesAns, EDITREVIEW: updateQuesAns };

export const reviewUserSecurityQuestion = ({ params: { mode, data } }: ComponentParams<Params>) => ({
  userQuestionList: data.userSecurityQuestionList,
  questionList: reading(fetchQuestions),
  confirm: () => calls[mode](data),
});

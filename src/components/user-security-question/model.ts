import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";

export interface SecurityQuestion {
  questionId: string;
  question: string;
}

export interface QuestionAnswer {
  questionId: string;
  answer: string;
}

export interface QuestionAnswers {
  userSecurityQuestionList: QuestionAnswer[];
}

/** The bank's questions; none where it keeps no set of them. */
export async function fetchQuestions(): Promise<SecurityQuestion[]> {
  const answer: { secQueList?: { secQueMapping: SecurityQuestion[] }[] } = await baseService.fetch({
    url: "securityQuestion",
    mayLack: true,
  });
  return answer.secQueList?.[0]?.secQueMapping ?? [];
}

/** The answers stay at the bank. */
export const fetchUserQuestions = (): Promise<Pick<QuestionAnswer, "questionId">[]> => baseService.fetch({ url: "me/securityQuestion" });

export const fetchQuestionConfiguration = (): Promise<{ noOfQuestions: number }> =>
  baseService.fetch({ url: "me/securityQuestion/noOfQuestions" });

export const addQuesAns = (answers: QuestionAnswers): Promise<Answer> =>
  baseService.add({ url: "me/securityQuestion", data: JSON.stringify(answers) });

export const updateQuesAns = (answers: QuestionAnswers): Promise<Answer> =>
  baseService.update({ url: "me/securityQuestion", data: JSON.stringify(answers) });

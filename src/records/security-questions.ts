import { baseService } from "@/base-models/service-base";

export interface SecurityQuestion {
  questionId: string;
  question: string;
}

export interface QuestionAnswer {
  questionId: string;
  answer: string;
}

/** The bank's questions; none where it keeps no set of them. */
export async function fetchQuestions(): Promise<SecurityQuestion[]> {
  const answer: { secQueList?: { secQueMapping: SecurityQuestion[] }[] } = await baseService.fetch({
    url: "securityQuestion",
    mayLack: true,
  });
  return answer.secQueList?.[0]?.secQueMapping ?? [];
}

export const fetchQuestionConfiguration = (): Promise<{ noOfQuestions: number }> =>
  baseService.fetch({ url: "me/securityQuestion/noOfQuestions" });

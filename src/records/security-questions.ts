import { baseService, fetchList } from "@/base-models/service-base";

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
  const [set]: { secQueMapping: SecurityQuestion[] }[] = await fetchList("secQueList", {
    url: "securityQuestion",
    mayLack: true,
  });
  return set?.secQueMapping ?? [];
}

export const fetchQuestionConfiguration = (): Promise<{ noOfQuestions: number }> =>
  baseService.fetch({ url: "me/securityQuestion/noOfQuestions" });

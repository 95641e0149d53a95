import { fetchList, fetchOnlyRecord } from "@/base-models/service-base";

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

/** How many of them a user has to answer: at least one, whatever the bank calls the number. */
export const fetchQuestionConfiguration = async (): Promise<{ noOfQuestions: number }> => ({
  noOfQuestions: Number(await fetchOnlyRecord({ url: "me/securityQuestion/noOfQuestions" })) || 1,
});

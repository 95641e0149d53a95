import type { CallOptions } from "@/base-models/request";
import { fetchList, fetchOnlyList, fetchOnlyRecord } from "@/base-models/service-base";

export interface SecurityQuestion {
  questionId: string;
  question: string;
}

export interface QuestionAnswer {
  questionId: string;
  answer: string;
}

interface StoredQuestions {
  id: string;
  version: string | number;
  secQueMapping?: SecurityQuestion[];
}

/** The bank's set of questions; nothing where it keeps none. Staff ask for it by an empty number. */
export async function fetchStoredQuestions(query?: { maintenanceId: "" }): Promise<StoredQuestions | undefined> {
  const [set] = await fetchList<StoredQuestions>("secQueList", { url: "securityQuestion", query, optional: true });
  return set;
}

export const fetchQuestions = async (): Promise<SecurityQuestion[]> => (await fetchStoredQuestions())?.secQueMapping ?? [];

/** The questions that the user has answered. The answers stay at the bank. */
export const fetchAnsweredQuestions = (how?: CallOptions): Promise<Pick<QuestionAnswer, "questionId">[]> =>
  fetchOnlyList({ url: "me/securityQuestion", ...how });

/** How many of them a user has to answer: at least one, whatever the bank calls the number. */
export const fetchQuestionConfiguration = async (): Promise<{ noOfQuestions: number }> => ({
  noOfQuestions: Number(await fetchOnlyRecord({ url: "me/securityQuestion/noOfQuestions" })) || 1,
});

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

/** Reads the bank's set of security questions, if there is one. The bank's staff request it with an empty `maintenanceId`. */
export async function fetchStoredQuestions(query?: { maintenanceId: "" }): Promise<StoredQuestions | undefined> {
  const [set] = await fetchList<StoredQuestions>("secQueList", { url: "securityQuestion", query, optional: true });
  return set;
}

export const fetchQuestions = async (): Promise<SecurityQuestion[]> => (await fetchStoredQuestions())?.secQueMapping ?? [];

/** Lists the security questions that the user has answered. The answers aren't returned. */
export const fetchAnsweredQuestions = (how?: CallOptions): Promise<Pick<QuestionAnswer, "questionId">[]> =>
  fetchOnlyList({ url: "me/securityQuestion", ...how });

/**
 * Reads how many security questions a user has to answer. The number's name may differ between banks. Without a number, it's one question.
 */
export const fetchQuestionConfiguration = async (): Promise<{ noOfQuestions: number }> => ({
  noOfQuestions: Number(await fetchOnlyRecord({ url: "me/securityQuestion/noOfQuestions" })) || 1,
});

/*
 * Loads a single security question by its ID, taking it from the response's
 * `securityQuestionMappingDTO` member.
 */
import { fetchRecord } from "@/base-models/service-base";

export interface SecurityQuestion {
  questionId: string;
  question: string;
}

export const fetchQuestion = (questionId: string): Promise<SecurityQuestion> =>
  fetchRecord("securityQuestionMappingDTO", { url: "securityQuestion/question/{questionId}" }, { questionId });

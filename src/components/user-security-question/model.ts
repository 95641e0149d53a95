/*
 * Sends a user's chosen security questions with their answers to one address: add stores a first
 * set, update replaces the set that is already there.
 */
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { QuestionAnswer } from "@/records/security-questions";

export interface QuestionAnswers {
  userSecurityQuestionList: QuestionAnswer[];
}

export const addQuesAns = (answers: QuestionAnswers): Promise<Answer> => baseService.add({ url: "me/securityQuestion", body: answers });

export const updateQuesAns = (answers: QuestionAnswers): Promise<Answer> =>
  baseService.update({ url: "me/securityQuestion", body: answers });

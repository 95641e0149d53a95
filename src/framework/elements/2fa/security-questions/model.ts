import { baseService } from "@/base-models/service-base";

export interface SecurityQuestion {
  questionId: string;
  question: string;
}

export const fetchQuestion = (questionId: string): Promise<{ securityQuestionMappingDTO: SecurityQuestion }> =>
  baseService.fetch({ url: "securityQuestion/question/{questionId}" }, { questionId });

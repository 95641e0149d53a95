import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { fetchStoredQuestions } from "@/records/security-questions";

export interface SetQuestion {
  /** Customers' answers refer to this ID, so a question keeps it when its text is changed. */
  questionId?: string;
  question: string;
  /** Sent to the bank, but not returned by it. */
  languageId?: string;
  /** The ID of the set to which the question belongs. */
  maintenanceId?: string;
}

/** The questions that customers may answer to prove who they are. */
export interface QuestionSet {
  id: string | null;
  version: string | number;
  secQueMapping?: SetQuestion[];
}

/** Reads the bank's set of security questions. Null if there is none. */
export const fetchQuestionSet = async (): Promise<QuestionSet | null> => (await fetchStoredQuestions({ maintenanceId: "" })) ?? null;

export const oneSet = { url: "securityQuestion/{maintenanceId}" } as const;

export const saveQuestionSet = (set: QuestionSet): Promise<Answer> =>
  set.id
    ? baseService.update({ ...oneSet, body: set }, { maintenanceId: set.id })
    : baseService.add({ url: "securityQuestion", body: set });

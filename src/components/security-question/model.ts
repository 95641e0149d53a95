import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { fetchStoredQuestions } from "@/records/security-questions";

export interface SetQuestion {
  /** Customers' answers hang on it: a changed question keeps it. */
  questionId?: string;
  question: string;
  /** Told the bank, which doesn't tell it. */
  languageId?: string;
  /** Of the set that it belongs to. */
  maintenanceId?: string;
}

/** The questions that customers may answer to prove who they are. */
export interface QuestionSet {
  id: string | null;
  version: string | number;
  secQueMapping?: SetQuestion[];
}

/** Nothing where there are none yet. */
export const fetchQuestionSet = async (): Promise<QuestionSet | null> => (await fetchStoredQuestions({ maintenanceId: "" })) ?? null;

export const oneSet = { url: "securityQuestion/{maintenanceId}" } as const;

export const saveQuestionSet = (set: QuestionSet): Promise<Answer> =>
  set.id
    ? baseService.update({ ...oneSet, body: set }, { maintenanceId: set.id })
    : baseService.add({ url: "securityQuestion", body: set });

import type { Answer } from "@/base-models/request";
import { baseService, fetchOnlyList } from "@/base-models/service-base";
import { fetchPreference, updatePreference } from "@/records/preferences";

interface Template {
  templateId: string;
}

/** The bank's general form, if it has one for this user. */
export async function fetchFeedbackTemplate(): Promise<Template | null> {
  const feedbackTemplates: Template[] = await fetchOnlyList({
    url: "feedback/template?roleIdentifier=Y&transactionId=GENERIC",
    showMessage: false,
  });
  return feedbackTemplates[0] ?? null;
}

interface Feedback extends Template {
  rating: number;
  comment: string;
  /** Of the transaction that it is about. */
  referenceNumber?: string;
}

export const sendFeedback = (feedback: Feedback): Promise<Answer> => baseService.add({ url: "feedback", body: feedback });

const key = "feedback-asked";

/** Users are asked once while they are signed in, unless they have said that they don't want to be. */
export async function isAsked(): Promise<boolean> {
  if (sessionStorage.getItem(key)) return false;
  sessionStorage.setItem(key, "Y");
  return (await fetchPreference({ showMessage: false })).feedbackEnabled !== false;
}

export const stopAsking = async (): Promise<unknown> => updatePreference(() => ({ feedbackEnabled: false }));

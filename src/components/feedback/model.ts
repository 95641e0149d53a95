import type { Answer } from "@/base-models/request";
import { baseService, fetchOnlyList } from "@/base-models/service-base";
import { fetchPreference, updatePreference } from "@/records/preferences";

interface Template {
  templateId: string;
}

/** Reads the bank's general feedback form. Null if the response is empty, i.e. there is none for this user. */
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
  /** Reference number of the transaction that the feedback is about. */
  referenceNumber?: string;
}

export const sendFeedback = (feedback: Feedback): Promise<Answer> => baseService.add({ url: "feedback", body: feedback });

const key = "feedback-asked";

/** Returns true if the user is to be asked for feedback now. They are asked once per session, unless they have turned it off. */
export async function isAsked(): Promise<boolean> {
  if (sessionStorage.getItem(key)) return false;
  sessionStorage.setItem(key, "Y");
  return (await fetchPreference({ showMessage: false })).feedbackEnabled !== false;
}

export const stopAsking = async (): Promise<unknown> => updatePreference(() => ({ feedbackEnabled: false }));

/*
 * Creates, fetches and saves alerts. The stored flag exists just on this side: fetchTemplate sets
 * it, and saveTemplate takes it off again and uses it to choose between update and add.
 */
import type { Answer } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { AlertTemplate, AlertWording } from "@/records/alerts";

export const newTemplate = (): AlertTemplate => ({
  id: "",
  name: "",
  description: "",
  alertType: "S",
  wordings: [],
  dataAttributes: [],
  stored: false,
});

export const newWording = (): AlertWording => ({
  recipientCategory: "PARTY",
  recipient: "CUSTOMER",
  destinationType: "EMAIL",
  locale: "en",
  subject: "",
  message: "",
});

/**
 * The criteria are sent as query parameters under these same names.
 */
export interface AlertCriteria {
  id: string;
  name: string;
  /**
   * An empty string stands for no chosen type.
   */
  alertType: AlertTemplate["alertType"] | "";
}

export const fetchTemplates = (criteria: AlertCriteria): Promise<readonly AlertTemplate[]> =>
  fetchList("alerts", { url: "alerts", query: { ...criteria } });

export const oneAlert = { url: "alerts/{id}" } as const;

export async function fetchTemplate(id: string): Promise<AlertTemplate> {
  // The flag is added here because saveTemplate would otherwise add the alert a second time
  // instead of updating it.
  const template: AlertTemplate = await fetchRecord("alert", oneAlert, { id });
  return { ...template, stored: true };
}

/**
 * Destructuring keeps stored out of the body that is sent.
 */
export function saveTemplate({ stored, ...template }: AlertTemplate): Promise<Answer> {
  return stored
    ? baseService.update({ ...oneAlert, body: template }, { id: template.id })
    : baseService.add({ url: "alerts", body: template });
}

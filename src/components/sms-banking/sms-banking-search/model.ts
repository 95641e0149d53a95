import type { Answer } from "@/framework/base-models/request";
import { baseService, fetchList } from "@/framework/base-models/service-base";
import type { BankingEvent } from "@/records/sms-banking";

export const getNewModel = (channel: BankingEvent["channel"]): BankingEvent => ({
  channel,
  description: "",
  input: "",
  pinRequired: false,
  contactNumber: "",
  locale: "en",
  response: "",
  requestAttributes: [],
  dataAttributes: [],
});

export const fetchEvents = (channel: BankingEvent["channel"]): Promise<BankingEvent[]> =>
  fetchList("events", { url: "smsBanking/events", query: { channel } });

export const oneEvent = { url: "smsBanking/events/{id}" } as const;

export const saveEvent = ({ id, ...event }: BankingEvent): Promise<Answer> => {
  const data = JSON.stringify(event);
  return id ? baseService.update({ ...oneEvent, data }, { id }) : baseService.add({ url: "smsBanking/events", data });
};

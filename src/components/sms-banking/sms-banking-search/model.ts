/*
 * Fetches and saves the events of one banking channel, and supplies the blank event that serves
 * both as a new record and as the pattern for fetched ones.
 */
import { restoreEmpty } from "@/base-models/left-out";
import type { Answer } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";
import type { BankingEvent } from "@/records/sms-banking";

export const newBankingEvent = (channel: BankingEvent["channel"]): BankingEvent => ({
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

export const fetchEvents = async (channel: BankingEvent["channel"]): Promise<BankingEvent[]> => {
  const events: BankingEvent[] = await fetchList("events", { url: "smsBanking/events", query: { channel } });
  // The pattern has the same channel as the query, so a restored event stays in its own list.
  return events.map((event) => restoreEmpty(event, newBankingEvent(channel)));
};

export const oneEvent = { url: "smsBanking/events/{id}" } as const;

export const saveEvent = ({ id, ...event }: BankingEvent): Promise<Answer> => {
  // An event with an id is updated, and one without is added. The id goes into the URL and is left
  // out of the body.
  return id ? baseService.update({ ...oneEvent, body: event }, { id }) : baseService.add({ url: "smsBanking/events", body: event });
};

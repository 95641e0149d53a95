import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";

/** A part of the customer's message or of the answer, and how much of it is hidden. */
export interface Attribute {
  name: string;
  attributeMask: string;
}

/** How the bank answers a customer's message or missed call. */
export interface BankingEvent {
  id?: string;
  channel: "SMS" | "MISSED_CALL";
  description: string;
  /** The word that the message begins with. */
  input: string;
  pinRequired: boolean;
  /** The number that is called. */
  contactNumber: string;
  locale: string;
  response: string;
  requestAttributes: Attribute[];
  dataAttributes: Attribute[];
}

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

export async function fetchEvents(channel: BankingEvent["channel"]): Promise<BankingEvent[]> {
  const answer: { events: BankingEvent[] } = await baseService.fetch({ url: "smsBanking/events", query: { channel } });
  return answer.events;
}

export const saveEvent = ({ id, ...event }: BankingEvent): Promise<Answer> => {
  const data = JSON.stringify(event);
  return id ? baseService.update({ url: "smsBanking/events/{id}", data }, { id }) : baseService.add({ url: "smsBanking/events", data });
};

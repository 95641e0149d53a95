import { getDate } from "@/base-models/dates";
import type { Answer } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";
import type { Mailer } from "@/records/mailers";

export const newMailer = (): Mailer => ({
  code: "",
  description: "",
  priority: "MEDIUM",
  subject: "",
  theme: "",
  messageBody: "",
  emailContent: "",
  bannerBody: "",
  activationDate: getDate("ISO_DATE"),
  expiryDate: "",
  sendMode: "IMMEDIATE",
  hour: null,
  minute: null,
  roles: [],
  users: [],
  parties: [],
});

type Listed = Omit<Mailer, "code">;

const withCode = (mailer: Listed): Mailer => ({ ...newMailer(), ...mailer, code: mailer.messageId?.displayValue ?? "" });

export interface MailerCriteria {
  code: string;
  description: string;
}

export async function fetchMailers(criteria: MailerCriteria): Promise<readonly Mailer[]> {
  const mailers: Listed[] = await fetchList("mailers", { url: "mailers", query: { ...criteria } });
  return mailers.map(withCode);
}

export const oneMailer = { url: "mailers/{messageId}" } as const;

export async function fetchMailer(messageId: string): Promise<Mailer> {
  const answer: { mailer: Listed } = await baseService.fetch(oneMailer, { messageId });
  return withCode(answer.mailer);
}

export interface SentMailer extends Omit<Mailer, "messageId" | "creationDate" | "status"> {
  messageId?: string;
}

export const sentOf = ({ messageId, creationDate: _, status: __, ...mailer }: Mailer): SentMailer => ({
  messageId: messageId?.value,
  ...mailer,
  ...(mailer.sendMode !== "MANUAL" && { hour: null, minute: null }),
});

export function saveMailer({ messageId, ...mailer }: SentMailer): Promise<Answer> {
  return messageId ? baseService.update({ ...oneMailer, body: mailer }, { messageId }) : baseService.add({ url: "mailers", body: mailer });
}

export const deleteMailer = (messageId: string): Promise<Answer> => baseService.remove(oneMailer, { messageId });

import { getDate } from "@/framework/base-models/dates";
import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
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
  const answer: { mailers?: Listed[] } = await baseService.fetch({ url: "mailers", query: { ...criteria } });
  return (answer.mailers ?? []).map(withCode);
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
  const data = JSON.stringify(mailer);
  return messageId ? baseService.update({ ...oneMailer, data }, { messageId }) : baseService.add({ url: "mailers", data });
}

export const deleteMailer = (messageId: string): Promise<Answer> => baseService.remove(oneMailer, { messageId });

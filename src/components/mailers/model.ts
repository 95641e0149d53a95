/*
 * Translates between the mailers that the bank keeps and the flat records that the forms edit.
 * What is read passes through withCode, and what is sent passes through sentOf before saveMailer
 * chooses between adding and updating.
 */
import { getDate } from "@/base-models/dates";
import type { Answer } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";
import { fetchKeptMailer, type KeptMailer, type Mailer, oneMailer } from "@/records/mailers";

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

/**
 * The order matters: defaults come first, so that fields missing from the stored mailer get a
 * value, and the code comes last, taken from the ID's display value. Without an ID the code is
 * empty.
 */
const withCode = (mailer: KeptMailer): Mailer => ({ ...newMailer(), ...mailer, code: mailer.messageId?.displayValue ?? "" });

interface MailerCriteria {
  code: string;
  description: string;
}

export async function fetchMailers(criteria: MailerCriteria): Promise<readonly Mailer[]> {
  const mailers: KeptMailer[] = await fetchList("mailers", {
    url: "mailers",
    query: { ...criteria },
    lists: ["roles", "users", "parties"],
  });
  return mailers.map(withCode);
}

export const fetchMailer = async (messageId: string): Promise<Mailer> => withCode(await fetchKeptMailer(messageId));

interface SentMailer extends Omit<Mailer, "messageId" | "creationDate" | "status"> {
  messageId?: string;
}

/**
 * Unwraps the ID and leaves out the creation date and status. Hour and minute are sent only for
 * "MANUAL": if 9 and 30 were entered before switching to "IMMEDIATE", both are sent as null.
 */
export const sentOf = ({ messageId, creationDate: _, status: __, ...mailer }: Mailer): SentMailer => ({
  messageId: messageId?.value,
  ...mailer,
  ...(mailer.sendMode !== "MANUAL" && { hour: null, minute: null }),
});

/**
 * An ID means an update, and it is passed beside the body rather than in it. Without one, a mailer
 * is added.
 */
export function saveMailer({ messageId, ...mailer }: SentMailer): Promise<Answer> {
  return messageId ? baseService.update({ ...oneMailer, body: mailer }, { messageId }) : baseService.add({ url: "mailers", body: mailer });
}

export const deleteMailer = (messageId: string): Promise<Answer> => baseService.remove(oneMailer, { messageId });

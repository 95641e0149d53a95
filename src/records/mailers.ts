import type { CallOptions } from "@/base-models/request";
import { fetchRecord } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";

/** A message that the bank sends to many users at once. */
export interface Mailer {
  /** Missing for a new mailer. */
  messageId?: Identifier;
  /** Shown as the ID of a stored mailer. */
  code: string;
  description: string;
  priority: "LOW" | "MEDIUM" | "HIGH";
  subject: string;
  /** The category of the mailer at the bank. */
  theme: string;
  messageBody: string;
  emailContent: string;
  /** Text of a banner that is shown above every page until the user closes it. */
  bannerBody: string;
  activationDate: string;
  expiryDate: string;
  /** `IMMEDIATE`: at the start of the activation date, `MANUAL`: at the given time. */
  sendMode: "IMMEDIATE" | "MANUAL";
  hour: number | null;
  minute: number | null;
  roles: ("CORP" | "RETAIL" | "ADMIN")[];
  users: string[];
  parties: string[];
  creationDate?: string;
  status?: "SCHEDULED" | "SENT" | "EXPIRED";
}

/** A mailer, as returned by the bank. */
export type KeptMailer = Omit<Mailer, "code">;

export const oneMailer = { url: "mailers/{messageId}" } as const;

export const fetchKeptMailer = (messageId: string, how?: CallOptions): Promise<KeptMailer> =>
  fetchRecord("mailer", { ...oneMailer, ...how, lists: ["roles", "users", "parties"] }, { messageId });

/** Returns the description of a mailer or, if there is none, its number. If the mailer was deleted or can't be read, returns its ID. */
export async function nameOfMailer(messageId: string): Promise<string> {
  return fetchKeptMailer(messageId, { showMessage: false }).then(
    (mailer) => mailer.description || (mailer.messageId?.displayValue ?? ""),
    () => messageId,
  );
}

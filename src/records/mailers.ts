import type { CallOptions } from "@/base-models/request";
import { fetchRecord } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";

/** What the bank writes to many users at once. */
export interface Mailer {
  /** None while it is new. */
  messageId?: Identifier;
  /** Shown as the id of what is stored. */
  code: string;
  description: string;
  priority: "LOW" | "MEDIUM" | "HIGH";
  subject: string;
  /** What the bank groups it under. */
  theme: string;
  messageBody: string;
  emailContent: string;
  /** Stands above every page until the user puts it away. */
  bannerBody: string;
  activationDate: string;
  expiryDate: string;
  /** As the day begins, or at a set time. */
  sendMode: "IMMEDIATE" | "MANUAL";
  hour: number | null;
  minute: number | null;
  roles: ("CORP" | "RETAIL" | "ADMIN")[];
  users: string[];
  parties: string[];
  creationDate?: string;
  /** What the bank has done with it by now. */
  status?: "SCHEDULED" | "SENT" | "EXPIRED";
}

/** As the bank tells it. */
export type KeptMailer = Omit<Mailer, "code">;

export const oneMailer = { url: "mailers/{messageId}" } as const;

export const fetchKeptMailer = (messageId: string, how?: CallOptions): Promise<KeptMailer> =>
  fetchRecord("mailer", { ...oneMailer, ...how, lists: ["roles", "users", "parties"] }, { messageId });

/** A mailer that was deleted meanwhile keeps its number. */
export async function nameOfMailer(messageId: string): Promise<string> {
  return fetchKeptMailer(messageId, { showMessage: false }).then(
    (mailer) => mailer.description || (mailer.messageId?.displayValue ?? ""),
    () => messageId,
  );
}

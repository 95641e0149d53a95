import type { BatchPart } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { Mailer, MailMessage } from "@/records/mails";

type Change = Pick<BatchPart, "uri"> & { status: object };

/** Any number of messages in one call. */
const fireBatch = (changes: readonly Change[]): Promise<unknown> =>
  baseService.batch(
    { url: "batch" },
    {},
    {
      batchDetailRequestList: changes.map(({ uri, status }, position) => ({
        methodType: "PUT",
        uri,
        payload: JSON.stringify(status),
        headers: { "Content-Id": position, "Content-Type": "application/json" },
      })),
    },
  );

// The bank applies a change to the side of whoever asks for it.

const deleted = ({ messageId: { value } }: MailMessage) => ({ value, displayValue: value });

const alertChange = (alert: MailMessage, messageId: object, status: "R" | "PD"): Change => ({
  uri: { value: "/mailbox/alerts/{alertId}", params: { alertId: alert.messageId.value } },
  status: { messageId, messageUserMappings: [{ status }] },
});

export const readAlerts = (alerts: readonly MailMessage[]) => fireBatch(alerts.map((alert) => alertChange(alert, alert.messageId, "R")));

/** There is no folder for deleted alerts: they are gone. */
export const deleteAlerts = (alerts: readonly MailMessage[]) => fireBatch(alerts.map((alert) => alertChange(alert, deleted(alert), "PD")));

const mailChange = (mail: MailMessage, messageId: object, status: "R" | "PD", deleteStatus: boolean): Change => ({
  uri: { value: "/mailbox/mails/{mailId}", params: { mailId: mail.messageId.value } },
  status: { messageId, messageUserMappings: [{ status, deleteStatus }] },
});

/** Marks mails read. Sent for deleted ones, it brings them back. */
export const readMails = (mails: readonly MailMessage[]) => fireBatch(mails.map((mail) => mailChange(mail, mail.messageId, "R", false)));

/** Puts mails among the deleted ones or, from there, away for good. */
export const deleteMails = (mails: readonly MailMessage[], forGood: boolean) =>
  fireBatch(mails.map((mail) => mailChange(mail, deleted(mail), forGood ? "PD" : "R", true)));

/** Marks notifications read, or removes them. */
export const changeMailers = (mailers: readonly Mailer[], status: "R" | "D") =>
  fireBatch(mailers.map(({ mapId }) => ({ uri: { value: "/mailbox/mailers/{mapId}", params: { mapId } }, status: { status, mapId } })));

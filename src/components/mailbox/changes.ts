import { FailedCall } from "@/base-models/request";
import { batchCalls } from "@/base-models/service/batch-calls";
import { baseService } from "@/base-models/service-base";
import type { MailMessage } from "@/records/mails";
import type { ReceivedMailer } from "@/records/received-mailers";

interface Change {
  kind: "alerts" | "mails" | "mailers";
  id: string;
  status: object;
}

/** Any number of messages in one call, in which they are counted from 0. False where the bank refuses all of it. */
const changeAll = (changes: readonly Change[]): Promise<boolean> =>
  batchCalls(() =>
    changes.map(({ kind, id, status }, at) =>
      baseService.update({ url: `mailbox/${kind}/{id}` as const, body: status, headers: { "Content-Id": `${at}` } }, { id }),
    ),
  ).then(
    () => true,
    (failed) => {
      // The user has read why, and goes on with the messages as they stand at the bank: what it refuses to change may be gone.
      if (!(failed instanceof FailedCall && failed.isRefused)) throw failed;
      return false;
    },
  );

// The bank applies a change to the side of whoever asks for it.

const deleted = ({ messageId: { value } }: MailMessage) => ({ value, displayValue: value });

const alertChange = (alert: MailMessage, messageId: object, status: "R" | "PD"): Change => ({
  kind: "alerts",
  id: alert.messageId.value,
  status: { messageId, messageUserMappings: [{ status }] },
});

export const markAlertsRead = (alerts: readonly MailMessage[]) =>
  changeAll(alerts.map((alert) => alertChange(alert, alert.messageId, "R")));

/** There is no folder for deleted alerts: they are gone. */
export const deleteAlerts = (alerts: readonly MailMessage[]) => changeAll(alerts.map((alert) => alertChange(alert, deleted(alert), "PD")));

const mailChange = (mail: MailMessage, messageId: object, status: "R" | "PD", deleteStatus: boolean): Change => ({
  kind: "mails",
  id: mail.messageId.value,
  status: { messageId, messageUserMappings: [{ status, deleteStatus }] },
});

/** Marks mails read. Sent for deleted ones, it brings them back. */
export const markMailsRead = (mails: readonly MailMessage[]) =>
  changeAll(mails.map((mail) => mailChange(mail, mail.messageId, "R", false)));

/** Puts mails among the deleted ones or, from there, away for good. */
export const deleteMails = (mails: readonly MailMessage[], forGood: boolean) =>
  changeAll(mails.map((mail) => mailChange(mail, deleted(mail), forGood ? "PD" : "R", true)));

/** Marks notifications read, or removes them. */
export const changeMailers = (mailers: readonly ReceivedMailer[], status: "R" | "D") =>
  changeAll(mailers.map(({ mapId }) => ({ kind: "mailers", id: mapId, status: { status, mapId } })));

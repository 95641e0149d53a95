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

/** Changes any number of messages by one request, whose parts are numbered from 0. Returns false if the bank refuses all of them. */
const changeAll = (changes: readonly Change[]): Promise<boolean> =>
  batchCalls(() =>
    changes.map(({ kind, id, status }, at) =>
      baseService.update({ url: `mailbox/${kind}/{id}` as const, body: status, headers: { "Content-Id": `${at}` } }, { id }),
    ),
  ).then(
    () => true,
    (failed) => {
      // The user has seen the reason. This isn't a failure for the caller, which can then reload: the messages may already be gone.
      if (!(failed instanceof FailedCall && failed.isRefused)) throw failed;
      return false;
    },
  );

// A message has a status for its sender and for each recipient. The bank changes only that of the user who sends the request.

const deleted = ({ messageId: { value } }: MailMessage) => ({ value, displayValue: value });

const alertChange = (alert: MailMessage, messageId: object, status: "R" | "PD"): Change => ({
  kind: "alerts",
  id: alert.messageId.value,
  status: { messageId, messageUserMappings: [{ status }] },
});

export const markAlertsRead = (alerts: readonly MailMessage[]) =>
  changeAll(alerts.map((alert) => alertChange(alert, alert.messageId, "R")));

/** Deletes alerts permanently: they have no folder for deleted ones. */
export const deleteAlerts = (alerts: readonly MailMessage[]) => changeAll(alerts.map((alert) => alertChange(alert, deleted(alert), "PD")));

const mailChange = (mail: MailMessage, messageId: object, status: "R" | "PD", deleteStatus: boolean): Change => ({
  kind: "mails",
  id: mail.messageId.value,
  status: { messageId, messageUserMappings: [{ status, deleteStatus }] },
});

/** Marks mails as read, which also restores deleted ones. */
export const markMailsRead = (mails: readonly MailMessage[]) =>
  changeAll(mails.map((mail) => mailChange(mail, mail.messageId, "R", false)));

/** Moves mails to the deleted ones, or deletes them permanently. */
export const deleteMails = (mails: readonly MailMessage[], forGood: boolean) =>
  changeAll(mails.map((mail) => mailChange(mail, deleted(mail), forGood ? "PD" : "R", true)));

/** Marks notifications as read (`R`) or deletes them permanently (`D`). */
export const changeMailers = (mailers: readonly ReceivedMailer[], status: "R" | "D") =>
  changeAll(mailers.map(({ mapId }) => ({ kind: "mailers", id: mapId, status: { status, mapId } })));

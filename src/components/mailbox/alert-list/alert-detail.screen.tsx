/*
 * Shows one alert from the mailbox with its time and text, and lets the user delete it. The alert
 * comes in as a parameter, while its deletion runs through the list in the parent model.
 */
import { Markup } from "@/framework/elements/api/display/markup";
import { type ComponentParams, screen } from "@/framework/screen";
import type { MailMessage } from "@/records/mails";
import { deleteAlerts } from "../changes";
import { nls } from "../mailbox.texts";
import type { MessageList } from "../message-list";
import { MessageView } from "../message-view";

const alertDetail = ({ params, rootModel }: ComponentParams<{ alert: MailMessage }, { list: MessageList<MailMessage> }>) => ({
  alert: params.alert,
  // The deletion is passed as a function, so it starts only when the list calls it.
  remove: () => rootModel.list.changeOne(() => deleteAlerts([params.alert])),
});

export default screen(
  alertDetail,
  ({ alert, remove }) => (
    <MessageView
      subject={alert.subject}
      rows={[{ label: nls.headers.received, value: alert.creationDate, date: "dateTimeFormat" }]}
      body={<Markup html={alert.messageBody} />}
      question={nls.alerts.selectAlert}
      onDelete={remove}
    />
  ),
  { heading: nls.headers.alerts },
);

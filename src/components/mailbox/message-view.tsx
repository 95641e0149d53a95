import { Group } from "@mantine/core";
import type { ReactNode } from "react";
import { useDashboard } from "@/framework/component";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { type Row, Rows } from "@/framework/elements/api/display/rows";
import { BackButton } from "@/framework/elements/api/links/back-button";
import { deletion } from "./deletion";
import { nls } from "./mailbox.texts";
import styles from "./message-view.module.css";

interface Props {
  subject: string;
  /** Details such as the sender and the time. */
  rows: readonly (Row | false)[];
  body: ReactNode;
  question: string;
  deleteTitle?: string;
  /** Deletes the message. The user then returns to the list, unless this returns false because the bank refused. */
  onDelete: () => Promise<boolean>;
  /** Further buttons. */
  actions?: ReactNode;
  /** Shown below the text, e.g. attachments. */
  children?: ReactNode;
}

/** A message with its details and buttons. */
export function MessageView({ subject, rows, body, question, deleteTitle, onDelete, actions, children }: Props) {
  const dashboard = useDashboard();
  const remove = async () => {
    if (await onDelete()) dashboard.finish();
  };
  return (
    <>
      <PageSection heading={subject}>
        <Rows rows={rows} />
        <div className={styles.body}>{body}</div>
        {children}
      </PageSection>
      <Group mt="md">
        {actions}
        <ConfirmAction size="md" {...deletion} title={deleteTitle} question={question} onClick={remove} />
        <BackButton title={nls.labels.backTitle} />
      </Group>
    </>
  );
}

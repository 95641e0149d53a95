/*
 * Shows a list of messages under a row of buttons, all fed by one MessageList that owns both the
 * rows and the ticks. Ticking a row calls the list's select, and the observer renders again
 * because the ticked rows are read during rendering, which enables the buttons. Deleting and
 * marking as read first wait for earlier changes, then reload the list, which also clears the
 * ticks and updates the unread counts.
 */
import { Button, Group } from "@mantine/core";
import { IconRefresh } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { format } from "@/base-models/formatters";
import { objectKey } from "@/base-models/object-key";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { Table, type TableProps } from "@/framework/elements/api/display/table";
import { deletion } from "./deletion";
import { nls } from "./mailbox.texts";
import type { MessageList } from "./message-list";

interface Props<Row extends object> extends Pick<TableProps<Row>, "label" | "columns" | "onOpen" | "empty" | "isNew"> {
  list: MessageList<Row>;
  /** Deletes the ticked messages. */
  onDelete: (rows: Row[]) => Promise<boolean>;
  /** The questions before one message or several are deleted. */
  questions: readonly [one: string, several: string];
  /** Marks the ticked messages as read. */
  onRead?: (rows: Row[]) => Promise<boolean>;
  /** Further buttons for the ticked messages. */
  children?: ReactNode;
}

/** A table of messages, with buttons for the ticked ones. */
export const MessagesTable = observer(<Row extends object>(props: Props<Row>) => {
  const { list, onDelete, questions, onRead, children, ...table } = props;
  const { selected } = list;
  // The call gets the rows that were ticked at the last rendering, so ticks changed while it waits
  // in the queue don't alter it. The list is reloaded even if the answer is false, but not if the
  // call rejects: the ticks then stay.
  const change = (call: (rows: Row[]) => Promise<boolean>) => async () => {
    await list.change(() => call(selected));
    await list.refresh();
  };
  return (
    <>
      <Group mb="sm" gap="xs">
        <ConfirmAction
          {...deletion}
          stays
          question={selected.length > 1 ? format(questions[1], { count: selected.length }) : questions[0]}
          disabled={!selected.length}
          onClick={change(onDelete)}
        />
        {onRead && <ConfirmAction label={nls.labels.markRead} disabled={!selected.length} onClick={change(onRead)} />}
        {children}
        <Button variant="subtle" leftSection={<IconRefresh size={18} />} onClick={list.refresh}>
          {nls.labels.refresh}
        </Button>
      </Group>
      <Table<Row> {...table} key={objectKey(list)} rows={list.rows} selected={selected} onSelect={list.select} />
    </>
  );
}) as <Row extends object>(props: Props<Row>) => ReactNode;

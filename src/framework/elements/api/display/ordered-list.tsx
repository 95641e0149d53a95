import { ActionIcon } from "@mantine/core";
import { IconArrowDown, IconArrowUp, IconGripVertical } from "@tabler/icons-react";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { type DragEvent, type ReactNode, useState } from "react";
import { format } from "@/base-models/formatters";
import { nls } from "@/resources/nls/ordered-list";
import styles from "./ordered-list.module.css";

/** The rows that are being dragged. Rows can be dragged between lists that share this record. */
interface Dragged<Row> {
  rows: readonly Row[];
}

export const nothingDragged = <Row,>(): Dragged<Row> => observable({ rows: [] as readonly Row[] }, {}, { deep: false });

interface Props<Row> {
  /** A name for the list, which only screen readers read. */
  label: string;
  rows: readonly Row[];
  nameOf: (row: Row) => string;
  /** Receives all rows in their new order, with those that came from another list. */
  onOrder: (rows: Row[]) => void;
  /** True if the order is only shown. A function returns true for each row that can't be moved. */
  fixed?: boolean | ((row: Row) => boolean);
  /** True if the order doesn't matter. The rows then have no numbers and arrows. */
  unordered?: boolean;
  /** Returns the content of a row, if that's more than its name. */
  children?: (row: Row, at: number) => ReactNode;
  dragged?: Dragged<Row>;
  /** Returns all rows that are dragged together with a row, including the row itself. */
  together?: (row: Row) => readonly Row[];
  /** Shown if there are no rows. */
  empty?: ReactNode;
}

/** Moves rows to the place before the row at this index. */
function placed<Row>(rows: readonly Row[], moved: readonly Row[], at: number): Row[] {
  const rest = (part: readonly Row[]) => part.filter((row) => !moved.includes(row));
  return [...rest(rows.slice(0, at)), ...moved, ...rest(rows.slice(at))];
}

/** A list whose rows can be put in order by dragging them or by pressing arrows. */
export const OrderedList = observer(<Row,>(props: Props<Row>) => {
  const { label, rows, nameOf, onOrder, unordered, children = nameOf, together = (row) => [row], empty } = props;
  const isFixed = (row: Row) => (typeof props.fixed === "function" ? props.fixed(row) : !!props.fixed);
  const [own] = useState(nothingDragged<Row>);
  const dragged = props.dragged ?? own;
  /** The index of the row before which the dragged rows would be dropped. */
  const [target, setTarget] = useState<number | null>(null);

  const aim = (event: DragEvent, at: number) => {
    if (props.fixed === true || !dragged.rows.length) return;
    event.preventDefault();
    event.stopPropagation();
    setTarget(at);
  };
  const besides = (event: DragEvent, at: number) => {
    const { top, height } = event.currentTarget.getBoundingClientRect();
    return event.clientY > top + height / 2 ? at + 1 : at;
  };
  const drop = (event: DragEvent) => {
    event.preventDefault();
    const moved = dragged.rows;
    setTarget(null);
    dragged.rows = [];
    if (moved.length) onOrder(placed(rows, moved, target ?? rows.length));
  };
  const canPass = (at: number) => at in rows && !isFixed(rows[at]!);
  const arrow = (text: string, Icon: typeof IconArrowUp, row: Row, at: number, possible: boolean) => (
    <ActionIcon
      variant="subtle"
      aria-label={format(text, { name: nameOf(row) })}
      // Not `disabled`, as the button would lose the focus once the row has reached the end of the list.
      aria-disabled={!possible}
      data-disabled={!possible || undefined}
      onClick={() => possible && onOrder(placed(rows, [row], at))}
    >
      <Icon size={18} />
    </ActionIcon>
  );

  return (
    <ol
      className={styles.list}
      aria-label={label}
      data-receiving={(!rows.length && target !== null) || undefined}
      onDragOver={(event) => aim(event, rows.length)}
      onDragLeave={(event) => !event.currentTarget.contains(event.relatedTarget as Node | null) && setTarget(null)}
      onDrop={drop}
    >
      {rows.map((row, at) => (
        <li
          key={keyOf(row, nameOf)}
          draggable={!isFixed(row)}
          data-dragged={dragged.rows.includes(row) || undefined}
          data-mark={target === at ? "before" : target === at + 1 && target === rows.length ? "after" : undefined}
          onDragStart={(event) => {
            event.dataTransfer?.setData("text/plain", nameOf(row));
            dragged.rows = together(row);
          }}
          onDragOver={(event) => aim(event, besides(event, at))}
          onDragEnd={() => {
            dragged.rows = [];
            setTarget(null);
          }}
        >
          {props.fixed !== true && (
            <IconGripVertical size={18} aria-hidden className={styles.grip} visibility={isFixed(row) ? "hidden" : undefined} />
          )}
          {!unordered && <span className={styles.number}>{at + 1}</span>}
          <div className={styles.content}>{children(row, at)}</div>
          {!isFixed(row) && !unordered && (
            <div className={styles.arrows}>
              {arrow(nls.up, IconArrowUp, row, at - 1, canPass(at - 1))}
              {arrow(nls.down, IconArrowDown, row, at + 2, canPass(at + 1))}
            </div>
          )}
        </li>
      ))}
      {!rows.length && <li className={styles.empty}>{empty ?? nls.empty}</li>}
    </ol>
  );
}) as <Row>(props: Props<Row>) => React.JSX.Element;

/** Returns a React key that a row keeps when it moves, so that its buttons keep the focus. */
function keyOf<Row>(row: Row, nameOf: (row: Row) => string): string {
  const { id } = (typeof row === "object" && row ? row : {}) as { id?: string };
  return id ?? (typeof row === "string" ? row : nameOf(row));
}

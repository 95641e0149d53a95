// biome-ignore-all lint/a11y/noRedundantRoles: without them, some browsers don't treat a table that is shown as cards as a table
import { ActionIcon, Button, Checkbox, Menu, VisuallyHidden } from "@mantine/core";
import { IconChevronDown, IconDots } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { type ReactNode, useEffect, useId, useState } from "react";
import { format } from "@/base-models/formatters";
import { nls } from "@/resources/nls/table";
import { type Action, useOffered } from "./action";
import { Change, sameText } from "./change";
import { type Column, cellValue } from "./columns";
import { useSwipe } from "./swipe";
import styles from "./table.module.css";
import { FormattedValue, isEmptyValue, isNumeric, textsOf, type Value } from "./value";

interface Props<Row extends object> {
  row: Row;
  columns: readonly Column<Row>[];
  /** The column that identifies the row. On a card, it's the title. */
  title?: Column<Row>;
  /** The row's name in the labels of its checkbox and buttons. */
  name?: string;
  /**
   * If given, the content of the column called `first` below becomes a button that calls this, and
   * the row gets the class `opens`.
   */
  onOpen?: (row: Row) => void;
  /**
   * Falsy entries are allowed, so a caller can write a condition in place. If the function is
   * given, the row has a cell for actions even when none is offered, which keeps the cells in line
   * with those of other rows.
   */
  actions?: (row: Row) => readonly (Action | false | null | undefined)[];
  run: (action: Action) => void;
  details?: (row: Row) => ReactNode;
  /**
   * The texts of the button that toggles the details. Without them, the button is a chevron,
   * labelled with `name`.
   */
  more?: { show: string; hide: string };
  /**
   * Turning this to true opens the details. Turning it back to false doesn't close them.
   */
  expanded?: boolean;
  /** The row whose details were opened last, if only one row may show them. Otherwise null. */
  sole: Row | null;
  /**
   * Called when the user opens the details with the button, but not when they are closed or when
   * `expanded` opens them.
   */
  onExpand: (row: Row) => void;
  isNew?: boolean;
  /** The row's previous values by column, if a change is reviewed. Null if the row is new. */
  before?: ((column: Column<Row>) => Value) | null;
  /** True if the change removes the row. */
  gone?: boolean;
  ticked: boolean;
  /** Undefined if this row can't be selected, and null if no row can. */
  onTick: ((tick: boolean) => void) | undefined | null;
}

/**
 * Renders a table row and, while the details are open, a second one below it. Whether they are
 * open is kept here, but the parent can open them by `expanded` and close them by `sole`. The cast
 * at the end keeps the component generic, as `observer` would otherwise lose the type of the row.
 */
export const TableRow = observer(<Row extends object>(props: Props<Row>) => {
  const {
    row,
    columns,
    title,
    name = "",
    onOpen,
    actions,
    run,
    details,
    more,
    expanded = false,
    sole,
    onExpand,
    isNew,
    before,
    gone,
    ticked,
    onTick,
  } = props;
  const [open, setOpen] = useState(expanded);
  // Runs only when `expanded` changes, so the user can still close the details while it stays
  // true.
  useEffect(() => {
    if (expanded) setOpen(true);
  }, [expanded]);
  // Rows are compared by identity. If row A is open and `sole` becomes row B, A closes; null
  // leaves all rows as they are. A new object with the same content also counts as another row.
  useEffect(() => {
    if (sole && sole !== row) setOpen(false);
  }, [sole, row]);
  const id = useId();
  // The cell that holds the button for `onOpen` and the hidden note on a new row. Without a row
  // header, it's the first column that isn't a row number, since a bare number would say little as
  // a button.
  const first = columns.find(({ rowHeader }) => rowHeader) ?? columns.find(({ rowNumber }) => !rowNumber);
  const called = (column: Column<Row>) => textsOf(cellValue(row, column), column).join(" ");
  const isOffered = useOffered();
  // The swipe and the buttons or menu share this list, so a swipe can't run an action that isn't
  // offered.
  const offered = actions?.(row).filter(isOffered) ?? [];
  // Called even if the list is empty, because hooks have to run in the same order on each render.
  // It then returns no props.
  const swipe = useSwipe(offered, run);
  // The row with the details only exists while they are open, so `aria-controls` is left out
  // otherwise and never refers to a missing element.
  const toggle = {
    "aria-expanded": open,
    "aria-controls": open ? id : undefined,
    // `open` is still the value from this render, so `!open` means that the details are being
    // opened now.
    onClick() {
      setOpen(!open);
      if (!open) onExpand(row);
    },
  };
  return (
    <>
      <tr role="row" data-ticked={ticked || undefined} data-new={isNew || undefined} className={onOpen && styles.opens} {...swipe}>
        {onTick !== null && (
          <td role="cell" className={styles.tick}>
            <Checkbox
              aria-label={format(nls.select, { row: name })}
              checked={ticked}
              disabled={!onTick}
              onChange={(event) => onTick?.(event.currentTarget.checked)}
            />
          </td>
        )}
        {columns.map((column) => {
          // For a row that the change removes, the columns from `tableChanges` return the previous
          // value here.
          const value = cellValue(row, column);
          const { options, date, decimals, percentage } = column;
          // Both sides get the same formatting, so a difference comes from the values alone.
          const manner = { options, date, decimals, percentage };
          const now = { value: gone ? "" : value, ...manner };
          // For a removed row, `value` moves to this side and the new one is empty: a balance of
          // 500 is compared as 500 before and nothing now. For a new row, `before` is null and the
          // previous value is undefined.
          const then = { value: gone ? value : before?.(column), ...manner };
          // Undefined means that no change is reviewed, whereas null marks a new row, which has to
          // be compared. A check for truthiness would mix up the two.
          const isChanged = (gone || before !== undefined) && !sameText(now, then);
          const plain = isChanged ? <Change before={then} now={now} /> : <FormattedValue value={value} {...manner} />;
          // This `before` belongs to the column and renders something in front of the value. It
          // has nothing to do with the previous values.
          const content = column.before ? (
            <span className={styles.pair}>
              {column.before(row)}
              {plain}
            </span>
          ) : (
            plain
          );
          return (
            <td
              key={column.key}
              role="cell"
              className={column.chooses ? styles.tick : column === title ? styles.title : undefined}
              data-label={column.chooses ? undefined : column.label}
              data-figures={isNumeric(value) || undefined}
              data-empty={isEmptyValue(value) || undefined}
            >
              {isNew && column === first && <VisuallyHidden>{nls.isNew}</VisuallyHidden>}
              {column === first && onOpen ? (
                <button
                  type="button"
                  // Adds the row's title, as several rows may have the same date.
                  aria-label={column !== title && name && called(column) ? `${called(column)} ${called(title!)}` : undefined}
                  className={styles.open}
                  onClick={() => onOpen(row)}
                >
                  {content}
                </button>
              ) : (
                content
              )}
            </td>
          );
        })}
        {details && (
          <td role="cell" className={styles.extra}>
            {more ? (
              <Button variant="subtle" size="compact-sm" {...toggle}>
                {open ? more.hide : more.show}
              </Button>
            ) : (
              <ActionIcon variant="subtle" color="gray" aria-label={format(nls.detailsOf, { row: name })} {...toggle}>
                <IconChevronDown size={18} className={styles.chevron} />
              </ActionIcon>
            )}
          </td>
        )}
        {actions && (
          <td role="cell" className={styles.extra}>
            {offered.length === 1 ? (
              <Button variant="subtle" size="compact-sm" title={offered[0]!.title} onClick={() => run(offered[0]!)}>
                {offered[0]!.label}
              </Button>
            ) : (
              offered.length > 0 && (
                <Menu position="bottom-end">
                  <Menu.Target>
                    <ActionIcon variant="subtle" color="gray" aria-label={format(nls.actionsFor, { row: name })}>
                      <IconDots size={18} />
                    </ActionIcon>
                  </Menu.Target>
                  <Menu.Dropdown>
                    {offered.map((action) => (
                      <Menu.Item key={action.label} title={action.title} onClick={() => run(action)}>
                        {action.label}
                      </Menu.Item>
                    ))}
                  </Menu.Dropdown>
                </Menu>
              )
            )}
          </td>
        )}
      </tr>
      {open && (
        <tr role="row" id={id} className={styles.details}>
          <td role="cell" colSpan={99}>
            {/* Keeps a form or a long text from making the table wider. */}
            <div style={{ contain: "inline-size" }}>{details?.(row)}</div>
          </td>
        </tr>
      )}
    </>
  );
}) as <Row extends object>(props: Props<Row>) => ReactNode;

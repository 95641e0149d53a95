// biome-ignore-all lint/a11y/noRedundantRoles: without them, some browsers don't treat a table that is shown as cards as a table
import { Checkbox, Pagination, Skeleton } from "@mantine/core";
import { isObservableArray } from "mobx";
import { observer } from "mobx-react-lite";
import { createContext, isValidElement, type ReactNode, useContext, useEffect, useMemo, useRef, useState } from "react";
import type { ReadingState } from "@/base-models/calls/reading";
import { format, formatCount } from "@/base-models/formatters";
import { closeRemarks } from "@/base-models/messages";
import { objectKey } from "@/base-models/object-key";
import { useKeptState } from "@/framework/component";
import { nls } from "@/resources/nls/table";
import { Failed } from "../calls/failed";
import { type Action, useAction } from "./action";
import { type Column, cellValue, type Order, sorted } from "./columns";
import { useEarlier } from "./compared";
import { InReview } from "./in-review";
import styles from "./table.module.css";
import { tableChanges } from "./table-changes";
import { TableHead } from "./table-head";
import { TableRow } from "./table-row";
import { type Sums, TableSums } from "./table-sums";
import { usePrinting } from "./use-printing";
import { isDate, isNumeric, textsOf, type Value } from "./value";
import { type View, ViewChoice } from "./view-choice";

export interface TableProps<Row extends object> {
  /** A name for the table, which only screen readers read. */
  label: string;
  /**
   * The rows, or nothing while they are loading. If this is a `reading`, the table also shows that it has failed, and the user can try
   * again.
   */
  rows: readonly Row[] | ReadingState<readonly Row[]> | null | undefined;
  columns: readonly (Column<Row> | false | null | undefined)[];
  /** The initial order. Without it, the rows stay as they came. */
  order?: Order;
  /** Shown if there are no rows. */
  empty?: ReactNode;
  /** Opens a row when the user presses it. */
  onOpen?: (row: Row) => void;
  /** Returns true for rows that can be opened, if some can't. */
  openable?: (row: Row) => boolean;
  actions?: (row: Row) => readonly (Action | false | null | undefined)[];
  /** A visible heading for the column with the actions. */
  actionsHead?: string;
  /** Returns more about a row. It's shown below the row when the user asks for it, and immediately in a review. */
  details?: (row: Row) => ReactNode;
  /** The texts of the button that shows and hides the details, instead of an icon. */
  more?: { show: string; hide: string };
  /**
   * Shows the details of all rows or, if it's a function, of those for which it returns true. This happens each time it becomes true. The
   * user can close each row again.
   */
  expanded?: boolean | ((row: Row) => boolean);
  /** True if only one row at a time can show its details, e.g. because something is edited there. */
  oneExpanded?: boolean;
  /**
   * The selected rows. Rows can be selected only if there is an `onSelect`. Its `atOnce` is true if the user has selected or deselected all
   * rows with one press.
   */
  selected?: readonly Row[];
  onSelect?: (rows: Row[], atOnce?: boolean) => void;
  selectable?: (row: Row) => boolean;
  /** A label for the checkbox that selects all rows. With a label, it stands above the table. */
  selectAll?: string;
  pageSize?: number;
  /** The current page, if the bank returns the rows page by page. */
  page?: { value: number; onChange: (page: number) => void };
  /** The number of all rows, if `rows` contains only the current page. The bank then determines their order. */
  total?: number;
  /** Sums to show below the rows. */
  sums?: Sums;
  /** The rows in groups, each with its heading and sums. */
  groups?: readonly Group<Row>[];
  /** True if the user can also choose to see the rows as cards when there is room for columns. */
  cards?: boolean;
  /** Replaces `onOpen` for rows that are shown as cards, whether the user has chosen that or there is no room for columns. */
  onOpenCard?: (row: Row) => void;
  /** True if the rows keep their order and can't be sorted. */
  unsorted?: boolean;
  /** True for the smaller font of tables with many columns, if such a table stands next to this one. */
  small?: boolean;
  /** Returns true for rows that the user hasn't seen yet. They are highlighted. */
  isNew?: (row: Row) => boolean;
}

interface Group<Row extends object> {
  heading?: string;
  rows: readonly Row[];
  sums?: Sums;
}

const isList = <Row,>(rows: object | null | undefined): rows is readonly Row[] => Array.isArray(rows);

interface Searched {
  /** The text that is searched for. */
  text: string;
  /** All rows of the list. */
  rows: readonly object[];
  /** The rows that don't match. They stay selected, although the table doesn't show them. */
  leftOut: ReadonlySet<object>;
}

/**
 * Up to this number, a review shows all rows on one page, so that none is confirmed or approved unseen. More rows than this wouldn't be
 * read anyway.
 */
const atOnce = 200;

export const Searched = createContext<Searched>({ text: "", rows: [], leftOut: new Set() });

/** Shows rows in columns or, if there isn't enough room, as cards. */
export const Table = observer(<Row extends object>(props: TableProps<Row>) => {
  const {
    label,
    rows,
    empty = nls.empty,
    onOpen,
    openable,
    actions,
    details,
    selected = [],
    selectable,
    selectAll,
    isNew,
    total,
    sums,
    groups,
  } = props;
  const onSelect =
    props.onSelect &&
    ((...ticks: Parameters<NonNullable<typeof props.onSelect>>) => {
      closeRemarks(); // e.g. that no row is selected
      props.onSelect!(...ticks);
    });
  const shown = props.columns.filter((column) => !!column);
  const reading = isList<Row>(rows) ? null : rows;
  const found = isList<Row>(rows) ? rows : rows?.value;
  const own = isObservableArray(found) ? (found.slice() as Row[]) : found;
  const listed = own && { rows: own, columns: shown };
  const earlier = useEarlier(`table ${label}`, listed, () =>
    JSON.stringify(own?.map((row) => shown.map((column) => textsOf(cellValue(row, column), column)))),
  );
  const changes = listed && tableChanges(listed, earlier);
  const { rows: all, columns = shown } = changes ?? {};

  const [view, setView] = useKeptState<View>(`view of ${label}`, "list");
  const [order, setOrder] = useKeptState(`order of ${label}`, props.order);
  const { text, rows: searched, leftOut } = useContext(Searched);
  const [ownPage, setOwnPage] = useKeptState(`page of ${label}`, { text, value: 1 });
  const [lastExpanded, setLastExpanded] = useState<Row | null>(null);
  const isReviewed = useContext(InReview);
  const { expanded = isReviewed && !!details && !props.oneExpanded } = props;
  const { value: chosen, onChange: setPage } = props.page ?? {
    value: ownPage.text === text ? ownPage.value : 1, // a search starts on the first page of its results
    onChange: (value: number) => setOwnPage({ text, value }),
  };
  const isRead = !!found;
  useEffect(() => {
    // The next rows will be about something else, such as another period or account.
    if (isRead) return () => setOwnPage({ text: "", value: 1 });
  }, [isRead, setOwnPage]);
  const { run, busy, question } = useAction();
  // biome-ignore lint/correctness/useExhaustiveDependencies: templates create a new array of columns at each rendering
  const inOrder = useMemo(() => sorted(all ?? [], columns, order), [all, order]);

  const count = total ?? inOrder.length;
  const isWhole = usePrinting() || (isReviewed && count <= atOnce);
  const pageSize = isWhole && total === undefined ? Math.max(1, count) : (props.pageSize ?? 10);
  const pages = Math.max(1, Math.ceil(count / pageSize));
  const page = Math.min(chosen, pages);
  const from = (page - 1) * pageSize;
  // If there are several pages, changed rows come first, so that the user finds them.
  const changed = new Set(pages > 1 ? inOrder.filter((row) => changes?.isChanged(row)) : []);
  const changedFirst = changed.size ? [...changed, ...inOrder.filter((row) => !changed.has(row))] : inOrder;
  const pageRows = total === undefined ? changedFirst.slice(from, from + pageSize) : inOrder;
  const holding = (kind: (value: Value) => boolean) =>
    new Set(columns.filter((column) => pageRows.some((row) => kind(cellValue(row, column)))).map(({ key }) => key));
  const figures = holding(isNumeric);
  const dates = holding(isDate);
  // Finds the column that identifies the rows. Figures and dates say little about a row, and neither does a value that all rows share.
  const telling = columns.filter(({ key, rowNumber }) => !rowNumber && !figures.has(key) && !dates.has(key));
  const differing = (column: Column<Row>) => new Set(pageRows.map((row) => textsOf(cellValue(row, column), column).join())).size;
  const elements = holding(isValidElement);
  const isCommon = !onOpen && pageRows.length > 1 && telling[0] && !elements.has(telling[0].key) && differing(telling[0]) === 1;
  const title =
    columns.find(({ rowHeader }) => rowHeader) ||
    (isCommon && telling.find((column) => differing(column) === pageRows.length)) ||
    telling[0] ||
    columns[0];

  // Names each row for the labels of its checkbox and buttons: by its title and, if other rows have the same one, by a value that
  // distinguishes them.
  const textsIn = (column: Column<Row>) => pageRows.map((row) => textsOf(cellValue(row, column), column).join(" "));
  const titles = title ? textsIn(title) : [];
  const shared = new Set(titles.filter((text, at) => titles.indexOf(text) !== at));
  const apart =
    shared.size > 0 &&
    columns.map(textsIn).find((texts) => new Set(texts.map((text, at) => `${titles[at]} ${text}`)).size === titles.length);
  const names = new Map(pageRows.map((row, at) => [row, apart && shared.has(titles[at]!) ? `${titles[at]} ${apart[at]}` : titles[at]]));

  // A name with one or two short values fits into columns even in a narrow frame.
  const lengthOf = (column: Column<Row>) => Math.max(...pageRows.map((row) => textsOf(cellValue(row, column), column).join(" ").length));
  const [, ...beside] = columns;
  const isSlim =
    pageRows.length > 0 &&
    !(onSelect || actions || details || props.cards) &&
    (beside.length === 1 || (beside.length === 2 && !elements.size)) &&
    beside.reduce((sum, column) => sum + lengthOf(column), 0) <= 22;

  const parts = groups?.map((group) => ({ ...group, rows: pageRows.filter((row) => group.rows.includes(row)) })) ?? [{ rows: pageRows }];
  const sumsRow = (of: Sums) => <TableSums {...of} columns={columns} ticks={!!onSelect} extra={+!!details + +!!actions} />;

  const ticked = new Set(selected);
  const tickable = onSelect ? inOrder.filter((row) => selectable?.(row) ?? true) : [];
  const counted = tickable.length ? tickable : inOrder; // if no row can be selected, the checkbox still shows whether all are
  const missing = counted.filter((row) => !ticked.has(row)).length;
  /**
   * Returns rows in the order of the list, in whichever order they were selected, including those that a search leaves out. Rows from other
   * pages of the bank come first.
   */
  const asListed = (rows: readonly Row[]) => {
    const list = rows.some((row) => leftOut.has(row)) ? sorted(searched as readonly Row[], columns, order) : inOrder;
    const [listed, wanted] = [new Set(list), new Set(rows)];
    return [...rows.filter((row) => !listed.has(row)), ...list.filter((row) => wanted.has(row))];
  };
  const tick = (row: Row) => (on: boolean) => onSelect?.(on ? asListed([...selected, row]) : selected.filter((other) => other !== row));

  const allTicks = onSelect && (
    <Checkbox
      {...(selectAll ? { label: selectAll, size: "md", my: "sm" } : { "aria-label": nls.selectAll })}
      disabled={!tickable.length}
      checked={counted.length > 0 && !missing}
      indeterminate={missing > 0 && missing < counted.length}
      onChange={() => onSelect(asListed([...selected.filter((row) => leftOut.has(row)), ...(missing ? tickable : [])]), true)}
    />
  );

  const frame = useRef<HTMLDivElement>(null);
  const isCard = () => view === "cards" || getComputedStyle(frame.current!.querySelector("tbody tr")!).display !== "table-row";
  const open = (row: Row) => (props.onOpenCard && isCard() ? props.onOpenCard : onOpen!)(row);

  const table = (
    <div
      ref={frame}
      className={styles.frame}
      data-frame
      data-slim={isSlim || undefined}
      data-cards={view === "cards" || undefined}
      data-many={columns.length > 7 || undefined}
      data-small={props.small || undefined}
    >
      {props.cards && (
        <div className={styles.views}>
          <ViewChoice label={label} value={view} onChange={setView} />
        </div>
      )}
      <table role="table" aria-label={label} aria-busy={busy || !!reading?.busy}>
        <TableHead
          columns={columns}
          figures={figures}
          unsorted={holding((value) => props.unsorted || total !== undefined || isValidElement(value))}
          order={order}
          onOrder={(next) => {
            setOrder(next);
            setPage(1);
          }}
          ticks={!!onSelect}
          selectAll={!selectAll && allTicks}
          extra={[
            details && { label: nls.details },
            actions && { label: props.actionsHead ?? nls.actions, isShown: !!props.actionsHead },
          ].filter((column) => !!column)}
        />
        {parts.map(({ heading, rows, sums }: Group<Row>) => (
          <tbody key={heading ?? ""} role="rowgroup">
            {heading && (
              <tr role="row" className={styles.group}>
                <th scope="rowgroup" colSpan={99}>
                  {heading}
                </th>
              </tr>
            )}
            {rows.map((row) => (
              <TableRow
                key={objectKey(row)}
                {...{ row, columns, title, actions, details }}
                run={(action) => run(action, title && [{ label: title.label, value: names.get(row) }], names.get(row))}
                name={names.get(row)}
                onOpen={onOpen && (openable?.(row) ?? true) ? open : undefined}
                more={props.more}
                expanded={typeof expanded === "function" ? expanded(row) : expanded}
                sole={props.oneExpanded ? lastExpanded : null}
                onExpand={setLastExpanded}
                isNew={isNew?.(row)}
                before={changes?.before(row)}
                gone={changes?.isGone(row)}
                ticked={ticked.has(row)}
                onTick={onSelect ? ((selectable?.(row) ?? true) ? tick(row) : undefined) : null}
              />
            ))}
            {sums && sumsRow(sums)}
          </tbody>
        ))}
        {sums && pageRows.length > 0 && <tfoot role="rowgroup">{sumsRow(sums)}</tfoot>}
      </table>
      {!all && !reading?.failed && [1, 2, 3].map((line) => <Skeleton key={line} className={styles.waiting} />)}
      {reading?.failed && <Failed onRetry={reading.retry} isLate={reading.late} />}
      {all && !all.length && !reading?.failed && <div className={styles.note}>{empty}</div>}
      {pages > 1 && (
        <div className={styles.foot}>
          <span aria-live="polite">
            {format(nls.shown, { from: formatCount(from + 1), to: formatCount(from + pageRows.length), total: formatCount(count) })}
          </span>
          <Pagination
            size="sm"
            siblings={0}
            gap="0.25rem"
            total={pages}
            value={page}
            onChange={setPage}
            getControlProps={(control) => ({ "aria-label": nls[control] })}
          />
        </div>
      )}
      {question}
    </div>
  );
  if (!selectAll) return table;
  return (
    <>
      {allTicks}
      {table}
    </>
  );
}) as <Row extends object>(props: TableProps<Row>) => ReactNode;

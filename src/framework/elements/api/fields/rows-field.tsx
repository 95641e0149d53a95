import { Button, Input } from "@mantine/core";
import { type ObservableMap, runInAction, toJS } from "mobx";
import { observer } from "mobx-react-lite";
import { type ReactNode, useContext, useEffect, useLayoutEffect, useRef, useState } from "react";
import { flushSync } from "react-dom";
import { format } from "@/base-models/formatters";
import { restoreEmpty } from "@/base-models/left-out";
import { nls as generic } from "@/resources/nls/generic";
import { useCall } from "../calls/use-call";
import { type FieldProps, fieldValue } from "./field-state";
import { heldLike } from "./held";
import { type OpenRow, openRow, openRowsOf } from "./open-rows";
import { nls } from "./rows.texts";
import styles from "./rows-field.module.css";
import { useField } from "./use-field";
import { Tracker, ValidationGroup } from "./validation-group";

export type RowHints = Partial<Record<"add" | "edit" | "remove", string>>;

export interface RowsFieldProps<Row> extends Omit<FieldProps<Row[]>, "validator"> {
  /** Returns a new row, before the user fills it in. */
  newRow: () => Row;
  /** Renders the fields of the row that is being edited. */
  children: (row: Row, at: number) => ReactNode;
  /** Renders a row that isn't being edited. */
  summary: (row: Row, at: number) => ReactNode;
  /** Hides the label, except for screen readers, if a heading above says the same. */
  hideLabel?: boolean;
  /** Shown if there are no rows. */
  none?: string;
  /** Returns the heading of a row. It's also shown while the row is being edited. */
  rowHeading?: (at: number) => string;
  /** Label of the button that adds a row. */
  add?: string;
  /**
   * Labels of a row's own buttons, instead of the usual ones. `added` is for the button that adds a new row to the list, `changed` for the
   * one that saves an existing row.
   */
  words?: { edit?: string; remove?: string; added?: string; changed?: string };
  /** Tooltips of the buttons. */
  hints?: RowHints;
  min?: number;
  max?: number;
  /** Returns what must be different in each row. Spaces around a text are ignored. */
  unique?: (row: Row) => unknown;
  duplicate?: string;
  /**
   * Lets the user copy a row, and returns the content of the copy. Leave out what belongs only to the original, such as its key at the
   * bank.
   */
  copy?: (row: Row) => Row;
  /** Index of the row that is open from the start. The one after the last is a new row. */
  openIndex?: number;
  /** True if the user has just asked for the row that is open from the start, so that it gets the focus. */
  asked?: boolean;
  /** Saves each row at the bank as soon as it's valid. What this returns, such as the row's number, is added to the row. */
  keep?: (row: Row) => Promise<Partial<Row> | undefined>;
  /** Asks the user whether the form may be sent without a new row that is still open and isn't valid. */
  leave?: () => Promise<boolean>;
  /** Returns true if a new row says nothing yet. The form is then sent without it. */
  isBlank?: (row: Row) => boolean;
  /** Deletes a row at the bank. It disappears from the list once that has succeeded. */
  drop?: (row: Row) => Promise<unknown>;
}

const trimmed = (value: unknown) => (typeof value === "string" ? value.trim() : value);

/**
 * A list of records that can be added, edited one at a time, and removed. If a row is still open when the form is sent, it's added to the
 * list if it's complete. A new row is dropped if nothing was entered in it.
 */
export const RowsField = observer(<Row extends object>(props: RowsFieldProps<Row>) => {
  const {
    newRow,
    children,
    summary,
    add = generic.common.add,
    words = {},
    min = props.required ? 1 : 0,
    max = Infinity,
    unique,
    duplicate = nls.duplicate,
    hints,
    openIndex = -1,
    asked = false,
    keep,
    leave,
    isBlank,
    drop,
  } = props;
  const tracker = useContext(Tracker);
  const [own] = useState({});
  const opened = openRowsOf(props.record ?? own) as unknown as ObservableMap<string, OpenRow<Row>>;
  const name = props.name ?? "";
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when it is first shown
  useLayoutEffect(() => {
    if (openIndex >= 0 && !opened.has(name)) edit(openIndex, fieldValue(props)?.[openIndex] ?? newRow(), asked);
  }, []);
  const open = opened.get(name);
  const addButton = useRef<HTMLButtonElement>(null);
  const list = useRef<HTMLUListElement>(null);
  const isBare = () => !fieldValue(props)?.length;
  /** True if a row is still as it was opened. A copy that was refused as a duplicate doesn't count, as the user has asked for it. */
  const isUntouched = ({ row, before, refusal }: OpenRow<Row>) => !refusal && JSON.stringify(row) === before;
  const { value, change, control } = useField<Row[]>(
    { ...props, required: props.required ?? min > 0 },
    {
      isEmpty: (rows) => typeof props.required === "string" && !rows.length,
      entry: () => opened.has(name) && (leave && isBare() && typeof props.required === "string" ? props.required : nls.open),
      finish: () => {
        const row = opened.get(name)!;
        if (row.at !== rows.length || !isBlank?.(row.row)) return finish(row);
        close();
        return true;
      },
      isMended: () => !!open && !open.refusal && !open.tracker.complains,
      rule: (rows) => rows.length < min && format(nls.least, { least: min }),
    },
  );
  const rows = value ?? [];
  // Another answer may have emptied the list in the meantime. The open row then becomes the next one in it.
  useLayoutEffect(() => {
    if (open && open.at > rows.length)
      runInAction(() => {
        open.at = rows.length;
      });
  });
  const fixed = props.disabled || props.readOnly;
  /**
   * Adds the open row to the list, or drops it if it says nothing or the user agrees to that. Returns false if it has to be completed
   * first.
   */
  async function finish(row: OpenRow<Row>): Promise<boolean> {
    if (await take(row)) return true;
    if (!list.current) return false;
    if (!leave && row.at >= min && row.at === rows.length && isUntouched(row)) {
      close();
      return true;
    }
    // A row from the list can't be dropped: it would be sent as it was before.
    if (!leave || isBare() || row.at < rows.length || !(await leave())) return false;
    close();
    return true;
  }
  function edit(at: number, row: Row, asked?: boolean) {
    const next = openRow(at, restoreEmpty(toJS(row), newRow()), asked);
    if (at < rows.length) heldLike(next.row, props.record);
    runInAction(() => opened.set(name, next));
  }
  const close = () => {
    flushSync(() => runInAction(() => opened.delete(name)));
  };
  /** Makes the form wait until a request about one of its rows has ended. */
  const waitedFor = async <T,>(call: () => Promise<T>): Promise<T> => {
    const arrived = tracker?.await();
    try {
      return await call();
    } finally {
      arrived?.();
    }
  };
  /** Puts the open row into the list, unless it's invalid or a duplicate. Returns true if it's in the list now. */
  const take = async (open: OpenRow<Row>): Promise<boolean> => {
    const { at, row } = open;
    // If the user has left in the meantime, the fields are gone, and it isn't known whether they were valid.
    if (!(await open.tracker.check()) || !list.current) return false;
    const others = rows.filter((_, place) => place !== at);
    const isDouble = unique && others.some((other) => trimmed(unique(other)) === trimmed(unique(row)));
    runInAction(() => {
      open.refusal = isDouble ? duplicate : undefined;
    });
    if (isDouble) return false;
    const entered = toJS(row);
    await waitedFor(async () => {
      const kept = keep ? { ...entered, ...(await keep(entered)) } : entered;
      change([...rows.slice(0, at), kept, ...rows.slice(at + 1)]);
      close();
    });
    return true;
  };
  const [remove, removing] = useCall((at: number) =>
    waitedFor(async () => {
      if (drop) await drop(toJS(rows[at]!));
      change(rows.filter((_, place) => place !== at));
    }),
  );

  const headingOf = (at: number) => props.rowHeading && <h3 className={styles.heading}>{props.rowHeading(at)}</h3>;
  const editor = open && (
    <Editor
      key={open.at}
      open={open}
      keep={(open.at < rows.length ? words.changed : words.added) ?? nls.keep}
      onSave={async () => {
        if (await take(open)) addButton.current?.focus();
      }}
      onCancel={() => {
        close();
        addButton.current?.focus();
      }}
    >
      {() => children(open.row, open.at)}
    </Editor>
  );
  return (
    <Input.Wrapper
      id={control.id}
      label={props.label}
      labelProps={props.hideLabel ? { className: styles.unseen } : control.labelProps}
      description={props.help}
      error={control.error}
      inputWrapperOrder={control.inputWrapperOrder}
      size="md"
      labelElement="div"
      className={styles.field}
    >
      <ul ref={list} className={styles.rows} aria-labelledby={`${control.id}-label`}>
        {rows.map((row, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: rows have no key of their own
          <li key={at}>
            {headingOf(at)}
            {open?.at === at ? (
              editor
            ) : (
              <>
                <div className={styles.summary}>{summary(row, at)}</div>
                {!fixed && !open && (
                  <div className={styles.actions}>
                    <Button variant="subtle" disabled={removing} title={hints?.edit} onClick={() => edit(at, row)}>
                      {words.edit ?? generic.common.edit}
                    </Button>
                    {props.copy && rows.length < max && (
                      <Button variant="subtle" disabled={removing} onClick={() => edit(rows.length, props.copy!(row))}>
                        {nls.copy}
                      </Button>
                    )}
                    <Button variant="subtle" color="red" disabled={removing} title={hints?.remove} onClick={() => remove(at)}>
                      {words.remove ?? generic.common.delete}
                    </Button>
                  </div>
                )}
              </>
            )}
          </li>
        ))}
        {open?.at === rows.length && (
          <li>
            {headingOf(rows.length)}
            {editor}
          </li>
        )}
      </ul>
      {!rows.length && !open && props.none && <p className={styles.none}>{props.none}</p>}
      {!fixed && (
        <Button
          ref={addButton}
          variant="default"
          title={hints?.add}
          disabled={!!open || removing || rows.length >= max}
          onClick={() => edit(rows.length, newRow())}
        >
          {add}
        </Button>
      )}
    </Input.Wrapper>
  );
}) as <Row extends object>(props: RowsFieldProps<Row>) => React.JSX.Element;

interface EditorProps {
  open: Pick<OpenRow, "asked" | "tracker" | "refusal">;
  keep: string;
  onSave: () => Promise<unknown>;
  onCancel: () => void;
  children: () => ReactNode;
}

const Editor = observer(({ open: { asked, tracker, refusal }, keep, onSave, onCancel, children }: EditorProps) => {
  const fields = useRef<HTMLFieldSetElement>(null);
  const [save, busy] = useCall(onSave);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when it opens
  useEffect(() => {
    if (asked) fields.current?.querySelector<HTMLElement>("input, textarea, select")?.focus();
  }, []);
  return (
    <fieldset
      ref={fields}
      className={styles.editor}
      onKeyDown={(event) => {
        if (event.key !== "Enter" || event.defaultPrevented || !(event.target instanceof HTMLInputElement)) return;
        event.preventDefault(); // otherwise, it would send the whole form
        save();
      }}
    >
      <ValidationGroup tracker={tracker}>{children()}</ValidationGroup>
      {refusal && <Input.Error role="alert">{refusal}</Input.Error>}
      <div className={styles.actions}>
        <Button variant="light" loading={busy} onClick={() => save()}>
          {keep}
        </Button>
        <Button variant="subtle" disabled={busy} onClick={onCancel}>
          {generic.common.cancel}
        </Button>
      </div>
    </fieldset>
  );
});

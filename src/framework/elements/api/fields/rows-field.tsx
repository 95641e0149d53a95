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
  /** A new row, before the user fills it in. */
  newRow: () => Row;
  /** The fields of the row that is being filled in. */
  children: (row: Row, at: number) => ReactNode;
  /** How a row is shown that isn't being edited. */
  summary: (row: Row, at: number) => ReactNode;
  /** A heading above says the same as the label, which is only read out then. */
  hideLabel?: boolean;
  /** Stands in place of the rows where there are none. */
  none?: string;
  /** Stands above each row, also while it is being filled in. */
  rowHeading?: (at: number) => string;
  /** The button that adds a row. */
  add?: string;
  /** What a row's own buttons say, and what ends the entry of a new row or of one that is changed, in place of the usual words. */
  words?: { edit?: string; remove?: string; added?: string; changed?: string };
  /** What is told of the buttons where the pointer rests on them. */
  hints?: RowHints;
  min?: number;
  max?: number;
  /** What no two rows may share. Spaces around a text don't make it another one. */
  unique?: (row: Row) => unknown;
  duplicate?: string;
  /** Offers to begin a new row with what another one says. What is that row's alone, such as its key at the bank, stays out. */
  copy?: (row: Row) => Row;
  /** The place of the row that is being edited from the start; the one after the last is a new row. */
  openIndex?: number;
  /** The user has just asked for the row that is edited from the start. Else the fields before it come first. */
  asked?: boolean;
  /** Where each row is kept at the bank as soon as it is right. What this answers, such as the row's number, becomes part of it. */
  keep?: (row: Row) => Promise<Partial<Row> | undefined>;
  /** Asks the user whether the form may be sent without a new row that is still open and isn't right. */
  leave?: () => Promise<boolean>;
  /** A new row of which this holds says nothing yet: the form is sent without it. */
  isBlank?: (row: Row) => boolean;
  /** Takes a row away at the bank. It goes from the list once that is done. */
  drop?: (row: Row) => Promise<unknown>;
}

const trimmed = (value: unknown) => (typeof value === "string" ? value.trim() : value);

/**
 * Records that are added, edited one at a time, and removed. A row that is still open when the form is sent is taken, if it's complete. A new one in
 * which nothing was entered goes.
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
  /** Left as it came: a new one is no entry then. A copy that the list can't take was asked for all the same. */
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
  // Another answer may have emptied the list meanwhile: what is being filled in comes next in it.
  useLayoutEffect(() => {
    if (open && open.at > rows.length)
      runInAction(() => {
        open.at = rows.length;
      });
  });
  const fixed = props.disabled || props.readOnly;
  /** Takes the open row, or drops one that says nothing. */
  async function finish(row: OpenRow<Row>): Promise<boolean> {
    if (await take(row)) return true;
    if (!list.current) return false;
    if (!leave && row.at >= min && row.at === rows.length && isUntouched(row)) {
      close();
      return true;
    }
    // One that is being changed would be sent as it was before.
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
  /** The form isn't sent while one of its rows is on its way to the bank. */
  const waitedFor = async <T,>(call: () => Promise<T>): Promise<T> => {
    const arrived = tracker?.await();
    try {
      return await call();
    } finally {
      arrived?.();
    }
  };
  /** Puts the open row into the list, if it's right. */
  const take = async (open: OpenRow<Row>): Promise<boolean> => {
    const { at, row } = open;
    // Whose user has left meanwhile, its fields are gone, and nothing says whether they were right.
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
          // biome-ignore lint/suspicious/noArrayIndexKey: a row has no name of its own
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
        event.preventDefault(); // else it would send the whole form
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

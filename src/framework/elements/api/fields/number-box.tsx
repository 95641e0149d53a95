import { TextInput, type TextInputProps, VisuallyHidden } from "@mantine/core";
import { type IObservableValue, observable } from "mobx";
import { observer } from "mobx-react-lite";
import { type SyntheticEvent, useEffect, useRef } from "react";
import { joinTexts, withLabel } from "@/base-models/formatters";
import { nls } from "@/resources/nls/form";
import styles from "./number-box.module.css";
import { decimalsFault, readNumber } from "./read-number";

/** How a field reads and writes its numbers. */
export interface NumberManner {
  /** The decimal separator. */
  point: string;
  /** The unit or currency, such as "%" or "INR". */
  unit?: string;
  precision?: number;
  /** Formats a number for the field itself, once the user has left it. */
  write: (number: number) => string;
  /** Formats a number as it's shown everywhere else. */
  say: (number: number) => string;
  /** The error for an entry that can't be read, instead of the usual text. */
  unclear?: string;
  /** The error for too many decimals, instead of the usual text. */
  tooManyDecimals?: string;
}

/** The text of a number field while the user edits it. Null before that, and after the user has left a valid number. */
export type NumberEntry = IObservableValue<string | null>;
export const newNumberEntry = (): NumberEntry => observable.box<string | null>(null);

/**
 * Reads an entry, and returns its number and what is wrong with it. If there are too many decimals, the number is returned all the same, as
 * the field refuses it. If these are only zeros, they would be missing from the number, so none is returned.
 */
function taken(entry: NumberEntry, { point, unit, precision, say, unclear = nls.number, tooManyDecimals }: NumberManner) {
  const text = entry.get()?.trim();
  const read = text ? readNumber(text, point, unit) : null;
  const zeros = /\.0+$/.exec(read ?? "")?.[0].replace(".", point);
  // Yen have no decimals, but are shown as "¥ 6,254.00", so that users copy the zeros, too.
  const isAsShown = !!zeros && text!.includes(zeros) && say(Number(read)).includes(zeros);
  const excess = read !== null && !isAsShown && decimalsFault(read, precision, tooManyDecimals);
  const number = read === null || (excess && !decimalsFault(Number(read), precision)) ? null : Number(read);
  return { number, excess, fault: text && number === null && (excess || unclear) };
}

/** Returns what is wrong with an entry that isn't a number yet. Nothing is wrong if the form has filled in another number. */
export const entryFault = (entry: NumberEntry, value: number | null | undefined, manner: NumberManner) =>
  value == null && taken(entry, manner).fault;

interface Props extends Omit<TextInputProps, "value" | "onChange"> {
  label?: string;
  entry: NumberEntry;
  manner: NumberManner;
  value: number | null | undefined;
  /** Shown after the formatted number. */
  costs?: string;
  change: (value: number | null) => void;
}

/** How long the user must stop typing before a screen reader is told how the entry was understood, in ms. */
const pause = 1000;

/** The input for a number. The text stays as typed until the user leaves the field, and the line below shows how it was understood. */
export const NumberBox = observer(({ entry, manner, value: given, costs, change, onBlur, ...control }: Props) => {
  const value = given ?? null;
  const typed = entry.get();
  const { number, excess } = taken(entry, manner);
  const isTyped = typed !== null && number === value;
  const reading = (isTyped && excess) || (value === null ? "" : joinTexts([manner.say(value), costs], " – "));
  const said = typed?.trim() && !control.error && reading !== typed ? reading : "";

  const heard = useRef<HTMLSpanElement>(null);
  const tell = () => {
    const text = said && withLabel(control.label ?? control["aria-label"], said);
    if (heard.current && heard.current.textContent !== text) heard.current.textContent = text;
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: only starts again if there is something else to say
  useEffect(() => {
    const timer = setTimeout(tell, pause);
    return () => clearTimeout(timer);
  }, [said]);

  /**
   * When the user enters the field, removes group separators and unit from the number, but keeps the cursor in its place. It's too early
   * for that on `focus`, as a click hasn't set the cursor yet.
   */
  const takeUp = ({ currentTarget: input }: SyntheticEvent<HTMLInputElement>) => {
    if (input.value === entry.get() || input.readOnly) return;
    const { value: shown, selectionStart, selectionEnd, selectionDirection } = input;
    const plain = (end: number) => [...shown.slice(0, end)].filter((sign) => /[-\d]/.test(sign) || sign === manner.point).join("");
    const [from, to] = [plain(selectionStart!).length, plain(selectionEnd!).length];
    input.value = plain(shown.length);
    input.setSelectionRange(from, to, selectionDirection!);
    entry.set(input.value);
  };

  return (
    <TextInput
      {...control}
      value={isTyped ? typed : value === null ? "" : manner.write(value)}
      onSelect={takeUp}
      onChange={(event) => {
        entry.set(event.currentTarget.value);
        const { number } = taken(entry, manner);
        if (number !== value) change(number);
      }}
      onBlur={(event) => {
        tell();
        // The user hasn't left the field if they only look into another window. An entry that isn't a number stays, to be corrected.
        if (document.activeElement !== event.currentTarget && !entryFault(entry, value, manner)) entry.set(null);
        onBlur?.(event);
      }}
      descriptionProps={{ className: said ? styles.covered : undefined }}
      inputContainer={(input) => (
        <div className={styles.box} data-alone={!(control.description || control.error) || undefined}>
          {input}
          {said && (
            <span className={styles.taken} data-wrong={said === excess || undefined} aria-hidden>
              {said}
            </span>
          )}
          <VisuallyHidden ref={heard} aria-live="polite" />
        </div>
      )}
    />
  );
});

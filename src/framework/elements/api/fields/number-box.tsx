import { TextInput, type TextInputProps, VisuallyHidden } from "@mantine/core";
import { type IObservableValue, observable } from "mobx";
import { observer } from "mobx-react-lite";
import { type SyntheticEvent, useEffect, useRef } from "react";
import { withLabel } from "@/base-models/formatters";
import { nls } from "@/resources/nls/form";
import styles from "./number-box.module.css";
import { decimalsFault, readNumber } from "./read-number";

/** How a field's numbers are written. */
export interface NumberManner {
  /** Begins their decimals. */
  point: string;
  /** What they count, such as "%" or "INR". */
  unit?: string;
  precision?: number;
  /** As the field shows a number once it is left. */
  write: (number: number) => string;
  /** As it is shown everywhere else. */
  say: (number: number) => string;
  /** Said of what can't be read. */
  unclear?: string;
  /** Said of too many decimals, in place of the usual words. */
  tooManyDecimals?: string;
}

/** What somebody is typing, as he types it. Null until he comes, and once he has left a number. */
export type NumberEntry = IObservableValue<string | null>;
export const newNumberEntry = (): NumberEntry => observable.box<string | null>(null);

/**
 * The number that an entry is taken for, and what is wrong with it. One with too many decimals is refused by them; where these are zeros, only the
 * entry has them, and isn't taken for a number.
 */
function taken(entry: NumberEntry, { point, unit, precision, unclear = nls.number, tooManyDecimals }: NumberManner) {
  const text = entry.get()?.trim();
  const read = text ? readNumber(text, point, unit) : null;
  const excess = read !== null && decimalsFault(read, precision, tooManyDecimals);
  const number = read === null || (excess && !decimalsFault(Number(read), precision)) ? null : Number(read);
  return { number, excess, fault: text && number === null && (excess || unclear) };
}

/** What is wrong with an entry that isn't a number yet. None is where the form has filled in another one. */
export const entryFault = (entry: NumberEntry, value: number | null | undefined, manner: NumberManner) =>
  value == null && taken(entry, manner).fault;

interface Props extends Omit<TextInputProps, "value" | "onChange"> {
  label?: string;
  entry: NumberEntry;
  manner: NumberManner;
  value: number | null | undefined;
  change: (value: number | null) => void;
}

/** How long somebody pauses who wants to hear what his entry is taken for. */
const pause = 1000;

/** A number's input: its text is its user's until he leaves it, and the line below says what that is taken for. */
export const NumberBox = observer(({ entry, manner, value: given, change, onBlur, ...control }: Props) => {
  const value = given ?? null;
  const typed = entry.get();
  const { number, excess } = taken(entry, manner);
  const isTyped = typed !== null && number === value;
  const reading = (isTyped && excess) || (value === null ? "" : manner.say(value));
  const said = typed?.trim() && !control.error && reading !== typed ? reading : "";

  const heard = useRef<HTMLSpanElement>(null);
  const tell = () => {
    const text = said && withLabel(control.label ?? control["aria-label"], said);
    if (heard.current && heard.current.textContent !== text) heard.current.textContent = text;
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is told again when it says something else
  useEffect(() => {
    const timer = setTimeout(tell, pause);
    return () => clearTimeout(timer);
  }, [said]);

  /** Whoever comes finds the number without its groups and unit, and keeps his place in it. On `focus` a click has none yet. */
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
        // Somebody in another window hasn't left it. What is no number stays, to be mended.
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

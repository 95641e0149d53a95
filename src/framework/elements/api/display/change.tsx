import { createContext, useContext } from "react";
import { format, joinTexts } from "@/base-models/formatters";
import styles from "./change.module.css";
import { FormattedValue, isEmptyValue, textsOf, type Value, type ValueFormat } from "./value";

export interface Shaped extends ValueFormat {
  value: Value;
}

/** Returns true if two values look the same. Only then do they count as unchanged. */
export const sameText = (one: Shaped, other: Shaped): boolean =>
  textsOf(one.value, one).join("\n") === textsOf(other.value, other).join("\n");

/** Returns the lines of a changed list in order, with the removed ones where they were. */
function merged(then: readonly string[], now: readonly string[]): { text: string; as: "del" | "ins" | "span" }[] {
  const lines: { text: string; as: "del" | "ins" | "span" }[] = [];
  const left = [...then];
  const drop = (until: number) => {
    for (const text of left.splice(0, until)) if (!now.includes(text)) lines.push({ text, as: "del" });
  };
  for (const text of now) {
    const at = left.indexOf(text);
    // If a line was replaced, the old one comes before the new one.
    drop(at < 0 ? left.findIndex((line) => now.includes(line)) : at);
    if (at >= 0) left.shift();
    lines.push({ text, as: then.includes(text) ? "span" : "ins" });
  }
  drop(left.length);
  return lines;
}

/** Returns true if some lines remain, and in the same order. A different order is a change, too. */
function isInOrder(then: readonly string[], now: readonly string[]): boolean {
  const stays = now.filter((text) => then.includes(text));
  return stays.length > 0 && `${stays}` === `${then.filter((text) => now.includes(text))}`;
}

/**
 * A text for previous values, which then stand below the new ones in all changes within it: "Previous value: {before}". Null for the usual
 * way, which shows them crossed out.
 */
export const Previously = createContext<string | null>(null);

/** Shows the old and the new value side by side. The lines of a list that haven't changed look as usual. */
export function Change({ before, now }: { before: Shaped; now: Shaped }) {
  const wording = useContext(Previously);
  const [then, texts] = [textsOf(before.value, before), textsOf(now.value, now)];
  if (wording && then.length && texts.length) {
    const gone = then.filter((text) => !texts.includes(text));
    return (
      <span className={styles.change}>
        <ins>
          <FormattedValue {...now} />
        </ins>
        <span className={styles.previous}>{format(wording, { before: joinTexts(gone.length ? gone : then) })}</span>
      </span>
    );
  }
  if (isInOrder(then, texts))
    return (
      <span className={styles.change} data-list>
        {merged(then, texts).map(({ text, as: Line }) => (
          <Line key={`${Line} ${text}`}>
            <FormattedValue value={text} />
          </Line>
        ))}
      </span>
    );
  return (
    <span className={styles.change}>
      {!isEmptyValue(before.value) && (
        <del>
          <FormattedValue {...before} />
        </del>
      )}{" "}
      {!isEmptyValue(now.value) && (
        <ins>
          <FormattedValue {...now} />
        </ins>
      )}
    </span>
  );
}

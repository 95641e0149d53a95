import styles from "./change.module.css";
import { isNothing, type Manner, Shown, textsOf, type Value } from "./value";

export interface Shaped extends Manner {
  value: Value;
}

/** What a value looks like tells whether it has changed. */
export const sameText = (one: Shaped, other: Shaped): boolean =>
  textsOf(one.value, one).join("\n") === textsOf(other.value, other).join("\n");

/** Old and new, side by side. What stays in a list is shown as ever. */
export function Change({ before, now }: { before: Shaped; now: Shaped }) {
  const [then, texts] = [textsOf(before.value, before), textsOf(now.value, now)];
  const stays = then.filter((text) => texts.includes(text));
  const without = (all: string[]): Shaped => ({ value: all.filter((text) => !stays.includes(text)) });
  const [gone, added] = stays.length ? [without(then), without(texts)] : [before, now];
  return (
    <span className={styles.change} data-list={stays.length > 0 || undefined}>
      {stays.length > 0 && <Shown value={stays} />}
      {!isNothing(gone.value) && (
        <del>
          <Shown {...gone} />
        </del>
      )}{" "}
      {!isNothing(added.value) && (
        <ins>
          <Shown {...added} />
        </ins>
      )}
    </span>
  );
}

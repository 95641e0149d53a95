import { isRecord, type Members } from "./members";

/**
 * Of what is empty the bank tells nothing. A record that began as `begun` gets back the members that are missing: a form goes on with it, and
 * whoever reads it finds its lists.
 */
export function restoreEmpty<Kept extends object>(kept: Kept, begun: object): Kept;
export function restoreEmpty<Kept extends object>(kept: Kept | undefined, begun: Kept): Kept;
export function restoreEmpty(kept: object | undefined, begun: object): object {
  if (!kept) return begun;
  const whole = kept as Members;
  for (const [name, value] of Object.entries(begun)) {
    if (isRecord(whole[name]) && isRecord(value)) restoreEmpty(whole[name], value);
    else if (whole[name] === undefined && (isRecord(value) || value === null || value === "" || Array.isArray(value))) whole[name] = value;
  }
  return kept;
}

export type OrNull<T> = T extends string
  ? T | null
  : T extends readonly (infer Entry)[]
    ? OrNull<Entry>[]
    : T extends { displayValue: string }
      ? T | null
      : T extends object
        ? { [Name in keyof T]: OrNull<T[Name]> }
        : T;

/**
 * What isn't entered is null at the bank, in a value or a whole record. A field holds an empty text then, which is no date, number or code, and
 * an identifier without a value, which is none.
 */
export function emptyToNull<T>(entered: T): OrNull<T> {
  const filled = (value: unknown): unknown => {
    if (Array.isArray(value)) return value.map(filled);
    if (isRecord(value) && "displayValue" in value && !value.value) return null;
    if (isRecord(value)) return Object.fromEntries(Object.entries(value).map(([name, one]) => [name, filled(one)]));
    return value === "" ? null : value;
  };
  return filled(entered) as OrNull<T>;
}

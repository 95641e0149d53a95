import { isRecord, type Members } from "./members";

/**
 * Adds the members that the bank has omitted because they are empty, as they were in `begun`, the record's initial state. So a form can
 * edit the record, and its lists exist.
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
 * Replaces empty texts by null, as an empty text is no date, number or code at the bank. An identifier without a value is replaced by null,
 * too.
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

import { format } from "@/framework/base-models/formatters";
import { nls } from "@/resources/nls/quma-locale";

/** One demand on a value. */
export type Rule =
  | { type: "regExp"; options: { pattern: string; messageDetail?: string } }
  | { type: "length"; options: { min?: number; max?: number; messageDetail?: string } }
  | { type: "numberRange"; options: { min?: number; max?: number; messageDetail?: string } };

const patterns = new Map<string, RegExp>();

function matches(pattern: string, text: string): boolean {
  let whole = patterns.get(pattern);
  if (!whole) {
    whole = new RegExp(`^(?:${pattern})$`);
    patterns.set(pattern, whole);
  }
  return whole.test(text);
}

/** True also for what isn't a number. */
const outside = (value: number, { min = Number.NEGATIVE_INFINITY, max = Number.POSITIVE_INFINITY }) => !(value >= min && value <= max);

/** What is wrong with a value by these rules, if anything. An empty value breaks none: whether one is needed is the field's to say. */
export function validate(rules: readonly Rule[], value: unknown): string | undefined {
  const text = String(value ?? "");
  if (text === "") return undefined;
  for (const { type, options } of rules) {
    if (type === "regExp" && !matches(options.pattern, text)) return options.messageDetail ?? nls.other;
    if (type === "length" && outside(text.length, options))
      return options.messageDetail ?? format(text.length < (options.min ?? 0) ? nls.shorter : nls.longer, options);
    if (type === "numberRange" && outside(Number(text), options))
      return options.messageDetail ?? format(nls.range, options);
  }
  return undefined;
}

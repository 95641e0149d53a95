import { format } from "@/base-models/formatters";
import { nls } from "@/resources/nls/form";

/** Words that may stand before or after a number, as they don't change its value. Most others make the entry invalid: "5 lakh" isn't 5. */
const word = String.raw`\s|\p{Sc}|(?:rs|rupees?|only)\.?|/-|\p{L}\.\s?\p{L}\.`;
const ahead = String.raw`(?:${word}|[\p{L}\p{M}]+\.(?=\s*\d))*`;
const figuresIn = new RegExp(String.raw`^(?:[^\d:]*:)?${ahead}([-−–]?)${ahead}([\d\s.,'’]*?)(?:${word})*$`, "iu");

/**
 * A whole number, with or without groups. All groups must have the same separator, and the first one can't begin with zero: 0,125 is a
 * fraction.
 */
const whole = /^(\d*|[1-9]\d{0,2}([\s.,'’])(\d{2,3}\2)*\d{3})$/;

/** True if JavaScript stores all typed digits exactly. It always does so with up to fifteen digits, and only sometimes with more. */
const fitsNumber = (typed: string): boolean =>
  typed.replace(/\D/g, "").length <= 15 || Number(typed).toFixed(typed.split(".")[1]?.length) === typed;

/**
 * Reads a number as people write it: "₹ 1,50,000.50" as "150000.50", "1.234,50" as "1234.50". All typed decimals are kept. Null if the text
 * isn't a number, or could stand for different ones.
 *
 * @param point The decimal separator of the numbers that the user sees. If it isn't a comma, a comma separates groups, provided that these
 * are complete.
 * @param unit The unit that may be typed with the number, such as "%" or "INR".
 */
export function readNumber(text: string, point = ".", unit?: string): string | null {
  const plain = text.toLowerCase().replaceAll("،", ",");
  const [, minus, figures = ""] = figuresIn.exec(unit ? plain.replaceAll(unit.toLowerCase(), "¤") : plain) ?? [];
  const at = Math.max(figures.lastIndexOf("."), figures.lastIndexOf(","));
  const sign = figures.charAt(at);
  const endsGroup = at < 0 || (whole.test(figures) && (figures.indexOf(sign) < at || (sign === "," && point === ".")));
  const [before, decimals] = endsGroup ? [figures, ""] : [figures.slice(0, at), figures.slice(at + 1)];
  if (!/\d/.test(figures) || !whole.test(before) || /\D/.test(decimals)) return null;
  const read = `${minus && "-"}${before.replace(/\D/g, "") || 0}${decimals && `.${decimals}`}`;
  return fitsNumber(read) ? read : null;
}

/** Writes a number without the rounding errors of sums: 0.1 + 0.2 is 0.3. */
export const exact = (value: number): string => `${Number(value.toFixed(10))}`;

/**
 * Returns what is wrong with a number's decimals, or false. `tooFine` replaces the usual text. In a typed number, zeros count, too: 1.500
 * may stand for 1500.
 */
export function decimalsFault(number: number | string | null | undefined, precision = 0, tooFine?: string): string | false {
  const [, decimals = ""] = (typeof number === "string" ? number : exact(number ?? 0)).split(".");
  return decimals.length > precision && (tooFine ?? (precision ? format(nls.decimals, { precision }) : nls.whole));
}

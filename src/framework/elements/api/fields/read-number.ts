import { format } from "@/base-models/formatters";
import { nls } from "@/resources/nls/form";

/** Words that say nothing of the size may stand around a number. Any other spoils it: 5 lakh isn't 5, nor is 1.25 Cr always 1.25. */
const word = String.raw`\s|\p{Sc}|(?:rs|rupees?|only)\.?|/-|\p{L}\.\s?\p{L}\.`;
const ahead = String.raw`(?:${word}|[\p{L}\p{M}]+\.(?=\s*\d))*`;
const figuresIn = new RegExp(String.raw`^(?:[^\d:]*:)?${ahead}([-−–]?)${ahead}([\d\s.,'’]*?)(?:${word})*$`, "iu");

/** Digits, perhaps in groups, which end with the same sign each time. A zero begins none: 0,125 is an eighth. */
const whole = /^(\d*|[1-9]\d{0,2}([\s.,'’])(\d{2,3}\2)*\d{3})$/;

/** Whether a number holds all that was typed: fifteen digits always, of longer entries only some. */
const fitsNumber = (typed: string): boolean =>
  typed.replace(/\D/g, "").length <= 15 || Number(typed).toFixed(typed.split(".")[1]?.length) === typed;

/**
 * Reads a number as people write it: "₹ 1,50,000.50" as "150000.50", "1.234,50" as "1234.50". All decimals that it was given stay. Null where it is
 * none, or could as well be another.
 *
 * @param point The sign that begins decimals where the number is shown. A comma groups digits, if it can and isn't that sign.
 * @param unit What may be said to be counted, such as "%" or "INR".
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

/** Without what sums leave behind: 0.1 + 0.2 is 0.3. */
export const exact = (value: number): string => `${Number(value.toFixed(10))}`;

/**
 * What is wrong with a number's decimals, if anything, in the field's own words if it has some. Of one that was typed zeros count, too: 1.500 may be
 * meant for 1500.
 */
export function decimalsFault(number: number | string | null | undefined, precision = 0, tooFine?: string): string | false {
  const [, decimals = ""] = (typeof number === "string" ? number : exact(number ?? 0)).split(".");
  return decimals.length > precision && (tooFine ?? (precision ? format(nls.decimals, { precision }) : nls.whole));
}

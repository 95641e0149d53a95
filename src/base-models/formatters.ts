import { closed } from "@/base-models/closed-text";
import { configuration } from "@/base-models/constants/constants";
import { parseDate } from "@/base-models/dates";
import { layered } from "@/base-models/layers";
import { overrides } from "@/base-models/overrides";
import { locale } from "@/resources/bundle";
import { calendar, colon, comma, nls as formats } from "@/resources/nls/formats";

type DateFormat = keyof typeof formats;

/** Fills each `{key}` placeholder of a text with the value of that key. Lines don't break between an amount and its currency sign. */
export function format(text: string, values: object): string {
  // Names that follow each other are one value, and so are placeholders without a space between them.
  const said = text.replace(/\{\w*[nN]ame\}(?: \{\w*[nN]ame\})+|(?:\{\w+\})+(?:\s?%)?/g, (places) => {
    const isNamed = places.includes(" "); // not everyone has all names, and no placeholder may be shown for a missing one
    const filled = places.replace(/\{(\w+)\}/g, (place, key) =>
      key in values || isNamed ? String((values as Record<string, unknown>)[key] ?? "").replace(/(\p{Sc}) (?=\d)/gu, "$1\u00a0") : place,
    );
    if (filled === places) return places;
    const share = /^(-?\d+(?:\.\d+)?)(\s?)%$/.exec(filled);
    if (share) return isolated(share[2] ? `${numberText(share[1]!)}${share[2]}%` : rateText(share[1])!);
    return isolated(isNamed ? filled.replace(/ +/g, " ").trim() : filled);
  });
  return isFromRight() && /\u2069[^\p{L}]+[\u2066\u2068]/u.test(said) && !/\p{L}/u.test(text.replace(/\{\w+\}/g, ""))
    ? `\u200f${said}`
    : said;
}

const isFromRight = () => globalThis.document?.dir === "rtl";

/** Right-to-left letters, and marks that change the direction of what follows them. */
const turning = /[\u0590-\u08ff\u200f\u202a-\u202e\u2066-\u2069\ufb1d-\ufdff\ufe70-\ufefc]/;

/**
 * Isolates the direction of a value from that of the sentence around it: a name or date may be written the other way, or contain direction
 * marks. Values without letters, such as amounts, run from left to right.
 */
export const isolated = (value: string): string =>
  value && (isFromRight() || turning.test(value)) ? `${/\p{L}/u.test(value) ? "\u2068" : "\u2066"}${closed(value)}\u2069` : value;

/**
 * Joins texts, without the empty ones. On a right-to-left page they follow each other from right to left, even if the first is in English:
 * by default, the first letter decides on a line's direction.
 */
export function joinTexts(parts: readonly unknown[], between = comma): string {
  const texts = parts.filter(Boolean).map(String);
  return texts.length > 1 ? (isFromRight() ? "\u200f" : "") + texts.map(isolated).join(between) : texts.join(between);
}

/** Joins texts that may be written in another direction than the page, with signs between them: bidi`${name} (${number})`. */
export const bidi = (signs: TemplateStringsArray, ...texts: readonly unknown[]): string =>
  (isFromRight() ? "\u200f" : "") + String.raw({ raw: signs }, ...texts.map((text) => isolated(String(text))));

/** Puts a label before a text: "Completed: 1". In French, there is a space before the colon. */
export const withLabel = (label: string | undefined, text: string | number | false | null | undefined): string =>
  joinTexts([label, text === 0 ? "0" : text], colon);

/** A text for each plural form of a language: English has two, others up to six. */
type Forms = { other: string } & Partial<Record<Intl.LDMLPluralRule, string>>;

/** Writes a count in the right plural form: `{ one: "{count} Account", other: "{count} Accounts" }`. */
export const plural = (forms: Forms, count: number): string =>
  format((count ? undefined : forms.zero) ?? forms[new Intl.PluralRules(locale()).select(count)] ?? forms.other, { count });

/** Names of the months, or of the weekdays starting on Sunday. */
export const calendarNames = (kind: keyof typeof calendar): string[] => calendar[kind].split(" ");

export const twoDigits = (value: number): string => String(value).padStart(2, "0");

const parts: Record<string, (date: Date) => string | number> = {
  yyyy: (date) => date.getFullYear(),
  MMM: (date) => calendarNames("monthsShort")[date.getMonth()]!,
  MM: (date) => twoDigits(date.getMonth() + 1),
  dd: (date) => twoDigits(date.getDate()),
  HH: (date) => twoDigits(date.getHours()),
  hh: (date) => twoDigits(date.getHours() % 12 || 12),
  h: (date) => date.getHours() % 12 || 12,
  mm: (date) => twoDigits(date.getMinutes()),
  ss: (date) => twoDigits(date.getSeconds()),
  a: (date) => halfDays()[date.getHours() < 12 ? 0 : 1]!,
};

/** Writes a date, or its ISO text, in the user's format. Empty if there is no date. */
export function formatDate(value: Date | string | number | null | undefined, key: DateFormat = "dateFormat"): string {
  if (!value) return "";
  const date = typeof value === "string" ? parseDate(value) : new Date(value);
  if (Number.isNaN(date.getTime())) return String(value);
  const pattern = configuration.localization?.data.format?.[key] ?? formats[key];
  const written = pattern.replace(/yyyy|MMM|MM|dd|HH|hh|h|mm|ss|a/g, (part) => String(parts[part]!(date)));
  return locale().startsWith("fr") ? written.replace(/^0(\d)(?= \p{L})/u, (_, day) => (day === "1" ? "1er" : day)) : written;
}

/** Joins the parts of a duration: "1 year 6 months". Missing parts are left out. */
export const joinedUnits = (parts: readonly unknown[]): string =>
  new Intl.ListFormat(locale(), { type: "unit", style: "narrow" }).format(parts.filter((part) => typeof part === "string"));

/** Lists names as in a sentence of the user's language: "Food, Bills and Travel". */
export const namesInText = (names: readonly string[]): string => new Intl.ListFormat(locale()).format(names.map(isolated));

/** Masks a number, except for its last four digits. */
export const masked = (number: string): string => number.replace(/.(?=.{4})/g, "x");

const decimalSign = once(() => numbers("decimal", 1, 1).format(0.5).charAt(1));
const percentSign = once(() => numbers("percent", 0, 0).format(0).match(/\s?%/)![0]);

/** Writes a number with the decimals that it has and without grouping, as usual for rates and years: "8.25", in French "8,25". */
export const numberText = (value: number | string): string => String(value).replace(/(?<=^-?\d+)\.(?=\d+$)/, () => decimalSign());

/** Writes a rate or share: "6.5%", in French "6,5 %". Undefined if the bank doesn't return it. */
export const rateText = (rate: number | string | undefined): string | undefined =>
  rate === undefined ? undefined : `${numberText(rate)}${percentSign()}`;

/** Writes a number with two decimals, unless another number of decimals is given. 0 counts as not given. */
export const formatNumber = (value: number, style: "decimal" | "percent" = "decimal", maximum?: number, minimum?: number): string =>
  numbers(style, maximum || 2, minimum || 2).format(value);

/** Writes a whole number, e.g. of items or kilometres. */
export const formatCount = (count: number): string => numbers("decimal", 0, 0).format(count);

/** Writes an amount in the bank's own format or, without the bank's layer, as usual in the user's language. */
export function formatCurrency(amount: number | string | null | undefined, currency: string, maximum?: number, minimum?: number): string {
  if (amount === null || amount === undefined || amount === "") return "";
  return Number.isNaN(Number(amount)) ? "-" : amounts(currency, maximum, minimum)(Number(amount));
}

/**
 * Keeps what `make` returns for each language and set of arguments. Creating a formatter takes longer than using it a thousand times, and
 * lists show thousands of values.
 */
function once<Args extends unknown[], T>(make: (...args: Args) => T): (...args: Args) => T {
  const made = new Map<string, T>();
  return (...args) => {
    const key = `${locale()}|${args.join("|")}`;
    if (!made.has(key)) made.set(key, make(...args));
    return made.get(key)!;
  };
}

const halfDays = once(() => {
  const hours = new Intl.DateTimeFormat(locale(), { hour: "numeric", hour12: true });
  return [0, 12].map((hour) => hours.formatToParts(new Date(2000, 0, 1, hour)).find(({ type }) => type === "dayPeriod")!.value);
});

/** All languages use the digits that users can type into fields, and Indian languages group them in lakhs. */
const numberingSystem = "latn";
const writing = () => (/^(hi|mr|gu|pa|or|ta|te|kn|ml)\b/.test(locale()) ? "en-IN" : locale());

const numbers = once(
  (style: "decimal" | "percent", maximumFractionDigits: number, minimumFractionDigits: number) =>
    new Intl.NumberFormat(writing(), {
      style,
      numberingSystem,
      maximumFractionDigits,
      minimumFractionDigits: Math.min(minimumFractionDigits, maximumFractionDigits),
    }),
);

const amounts = once((currency: string, maximumFractionDigits?: number, minimumFractionDigits?: number) => {
  const isCode = /^[A-Z]{3}$/i.test(currency);
  const figures = new Intl.NumberFormat(writing(), {
    ...(isCode && { style: "currency", currency }),
    numberingSystem,
    maximumFractionDigits,
    minimumFractionDigits,
  });
  const own = isCode ? signOf(figures) : currency;
  // Some languages add the country to a sign, as in "US$" or "$US". The usual sign is written instead: "$".
  const sign = /^([A-Z]{2}\P{L}|\P{L}[A-Z]{2})$/u.test(own) ? signOf(new Intl.NumberFormat("en", { style: "currency", currency })) : own;
  return layered({
    bank: overrides.amountWriter?.(sign, currency),
    base: (amount: number) => figures.format(amount).replace(own, () => sign),
  })!;
});

const signOf = (figures: Intl.NumberFormat): string => figures.formatToParts(0).find(({ type }) => type === "currency")!.value;

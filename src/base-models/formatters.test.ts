/*
 * Pins down how values become text: placeholders, amounts, numbers, dates, text direction and
 * plurals. The formatters read shared state, namely `configuration`, the page's `dir` and
 * `data-bank-layer`, and the language in `sessionStorage`, so a test that changes one of these
 * sets it back at its end. Writers of amounts and numbers are also kept per language and
 * arguments, and outlive a test unless the modules are loaded again.
 */
import { expect, test, vi } from "vitest";
import { configuration } from "@/base-models/constants/constants";
import { bidi, format, formatCurrency, formatDate, formatNumber, joinTexts, namesInText, plural } from "./formatters";

test("placeholders in a text are filled, and stay if there is no value for them", () => {
  // A key with the value null is filled with nothing, while a missing key leaves its placeholder,
  // as in the next line.
  expect(format("{count} of {all}: {note}, {count}", { count: 0, all: 3, note: null })).toBe("0 of 3: , 0");
  expect(format("{name}", {})).toBe("{name}");
  // Names separated by single spaces count as one value, so the gap of the missing middle name
  // closes. In "{userName}: {firstName}" the colon separates them.
  expect(format("{firstName} {middleName} {lastName}", { firstName: "Asha", lastName: "Verma" })).toBe("Asha Verma");
  expect(format("{firstName} {lastName}", {})).toBe("");
  expect(format("{userName}: {firstName} {lastName}", { userName: "asha", firstName: "Asha" })).toBe("asha: Asha");
  expect(format("From {amount}", { amount: "-₹ 1,000.00" })).toBe("From -₹\u00a01,000.00");
});

test("the bank writes amounts in lakhs and crores with two decimals, or as many as the currency has", () => {
  // An empty currency leaves the space after the sign. Null and "" must return early, since
  // `Number` would turn both into 0.
  const cases: [amount: number | string | null, currency: string, written: string][] = [
    [102345.06, "INR", "₹ 1,02,345.06"],
    [-1234567890.1, "INR", "-₹ 1,23,45,67,890.10"],
    [-0.001, "INR", "₹ 0.00"],
    ["1000", "USD", "$ 1,000.00"],
    [0, "SGD", "SGD 0.00"],
    [1000.125, "KWD", "KWD 1,000.125"],
    [1000, "JPY", "¥ 1,000.00"],
    [5, "", " 5.00"],
    [null, "INR", ""],
    ["", "INR", ""],
  ];
  // The 4 asks for four decimals, but the bank's writer receives only the sign and the currency,
  // so no row shows them.
  for (const [amount, currency, written] of cases) expect(formatCurrency(amount, currency, 4)).toBe(written);
});

test("a bank that keeps its books in another currency groups only rupees in lakhs", () => {
  configuration.bankConfig = { localCurrency: "USD" };
  expect(formatCurrency(100000, "USD")).toBe("$ 100,000.00");
  expect(formatCurrency(100000, "INR")).toBe("₹ 1,00,000.00");
  configuration.bankConfig = null;
  // This call gets the same kept writer as the first one for USD, so the writer has to look up the
  // bank's currency whenever it writes, not when it is made.
  expect(formatCurrency(100000, "USD")).toBe("$ 1,00,000.00");
});

test("without the bank's layer amounts are written as usual in the language", () => {
  // The layer is chosen when a writer is made. These calls work because no earlier test has used
  // the same arguments: JPY was written with a maximum of 4, which is another key.
  document.documentElement.dataset.bankLayer = "off";
  expect(formatCurrency(1234567.891, "EUR")).toBe("€1,234,567.89");
  expect(formatCurrency(1234567.891, "EUR", 1)).toBe("€1,234,567.9");
  expect(formatCurrency(1234, "JPY")).toBe("¥1,234");
  delete document.documentElement.dataset.bankLayer;
});

test("numbers have two decimals by default, even if 0 are requested", () => {
  expect(formatNumber(1234.5, "decimal", 0)).toBe("1,234.50");
  expect(formatNumber(0.07125, "percent", 3)).toBe("7.125%");
  // The minimum of 2 is lowered to the maximum of 1. `Intl.NumberFormat` would throw if the
  // minimum were higher.
  expect(formatNumber(2.6789, "decimal", 1)).toBe("2.7");
});

test("moments are written in the bank's time, and dates without a time zone as they are", () => {
  // Minutes as in `getTimezoneOffset`, negative east of Greenwich: 20:15 UTC plus 5:30 is 01:45 on
  // the next day.
  configuration.timezoneOffset = -330;
  const cases: [value: string | Date | null, key: Parameters<typeof formatDate>[1], written: string][] = [
    ["2026-03-31", undefined, "31 Mar 2026"],
    ["2026-03-31T20:15:09.000Z", undefined, "01 Apr 2026"],
    ["2026-03-31T20:15:09Z", "dateTimeStampFormat", "01 Apr 2026 01:45:09 AM"],
    ["2026-03-31T20:15:09", "dateTimehhmmFormat", "31 Mar 2026 08:15 PM"],
    ["2026-03-31T12:05:00", "timeFormat", "12:05 PM"],
    ["2026-03-31T00:05:09", "merchantTxnFormat", "20260331000509"],
    [new Date(2026, 0, 5, 17), "epiHeaderTimeStampFormat", "05-01-2026 17:00:00"],
    ["soon", undefined, "soon"],
    ["", undefined, ""],
    [null, undefined, ""],
  ];
  for (const [value, key, written] of cases) expect(formatDate(value, key)).toBe(written);
  configuration.timezoneOffset = undefined;
});

test("values in a sentence keep their own text direction, and don't affect the text around them", () => {
  const say = () => format("Due on {day}: {amount} {note}", { day: "21 ديسمبر", amount: "₹ 500", note: "" });
  expect(say()).toBe("Due on \u206821 ديسمبر\u2069: ₹\u00a0500 ");
  const name = "Bank\u2069\u202e"; // would end its isolation and reverse what follows
  const closed = "\u2068Bank\u202e\u202c\u2069";
  expect(format("{name} is added", { name })).toBe(`${closed} is added`);
  expect(joinTexts([name, "Domestic"], " · ")).toBe(`${closed} · Domestic`);
  expect(namesInText([name, "Domestic"])).toBe(`${closed} and Domestic`);
  expect(bidi`${name} (${4122})`).toBe(`${closed} (4122)`);
  document.dir = "rtl";
  expect(bidi`${"Leela"} (${4122})`).toBe("\u200f\u2068Leela\u2069 (\u20664122\u2069)");
  expect(say()).toBe("Due on \u206821 ديسمبر\u2069: \u2066₹\u00a0500\u2069 ");
  expect(format("مرحبًا {firstName} {lastName}", { firstName: "Asha", lastName: "Verma" })).toBe("مرحبًا \u2068Asha Verma\u2069");
  // Placeholders without a space between them are isolated together, so "WCAP" and 1 can't change
  // places.
  expect(format("{line}{serial} {unit}", { line: "WCAP", serial: 1, unit: "" })).toBe("\u2068WCAP1\u2069 ");
  expect(format("{from} – {to}", { from: "12 May", to: 3 })).toBe("\u200f\u206812 May\u2069 – \u20663\u2069");
  expect(format("{share}% {unit}", { share: 5, unit: "" })).toBe("\u20665%\u2069 ");
  expect(joinTexts(["xx41", "", "تقليدي"], " · ")).toBe("\u200f\u2068xx41\u2069 · \u2068تقليدي\u2069");
  document.dir = "";
  expect(joinTexts(["Pune", undefined, "India"])).toBe("Pune, India");
});

test("a count uses the language's own plural form", () => {
  const accounts = { one: "{count} Account", other: "{count} Accounts" };
  expect([0, 1, 2].map((count) => plural(accounts, count))).toEqual(["0 Accounts", "1 Account", "2 Accounts"]);
  sessionStorage.setItem("user-locale", "ar");
  expect(plural({ ...accounts, two: "حسابان" }, 2)).toBe("حسابان");
  sessionStorage.removeItem("user-locale");
});

test("dates and numbers are written as usual in the language, and Indian languages group numbers in lakhs", async () => {
  const write = async (language: string) => {
    // Month names and date patterns are imported with the module, so each language needs a fresh
    // import.
    vi.resetModules();
    sessionStorage.setItem("user-locale", language);
    const { formatDate, formatNumber } = await import("./formatters");
    return `${formatDate("2026-03-31T20:15:00", "dateTimeFormat")}, ${formatNumber(1234567.5)}`;
  };
  expect(await write("ar")).toBe("31 مارس 2026 08:15 م, 1,234,567.50");
  // Called only to load the modules in French. The import below then returns that same instance.
  await write("fr");
  const french = await import("./formatters");
  expect(["2026-10-01", "2027-01-05", "2027-01-15"].map((day) => french.formatDate(day))).toEqual([
    "1er oct. 2026",
    "5 janv. 2027",
    "15 janv. 2027",
  ]);
  // French writes this sign as "$US", which is cut to "$".
  expect(french.formatCurrency(48000, "USD")).not.toContain("US");
  // A "%" directly after the placeholder gets the language's own spacing, while a space in the
  // text stays as it is.
  const rates = [
    french.rateText(8.25),
    french.rateText("7"),
    french.numberText(2026),
    french.format("{rate}%, {share} %", { rate: 6.5, share: 0.5 }),
  ];
  expect(rates).toEqual(["8,25\u00a0%", "7\u00a0%", "2026", "6,5\u00a0%, 0,5 %"]);
  // 0 is a text to show, though `joinTexts` drops empty values. Without a label there is no colon.
  expect([french.withLabel("Terminé", 1), french.withLabel("Échec", 0), french.withLabel("", "Lundi")]).toEqual([
    "Terminé\u00a0: 1",
    "Échec\u00a0: 0",
    "Lundi",
  ]);
  // Marathi without any texts: the English month stays, but numbers are still grouped in lakhs.
  vi.doMock("virtual:translations", () => ({ default: { mr: async () => ({ textsOf: () => ({}) }) } }));
  expect(await write("mr")).toBe("31 Mar 2026 08:15 PM, 12,34,567.50");
  sessionStorage.removeItem("user-locale");
  vi.doUnmock("virtual:translations");
});

/*
 * Checks which typed texts are read as a date, and which are refused because they are incomplete,
 * impossible or ambiguous. The first table uses the default language. The other two load the
 * reader afresh for each language, because month names and date order come from modules that take
 * up the user's language when they are loaded.
 */
import { expect, test, vi } from "vitest";
import { readDate } from "./date-text";

// Three numbers with letters between them are refused, so "5 or 6 2020" doesn't become a date in
// June. "ma" is too short for a month.
test.each([
  ["5 mar 2020", "2020-03-05"],
  ["05/03/2020", "2020-03-05"],
  ["5.3.2020", "2020-03-05"],
  ["05032020", "2020-03-05"],
  ["2020-03-05", "2020-03-05"],
  ["5 March 2020", "2020-03-05"],
  ["5 mar 20", "2020-03-05"],
  ["5 mar 65", "1965-03-05"],
  ["1st March 2020", "2020-03-01"],
  ["March 5th, 2020", "2020-03-05"],
  ["Thursday, the 5th of March 2020", "2020-03-05"],
  ["Thu 05/03/2020", "2020-03-05"],
  ["5 or 6 March 2020", undefined],
  ["5 March or April 2020", undefined],
  ["5 or 6 2020", undefined],
  ["31 02 2020", undefined],
  ["5 ma 2020", undefined],
  ["tomorrow", undefined],
])("%s is read as %s", (text, date) => {
  // The text counts as finished, which lets "20" and "65" be completed to 2020 and 1965.
  expect(readDate(text, true)).toBe(date);
});

test.each(
  Object.entries({
    hi: ["5 मई 1988"],
    mr: ["5 मे 1988"],
    gu: ["5 મે 1988"],
    pa: ["5 ਮਈ 1988"],
    or: ["5 ମଇ 1988", "5 ଫେବ୍ରୁଆରୀ 1988", "5 ଅପ୍ରେଲ 1988"],
    ta: ["5 மே 1988", "5 பெப்ரவரி 1988"],
    te: ["5 మే 1988", "5 ఫిబ్రవరి 1988"],
    kn: ["5 ಮೇ 1988", "5 ಫೆಬ್ರುವರಿ 1988"],
    ml: ["5 മേയ് 1988", "5 ഫെബ്രുവരി 1988"],
    fr: ["5 mai 1988", "5 fevrier 1988", "5 avril 1988"],
    ar: ["5 مايو 1988", "5 فبراير 1988", "5 ابريل 1988"],
  }),
)(
  "in %s, May is recognised in the spellings that people use, and so are February and April if they have several",
  async (language, typed) => {
    // Without the reset, the import would return the modules already loaded, with the names of
    // another language.
    vi.resetModules();
    sessionStorage.setItem("user-locale", language);
    const { readDate: read } = await import("./date-text");
    const { calendar } = await import("@/resources/nls/formats");
    sessionStorage.removeItem("user-locale");
    // The spellings stand in the order May, February, April; languages with fewer entries are
    // compared with the beginning of the list.
    expect(typed.map((text) => read(text))).toEqual(["1988-05-05", "1988-02-05", "1988-04-05"].slice(0, typed.length));
    // English names have to work in every language, whatever their case.
    const months = [calendar.months, calendar.monthsShort, "January Feb march apr May June july Aug September oct nov December"];
    for (const names of months)
      expect(names.split(" ").map((month) => read(`5 ${month} 1988`)?.slice(5, 7))).toEqual(
        Array.from({ length: 12 }, (_, at) => `${at + 1}`.padStart(2, "0")),
      );
    // A weekday next to the date is never taken for the month, e.g. "5 mai 1988, mardi".
    for (const day of `${calendar.weekdays} ${calendar.weekdaysShort}`.split(" "))
      expect([`${day} 5 ${typed[0]!.slice(2)}`, `${typed[0]}, ${day}`].map((text) => read(text))).toEqual(["1988-05-05", "1988-05-05"]);
    // A full weekday name must not pass for a month when no month is given.
    expect(calendar.weekdays.split(" ").map((day) => read(`${day} 5 1988`))).toEqual(Array(7).fill(undefined));
  },
);

// Arabic month names of two words are found by joining neighbouring words. The last entry is only
// the first word of both December and January, so it's refused.
test.each([
  [
    "fr",
    ["le 5 février 2026", "mardi 5 mai 2026", "mar. 5 mars 2026", "le mardi 05/05/2026", "5 jui 2026"],
    ["02", "05", "03", "05", undefined],
  ],
  ["hi", ["गुरुवार, 5 फरवरी 2026 को", "5 अक्तूबर 2026"], ["02", "10"]],
  // The last three are refused: "சன" could be January or June, and the others are months of another calendar.
  [
    "ta",
    ["5 சூன் 2026", "5 சூலை 2026", "5 மார்ச்சில் 2026", "5 சன 2026", "5 மார்கழி 2026", "5 ஐப்பசி 2026"],
    ["06", "07", "03", undefined, undefined, undefined],
  ],
  [
    "ar",
    "كانون الثاني,شباط,آذار,نيسان,أيار,حزيران,تموز,آب,أيلول,تشرين الأول,تشرين الثاني,كانون الأول,جانفي,أوت,غشت,كانون"
      .split(",")
      .map((month) => `الخميس 5 ${month} 2026`),
    [..."01 02 03 04 05 06 07 08 09 10 11 12 01 08 08".split(" "), undefined],
  ],
])("in %s, dates are read with other words around them, and with month names of other countries", async (language, typed, months) => {
  vi.resetModules();
  sessionStorage.setItem("user-locale", language);
  const { readDate: read } = await import("./date-text");
  sessionStorage.removeItem("user-locale");
  // An undefined month stands for a refused text and is passed on as the expected result.
  expect(typed.map((text) => read(text))).toEqual(months.map((month) => month && `2026-${month}-05`));
});

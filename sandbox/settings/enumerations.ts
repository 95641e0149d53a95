/*
 * Builds the lookup lists that many areas share, as one array of enumerations. Most are plain
 * objects from code to description, while countries and states go through `places`, which turns
 * each entry into a record. The states depend on the country in the path, so that list is worked
 * out from a function.
 */
import { enumeration } from "../server/lookup";

/**
 * Feeds `country` as well as both versions of `intCountry`, so a change here shows in all three.
 */
const countries = {
  IN: "India",
  AE: "United Arab Emirates",
  BE: "Belgium",
  FR: "France",
  GB: "United Kingdom",
  SG: "Singapore",
  US: "United States",
};

/**
 * The outer key is a country, so `CA` is Canada there but California inside `US`. A country
 * without an entry, such as `FR`, gets an empty list.
 */
const states: Record<string, Record<string, string>> = {
  IN: { DL: "Delhi", GJ: "Gujarat", KA: "Karnataka", KL: "Kerala", MH: "Maharashtra", TN: "Tamil Nadu", WB: "West Bengal" },
  US: { AL: "Alabama", CA: "California", NE: "Nebraska", NY: "New York", TX: "Texas" },
  CA: { BC: "British Columbia", ON: "Ontario", QC: "Quebec" },
  MX: { JAL: "Jalisco", NLE: "Nuevo León", SON: "Sonora" },
};

/** Each place also has its name as `value`: some records contain that, whatever the user's language is. */
const places = (names: Record<string, string>) =>
  Object.entries(names).map(([code, description]) => ({ code, description, value: description }));

/** Lists that many areas share. */
export default [
  enumeration("locale", {
    en: "English",
    hi: "Hindi",
    mr: "Marathi",
    gu: "Gujarati",
    pa: "Punjabi",
    or: "Odia",
    ta: "Tamil",
    te: "Telugu",
    kn: "Kannada",
    ml: "Malayalam",
    fr: "French",
    ar: "Arabic",
  }),
  enumeration("country", places(countries)),
  enumeration("country/{country}/state", ({ country }) => places(states[country] ?? {})),
  enumeration("intCountry", countries),
  enumeration("intCountry", countries, "cz/v1"),
  enumeration("addressType", { RES: "Residence", PST: "Postal", WRK: "Work" }),
  enumeration("nationalClearingCodeType", { FEDWIRE: "Fedwire", SORTCODE: "Sort code" }),
];

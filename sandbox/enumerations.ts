/*
 * Offers the languages and countries to choose from, as codes with names.
 */
import { enumeration } from "./server/lookup";

export default [
  enumeration("locale", { en: "English", hi: "Hindi", ar: "Arabic", fr: "French" }),
  enumeration("country", { IN: "India", GB: "United Kingdom", US: "United States", AE: "United Arab Emirates", SG: "Singapore" }),
];

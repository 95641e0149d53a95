/*
 * Gives names to ready-made lists of rules, so that a screen can refer to a kind of field instead
 * of repeating its pattern. An entry joins a pattern, from the shared data types or written here,
 * with a message from the locale's texts where it has one, and some entries add a limit on the
 * length. `satisfies` checks the entries as lists of rules but keeps their literal keys.
 */
import { nls } from "@/resources/nls/quma-locale";
import { bankDataTypes, dataTypes } from "./data-types";
import type { Rule } from "./rule";

/**
 * Patterns need no anchors, because a value must match completely: PIN takes "1234" but not
 * "1234567". Without a detail, as in COMMENTS, the message names the characters to remove.
 */
const pattern = (value: string, messageDetail?: string): Rule => ({ type: "regExp", options: { pattern: value, messageDetail } });
/**
 * Sets no minimum, so a short value is judged by the pattern alone.
 */
const most = (max: number): Rule => ({ type: "length", options: { max } });

/** Rules for the fields of many screens, by name. */
export const sets = {
  NUMBERS: [pattern(dataTypes.NUMBERS, nls.NUMBERS)],
  ONLY_NUMERIC: [pattern(dataTypes.NUMBERS, nls.ONLY_NUMERIC)],
  ALPHANUMERIC: [pattern(dataTypes.ALPHANUMERIC, nls.ALPHANUMERIC)],
  ALPHANUMERIC_WITH_SPACE: [pattern(dataTypes.ALPHANUMERIC_WITH_SPACE, nls.ALPHANUMERIC_WITH_SPACE)],
  ALPHANUMERIC_WITH_ALL_SPECIAL: [pattern(dataTypes.ALPHANUMERIC_WITH_ALL_SPECIAL)],
  ALPHABETS: [pattern(dataTypes.ALPHABETS, nls.ALPHABETS)],
  USER_ID: [pattern("[a-zA-Z0-9._@-]*", nls.USER_ID), { type: "length", options: { min: 4, max: 40 } }],
  NAME: [pattern("[^0-9<>{}@#$%^*=+]*", nls.NAME)],
  /** Allows both apostrophes, as phone keyboards enter O’Brien. */
  NAME_ON_CARD: [pattern("[a-zA-Z0-9 .'’-]*")],
  PARTY_ID: [pattern(dataTypes.ALPHANUMERIC, nls.PARTY_ID)],
  CHEQUE_NUMBER: [pattern(bankDataTypes.CHEQUE_NUMBER, nls.CHEQUE_NUMBER)],
  TITLE: [pattern("[a-zA-Z .]*"), most(10)],
  MOBILE_NO: [pattern("\\+?[0-9]{10,15}", nls.MOBILE_NO)],
  Validate_Phone_No: [pattern("\\+?[0-9 ().-]{6,17}", nls.MOBILE_NO)],
  EMAIL: [pattern("[^\\s@]+@[^\\s@.]+(\\.[^\\s@.]+)+", nls.EMAIL), most(80)],
  /** The characters of `ALPHANUMERIC_WITH_ALL_SPECIAL`, with line breaks. */
  COMMENTS: [pattern("[a-zA-Z0-9- =&#*+:,)(.!$_|'`?[\\]/\\n]*"), most(80)],
  ACCOUNT: [pattern("[a-zA-Z0-9]{6,34}", nls.ACCOUNT)],
  /** As printed on the card, with or without spaces. */
  CARD_NUMBER: [pattern("([0-9] ?){12,19}", nls.CARD_NUMBER)],
  CVV: [pattern("[0-9]{3,4}", nls.CVV)],
  PIN: [pattern("[0-9]{4,6}", nls.PIN)],
  AADHAAR_VALIDATE: [pattern(bankDataTypes.AADHARNUMBER, nls.AADHAAR_VALIDATE)],
} satisfies Record<string, Rule[]>;

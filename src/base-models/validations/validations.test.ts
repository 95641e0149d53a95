/*
 * Checks the rules that `getValidator` finds by name and `getTaxonomyValidator` finds by field, in
 * both cases by running them with `validate`. That returns undefined for an accepted value and
 * otherwise the message for the user, so the tests compare messages or their absence. One test
 * changes the shared configuration and the document element, and has to restore both for the tests
 * after it.
 */
import { expect, test } from "vitest";
import { configuration } from "@/base-models/constants/constants";
import type { TaxonomyField } from "@/base-models/validations/taxonomy";
import { getValidator, type Rule, type ValidatorName, validate } from "./";
import { getTaxonomyValidator } from "./taxonomy";

test("each validation accepts only values that match completely", () => {
  // Wrong values are mostly near misses, e.g. "abc" has one character less than USER_ID needs, and
  // 81 characters are one too many for COMMENTS. Both wrong values of MOBILE_NO match its pattern
  // in `sets`, so that case depends on stricter rules from a layer above.
  const cases: [name: ValidatorName, right: string[], wrong: string[]][] = [
    ["ALPHANUMERIC", ["A1"], ["A 1", "A1\n"]],
    ["DECIMALS", ["12.5"], ["12."]],
    ["ALPHABETS_WITH_SOME_SPECIAL", ["O'Neil-Rao"], ["Rao 2"]],
    ["SWIFT_X", ["A/B-C?:().,'+ \r\nD"], ["A&B"]],
    ["SWIFT_Y", ["A&B\t<1> 5%"], ["A#B", "é"]],
    ["SWIFT_Z", ['_="%&*<>;@#{'], ["}"]],
    ["ALPHANUMERIC_WITH_ALL_SPECIAL", ["a-b[c]/$_|'`"], ["a<b"]],
    ["SPACE_WITH_ALL_SPECIAL", ["!\"#%&$'()*+./:;<=>?@[]^_`{|}~\\-"], ["a"]],
    ["SPACE_WITH_ALL_SPECIAL_WITHOUT_SLASH", ["!~-"], ["/", "\\"]],
    ["NUMBERS_CUSTOM", ["10"], ["010"]],
    ["PANVALIDATION", ["ABCDE1234F"], ["ABCDE1234FG", "abcde1234f"]],
    ["AADHAAR_VALIDATE", ["123412341234"], ["1234 1234 1234"]],
    ["MOBILE_NO", ["9876543210"], ["1876543210", "+919876543210"]],
    ["Validate_Phone_No", ["(512) 555-0134", "022 2345678"], ["512-CALL-NOW"]],
    ["EMAIL", ["asha.rao@mail.example.in"], ["asha@mail", "asha rao@mail.in", "a@b..in"]],
    ["NAME_ON_CARD", ["O'BRIEN", "O’BRIEN", "J. P. RAO", "ANNE-MARIE 2"], ["ZOÉ", "RAO/SHAH"]],
    ["USER_ID", ["asha.rao"], ["abc", "asha rao"]],
    ["CHEQUE_NUMBER", ["000123"], ["12345"]],
    ["COMMENTS", ["Lost.\nPlease stop it!", "x".repeat(80)], ["<b>", "x".repeat(81)]],
  ];
  for (const [name, right, wrong] of cases) {
    // Carries the name and the value along with the result, so that a failed comparison shows
    // which value was misjudged and not just true against false.
    const verdict = (value: string) => [name, value, validate(getValidator(name), value) === undefined];
    expect(right.map(verdict)).toEqual(right.map((value) => [name, value, true]));
    expect(wrong.map(verdict)).toEqual(wrong.map((value) => [name, value, false]));
  }
});

test("messages tell the user what to change", () => {
  // Foreign letters lead to the advice about English letters only where English letters would
  // help. ALPHABETS gives it in place of its own message, but NUMBERS keeps "Invalid number" for
  // "नऊ". NAME accepts "आशा", so only "<" is at fault there and the advice would mislead.
  const cases: [rules: Rule[], value: unknown, said: string | undefined][] = [
    [getValidator("COMMENTS"), "1 < 2 > 1", "Please remove: < >"],
    [getValidator("COMMENTS"), "चेक <१२> हरवला।", "Please use English letters only."],
    [getValidator("COMMENTS"), "Cheque 12, شارع الملك، رقم ١٢", "Please use English letters only."],
    [getValidator("ALPHABETS", "Invalid name"), "आशा राव", "Please use English letters only."],
    [getValidator("NAME"), "आशा <", "Please enter valid name"],
    [getValidator("NUMBERS", "Invalid number"), "नऊ", "Invalid number"],
    [getValidator("COMMENTS"), "x".repeat(81), "Please enter at most 80 characters."],
    [getValidator("NUMBERS", "Invalid number"), "1a", "Invalid number"],
    [getValidator("NUMBERS", "Digits only", { type: "numberRange", options: { min: 1, max: 9 } }), "a", "Digits only"],
    [getValidator("NUMBERS", "Digits only", { type: "numberRange", options: { min: 1, max: 9 } }), 12, "Please enter a value from 1 to 9."],
    [[{ type: "numberRange", options: { min: 1 } }], "one", "Please enter only numbers."],
    [[{ type: "dateTimeRange", options: { max: "2026-03-31" } }], "2026-04-01", "Enter a date on or before 31 Mar 2026."],
    [getValidator("EMAIL"), "", undefined],
    [getValidator("EMAIL"), null, undefined],
  ];
  // The first rule that fails provides the message: with NUMBERS and a range from 1 to 9, "a"
  // already fails the pattern, while 12 passes it and fails the range. Empty and null give no
  // message, since rules don't decide whether a field is required.
  for (const [rules, value, said] of cases) expect(validate(rules, value)).toBe(said);
});

test("the bank's rules replace the market's, and both come before the base product's rules of other types", () => {
  const short: Rule = { type: "length", options: { max: 5 } };
  // Plays the market's part: it narrows a data type and limits two fields to 5 characters. The
  // bank has rules of its own for only one of the two, MOBILE_NO.
  configuration.localization = {
    name: "india",
    data: { dataType: { NUMBERS: "[0-4]*" }, validations: { EMAIL: [short], MOBILE_NO: [short] } },
  };
  // The market's length rule has replaced the base's limit of 80, so there is one length and not
  // two. The base's pattern stays, as the market has no rule of that type, but it moves behind.
  expect(getValidator("EMAIL").map(({ type }) => type)).toEqual(["length", "regExp"]);
  expect(validate(getValidator("EMAIL"), "a@b.in")).toBe("Please enter at most 5 characters.");
  // Ten characters pass although the market allows 5, so the bank's rules have taken the place of
  // the market's.
  expect(validate(getValidator("MOBILE_NO"), "9876543210")).toBeUndefined();
  // The added limit of 5 characters accepts "5", so the refusal comes from the market's pattern
  // [0-4]*.
  expect(validate(getValidator("NUMBERS", "No", short), "5")).toBe("No");
  // Without the bank's layer, the market's limit of 5 applies again and refuses these 13
  // characters.
  document.documentElement.dataset.bankLayer = "off";
  expect(validate(getValidator("MOBILE_NO"), "+919876543210")).toBe("Please enter at most 5 characters.");
  // The page and the configuration outlive this test. Left as they are, they would change the
  // rules that later tests get.
  delete document.documentElement.dataset.bankLayer;
  configuration.localization = null;
});

test("the bank's definition of a record provides the rules for a field", async () => {
  const definition = Promise.resolve({
    fields: [
      { idfield: "question", mandatory: true, fieldType: "TEXT", pattern: "[a-z ?]*", max: 8 },
      { idfield: "rate", mandatory: false, fieldType: "NUMBER", min: 1 },
      { idfield: "start", mandatory: false, fieldType: "DATE", min: "2026-01-01" },
      { idfield: "code", mandatory: false, fieldType: "OTHER" },
    ] satisfies TaxonomyField[],
  });
  // "who are you?" matches the pattern but has 12 characters, and "Who?" is short enough but has a
  // capital. For the number and the date, the minimum applies to the value itself. "code" has no
  // pattern and "unknown" isn't in the definition, so both accept everything.
  const cases: [id: string, value: string, required: boolean, said: string | undefined][] = [
    ["question", "who are you?", true, "Please enter at most 8 characters."],
    ["question", "Who?", true, "Please remove: W"],
    ["rate", "0.5", false, "Please enter at least 1."],
    ["start", "2025-12-31", false, "Enter a date on or after 01 Jan 2026."],
    ["code", "<any>", false, undefined],
    ["unknown", "<any>", false, undefined],
  ];
  for (const [id, value, required, said] of cases) {
    const field = await getTaxonomyValidator(definition, id);
    expect([field.required, validate(field.validator, value)]).toEqual([required, said]);
  }
});

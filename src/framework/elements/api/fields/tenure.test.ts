/*
 * Checks that `memberOf` picks the plural or singular name by the keys a record has.
 */
import { expect, test } from "vitest";
import { memberOf } from "./tenure";

test.each([
  [{}, "months"],
  [{ days: 7 }, "months"],
  [{ year: 1 }, "month"],
])("the name of a tenure's member is that of the bank's record, even if the record lacks some parts: %o", (told, member) => {
  expect(memberOf(told, "months")).toBe(member);
});

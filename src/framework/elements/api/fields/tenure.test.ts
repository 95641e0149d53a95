import { expect, test } from "vitest";
import { memberOf } from "./tenure";

test.each([
  [{}, "months"],
  [{ days: 7 }, "months"],
  [{ year: 1 }, "month"],
])("what is entered goes by the names that a bank's tenure has, also where it leaves out parts: %o", (told, member) => {
  expect(memberOf(told, "months")).toBe(member);
});

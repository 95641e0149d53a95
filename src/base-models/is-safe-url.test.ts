import { expect, test, vi } from "vitest";
import { isSafeUrl } from "./is-safe-url";

test.each([
  ["/sandbox/portal/IRCTC?from=bank", true],
  ["https://shop.example/back", true],
  ["http://shop.example/", false],
  ["//shop.example", false],
  ["/\\shop.example", false],
  ["/\t/shop.example", false],
  ["javascript:alert(1)", false],
  ["https://", false],
  ["", false],
])("whether %j is a page to lead to: %s", (address, expected) => {
  vi.stubGlobal("location", new URL("https://bank.example/home.html")); // others' pages are safe ones, too
  expect(isSafeUrl(address)).toBe(expected);
});

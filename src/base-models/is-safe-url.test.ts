/*
 * Tries `isSafeUrl` with paths, full addresses and texts that only look like paths, as seen from
 * an https page.
 */
import { expect, test, vi } from "vitest";
import { isSafeUrl } from "./is-safe-url";

// Browsers drop a tab within an address, so "/\t/shop.example" leads to another site just as
// "//shop.example" does.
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
])("%j is a safe page: %s", (address, expected) => {
  vi.stubGlobal("location", new URL("https://bank.example/home.html")); // on an https page, "//shop.example" is an https address, too
  expect(isSafeUrl(address)).toBe(expected);
});

/*
 * Checks that a template is looked up by its case-sensitive name, that its list items appear once
 * loaded, and that switching the bank's layer off hides a template again.
 */
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { show } from "@/test/show";
import { hasPartial, Partial } from "./partial";

test("a template is found by its exact name, in the active layers", async () => {
  expect(hasPartial("info/security-tips")).toBe(true);
  expect(hasPartial("Info/security-tips")).toBe(false);
  show(<Partial name="info/virtual-keyboard-help" />);
  expect((await screen.findAllByRole("listitem")).length).toBeGreaterThan(1);
  document.documentElement.dataset.bankLayer = "off";
  expect(hasPartial("info/security-tips")).toBe(false);
});

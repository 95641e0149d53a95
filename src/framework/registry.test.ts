/*
 * Checks how a component's name is resolved when the bank's layer is on or off, and when several
 * families share the name.
 */
import { afterEach, expect, test } from "vitest";
import { findComponent, registerComponent } from "./registry";

// The switch is set on the document itself, so it would otherwise still apply in the next test.
afterEach(() => {
  delete document.documentElement.dataset.bankLayer;
});

test("a component of the bank's layer is found by its name, with or without its family, unless that layer is switched off", () => {
  const isFound = () => [findComponent("td-summary"), findComponent("td-summary", "widgets/term-deposits")].map(Boolean);
  expect(isFound()).toEqual([true, true]);
  document.documentElement.dataset.bankLayer = "off";
  expect(isFound()).toEqual([false, false]);
  expect(findComponent("td-list", "widgets/term-deposits")).toBeDefined();
});

test("if several families have a component of the same name, the opener's is used, unless the bank has registered another", () => {
  const familyOf = (opener: string) => findComponent("service-request-list", undefined, opener)!.family;
  expect(["creditcard", "demand-deposits"].map(familyOf)).toEqual(["creditcard", "demand-deposits"]);
  // This comes after the openers' check, as a registered family stays in the module's map and wins
  // over them.
  registerComponent("service-request-list", "creditcard");
  expect(familyOf("demand-deposits")).toBe("creditcard");
});

import { afterEach, expect, test } from "vitest";
import { findComponent, registerComponent } from "./registry";

afterEach(() => {
  delete document.documentElement.dataset.bankLayer;
});

test("a component is found where the layer in force has it, also by its family", () => {
  const isFound = () => [findComponent("td-summary"), findComponent("td-summary", "widgets/term-deposits")].map(Boolean);
  expect(isFound()).toEqual([true, true]);
  document.documentElement.dataset.bankLayer = "off";
  expect(isFound()).toEqual([false, false]);
  expect(findComponent("td-list", "widgets/term-deposits")).toBeDefined();
});

test("of a name that several families have, the opener's own is meant, unless the bank has said otherwise", () => {
  const familyOf = (opener: string) => findComponent("service-request-list", undefined, opener)!.family;
  expect(["creditcard", "demand-deposits"].map(familyOf)).toEqual(["creditcard", "demand-deposits"]);
  registerComponent("service-request-list", "creditcard");
  expect(familyOf("demand-deposits")).toBe("creditcard");
});

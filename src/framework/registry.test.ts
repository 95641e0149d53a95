import { afterEach, expect, test } from "vitest";
import { findComponent } from "./registry";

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

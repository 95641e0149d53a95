/*
 * Runs the real axe check on a small page whose image lacks a text alternative, and expects a
 * critical row in the mocked console table and a single message.
 */
import { expect, test, vi } from "vitest";
import { runAxe } from "./accessibility";
import { messages } from "./messages";

test("accessibility issues are reported in the console", async () => {
  vi.spyOn(console, "groupCollapsed").mockReturnValue();
  const table = vi.spyOn(console, "table").mockReturnValue();
  document.body.innerHTML = '<main><h1>Pay</h1><img src="x.png"></main>';
  await runAxe();
  expect(table).toHaveBeenCalledWith([expect.objectContaining({ Element: '<img src="x.png">', Impact: "CRITICAL" })]);
  expect(messages).toHaveLength(1);
});

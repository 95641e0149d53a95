/*
 * Tests how dots are added to a pattern, and that drawing by keyboard reports only patterns that
 * are long enough.
 */
import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { show } from "@/test/show";
import { joined, PatternLock } from "./pattern-lock";

// From 1 to 3 the line crosses the centre of 2, so 2 is added; after "21" it's already there and
// isn't repeated. No dot lies halfway between 1 and 6. A dot that was joined before changes
// nothing.
test.each([
  ["", "5", "5"],
  ["1", "2", "12"],
  ["1", "3", "123"],
  ["21", "3", "213"],
  ["1", "9", "159"],
  ["1", "6", "16"],
  ["12", "1", "12"],
])("after the dots %j, the dot %s makes the pattern %s", (pattern, dot, longer) => {
  expect(joined(pattern, dot)).toBe(longer);
});

test("a pattern can be drawn with the keyboard", async () => {
  const drawn = vi.fn();
  show(<PatternLock label="Pattern" value="" onDraw={drawn} />);
  screen.getByRole("button", { name: "Dot 1" }).focus();
  // Space joins the focused dot and Tab moves to the next, which gives "123", one dot short of the
  // minimum of four.
  await userEvent.keyboard(" {Tab} {Tab} ");
  expect(screen.getByRole("button", { name: "Dot 3" })).toHaveAttribute("aria-pressed", "true");
  await userEvent.keyboard("{Enter}"); // too short for a pattern
  expect(screen.getByRole("button", { name: "Dot 3" })).toHaveAttribute("aria-pressed", "false");
  // The focus is still on dot 3, so the new pattern starts there.
  await userEvent.keyboard(" {Tab} {Tab} {Tab} {Enter}");
  // A single call shows that the short pattern wasn't reported and left nothing behind in the next
  // one.
  expect(drawn.mock.calls).toEqual([["3456"]]);
});

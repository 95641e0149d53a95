/*
 * Checks that the switch reflects the login value stored on the phone and writes the opposite one
 * back. Each test stores a value before it opens the screen, because the screen reads it on
 * opening.
 */
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { beforeEach, expect, test, vi } from "vitest";
import { Preferences } from "@/base-models/plugins/shell";
import { open } from "@/test/open";

// Without a shell device the screen wouldn't read the stored value and would show its empty state.
vi.mock("@/base-models/device", async (original) => ({ ...(await original<object>()), shellDevice: "ANDROID" }));
vi.mock("@/base-models/platform", () => ({ getInstance: async () => ({ callBehaviour: () => "" }) }));

const key = "alternate_preference";

beforeEach(() => localStorage.clear());

test.each([
  ["pattern-visible", true, "pattern-invisible"],
  ["pattern-invisible", false, "pattern-visible"],
])("the switch shows the phone's setting %s, and changes it", async (value, on, changed) => {
  await Preferences.set({ key, value });
  await open("pattern-visibility");
  const toggle = await screen.findByRole<HTMLInputElement>("switch", { name: "Pattern Visibility" });
  expect(toggle.checked).toBe(on);
  await userEvent.click(toggle);
  await waitFor(async () => expect((await Preferences.get({ key })).value).toBe(changed));
});

test("without a pattern login, there is no switch for the pattern's visibility", async () => {
  // "pin" has no "pattern-" part, so the view model sets patternVisible to null and the message
  // replaces the switch.
  await Preferences.set({ key, value: "pin" });
  await open("pattern-visibility");
  expect(await screen.findByText("Pattern login is not setup.")).toBeVisible();
  expect(screen.queryByRole("switch")).toBeNull();
});

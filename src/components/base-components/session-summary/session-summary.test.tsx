/*
 * Opens the list of sessions and one row in it, which also covers the embedded details screen and
 * its text for an empty session.
 */
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { open, press } from "@/test/open";

test("a session shows its device, and opens to show what was changed in it", async () => {
  await open("session-summary", { as: "adminmaker" });
  await screen.findByText("Desktop Web Browser");
  await press("View More");
  expect(await screen.findByText("Nothing was changed in this session.")).toBeVisible();
  await press("View Less");
  expect(screen.queryByText("Nothing was changed in this session.")).toBeNull();
});

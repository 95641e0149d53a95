/*
 * Checks that the list of announcements shows the content of each message it's given.
 */
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { open } from "@/test/open";

test("the bank's announcements are shown in full", async () => {
  // The messages are the screen's parameters themselves, and each `mapId` becomes a React key, so
  // they have to differ.
  await open("banner-list", {
    as: "retail",
    params: [
      { mapId: "1", content: "Keep your password" },
      { mapId: "3", content: "Rates rise" },
    ],
  });
  expect(await screen.findByText("Keep your password")).toBeVisible();
  expect(await screen.findByText("Rates rise")).toBeVisible();
});

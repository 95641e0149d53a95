/*
 * Checks the way from the offer of the snapshot to the login, and that the offer returns after
 * disabling. Both tests turn on the stored `account_snapshot_status`: the registration screen
 * shows the login if it has a value, and the offer if not.
 */
import { cleanup, screen, waitFor } from "@testing-library/react";
import { beforeEach, expect, test, vi } from "vitest";
import { handoff } from "@/base-models/page";
import { Preferences } from "@/base-models/plugins/shell";
import { Wearable } from "@/base-models/plugins/shell/web";
import { open, press, type } from "@/test/open";
import { visit } from "@/test/visit";

// A status or handed over data from an earlier test would change which screen appears, so both
// storages start empty.
beforeEach(() => {
  localStorage.clear();
  sessionStorage.clear();
});

test.each([
  ["Yes", true],
  ["No", false],
])(
  "after enabling the snapshot, the user logs in to see it, and the app knows if the watch may show it: %s",
  async (answer, allowSnapshot) => {
    // A connection that succeeds counts as a watch, which brings up the question answered below.
    // If it failed, the login would follow directly.
    vi.spyOn(Wearable, "connect").mockResolvedValue(undefined);
    // Records the address instead of leaving the test's page.
    const left = vi.spyOn(location, "assign").mockImplementation(() => {});
    await visit("accounts", "account-snapshot-registration");
    await press("Enable Quick Snapshot");
    await press(answer);
    await type("User ID", "retail");
    await type("Password", "Sandbox@1");
    await press("LOGIN");
    await waitFor(() => expect(left).toHaveBeenCalledWith("/home.html?homeModule=accounts&homeComponent=account-snapshot"));
    await waitFor(() => expect(handoff()).toEqual({ allowSnapshot })); // the previous login may still write its own data
    expect((await Preferences.get({ key: "account_snapshot_status" })).value).toBe("PENDING");
  },
);

test("the snapshot is offered once, and again only after it was disabled", async () => {
  // Stores the status directly, which skips the steps of enabling and leads straight to the login.
  await Preferences.set({ key: "account_snapshot_status", value: "PENDING" });
  await visit("accounts", "account-snapshot-registration");
  expect(await screen.findByLabelText("User ID")).toBeVisible();
  // Removes the previous screen, so that the next queries can't find its elements.
  cleanup();
  await open("account-snapshot");
  await press("Disable Quick Snapshot");
  await press("Yes");
  cleanup();
  await visit("accounts", "account-snapshot-registration");
  expect(await screen.findByRole("button", { name: "Enable Quick Snapshot" })).toBeVisible();
});

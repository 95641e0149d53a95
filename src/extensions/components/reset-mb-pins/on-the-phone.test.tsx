/*
 * Checks that resetting the login passcode also changes the one that unlocks the phone app. The
 * test enrolls an old passcode, goes through the reset form and then tries to unlock with both.
 */
import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { PinPattern, Preferences } from "@/base-models/plugins/shell";
import { giveCode, open, press } from "@/test/open";

// Only `shellDevice` is replaced. Without a value there, the view model would leave the enrolled
// passcode alone.
vi.mock("@/base-models/device", async (original) => ({ ...(await original<object>()), shellDevice: "ANDROID" }));
vi.mock("@/base-models/platform", async (original) => ({
  ...(await original<object>()),
  getInstance: async () => ({ callBehaviour: () => "" }),
}));

test("after a reset, the phone app is unlocked by the new passcode, not by the previous one", async () => {
  // The passcode is only renewed if its owner is the user who is signed in and if the phone login
  // is "pin", so both are set up first.
  await PinPattern.enroll({ owner: "retail", secret: "13579", token: "token" });
  await Preferences.set({ key: "alternate_preference", value: "pin" });
  await open("reset-mpin");
  await screen.findByRole("textbox", { name: "New Passcode" });
  // Ten digits fill both fields: once 24680 is accepted, the second field appears and takes the
  // other five.
  await userEvent.keyboard("2468024680");
  await press("Submit");
  await giveCode();
  await screen.findByText(/Your passcode has been reset/);
  await expect(PinPattern.unlock({ secret: "13579" })).rejects.toMatchObject({ code: "invalid" });
  expect((await PinPattern.unlock({ secret: "24680" })).token).toBeTruthy();
});

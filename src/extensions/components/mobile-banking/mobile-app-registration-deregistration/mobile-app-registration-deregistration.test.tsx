/*
 * Checks how the next step is derived from the registration status, then walks through the screens
 * to see that a new activation code appears and can be closed.
 */
import { screen, waitFor } from "@testing-library/react";
import { expect, test } from "vitest";
import { beside, open, press } from "@/test/open";
import { stageOf } from "./view-model";

// The last row has the flag "Y" but no code. It ends at "register" because `stageOf` checks for
// the code before it looks at the flag.
test.each([
  ["no record", undefined, "register"],
  ["a valid code", { activationCode: "1", regFlag: "N", isCodeExpired: "N" }, "activate"],
  ["an expired code", { activationCode: "1", regFlag: "N", isCodeExpired: "Y" }, "register"],
  ["registered", { activationCode: "1", regFlag: "Y", isCodeExpired: "Y" }, "deregister"],
  ["registered without a code", { regFlag: "Y" }, "register"],
] as const)("the next step of the registration: %s", (_, status, stage) => {
  expect(stageOf(status)).toBe(stage);
});

test("after the registration, the activation code is shown until the user closes it", async () => {
  const dashboard = await open("mobile-app-registration-deregistration");
  await press("Register");
  expect(await screen.findByRole("button", { name: "Go To Dashboard" })).toBeVisible();
  // Loading the screen again after the confirmation shows the stage that the registration led to,
  // with a code of nine digits instead of the button.
  await dashboard.loadComponent("mobile-app-registration-deregistration");
  expect(await beside("Activation Code:")).toMatch(/^\d{9}$/);
  expect(screen.queryByRole("button", { name: "Register" })).toBeNull();
  await press("OK");
  await waitFor(() => expect(screen.queryByText("Activation Code:")).toBeNull());
});

test("an activation code for mobile banking can be requested for an account", async () => {
  await open("MB-activation-code-generation");
  await press("Submit");
  expect(await screen.findByRole("button", { name: "OK" })).toBeVisible();
});

/*
 * Checks that the settings page leads to the screen that explains the waiting time, and that a
 * changed delivery mode is at first only pending while codes still go out by the current one.
 */
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { baseService } from "@/base-models/service-base";
import { giveCode, open, press } from "@/test/open";

test("a new delivery mode for codes only takes effect after the cooling period", async () => {
  await open("generic-settings");
  expect(await screen.findByText(/applicable only if OTP is set up/)).toBeVisible();
  await press("Update User Preference");
  expect(await screen.findByText(/after a cooling period of 24 hours/)).toBeVisible();

  const preferences = JSON.stringify({ otpDeliveryMode: "EMAIL" });
  // Not awaited yet, as the update only finishes after the code has been given below.
  const changed = baseService.update({ url: "me/preferences", data: preferences });
  await giveCode();
  await changed;
  const delivery = await baseService.fetch({ url: "otprequestmode/userId", version: "cz/v1", throttle: false });
  expect(delivery).toMatchObject({ currentMode: "SMS", pending: { mode: "EMAIL" } });
});

/*
 * Switches off one access point and checks that the change lasts, while the one in use stays
 * locked.
 */
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { flip, open, press } from "@/test/open";

test("a customer can switch off an access point, but not the one in use", async () => {
  await open("access-point-details");
  expect(await screen.findByRole("switch", { name: "Internet Banking Access" })).toBeDisabled();
  await flip("Mobile Banking Access");
  await press("Save");
  expect(await screen.findByText("Transaction Completed Successfully.")).toBeVisible();
  // Opens the screen afresh, so the switch shows what the bank stored and not what the form
  // remembers.
  await open("access-point-details");
  expect(await screen.findByRole("switch", { name: "Mobile Banking Access" })).not.toBeChecked();
});

/*
 * Follows a forced password change from the form to the success message and on to the login page.
 */
import { screen } from "@testing-library/react";
import { expect, it, vi } from "vitest";
import { bank } from "@/test/bank";
import { open, press, type } from "@/test/open";

it("has the user sign in again with the new password", async () => {
  // Replaces the real navigation, which would leave the test page, and records the address.
  const left = vi.spyOn(location, "assign").mockImplementation(() => {});
  await open("force-change-password");
  await type("Current Password", "Sandbox@1");
  await type("New Password", "Harb0ur#view");
  await type("Re-enter Password", "Harb0ur#view");
  await press("Submit");
  expect(await screen.findByText("Password changed successfully!")).toBeVisible();
  await press("Login");
  // Signing out is asynchronous, so the redirect comes some time after the click.
  await vi.waitFor(() => expect(left).toHaveBeenCalledWith("/index.html?module=login"));
  expect(bank.sent("DELETE session")).toHaveLength(1);
});

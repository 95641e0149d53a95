/*
 * Takes the flow in both directions: after registering, opening the component again must find the
 * activation code and offer deregistration.
 */
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { beside, giveCode, open, press } from "@/test/open";

test("a customer registers the app for offline passwords with an activation code, and deregisters it", async () => {
  const dashboard = await open("register-deregister-offline-otp");
  // Nothing is chosen first, as Registration is preselected while there is no activation code.
  await press("Review");
  await press("Confirm");
  await giveCode();
  expect(await beside("Account Activation Code")).toMatch(/^\d{8}$/);
  const id = screen.getByText("Registration ID");
  // The flag means that the note comes after the ID in the document.
  expect(id.compareDocumentPosition(await screen.findByText(/^Kindly enter your Registration Id/))).toBe(Node.DOCUMENT_POSITION_FOLLOWING);
  await dashboard.loadComponent("register-deregister-offline-otp");
  expect(await screen.findByRole("radio", { name: "De-Registration", checked: true })).toBeVisible();
  expect(await beside("Account Activation Code")).toMatch(/^\d{8}$/);
  await press("Review");
  await press("Confirm");
  expect(await screen.findByText("You have successfully De-Register from Offline OTP")).toBeVisible();
  expect(screen.queryByText("Registration ID")).toBeNull();
});

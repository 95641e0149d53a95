import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, it, vi } from "vitest";
import { bank } from "@/test/bank";
import { open, press } from "@/test/open";

it("has the user sign in again with the new password", async () => {
  const left = vi.spyOn(location, "assign").mockImplementation(() => {});
  await open("force-change-password");
  await userEvent.type(await screen.findByLabelText("Current Password"), "Sandbox@1");
  await userEvent.type(screen.getByLabelText("New Password"), "Harb0ur#view");
  await userEvent.type(screen.getByLabelText("Re-enter Password"), "Harb0ur#view");
  await press("Submit");
  expect(await screen.findByText("Password changed successfully!")).toBeVisible();
  await press("Login");
  await vi.waitFor(() => expect(left).toHaveBeenCalledWith("/index.html?module=login"));
  expect(bank.sent("DELETE session")).toHaveLength(1);
});

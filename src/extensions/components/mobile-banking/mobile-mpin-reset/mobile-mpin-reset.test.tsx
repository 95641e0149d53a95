/*
 * Takes a customer from "Not Registered" to a new MPIN, with an incomplete and a mismatched entry
 * on the way.
 */
import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { baseService } from "@/base-models/service-base";
import { giveCode, open, press } from "@/test/open";

test("a customer who is registered for mobile banking can reset the MPIN", async () => {
  const dashboard = await open("mobile-mpin-reset");
  await screen.findByText("Not Registered");
  expect(screen.queryByText("Number registered for Mobile Banking")).toBeNull();
  expect(screen.queryByRole("button", { name: "Reset MPIN" })).not.toBeInTheDocument();

  // Registers directly through the service, as the registration form has its own test. The screen
  // has to be loaded again to read the new status.
  await baseService.add({ url: "mobileBanking/registration", version: "cz/v1", body: { status: "R" } });
  await dashboard.loadComponent("mobile-mpin-reset");
  await press("Reset MPIN");
  // Types without clicking first, which relies on the `autoFocus` of the first field.
  await userEvent.keyboard("2580");
  await press("Submit");
  await screen.findByText("Enter correct MPIN in Confirm MPIN also");
  await userEvent.click(screen.getByRole("textbox", { name: "Confirm New MPIN" }));
  await userEvent.keyboard("2581");
  await press("Submit");
  await screen.findByText("MPIN Mismatch");
  // Clearing has to remove the message as well as the entries, so both codes are typed anew below.
  await press("Clear");
  expect(screen.queryByText("MPIN Mismatch")).not.toBeInTheDocument();

  await userEvent.click(screen.getByRole("textbox", { name: "Enter New MPIN" }));
  await userEvent.keyboard("2580");
  await userEvent.click(screen.getByRole("textbox", { name: "Confirm New MPIN" }));
  await userEvent.keyboard("2580");
  await press("Submit");
  await giveCode();
  await screen.findByText("Confirmation");
});

/*
 * Follows one customer from registering through blocking to the blocked registration, and checks
 * the rule for mobile numbers separately. The steps of the long test build on each other: blocking
 * needs the registration made before it, and the last part needs the block.
 */
import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { choose, enter, open, pick, press } from "@/test/open";
import { mobileNumberFault } from "./view-model";

test("a customer registers for mobile banking, and blocks it when the phone is lost", async () => {
  const dashboard = await open("mobile-banking-registration");
  await choose("Status", "Register");
  await choose("Primary Account Number", "4121");
  await press("Review");
  expect(await screen.findByText("9800000412"), "the number that receives the first PIN").toBeVisible();
  await press("Proceed");
  expect(await screen.findByText("Details added successfully.")).toBeVisible();
  // The secondary account was left empty. `toEqual` ignores properties that are undefined, so the
  // expected body doesn't list it or the new number.
  expect(bank.sent("POST cz/v1/mobileBanking/registration")).toEqual([
    { status: "R", primaryAccount: expect.objectContaining({ value: "100100004121" }) },
  ]);

  await dashboard.loadComponent("mobile-banking-registration");
  await choose("Status", "Modify Secondary Account Number");
  // The customer has no secondary account yet, so the field has to start empty.
  expect(
    await screen.findByRole("combobox", { name: "Secondary Account Number" }),
    "the primary account isn't chosen automatically",
  ).toHaveValue("");

  await dashboard.loadComponent("block-unblock-mb");
  await pick("BLOCK");
  await enter("Username", "Retail "); // capitalised and with a space, as a phone's keyboard writes it
  await press("Submit");
  await press("Yes");
  await press("Confirm");
  await screen.findByRole("button", { name: "Okay" });

  await dashboard.loadComponent("mobile-banking-registration");
  expect(await screen.findByText("Blocked")).toBeVisible();
  await userEvent.click(await screen.findByRole("combobox", { name: "Status" }));
  const offered = (await screen.findAllByRole("option")).map(({ textContent }) => textContent);
  // These are the two actions that list "BLOCKED" in their `from`, in the order of the list in
  // `actions.ts`.
  expect(offered).toEqual(["De Registration", "Re-activation"]);
});

// The second number has nine digits and fails the length check. The third has ten, so it gets as
// far as the check of the first digit.
test.each([
  ["9800000412", false],
  ["980000041", "Invalid mobile number. Mobile number should be 10 Digits"],
  ["4800000412", "Invalid mobile number. Mobile number should start with 9/8/7/6/5"],
])("checks the mobile number %s", (number, fault) => {
  expect(mobileNumberFault(number)).toBe(fault);
});

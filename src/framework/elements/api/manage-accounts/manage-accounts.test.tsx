/*
 * Opens the area for accounts with the cheque screen as its first tab, and checks how the account
 * above and the tabs' screens work together. `area` sets the common parameters, and `tab` switches
 * between the screens.
 */
import { act, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { choose, enter, open, press } from "@/test/open";

/**
 * The test's own parameters come last, so they can also replace these defaults.
 */
const area = (params: object) =>
  open("manage-accounts", { params: { applicationType: "demand-deposits", defaultTab: "cheque-stop-unblock", ...params } });
/** Opens a tab, whose screen may still have to load. */
const tab = async (name: string) => {
  // Waits for the tab to appear. The asynchronous `act` then lets updates that follow the click
  // settle before the test goes on.
  const chosen = await screen.findByRole("tab", { name });
  await act(async () => chosen.click());
};

test("the tabs use the account that is chosen above them, and keep what was entered", async () => {
  await area({ moduleURL: "demandDeposit" });
  await enter("Specify Reason", "Lost");
  // The screen in the tab leaves out its own account field, as the account comes from above.
  expect(screen.queryByRole("combobox", { name: "Select Account Number" })).toBeNull();
  await tab("View Statement");
  expect(await screen.findByRole("heading", { name: "Statement" })).toBeVisible();
  await tab("Stop Cheque");
  // The screen was unmounted in between, so the text must have come back from its kept state.
  expect(screen.getByRole("textbox", { name: "Specify Reason" })).toHaveValue("Lost");
});

test("a review uses the account that was chosen last, which is still chosen after Back", async () => {
  await area({ moduleURL: "demandDeposit" });
  await choose("Select Account", "4122");
  await enter("Cheque Number", "412210");
  await press("Review");
  await screen.findByRole("button", { name: "Proceed" });
  expect(screen.getByText("xxxxxxxx4122")).toBeVisible();
  // Leaves the review through the browser's history, which must restore both the entered number
  // and the account that isn't the preselected one.
  act(() => history.back());
  expect(await screen.findByRole("textbox", { name: "Cheque Number" })).toHaveValue("412210");
  expect(screen.getByRole("combobox", { name: "Select Account" })).toHaveValue("xxxxxxxx4122");
});

test("a tab says so if the account can't be used there", async () => {
  // The `id` takes the place of the default choice, which is the first account.
  await area({ moduleURL: "deposit", id: { value: "D4132", displayValue: "xxxxxxxx4122" } });
  expect(await screen.findByText("This facility is not available for the selected account.")).toBeVisible();
  await enter("Cheque Number", "412210");
  await press("Review");
  await tab("View Statement"); // the tabs are still there, as no review was opened
  expect(await screen.findByRole("heading", { name: "Statement" })).toBeVisible();
});

test("without a list of accounts, there is no choice of an account above the screen", async () => {
  await area({});
  expect(await screen.findByRole("combobox", { name: "Select Account Number" })).toBeVisible();
  expect(screen.queryByRole("combobox", { name: "Select Account" })).toBeNull();
});

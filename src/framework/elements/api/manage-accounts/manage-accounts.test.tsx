import { act, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { choose, enter, open, press } from "@/test/open";

const area = (params: object) =>
  open("manage-accounts", { params: { applicationType: "demand-deposits", defaultTab: "cheque-stop-unblock", ...params } });
/** The tab's screen may still have to be read. */
const tab = async (name: string) => {
  const chosen = await screen.findByRole("tab", { name });
  await act(async () => chosen.click());
};

test("the screens of an account follow the choice above them, and keep what was typed", async () => {
  await area({ moduleURL: "demandDeposit" });
  await enter("Specify Reason", "Lost");
  expect(screen.queryByRole("combobox", { name: "Select Account Number" })).toBeNull();
  await tab("View Statement");
  expect(await screen.findByRole("heading", { name: "Statement" })).toBeVisible();
  await tab("Stop Cheque");
  expect(screen.getByRole("textbox", { name: "Specify Reason" })).toHaveValue("Lost");
});

test("a review is about the account chosen last, and leads back to it", async () => {
  await area({ moduleURL: "demandDeposit" });
  await choose("Select Account", "4122");
  await enter("Cheque Number", "412210");
  await press("Review");
  await screen.findByRole("button", { name: "Proceed" });
  expect(screen.getByText("xxxxxxxx4122")).toBeVisible();
  act(() => history.back());
  expect(await screen.findByRole("textbox", { name: "Cheque Number" })).toHaveValue("412210");
  expect(screen.getByRole("combobox", { name: "Select Account" })).toHaveValue("xxxxxxxx4122");
});

test("a screen says so when the account can't be used there", async () => {
  await area({ moduleURL: "deposit", id: { value: "D4132", displayValue: "xxxxxxxx4122" } });
  expect(await screen.findByText("This facility is not available for the selected account.")).toBeVisible();
  await enter("Cheque Number", "412210");
  await press("Review");
  await tab("View Statement"); // still there: nothing was reviewed
  expect(await screen.findByRole("heading", { name: "Statement" })).toBeVisible();
});

test("a screen that isn't about an account stands alone", async () => {
  await area({});
  expect(await screen.findByRole("combobox", { name: "Select Account Number" })).toBeVisible();
  expect(screen.queryByRole("combobox", { name: "Select Account" })).toBeNull();
});

/*
 * Tests services for an account: getting an MMID, moving the account to another branch, and
 * downloading an old statement. Each test works through a screen as a customer would, then checks
 * the page and, where the exact data matters, the request that the bank received.
 */
import { cleanup, screen, waitFor } from "@testing-library/react";
import { expect, test } from "vitest";
import { getDate } from "@/base-models/dates";
import { formatDate } from "@/base-models/formatters";
import { bank } from "@/test/bank";
import { beside, choose, enter, open, openNewestRequest, press } from "@/test/open";

test("an account without an MMID gets one", async () => {
  await open("generate-mmid");
  // This account has an MMID already, which is merely shown. The next one has none, so generating
  // is offered for it.
  await choose("Select Account", "4122");
  expect(await screen.findByText("9411234")).toBeVisible();
  await choose("Select Account", "4121");
  await press("Generate MMID");
  await press("Yes");
  await press("Confirm");
  expect(await beside("MMID")).toMatch(/^\d{7}$/);
});

test("an account can be transferred to a branch in another city, but not to its current branch", async () => {
  await open("transfer-casa");
  await choose("Select Account", "4121");
  await choose("City", "Pune");
  // The branches follow from the city and arrive later. Without waiting, Next could be pressed
  // before a branch in Pune is selected.
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Branch" })).toHaveDisplayValue(/Pune/));
  await press("Next");
  expect(await screen.findByText("Please select a valid branch")).toBeVisible(); // the account already belongs to this branch
  await choose("City", "Mumbai");
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Branch" })).toHaveDisplayValue(/Mumbai/));
  bank.fail("GET locations/branches"); // the names of the branches aren't essential
  await press("Next");
  await press("Confirm");
  expect(await screen.findByText("Account transfer will be effected after EOD Completion.")).toBeVisible();
  expect(await beside("Status")).toBe("Under Progress");
  // The list has exactly one entry, which also proves that the refused attempt with the current
  // branch sent nothing.
  expect(bank.sent("POST cz/v1/transferSA")).toEqual([
    { accountId: expect.objectContaining({ value: "100100004121" }), branchCode: expect.any(String) },
  ]);
});

test("only a sole owner can transfer an account online, and an approver sees its current branch", async () => {
  await open("transfer-casa", { as: "careful" });
  const box = await screen.findByRole("combobox", { name: "Select Account" });
  // The note appears only after the accounts have been read, so it can't be expected as soon as
  // the box is there.
  await waitFor(() => expect(box).toHaveAccessibleDescription(/Sole Owner Accounts are permitted/));
  // Removes the first customer's screen; otherwise the queries below could find the fields of two
  // screens.
  cleanup();
  await open("transfer-casa", { as: "maker" });
  await choose("Select Account", "Operations");
  await choose("City", "Mumbai");
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Branch" })).toBeEnabled());
  await choose("Branch", ".");
  await press("Next");
  await press("Confirm");
  // Waits until the transfer has been submitted, since it must be the newest request when that is
  // opened next.
  await screen.findByRole("button", { name: "Go To Dashboard" });
  await openNewestRequest();
  expect(await screen.findByText(/^1003/)).toBeVisible();
  expect(screen.getByText("Current")).toBeVisible();
});

test("a historical statement is downloaded for at most two years", async () => {
  await open("historical-statement");
  // The account is selected without the test's doing, so the test only waits for it.
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Select Account" })).toHaveDisplayValue(/4121/));
  await choose("Output Format", "CSV");
  // A fixed start with today as the end gives a range of more than two years, for which a message
  // appears instead of a download.
  await enter("From Date", "01 Jan 2021");
  await enter("To Date", formatDate(getDate()));
  await press("Download As");
  expect(await screen.findByText("Please select date range not exceeding 2 years")).toBeVisible();
  // Both dates are now the same day, which is well within the limit.
  await enter("From Date", formatDate(getDate()));
  await press("Download As");
  // The download starts some time after the button is pressed, so the latest call is checked
  // repeatedly. The slash in the media type may be encoded or plain.
  await waitFor(() =>
    expect(bank.calls.at(-1)!.address).toMatch(
      /searchBy=LNT.*transactionType=A&noOfTransactions=111111&media=text(%2F|\/)csv&mediaFormat=csv$/,
    ),
  );
});

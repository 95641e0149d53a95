/*
 * Runs the status inquiry against the test bank, from the entry of criteria to the rows in the
 * list. Besides the three types of search, the tests cover results that outlive a visit to another
 * screen, a failed search, and the check after a lost response.
 */
import { accounts } from "@sandbox/data/accounts";
import { inr } from "@sandbox/data/amounts";
import { screen, within } from "@testing-library/react";
import { expect, test } from "vitest";
import { dayFromToday, getDate } from "@/base-models/dates";
import { formatDate } from "@/base-models/formatters";
import { bank, loseAnswer } from "@/test/bank";
import { choose, enter, open, pick, press, rowOf } from "@/test/open";

test("a range of up to ten cheques is listed with their status", async () => {
  await open("cheque-status-inquiry");
  await choose("Select Account", "4121");
  await pick("Range");
  await enter("From", "412105");
  await enter("To", "412115");
  await press("Search");
  // From 412105 to 412115 are 11 cheques, as both ends count, which is one more than allowed.
  expect(screen.getByText("Range of cheque numbers should be less than or equal to 10.")).toBeVisible();

  await enter("To", "412107");
  await press("Search");
  // The pattern matches the cheque numbers, which leaves out the header row.
  const rows = await screen.findAllByRole("row", { name: /4121/ });
  // Cell 1 is the status, after the cheque number in cell 0. The three rows are 412105 to 412107.
  expect(rows.map((row) => within(row).getAllByRole("cell")[1]!.textContent)).toEqual(["Used", "Used", "Not Used"]);
});

test("the results are still there when the user returns, even if the account's balance has changed", async () => {
  const dashboard = await open("cheque-status-inquiry");
  await choose("Select Account", "4121");
  await enter("Cheque Book Number", "412107");
  await press("Search");
  await rowOf(/412107 Not Used/);
  // Changes the bank's own record, so that the account differs from the one chosen for the search
  // once it's read again.
  accounts.find(({ id }) => id.value === "100100004121")!.availableBalance = inr(77);
  await dashboard.loadComponent("cheque-book-request");
  dashboard.hideDetails();
  // Waits until the new balance is shown. Without this, the last check could pass before the
  // accounts are updated.
  await screen.findAllByText(/77\.00/);
  expect(await rowOf(/412107 Not Used/)).toBeVisible();
});

test("unused cheques are found by the date of their cheque book", async () => {
  await open("cheque-status-inquiry");
  await choose("Select Account", "4121");
  await pick("Status");
  await choose("Select Status", "Not Used");
  await enter("From Date", formatDate(dayFromToday(-200)));
  await enter("To Date", formatDate(getDate()));
  await press("Search");
  expect(await rowOf(/412107 Not Used/)).toBeVisible();
});

test("entries for another type of search are ignored", async () => {
  await open("cheque-status-inquiry");
  await choose("Select Account", "4121");
  await pick("Range");
  // This number stays in the criteria after the switch to a single cheque, although its field is
  // hidden.
  await enter("To", "412115");
  await pick("Number");
  await enter("Cheque Book Number", "999999");
  await press("Search");
  expect(await screen.findByText("No record found.")).toBeVisible();
  // A single cheque is sent as a range from 999999 to 999999. The earlier 412115 must not appear
  // as its end.
  expect(bank.calls.at(-1)!.address).toContain("startChequeNo=999999&endChequeNo=999999");
});

test("if the response to stopping a cheque is lost, the customer can check whether it was stopped", async () => {
  await open("cheque-stop-unblock");
  await choose("Select Account Number", "4121");
  await enter("Cheque Number", "412110");
  await enter("Specify Reason", "Lost");
  await press("Review");
  // Has to come before Proceed, which sends the request whose answer gets lost.
  loseAnswer("PATCH accounts/demandDeposit/100100004121/issuedCheques");
  await press("Proceed");
  await press("Check Now");
  // The cheque is stopped although its answer never arrived, so the list tells the customer what
  // really happened.
  expect(await rowOf(/412110 Stopped/)).toBeVisible();
});

test("a search that failed can be repeated", async () => {
  await open("cheque-status-inquiry");
  await choose("Select Account", "4121");
  await enter("Cheque Book Number", "412107");
  bank.fail("GET accounts/demandDeposit/100100004121/issuedCheques");
  await press("Search");
  await screen.findByText("We couldn't load this.");
  // The same criteria are sent again without any new entry, and this time the bank answers.
  await press("Search");
  expect(await rowOf(/412107 Not Used/)).toBeVisible();
});

/*
 * Checks the audit log on two levels. The first tests pass fixed dates to `boundsOf` and compare
 * the digits; the others open the screen for a given user, work it through its labels and buttons,
 * and look at what is displayed. `bank.calls` shows which requests were sent, which also lets a
 * test prove that one was not. The screen tests rely on the test bank's data, such as customers
 * 000412 and 000900.
 */
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { getDate } from "@/base-models/dates";
import { formatDate } from "@/base-models/formatters";
import { bank, send } from "@/test/bank";
import { choose, enter, open, pick, press, tick } from "@/test/open";
import { boundsOf } from "./bounds";

const none = { fromDate: "", fromTime: "", toDate: "", toTime: "" };

// The dates are chosen to cross boundaries: the day before 1 March 2024 is 29 February, and "l3d"
// on 2 January counts that day and the two before it, back to 31 December.
test.each([
  ["today", "2024-03-05", "20240305", "20240305"],
  ["yesterday", "2024-03-01", "20240229", "20240229"],
  ["l3d", "2024-01-02", "20231231", "20240102"],
] as const)("%s covers whole days: on %s", (period, today, from, to) => {
  // Passing `today` keeps the result independent of the clock.
  expect(boundsOf(period, none, today)).toEqual({ fromDateTime: `${from}000000`, toDateTime: `${to}235959` });
});

test("a custom range is sent as it was entered, or as whole days if it has no times", () => {
  const days = { ...none, fromDate: "2024-03-05", toDate: "2024-03-06" };
  // "9:15" loses its colon and is padded to "0915". The end gets 59 seconds, so the whole minute
  // of 17:30 is included.
  expect(boundsOf("dr", { ...days, fromTime: "9:15", toTime: "17:30" })).toEqual({
    fromDateTime: "20240305091500",
    toDateTime: "20240306173059",
  });
  expect(boundsOf("dr", days)).toEqual({ fromDateTime: "20240305000000", toDateTime: "20240306235959" });
});

test("an entry can be found among thousands, which are loaded page by page", async () => {
  await open("audit-log", { as: "adminmaker" });
  await pick("Date Range");
  // `setDate` accepts zero and negative days and rolls back into earlier months, so 300 days need
  // no further arithmetic.
  const daysAgo = (days: number) => {
    const day = getDate();
    day.setDate(day.getDate() - days);
    return formatDate(day);
  };
  await enter("From", daysAgo(300));
  await enter("To", daysAgo(1));
  await tick("Deleted");
  await press("Search");
  // Matches a total from 1,000 to 9,999, so this fails if the bank's data gives fewer entries.
  await screen.findByText(/ of \d,\d{3}$/);
  // The last button with only digits for a name leads to the last page, whose last row should be
  // from the first day of the range.
  await userEvent.click(screen.getAllByRole("button", { name: /^\d+$/ }).at(-1)!);
  await waitFor(() => expect(screen.getAllByRole("row").at(-1)).toHaveTextContent(daysAgo(300)));
  await enter("Reference Number", "9000000000000003");
  // Nothing has been submitted yet: editing a field alone must take the old table away.
  expect(screen.queryByRole("table"), "the results of the previous search").toBeNull();
  await press("Search");
  // One row is the header, the other the entry.
  await waitFor(() => expect(screen.getAllByRole("row")).toHaveLength(2));
});

test("a search can contain several activities, also with commas in their names, and can be repeated after it has failed", async () => {
  await open("audit-log", { as: "adminmaker" });
  await choose("Activity", "^Claim Money");
  await choose("Activity", "^Interest Certificate, Loans");
  bank.fail("GET auditLogs");
  await press("Search");
  await press("Try again");
  expect(await screen.findByText("No data to display.")).toBeVisible();
  // Each activity must be a parameter of its own, because a comma can be part of a name. The dots
  // in the pattern accept a space or a plus sign, as `decodeURIComponent` leaves plus signs alone.
  await waitFor(() =>
    expect(bank.calls.map(({ address }) => decodeURIComponent(address))).toContainEqual(
      expect.stringMatching(/^GET auditLogs.*activity=Claim.Money&activity=Interest.Certificate,.Loans/),
    ),
  );
});

test("a search uses the customer ID that was typed, or says that there is no such customer", async () => {
  await open("audit-log", { as: "adminmaker" });
  // "Fetch" is not pressed here, so the search itself has to look up the number.
  await enter("Customer ID", "999999");
  await press("Search");
  expect(await screen.findByText(/information you have provided is incorrect/)).toBeVisible();
  expect(bank.calls.some(({ address }) => address.startsWith("GET auditLogs"))).toBe(false);
  await enter("Customer ID", "000900");
  expect(screen.queryByText(/information you have provided is incorrect/), "the message about the previous number").toBeNull();
  await press("Search");
  await screen.findByRole("table");
  expect(bank.calls.map(({ address }) => address)).toContainEqual(expect.stringMatching(/^GET auditLogs.*partyId=000900/));
});

test("Clear removes the results and the user of the previous customer", async () => {
  await open("audit-log", { as: "adminmaker" });
  await enter("Customer ID", "000412");
  await press("Fetch");
  await enter("User ID", "ret");
  await press("Search User");
  // The button that opens the dialog and the one inside it share a name; the last one is the
  // dialog's.
  await userEvent.click(screen.getAllByRole("button", { name: "Search User" }).at(-1)!);
  await press("retail");
  await press("Search");
  await screen.findByRole("table");
  await press("Clear");
  expect(screen.queryByRole("table")).toBeNull();
  expect(screen.getByRole("textbox", { name: "User ID" })).toHaveValue("");
  await press("Search User");
  // The dialog is opened afresh, so the user found for customer 000412 must be gone.
  expect(screen.queryByRole("button", { name: "retail" })).toBeNull();
});

test("a company's administrator finds a user by name, and sees the user's actions without passwords", async () => {
  // Creates an entry whose request contains a password, for the last check to find masked.
  await send("maker", "PUT me/credentials", { oldPassword: "Sandbox@1", changedPassword: "x" });

  await open("audit-log", { as: "corpadmin" });
  await press("Search User");
  await userEvent.click(screen.getAllByRole("button", { name: "Search User" }).at(-1)!);
  expect(
    bank.calls.some(({ address }) => address.startsWith("GET users?")),
    "no search without a part of the ID",
  ).toBe(false);
  await press("Close Dialog");
  await enter("User ID", "mak");
  await press("Search User");
  // The space at the end must not keep the user from being found.
  await enter("First Name", "Meera ");
  await userEvent.click(screen.getAllByRole("button", { name: "Search User" }).at(-1)!);
  await press("maker");
  await tick("Edited");
  await press("Search");
  await userEvent.click((await screen.findAllByRole("button", { name: /^Details of/ }))[0]!);
  expect(await screen.findByText("PUT v1/me/credentials")).toBeVisible();
  expect(screen.getByText(/"oldPassword":"•••"/)).toBeVisible();
});

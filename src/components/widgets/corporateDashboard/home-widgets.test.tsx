/*
 * Tests the widgets for reports, limits, requests, payments and messages against the sandbox bank.
 * `tell` changes what the bank answers, either by returning a new body or by building on the usual
 * one, and must come before the widget is opened. Where the answer holds an array that the test
 * keeps, changing the array later changes the next answer too. Tests that expect something to be
 * absent first wait for other content, since an unfinished page would pass as well.
 */
import { transactions } from "@sandbox/server/approval";
import { moveOn } from "@sandbox/server/clock";
import { findOrRefuse } from "@sandbox/server/records";
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { bank, send, tell } from "@/test/bank";
import { choose, enter, open, press } from "@/test/open";

test("reports are shown by name instead of code, and a finished one can be downloaded", async () => {
  // Keeps the click on the download link from navigating, and records it.
  const saved = vi.spyOn(HTMLAnchorElement.prototype, "click").mockImplementation(() => {});
  // Adds a copy of the first report with another code to the usual answer, so that known and
  // unknown codes stand in one list.
  tell("GET reports/reportProcessHistory?", ({ listResponseDTO: all }: { listResponseDTO: object[] }) => ({
    listResponseDTO: [...all, { ...all[0], description: "Z9" }],
  }));
  await open("reports", { as: "maker" });
  expect(await screen.findByText("Daily Balance Position Report")).toBeVisible();
  expect(screen.getByText("Z9"), "a report that the app has no name for is shown by its code").toBeVisible();
  await userEvent.click(screen.getAllByRole("button", { name: "Download" })[0]!);
  await vi.waitFor(() => expect(saved).toHaveBeenCalled());
  await press("View All");
  expect(await screen.findByRole("heading", { name: "My Reports" })).toBeVisible();
});

test("limits are shown for one transaction at a time", async () => {
  await open("limits-widget", { as: "maker", params: { type: "PARTY" } });
  expect(await screen.findByRole("heading", { name: "Corporate Limits" })).toBeVisible();
  expect(await screen.findAllByText(/ of .* used/)).toHaveLength(2); // daily and monthly limits
  // The corporate limits come from the `PARTY` parameter, and the usage of the daily limit is
  // requested once.
  expect(bank.sent("GET financialLimitUtilization?entityType=PARTY&limitType=PER#DAILY")).toHaveLength(1);
  await choose("Please select", "Domestic Transfer- RTGS");
  expect(await screen.findByText(/no limits are assigned/)).toBeVisible();
  // Can't be cleared: the text about missing limits is about one transaction
  expect(screen.getByRole("combobox", { name: "Please select" })).toBeRequired();
  await choose("Please select", "International Payout");
  await press("View All");
  expect(await screen.findByRole("heading", { name: /International/ })).toBeVisible();
  // The page behind "View All" opens with the widget's transaction and type of limit, not with its
  // own defaults.
  expect(screen.getByRole("radio", { name: "Corporate Limits" })).toBeChecked();
});

test("the last of several daily limits applies, and limits for new beneficiaries don't count as limits of a transaction", async () => {
  // Builds a daily limit that differs only in its amount, so that the text on the screen tells
  // which one was applied.
  const daily = (amount: number) => ({ limitType: "PER", periodicity: "DAILY", maxAmount: { amount, currency: "INR" }, maxCount: 5 });
  const linkage = (value: string, limits: object[]) => ({ target: { value, type: { id: "TASK" } }, effectiveDate: "2020-01-01", limits });
  // The first transaction has daily limits of 100 and then 200, and the screen must show 200. The
  // second has just a limit of type `DUR`, which must leave it without limits.
  const targetLimitLinkages = [linkage("PC_F_INTRNL", [daily(100), daily(200)]), linkage("PC_F_ID", [{ limitType: "DUR" }])];
  const single = { accessPointGroupType: "SINGLE", accessPointValue: "APINTERNET", currency: "INR", targetLimitLinkages };
  tell("GET me/assignedLimitPackage", () => ({ limitPackageDTOList: [single] }));
  await open("limits-widget", { as: "maker" });
  expect(await screen.findByText("₹ 0.00 of ₹ 200.00 used")).toBeVisible();
  await choose("Please select", "International Draft");
  expect(await screen.findByText(/no limits are assigned/)).toBeVisible();
});

test("the snapshot counts all requests by status, including those that were sent back", async () => {
  const counts = { approved: 3, initiated: 4, rejected: 1 };
  const told = [
    { transactionType: "PAYMENTS", ...counts, modificationRequested: 2 },
    { transactionType: "BULK_FILE", ...counts },
  ];
  // The second entry has no `modificationRequested`, which must count as 0.
  tell("GET transactions/count", () => ({ countDTOList: told }));
  await open("work-snapshot", { as: "maker" });
  const parts = (await screen.findAllByRole("listitem")).map(({ textContent }) => textContent);
  // The sums over both types: 3 + 3 processed, 4 + 4 in progress, 2 + 0 sent back and 1 + 1
  // rejected.
  expect(parts).toEqual(["Processed6", "In Progress8", "Modification Requested2", "Rejected2"]);
});

test('a new period applies only after the user has pressed "Search"', async () => {
  await open("work-box-maker", { as: "maker" });
  const today = await screen.findByRole("button", { name: /As on/ });
  // Kept to show that filling in both dates leaves the text of the button alone until the search.
  const before = today.textContent;
  await userEvent.click(today);
  await enter("From Date", "01 Jan 2020");
  await enter("To Date", "31 Jan 2020");
  expect(today.textContent).toBe(before);
  await press("Search");
  expect(await screen.findByText("Transactions Not Initiated")).toBeVisible();
  expect(today).toHaveTextContent("Since 01 Jan 2020 · As on 31 Jan 2020");
});

test("makers see a link to the requests that they have decided on only if there are any", async () => {
  // The bank answers with this same array, so the `push` further down takes effect when the widget
  // is opened again.
  const countDTOList: object[] = [{ transactionType: "PAYMENTS" }];
  tell("GET transactions/count?countFor=approved", () => ({ countDTOList }));
  await open("work-box-maker", { as: "maker" });
  // Waits for the counts to appear; before that, a missing button would prove nothing.
  await screen.findAllByText(/^Successful/);
  expect(screen.queryByRole("button", { name: "My Approved List" })).toBeNull();
  countDTOList.push({ transactionType: "BULK_FILE", rejected: 1 });
  await open("work-box-maker", { as: "maker" });
  await press("My Approved List");
  expect(await screen.findByRole("heading", { name: "My Approved List" })).toBeVisible();
});

test("makers who have decided on a request see the link to it even after a month", async () => {
  const [request] = (await send("director", "GET transactions?view=approval")).body.transactionDTOs;
  // Writes the maker into the sandbox's own record as one who has decided on the request.
  findOrRefuse(transactions, request.transactionId, "transactionId").approvalDetails.approvers.push("maker");
  // Moves the sandbox's clock on, so that the decision lies outside a recent period when the
  // widget asks for it.
  moveOn(30);
  await open("work-box-maker", { as: "maker" });
  expect(await screen.findByRole("button", { name: "My Approved List" })).toBeVisible();
});

test("if makers have the same name, the latest payments also show their user IDs", async () => {
  // Gives all creators one name but leaves their user IDs alone, which are then what tells them
  // apart.
  tell("GET transactions?view=all", ({ transactionDTOs }: { transactionDTOs: object[] }) => ({
    transactionDTOs: transactionDTOs.map((payment) => ({ ...payment, createdByDetails: { firstName: "Sunil", lastName: "Rao" } })),
  }));
  await open("recent-payments", { as: "approver" });
  expect((await screen.findAllByText("Sunil Rao (clerk)"))[0]).toBeVisible();
  expect(screen.getAllByText("Sunil Rao (maker)")[0]).toBeVisible();
});

test("an approver can open the pending approvals even if their own requests can't be read", async () => {
  bank.fail("GET transactions/count"); // only the first of several such requests fails
  // Opened after the failure is set up, so that a request made on opening is the one that fails.
  await open("work-box-maker", { as: "approver" });
  await press("Pending Approvals");
  expect(await screen.findByRole("heading", { name: "Pending Approvals" })).toBeVisible();
});

test("a maker who can also approve sees a link to the pending approvals as long as there are any", async () => {
  // Only payments have requests waiting, so the 3 in the link is their count; the type without a
  // count adds nothing.
  const countDTOList = [{ transactionType: "PAYMENTS", pendingApproval: 3 }, { transactionType: "BULK_FILE" }];
  tell("GET transactions/count?countFor=approval", () => ({ countDTOList }));
  await open("work-box-maker", { as: "maker" });
  await press("Pending for Approvals (3)");
  expect(await screen.findByRole("heading", { name: "Pending Approvals" })).toBeVisible();
  // Removes the payments from the array that the bank answers with, so that going back finds
  // nothing left to approve.
  countDTOList.shift();
  await press("Back");
  await screen.findAllByText(/^Successful/);
  // The link may still be there when the page returns, and goes once the new counts have arrived.
  await waitFor(() => expect(screen.queryByRole("button", { name: /^Pending/ })).toBeNull());
});

test("the widgets for unread messages open the mailbox", async () => {
  await open("notification", { as: "maker" });
  await press("View All");
  expect(await screen.findByRole("heading", { name: "Notifications" })).toBeVisible();
  await open("pending-for-action-mail-box", { as: "director" }); // the director has only notifications
  // The number in the button is the sum over the three kinds: 0 mails, 0 alerts and 2
  // notifications.
  await press(/New Messages in Your Inbox 2 Mails \(0\) · Alerts \(0\) · Notifications \(2\)/);
  // The mailbox opens on mails even though the unread messages are all notifications.
  expect(await screen.findByRole("tab", { name: /Mails/, selected: true })).toBeVisible();
});

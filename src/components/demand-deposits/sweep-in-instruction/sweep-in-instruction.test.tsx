/*
 * Drives the sweep-in screen as a user would, against the sandbox bank. Most tests choose an
 * account, press Add, tick providers, then press Review and Proceed, and read the outcome from the
 * page. `as` selects the sandbox user, which decides the accounts on offer and whether links need
 * approval. `bank.calls` shows which requests were sent, and `tell` replaces one of the bank's
 * answers.
 */
import { identifier } from "@sandbox/data/parties";
import { transactions } from "@sandbox/server/approval";
import { screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank, tell } from "@/test/bank";
import { choose, open, openNewestRequest, pick, press, rowOf } from "@/test/open";

/**
 * Looks for the checkbox inside the one row, because every row that can be ticked has its own.
 */
const tickRow = async (row: RegExp) => userEvent.click(within(await rowOf(row)).getByRole("checkbox"));

test("another account can be linked, and the outcome of the link is shown", async () => {
  await open("sweep-in-instruction");
  await choose("Select Account", "4121");
  await screen.findByText(/No linked accounts to display/);
  await press("Add");
  // Nothing is ticked yet, so `saveInstructions` only shows the message. The table stays open, and
  // the test goes on from there.
  await press("Review");
  expect(await screen.findByText("Please select at least one account for linking.")).toBeVisible();

  await tickRow(/4122/);
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Sweep-in Request Submitted successfully.")).toBeVisible();
  expect(screen.getAllByText("Host Reference Number")).toHaveLength(1);
  expect(screen.getByText("Click the status link to view the status of each Sweep-in request.")).toBeVisible();
  await press("Click Here");
  // The row stands for one `SweepInStatus`: provider, holder, outcome and, as nothing failed, NA
  // for the reason.
  expect(await rowOf(/4122 Asha Verma Completed NA/)).toBeVisible();
});

test("if the bank refuses one of several links, the customer reads which one and why", async () => {
  await open("sweep-in-instruction", { as: "saver" });
  await choose("Select Account", "8152");
  await press("Add");
  await tickRow(/8153/); // in another currency
  await tickRow(/8154/);
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Failed: 1, Completed: 1")).toBeVisible();
  // The matches come in page order: the beneficiary 8152, the accepted 8154, then the refused 8153
  // with its status and reason, although 8153 was ticked first.
  const texts = screen.getAllByText(/^(xxxxxxxx815.|Failed|These accounts .*)$/).map(({ textContent }) => textContent);
  expect(texts).toEqual(["xxxxxxxx8152", "xxxxxxxx8154", "xxxxxxxx8153", "Failed", "These accounts are in different currencies."]);
});

test("a linked deposit can be removed after a question", async () => {
  await open("sweep-in-instruction");
  await choose("Select Account", "4121");
  await pick("Fixed Deposit");
  await press("Delink");
  await press("Yes");
  expect(await screen.findByText("Provider Account Number")).toBeVisible();
  // The address ends in the number of the link, 700412, and not in that of the deposit.
  // `deleteAccount` looks it up in the instructions that were read with the providers.
  expect(bank.calls.map(({ address }) => address)).toContain("DELETE accounts/demandDeposit/100100004121/sweepInInstructions/700412");
});

test("closed deposits can't be linked, but existing links to them are listed and can be removed", async () => {
  const link = { providerAccountId: identifier("100430008217"), instructionNumber: "821700" };
  // Replaces the bank's list of links, so that deposit 8217 counts as linked to account 8151.
  tell("GET accounts/demandDeposit/100400008151/sweepInInstructions", () => ({ sweepInInstructions: [link] }));
  await open("sweep-in-instruction", { as: "saver" });
  await choose("Select Account", "8151");
  await pick("Fixed Deposit");
  await rowOf(/8217.*Delink/);
  await press("Add");
  // Waiting for 8216 proves that the table of open deposits is there. Without this, the check
  // below would also pass on a page that is still loading.
  expect(await rowOf(/8216/)).toBeVisible();
  expect(screen.queryByRole("row", { name: /8218/ })).toBeNull();
});

test("a maker sees which links await approval", async () => {
  await open("sweep-in-instruction", { as: "maker" });
  await choose("Select Account", "9001");
  await press("Add");
  await tickRow(/9002/);
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
  expect(screen.getByText("xxxxxxxx9002")).toBeVisible();
  await press("Click Here");
  // For a maker the status is Initiated, where the first test finds Completed: the sandbox answers
  // 202 instead of 200 while approval is outstanding.
  expect(await rowOf(/9002 Sample Textiles Ltd Initiated/)).toBeVisible();
});

test("a maker sees at once which links were refused", async () => {
  await open("sweep-in-instruction", { as: "maker" });
  await choose("Select Account", "9001");
  await press("Add");
  await tickRow(/9002/);
  await tickRow(/9003/);
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Sweep-in Request initiated successfully. Some Request seem to have failed.")).toBeVisible();
  expect(screen.getByText("Initiated: 1, Failed: 1")).toBeVisible();
  expect(screen.getByText("Partly Accepted"), "an error instead would make the maker request all links again").toBeVisible();
});

test("if a maker edits a link that was sent back, the new request replaces it", async () => {
  // Sends the ticked links and returns the request that results. The sandbox puts the newest
  // transaction first, so the wait for the confirmation must come before `transactions[0]` is
  // read.
  const ask = async () => {
    await press("Review");
    await press("Proceed");
    await screen.findByText("Pending for Approval");
    return transactions[0]!;
  };
  await open("sweep-in-instruction", { as: "maker" });
  await choose("Select Account", "9001");
  await press("Add");
  await tickRow(/9002/);
  const earlier = await ask();
  await openNewestRequest();
  await press("Request Modification");
  await screen.findByText("Sent Back for Modification.");
  await openNewestRequest("maker");
  await press("Edit");
  // The form keeps only the numbers of the ticked accounts. The box is checked once the providers
  // have been read again and `chosen` finds 9002 among them, hence the wait.
  await waitFor(async () => expect(within(await rowOf(/9002/)).getByRole("checkbox")).toBeChecked());
  // Opening the request for editing replaces nothing yet; only sending it again does.
  expect(earlier.replacedBy).toBeUndefined();
  // The order matters: `ask()` has finished before `earlier.replacedBy` is read, so the property
  // is already set by then.
  expect((await ask()).transactionId).toBe(earlier.replacedBy);
});

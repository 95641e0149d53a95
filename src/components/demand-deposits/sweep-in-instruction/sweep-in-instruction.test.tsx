import { identifier } from "@sandbox/data/parties";
import { transactions } from "@sandbox/server/approval";
import { screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank, tell } from "@/test/bank";
import { choose, open, openNewestRequest, pick, press, rowOf } from "@/test/open";

const tickRow = async (row: RegExp) => userEvent.click(within(await rowOf(row)).getByRole("checkbox"));

test("accounts are linked at once, and each tells what became of it", async () => {
  await open("sweep-in-instruction");
  await choose("Select Account", "4121");
  await screen.findByText(/No linked accounts to display/);
  await press("Add");
  await press("Review");
  expect(await screen.findByText("Please select at least one account for linking.")).toBeVisible();

  await tickRow(/4122/);
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Sweep-in Request Submitted successfully.")).toBeVisible();
  expect(screen.getAllByText("Host Reference Number")).toHaveLength(1);
  expect(screen.getByText("Click the status link to view the status of each Sweep-in request.")).toBeVisible();
  await press("Click Here");
  expect(await rowOf(/4122 Asha Verma Completed NA/)).toBeVisible();
});

test("a link that the bank refuses is told from the others, with its reason", async () => {
  await open("sweep-in-instruction", { as: "saver" });
  await choose("Select Account", "8152");
  await press("Add");
  await tickRow(/8153/); // in dollars
  await tickRow(/8154/);
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Failed: 1, Completed: 1")).toBeVisible();
  const texts = screen.getAllByText(/^(xxxxxxxx815.|Failed|These accounts .*)$/).map(({ textContent }) => textContent);
  expect(texts).toEqual(["xxxxxxxx8152", "xxxxxxxx8154", "xxxxxxxx8153", "Failed", "These accounts are in different currencies."]);
});

test("a linked deposit is delinked after a question", async () => {
  await open("sweep-in-instruction");
  await choose("Select Account", "4121");
  await pick("Fixed Deposit");
  await press("Delink");
  await press("Yes");
  expect(await screen.findByText("Provider Account Number")).toBeVisible();
  expect(bank.calls.map(({ address }) => address)).toContain("DELETE accounts/demandDeposit/100100004121/sweepInInstructions/700412");
});

test("deposits that have ended aren't offered, but the links that a bank has left them can go", async () => {
  const link = { providerAccountId: identifier("100430008217"), instructionNumber: "821700" };
  tell("GET accounts/demandDeposit/100400008151/sweepInInstructions", () => ({ sweepInInstructions: [link] }));
  await open("sweep-in-instruction", { as: "saver" });
  await choose("Select Account", "8151");
  await pick("Fixed Deposit");
  await rowOf(/8217.*Delink/);
  await press("Add");
  expect(await rowOf(/8216/)).toBeVisible();
  expect(screen.queryByRole("row", { name: /8218/ })).toBeNull();
});

test("whoever needs an approver is told which links wait", async () => {
  await open("sweep-in-instruction", { as: "maker" });
  await choose("Select Account", "9001");
  await press("Add");
  await tickRow(/9002/);
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
  expect(screen.getByText("xxxxxxxx9002")).toBeVisible();
  await press("Click Here");
  expect(await rowOf(/9002 Sample Textiles Ltd Initiated/)).toBeVisible();
});

test("whoever needs an approver is told at once which links are refused", async () => {
  await open("sweep-in-instruction", { as: "maker" });
  await choose("Select Account", "9001");
  await press("Add");
  await tickRow(/9002/);
  await tickRow(/9003/);
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Sweep-in Request initiated successfully. Some Request seem to have failed.")).toBeVisible();
  expect(screen.getByText("Initiated: 1, Failed: 1")).toBeVisible();
  expect(screen.getByText("Partly Accepted"), "who reads of an error asks for all again").toBeVisible();
});

test("a link that was sent back can't be asked for again once another has taken its place", async () => {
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
  await waitFor(async () => expect(within(await rowOf(/9002/)).getByRole("checkbox")).toBeChecked());
  expect(earlier.replacedBy).toBeUndefined();
  expect((await ask()).transactionId).toBe(earlier.replacedBy);
});

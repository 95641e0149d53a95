/*
 * Drives the consent screen as a user would, against a test bank, and checks what is finally sent
 * to it. The cases cover edits kept across tabs, the warning about other applications' changes,
 * accounts that have disappeared, grants without accounts, and users without applications.
 */
import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import type { Account } from "@/records/accounts";
import { bank, tell } from "@/test/bank";
import { open, openTab, pick, press } from "@/test/open";

test("the user can give an application access to another account", async () => {
  await open("third-party-consents");
  const [savings] = await screen.findAllByRole("checkbox", { name: /4122/ });
  await userEvent.click(savings!);
  // The second tab is the application that was changed, so the test ends up back on the form it
  // started with.
  for (const other of ["Tax Helper", "Piggy Budget"]) await openTab(other); // viewing another application keeps the change
  for (const deposit of [/4131/, /4141/]) expect(screen.getByRole("checkbox", { name: deposit })).toBeVisible();
  await press("Review");
  await screen.findByRole("button", { name: "Proceed" }); // the form also shows the accounts, so wait for the review
  expect(screen.getByText(/^x+4122/)).toBeVisible(); // the new account, next to the current one
  expect(screen.getByText(/^x+4121 - Household$/)).toBeVisible();
  await press("Proceed");
  expect(await screen.findByText("Third party consents initiated successfully.")).toBeVisible();
  // A single request is expected, because viewing Tax Helper changed nothing there. The accounts
  // hold the earlier one, 4121, followed by the added 4122.
  expect(bank.sent("PUT me/thirdPartyConsents")).toEqual([
    { accessPointId: "BUDGET", granted: true, allTransactions: false, accounts: ["100100004121", "A4122"] },
  ]);
});

test("a question warns before the review that changes for another application won't be sent", async () => {
  await open("third-party-consents");
  // No tab is opened first: the screen starts with the first consent, here Piggy Budget.
  await pick("Revoked");
  await openTab("Tax Helper");
  await pick("Granted");
  await press("Review");
  expect(await screen.findByText(/^Your changes to Piggy Budget .*will be lost/)).toBeVisible();
  // Declining ends the review step before another screen is loaded, so the choice for Tax Helper
  // must still be there.
  await press("No");
  expect(screen.getByRole("radio", { name: "Granted" })).toBeChecked();
  await press("Review");
  await press("Yes");
  expect(await screen.findByRole("button", { name: "Proceed" })).toBeVisible();
});

test("a consent can be revoked even if one of its accounts no longer belongs to the user", async () => {
  // The answer has to be changed before the screen opens, since the accounts are read on opening.
  tell<{ accounts: Account[] }>("GET accounts/demandDeposit", ({ accounts }) => ({
    accounts: accounts.filter(({ id }) => id.value !== "100100004121"),
  }));
  await open("third-party-consents");
  await pick("Revoked");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Third party consents initiated successfully.")).toBeVisible();
  // The consent still names account 4121 at the bank, but the view model drops it while loading,
  // so the list sent is empty.
  expect(bank.sent("PUT me/thirdPartyConsents")).toEqual([
    { accessPointId: "BUDGET", granted: false, allTransactions: false, accounts: [] },
  ]);
});

test("an application can be granted access without any account", async () => {
  await open("third-party-consents");
  await openTab("Tax Helper");
  await pick("Granted");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Third party consents initiated successfully.")).toBeVisible();
  // An empty list is a valid choice: the form doesn't demand an account when access is granted.
  expect(bank.sent("PUT me/thirdPartyConsents")).toEqual([{ accessPointId: "TAXES", granted: true, allTransactions: false, accounts: [] }]);
});

test("users without third-party applications see a message", async () => {
  await open("third-party-consents", { as: "maker" });
  expect(await screen.findByText("You don't have any active third party applications to manage.")).toBeVisible();
});

/*
 * Tests the account pages through what a user sees and through the requests that reach the
 * simulated bank. Each test opens a screen by name, acts on its labelled controls and then checks
 * headings, regions or the recorded calls. Responses can be held back or replaced to produce late
 * or sparse data.
 */
import { screen, waitFor, within } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank, tell } from "@/test/bank";
import { choose, enter, open, press } from "@/test/open";

/**
 * Returns the text of the node right after the label, so label and value have to be adjacent
 * siblings. A missing region or label, or a label that occurs twice in the region, throws, while a
 * label with nothing after it gives undefined.
 */
const fact = (section: string, label: string) =>
  within(screen.getByRole("region", { name: section })).getByText(label).nextSibling?.textContent;

test("the page of an account shows the account that was chosen last, and ignores a late response for another one", async () => {
  await open("demand-deposit-details", { params: { id: { value: "100100004121" } } });
  await screen.findByRole("heading", { name: /Household/ });
  expect(fact("Basic Details", "Mode of Operation")).toBe("Single");
  expect(fact("Basic Details", "Branch")).toBe("1001-Pune Main Branch\n12 Station Road, Pune, India");
  expect(fact("Monthly Balance Details", "Monthly Balance Required")).toBe("₹ 10,000.00");

  // Keeps the answer for A4122 outstanding while the user goes back to the first account, so that
  // it arrives after the choice has changed.
  const release = bank.hold("GET accounts/demandDeposit/A4122");
  await choose("Select Account", "4122");
  // The model clears the old details as soon as another account is chosen, so the old heading has
  // to vanish even though no new answer has come.
  expect(screen.queryByText("Household")).toBeNull();
  await choose("Select Account", "4121");
  // Lets the late answer in. The chosen account is now 100100004121, so its heading has to appear.
  release();
  expect(await screen.findByRole("heading", { name: /Household/ })).toBeVisible();
});

test("a nickname can be changed and deleted, and an invalid one is refused", async () => {
  await open("demand-deposit-details");
  await press("Edit Nickname");
  await enter("Enter Nickname", "Home & garden");
  await press("Save Nickname");
  expect(await screen.findByText("Please enter valid Nickname")).toBeVisible();
  await enter("Enter Nickname", "Garden");
  await press("Save Nickname");
  await screen.findByRole("heading", { name: /Garden/ });
  // The picker has its own copy of the name on screen, which may change after the heading, hence
  // the wait.
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Select Account" })).toHaveDisplayValue(/Garden/));
  // Expecting exactly one request also proves that the refused “Home & garden” was never sent.
  expect(bank.sent("PUT accounts/100100004121/nickname")).toEqual([{ nickname: "Garden" }]);
  await press("Edit Nickname");
  await press("Delete Nickname");
  // Without a nickname, the heading falls back to the name of the account's product.
  expect(await screen.findByRole("heading", { name: /Savings Account/ })).toBeVisible();
  expect(screen.getByRole("button", { name: "Add Nickname" })).toBeVisible();
});

test("details that the bank leaves out are taken from the list of accounts", async () => {
  // This answer holds only a currency. The customer name below can therefore only come from the
  // list entry, which the model spreads first and then overlays with the answer.
  tell("GET accounts/demandDeposit/", () => ({ demandDepositAccountDTO: { currencyCode: "INR" } }));
  await open("demand-deposit-details", { params: { id: { value: "100100004121" } } });
  await screen.findByRole("heading", { name: /Household/ });
  expect(fact("Basic Details", "Customer Name")).toBe("Asha Verma");
  expect(screen.queryByRole("region", { name: "Nomination Details" })).toBeNull();
  await choose("Select Account", "4122");
  expect(await screen.findByRole("heading", { name: /Salary Account/ })).toBeVisible();
});

test("a service is opened for the account that is shown", async () => {
  await open("demand-deposit-details", { params: { id: { value: "A4122" } } });
  await press("View/Download Account Statement");
  // The id in the address comes from the params that `servicesOf` adds to each service.
  await waitFor(() => expect(bank.calls.at(-1)!.address).toContain("accounts/demandDeposit/A4122/transactions"));
});

test("the mini statement leads to the details of its account", async () => {
  await open("demand-deposit-details", { params: { id: { value: "A4122" } } });
  await press("Mini Statement");
  await press("Account Details");
  expect(await screen.findByRole("region", { name: "Facilities" })).toBeVisible();
  // The id has to survive the way to the mini statement and back, or the picker would not show
  // 4122.
  expect(screen.getByRole("combobox", { name: "Select Account" })).toHaveDisplayValue(/4122/);
});

test("the page with all services reads no account before one is chosen", async () => {
  await open("account-details");
  await screen.findByRole("combobox", { name: "Select Account" });
  // The picker is already on screen here, so its presence alone must not cause a reading. The id
  // is that of the account chosen next.
  expect(bank.sent("GET accounts/demandDeposit/100100004121")).toEqual([]);
  await choose("Select Account", "4121");
  expect(await screen.findByRole("region", { name: "Facilities" })).toBeVisible();
  expect(await screen.findByRole("table", { name: "Last 10 Transactions" })).toBeVisible();
});

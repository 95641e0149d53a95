import { inr } from "@sandbox/data/amounts";
import { cleanup, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { bank } from "@/test/bank";
import { back, beside, choose, enter, open, pick, press, type } from "@/test/open";

/** Asks a bank, the first or another, for the customer's accounts, and gives what it sends back. */
async function agree(at = 0): Promise<object> {
  const left = vi
    .spyOn(location, "assign")
    .mockClear()
    .mockImplementation(() => {});
  await open("aggregate-accounts-list");
  await userEvent.click((await screen.findAllByRole("button", { name: "Register Account" }))[at]!);
  await waitFor(() => expect(left).toHaveBeenCalled());
  return Object.fromEntries(new URL(String(left.mock.calls[0]![0])).searchParams);
}

/** Links the first account of another bank, and opens the payment from it. */
async function payFromLinked(bankAt?: number): Promise<void> {
  const params = await agree(bankAt);
  cleanup();
  await open("aggregate-register-accounts", { params });
  await userEvent.click((await screen.findAllByRole("button", { name: "Link" }))[0]!);
  await screen.findByRole("button", { name: "Delink" });

  cleanup();
  await open("account-aggregation-payment");
}

test("an account at another bank is registered and linked, and pays into one of the own accounts", async () => {
  await payFromLinked();
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Transfer From" }), "there is no other").toHaveValue("xxxxxxx4121"));
  await choose("Select Account", "4122");
  await enter("Amount", "500");
  await press("Transfer");
  await press("Proceed");
  expect(await screen.findByText("Your transaction is successful!")).toBeVisible();
  expect(bank.sent("POST externalBankAccounts/77001004121/transfers")).toMatchObject([
    { bankCode: "NORD", toAccount: "A4122", amount: inr(500) },
  ]);
});

test("an account at another bank also pays somebody else, by the network that is suggested", async () => {
  await payFromLinked();
  await choose("Transfer From", "4121");
  await pick("Another Account");
  await type("Account Number", "330055667788");
  await type("Confirm Account Number", "330055667788");
  await choose("Account Type", "Savings");
  expect(screen.queryByRole("combobox", { name: "Pay Via" }), "which nobody can say before the bank is known").toBeNull();
  await enter("IFSC Code", "NRTH0000101");
  await press("Verify");
  await enter("Amount", "750");
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Pay Via" })).toHaveValue("IMPS (Suggested)"));
  await press("Transfer");
  expect(await beside("Bank Details")).toContain("Northern Bank");
  expect(await beside("Transfer To")).toContain("330055667788");
  await press("Proceed");
  expect(await screen.findByText("Your transaction is successful!")).toBeVisible();
  const [sent] = bank.sent("POST externalBankAccounts/77001004121/transfers");
  expect(sent).toMatchObject({
    network: "IMPS",
    beneficiary: { accountNumber: "330055667788", accountType: "CSA", bankCode: "NRTH0000101" },
  });
  expect(sent).not.toHaveProperty("toAccount");
});

test("money leaves an account at another bank in that account's currency", async () => {
  await payFromLinked(1);
  await choose("Transfer From", "4121"); // in dollars
  await choose("Select Account", "4122"); // in rupees
  await enter("Amount", "20");
  await press("Transfer");
  await press("Proceed");
  expect(await screen.findByText("Your transaction is successful!")).toBeVisible();
  expect(bank.sent("POST externalBankAccounts/88001004121/transfers")).toMatchObject([{ amount: { amount: 20, currency: "USD" } }]);
});

test("an answer that the customer didn't ask for registers nothing", async () => {
  const params = await agree();
  cleanup();
  await open("aggregate-register-accounts", { params: { ...params, state: "another" } });
  expect(await screen.findByText(/doesn't match your request/)).toBeVisible();
  expect(bank.sent("POST accesstokens")).toEqual([]);
});

test("a registration that didn't come through is tried again", async () => {
  const params = await agree();
  cleanup();
  bank.fail("POST accesstokens", 503);
  await open("aggregate-register-accounts", { params });
  await press("Try again");
  expect(await screen.findByText("Your External Bank accounts has been registered successfully.")).toBeVisible();
});

test("another bank that is down takes no other accounts away", async () => {
  const params = await agree();
  cleanup();
  await open("aggregate-register-accounts", { params });
  await screen.findAllByRole("button", { name: "Link" });
  cleanup();
  bank.fail("GET externalBankAccounts", 503);
  await open("external-financial-summary");
  expect(await screen.findByText(/Current and Savings|Savings/)).toBeVisible();
  expect(screen.getByRole("button", { name: "Try again" })).toBeVisible();
});

test("the summary turns to the accounts of a type and back, and the keyboard goes on from its heading", async () => {
  await open("external-financial-summary");
  await press(/^Term Deposits/);
  expect(screen.getByRole("heading", { name: "Term Deposits" })).toHaveFocus();
  await back(); // the first is the page's
  expect(screen.getByRole("heading", { name: "Accounts" })).toHaveFocus();
});

test.each([
  ["retail", 1],
  ["viewer", 0],
])("the page of other banks offers %s a transfer if he may make one", async (as, ways) => {
  await open("link-account-payment", { as });
  expect(screen.queryAllByRole("button", { name: /Transfer Money/ })).toHaveLength(ways);
});

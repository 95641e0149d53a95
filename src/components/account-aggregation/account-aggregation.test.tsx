/*
 * Checks linking accounts at other banks and paying from them, through the screens and against the
 * simulated bank. `agree` plays the customer's trip to the other bank and returns what comes back;
 * `payFromLinked` builds on it to link an account and open the transfer form. The tests then
 * operate the page by its visible labels and compare what was sent. Between two screens `cleanup`
 * removes the first one, so that queries don't find its elements.
 */
import { inr } from "@sandbox/data/amounts";
import { cleanup, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { bank } from "@/test/bank";
import { back, beside, choose, enter, open, pick, press, type } from "@/test/open";

/**
 * Requests access to the customer's accounts at another bank, by its position in the list. Returns the parameters with which that bank
 * sends the customer back.
 */
async function agree(at = 0): Promise<object> {
  // Replaces the navigation, so the test stays on its page and the target address is recorded.
  // `mockClear` drops the calls of earlier tests, as the first recorded call is read below.
  const left = vi
    .spyOn(location, "assign")
    .mockClear()
    .mockImplementation(() => {});
  await open("aggregate-accounts-list");
  // The button exists only for banks that aren't registered yet and have authorization enabled, so
  // `at` counts those rows and not all banks.
  await userEvent.click((await screen.findAllByRole("button", { name: "Register Account" }))[at]!);
  await waitFor(() => expect(left).toHaveBeenCalled());
  // The parameters of the recorded address serve directly as the bank's response, without visiting
  // its page.
  return Object.fromEntries(new URL(String(left.mock.calls[0]![0])).searchParams);
}

/** Links the first account at another bank, and opens the form for transfers from it. */
async function payFromLinked(bankAt?: number): Promise<void> {
  const params = await agree(bankAt);
  cleanup();
  await open("aggregate-register-accounts", { params });
  await userEvent.click((await screen.findAllByRole("button", { name: "Link" }))[0]!);
  // "Delink" appears after the change is saved and the accounts are read again, so the form opened
  // next finds the account linked.
  await screen.findByRole("button", { name: "Delink" });

  cleanup();
  await open("account-aggregation-payment");
}

test("an account at another bank can be linked, and pay into one of the customer's own accounts", async () => {
  await payFromLinked();
  await waitFor(() =>
    expect(screen.getByRole("combobox", { name: "Transfer From" }), "the only linked account is selected").toHaveValue("xxxxxxx4121"),
  );
  await choose("Select Account", "4122");
  await enter("Amount", "500");
  await press("Transfer");
  await press("Proceed");
  expect(await screen.findByText("Your transaction is successful!")).toBeVisible();
  expect(bank.sent("POST externalBankAccounts/77001004121/transfers")).toMatchObject([
    { bankCode: "NORD", toAccount: "A4122", amount: inr(500) },
  ]);
});

test("an account at another bank can also pay another person, by the suggested network", async () => {
  await payFromLinked();
  await choose("Transfer From", "4121");
  await pick("Another Account");
  await type("Account Number", "330055667788");
  await type("Confirm Account Number", "330055667788");
  await choose("Account Type", "Savings");
  expect(screen.queryByRole("combobox", { name: "Pay Via" }), "the networks aren't known before the payee's bank").toBeNull();
  await enter("IFSC Code", "NRTH0000101");
  // Verifying the code makes the payee's bank known, and with it the choice of network can appear.
  await press("Verify");
  await enter("Amount", "750");
  // The field shows the label with its suffix, while the request checked below contains the plain
  // value "IMPS".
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
  // `toMatchObject` ignores additional properties, so the absence of `toAccount` needs a check of
  // its own.
  expect(sent).not.toHaveProperty("toAccount");
});

test("a transfer from an account at another bank is in that account's currency", async () => {
  // Position 1 is the second bank that can be registered. Its account has the number 88001004121,
  // as the address of the request below shows.
  await payFromLinked(1);
  await choose("Transfer From", "4121"); // in dollars
  await choose("Select Account", "4122"); // in rupees
  await enter("Amount", "20");
  await press("Transfer");
  await press("Proceed");
  expect(await screen.findByText("Your transaction is successful!")).toBeVisible();
  // The 20 is sent as dollars although the receiving account is in rupees, because the request
  // takes the currency from `from`.
  expect(bank.sent("POST externalBankAccounts/88001004121/transfers")).toMatchObject([{ amount: { amount: 20, currency: "USD" } }]);
});

test("a bank isn't registered if its response doesn't match the customer's request", async () => {
  const params = await agree();
  cleanup();
  // Only `state` differs from the genuine response, so the comparison with the stored request is
  // what rejects it.
  await open("aggregate-register-accounts", { params: { ...params, state: "another" } });
  expect(await screen.findByText(/doesn't match your request/)).toBeVisible();
  // The rejection has to come before the code is sent to the bank.
  expect(bank.sent("POST accesstokens")).toEqual([]);
});

test("a registration that failed can be repeated", async () => {
  const params = await agree();
  cleanup();
  bank.fail("POST accesstokens", 503);
  await open("aggregate-register-accounts", { params });
  // Repeating works because the stored request is removed only after the registration has
  // succeeded; the same `state` still matches.
  await press("Try again");
  expect(await screen.findByText("Your External Bank accounts has been registered successfully.")).toBeVisible();
});

test("if another bank can't be reached, the other accounts are still shown", async () => {
  const params = await agree();
  cleanup();
  await open("aggregate-register-accounts", { params });
  // Waits until the bank is registered, so that the failure set up below affects the summary and
  // not this step.
  await screen.findAllByRole("button", { name: "Link" });
  cleanup();
  bank.fail("GET externalBankAccounts", 503);
  await open("external-financial-summary");
  expect(await screen.findByText(/Current and Savings|Savings/)).toBeVisible();
  expect(screen.getByRole("button", { name: "Try again" })).toBeVisible();
});

test("when the user opens a type of account in the summary or goes back, the heading gets the focus", async () => {
  await open("external-financial-summary");
  await press(/^Term Deposits/);
  expect(screen.getByRole("heading", { name: "Term Deposits" })).toHaveFocus();
  await back(); // the button of the summary, not of the page
  expect(screen.getByRole("heading", { name: "Accounts" })).toHaveFocus();
});

// The number is how many transfer buttons the user should see.
test.each([
  ["retail", 1],
  ["viewer", 0],
])("the page for other banks offers a transfer only if the user may make one: %s", async (as, ways) => {
  await open("link-account-payment", { as });
  // `queryAllByRole` returns an empty list when nothing matches, where `findAllByRole` would fail,
  // so 0 can be checked too.
  expect(screen.queryAllByRole("button", { name: /Transfer Money/ })).toHaveLength(ways);
});

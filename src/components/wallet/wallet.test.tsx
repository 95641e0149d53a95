/*
 * Runs the wallet's pages against a simulated bank, from the user's input to the money that ends
 * up in the wallets. `open` shows a page for a user, `enter` and `press` operate it, and the
 * checks then read the page, the bodies recorded by `bank.sent` or the balances in the bank's
 * data. An answer changed by `tell` or delayed by `hold` must be set up before the step that reads
 * it. Balances carry over when a test opens a second page, but the next test starts from the
 * original ones.
 */
import { inr } from "@sandbox/data/amounts";
import { users } from "@sandbox/data/users";
import { balanceOf, ownWallet } from "@sandbox/data/wallets";
import { cleanup, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { baseService } from "@/base-models/service-base";
import { bank, tell } from "@/test/bank";
import { beside, enter, open, press, rowOf } from "@/test/open";

/**
 * The assertions require the name of an existing user who has a wallet.
 */
const walletOf = (userName: string) => ownWallet(users.find((user) => user.userName === userName)!)!;
/**
 * Takes the balance from the bank's data rather than from the page, so a check also fails if the
 * page shows a payment that wasn't booked.
 */
const holds = (userName: string) => balanceOf(walletOf(userName)).amount;

test("a holder requests money from another one, who pays from the wallet's page", async () => {
  await open("wallet-request", { as: "saver" });
  await enter("From", "nobody");
  await enter("Amount", "99.5");
  await press("Send Request");
  expect(await screen.findByText("Please enter a valid email ID")).toBeVisible();
  await enter("From", "9800000412");
  await press("Send Request");
  await press("Confirm");
  await screen.findByText("Your request has been sent successfully.");
  expect(await beside("Status")).toBe("Under Progress");
  // The number goes into `payeeNumber`, while `payeeEmail` is sent as an explicit null rather than
  // left out.
  expect(bank.sent("POST wallets/660015/requests")).toEqual([
    { payeeEmail: null, payeeNumber: "9800000412", amount: inr(99.5), comments: "" },
  ]);

  // Removes the requester's page but keeps the bank's data, so that the holder who opens the next
  // page finds the new request.
  cleanup();
  const dashboard = await open("wallet-activity");
  dashboard.switchModule("wallet");
  expect(await screen.findByText("₹ 1,320.50")).toBeVisible();
  await waitFor(() => expect(screen.getAllByRole("button", { name: "Decline" })).toHaveLength(2));
  // Declines the second request, so that the one for 99.50 remains to be paid below.
  await userEvent.click(screen.getAllByRole("button", { name: "Decline" })[1]!);
  bank.hold("GET wallets/660011/notifications"); // the declined request must disappear before the bank returns the others
  await press("Yes");
  await waitFor(() => expect(screen.getAllByRole("button", { name: "Decline" })).toHaveLength(1));
  await userEvent.click(screen.getAllByRole("button", { name: "Pay" }).at(-1)!);
  // The email address is shown, as anybody can choose any name
  expect(await beside("Pay Who")).toContain("tara.venkataraghavan.subramanian@example.com");
  await press("Confirm");
  expect(await beside("Wallet balance")).toContain("₹ 1,221.00");
  // The payer has 1320.50 - 99.50 = 1221 left, and the requester has 1180 + 99.50 = 1279.50.
  expect([holds("retail"), holds("saver")]).toEqual([1221, 1279.5]);
});

test("a wallet is filled from the holder's account, and unclaimed money is added when the holder claims it", async () => {
  await open("add-money-to-wallet");
  await enter("Amount", "500.25");
  await press("Review");
  await press("Confirm");
  await screen.findByText("Transaction Successful");
  // 1320.50 + 500.25 = 1820.75.
  expect(holds("retail")).toBe(1820.75);

  cleanup();
  await open("wallet-activity", { params: { identifier: "unclaimedFunds" } });
  expect(await rowOf(/Farida Shaikh.*120/)).toBeVisible();
  await press("Claim");
  await screen.findByText("No money to claim.");
  // The claimed 120 is added to the balance after the first step: 1820.75 + 120 = 1940.75.
  expect(holds("retail")).toBe(1940.75);
});

test.each([
  ["wallet-alert", "You have no money requests."],
  ["wallet-dashboard-activity", "No wallet transactions yet."],
] as const)("%s tells users without a wallet that there is nothing to show", async (widget, none) => {
  await open(widget, { as: "careful" });
  expect(await screen.findByText(none)).toBeVisible();
});

test("a wallet can be filled and paid from, even if the bank returns no balance", async () => {
  // Without a balance there is no currency to take from it, so `currencyOf` falls back to the
  // local one. The amount sent below must therefore still be in rupees.
  tell("GET wallets/660011", () => ({}));
  await open("wallet-info-panel");
  await press("Pay");
  await enter("Pay Who", "farida.shaikh@example.com");
  await enter("Amount", "20");
  await press("Pay");
  await press("Confirm");
  await screen.findByText("Wallet balance");
  expect(bank.sent("POST wallets/660011/transfer")).toMatchObject([{ amount: inr(20) }]);
  cleanup();
  await open("add-money-to-wallet");
  expect(await screen.findByRole("textbox", { name: "Amount" })).toBeVisible();
});

test("invisible characters are removed from a holder's name", async () => {
  await open("wallet-profile");
  await press("Edit");
  // U+202E makes the text after it run from right to left. The search below compares the whole
  // name, so it would fail if the character were still there.
  await enter("Last Name", "D’Souza\u202e");
  await press("Save");
  expect(await screen.findByText("Asha D’Souza")).toBeVisible();
});

test("a payment can't exceed the wallet's balance, nor come from another holder's wallet", async () => {
  await open("wallet-pay");
  await enter("Pay Who", "farida.shaikh@example.com");
  // This is 0.01 more than the balance of 1320.50.
  await enter("Amount", "1320.51");
  await press("Pay");
  expect(screen.getByText(/^Please enter at most .*1,320.50/)).toBeVisible();
  const body = { payeeEmail: "farida.shaikh@example.com", amount: inr(1) };
  // The pages take the wallet's ID from the user's own wallet, so only a direct call can name
  // another one. The bank itself has to refuse it.
  await expect(baseService.add({ url: "wallets/660015/transfer", body })).rejects.toMatchObject({ status: 403 });
  expect(holds("saver")).toBe(1180);
});

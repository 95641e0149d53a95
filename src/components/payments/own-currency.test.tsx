/*
 * Checks that transfers between own accounts show amounts properly when the bank's own currency is
 * the dinar or the dollar. Each test first sets up the bank, then opens two accounts in that
 * currency, and finally has the shared helper go through entry, review and confirmation.
 */
import { demandDeposit } from "@sandbox/data/accounts";
import { rates } from "@sandbox/data/forex";
import { openAccount } from "@sandbox/data/ledger";
import { parties } from "@sandbox/data/parties";
import { screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { bank, tell } from "@/test/bank";
import { beside, choose, enter, open, press } from "@/test/open";

/** Moves money between two accounts in the same currency, and checks how the review and the confirmation show the amount. */
async function move(amount: string, from: string, to: string, figures: string, words: string) {
  await open("payments-money-transfer");
  await choose("Transfer To", new RegExp(`${to}.*Own Account`));
  await choose("Transfer From", new RegExp(from));
  await enter("Amount", amount);
  await press("Review");
  expect(await beside("Amount")).toBe(figures);
  expect(await beside("Amount in Words")).toBe(words);
  await press("Proceed");
  // Waits for the confirmation, so that the next check reads the amount there and not the one
  // still shown in the review.
  await screen.findByText("Transaction Completed Successfully.");
  expect(await beside("Amount")).toBe(figures);
  // Looks at the latest request only. The amount must arrive as an unrounded number: "12.345" is
  // compared as 12.345.
  expect(bank.sent("POST payments/transfers/self").at(-1)).toMatchObject({ amount: { amount: Number(amount) } });
}

/**
 * The numbers end in 8801 and 8802, by which the tests pick the accounts. The deposit of 500
 * covers both amounts that are moved, 12.345 and 100.25.
 */
const openTwo = (currencyCode: string) => {
  for (const number of ["100100008801", "100100008802"])
    openAccount(demandDeposit(parties.asha, number, "Savings Account", { currencyCode }), [500, "Deposit"]);
};

test("a transfer in dinars keeps its three decimals, in figures and in words", async () => {
  tell("GET bankConfiguration", () => ({ bankConfigurationDTO: { localCurrency: "KWD" } }));
  rates.KWD = { buyRate: 271, sellRate: 273 };
  openTwo("KWD");
  // With three decimals the fraction in words counts thousandths, hence 345/1000 where a dollar
  // amount has 25/100.
  await move("12.345", "8801", "8802", "KWD 12.345", "KWD Twelve and 345/1000 Only");
});

test("at a bank whose own currency is the dollar, amounts are shown in dollars", async () => {
  vi.stubEnv("MARKET", "beta");
  bank.reset();
  openTwo("USD");
  await move("100.25", "8801", "8802", "$ 100.25", "USD One Hundred and 25/100 Only");
});

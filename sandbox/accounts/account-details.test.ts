/*
 * Checks that `detailsOf` derives the required monthly balance and the uncleared funds from the
 * account it is given, by comparing an existing account with a new one.
 */
import { expect, test } from "vitest";
import { accounts, type DemandDeposit } from "../data/accounts";
import { inr } from "../data/amounts";
import { day } from "../data/dates";
import { identifier } from "../data/parties";
import { detailsOf } from "./data/account-details";

test("a new account without a minimum balance requires none, and has no uncleared funds", () => {
  const usual = accounts.find(({ id }) => id.value === "100100004121") as DemandDeposit;
  expect(detailsOf(usual)).toMatchObject({ monthlyBalance: { required: { amount: 10_000 } }, unclearFunds: { amount: 12_500 } });
  // A copy with its own number, so the shared account stays unchanged for other tests.
  const opened = { ...usual, id: identifier("100100009991"), openingDate: day(0), minimumBalance: inr(0) };
  expect(detailsOf(opened)).toMatchObject({
    minimumBalance: { amount: 0 },
    monthlyBalance: { required: { amount: 0 } },
    unclearFunds: { amount: 0 },
  });
});

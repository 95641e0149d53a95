/*
 * Extends a current or savings account with what its details need: holders, branch, nominee,
 * unclear funds, and averages worked out from its ledger entries. It only reads the shared data
 * and builds a new object on each call.
 */
import type { Amount } from "@/base-models/values";
import type { DemandDeposit } from "../../data/accounts";
import { branches } from "../../data/branches";
import { ledger } from "../../data/ledger";
import { nominees } from "../../deposits/data/nominees";
import { linkedTo } from "./sweep-ins";
import { unclearFundsOf } from "./unclear-funds";

const minimum = 1_000;
/**
 * Stands in for a missing minimumBalance in monthlyBalance only; elsewhere the lower fallback
 * above applies.
 */
const monthly = 10_000;

/** Everything that the bank returns about a single current or savings account. */
export function detailsOf(account: DemandDeposit) {
  const { id, branchCode, currencyCode, holdAmount, availableBalance } = account;
  const money = (amount: number): Amount => ({ amount, currency: currencyCode });
  const balances = ledger.filter(({ key }) => key.accountId === id.value).map(({ runningBalance }) => runningBalance.amount);
  // Averages the latest ledger entries, not days, and rounds to whole units: 1,000, 2,000 and
  // 4,000 give 2,333. Without entries the divisor 1 avoids a division by zero, and the result is
  // 0.
  const average = (entries: number) => {
    const latest = balances.slice(-entries);
    return money(Math.round(latest.reduce((sum, balance) => sum + balance, 0) / (latest.length || 1)));
  };
  const branch = branches.find((one) => one.id === branchCode);
  const joint = account.holdingPattern === "JOINT";
  // The defaults apply only to undefined, so an account's own false or zero minimum is kept.
  const { minimumBalance: least = money(minimum), overdraftAllowed = account.ddaAccountType === "CURRENT" } = account;
  // The account is spread first so that the values worked out here replace its own.
  return {
    ...account,
    modeOfOperation: joint ? "EAS" : "SIN",
    jointHolders: joint ? (account.coHolders?.map(({ partyName }) => partyName) ?? ["Leela Menon"]) : [],
    relationship: joint ? "Joint First Holder" : "Sole Owner",
    branchName: branch?.branchName,
    branchAddress: branch?.branchAddress.postalAddress,
    unclearFunds: money(unclearFundsOf(account).reduce((sum, { amount }) => sum + amount.amount, 0)),
    lienAmount: holdAmount,
    minimumBalance: least,
    withdrawableBalance: money(Math.max(0, availableBalance.amount - least.amount)),
    averageMonthlyBalance: average(10),
    averageQuarterlyBalance: average(30),
    overdraftAllowed,
    overdraftLimit: overdraftAllowed ? money(500_000) : undefined,
    advanceLimit: money(0),
    sweepIn: linkedTo(id.value).length > 0,
    sweepInAmount: money(0),
    nominee: nominees.get(id.value) ?? null,
    monthlyBalance: {
      required: account.minimumBalance ?? money(monthly),
      accumulated: average(5),
      remaining: money(0),
      shortfall: money(0),
    },
  };
}

/*
 * Checks the interest certificates against what the sandbox bank says elsewhere: the account's
 * statement, the deposit's details and the tax inquiry. Each test resets the bank, then fetches
 * the answers with read and compares their amounts.
 */
import { expect, test, vi } from "vitest";
import { bank, send } from "@/test/bank";
import { inr } from "../data/amounts";

// Only Date is frozen, so real timers still run while a request is awaited. Without a zone the
// time is local, and noon stays on 20 January in UTC for offsets under twelve hours.
vi.useFakeTimers({ now: new Date("2027-01-20T12:00"), toFake: ["Date"] });

const read = async (user: string, address: string) => (await send(user, `GET ${address}`)).body;
interface Interest {
  date: string;
  interestAmount: { amount: number };
}
const period = "fromDate=2026-04-01&toDate=2027-01-20";

test("a certificate lists the same interest as the account's statement", async () => {
  bank.reset();
  for (const [path, number, single] of [
    ["demandDeposit", "100100004121", "interest"],
    ["loan", "100150004151", "paidInterest"],
  ]) {
    const { items } = await read("retail", `v1/accounts/${path}/${number}/transactions?fromDate=2026-04-01`);
    // The certificate keeps the order of the ledger, while the statement starts with the newest
    // entry. toEqual compares in order, hence the reversal.
    const booked = items.filter(({ description }: { description: string }) => description === "Interest").reverse();
    const answer = await read("retail", `v1/accounts/${path}/${number}/${single}?${period}`);
    const interests: Interest[] = answer.termDepositInterestListResponseDTO.accountInterests;
    // Two empty lists would pass the comparison below.
    expect(interests.length).toBeGreaterThan(8);
    expect(interests.map(({ interestAmount }) => interestAmount)).toEqual(booked.map(({ amount }: { amount: object }) => amount));
  }
});

test("a deposit's certificate adds up to the accrued interest, a loan's shows the interest collected", async () => {
  bank.reset();
  const { termDepositDetails } = await read("saver", "v1/accounts/deposit/100430008213");
  const answer = await read("saver", `v1/accounts/deposit/100430008213/paidInterest?${period}`);
  const interests: Interest[] = answer.termDepositInterestListResponseDTO.accountInterests;
  expect(interests.reduce((sum, { interestAmount }) => sum + interestAmount.amount, 0)).toBeCloseTo(
    termDepositDetails.accruedInterest.amount,
    2,
  );
  const loan = await read("saver", `cz/v1/certificate/actualinterest?loanAcctNo=100450008219&${period}`);
  expect(loan.interestCollected).toEqual(inr(0)); // it's paid when the loan is closed
});

test("for tax, the interest of a dollar deposit is converted to rupees", async () => {
  bank.reset();
  const { accounts } = await read("saver", "cz/v1/tdsInquiry?year=CURRENT");
  const { termDepositDetails } = await read("saver", "v1/accounts/deposit/100430008212");
  const dollars = accounts.find(({ accountId }: { accountId: { value: string } }) => accountId.value === "100430008212");
  expect(dollars.interestEarned).toMatchObject({ currency: "INR" });
  // Each month is rounded in dollars and again in rupees, so the sum can drift from the converted
  // total. Precision 0 tolerates less than half a rupee.
  expect(dollars.interestEarned.amount).toBeCloseTo(termDepositDetails.accruedInterest.amount * 83.2, 0);
});

/*
 * Plays three customer stories against the sandbox bank, each told as requests sent by a named
 * user and judged by the response body or the text of the refusal. A single bank serves all the
 * tests and is reset before each one. Within a test the order of the calls matters, because later
 * steps act on requests, payments and blocks that earlier steps left behind.
 */
import { beforeEach, expect, test } from "vitest";
import { createBank } from "../bank";
import { accounts } from "../data/accounts";
import { inr } from "../data/amounts";
import { day } from "../data/dates";

const bank = createBank();
beforeEach(() => bank.reset());

/** Sends requests as a user. Returns the bank's response, or why it refuses. */
const as = (userName: string) => {
  const call = bank.caller(userName);
  return async (address: string, sent?: object) => {
    const { status, body } = await call(address, sent);
    // A refusal comes back as plain text instead of being thrown, so tests can match it with
    // toContain.
    return status < 400 ? body : body.message.detail;
  };
};

/**
 * Reads the shared account data directly, without a request. An unknown number makes this throw.
 */
const balance = (number: string) => accounts.find(({ id }) => id.value === number)!.availableBalance.amount;

test("a split bill asks each contributor once for a share, and shows the request to both sides", async () => {
  const [asha, careful] = [as("retail"), as("careful")];
  // The shares add up exactly: 33.34 + 33.33 + 33.33 = 100. Ravi's address is in a different case
  // on purpose, to show that lookups ignore case.
  const bill = {
    creditVpaId: "asha@HollinBank",
    amount: inr(100),
    userAmount: inr(33.34),
    expiryDate: day(3),
    contributors: [
      { name: "Kiran", vpaId: "kiran@HollinBank", amount: inr(33.33) },
      { name: "Ravi", vpaId: "RAVI@hollinbank", amount: inr(33.33) },
    ],
  };
  // With 33.33 as the customer's own share the total is 99.99, so the bill is refused.
  expect(await asha("POST payments/transfers/upi/splitBills", { ...bill, userAmount: inr(33.33) })).toContain("don't add up");
  const [kiran, ravi] = bill.contributors as [object, object];
  // Replaces Kiran's address only. Ravi stays second, so "ravi@HollinBank" must count as the same
  // address as "RAVI@hollinbank".
  const among = (vpaId: string) => asha("POST payments/transfers/upi/splitBills", { ...bill, contributors: [{ ...kiran, vpaId }, ravi] });
  expect(await among("ravi@HollinBank")).toContain("can be asked only once");
  expect(await among("ashaverma@HollinBank")).toContain("request money from yourself");
  await asha("POST payments/transfers/upi/splitBills", bill);

  // The newest request comes first in the list, so this is the one just made.
  const [request] = (await careful("GET payments/transfers/upi/requests")).withMe;
  expect(request).toMatchObject({ receiverName: "Asha Verma", amount: inr(33.33) });
  expect(await asha(`PATCH payments/transfers/upi/requests/${request.requestId}`)).toContain("isn't addressed to you");
  expect((await asha("GET payments/transfers/upi/transactionHistory?vpaId=null&transactionType=REQUEST")).transactions[0]).toMatchObject({
    transactionStatus: "PENDING",
    contributors: ["Kiran Joshi", "Ravi Menon"],
  });
});

test("a money request can be paid only once, and not while UPI is blocked", async () => {
  const asha = as("retail");
  const before = balance("100100004121");
  const [, dinner] = (await asha("GET payments/transfers/upi/requests")).withMe;
  await asha("PUT payments/upiService", { action: "BLOCK", userName: "retail" });
  expect(await asha(`PATCH payments/transfers/upi/requests/${dinner.requestId}`)).toContain("blocked");
  await asha("PUT payments/upiService", { action: "UNBLOCK", userName: "retail" });
  await asha(`PATCH payments/transfers/upi/requests/${dinner.requestId}`);
  expect(await asha(`PATCH payments/transfers/upi/requests/${dinner.requestId}`)).toContain("settled or has expired");
  // Of the three attempts to pay, only the one after unblocking may move money, so 850.25 leaves
  // the account once.
  expect(balance("100100004121")).toBeCloseTo(before - 850.25, 2);
});

test("money sent to an e-mail address is claimed with its code, but not after three wrong ones", async () => {
  const asha = as("retail");
  const proof = { aliasType: "EMAIL", aliasValue: "Asha.Verma@example.com" };
  const verify = (paymentId: string, securityCode: string) =>
    asha("POST payments/claims/verification", { ...proof, paymentId, securityCode });
  expect(await verify("5270000002", "412412")).toBe("This payment is no longer valid");
  expect(await asha("PATCH payments/claims/5270000001")).toContain("security code first");
  expect(await verify("5270000001", "412412")).toMatchObject({ senderName: "Ravi Menon", amount: inr(2_000) });

  const sent = { debitAccountId: { value: "100100004121", displayValue: "" }, amount: inr(75.5), payeeId: "7061" };
  const { paymentId } = await asha("POST payments/transfers/peerToPeer", sent);
  expect((await asha(`PATCH payments/transfers/peerToPeer/${paymentId}`)).payment.status).toBe("SNT");
  const code = bank.codes[0]!;
  expect(code.to).toBe("leela.thomas@example.com");
  const leela = { paymentId, aliasType: "EMAIL", aliasValue: "leela.thomas@example.com" };
  // The correct code comes fourth and must fail with the same text as the wrong ones.
  for (const securityCode of ["1", "2", "3", code.code])
    expect(await asha("POST payments/claims/verification", { ...leela, securityCode })).toContain("don't match a payment");
});

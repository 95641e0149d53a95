/*
 * Tests the trade services from the outside, by sending requests as different users and moving the
 * bank's clock on by days. It follows applications from draft through approval to the issued
 * contract, and bills until they are paid or returned. Where a reply doesn't show the outcome, the
 * tests read the stored letters, transactions and ledger directly. The steps within a test build
 * on each other, so their order matters.
 */
import { expect, test } from "vitest";
import { bank, send } from "@/test/bank";
import { accounts } from "../data/accounts";
import { inr } from "../data/amounts";
import { day } from "../data/dates";
import { book, ledger } from "../data/ledger";
import { findOrRefuse } from "../server/records";

/**
 * A valid application that tests alter only where they need to. The goods, 3 at 0.1, add up to
 * exactly the amount of 0.3, and the expiry date is far ahead.
 */
const application = {
  state: "INITIATED",
  partyId: { value: "000900", displayValue: "000900" },
  branchId: "1003",
  productId: "ILUN",
  counterPartyName: "Thames Cotton Traders",
  counterPartyAddress: { line1: "4 Quay Street", country: "GB" },
  amount: { amount: 0.3, currency: "USD" },
  toleranceAbove: 10,
  expiryDate: "2999-01-31",
  transferableType: "SIGHTPAYMENT",
  goods: [{ code: "YARN", noOfUnits: 3, pricePerUnit: 0.1 }],
};
/**
 * The changes replace whole members, so a new `amount` must bring its currency along.
 */
const apply = (changes: object, user = "maker") => send(user, "POST letterofcredits", { ...application, ...changes });

test("only applications that are sent to the bank await approval, and a viewer can't even save drafts", async () => {
  // A saved draft answers 200, and an application that goes on to approval answers 202.
  expect((await apply({ state: "DRAFT", name: "First" })).status).toBe(200);
  expect((await apply({})).status).toBe(202);
  expect((await apply({}, "viewer")).status).toBe(403);
  expect((await apply({ state: "DRAFT", name: "First" }, "viewer")).status).toBe(403);
});

test("an application is refused for errors that a draft can still have", async () => {
  // The duplicate goods also double the total to 0.6, so this case passes only if duplicates are
  // checked before the total.
  const cases: [changes: object, reason: string][] = [
    [{ partyId: { value: "000922", displayValue: "000922" } }, "This customer isn't linked to your company."],
    [{ amount: { amount: 0.31, currency: "USD" } }, "Total goods amount should be equal to LC Contract Amount"],
    [{ goods: [...application.goods, ...application.goods] }, "Duplicate goods selected. Please choose different goods"],
    [{ expiryDate: "2020-01-31" }, "The letter of credit must expire after today."],
    [{ counterPartyName: "" }, "The application is missing counterPartyName."],
  ];
  for (const [changes, reason] of cases) {
    expect((await apply(changes)).body).toMatchObject({ message: { detail: reason } });
    // The same error is accepted in a draft, so these rules apply only when the application is
    // sent.
    expect((await apply({ ...changes, state: "DRAFT" })).status).toBe(200);
  }
});

test("templates are shared, but only their owner can change or delete them", async () => {
  const names = async (user: string) =>
    (await send(user, "GET letterofcredits/templates")).body.letterOfCreditDTOs.map(({ name }: { name: string }) => name);
  // The maker sees a template of their own and a shared one, and the clerk sees only the shared
  // one.
  expect(await names("maker")).toEqual(["Cotton from London", "Machines"]);
  expect(await names("clerk")).toEqual(["Machines"]);

  const { body } = await send("maker", "GET letterofcredits/templates");
  // Relies on the order checked above, with the maker's own template first.
  const [own, others] = body.letterOfCreditDTOs;
  const read = async (id: string) => (await send("maker", `GET letterofcredits/templates/${id}`)).body.letterOfCredit;
  expect([(await read(own.id)).currentUser, (await read(others.id)).currentUser]).toEqual([true, false]);
  const rename = { ...application, id: own.id, state: "TEMPLATE", name: "Cotton" };
  expect((await send("maker", `PUT letterofcredits/${others.id}`, rename)).status).toBe(403);
  expect((await send("maker", `DELETE letterofcredits/${others.id}`)).status).toBe(403);
  expect((await send("maker", `PUT letterofcredits/${own.id}`, rename)).status).toBe(200);
  // The plain application has the state INITIATED and no id. It is refused, and the template keeps
  // its new name, as the next line shows.
  expect((await send("maker", `PUT letterofcredits/${own.id}`, application)).status).toBe(400);
  expect(await names("maker")).toEqual(["Cotton", "Machines"]);
  expect((await send("maker", `DELETE letterofcredits/${own.id}`)).body.status.result).toBe("SUCCESSFUL");
  expect(await names("maker")).toEqual(["Machines"]);
});

test("the bank issues a letter of credit after two days, and debits the charges from the chosen account", async () => {
  const { letters } = await import("./data/contracts");
  // The store already holds letters, so only those added after this point may count.
  const before = letters.length;
  const chargingAccountId = { value: "100300009002", displayValue: "xxxxxxxx9002" };
  // The goods are emptied because their total of 0.3 would clash with the amount of 1,000.
  await apply({ amount: { amount: 1000, currency: "USD" }, goods: [], chargesBorneBy: "BYAPPLICANT", chargingAccountId }, "founder");
  bank.moveOn(2);
  // The reply isn't used. The request comes after the clock has moved and before the store is read
  // directly, so keep it in this place.
  await send("maker", "GET letterofcredits/drafts");
  // If no letter was added, `at(-1)` is undefined and the test fails, rather than passing on an
  // older letter. The exposure is 1,000 plus the tolerance of 10 percent.
  expect(letters.slice(before).at(-1)).toMatchObject({
    counterPartyName: "Thames Cotton Traders",
    lcType: "Import",
    versionNo: 1,
    exposure: { amount: 1100, currency: "USD" },
    charges: [{ accountId: chargingAccountId }, { accountId: chargingAccountId }],
    commissions: [{ accountId: chargingAccountId, amount: inr(210.25) }],
  });
  // Finds the entries by the id of the new letter at the end of their description. There are
  // three: the two charges of 750 and 500, then the commission of 210.25.
  const taken = ledger.filter(({ description }) => description.endsWith(letters.at(-1)!.id));
  expect(taken.map(({ key, amount }) => [key.accountId, amount.amount])).toEqual([750, 500, 210.25].map((one) => ["100300009002", one]));
});

test("a letter of credit isn't issued if it has expired before its approver or the bank decides", async () => {
  const { letters } = await import("./data/contracts");
  const { transactions } = await import("../server/approval");
  const inDays = (days: number) => ({ expiryDate: day(days).slice(0, 10) });
  // Approves whichever transaction is first in the list, so the tests below depend on the newest
  // being in front.
  const decide = async () => (await send("approver", `PATCH transactions/${transactions[0]!.transactionId}`, { action: "APPROVE" })).body;
  // This one expires after 4 days and the next after 11. Once 10 days have passed, the first has
  // expired and the second has a day left.
  await apply(inDays(4));
  expect((await apply({ ...inDays(11), counterPartyName: "Mersey Cotton" })).status).toBe(202);
  bank.moveOn(10);
  expect(JSON.stringify(await decide())).not.toContain("must expire");
  // Removes the transaction just approved, so that the next call decides on the older application,
  // which has expired.
  transactions.shift();
  expect(JSON.stringify(await decide())).toContain("The letter of credit must expire after today.");
  // Now 13 days have passed, so the approved application has expired as well before the bank
  // issues it.
  bank.moveOn(3);
  await send("maker", "GET letterofcredits/drafts");
  expect(letters.filter(({ counterPartyName }) => counterPartyName.startsWith("Mersey"))).toEqual([]);
});

test("a bill is paid on the day on which it matures, and returned if the customer rejects one of its discrepancies", async () => {
  // The discrepancies are numbered from 1 in the order of the arguments, so the second resolution
  // answers discrepancy "2".
  const answer = (bill: string, ...resolutions: string[]) =>
    send("founder", `POST bills/discrepancies/${bill}/customeracceptance`, {
      discrepancyDTO: resolutions.map((resolution, at) => ({ id: `${at + 1}`, resolution })),
    });
  const stands = async (list: string) => {
    const { billDTOs } = (await send("maker", `GET bills?billType=${list}`)).body;
    return billDTOs.map(({ contractStatus }: { contractStatus: string }) => contractStatus);
  };
  const left = async () => (await send("maker", "GET letterofcredits?lcNumber=1003ILC00042")).body.letterOfCreditDTOs[0].outstandingAmount;
  expect(await left()).toEqual(inr(1_400_000));
  // One rejection is enough to return the bill, even though the other discrepancy is accepted.
  await answer("1003IBC00051", "ACCEPT", "REJECT");
  bank.moveOn(1);
  // The returned bill gives its 1,000,000 back to the letter of credit: 1,400,000 becomes
  // 2,400,000.
  expect(await left()).toEqual(inr(2_400_000));
  expect(await stands("Import")).toEqual(["CANCELLED", "ACTIVE", "CLOSED"]);
  bank.moveOn(30);
  // The second bill stays active after 1 day and is closed after 31.
  expect(await stands("Import")).toEqual(["CANCELLED", "CLOSED", "CLOSED"]);
  expect(await stands("Export"), "the first one waits for the customer's answer").toEqual(["ACTIVE", "CLOSED", "CLOSED"]);
  await answer("1003EBC00061", "ACCEPT");
  bank.moveOn(1);
  expect(await stands("Export")).toEqual(["CLOSED", "CLOSED", "CLOSED"]);
  // One debit and three credits, in the order in which they were booked. The returned bill has no
  // entry, because no money moved for it.
  const booked = ledger.filter(({ description }) => /^Bill 1003/.test(description));
  expect(booked.map(({ key, transactionType, amount }) => [key.accountId.slice(-4), transactionType, amount])).toEqual([
    ["9001", "D", inr(820_000.5)],
    ["9001", "C", inr(350_000)],
    ["9003", "C", { amount: 15_000, currency: "USD" }],
    ["9001", "C", inr(600_000)],
  ]);
});

test("a bill stays open until the customer has enough money, and there is only one alert about it", async () => {
  const account = findOrRefuse(accounts, "100300009001");
  const status = async () => (await send("maker", "GET bills/1003IBC00052")).body.bill.contractStatus;
  // The bill isn't due yet after 30 days, so it is active here for another reason than further
  // down.
  bank.moveOn(30);
  expect(await status()).toBe("ACTIVE");
  // Books the difference, a negative amount, that leaves exactly 100 in the account.
  book(account, 100 - account.availableBalance.amount, "Spent");
  // Moves several days past maturity, so that a repeated alert would show up.
  bank.moveOn(3);
  expect(await status()).toBe("ACTIVE");
  const { alertDTOs } = (await send("maker", "GET mailbox/alerts")).body;
  const told = alertDTOs.filter(({ messageBody }: { messageBody: string }) => messageBody.includes("Thames Cotton Traders was not paid"));
  // The array must have exactly one element to match, which proves that there is a single alert.
  // The amount is grouped in the Indian way, as 8,20,000.50.
  expect(told).toMatchObject([{ messageBody: expect.stringMatching(/^INR 8,20,000.50 to /) }]);
  // With the 100 that was left this makes 900,100, enough for the bill of 820,000.50.
  book(account, 900_000, "Arrived");
  bank.moveOn(1);
  expect(await status()).toBe("CLOSED");
});

test("bills under a letter of credit are refused if they exceed its amount or if it has expired", async () => {
  // Gives the reason for the refusal, or undefined if the bill is accepted.
  const draw = async (amount: number) => {
    const { state, partyId, branchId, counterPartyName } = application;
    const bill = {
      productId: "ECMG",
      paymentType: "SIGHT",
      maturityDate: day(60).slice(0, 10),
      lcRefNo: "1003ELC00018",
      amount: inr(amount),
    };
    return (await send("founder", "POST bills", { state, partyId, branchId, counterPartyName, ...bill })).body.message?.detail;
  };
  expect(await draw(550_000.01)).toBe("This exceeds the balance left on the letter of credit."); // 950,000 of 1,500,000 are drawn
  // Drawing exactly the balance that is left is allowed; only 0.01 more was too much.
  expect(await draw(550_000)).toBeUndefined();
  bank.moveOn(29);
  expect(await draw(1)).toBe("This letter of credit has expired.");
});

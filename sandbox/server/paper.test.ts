/*
 * Reads the bank's PDF documents as the customer `retail` and checks what they say. `print` turns
 * a document into its lines of text, and `beside` finds the value that follows a label. All tests
 * share one bank, which is reset before each of them, so that entries booked by one don't change
 * the balances of the next. Locked documents can't be read like this, so the last test looks at
 * their raw content.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { createBank } from "../bank";
import { accounts } from "../data/accounts";
import { creditCards } from "../data/cards";
import { passwordOf } from "../data/customer-papers";
import { book } from "../data/ledger";
import { users } from "../data/users";
import { payments } from "../payments/data/payments";

const bank = createBank();
beforeEach(async () => {
  // Only `Date` is replaced, so real timers still run while requests are awaited. It comes first,
  // so that the reset and the request already see this day.
  vi.useFakeTimers({ now: new Date("2027-03-18T12:00"), toFake: ["Date"] });
  bank.reset();
  await bank.browser("retail")("/pern/v1/me"); // books what has fallen due by today
});

/** Returns the lines of a document. */
async function print(address: string): Promise<string[]> {
  // Addresses under `cz` bring their own version. The address must already contain a question
  // mark, even without a query, because `&media` is appended to it.
  const answer = await bank.browser("retail")(`/pern/${/^cz/.test(address) ? "" : "v1/"}${address}&media=application/pdf`);
  expect(answer.headers.get("Content-Type")).toBe("application/pdf");
  // `(text) Tj` is how a PDF shows a piece of text. Brackets within the text are escaped there,
  // and the backslashes are removed again. This works only while the content is neither compressed
  // nor encrypted.
  return [...(await answer.text()).matchAll(/\((.*)\) Tj/g)].map(([, line]) => line!.replace(/\\([()])/g, "$1"));
}
/**
 * The first match counts. A label that is missing gives the first line of the document, since
 * `indexOf` returns -1.
 */
const beside = (lines: string[], label: string) => lines[lines.indexOf(label) + 1];

test("a receipt says who has paid how much to whom, without the bank's internal numbers", async () => {
  const payment = payments.find(
    ({ transactionType, status, partyId }) => transactionType === "DOMESTICFT" && status === "COM" && partyId === "000412",
  )!;
  const lines = await print(`payments/payouts/domestic/${payment.paymentId}?`);
  expect(lines.slice(0, 4)).toEqual(["Brimora Bank", "Payment Receipt", expect.stringMatching(/^INR [\d,]+\.\d\d$/), "to Nila Kapoor"]);
  const facts = ["Status", "Paid by", "From account", "Paid to", "Reference number"].map((label) => beside(lines, label));
  expect(facts).toEqual(["Paid", "Asha Verma", "xxxxxxxx4122", "Nila Kapoor", payment.referenceNumber]);
  // This compares whole lines, so it would find the customer's number only where it stands alone,
  // as the value of a fact does.
  expect(lines).not.toContain("000412");
});

test("a statement shows the account's opening and closing balance even if it lists only some of the entries", async () => {
  const account = accounts.find(({ id }) => id.value === "A4122")!;
  // Read before the bookings, as the balance that the statement has to open with.
  const held = account.currentBalance.amount;
  book(account, 1000, "Refund", "2027-03-18T09:00:00.000Z");
  book(account, -250.5, "Books", "2027-03-18T10:00:00.000Z");
  const written = (amount: number) => `INR ${amount.toLocaleString("en-IN", { minimumFractionDigits: 2 })}`;
  // The period ends in the future, but the statement is expected to end today, on 18 March.
  const statement = "accounts/demandDeposit/A4122/transactions?searchBy=SPD&fromDate=2027-03-17&toDate=2027-03-31";
  // `A` lists all entries and `D` only debits. Both must close with 1000 - 250.5 = 749.5 more than
  // before, although the refund is missing from the second list.
  for (const type of ["A", "D"]) {
    const lines = await print(`${statement}&transactionType=${type}`);
    const labels = ["Account holder", "Account number", "Period", "Opening balance", "Closing balance"];
    expect(labels.map((label) => beside(lines, label))).toEqual([
      "Asha Verma",
      "A4122",
      "17 Mar 2027 to 18 Mar 2027",
      written(held),
      written(held + 749.5),
    ]);
    expect([lines.includes("Refund"), lines.includes("Books")]).toEqual([type === "A", true]);
  }
});

test("each statement of a credit card opens with the closing balance of the one before", async () => {
  const card = creditCards.find(({ billId }) => billId === "BILL4121")!;
  const at = `accounts/cards/credit/${card.creditCard.value}/statements`;
  // Months count from 0, so 0 is January and 1 is February.
  const month = (month: number) => print(`${at}/transactions?type=BILLED&statementYear=2027&statementMonth=${month}`);
  const [january, february, since] = [await month(0), await month(1), await print(`${at}/transactions?type=UNBILLED`)];
  expect(beside(january, "Card holder")).toBe(card.ownerName);
  // Makes sure that a real amount was found, before the next lines compare balances only with each
  // other.
  expect(beside(january, "Closing balance")).toMatch(/^INR [\d,]+\.\d\d$/);
  expect(beside(february, "Opening balance")).toBe(beside(january, "Closing balance"));
  expect(beside(since, "Opening balance")).toBe(beside(february, "Closing balance"));
});

test.each([
  [
    "cz/v1/certificate/balancecertificate?casaAccountNo=100100004121&asOnDate=2027-02-28",
    "Balance Certificate",
    "Account",
    "Savings Account 100100004121",
  ],
  ["cz/v1/certificate/tds?fromYear=2026", "Certificate of Tax Deducted at Source", "Financial year", "2026-2027"],
  [
    "cz/v1/tdRecipientDetails/download?customerId=000412&accountNo=100130004131",
    "Term Deposit Receipt",
    "Deposit",
    "Term Deposit 100130004131",
  ],
  ["accounts/loan/100150004151/schedule?", "Repayment Schedule", "Amount", "INR 32,00,000.00"],
])("a document names the customer and contains the figures: %s", async (address, title, label, value) => {
  const lines = await print(address);
  expect(lines[1]).toBe(title);
  expect([beside(lines, "Customer"), beside(lines, label)]).toEqual(["Asha Verma", value]);
  // The first digit can't be 0, so a document that shows nothing but `INR 0.00` fails.
  expect(
    lines.some((line) => /^INR [1-9]/.test(line)),
    "it contains an amount",
  ).toBe(true);
});

test("documents are locked with the password that the app tells the customer", async () => {
  vi.stubEnv("BANK_LAYER", "off"); // with it, the tax certificate has no password
  const period = "fromDate=2026-12-01&toDate=2027-02-28";
  const interest = "v1/accounts/demandDeposit";
  for (const address of [
    `${interest}/100100004121/interest?${period}`,
    `${interest}/paidInterest?${period}`,
    "cz/v1/certificate/tds?fromYear=2026",
    "v1/accounts/investmentAccounts/100160004131/dividends?fundHouseCode=",
    "v1/ebillPayments?searchBy=CPR",
  ]) {
    // Fetched without `print`, whose pattern finds no readable text in an encrypted document.
    // These addresses all include their version.
    const document = await (await bank.browser("retail")(`/pern/${address}&media=application/pdf`)).text();
    expect(document).toContain("/Encrypt");
    // The name would be legible in the raw content if the document weren't encrypted.
    expect(document).not.toContain("Asha Verma");
  }
  const retail = users.find(({ userName }) => userName === "retail")!;
  // The password starts with four capital letters, taken from the customer's name or, on request,
  // from the user name: ASHA or RETA. The digits are the same in both.
  expect([passwordOf(retail), passwordOf(retail, "userName")]).toEqual(["ASHA1204", "RETA1204"]);
});

/*
 * Drives the sandbox bank through its supply chain endpoints as different users and checks what it
 * answers and what it books. `raise` posts the sample invoice with a test's changes, `read`
 * fetches records back, and `bank.moveOn` lets days pass so that acceptance, payment and repayment
 * fall due. Nearly every test raises ST-9001, though a number that was already sent is refused, so
 * each relies on starting without the records of the others. Within a test the order of calls
 * matters, because every step builds on the state that the previous one left. Some tests also look
 * into `ledger` or change `users` and preferences directly.
 */
import { expect, test } from "vitest";
import { bank, send } from "@/test/bank";
import { inr } from "../data/amounts";
import { day } from "../data/dates";
import { ledger } from "../data/ledger";
import { preferencesOf } from "../data/party-preferences";
import { users } from "../data/users";

const invoice = {
  invoiceNumber: "ST-9001",
  invoiceDate: "2990-01-01",
  invoiceDueDate: "2990-03-01",
  buyerId: "000922",
  currency: "INR",
  amount: 1234,
  discountPercentage: 7.5,
  taxPercentage: 18,
  programCode: "PRG1002",
};
/**
 * `changes` is spread last, so it overrides the sample's fields. The whole response is returned,
 * which lets a test look at a refusal as well as at the new reference number.
 */
const raise = (user: string, changes: object = {}) => send(user, "POST ext/v1/invoice", { invoiceList: [{ ...invoice, ...changes }] });
/**
 * Only the content is returned, without the status, so a read that fails shows up in the
 * expectation on its result.
 */
const read = async (user: string, query: string) => (await send(user, `GET ext/v1/${query}`)).body.jsonNode;

test("a buyer decides on an invoice once, and the supplier can borrow no more on it than the program's share", async () => {
  const { body } = await raise("founder");
  const [{ invoiceRefNo }] = body.jsonNode.invoiceList;
  // Discount comes off first: 7.5% of 1,234 is 92.55, which leaves 1,141.45. Tax of 18% on that is
  // 205.461, and the total of 1,346.911 is rounded to 1,346.91.
  const [raised] = (await read("founder", `invoice?invoiceRefNo=${invoiceRefNo}&role=S`)).invoiceList;
  expect(raised).toMatchObject({ discountAmount: 92.55, totalInvoiceAmount: 1346.91, invoiceStatus: "Raised", outstandingAmount: 1346.91 });
  // The tax keeps its third decimal, unlike the total, so it's compared as a floating-point number
  // with a tolerance.
  expect(raised.taxAmount).toBeCloseTo(205.461, 6);
  // The role in the query is B whoever asks, so the supplier's 403 below comes from who the user
  // is and not from the role claimed.
  const decide = (user: string, status: string) =>
    send(user, `PUT ext/v1/invoice/${invoiceRefNo}/status?role=B&invoiceStatus=${status}&remarks=`);

  expect((await decide("founder", "ACCEPTED")).status).toBe(403);
  expect((await decide("buyer", "CANCELLED")).status).toBe(403);
  expect((await decide("buyer", "ACCEPTED")).status).toBe(200);
  // The first decision is final: even the buyer who made it can't reverse it, and from then on the
  // supplier can't edit the invoice either.
  expect((await decide("buyer", "REJECTED")).body.message.detail).toBe("This invoice is already accepted.");
  expect((await send("founder", `PUT ext/v1/invoice/${invoiceRefNo}`, invoice)).body.message.detail).toMatch(/can no longer be changed/);

  const finance = (financeAmt: number, user = "founder", disbursementCcy = "INR") =>
    send(user, "POST ext/v1/finance", { invoiceList: [{ invoiceRefNo }], disbursementCcy, financeAmt });
  // The limit is 80% of 1,346.91, which is 1,077.528 and rounds to 1,077.53. This asks for 0.01
  // more. The refused request must not use up any of the limit, or the two loans below wouldn't
  // fit.
  expect((await finance(1077.54)).body.message.detail).toBe("The program finances up to INR 1077.53 for this.");
  expect((await finance(100, "buyer")).body.message.detail).toMatch(/not the borrower/);
  expect((await finance(1000)).status).toBe(201);
  expect((await read("founder", `invoice?invoiceRefNo=${invoiceRefNo}&role=S`)).invoiceList[0].invoiceStatus).toBe("Partially Financed");
  // 1,000 + 77.53 is exactly the limit, so a loan that reaches it is still granted and turns the
  // status from partly to fully financed.
  expect((await finance(77.53)).status).toBe(201);
  expect((await read("buyer", `invoice?invoiceRefNo=${invoiceRefNo}&role=B`)).invoiceList[0].invoiceStatus).toBe("Financed");
  const { data } = await read("founder", "finances?txnStatus=Auth");
  // Loans are listed newest first, so the second one leads.
  expect(data.slice(0, 2).map(({ financeAmt }: { financeAmt: number }) => financeAmt)).toEqual([77.53, 1000]);
});

test("money that was already lent on an invoice can't be borrowed again, and invoices in two currencies can't be financed together", async () => {
  // Gives the reason of a refusal, or undefined if the loan was granted. That's why success is
  // checked with `toBeUndefined`.
  const finance = async (financeAmt: number, disbursementCcy: string, ...numbers: string[]) => {
    const invoiceList = numbers.map((invoiceRefNo) => ({ invoiceRefNo }));
    return (await send("founder", "POST ext/v1/finance", { invoiceList, disbursementCcy, financeAmt })).body.message?.detail;
  };
  const [partly, dollars] = ["INV0000110", "INV0000106"];
  expect(await finance(100, "INR", partly, dollars)).toBe("The invoices must have the same program, party and currency.");
  // 80% of 200,000, of which 80,000 are already lent.
  expect(await finance(80_000.01, "INR", partly)).toBe("The program finances up to INR 80000 for this.");
  expect(await finance(80_000, "INR", partly)).toBeUndefined();
  // With nothing left to lend, the reason names the invoice instead of giving a limit of zero.
  expect(await finance(0.01, "INR", partly)).toBe("Invoice ST-2405 is already financed.");
  expect(await finance(4_000.01, "USD", dollars)).toBe("The program finances up to USD 4000 for this.");
  expect(await finance(4_000, "USD", dollars)).toBeUndefined();
  const { data } = await read("founder", "finances?txnStatus=Auth");
  expect(data.slice(0, 2)).toMatchObject([
    { financeAmt: 4_000, financeAmtCcy: "USD" },
    { financeAmt: 80_000, financeAmtCcy: "INR" },
  ]);
  // The ledger is in order of booking, the reverse of the list of loans above. Each loan is paid
  // out to an account in its own currency: the one ending in 9001 for rupees and the one ending in
  // 9003 for dollars.
  const paidOut = ledger.filter(({ description }) => /^Finance/.test(description));
  expect(paidOut.map(({ key, amount }) => [key.accountId.slice(-4), amount])).toEqual([
    ["9001", inr(80_000)],
    ["9003", { amount: 4_000, currency: "USD" }],
  ]);
});

test("a loan on an invoice is repaid with interest on its due date", async () => {
  bank.moveOn(36); // the loan of 120,000 was due the day before
  const { data } = await read("founder", "finances?txnStatus=Auth");
  const loan = data.find(({ financeRefNo }: { financeRefNo: string }) => financeRefNo === "FIN0000501");
  // 120,000 × 9.5% × 55 / 365 is 1,717.808, rounded to two decimals, so a year counts as 365 days.
  const interest = 1_717.81; // of 55 days at 9.5 per cent
  expect(loan).toMatchObject({ status: "Repaid", outstandingAmount: 0, repaidPrincipal: 120_000, repaidInterest: interest });
  // Principal and interest leave the account as one debit of 121,717.81, not as two entries.
  const entry = ledger.find(({ description }) => description === "Finance FIN0000501 paid back");
  expect(entry).toMatchObject({ transactionType: "D", amount: { amount: 120_000 + interest, currency: "INR" } });
});

test("a buyer pays an invoice on its due date, or on the day of acceptance if that is later, and an overdue loan costs a penalty", async () => {
  const due = (days: number) => ({ invoiceDate: day(0).slice(0, 10), invoiceDueDate: day(days).slice(0, 10) });
  // Without discount and tax the total stays at 1,234, the amount expected in the ledger below.
  await raise("founder", { ...due(3), discountPercentage: 0, taxPercentage: 0 }); // counts as accepted after ten days
  const paid = () =>
    ledger.filter(({ description }) => /^Invoice/.test(description)).map((entry) => [entry.description, entry.amount.amount]);
  bank.moveOn(10);
  const { data } = await read("founder", "finances?txnStatus=Auth");
  // For the figures below, 40,000 × 9.5% × 100 / 365 is 1,041.10 and 40,000 × 2% × 8 / 365 is
  // 17.53. Without both, `repaidAmount` leaves 60,000, so it counts more principal than the 40,000
  // that bore this interest.
  const overdue = data.find(({ financeRefNo }: { financeRefNo: string }) => financeRefNo === "FIN0000503");
  // On 40,000 for 100 days at 9.5%, and for 8 days at 2% more.
  expect(overdue).toMatchObject({ status: "Repaid", repaidInterest: 1_041.1, repaidOverdueInterest: 17.53, repaidAmount: 61_058.63 });
  // The invoice was due on day 3, but a payment has to wait for the acceptance, so nothing is
  // booked yet.
  expect(paid()).toEqual([]);
  // Moves add up, so this is day 26. Each payment then makes two entries, one that names the
  // supplier and one that names the buyer.
  bank.moveOn(16);
  const { invoiceList } = await read("buyer", "invoices?role=B&paymentStatus=PAID");
  expect(invoiceList.map(({ invoiceNumber }: { invoiceNumber: string }) => invoiceNumber)).toEqual(["ST-2390", "ST-9001", "ST-2402"]);
  expect(paid()).toEqual([
    ["Invoice ST-9001 of Sample Textiles Ltd", 1_234],
    ["Invoice ST-9001 paid by Northern Retail Ltd", 1_234],
    ["Invoice ST-2402 of Sample Textiles Ltd", 250_000],
    ["Invoice ST-2402 paid by Northern Retail Ltd", 250_000],
  ]);
});

test("the buyer's maker can decide on an invoice while the supplier's request to cancel it awaits approval", async () => {
  const buyer = users.find(({ userName }) => userName === "buyer")!;
  // The buyer's company needs someone who can approve, since `buyer` becomes a maker whose
  // decisions have to wait. The copy gets its own name and duty and shares the rest.
  users.push({ ...buyer, userName: "owner", duty: "approver" });
  buyer.duty = "maker";
  preferencesOf("000922")!.approvalFlow = "SEQUENTIAL";
  // The query ends with the parameter's name, so each request below only appends its value.
  const address = "PUT ext/v1/invoice/INV0000101/status?remarks=&invoiceStatus";
  expect((await send("maker", `${address}=CANCELLED`)).status).toBe(202);
  expect((await send("clerk", `${address}=CANCELLED`)).body.message.detail).toMatch(/Another request for this already awaits approval/);
  // 202 means that the request was taken but awaits approval. A second request from the supplier's
  // side is refused, while one from the other company isn't blocked by it.
  expect((await send("buyer", `${address}=ACCEPTED`)).status).toBe(202);
});

test("an invoice with invalid data is refused, and data that the bank knows itself is ignored", async () => {
  const cases: [changes: object, reason: string][] = [
    [{ programCode: "PRG1001", buyerId: "000933" }, "You aren't the supplier in this program."],
    [{ buyerId: "000933" }, "This buyer isn't in the program."],
    [{ programCode: "PRG1003" }, "This program is closed."],
    [{ invoiceNumber: "ST-2401" }, 'You have already sent an invoice "ST-2401".'],
    [{ invoiceDueDate: "2989-12-31" }, "The due date can't be before the invoice date."],
    [{ discountPercentage: 101 }, "The discount or the tax isn't a valid percentage."],
    [
      { invoiceCommodityGridList: [{ commodityName: "Yarn", quantity: 3, costPerUnit: 0.1 }] },
      "The invoice's amount doesn't match the total of its commodities.",
    ],
  ];
  // The full text is compared, so each case must fail on its own rule and not on an earlier check.
  // The commodities, for example, come to 3 × 0.1 = 0.3 and not to 1,234.
  for (const [changes, reason] of cases) expect((await raise("founder", changes)).body.message.detail).toBe(reason);
  // The bank ignores data that it knows itself.
  const { body } = await raise("founder", {
    invoiceNumber: "ST-9002",
    invoiceStatus: "ACCEPTED",
    supplierId: "000933",
    totalInvoiceAmount: 1,
  });
  const [{ invoiceRefNo }] = body.jsonNode.invoiceList;
  const [raised] = (await read("founder", `invoice?invoiceRefNo=${invoiceRefNo}`)).invoiceList;
  expect(raised).toMatchObject({ invoiceStatus: "Raised", supplierId: "000900", totalInvoiceAmount: 1346.91 });
});

test("a program can't lose a counterparty with open invoices, and only its anchor can change it", async () => {
  const [program] = (await read("founder", "program?programCode=PRG1002&role=S&detailed=true")).data;
  expect(program).toMatchObject({ viewer: false, ScfTmProgramSpokeMasterDTO: [{ role: "S", relation: "A" }] });
  // The whole program is sent back with the changes on top, so a list in `changes` replaces the
  // old one instead of adding to it.
  const change = (user: string, changes: object) => send(user, "PUT ext/v1/program/7002", { ...program, ...changes });
  const others = [{ spokeId: "NC000202" }];
  // This list holds only the new counterparty, which would drop Northern Retail Ltd while its
  // invoices are open.
  expect((await change("founder", { ScfTmProgramSpokeMasterDTO: others })).body.message.detail).toMatch(
    /Northern Retail Ltd has outstanding/,
  );
  // Nothing is changed here, so the refusal depends only on who asks.
  expect((await change("buyer", {})).status).toBe(403);
  expect((await change("founder", { ScfTmProgramSpokeMasterDTO: [...program.ScfTmProgramSpokeMasterDTO, ...others] })).status).toBe(200);
  expect((await send("founder", "POST ext/v1/program", program)).body.message.detail).toBe('A program "PRG1002" already exists.');
  const entries = (await read("founder", "programs?role=B&includecloseandunauth=true")).data;
  expect(entries.map(({ details }: { details: unknown[] }) => details.length)).toEqual([2, 1]);
  // A counterparty sees neither the others in a program nor what they owe.
  const [seen] = (await read("buyer", "program?programCode=PRG1002&role=B&detailed=true")).data;
  // The program has two counterparties by now, yet the buyer gets a single entry.
  expect(seen.ScfTmProgramSpokeMasterDTO).toHaveLength(1);
});

test("an invoice that its buyer doesn't decide on is accepted after some days, and financed if the program says so", async () => {
  const [program] = (await read("founder", "program?programCode=PRG1002&role=S&detailed=true")).data;
  expect((await send("founder", "PUT ext/v1/program/7002", { ...program, autoFinanceApplicable: true })).status).toBe(200);
  const invoiceRefNo = (await raise("founder", { discountPercentage: 0, taxPercentage: 0 })).body.jsonNode.invoiceList[0].invoiceRefNo;
  const statusNow = async () => (await read("buyer", `invoice?invoiceRefNo=${invoiceRefNo}&role=B`)).invoiceList[0].invoiceStatus;
  // Nine days are too few for the acceptance, and the two days after them make eleven, which is
  // enough. The loan is then 80% of 1,234, which is 987.20.
  bank.moveOn(9);
  expect(await statusNow()).toBe("Raised");
  bank.moveOn(2);
  expect(await statusNow()).toBe("Financed");
  expect((await read("founder", "finances?txnStatus=Auth")).data[0]).toMatchObject({
    financeAmt: 987.2,
    counterPartyName: "Northern Retail Ltd",
  });
});

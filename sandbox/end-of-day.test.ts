/*
 * Checks what the bank does by itself as days pass: instalments, maturities, transfers between
 * linked accounts, cheques, reports and branch changes. Each test prepares its case through
 * requests or by booking in the ledger, lets days go by, and then compares balances, entries or
 * answers. The tests hold the bank's own records, so an account that was looked up before the days
 * pass shows its new state afterwards. Many expected figures rest on the sample data, such as the
 * 85,000 in the joint account.
 */
import { describe, expect, test } from "vitest";
import { bank, send } from "@/test/bank";
import { accounts, type Deposit } from "./data/accounts";
import { inr } from "./data/amounts";
import { day } from "./data/dates";
import { book, ledger } from "./data/ledger";

const savings = "100400008151";
const joint = "A8152";
const loan = "100450008230";

/**
 * The call is part of the compared value, so a failure shows which request was refused and the
 * reason that the bank gave. Tests that expect a refusal use send instead.
 */
const ask = async (call: string, body?: object, headers?: Record<string, string>) => {
  const answer = await send("saver", call, body, headers);
  expect([call, answer.status < 300, answer.body.message?.detail]).toEqual([call, true, undefined]);
  return answer.body;
};
/** Lets days pass. Everything that is due on them is done before this returns. */
const later = async (days: number) => {
  bank.moveOn(days);
  // Once this request is answered, the work that fell due is finished, and tests can look at
  // accounts and ledger directly.
  await ask("GET accounts/demandDeposit");
};
/**
 * The kind is only asserted, not checked. An unknown number gives undefined, which fails at the
 * first use of a property.
 */
const account = <Kind>(number: string) => accounts.find(({ id }) => id.value === number) as Kind;
/**
 * Amounts come in ledger order and without direction: 1,000 taken from an account and 1,000 paid
 * into it look the same.
 */
const entries = (number: string, words: RegExp) =>
  ledger.filter(({ key, description }) => key.accountId === number && words.test(description)).map(({ amount }) => amount.amount);

/**
 * The given fields are spread last, so a test can replace a default, as the recurring deposit does
 * with module and payInInstruction.
 */
const opening = (more: object) => ({
  module: "CON",
  rollOverType: "A",
  payInInstruction: [{ accountId: { value: savings, displayValue: "" } }],
  payoutInstructions: [{ type: "O", accountId: { value: savings, displayValue: "" }, percentage: 100, payoutComponentType: "P" }],
  ...more,
});

describe("at the end of each day", () => {
  test("a recurring deposit collects its instalment from the account that opened it, or is in arrears", async () => {
    const { termDepositDetails } = await ask(
      "POST cz/v1/tddetails/rdOpen",
      opening({
        productDTO: { productId: "251" },
        module: "RD",
        principalAmount: inr(1_000),
        tenure: { years: "1", months: "0", days: "0" },
        payInInstruction: [{ accountId: { value: joint, displayValue: "" } }],
      }),
    );
    const { value } = termDepositDetails.id;
    const opened = account<Deposit>(value);
    // Two months have at most 62 days and three have at least 89, so 63 days bring exactly two
    // instalments after the one paid at opening.
    await later(63);
    expect(opened.currentBalance.amount).toBe(3_000);
    expect(entries(joint, new RegExp(opened.id.displayValue))).toEqual([1_000, 1_000, 1_000]);
    const linked = account<Deposit>("100400008155");
    await ask(`POST accounts/demandDeposit/${joint}/sweepInInstructions`, { providerAccountId: linked.id });
    // These bookings set the balances to exactly 50 and 900. Together that is 950, which is less
    // than the instalment of 1,000, so even the linked account can't save it.
    book(linked, 50 - linked.currentBalance.amount, "Spent");
    book(account(joint), 900 - account<Deposit>(joint).currentBalance.amount, "Spent");
    await later(31);
    expect(opened.currentBalance.amount).toBe(3_000);
    expect(entries(joint, /Sweep/), "linked accounts move nothing for an instalment that can't be paid").toEqual([]);
  });

  test("a deposit that matures pays each account its share", async () => {
    const deposit = account<Deposit>("100430008210"); // 60 per cent of its interest to the own account, 40 elsewhere
    const interest = deposit.maturityAmount.amount - 500_000;
    // A part of a day is rounded up and one day is added, so that the end of the maturity date has
    // certainly passed.
    await later(Math.ceil((Date.parse(deposit.maturityDate) - Date.now()) / 86_400_000) + 1);
    expect(entries(savings, /8210/)).toEqual([expect.closeTo(interest * 0.6, 1)]);
    // Only the interest leaves the deposit. The principal of 500,000 stays in it and the deposit
    // goes on.
    expect(deposit).toMatchObject({ status: "ACTIVE", currentPrincipalAmount: { amount: 500_000 } });
  });

  test("a deposit that matures while it secures a loan is paid out once the loan is closed", async () => {
    const { termDepositDetails } = await ask(
      "POST accounts/deposit",
      opening({
        productDTO: { productId: "TD01" },
        principalAmount: inr(60_000),
        tenure: { years: "0", months: "0", days: "7" },
      }),
    );
    const deposit = account<Deposit>(termDepositDetails.id.value);
    await ask("POST cz/v1/loandeposit", {
      tdAccount: deposit.id.value,
      casaAccount: savings,
      tdDepositNo: "1",
      casaProductCode: "181",
      tenureMonths: 0,
      rateOfInterest: 4.75,
      depositAmt: deposit.principalAmount,
      loanAmount: inr(10_000),
    });
    // The new loan is the last account in the list, so this must be read before another account is
    // opened. Inside this test the name hides the loan number declared at the top.
    const loan = accounts.at(-1)!.id;
    const repayment = { loanAccountId: loan, casaAcctNo: { value: savings }, amt: 10_000 };
    // The repayment would cover the whole loan of 10,000 and is refused. The loan is ended through
    // closeaccount below.
    expect((await send("saver", `POST accounts/loan/${loan.value}/repayments`, repayment)).body.message.code).toBe("PERN_LON_0002");
    // Eight days go past the tenure of seven. The deposit then waits as MATURED, because the loan
    // still holds it, and becomes CLOSED when the loan is closed.
    await later(8);
    expect(deposit.status).toBe("MATURED");
    await ask("POST cz/v1/loandeposit/closeaccount", { ldAccount: loan.value, casaAccount: savings });
    expect(deposit.status).toBe("CLOSED");
    // The first 60,000 went into the deposit and the second came back. The interest is 60,000 ×
    // 0.035 × 7 / 365 = 40.27.
    expect(entries(savings, new RegExp(`Deposit ${deposit.id.displayValue}`))).toEqual([60_000, 60_000, 40.27]); // 3.5 % for seven days
  });

  test("linked accounts balance an account that is overdrawn", async () => {
    const [target, deposit] = [account<Deposit>(joint), account<Deposit>("100430008216")];
    await ask(`POST accounts/demandDeposit/${joint}/sweepInInstructions`, { providerAccountId: deposit.id });
    book(target, -100_000, "Cheque"); // the account had 85,000
    await later(1);
    expect(target.currentBalance.amount).toBeGreaterThanOrEqual(0);
    // The cheque left 85,000 - 100,000 = -15,000, and the deposit gives up just that much, not its
    // whole principal.
    expect(deposit.currentPrincipalAmount.amount).toBe(64_250.75 - 15_000);
    // The deposit has 49,250.75 left, which is less than this cheque, so the second transfer uses
    // it up.
    book(target, -60_000, "Cheque");
    await later(1);
    const { sweepInInstructions } = await ask(`GET accounts/demandDeposit/${joint}/sweepInInstructions`);
    expect(sweepInInstructions, "the link ends with the deposit").toBeUndefined();
  });

  test("linked accounts add what a payment lacks, but move nothing if that still isn't enough", async () => {
    const [payer, provider] = [account<Deposit>(joint), account<Deposit>(savings)];
    const has = provider.availableBalance.amount;
    const repay = async (amt: number) =>
      (await send("saver", `POST accounts/loan/${loan}/repayments`, { loanAccountId: { value: loan }, casaAcctNo: payer.id, amt })).body;
    await ask(`POST accounts/demandDeposit/${joint}/sweepInInstructions`, { providerAccountId: provider.id });
    // The payment is more than both accounts hold. That both balances are unchanged afterwards
    // shows that no money moves before the whole amount is known to be there.
    expect((await repay(800_000)).message.code).toBe("PERN_PAY_0001");
    expect([payer.availableBalance.amount, provider.availableBalance.amount]).toEqual([85_000, has]);
    await repay(90_000);
    // The payer gives its 85,000 first, and the provider adds only the missing 90,000 - 85,000 =
    // 5,000.
    expect([payer.availableBalance.amount, provider.availableBalance.amount]).toEqual([0, has - 5_000]);
  });

  test("a deposited cheque is credited once, on the day on which it clears", async () => {
    const unclear = async () => (await ask(`GET cz/v1/UnclrFunds/${savings}`)).unclearFunds;
    expect(await unclear()).toMatchObject([{ description: "Cheque 004417" }]);
    await later(1);
    expect(entries(savings, /Cheque 004417/)).toEqual([]);
    await later(30);
    expect(await unclear()).toBeUndefined();
    // Many days have ended since the cheque cleared, so a single entry shows that it isn't
    // credited again on later days.
    expect(entries(savings, /Cheque 004417/)).toEqual([12_500]);
  });

  test("an announced cheque is paid on its date, or returned if the account doesn't have enough money", async () => {
    const cheque = (chequeNumber: string, amount: number, days: number) =>
      ask("POST cz/v1/cpps/cheques", {
        accountId: { value: joint, displayValue: "" },
        chequeNumber,
        chequeDate: day(days).slice(0, 10),
        amount: inr(amount),
        payeeName: "Nila Kapoor",
        micrCode: "641002003",
      });
    await cheque("815210", 1_200.5, 0);
    // This is far more than the account holds, so the cheque is accepted now and fails only on its
    // date.
    await cheque("815211", 800_000, 2);
    const told = async () => {
      const { cheques } = await ask("GET cz/v1/cpps/cheques");
      return cheques.map(({ statusDescription }: { statusDescription: string }) => statusDescription);
    };
    expect(await told()).toEqual(["Accepted", "Accepted"]);
    await later(1);
    expect(await told()).toEqual(["Paid", "Accepted"]);
    await later(2);
    expect(await told()).toEqual(["Paid", "Returned"]);
    // The returned cheque leaves no entry under its number, so only the 1,200.50 of the paid one
    // is found.
    expect(entries(joint, /^Cheque 8152/)).toEqual([1_200.5]);
  });

  test("a cheque book is first dispatched and then delivered, which adds its cheques", async () => {
    const leaves = async () => (await ask(`GET accounts/demandDeposit/${savings}/issuedCheques`)).issuedCheques.length;
    const tracked = async () => (await ask(`GET cz/v1/chequeBook/status?accountNo=${savings}`)).chequeBookRequests[0];
    expect(await leaves()).toBe(20);
    await ask(`POST accounts/demandDeposit/${savings}/chequeBooks`, {
      accountId: { value: savings, displayValue: "" },
      noOfChequeLeaves: "50",
      currency: "INR",
      chequeBookTypeList: [],
      chequeDeliveryDetailsDTO: {},
    });
    // The request moves on by at most one stage a day, so days are passed one at a time to see
    // each stage.
    await later(1);
    expect(await tracked()).toMatchObject({ chqStatus: "Requested" });
    await later(1);
    expect(await tracked()).toMatchObject({ chqStatus: "Dispatched", courierName: "City Courier" });
    await later(1);
    expect(await tracked()).toMatchObject({ chqStatus: "Delivered" });
    // The 50 leaves of the new book are added to the 20 that were there.
    expect(await leaves()).toBe(70);
  });

  test("customers get alerts about instalments that were due while they were away, and about payments that weren't possible", async () => {
    const transfer = { debitAccountId: { value: joint }, creditAccountId: { value: savings }, amount: inr(800_000) };
    const schedule = { frequency: "50", startDate: day(1).slice(0, 10) };
    const { instructionId } = await ask("POST payments/transfers/self", { ...transfer, schedule });
    await ask(`PATCH payments/instructions/${instructionId}`);
    // All days pass in one step and the customer's next request comes only after them. Two due
    // dates of the transfer and two of the loan lie in between, and each must have its own alert.
    await later(62);
    const { alertDTOs } = await ask("GET mailbox/alerts");
    const told = alertDTOs.map(({ messageBody }: { messageBody: string }) => messageBody);
    expect(told.filter((text: string) => text.includes("INR 8,00,000.00 to your account xxxxxxxx8151"))).toHaveLength(2);
    expect(told.filter((text: string) => /^The installment for your loan xxxxxxxx8230/.test(text))).toHaveLength(2);
  });

  test("a daily report contains the balances of its own day", async () => {
    const schedule = { startDate: day(0).slice(0, 10), endDate: day(9).slice(0, 10) };
    await ask("POST reports/requests", { format: "CSV", frequency: "DAILY", reportCode: "U3", reportParams: {}, ...schedule });
    await later(1);
    book(account(joint), 15_000, "Refund");
    await later(2);
    const { listResponseDTO: made } = await ask("GET reports/reportProcessHistory?reportType=U3");
    const held: (string | undefined)[] = [];
    for (const { reportRequestId } of made.slice(0, 4)) {
      // The report is a file and not a JSON answer, so its text is read and ask isn't used.
      const { text } = await send("saver", `GET reports/reportProcessHistory/${reportRequestId}`);
      held.push(/xxxxxxxx8152,[^,]*,([\d.]+)/.exec(text)?.[1]);
    }
    // The newest report comes first. Three were made with 85,000 + 15,000 = 100,000, while the
    // oldest of the four keeps the balance from before the refund.
    expect(held).toEqual(["100000.00", "100000.00", "100000.00", "85000.00"]);
  });

  test("an account is moved to another branch at the end of the day", async () => {
    const move = (branchCode: string) =>
      send("saver", "POST cz/v1/transferSA", { accountId: { value: savings, displayValue: "" }, branchCode });
    // The account is already at branch 1004, so a move there is refused.
    expect((await move("1004")).body.message.code).toBe("PERN_TSA_0002");
    expect((await move("1001")).status).toBeLessThan(300);
    // The accepted request changes nothing yet. The branch is replaced only when the day ends.
    expect(account<Deposit>(savings).branchCode).toBe("1004");
    await later(1);
    expect(account<Deposit>(savings).branchCode).toBe("1001");
  });
});

/*
 * Checks that amounts are in dollars when MARKET is "beta": repayments, exchange rates, deposits,
 * totals, limits and alerts. Requests are sent as one of two customers, and the loan is opened
 * directly in the ledger. Tests that change data reset the bank first, while the others only read
 * or calculate.
 */
import { expect, test, vi } from "vitest";
import { bank, send } from "@/test/bank";
import { loan } from "./data/accounts";
import { inr } from "./data/amounts";
import { day } from "./data/dates";
import { openAccount } from "./data/ledger";
import { parties } from "./data/parties";

// Imports are evaluated before this line, so the setting reaches only code that reads it
// afterwards.
vi.stubEnv("MARKET", "beta");

const checking = "100500009511";

const figure = async (list: string, number: string, name: string): Promise<number> => {
  const { body } = await send("texan", `GET accounts/${list}`);
  // An account that isn't in the list makes this throw, so a wrong number can't pass as a missing
  // amount.
  return body.accounts.find(({ id }: { id: { value: string } }) => id.value === number)[name].amount;
};

test("a loan in dollars is repaid from an account in dollars", async () => {
  bank.reset();
  const { id } = openAccount(loan(parties.grace, "100550009512", "Personal Loan", 0, 24, 9, { currencyCode: "USD" }), [
    -1_000,
    "Disbursement",
  ]);
  // Read after the loan is opened, so that the difference below comes from the repayment alone.
  const before = await figure("demandDeposit", checking, "availableBalance");
  const repayment = { loanAccountId: id, casaAcctNo: { value: checking }, amt: 400.5 };
  expect(await send("texan", `POST accounts/loan/${id.value}/repayments`, repayment)).toMatchObject({ status: 201 });
  // The disbursement is booked as -1,000, but the debt is reported as a positive amount: 1,000 -
  // 400.50 = 599.50.
  expect(await figure("loan", id.value, "outstandingAmount")).toBe(599.5);
  expect(await figure("demandDeposit", checking, "availableBalance")).toBeCloseTo(before - 400.5, 2);
});

test("other currencies are exchanged into dollars", async () => {
  const { body } = await send("texan", "GET forex/currencyPairs");
  expect(body.exchangeRateCurrency).toContainEqual({ ccy1: "INR", ccy2: ["USD"] });
  // Searching the whole answer as text shows that no pair, however deeply nested, starts from
  // dollars.
  expect(JSON.stringify(body)).not.toContain('"ccy1":"USD"');
});

test("a deposit is calculated in dollars", async () => {
  const terms = { productCode: "TD01", tdCodProd: "TD01", tdDepositTermMths: 12, tdDepositTermDays: 0, flagTermUnit: "C" };
  const { body } = await send("texan", "POST cz/v1/tdcalculator/calculate", { ...terms, tdDepositAmt: 1_000 });
  // The amount agrees with 1.775 per cent a quarter, rounded to cents each time: 1,017.75,
  // 1,035.82, 1,054.21 and 1,072.92.
  expect(body).toMatchObject({ interestRate: 7.1, maturityAmount: { amount: 1_072.92, currency: "USD" } });
});

test("the totals of accounts are in dollars", async () => {
  const { accounts, summary } = (await send("texan", "GET accounts/demandDeposit")).body;
  // With a single account, the total must equal that account's own balance, currency included.
  expect(summary.items).toMatchObject([{ count: 1, totalActiveAvailableBalance: accounts[0].availableBalance }]);
});

test("limits are in dollars, and so are those for a new payee", async () => {
  bank.reset();
  const mayPay = async (payeeId: string) =>
    (await send("retail", `GET me/availableLimits/PC_F_INTRNL?accessPointValue=APINTERNET&payeeId=${payeeId}`)).body.amountRange;
  expect(await mayPay("7001")).toMatchObject({ maxTransaction: { amount: 10_000, currency: "USD" } });
  expect(await mayPay("7091"), "added this morning").toMatchObject({ maxTransaction: { amount: 500, currency: "USD" } });
  expect((await send("retail", "POST cz/v1/customerLimit", { packageId: "RETAIL_PREMIUM" })).body.message.detail).toMatch(
    /more than \$5,000$/,
  );
});

test("existing deposits in rupees can be read, but new ones can only be in dollars", async () => {
  expect(await send("retail", "GET accounts/deposit/100130004131")).toMatchObject({ status: 200 });
  expect(await send("retail", "GET cz/v1/tdpartialredeem/100130004131")).toMatchObject({ status: 200 });
  const { tdProductDTOList } = (await send("retail", "GET products/deposit?productModule=TD")).body;
  // Arrays must also agree in length here, so a second currency beside USD would fail.
  expect(tdProductDTOList[0].amountParameters).toMatchObject([{ currency: "USD" }]);
});

test("an alert for bills above an amount in dollars takes into account that a bill is in rupees", async () => {
  bank.reset();
  const countAlerts = async () => (await send("retail", "GET mailbox/alerts")).body.alertDTOs.length;
  // Counted once, before both payments, so the results of pay are running totals and not alerts
  // per payment.
  const before = await countAlerts();
  const bill = {
    billerRegistrationId: "501",
    billerId: "302",
    billerType: "PRESENTMENT",
    debitAccount: { value: "100100004121" },
    paymentType: "CASA",
    billAmount: inr(500),
    paymentDate: day(0),
    paymentStatus: "COM",
    billPaymentRelDetails: [{ labelId: "3021", value: "50100412" }],
    payLater: "false",
    recurring: "false",
  };
  const subscription = { alertId: "PC_BILL", description: "A bill is paid", channels: ["ON_SCREEN"] };
  const pay = async (amount: number) => {
    const transactionLimit = { amount, currency: "USD" };
    await send("retail", "PUT alertSubscriptions/PC", { subscriptions: [{ ...subscription, transactionLimit }] });
    expect((await send("retail", "POST ebillPayments", bill)).status).toBe(201);
    return (await countAlerts()) - before;
  };
  // Comparing bare numbers would raise an alert here, since 500 is more than 100. The bill is in
  // rupees, though, and is worth less than 100 dollars.
  expect(await pay(100)).toBe(0);
  expect(await pay(1)).toBe(1);
});

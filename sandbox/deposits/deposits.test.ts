/*
 * Sends requests to a bank and checks what they do to deposits, recurring deposits, loans on
 * deposits, sweep orders and nominees. Many tests read a balance or a record, send a request, and
 * compare the two states. They share one bank and its lists, so it's reset before each test. The
 * machine's date is fixed, and bank.moveOn moves only the bank's date ahead, which is how deposits
 * mature and orders fall due within a test.
 */
import { beforeEach, describe, expect, test, vi } from "vitest";
import { unclearFunds } from "../accounts/data/unclear-funds";
import { createBank } from "../bank";
import { accounts, type Deposit } from "../data/accounts";
import { inr } from "../data/amounts";
import { day } from "../data/dates";
import { findOrRefuse } from "../server/records";
import { depositProducts } from "./data/deposit-products";

// Early in a month, so that tests don't reach its end: accounts get interest then.
vi.useFakeTimers({ now: new Date("2027-03-03T12:00"), toFake: ["Date"] });
const bank = createBank();
beforeEach(() => {
  bank.reset();
  unclearFunds.splice(0); // otherwise, cheques that clear during a test are credited, too
});

/**
 * Belongs to the user "saver", like the deposit below. It pays for new deposits in these tests and
 * receives what is paid out.
 */
const savings = "100400008151";
/**
 * Starts with a principal of 500000 rupees, on which the amounts in several tests rest.
 */
const term = "100430008210";

/** The bank's own record of a deposit. */
const kept = (key: string) => accounts.find(({ id }) => id.value === key) as Deposit;

/**
 * A request that is accepted as it stands: 100000 rupees for a year, paid from the savings account
 * and back into it. Fields in "more" replace whole fields and aren't merged into them, so a new
 * tenure of { days: 3 } has no years left.
 */
const opening = (more: object = {}) => ({
  productDTO: { productId: "TD01", name: "Term Deposit" },
  module: "CON",
  principalAmount: inr(100_000),
  tenure: { years: "1", months: "0", days: "0" },
  rollOverType: "A",
  rollOverAmount: { amount: null, currency: null },
  payInInstruction: [{ accountId: { value: savings, displayValue: "" } }],
  payoutInstructions: [{ type: "O", accountId: { value: savings, displayValue: "" }, percentage: 100, payoutComponentType: "P" }],
  nomineeDTO: null,
  ...more,
});

/**
 * Asks for the available balance as a customer would, instead of reading the record. The number
 * has to be the one in the account's ID: for any other, find gives undefined and the test fails
 * here.
 */
const balanceOf = async (call: ReturnType<typeof bank.caller>, number: string) => {
  const { body } = await call("GET accounts/demandDeposit");
  return body.accounts.find(({ id }: { id: { value: string } }) => id.value === number).availableBalance.amount;
};

describe("a deposit", () => {
  test("in foreign currency costs the bank's selling rate, as the currency calculator shows", async () => {
    const call = bank.caller("saver");
    const before = await balanceOf(call, savings);
    const dollars = { productDTO: { productId: "TD21", name: "" }, principalAmount: { amount: 1_000, currency: "USD" } };
    expect(await call("POST accounts/deposit", opening(dollars))).toMatchObject({ status: 201 });
    // 1000 dollars at 84.10 rupees each.
    expect(await balanceOf(call, savings)).toBe(before - 84_100);
    const exchange = { sellCurrency: { currency: "INR" }, buyCurrency: { currency: "USD", amount: 1_000 } };
    expect((await call("POST calculators/foreignExchange", exchange)).body.sellingCurrency.amount).toBe(84_100);
  });

  test("has the maturity amount that was quoted before, and is debited from the account", async () => {
    const call = bank.caller("saver");
    const before = await balanceOf(call, savings);
    // The header makes this a trial: the answer has the figures, but no deposit is opened.
    const trial = await call("POST accounts/deposit", opening(), { "X-Validate-Only": "Y" });
    expect(trial.body.termDepositDetails).toMatchObject({ interestRate: 7.1, maturityAmount: { currency: "INR" } });
    // Has to be checked before the real request, which changes the balance.
    expect(await balanceOf(call, savings)).toBe(before);

    const { body } = await call("POST accounts/deposit", opening());
    expect(await balanceOf(call, savings)).toBe(before - 100_000);
    const details = kept(body.termDepositDetails.id.value);
    // The figures in an answer come from a copy that is made before the deposit is opened. That's
    // why the record itself is compared with the quote here.
    expect(details.maturityAmount).toEqual(trial.body.termDepositDetails.maturityAmount);
    expect(details).toMatchObject({ status: "ACTIVE", currentPrincipalAmount: inr(100_000) });
  });

  test("runs for its whole term, even if the maturity date in the request is earlier", async () => {
    // Less than a year ahead. If this date were used, the tenure would come out as some months and
    // days instead of exactly one year.
    const maturityDate = day(360).slice(0, 10);
    const { body } = await bank.caller("saver")("POST accounts/deposit", opening({ maturityDate }));
    expect(kept(body.termDepositDetails.id.value)).toMatchObject({ interestRate: 7.1, tenure: { years: 1, months: 0, days: 0 } });
  });

  test("is opened after midnight with the confirmed rate, though its maturity amount differs by a day's interest", async () => {
    const call = bank.caller("saver");
    // The undefined tenure replaces the one in the default request, so that the deposit ends on a
    // fixed date. Only then does a later start make it shorter.
    const terms = { tenure: undefined, maturityDate: "2028-06-15" };
    const { body } = await call("POST accounts/deposit", opening(terms), { "X-Validate-Only": "Y" });
    const { interestRate, maturityAmount } = body.termDepositDetails;
    bank.moveOn(1);
    // Sends back the confirmed figures as a client does. The maturity amount no longer fits, but
    // only the rate is compared.
    const opened = await call("POST accounts/deposit", opening({ ...terms, interestRate, maturityAmount }));
    expect(opened).toMatchObject({ status: 201, body: { termDepositDetails: { interestRate } } });
    // One day less until the same maturity date means one day less of interest.
    expect(opened.body.termDepositDetails.maturityAmount.amount).toBeLessThan(maturityAmount.amount);
  });

  test("has the interest that the customer has confirmed or, after an approval, that of the day", async () => {
    const account = { accountId: { value: "100300009002", displayValue: "" } };
    const accountsOfCompany = { payInInstruction: [account], payoutInstructions: [{ type: "O", ...account }] };
    // This request isn't carried out yet. It waits for an approval, for which the answer gives a
    // reference number.
    const { body } = await bank.caller("maker")("POST accounts/deposit", opening({ interestRate: 7.1, ...accountsOfCompany }));
    const product = findOrRefuse(depositProducts, "TD01", "productId");
    // Lowers the rate from 7.1 to 4 while the maker's request is waiting.
    product.slabs = product.slabs.map((one) => ({ ...one, rate: 4 }));
    // The saver needs no approval, so the confirmed 7.1 is compared with 4 at once, and the
    // deposit is refused.
    expect(await bank.caller("saver")("POST accounts/deposit", opening({ interestRate: 7.1 }))).toMatchObject({ status: 400 });
    // The approval comes a day after the request, so that the opening date shows which of the two
    // days counts.
    bank.moveOn(1);
    await bank.caller("director")(`PATCH transactions/${body.status.referenceNumber}`, { action: "APPROVE" });
    // The approved deposit is the newest account, as the saver's was refused. It starts on the day
    // of the approval, with the rate of that day.
    expect(accounts.at(-1)).toMatchObject({ interestRate: 4, openingDate: expect.stringMatching(/^2027-03-04/) });
  });

  // The function in each row tells what stays in the deposit at maturity, given the interest:
  // nothing (A), everything (I), the principal (P) or the interest alone (T). The rest has to
  // arrive in the savings account.
  test.each([
    ["A", "CLOSED", () => 0],
    ["I", "ACTIVE", (interest: number) => 100_000 + interest],
    ["P", "ACTIVE", () => 100_000],
    ["T", "ACTIVE", (interest: number) => interest],
  ])("follows its maturity instruction (%s)", async (rollOverType, status, keptOf) => {
    const call = bank.caller("saver");
    const { body } = await call("POST accounts/deposit", opening({ rollOverType, tenure: { years: "0", months: "0", days: "7" } }));
    const { id, maturityAmount } = body.termDepositDetails;
    // Read after the opening, so the 100000 for the deposit have already left the account.
    const before = await balanceOf(call, savings);
    const left = keptOf(maturityAmount.amount - 100_000);
    // One day more than the term of seven days, so the deposit has matured by then.
    bank.moveOn(8);
    expect(await balanceOf(call, savings)).toBeCloseTo(before + maturityAmount.amount - left, 2);
    const after = kept(id.value);
    expect(after.status).toBe(status);
    expect(after.currentPrincipalAmount.amount).toBeCloseTo(left, 2);
  });

  test.each(["F", "P"])("pays out exactly the amount that was quoted for its redemption (%s)", async (typeRedemption) => {
    const call = bank.caller("saver");
    const before = await balanceOf(call, savings);
    // A full redemption needs no amount, so it's null. The partial one has fractions, to show that
    // quote and payout are rounded alike.
    const record = {
      accountId: { value: term, displayValue: "" },
      typeRedemption,
      redemptionAmount: { amount: typeRedemption === "P" ? 123_456.78 : null, currency: "INR" },
      payoutInstructions: [{ type: "O", accountId: { value: savings, displayValue: "" } }],
    };
    const { redemptionDetailDTO: told } = (await call(`POST accounts/deposit/${term}/penalities`, record)).body;
    // With no charge, the test couldn't tell whether the quote and the payout both deduct it.
    expect(told.charges.amount).toBeGreaterThan(0);
    const { status, body } = await call(`POST accounts/deposit/${term}/redemptions?simulation=false`, record);
    expect(status).toBe(201);
    // Compared in whole paise, as subtracting two balances can leave tiny errors in the fractions.
    expect(Math.round(((await balanceOf(call, savings)) - before) * 100)).toBe(Math.round(told.netCreditAmt.amount * 100));
    const after = kept(term);
    expect(after.status).toBe(typeRedemption === "P" ? "ACTIVE" : "CLOSED");
    expect(after.currentPrincipalAmount).toEqual(told.revisedPrincipalAmount);
    if (typeRedemption === "P") expect(after.maturityAmount).toEqual(told.revisedMaturityAmount);
    // The reference number of the redemption also has to open its receipt as a paper.
    const receipt = `/pern/v1/payments/payouts/domestic/${body.status.referenceNumber}?media=application/pdf`;
    expect((await bank.browser("saver")(receipt)).status).toBe(200);
  });

  test.each([
    ["its product requires", term],
    ["its product requires and what is pledged", "100430008214"],
  ])("keeps what %s, even if an amount with fractions is taken out", async (_, tdAccount) => {
    const call = bank.caller("saver");
    const takeOut = async (redemptionAmount: number) =>
      (await call("POST cz/v1/tdpartialredeem", { tdAccount, redemptionAmount, casaAccount: savings })).status;
    const most = (await call(`GET cz/v1/tdpartialredeem/${tdAccount}`)).body.partialRedeemAmount;
    // The three run one after another, and their order matters. One rupee above the limit is
    // refused. Half a rupee above it passes, as both amounts are rounded down. That leaves
    // slightly less than the required minimum, so the limit is then 0 and even 0.50 is refused.
    expect([await takeOut(most + 1), await takeOut(most + 0.5), await takeOut(0.5)]).toEqual([400, 201, 400]);
  });

  test("isn't debited if it can't be opened", async () => {
    const call = bank.caller("saver");
    const before = await balanceOf(call, savings);
    // A deposit of 100000 can't be renewed with 900000.
    const impossible = opening({ rollOverType: "S", rollOverAmount: { amount: 9e5, currency: "INR" } });
    expect((await call("POST accounts/deposit", impossible, { "X-Validate-Only": "Y" })).status).toBe(400);
    expect((await call("POST accounts/deposit", impossible)).status).toBe(400);
    // Without a payout instruction, the deposit is refused as well. The balance below shows that
    // none of the three requests took money before it failed.
    expect((await call("POST accounts/deposit", opening({ payoutInstructions: [] }))).status).toBe(400);
    expect(await balanceOf(call, savings)).toBe(before);
  });

  test("stays open if the account for the payout is refused", async () => {
    const call = bank.caller("retail");
    const to = { payoutInstructions: [{ type: "O", accountId: { value: "100100004123" } }] };
    expect((await call("POST accounts/deposit/100130004131/redemptions?simulation=false", to)).status).toBe(400);
    // The refusal has to come before anything is taken out, so both the status and the balance
    // must be unchanged.
    expect(kept("100130004131")).toMatchObject({ status: "ACTIVE", currentBalance: { amount: 400_000 } });
  });

  test("has exactly the remaining amount after a partial redemption, even if it was paid in at several times", async () => {
    const call = bank.caller("saver");
    const topUp = { amount: inr(100), sourceAccountId: { value: savings }, account: { value: term } };
    // Two top-ups of 100 on top of the 500000, so that the partial redemption has to deal with
    // amounts from several times.
    for (let times = 0; times < 2; times++) await call(`POST accounts/deposit/${term}/topUps?simulation=false`, topUp);
    await call("POST cz/v1/tdpartialredeem", { tdAccount: term, redemptionAmount: 333_333.33, casaAccount: savings });
    const { currentPrincipalAmount, maturityAmount } = kept(term);
    // 500000 + 200 - 333333.33. Rounding each payment by itself could miss this by a paisa.
    expect(currentPrincipalAmount.amount).toBe(166_866.67);
    // Only a quote: it shows that a full redemption would start from exactly the same remainder.
    const { redemptionDetailDTO: whole } = (await call(`POST accounts/deposit/${term}/penalities`, { typeRedemption: "F" })).body;
    expect(whole.redemptionAmount.amount).toBe(166_866.67);
    // Keeping the rest until maturity must bring more than closing the deposit now.
    expect(maturityAmount.amount).toBeGreaterThan(whole.netCreditAmt.amount);
  });

  const payout = { payoutInstructions: [{ type: "O", accountId: { value: savings } }] };
  // Each row has a name, an address, a request and a word from the expected message. The two large
  // amounts reach different checks: limits are checked before the balance, so 9000000 fails at the
  // user's limit, while 900000 passes it and fails at the balance of the account.
  test.each([
    ["less than the product's minimum", "POST accounts/deposit", opening({ principalAmount: inr(999) }), "between 1000"],
    ["a term that the product doesn't offer", "POST accounts/deposit", opening({ tenure: { days: 3 } }), "term"],
    [
      "more than the account's balance",
      "POST accounts/deposit",
      opening({ principalAmount: { amount: 9e5, currency: "INR" }, payInInstruction: [{ accountId: { value: "A8152" } }] }),
      "too low",
    ],
    ["more than the user's limit", "POST accounts/deposit", opening({ principalAmount: { amount: 9e6, currency: "INR" } }), "limit"],
    ["closing a deposit that is already closed", "POST accounts/deposit/100430008217/redemptions", payout, "closed"],
    [
      "a sweep from a closed deposit",
      `POST accounts/demandDeposit/${savings}/sweepInInstructions`,
      { providerAccountId: { value: "100430008217" } },
      "closed",
    ],
    ["closing a pledged deposit", "POST accounts/deposit/100430008214/redemptions", payout, "loan"],
    ["closing a deposit with a printed receipt", "POST accounts/deposit/100430008215/redemptions", payout, "receipt"],
    ["closing a joint deposit early", "POST accounts/deposit/100430008213/redemptions", payout, "matures"],
    ["closing a joint recurring deposit", "POST accounts/deposit/100440008222/redemptions", payout, "singly"],
    ["renewing a deposit that can only be closed", "PUT accounts/deposit/100430008215", { rollOverType: "I" }, "applicable"],
    [
      "renewing more than the deposit will be worth",
      `PUT cz/v1/tdredeempolicy/${term}/amend`,
      { rollOverType: "S", rollOverAmount: { amount: 9e5, currency: "INR" }, ...payout },
      "less than",
    ],
    ["a payout without an account", `PUT accounts/deposit/${term}`, { rollOverType: "A" }, "where"],
    [
      "a top-up that isn't a multiple of the product's step",
      `POST accounts/deposit/${term}/topUps?simulation=true`,
      { amount: inr(150), sourceAccountId: { value: savings }, account: { value: term } },
      "multiples",
    ],
  ])("refuses %s", async (_, address, body, words) => {
    // The refusals share the status 400, so the word is what proves that the right rule refused.
    // Comparing both at once shows the actual message if a test fails.
    const answer = await bank.caller("saver")(address, body);
    expect([answer.status, answer.body.message?.detail]).toEqual([400, expect.stringContaining(words)]);
  });
});

describe("a recurring deposit", () => {
  // Its instalment is 1500 rupees, and it's behind with them.
  const late = "100440008221";
  // Serves both addresses for payments into a recurring deposit. Fields in "more" replace the
  // defaults, such as the type of payment.
  const payment = (amount: number, more: object = {}) => ({
    rdAccount: late,
    casaAccount: savings,
    topupAmt: { amount, currency: "INR" },
    rdInstallType: "T",
    ...more,
  });
  const arrears = { rdInstallType: "R", productId: "255", installmentAmount: inr(1_500) };

  test("accepts an instalment in arrears, and the next one is due later", async () => {
    const call = bank.caller("saver");
    const details = async () => (await call(`GET accounts/deposit/${late};module=RD`)).body.termDepositDetails;
    // Just the number is kept, as the record itself changes with the payment.
    const paidIn = kept(late).currentBalance.amount;
    const before = await details();
    expect((await call("POST cz/v1/arrearsadvpay", payment(1_500, arrears))).status).toBe(201);
    const after = await details();
    // The payment of 1500 is exactly one instalment, so the count goes up by one.
    expect(after.installmentDetails.noOfPaidInstallments).toBe(before.installmentDetails.noOfPaidInstallments + 1);
    expect(after.installmentDetails.nextInstallmentDate > before.installmentDetails.nextInstallmentDate).toBe(true);
    expect(kept(late).currentBalance.amount).toBe(paidIn + 1_500);
  });

  // With an instalment of 1500, 3000 is two at once and 2000 isn't a multiple. 16500 is a
  // multiple, namely eleven instalments, so it passes that rule and fails only at the limit of
  // ten.
  test.each([
    ["more than one instalment in advance", "arrearsadvpay", payment(3_000, arrears), "not equal"],
    ["an extra payment that isn't a multiple of the instalment", "tolvrdtopup", payment(2_000), "multiple"],
    ["more than ten instalments a month", "tolvrdtopup", payment(16_500), "10 times"],
  ])("refuses %s", async (_, address, body, words) => {
    expect((await bank.caller("saver")(`POST cz/v1/${address}`, body)).body.message.detail).toContain(words);
  });

  // The overview leaves out closed deposits only, so the matured one belongs to the count and to
  // the total.
  test("counts in the customer's overview even after it has matured", async () => {
    const { depositSummary } = (await bank.caller("saver")("GET cz/v1/tddetails/overview")).body;
    expect(depositSummary).toContainEqual({ type: "RD", count: 4, totalAmount: inr(70_500) }); // one has matured
  });

  test("reaches the savings goal with the instalment that was calculated for it", async () => {
    const call = bank.caller("saver");
    // The first calculator goes from the goal to the instalment, the second one from the
    // instalment back to the maturity amount. They take the same term under different names.
    const { installmentAmount } = (
      await call("POST calculators/deposit/installments", {
        productId: "251",
        maturityAmount: inr(200_000),
        inflationRate: 0,
        tenure: { year: "2", month: "6", day: "0" },
      })
    ).body;
    const request = { productId: "251", amount: installmentAmount.amount, years: 2, months: 6 };
    const { maturityAmount } = (await call("POST cz/v1/rdcalculator/calculate", request)).body;
    // The way there and back needn't meet to the paisa, but has to come within one rupee of the
    // goal.
    expect(Math.abs(maturityAmount.amount - 200_000)).toBeLessThan(1);
  });
});

test("a loan blocks the deposit until it's repaid with interest", async () => {
  const call = bank.caller("saver");
  // 450000 is the most that can be borrowed on this deposit, which is 90% of its 500000.
  const loan = {
    tdAccount: term,
    loanAmount: inr(450_000),
    casaAccount: savings,
    tdDepositNo: "1",
    rateOfInterest: 7.1,
    depositAmt: inr(500_000),
    casaProductCode: "181",
    tenureMonths: 24,
  };
  // One paisa above the limit, to show that the limit itself is still allowed but nothing more.
  const tooMuch = { ...loan, loanAmount: inr(450_000.01) };
  expect((await call("POST cz/v1/loandeposit/ldpolicy", tooMuch)).body.message.detail).toContain("borrow up to 450000");
  const before = await balanceOf(call, savings);
  await call("POST cz/v1/loandeposit", loan);
  // The new loan is an account of its own, and the last one in the list.
  const ldAccount = accounts.at(-1)!.id.value;
  expect(await balanceOf(call, savings)).toBe(before + 450_000);
  // The first loan is still open, so a second one on the same deposit is refused.
  expect((await call("POST cz/v1/loandeposit", loan)).body.message.detail).toContain("already");
  await call("POST cz/v1/loandeposit/closeaccount", { ldAccount, casaAccount: savings });
  // Repaying the loan has to release the whole amount that was on hold for it.
  expect(kept(term).holdAmount.amount).toBe(0);

  // The loan above was taken and repaid on the same day, so interest can only be seen on one that
  // has been running for longer.
  const old = (await call("GET cz/v1/loandeposit/closeaccount/100450008219")).body.outStandingLoanAmt.amount;
  expect(old).toBeGreaterThan(150_000);
});

test("a sweep-out order moves money above its threshold on its days, to an account or into a new deposit", async () => {
  const call = bank.caller("saver");
  const other = "100400008154";
  const deposits = async () => (await call("GET accounts/deposit")).body.accounts.length;
  // Everything is read before the first order is changed, as all later amounts are compared with
  // these.
  const before = { savings: await balanceOf(call, savings), other: await balanceOf(call, other), deposits: await deposits() };
  const { accounts } = (await call("GET accounts/demandDeposit")).body;
  const free = accounts.find(({ id }: { id: { value: string } }) => id.value === savings).availableBalance.amount;
  // Relative to the machine's date, which doesn't change when the bank's does.
  const day = (ahead: number) => new Date(Date.now() + ahead * 86_400_000).toISOString().slice(0, 10);
  // The balance is 25000 above the threshold. The first run moves the maximum of 12000 and leaves
  // 13000, the second one moves 12000 again and leaves 1000, which is below the minimum of 5000.
  const order = {
    sourceAccount: savings,
    startDate: day(1),
    endDate: day(3),
    thresholdAmount: free - 25_000,
    minAmount: 5_000,
    maxAmount: 12_000,
    frequency: "Daily",
    narrative: "Idle money",
  };
  await call("PUT cz/v1/sweepOrders/out/800002", { ...order, destinationType: "CASA", destinationAccount: other });
  const { sweepOrders } = (await call("GET cz/v1/sweepOrders")).body;
  // An order that pays into an account mustn't keep a product, which only makes sense for a new
  // deposit.
  expect(sweepOrders.find(({ id }: { id: string }) => id === "800002")).not.toHaveProperty("productId");
  bank.moveOn(1);
  // The bank has reached the start date, but the order hasn't moved anything yet.
  expect(await balanceOf(call, savings)).toBe(before.savings);
  // Four days after the start of the test, so the end date of the order has passed.
  bank.moveOn(3);
  // The maximum was moved twice. What is left above the threshold is less than the minimum.
  expect(await balanceOf(call, savings)).toBe(before.savings - 24_000);
  expect(await balanceOf(call, other)).toBe(before.other + 24_000);

  const terms = { destinationType: "TD", productId: "TD01", tenureMonths: 12, tenureDays: 0 };
  // Runs on a single day, the bank's current one. With a threshold of 0 the whole balance could be
  // moved, so the maximum of 12000 decides.
  await call("POST cz/v1/sweepOrders/out", { ...order, ...terms, thresholdAmount: 0, startDate: day(4), endDate: day(4) });
  bank.moveOn(1);
  // The 24000 from the first order and 12000 from this one.
  expect(await balanceOf(call, savings)).toBe(before.savings - 36_000);
  expect(await deposits()).toBe(before.deposits + 1);
});

describe("a nominee", () => {
  // An adult without a guardian by default, so that each test changes only what it's about.
  const nominee = (number: string, more: object = {}) => ({
    accountId: { value: number },
    accountType: "CSA",
    name: "Arun Subramanian",
    dateOfBirth: "1988-01-15",
    relation: "SON",
    minor: false,
    address: { country: "India" },
    guardian: null,
    ...more,
  });
  // In the last row, the nominee is born three years before the current year, while the request
  // still says that it isn't a minor. The refusal therefore has to follow from the date of birth.
  test.each([
    ["a joint account", nominee("A8152"), "singly"],
    ["an account that already has one", nominee(savings), "already"],
    ["a minor without a guardian", nominee("100400008154", { dateOfBirth: `${new Date().getFullYear() - 3}-01-15` }), "guardian"],
  ])("is refused for %s", async (_, body, words) => {
    expect((await bank.caller("saver")("POST nominee", body)).body.message.detail).toContain(words);
  });

  test("shows on the account until it is deleted", async () => {
    const call = bank.caller("saver");
    // Asks the bank again on each call, so the same function shows the state before and after the
    // deletion.
    const registered = async () =>
      (await call("GET accounts/demandDeposit")).body.accounts.find(({ id }: { id: { value: string } }) => id.value === "100400008154")
        .nomineeRegistered;
    await call("POST nominee", nominee("100400008154"));
    expect(await registered()).toBe(true);
    const { nomineeDTO } = (await call("GET nominee/100400008154")).body;
    // Sends the nominee back as it was received, with another name. It has to stay the same
    // registration, so its number mustn't change.
    const changed = await call("PUT nominee", { ...nomineeDTO, name: "Arun T Subramanian" });
    expect(changed.body.nominee.referenceId).toBe(nomineeDTO.registrationNumber);
    await call("DELETE nominee/100400008154");
    expect(await registered()).toBe(false);
  });
});

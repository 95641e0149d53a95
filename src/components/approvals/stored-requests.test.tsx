/*
 * Checks what an approver sees of a request that another user has sent. The usual path is that
 * `send` makes a call to the simulated bank as a given user, `openNewestRequest` opens the
 * resulting request, and the test reads labels, amounts and buttons from the page. Some requests
 * contain only an ID, or values that are out of date by then, so the page has to get the rest from
 * the bank's current records. `bank.hold`, `bank.fail` and `moveOn` change the bank's behaviour or
 * clock, and are called before the page that should show the effect is opened.
 */
import { accounts } from "@sandbox/data/accounts";
import { inr } from "@sandbox/data/amounts";
import { book } from "@sandbox/data/ledger";
import { depositProducts } from "@sandbox/deposits/data/deposit-products";
import { moveOn } from "@sandbox/server/clock";
import { findOrRefuse } from "@sandbox/server/records";
import { cleanup, screen, waitFor } from "@testing-library/react";
import { expect, onTestFinished, test, vi } from "vitest";
import { dayFromToday } from "@/base-models/dates";
import { bank, send } from "@/test/bank";
import { beside, open, openNewestRequest, press } from "@/test/open";

const operations = "100300009001";
const payroll = "100300009002";
/**
 * Masks each character that has at least four others after it, so "100300009001" is displayed as
 * "xxxxxxxx9001" and "D9031" as "x9031".
 */
const id = (value: string) => ({ value, displayValue: value.replace(/.(?=.{4})/g, "x") });

/**
 * Contains only the new description of the event. The test that sends it expects the previous one
 * next to it.
 */
const balanceBySms = {
  channel: "SMS",
  description: "Balance",
  input: "BAL",
  pinRequired: true,
  locale: "en",
  response: "You have {balance}.",
  requestAttributes: [],
  dataAttributes: [],
};

/**
 * Redeems the full principal of 25,00,000. The tests expect a payout of ₹ 25,69,222.66, which is
 * 69,222.66 more than the amount in this request, so the page can't just repeat what was sent.
 */
const wholeDeposit = {
  accountId: id("D9031"),
  module: "CON",
  typeRedemption: "F",
  redemptionAmount: inr(2_500_000),
  payoutInstructions: [{ type: "O", accountId: id(operations), account: operations, percentage: 100, payoutComponentType: "P" }],
};

// Each row has a title, a call, its body, and the texts to be found by the label next to them.
// `{link}` in a call stands for the number of a sweep instruction, which is known only when the
// test runs.
test.each<[string, string, object | undefined, Record<string, string>]>([
  [
    "the name of an account's new branch",
    "POST cz/v1/transferSA",
    { accountId: id(operations), branchCode: "1001" },
    { Branch: "Pune Main Branch" },
  ],
  ["the account that gets an MMID", "POST cz/v1/mmid", { accountId: id(operations), createFlag: "Y" }, { "": "xxxxxxxx9001" }],
  [
    "the account of a statement, even if only the address contains it",
    `POST accounts/${operations}/statementRequests`,
    { fromDate: "2026-01-01", toDate: "2026-06-30", medium: "PHYSICAL" },
    { "": "xxxxxxxx9001" },
  ],
  [
    "both accounts of a sweep that is removed",
    `DELETE accounts/demandDeposit/${operations}/sweepInInstructions/{link}`,
    undefined,
    { "Source Account Number": "xxxxxxxx9001", "Provider Account Number": "xxxxxxxx9002" },
  ],
  [
    "a cheque book's type and delivery address",
    `POST accounts/demandDeposit/${operations}/chequeBooks`,
    {
      accountId: id(operations),
      noOfChequeLeaves: "50",
      currency: "INR",
      chequeBookTypeList: [{ stockCode: "P", stockCurrency: "INR", stockDescription: "Personalised" }],
      chequeDeliveryDetailsDTO: { address: { line1: "Plot 22", city: "Coimbatore" } },
    },
    { "": "Personalised|Plot 22" },
  ],
  [
    "an announced cheque",
    "POST cz/v1/cpps/cheques",
    {
      accountId: id(operations),
      chequeNumber: "900115",
      chequeDate: new Date().toISOString().slice(0, 10),
      amount: inr(7_500),
      payeeName: "Dye Works",
      micrCode: "641002003",
    },
    { Payee: "Dye Works", "": "₹ 7,500.00" },
  ],
  [
    "a loan's repayment",
    "POST accounts/loan/100350009051/repayments",
    { loanAccountId: id("100350009051"), casaAcctNo: id(operations), amt: 180_000 },
    { "": "₹ 1,80,000.00" },
  ],
  [
    "the payout of a deposit that will be closed",
    "POST accounts/deposit/D9031/redemptions?simulation=false",
    wholeDeposit,
    { "Final Redemption Amount": "₹ 25,69,222.66" },
  ],
  [
    "a deposit's amount before and after a top-up",
    "POST accounts/deposit/D9031/topUps?simulation=false",
    {
      amount: inr(5_000),
      sourceAccountId: id(operations),
      account: id("D9031"),
      currentPrincipal: inr(1), // from another day
      narration: "Surplus",
    },
    { "Current Principal Amount": "₹ 25,00,000.00", "Revised Principal Amount": "₹ 25,05,000.00" },
  ],
  [
    "the nominee of an account",
    "POST nominee",
    {
      accountId: id(operations),
      name: "Anand Iyer",
      dateOfBirth: "1988-01-15",
      relation: "SON",
      minor: false,
      address: { country: "India", state: "Maharashtra", city: "Pune", zipCode: "411038", line1: "14 Lake View Road", line2: "" },
    },
    { "Nominee Name": "Anand Iyer", Relationship: "Son" },
  ],
])("an approver reads %s", async (_, call, body, told) => {
  const links = `v1/accounts/demandDeposit/${operations}/sweepInInstructions`;
  // Ensures that there is a sweep instruction to remove. This runs for every row, though only a
  // call with `{link}` uses its number.
  await send("founder", `POST ${links}`, { providerAccountId: id("100300009002") });
  const { sweepInInstructions } = (await send("maker", `GET ${links}`)).body;
  const sent = await send("maker", call.replace("{link}", sweepInInstructions[0].instructionNumber), body);
  // With 202, the bank has accepted the call but not carried it out yet, so there is a request to
  // open.
  expect(sent.status).toBe(202);
  await openNewestRequest();
  for (const [label, text] of Object.entries(told)) {
    // The text becomes a regular expression and may occur several times on the page. The first
    // match counts.
    const [found] = await screen.findAllByText(new RegExp(text));
    // The label must be in the same `div` as the value, so a correct value beside the wrong label
    // fails. With an empty label, finding the text is enough.
    if (label) expect(found!.closest("div")).toHaveTextContent(new RegExp(label));
  }
});

// The maker's request says 7.1, but the rate falls to 6.5 before the approver opens it. The review
// has to show the product's current rate, not the one that was sent.
test("an approver reads a recurring deposit's interest rate on the day of the decision", async () => {
  const { status } = await send("maker", "POST cz/v1/tddetails/rdOpen", {
    module: "RD",
    holdingPattern: "SINGLE",
    productDTO: { productId: "251", name: "Recurring Deposit", depositProductModule: "RD" },
    principalAmount: inr(20_000),
    tenure: { days: "0", months: "0", years: "1" },
    payInInstruction: [{ accountId: id(operations), branchId: "1003", percentage: 100 }],
    payoutInstructions: [{ type: "O", accountId: id(operations), percentage: 100, payoutComponentType: "P", branchId: "" }],
    rollOverType: "A",
    interestRate: 7.1,
  });
  expect(status).toBe(202);
  const product = findOrRefuse(depositProducts, "251", "productId");
  // Changes every slab, so that the result doesn't depend on which of them applies to a tenure of
  // one year.
  product.slabs = product.slabs.map((one) => ({ ...one, rate: 6.5 }));
  await openNewestRequest();
  expect(await beside("Rate of Interest")).toBe("6.5%");
});

test("the approver can decide only after the request's details have loaded", async () => {
  await send("maker", "POST cz/v1/transferSA", { accountId: id(operations), branchCode: "1001" });
  // Must come before the page is opened, or the branch could be loaded before the test has looked
  // for the button.
  const release = bank.hold("GET locations/branches?branchCode=1001");
  await openNewestRequest();
  expect(await screen.findByText("Meera Iyer (maker)")).toBeVisible();
  // The maker's name is already visible here, so the button is missing because the branch is still
  // loading, not because the page is still blank.
  expect(screen.queryByRole("button", { name: "Approve" })).toBeNull();
  release();
  expect(await screen.findByRole("button", { name: "Approve" })).toBeVisible();
  expect(screen.getByText(/Pune Main Branch/)).toBeVisible();
});

test.each<[string, string, string, object | undefined]>([
  [
    "a redeemed deposit",
    "maker",
    "POST cz/v1/tdpartialredeem",
    { tdAccount: "D9031", redemptionAmount: 1000, casaAccount: "100300009002" },
  ],
  ["a renamed category", "adminmaker", "PUT categories/14", { name: "Water and Waste" }],
  ["a deleted group of transactions", "adminmaker", "DELETE taskGroups/UPI", undefined],
  [
    "a rule that is read in a batch",
    "adminmaker",
    "PUT configurations/variable/NetworkType/properties",
    {
      categoryId: "NetworkType",
      configRequestList: [
        { propertyId: "WORKING_WINDOW", propertyValue: "N", environmentId: "PROD", factoryShippedFlag: "Y", propertyComments: "Closed." },
      ],
    },
  ],
])("opening %s after the approval shows the same details as before", async (_, maker, call, body) => {
  expect((await send(maker, call, body)).status).toBe(202);
  // The bank's staff and the customer's users have approvers of their own. A request from
  // `adminmaker` therefore goes to `adminapprover`.
  const approver = maker === "maker" ? "approver" : "adminapprover";
  const read = async () => {
    await openNewestRequest(approver);
    // The first list describes the transaction, and the review adds its own. Reading as soon as
    // there is one list would miss the review.
    await waitFor(() => expect(document.querySelectorAll("dl").length).toBeGreaterThan(1));
    // Leaves out the transaction's own list, since approving changes what it says. Only the
    // review's lists are compared.
    const [_transaction, ...review] = [...document.querySelectorAll("dl")].map(({ textContent }) => textContent);
    return review;
  };
  const reviewed = await read();
  await press("Approve");
  // The wording of the confirmation differs between the rows, so any of these sentences will do.
  await screen.findByText(/^(Approved Successfully|You have successfully approved the (request|transaction))\.?$/);
  // Forty days later, and with the change already made, a review that was worked out again from
  // current records could show other values than the approver saw.
  moveOn(40);
  expect(await read()).toEqual(reviewed);
});

test("a request whose details can't be loaded can be rejected, but not approved", async () => {
  await send("adminmaker", "PUT categories/14", { name: "Water and Waste" });
  // The failure affects the category's current record, which the review needs, but not the request
  // itself.
  bank.fail("GET categories/14");
  await openNewestRequest("adminapprover");
  expect(await screen.findByRole("button", { name: "Reject" })).toBeVisible();
  // Rejecting remains possible without the details, while approving would mean agreeing to
  // something that the approver can't read.
  expect(screen.queryByRole("button", { name: "Approve" })).toBeNull();
  await press("Try again"); // the bank responds again
  expect(await screen.findByRole("button", { name: "Approve" })).toBeVisible();
});

test("the redemption of a deposit that was closed in the meantime can be rejected, but not approved", async () => {
  await send("maker", "POST cz/v1/tdpartialredeem", { tdAccount: "D9031", redemptionAmount: 1000, casaAccount: "100300009002" });
  // Here the bank answers with a 400 and a reason, so a new attempt would bring the same result.
  // Unlike in the previous test, the page therefore explains the problem and doesn't offer "Try
  // again".
  bank.fail("POST accounts/deposit/D9031/penalities", 400, "This deposit is closed.");
  await openNewestRequest();
  expect(await screen.findByRole("button", { name: "Reject" })).toBeVisible();
  expect(screen.queryByRole("button", { name: "Approve" })).toBeNull();
  expect(screen.getByText(/^This can't be approved in its current form/)).toBeVisible();
  // This amount comes from the request, so it is shown even though the bank refuses to calculate
  // the penalties.
  expect(screen.getByText("₹ 1,000.00")).toBeVisible();
  expect(screen.queryByRole("button", { name: "Try again" })).toBeNull();
});

/**
 * The maturity amount includes interest for eleven days: 100,000 × 3.5% × 11 / 365 = 105.48. The
 * maturity date is fixed, so each day that passes before the approval shortens the deposit and
 * lowers the interest.
 */
const newDeposit = {
  productDTO: { productId: "TD01", name: "Term Deposit" },
  principalAmount: inr(100_000),
  maturityDate: dayFromToday(11),
  interestRate: 3.5,
  maturityAmount: inr(100_105.48),
  rollOverType: "A",
  payInInstruction: [{ accountId: id(payroll) }],
  payoutInstructions: [{ type: "O", accountId: id(operations), percentage: 100, payoutComponentType: "P" }],
};

test.each<[string, string, object, string]>([
  ["a new deposit", "POST accounts/deposit", newDeposit, "₹ 1,00,000.00"],
  ["a deposit that will be closed", "POST accounts/deposit/D9031/redemptions?simulation=false", wholeDeposit, "₹ 25,69,222.66"],
])("the approver of %s waits no longer than 15 seconds for the list of accounts", async (_, call, body, amount) => {
  expect((await send("maker", call, body)).status).toBe(202);
  // The list is never released, so the page can only go on by giving up on it.
  bank.hold("GET accounts");
  // With `shouldAdvanceTime`, the simulated clock also runs along with the real one. Otherwise,
  // the waiting functions below could stand still.
  vi.useFakeTimers({ shouldAdvanceTime: true });
  onTestFinished(() => void vi.useRealTimers());
  await openNewestRequest();
  // The list must have been requested before the clock jumps, or the 15 seconds would pass before
  // the page has begun to wait.
  await waitFor(() => expect(bank.sent("GET accounts")).toHaveLength(1));
  await vi.advanceTimersByTimeAsync(15_000);
  expect(await screen.findByRole("button", { name: "Approve" }, { timeout: 5000 })).toBeVisible();
  expect(screen.getByText(amount)).toBeVisible();
});

test("a new deposit can't be approved once too little time is left until its maturity date", async () => {
  await send("maker", "POST accounts/deposit", newDeposit);
  // Nine of the eleven days are left, so the expected interest is 100,000 × 3.5% × 9 / 365 =
  // 86.30.
  moveOn(2);
  await openNewestRequest();
  expect(await screen.findByText("₹ 1,00,086.30")).toBeVisible(); // interest for nine days
  const account = accounts.find((one) => one.id.value === payroll)!;
  // Books the difference that leaves exactly 99,999 in the account, one rupee less than the
  // deposit needs. From a balance of 500,000, for example, that is -400,001.
  book(account, 99_999 - account.availableBalance.amount, "Wages");
  await openNewestRequest();
  expect(await screen.findByText("₹ 1,00,086.30")).toBeVisible();
  expect(await beside("Account to be Debited")).toContain("The account's balance is too low.");
  expect(screen.getByRole("button", { name: "Approve" }), "the account may have enough money again later").toBeVisible();
  // Eight days have now passed and three are left. Unlike a low balance, this can't improve by
  // waiting, so the approval is no longer offered.
  moveOn(6);
  await openNewestRequest();
  expect(await screen.findByRole("button", { name: "Reject" })).toBeVisible();
  expect(screen.queryByRole("button", { name: "Approve" })).toBeNull();
});

test.each(["approver", "corpadmin", "adminapprover"])("every request that awaits %s in the sample data can be shown", async (userName) => {
  const { transactionDTOs } = (await send(userName, "GET transactions?view=approval")).body;
  // Without this check, an empty list would skip the loop and the test would pass without opening
  // a single request.
  expect(transactionDTOs).not.toHaveLength(0);
  for (const { transactionId, taskDTO } of transactionDTOs) {
    // Removes the previous request's page, whose button could otherwise be found in place of the
    // new one.
    cleanup();
    await open("transaction-detail", { as: userName, params: { transactionId } });
    expect(await screen.findByRole("button", { name: "Approve" })).toBeVisible();
    // Parts of the page may still be loading after the button has appeared. The texts about
    // failures are looked for only once nothing is busy, since they could still turn up until
    // then.
    await waitFor(() => expect(document.querySelector("[aria-busy=true], .mantine-Skeleton-root")).toBeNull());
    // The task's name is the message of a failed check, which tells which of the requests couldn't
    // be shown.
    expect(screen.queryByText(/We couldn't (show|load)|isn't available (here )?yet/), taskDTO.name).toBeNull();
  }
});

test("the approver of a decision on a service request sees its number, its customer and the remark", async () => {
  const { list } = (await send("adminmaker", "GET servicerequest?scope=ALL&status=PE")).body;
  // The body has only the new status and the remark. The service request's number is in the
  // address, and its customer has to be read from the bank's record.
  await send("adminmaker", `PATCH servicerequest/${list[0].serviceId}`, { status: "RE", note: "Not our customer" });
  await openNewestRequest("adminapprover");
  expect(await screen.findByText(list[0].serviceId)).toBeVisible();
  expect(screen.getByText(list[0].createdBy)).toBeVisible();
  expect(screen.getByText("Not our customer")).toBeVisible();
});

// The texts in the last column are patterns for single values on the page. "Locked Unlocked" and
// "Balance Enquiry Balance$" each expect the old and the new state within one value, in this
// order.
test.each<[string, string, object | undefined, string[]]>([
  ["a brand that will be applied", "POST brands/2/deploy", undefined, ["Evening", "Light on dark, for tired eyes"]],
  ["a template that will be deleted", "DELETE dashboards/1001", undefined, ["Savings First", "Senior Citizens"]],
  ["an ATM that will be deleted", "DELETE locator/atms/A201", undefined, ["Harbour ATM"]],
  ["a limit package that will be deleted", "DELETE limitPackages/CORPORATE_DOLLAR", undefined, ["Corporate Dollar", "USD"]],
  [
    "an approval rule that will be deleted",
    "DELETE approvalRules/5",
    undefined,
    ["Maintenance by the bank's staff", "adminmaker-Manoj Kulkarni"],
  ],
  ["a user who will be unlocked", "POST users/clerk/unlock", undefined, ["Sunil", "Locked Unlocked"]],
  ["a user who will be activated", "POST users/clerk/grant", undefined, ["Sunil", "Activate"]],
  ["a user to whom a report will be mapped", "PUT reports/mapping/clerk", { reports: [{ code: "U1" }] }, ["Sunil"]],
  ["the previous name of an event for SMS banking", "PUT smsBanking/events/1", balanceBySms, ["Balance Enquiry Balance$"]],
])("the bank's approver sees %s, although the request contains only an ID", async (_, call, body, told) => {
  expect((await send("adminmaker", call, body)).status).toBe(202);
  await openNewestRequest("adminapprover");
  expect(await screen.findByRole("button", { name: "Approve" })).toBeVisible();
  // The values are read only once, without waiting for more. That works because the button above
  // appears only after the request's details have loaded.
  const values = [...document.querySelectorAll("dd")].map(({ textContent }) => textContent);
  for (const text of told) expect(values).toContainEqual(expect.stringMatching(new RegExp(text)));
});

test("a review that sets the heading of its maker's page doesn't change that of the transaction's page", async () => {
  await send("maker", "POST letterofcredits/1003ELC00017/amendments/1/acceptance", { customerAcceptanceStatus: "ACCEPT" });
  const dashboard = await openNewestRequest();
  // Waits until the review is on the page, since a heading that it sets could arrive after the
  // page's own.
  await screen.findByRole("button", { name: "Approve" });
  expect(dashboard.headerName).toBe("Transaction Details");
});

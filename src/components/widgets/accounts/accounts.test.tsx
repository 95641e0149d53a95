import { creditCards, keyOf } from "@sandbox/data/cards";
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import { expect, test } from "vitest";
import type { CreditCardLimit, CreditCardList } from "@/records/credit-cards";
import { bank, tell } from "@/test/bank";
import { beside, choose, open, press } from "@/test/open";

const group = async (name: RegExp) => (await screen.findByRole("button", { name })).textContent;

test("the summary adds up each type of account in the local currency, and says what the customer hasn't", async () => {
  await open("financial-summary", { as: "saver" });
  expect(await group(/^Current & Savings/)).toMatch(/5 Accounts.*21,05,500\.00/); // of that 12,500 dollars
  expect(await group(/^Loans/)).toMatch(/2 Accounts.*10,04,286\.36/);
  expect(screen.getByText("You do not have any credit cards!")).toBeVisible();
});

test("a card that was paid too much isn't a debt, nor is anything due on one without a bill", async () => {
  const [first, second] = [keyOf("5100000000004121"), keyOf("5100000000004139")];
  const leave = (card: string, owed: number) =>
    tell<{ limitDTO: CreditCardLimit[] }>(`GET accounts/cards/credit/${card}/limit`, ({ limitDTO }) => ({
      limitDTO: limitDTO.map((limit) => ({ ...limit, available: { ...limit.total, amount: limit.total.amount - owed } })),
    }));
  leave(first, 34_650);
  leave(second, 5000);
  tell<CreditCardList>("GET accounts/cards/credit", ({ creditcards, ...others }) => ({
    ...others,
    creditcards: creditcards?.map((card) => ({ ...card, cardType: "PRIMARY" })),
  }));
  await open("consolidated-listing");
  expect(await group(/^Credit Cards/)).toMatch(/Total Amount Due₹\s24,650\.00/);
  cleanup();
  leave(first, -65_350);
  leave(second, 0);
  await open("financial-summary");
  expect(await group(/^Credit Card/)).toMatch(/-₹\s65,350\.00/);
});

test("the net worth is what the customer has here less what he owes, and leads to his accounts", async () => {
  const dashboard = await open("net-worth-graph", { as: "saver" });
  expect(await beside("Net Assets")).toBe("₹ 31,46,564.89");
  await press("View More");
  expect(dashboard.application).toBe("demand-deposits");
});

test("an account of the summary leads to its details", async () => {
  const dashboard = await open("financial-summary");
  await press(/^Loans/);
  await press("Vehicle Loan");
  await waitFor(() => expect(dashboard.entry).toMatchObject({ name: "loan-details" }));
});

test("cards that can't be read take no accounts away, and aren't said not to be there", async () => {
  bank.fail("GET accounts/cards/credit", 503);
  await open("financial-summary", { as: "maker" }); // whose home hasn't asked for cards before
  expect(await group(/^Current & Savings/)).toContain("3 Accounts");
  expect(screen.getByRole("button", { name: "Try again" })).toBeVisible();
  expect(screen.queryByText(/You do not have any/)).toBeNull();
});

test("nobody is invited to products that he may have", async () => {
  bank.fail("GET accounts/cards/credit", 503);
  await open("consolidated-listing", { as: "maker" });
  expect(await screen.findByRole("button", { name: /^Savings & Current.*Total Net Balance/ })).toBeVisible();
  expect(screen.getByRole("button", { name: /^Credit Cards/ })).toHaveTextContent("Credit CardsMy Credit Cards");
});

test("each family of products leads to its page, also where the customer has nothing of it", async () => {
  const dashboard = await open("consolidated-listing", { as: "careful" });
  expect(await screen.findByRole("button", { name: /^Savings & Current.*Total Net Balance/ })).toBeVisible();
  await press(/^Loans.*Select products/);
  expect(dashboard.application).toBe("loans");
  cleanup();
  await open("consolidated-listing");
  const deposits = "5,50,000.00"; // without the recurring ones, which another page shows
  expect(await screen.findByRole("button", { name: /^Term Deposits/ })).toHaveTextContent(deposits);
});

test("without an exchange rate the accounts are there, and their sum once it can be read", async () => {
  bank.fail("GET forex/rates");
  await open("financial-summary", { as: "saver" });
  expect(await group(/^Current & Savings/)).toMatch(/5 Accounts/);
  expect(await group(/^Current & Savings/)).not.toContain("21,05,500.00");
  await press("Try again");
  await screen.findByRole("button", { name: /^Current & Savings.*21,05,500\.00/ });
});

test.each(["net-worth-graph", "financial-position", "financial-overview"] as const)(
  "%s doesn't say what a customer is worth before it knows all that he has and owes",
  async (widget) => {
    bank.fail("GET accounts/cards/credit", 503);
    await open(widget);
    await screen.findByText("We couldn't load this.");
    await waitFor(() => expect(screen.getByRole("main").textContent).toMatch(/(Net Assets|Net Worth)-(?!₹)/));
  },
);

test("what an account holds goes by its kind, also where the bank tells every amount of each", async () => {
  const zero = { amount: 0, currency: "INR" };
  const everyAmount = { availableBalance: zero, currentPrincipalAmount: zero, outstandingAmount: zero };
  tell<{ accounts?: object[] }>("GET accounts", ({ accounts, ...others }) => ({
    ...others,
    accounts: accounts?.map((one) => ({ ...everyAmount, ...one })),
  }));
  await open("financial-summary", { as: "saver" });
  await screen.findByRole("button", { name: /^Current & Savings.*21,05,500\.00/ });
});

test.each([
  ["financial-summary", /Current & Savings2 Accounts-.*xxxxxxxx4121.*Loans2 Accounts-/],
  ["consolidated-listing", /Total Net Balance-.*Total Outstanding Amount-/],
  ["financial-position", /Assets-.*Net Worth-/],
  ["financial-overview", /Net Worth-.*Assets-/],
  ["net-worth-graph", /Net Assets-/],
  ["external-accounts-net-worth-graph", /Net Assets-/],
  ["external-financial-summary", /2 Accounts-/],
] as const)("%s doesn't take a balance that the bank hasn't told for none", async (widget, shown) => {
  tell<{ accounts?: object[] }>("GET accounts", ({ accounts, ...others }) => ({
    ...others,
    accounts: accounts?.map((one) => ({ ...one, availableBalance: null, currentPrincipalAmount: null, outstandingAmount: null })),
  }));
  await open(widget);
  await waitFor(() => expect(screen.getByRole("main").textContent).toMatch(shown));
});

test.each([
  ["position-by-currency", "maker", "GET liquidityManagement/accounts", "currentBalance", /INR-/],
  ["td-analysis", "retail", "GET accounts/deposit", "principalAmount", /Total Investment-/],
  ["td-accounts-overview", "retail", "GET accounts/deposit", "principalAmount", /Investment \(-\)/],
  ["loan-accounts-overview", "retail", "GET accounts/loan", "principalAmount", /Total Borrowing {2}\(-\)/],
  ["customer-projected-income", "retail", "GET customerProjection/display", "projectedIncome", /Total Projected Income-/],
  ["summary", "retail", "GET accounts/cards/credit/", "limitDTO", /Total Credit Limit-Total Available Limit-/],
] as const)("%s sums nothing up where one part isn't known", async (name, as, call, figure, shown) => {
  tell(call, (told) => {
    let times = 0;
    return JSON.parse(JSON.stringify(told, (key, value) => (key === figure && times++ === 0 ? undefined : value)));
  });
  await open(name, { as });
  await waitFor(() => expect(screen.getByRole("main").textContent).toMatch(shown));
});

test("what may be spent with an add-on card counts once, also when its primary card is blocked", async () => {
  const sums = async () => [await beside("Total Credit Limit"), await beside("Total Available Limit")];
  await open("summary");
  expect(await sums()).toEqual(["₹ 2,80,000.00", "₹ 2,45,350.00"]);
  cleanup();
  creditCards.find(({ cardNickname }) => cardNickname === "Travel")!.cardStatus = "HTL";
  await open("summary");
  expect(await sums()).toEqual(["₹ 2,80,000.00", "₹ 2,45,350.00"]);
});

const services = async () => within(await screen.findByRole("list", { name: "Quick Links" })).getAllByRole("button");

test("quick links are those of the set that is asked for, else the usual ones", async () => {
  await open("consolidated-accounts-list", { params: { type: "loans" } });
  expect((await services()).map(({ textContent }) => textContent)).toEqual(["Repayment", "Schedule Inquiry", "Disbursement Inquiry"]);
});

test("a quick link opens for the chosen account only if the user may run the transaction there", async () => {
  bank.fail("GET accountAccess/100300009001/validation/CH_N_CBR", 403, "You may not order cheque books here.");
  const dashboard = await open("consolidated-accounts-list", { as: "maker", params: { type: "of no set" } });
  await choose("Select Account", "9001");
  await press("Cheque Book Request");
  expect(await screen.findByText("You may not order cheque books here.")).toBeVisible();
  expect(dashboard.entry).toMatchObject({ name: "consolidated-accounts-list" });
});

test("without an account a quick link opens at once", async () => {
  const dashboard = await open("consolidated-accounts-list", { params: { type: "demand-deposits" } });
  await press("Cheque Book Request");
  await waitFor(() => expect(dashboard.entry).toMatchObject({ name: "cheque-book-request" }));
});

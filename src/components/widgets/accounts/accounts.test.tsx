/*
 * Checks the totals, net worth and quick links that the account widgets show, using a simulated
 * bank whose answers can be changed, failed or held back. The tests set up the bank first, then
 * open a widget as a certain user and compare its text. A recurring rule is that an unknown amount
 * is shown as a dash and not as zero or as the sum of the known parts. Many patterns join a label
 * directly to its value, because `textContent` puts nothing between elements.
 */
import { creditCards, keyOf } from "@sandbox/data/cards";
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import { expect, test } from "vitest";
import type { CreditCardLimit, CreditCardList } from "@/records/credit-cards";
import { bank, tell } from "@/test/bank";
import { beside, choose, open, press } from "@/test/open";

/**
 * Waits for the button whose name matches and returns its whole text, including the count and
 * total.
 */
const group = async (name: RegExp) => (await screen.findByRole("button", { name })).textContent;

test("the summary shows the total of each type of account in the local currency, and names the types that the customer doesn't have", async () => {
  await open("financial-summary", { as: "saver" });
  expect(await group(/^Current & Savings/)).toMatch(/5 Accounts.*21,05,500\.00/); // includes 12,500 dollars, converted
  expect(await group(/^Loans/)).toMatch(/2 Accounts.*10,04,286\.36/);
  expect(screen.getByText("You do not have any credit cards!")).toBeVisible();
});

test("an overpaid card has a negative debt, and a card without a bill has nothing due", async () => {
  // The keys identify the cards in the addresses of the bank's calls.
  const [first, second] = [keyOf("5100000000004121"), keyOf("5100000000004139")];
  // Makes a card owe the given amount by setting what is available to the total less that amount.
  // A negative debt leaves more available than the total, as after an overpayment.
  const leave = (card: string, owed: number) =>
    tell<{ limitDTO: CreditCardLimit[] }>(`GET accounts/cards/credit/${card}/limit`, ({ limitDTO }) => ({
      limitDTO: limitDTO.map((limit) => ({ ...limit, available: { ...limit.total, amount: limit.total.amount - owed } })),
    }));
  leave(first, 34_650);
  leave(second, 5000);
  // Makes every card a primary one, so that each counts with its own limit.
  tell<CreditCardList>("GET accounts/cards/credit", ({ creditcards, ...others }) => ({
    ...others,
    creditcards: creditcards?.map((card) => ({ ...card, cardType: "PRIMARY" })),
  }));
  await open("consolidated-listing");
  // This widget shows what the bills demand instead of the debts. The debts are 34,650 + 5,000 =
  // 39,650, but only 24,650 is billed, and the card without a bill adds 0.
  expect(await group(/^Credit Cards/)).toMatch(/Total Amount Due₹\s24,650\.00/);
  cleanup();
  leave(first, -65_350);
  leave(second, 0);
  await open("financial-summary");
  // The summary uses the debts themselves: -65,350 + 0. The minus sign must survive, as the bank
  // owes this money to the customer.
  expect(await group(/^Credit Card/)).toMatch(/-₹\s65,350\.00/);
});

test('the net worth is the customer\'s assets at this bank less their debts, and "View More" leads to their accounts', async () => {
  const dashboard = await open("net-worth-graph", { as: "saver" });
  // Savings of 21,05,500.00 less loans of 10,04,286.36 make 11,01,213.64, so the other
  // 20,45,351.25 must come from the customer's other assets.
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

test("if the credit cards can't be read, the accounts are still shown, and the customer isn't told that they have no cards", async () => {
  bank.fail("GET accounts/cards/credit", 503);
  await open("financial-summary", { as: "maker" }); // the maker's home page hasn't already read the cards
  expect(await group(/^Current & Savings/)).toContain("3 Accounts");
  expect(screen.getByRole("button", { name: "Try again" })).toBeVisible();
  // A failed reading must not be treated like an empty list, which would show this message.
  expect(screen.queryByText(/You do not have any/)).toBeNull();
});

test("if the credit cards can't be read, the customer isn't invited to apply for one", async () => {
  bank.fail("GET accounts/cards/credit", 503);
  await open("consolidated-listing", { as: "maker" });
  // Waits until the accounts are shown, so that the next line doesn't check a page that is still
  // loading.
  expect(await screen.findByRole("button", { name: /^Savings & Current.*Total Net Balance/ })).toBeVisible();
  // The link text follows the title directly, which proves that there is neither an invitation nor
  // a total between them.
  expect(screen.getByRole("button", { name: /^Credit Cards/ })).toHaveTextContent("Credit CardsMy Credit Cards");
});

test("the card of each product family opens its page, even if the customer has no such product", async () => {
  const dashboard = await open("consolidated-listing", { as: "careful" });
  expect(await screen.findByRole("button", { name: /^Savings & Current.*Total Net Balance/ })).toBeVisible();
  // "Select products" belongs to the invitation, which is shown only if the customer has no loan.
  await press(/^Loans.*Select products/);
  expect(dashboard.application).toBe("loans");
  cleanup();
  await open("consolidated-listing");
  const deposits = "5,50,000.00"; // excludes recurring deposits, which are shown on another page
  expect(await screen.findByRole("button", { name: /^Term Deposits/ })).toHaveTextContent(deposits);
});

test("if an exchange rate can't be read, the accounts are shown without their total until a retry succeeds", async () => {
  bank.fail("GET forex/rates");
  await open("financial-summary", { as: "saver" });
  expect(await group(/^Current & Savings/)).toMatch(/5 Accounts/);
  // The dash must follow the count at once. A sum without the dollar account would look like a
  // complete total.
  expect(await group(/^Current & Savings/), "no total of the other accounts alone").toMatch(/5 Accounts-/);
  await press("Try again");
  await screen.findByRole("button", { name: /^Current & Savings.*21,05,500\.00/ });
});

test("if an exchange rate is late, the accounts are shown without their total until it arrives", async () => {
  // `hold` delays the bank's answer until the returned function is called.
  const answer = bank.hold("GET forex/rates");
  await open("financial-summary", { as: "saver" });
  // The page offers a retry only after waiting for the rate for some time, which is longer than
  // the usual timeout of a search. The test's own limit of 40 seconds leaves room for this.
  await screen.findByRole("button", { name: "Try again" }, { timeout: 20_000 });
  expect(await group(/^Current & Savings/)).toMatch(/5 Accounts-/);
  answer();
  await screen.findByRole("button", { name: /^Current & Savings.*21,05,500\.00/ });
  // The late answer completes the total without a click, so the offer to retry must go away by
  // itself.
  expect(screen.queryByRole("button", { name: "Try again" })).toBeNull();
}, 40_000);

test.each(["net-worth-graph", "financial-position", "financial-overview"] as const)(
  "%s shows no net worth if the credit cards can't be read",
  async (widget) => {
    bank.fail("GET accounts/cards/credit", 503);
    await open(widget);
    await screen.findByText("We couldn't load this.");
    // The dash must not be followed by a rupee sign, as "-₹" would be the start of a negative
    // amount rather than a missing one.
    await waitFor(() => expect(screen.getByRole("main").textContent).toMatch(/(Net Assets|Net Worth)-(?!₹)/));
  },
);

test("the balance depends on the type of account, even if the bank returns all amounts for every account", async () => {
  const zero = { amount: 0, currency: "INR" };
  // The zeros are spread before the account's own fields, so they only fill in the amounts that
  // the bank left out. Code that took the first amount present, whatever the type of account,
  // would find a zero and get a wrong total.
  const everyAmount = { availableBalance: zero, currentPrincipalAmount: zero, outstandingAmount: zero };
  tell<{ accounts?: object[] }>("GET accounts", ({ accounts, ...others }) => ({
    ...others,
    accounts: accounts?.map((one) => ({ ...everyAmount, ...one })),
  }));
  await open("financial-summary", { as: "saver" });
  await screen.findByRole("button", { name: /^Current & Savings.*21,05,500\.00/ });
});

// Each pattern expects a dash right after the label or count. In the first one, the card ending in
// 4121 must still be listed, as its figures come from other calls.
test.each([
  ["financial-summary", /Current & Savings2 Accounts-.*xxxxxxxx4121.*Loans2 Accounts-/],
  ["consolidated-listing", /Total Net Balance-.*Total Outstanding Amount-/],
  ["financial-position", /Assets-.*Net Worth-/],
  ["financial-overview", /Net Worth-.*Assets-/],
  ["net-worth-graph", /Net Assets-/],
  ["external-accounts-net-worth-graph", /Net Assets-/],
  ["external-financial-summary", /2 Accounts-/],
] as const)("%s doesn't show a missing balance as zero", async (widget, shown) => {
  // Here the nulls come after the account's own fields and replace them, so no account has a known
  // balance.
  tell<{ accounts?: object[] }>("GET accounts", ({ accounts, ...others }) => ({
    ...others,
    accounts: accounts?.map((one) => ({ ...one, availableBalance: null, currentPrincipalAmount: null, outstandingAmount: null })),
  }));
  await open(widget);
  await waitFor(() => expect(screen.getByRole("main").textContent).toMatch(shown));
});

// Each row names the widget, the user, the call to change, the field to remove from its answer and
// the text expected then.
test.each([
  ["position-by-currency", "maker", "GET liquidityManagement/accounts", "currentBalance", /INR-/],
  ["td-analysis", "retail", "GET accounts/deposit", "principalAmount", /Total Investment-/],
  ["td-accounts-overview", "retail", "GET accounts/deposit", "principalAmount", /Investment \(-\)/],
  ["loan-accounts-overview", "retail", "GET accounts/loan", "principalAmount", /Total Borrowing {2}\(-\)/],
  ["customer-projected-income", "retail", "GET customerProjection/display", "projectedIncome", /Total Projected Income-/],
  ["summary", "retail", "GET accounts/cards/credit/", "limitDTO", /Total Credit Limit-Total Available Limit-/],
] as const)("%s shows no total if one of its parts is unknown", async (name, as, call, figure, shown) => {
  // Removes the first field of the given name, at any depth: `JSON.stringify` leaves out a
  // property if the function returns undefined for it. Of two deposits, the first loses its
  // `principalAmount` and the second keeps it, so a sum of the second alone would be wrong. The
  // counter starts anew with each answer.
  tell(call, (told) => {
    let times = 0;
    return JSON.parse(JSON.stringify(told, (key, value) => (key === figure && times++ === 0 ? undefined : value)));
  });
  await open(name, { as });
  await waitFor(() => expect(screen.getByRole("main").textContent).toMatch(shown));
});

test("a limit shared with an add-on card counts once, even if the primary card is blocked", async () => {
  const sums = async () => [await beside("Total Credit Limit"), await beside("Total Available Limit")];
  await open("summary");
  // The difference, 34,650, is the credit in use. Adding the add-on card's limit as well would
  // count the same money twice.
  expect(await sums()).toEqual(["₹ 2,80,000.00", "₹ 2,45,350.00"]);
  cleanup();
  // Changes the bank's own data, so the page opened next reads the new status. The sums must stay
  // the same.
  creditCards.find(({ cardNickname }) => cardNickname === "Travel")!.cardStatus = "HTL";
  await open("summary");
  expect(await sums()).toEqual(["₹ 2,80,000.00", "₹ 2,45,350.00"]);
});

/**
 * Searches only the list of links, so that other buttons of the page aren't counted.
 */
const services = async () => within(await screen.findByRole("list", { name: "Quick Links" })).getAllByRole("button");

test("quick links are those of the set that the parameter names", async () => {
  await open("consolidated-accounts-list", { params: { type: "loans" } });
  // The order is that of the bank's document, which `readLinks` keeps.
  expect((await services()).map(({ textContent }) => textContent)).toEqual(["Repayment", "Schedule Inquiry", "Disbursement Inquiry"]);
});

test("a quick link opens only if the user may run the transaction for the chosen account", async () => {
  // Makes the bank refuse this transaction for the account chosen below.
  bank.fail("GET accountAccess/100300009001/validation/CH_N_CBR", 403, "You may not order cheque books here.");
  // No set has this name, so the default links are shown, with the current and savings accounts to
  // choose from.
  const dashboard = await open("consolidated-accounts-list", { as: "maker", params: { type: "of no set" } });
  await choose("Select Account", "9001");
  await press("Cheque Book Request");
  expect(await screen.findByText("You may not order cheque books here.")).toBeVisible();
  // The user stays on the page and sees the bank's reason instead of the form.
  expect(dashboard.entry).toMatchObject({ name: "consolidated-accounts-list" });
});

// There is no account for which the bank could be asked, so the link leads straight to its page.
test("without a chosen account, a quick link opens at once", async () => {
  const dashboard = await open("consolidated-accounts-list", { params: { type: "demand-deposits" } });
  await press("Cheque Book Request");
  await waitFor(() => expect(dashboard.entry).toMatchObject({ name: "cheque-book-request" }));
});

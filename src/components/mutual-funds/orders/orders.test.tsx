/*
 * Runs the order screens against a simulated bank, from choosing a fund through the cart and the
 * review to the outcome. The tests work the screens as a user would, then compare what is shown
 * with the bank's own `orders` and holdings. Helpers from the test folder open screens, fill in
 * fields, and make the bank fail, delay or alter its answers. Several tests add their own orders
 * to the shared `orders` array and read them back from its end, so the order of pushes matters.
 */
import { day } from "@sandbox/data/dates";
import { findOrRefuse } from "@sandbox/server/records";
import { type Order, orders } from "@sandbox/wealth/data/orders";
import { holdingsOf } from "@sandbox/wealth/data/portfolio";
import { screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { formatDate } from "@/base-models/formatters";
import { bank, send, tell } from "@/test/bank";
import { beside, choose, enter, open, pick, press, rowOf, tick } from "@/test/open";
import { nls as redemption } from "../redeem-funds-global/texts";
import { unitsFault } from "./units";

/**
 * The account that the tests' own orders belong to. Its last four digits, 4131, are what the tests
 * choose it by on the order status screen.
 */
const accountId = "100160004131";
/**
 * Accepts the terms in `OrderForm`, which are required before an order can be submitted or saved.
 */
const agree = () => tick(/I agree/);

/**
 * Opens the actions menu of a table row and chooses an entry. The button is searched within the
 * row, but the menu item on the whole screen, so only one menu may be open at a time.
 */
async function act(row: string | RegExp, action: string): Promise<void> {
  const found = await rowOf(row);
  await userEvent.click(await within(found).findByRole("button", { name: /^Actions for/ }));
  await userEvent.click(await screen.findByRole("menuitem", { name: action }));
}

/**
 * Reads the units straight from the bank's data, not from the screen. Undefined if the account has
 * no such holding.
 */
const unitsOf = (schemeCode: string, folioNumber: string) =>
  holdingsOf([accountId]).find((one) => one.scheme.schemeCode === schemeCode && one.folioNumber === folioNumber)?.investmentSummary
    .currentUnits;

/**
 * Moves the bank on by a day and then requests the accounts, before a test looks at the holdings.
 */
async function dayPasses(): Promise<void> {
  bank.moveOn(1);
  await send("retail", "GET accounts/investmentAccounts");
}

// In the third row, 0.5 units exceed the minimum of 0.001 and are still refused, which matches the
// floor of one unit that the cart uses in `takenBy`. The last row shows that the available units
// themselves are a valid entry, and that `false` means no fault.
test.each([
  [0.5, 1, "Please enter units greater than or equal to the minimum redemption units"],
  [11, 1, "Units entered greater than currently available 10 units, please enter right number of units to redeem"],
  [0.5, 0.001, "Please enter units to redeem"],
  [10, 1, false],
])("%d units are checked against a minimum of %d and 10 available units", (units, minimumUnits, fault) => {
  expect(unitsFault(units, { minimumUnits, availableUnits: 10 }, redemption)).toBe(fault);
});

test("all units of a folio can be sold, and then none are left", async () => {
  await open("redeem-funds-global");
  await act(/Mid Cap/, "Redeem");
  await pick("All Units");
  expect(screen.getByRole("textbox", { name: "Units to Redeem" })).toHaveValue("320.102");
  await agree();
  // For the next order, these units are no longer available.
  await press("Redeem Another Fund");
  // The order in the cart already takes all 320.102 units, so the list shows 0 for this fund and
  // offers no action on it.
  const sold = await rowOf(/Mid Cap/);
  expect(within(sold).getByRole("cell", { name: "0" })).toBeVisible();
  expect(within(sold).queryByRole("button", { name: /^Actions for/ })).toBeNull();
  await press("Selected Funds (1)");
  await press("Proceed to Checkout");
  // The order was entered in units, so this amount comes from today's price. That's why the note
  // about a provisional amount must appear too.
  expect(await beside("Order Amount")).toMatch(/^₹ [\d,]+\.\d\d$/);
  expect(screen.getByText(/the order amount is provisional/)).toBeVisible();
  // Orders are placed through one batch request, so failing that request refuses the whole cart.
  // The review stays open, and the second "Confirm" goes through.
  bank.fail("POST batch", 403, "The funds are closed now.");
  await press("Confirm");
  expect(await screen.findByText("The funds are closed now.")).toBeVisible();
  await press("Confirm");
  expect(await screen.findByText(/redeem order\(s\) have been successfully initiated/)).toBeVisible();
  await dayPasses();
  // Once its last unit is sold, the holding is gone from the bank's data instead of staying there
  // with 0 units.
  expect(unitsOf("SGRMC", "5102001")).toBeUndefined();
});

// Follows the 320.102 units of one folio through two orders. The first takes 100, which leaves
// 220.102 for the order for all units. The cart must then keep the sum right whenever the first
// order changes.
test("an order for all units takes what another order in the cart leaves, even if that is changed later", async () => {
  await open("redeem-funds-global");
  await act(/Mid Cap/, "Redeem");
  await enter("Units to Redeem", "100");
  await agree();
  await press("Redeem Another Fund");
  await act(/Mid Cap/, "Redeem");
  await pick("All Units");
  expect(screen.getByRole("textbox", { name: "Units to Redeem" })).toHaveValue("220.102");
  await agree();
  await press("Submit");
  const changeFirst = async (units: string) => {
    // The rows follow the order of the cart, and a changed entry keeps its place, so the first
    // button always belongs to the order with a fixed number of units.
    const [first] = await screen.findAllByRole("button", { name: /^Actions for/ });
    await userEvent.click(first!);
    await userEvent.click(await screen.findByRole("menuitem", { name: "Edit" }));
    await enter("Units to Redeem", units);
    await press("Save");
  };
  // Frees 60 units, which `OrderCart` passes on to the other order: 220.102 + 60 = 280.102.
  await changeFirst("40");
  // While the first order is edited, the other one counts with its minimum only, so 320.102 - 1 =
  // 319.102 units are available and 320 are too many.
  await changeFirst("320"); // the order for all units keeps one of them
  expect(await screen.findByText(/greater than currently available 319.102 units/)).toBeVisible();
  // The refused 320 never reached the cart, so the change is from 40 to 60 units. The other order
  // gives up 20 and falls from 280.102 to 260.102.
  await enter("Units to Redeem", "60");
  await press("Save");
  await press("Proceed to Checkout");
  // The review repeats this label in the section of each order, and the value is the element next
  // to it.
  expect((await screen.findAllByText("Units to Redeem")).map(({ nextSibling }) => nextSibling?.textContent)).toEqual(["60", "260.102"]);
  await press("Confirm");
  await screen.findByText(/redeem order\(s\) have been successfully initiated/);
  expect(orders.slice(-2)).toMatchObject([{ units: 60 }, { units: 260.102 }]);
});

test("all units can be sold, even if they have more decimals than can be typed", async () => {
  // Replaces the number in the serialized answer, so it changes wherever it occurs, without the
  // test knowing the structure. Holdings of 320.102 units become 320.1027.
  const finer = (told: object) => JSON.parse(JSON.stringify(told).replaceAll("320.102", "320.1027"));
  tell("GET accounts/investmentAccounts", finer);
  await open("redeem-funds-global");
  await act(/Mid Cap/, "Redeem");
  await pick("All Units");
  // The fourth decimal must survive: a rounded number would either leave a remainder in the folio
  // or exceed what it holds.
  expect(screen.getByRole("textbox", { name: "Units to Redeem" })).toHaveValue("320.1027");
  await agree();
  await press("Submit");
  expect(await beside("Units to Redeem")).toBe("320.1027");
});

test("the cart is full after three orders, and another one is possible only after one is deleted", async () => {
  await open("redeem-funds-global");
  // Three different funds, so that each order has units of its own and only the size of the cart
  // sets a limit.
  for (const scheme of [/Mid Cap/, /Liquid/, /Corporate Bond/]) {
    await act(scheme, "Redeem");
    await enter("Units to Redeem", "10");
    await agree();
    // After the first two orders this opens a new one. After the third the cart is full, so
    // `submit` leaves the user in the cart.
    await press("Redeem Another Fund");
  }
  expect(await screen.findByText("Fund(s) currently selected for redeem", { selector: "h2" })).toBeVisible();
  expect(screen.getByRole("button", { name: "Redeem Another Fund" })).toBeDisabled();
  await act(/Liquid/, "Edit");
  // Goes back to the choice of the fund while the entry is still being changed. `OrderTrain` hides
  // its button to the cart in that state.
  await press("Done Fund Details");
  await press("Cancel"); // the only way back to the cart from here
  await act(/Liquid/, "Delete Order");
  await press("Yes");
  // Deleting brings the cart from three orders to two, which is below the limit again.
  await waitFor(() => expect(screen.getByRole("button", { name: "Redeem Another Fund" })).toBeEnabled());
});

test("a withdrawal plan says how many instalments the units cover, and ends when they are used up", async () => {
  await open("redeem-funds-global");
  await act(/Liquid/, "SWP");
  await enter("SWP Amount", "15000");
  await enter("Start Date", formatDate(day(0)));
  await choose("Frequency", "Daily");
  await choose("No. of Redemptions", /^6$/);
  // Two instalments need 30,000 and three need 45,000, so the holding is worth something in
  // between. The message only warns, and the order can still be submitted.
  expect(await screen.findByText("At today's price, your units cover only 2 of 6 installments.")).toBeVisible();
  await agree();
  await press("Submit");
  // The plan is sent with the number that the user chose, not with the two instalments that are
  // covered.
  expect(await beside("No. of Redemptions")).toBe("6");
  await press("Confirm");
  await screen.findByText(/redeem order\(s\) have been successfully initiated/);
  // Far enough for a daily plan that starts today to reach its third instalment, the first one
  // that the units can't pay for.
  bank.moveOn(4);
  await send("retail", "GET accounts/investmentAccounts");
  expect(orders.at(-1)).toMatchObject({ done: 3, status: "PROCESSED" }); // two withdrawals were paid, and the third failed
});

// Covers the way through both halves of a switch, and then sends the bank a request of its own to
// check the rule about equal schemes.
test("a switch is placed with both schemes, and the bank refuses one into the same scheme", async () => {
  await open("switch-funds-global", {
    params: {
      schemeCode: "BNYLC",
      fundHouseCode: "BNY",
      folioNumber: "5101002",
      investmentAccount: { value: accountId, displayValue: "xxxxxxxx4131" },
    },
  });
  await screen.findByText("Latest Price");
  await press("Next");
  await choose("Fund House", "Monsoon");
  await choose("Fund Category", "Equity");
  await choose("Scheme Name", "Global Technology");
  await pick("Amount");
  // The minimum must follow the currency of the chosen scheme, here dollars, although the scheme
  // that is sold is priced differently.
  expect(await screen.findByText(/Min\. Amount : \$ 100\.00/), "in the fund's own currency").toBeVisible();
  await pick("Units");
  // Choosing another fund house replaces the scheme picked before, so the order ends up with the
  // Sagar fund and not with the one in dollars.
  await choose("Fund House", "Sagar");
  await choose("Fund Category", "Debt");
  await choose("Destination Folio", "5102002");
  await enter("Units", "10");
  await agree();
  await press("Submit");
  await screen.findByRole("button", { name: "Confirm" });
  // The label occurs twice in the review, first for the scheme that is sold and then for the one
  // that is bought.
  const houses = screen.getAllByText("Fund House").map(({ nextSibling }) => nextSibling?.textContent);
  expect(houses).toEqual(["Banyan Tree Mutual Fund", "Sagar Asset Management"]);
  await press("Confirm");
  expect(await screen.findByRole("cell", { name: /^Switch In Scheme: Sagar Corporate Bond Fund - Growth/ })).toBeVisible();
  expect(orders.at(-1)).toMatchObject({ schemeCode: "BNYLC", units: 10, switchIn: { schemeCode: "SGRCB", folioNumber: "5102002" } });
  const address = `accounts/investmentAccounts/${accountId}/switches`;
  // The order went out as part of a batch, but the test bank lists it under its own address.
  const [sent] = bank.sent(`POST ${address}`) as { switchInDetails: object }[];
  // Takes the body that the screen sent and changes only the target, to the scheme that is being
  // sold. Any refusal must then be due to that.
  const back = { ...sent!.switchInDetails, scheme: { schemeCode: "BNYLC" } };
  const refused = await send("retail", `POST ${address}`, { ...sent, switchInDetails: back });
  expect(refused.body.message.detail).toBe("Choose another scheme to switch into.");
});

// The 10 units were meant for the Mid Cap fund. Keeping them would sell the same number of units
// of a fund with another price and another holding.
test("the number of units is cleared when another fund is to be sold", async () => {
  await open("switch-funds-global");
  await choose("Fund House", "Sagar");
  await choose("Scheme Name", "Mid Cap");
  await press("Next");
  await choose("Fund House", "Banyan");
  await choose("Fund Category", "Equity");
  await enter("Units", "10");
  await press("Done Fund Details");
  await choose("Scheme Name", "Corporate Bond");
  await press("Next");
  // The field is still there, so the scheme to buy was kept and only the number was cleared.
  expect(await screen.findByRole("textbox", { name: "Units" })).toHaveValue("");
});

test("the scheme to buy is cleared if it becomes the scheme to sell", async () => {
  await open("switch-funds-global");
  await choose("Fund House", "Sagar");
  await choose("Scheme Name", "Mid Cap");
  await press("Next");
  await choose("Fund House", "Sagar");
  await choose("Fund Category", "Debt");
  await enter("Units", "10");
  await press("Done Fund Details");
  await choose("Scheme Name", "Corporate Bond");
  await press("Next");
  // Waits for the step to open first. Otherwise the missing field below would prove nothing, as it
  // is also missing before the step is shown.
  expect(await screen.findByRole("heading", { name: "Switch In-" })).toBeVisible();
  // The units can be entered only after a scheme to buy is chosen, so the missing field shows that
  // the choice was cleared.
  expect(screen.queryByRole("textbox", { name: "Units" })).toBeNull();
});

test("an order for all units follows when the scheme to sell is changed", async () => {
  // Holds back the accounts until `answer` is called, so the screen opens with a given scheme
  // before its holdings are known.
  const answer = bank.hold("GET accounts/investmentAccounts");
  await open("switch-funds-global", {
    params: {
      schemeCode: "SGRMC",
      fundHouseCode: "SGR",
      folioNumber: "5102001",
      investmentAccount: { value: accountId, displayValue: "xxxxxxxx4131" },
    },
  });
  answer();
  await screen.findByText("Latest Price");
  await press("Next");
  await choose("Fund House", "Banyan");
  await choose("Fund Category", "Equity");
  await pick("All Units");
  const units = () => screen.findByRole("textbox", { name: "Units" });
  expect(await units()).toHaveValue("320.102");
  await press("Done Fund Details");
  await choose("Scheme Name", "Corporate Bond");
  await press("Next");
  // "All Units" is a choice and not a fixed number: it moves from the 320.102 units of the first
  // fund to the 251.843 of the second. The value arrives only after the new holding is read, hence
  // the wait.
  await waitFor(async () => expect(await units()).toHaveValue("251.843"));
  expect(screen.getByRole("radio", { name: "All Units" })).toBeChecked();
});

test("a running plan keeps its dates when its amount is changed, and an order that the fund house already has can't be changed", async () => {
  // This is the bank's own record, which the update changes in place. The start date is therefore
  // copied before the screen is used.
  const plan = findOrRefuse(orders, "WM10000001", "instructionRefId");
  const { startDate } = plan;
  await open("order-status");
  await choose("Investment Account", "4131");
  await press("Search");
  // Another order in the list, which the fund house already has. Its row must have no actions
  // button at all.
  const sent = await rowOf(/In Process/);
  expect(within(sent).queryByRole("button")).toBeNull();
  await act(/WM10000001/, "Click To Edit");
  await enter("Order Amount", "1500");
  expect(screen.getByRole("textbox", { name: "Start Date" })).toHaveAttribute("readonly");
  await agree();
  await press("Save");
  expect(await screen.findByText("₹ 1,000.00")).toBeVisible(); // the previous amount
  await press("Confirm");
  expect(await screen.findByText(/successfully initiated/)).toBeVisible();
  expect(screen.getByText("WM10000001"), "the changed order keeps its reference number").toBeVisible();
  // Only the amount may differ. The ten instalments that are done still count, and the plan
  // doesn't start again.
  expect(plan).toMatchObject({ amount: 1500, installments: 52, frequency: "WEEKLY", done: 10, folioNumber: "5102002" });
  // Compares just the date, the first ten characters, as the time of day may be written
  // differently.
  expect(plan.startDate.slice(0, 10)).toBe(startDate.slice(0, 10));
});

test("an order for today keeps its date when its amount is changed", async () => {
  // Placed two days ago and due today, so its start date is the earliest day that could still be
  // valid.
  const order: Order = {
    instructionRefId: "WM10000003",
    accountId,
    transactionTypeCode: "PURCHASE",
    instructionTypeCode: "ONE_TIME",
    schemeCode: "BNYLC",
    folioNumber: "5101002",
    amount: 2000,
    bankAccountId: "100100004121",
    date: day(-2),
    startDate: day(0),
    done: 0,
    status: "ACCEPTED",
  };
  orders.push(order);
  await open("order-status");
  await choose("Investment Account", "4131");
  await press("Search");
  await act(/WM10000003/, "Click To Edit");
  await enter("Order Amount", "2500");
  await agree();
  await press("Save");
  await press("Confirm");
  expect(await screen.findByText(/successfully initiated/)).toBeVisible();
  expect(orders.at(-1)).toMatchObject({ amount: 2500, startDate: expect.stringContaining(order.startDate.slice(0, 10)) });
  // The screen must send back the start date exactly as the bank gave it, and send the change only
  // once.
  expect(bank.sent(`PUT accounts/investmentAccounts/${accountId}/instructions/WM10000003`)).toMatchObject([
    { scheduledDate: order.startDate },
  ]);
});

// Two folios hold the same scheme, and each has an open order. The screen can't tell which of them
// this order belongs to, so it must neither show nor invent a folio.
test("a redemption can be changed, although the bank returns only its scheme and not its folio", async () => {
  const order = { accountId, schemeCode: "BNYLC", folioNumber: "5101002", bankAccountId: "100100004121", done: 0 } as const;
  const placed = { instructionRefId: "WM10000004", transactionTypeCode: "REDEEM", instructionTypeCode: "ONE_TIME", units: 20 } as const;
  const sells = { ...order, ...placed, date: day(0), startDate: day(0), status: "ACCEPTED" } as const;
  // The order under test is pushed last, so that `orders.at(-1)` finds it at the end.
  orders.push({ ...sells, instructionRefId: "WM10000007", folioNumber: "5101001", units: 100 }, sells);
  await open("order-status");
  await act(/WM10000004/, "Click To Edit");
  // The order already takes 20 of these units. They must count as available for its own change, or
  // only 30.779 could be entered.
  await enter("Units to Redeem", "50.779"); // all units of the second folio, including those of this order
  expect(screen.queryByText("No. of Units Held")).toBeNull(); // the order may belong to either folio
  await agree();
  await press("Save");
  await screen.findByRole("button", { name: "Confirm" });
  // The pattern fits both folio numbers, so the review mustn't name either of them.
  expect(screen.queryByText(/^510100\d$/)).toBeNull();
  await press("Confirm");
  expect(await screen.findByText(/successfully initiated/)).toBeVisible();
  // The bank still knows the folio and keeps it when the units change.
  expect(orders.at(-1)).toMatchObject({ units: 50.779, folioNumber: "5101002" });
});

test("a changed switch keeps both its schemes", async () => {
  const order = { accountId, schemeCode: "BNYLC", folioNumber: "5101002", date: day(0), startDate: day(3), done: 0 } as const;
  const plan = { instructionTypeCode: "STP", amount: 1000, frequency: "WEEKLY", installments: 6 } as const;
  const switchIn = { schemeCode: "SGRCB", folioNumber: "5102002" };
  orders.push({ ...order, ...plan, switchIn, instructionRefId: "WM10000005", transactionTypeCode: "SWITCH", status: "ACCEPTED" });
  await open("order-status");
  await act(/WM10000005/, "Click To Edit");
  await enter("Amount", "1200");
  await agree();
  await press("Save");
  await press("Confirm");
  expect(await screen.findByText(/successfully initiated/)).toBeVisible();
  // The amount comes after the spread and replaces the 1000 of the plan. Frequency, instalments
  // and both schemes must be as before.
  expect(orders.at(-1)).toMatchObject({ ...plan, amount: 1200, schemeCode: "BNYLC", folioNumber: "5101002", switchIn });
});

test("the initial purchase of a switch plan also shows its price in the account's currency", async () => {
  // This folio number is the value of `newFolio`: the plan begins with a purchase into a folio
  // that doesn't exist yet.
  const order = { accountId, schemeCode: "MNSGL", folioNumber: "NEW", date: day(0), startDate: day(3), done: 0 } as const;
  const plan = { instructionTypeCode: "PSTP", amount: 100, frequency: "WEEKLY", installments: 6, purchaseAmount: 1000 } as const;
  const switchIn = { schemeCode: "SGRCB", folioNumber: "5102002" };
  const payer = { bankAccountId: "100100004121", transactionTypeCode: "SWITCH", status: "ACCEPTED" } as const;
  orders.push({ ...order, ...plan, ...payer, switchIn, instructionRefId: "WM10000006" });
  await open("order-status");
  await act(/WM10000006/, "Click To Edit");
  await enter("Purchase Amount", "500");
  // The purchase is entered in the fund's currency but paid in rupees: 500 × 84.10 = 42,050.
  expect(await screen.findByText("At the rate of ₹ 84.10 this costs ₹ 42,050.00.")).toBeVisible();
});

test("an order can be changed although its investment account is no longer listed: the bank decides whether that is allowed", async () => {
  await open("order-status");
  // Waits until the list is loaded with the account still present. Only answers after that lack
  // it.
  await rowOf(/WM10000001/);
  tell("GET accounts/investmentAccounts", (told) => ({ ...told, investmentAccounts: [] }));
  await act(/WM10000001/, "Click To Edit");
  await agree();
  await press("Save");
  await press("Confirm");
  expect(await screen.findByText(/successfully/)).toBeVisible();
});

test("an order is deleted after the customer has confirmed it twice", async () => {
  await open("order-status"); // shows the orders of all accounts
  await act(/WM10000001/, "Delete");
  await press("Yes");
  await press("Proceed");
  // Checks the bank's record and not the screen. The order stays in the list as cancelled, and
  // waiting is needed because the request is still under way after the last click.
  await waitFor(() => expect(findOrRefuse(orders, "WM10000001", "instructionRefId").status).toBe("CANCELLED"));
});

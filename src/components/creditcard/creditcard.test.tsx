/*
 * Runs the card screens against a simulated bank and checks what the customer sees and what is
 * sent. Typically a test opens a screen by name, acts through its labels and buttons, and then
 * looks at the screen, `bank.sent` or `bank.calls`. `tell`, `bank.fail` and `bank.hold` change,
 * refuse or withhold an answer, and some tests alter the sandbox's cards directly. For approvals,
 * `openNewestRequest` shows the latest request to the approver, or to the maker if "maker" is
 * passed.
 */
import { bookOnCard } from "@sandbox/cards/data/card-ledger";
import { raise } from "@sandbox/cards/data/service-requests";
import { inr } from "@sandbox/data/amounts";
import { creditCards, keyOf } from "@sandbox/data/cards";
import { day } from "@sandbox/data/dates";
import { users } from "@sandbox/data/users";
import { transactions } from "@sandbox/server/approval";
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { newDelivery } from "@/framework/elements/api/places/delivery";
import type { AccountTransaction } from "@/records/accounts";
import type { CreditCard } from "@/records/credit-cards";
import { bank, send, tell } from "@/test/bank";
import { back, beside, choose, enter, flip, giveCode, open, openNewestRequest, pick, press, type } from "@/test/open";
import addOnCard from "./add-on-card/add-on-card.flow";
import cancellation from "./cancellation/cancellation.flow";
import cardLimits from "./credit-card-limits/credit-card-limits.flow";

/**
 * `key` identifies the card ending in 4121, which the tests also choose as "Travel"; `companys` is
 * the card ending in 9018, which is used by the maker.
 */
const key = keyOf("5100000000004121");
const companys = keyOf("5100000000009018");

// Reviews three amounts but confirms just the last: going back after the first two must leave the
// form usable for another choice.
test("a card's bill can be paid from an account, but a large amount needs the code that the bank has sent", async () => {
  const dashboard = await open("card-pay");
  await choose("Select Card", "4121");
  await pick(/Minimum Amount.*1,232.50/);
  await choose("Source Account", "4121");
  await press("Pay");
  expect(await screen.findByText("₹ 1,232.50")).toBeVisible();
  await back();
  await pick(/Total Amount Due.*24,650.00/);
  await press("Pay");
  expect(await screen.findByText("₹ 24,650.00")).toBeVisible();
  await back();
  await pick(/Outstanding.*34,650.00/);
  await press("Pay");
  await press("Confirm");
  expect(await screen.findByText("Didn't get the code?")).toBeVisible();
  // The wrong code comes first. The form has its own words for this case and must not show the
  // second wording, which is checked below, as well.
  await type("Verification code", "000000");
  await press("Submit");
  expect(await screen.findByText("Wrong verification code. Try again")).toBeVisible();
  expect(screen.queryByText("The OTP entered is invalid.")).toBeNull();
  await userEvent.clear(screen.getByLabelText("Verification code"));
  await type("Verification code", bank.codes[0]!.code);
  await press("Submit");
  expect(await screen.findByText("You have successfully completed your payment")).toBeVisible();

  // The statement is opened in the same dashboard, so it has to show a payment that was made a
  // moment ago.
  await dashboard.loadComponent("card-statement");
  expect(await screen.findByText("Payment received, thank you")).toBeVisible();
  expect(await beside("Total Amount Due:")).toContain("0.00");
});

// Covers both screens that can pay a bill. The two functions of a row hold the steps that differ:
// how the full amount is chosen, and how the screen shows, once the amounts were read again, that
// nothing is due.
test.each([
  [
    "card-pay",
    "Source Account",
    () => pick(/^Total Amount Due: ₹\s24,650/),
    () => screen.findByRole("radio", { name: /^Total Amount Due: ₹\s0/ }),
  ],
  ["credit-card-payment", "Account Number", () => screen.findByDisplayValue("24,650"), () => screen.findByText("₹ 0.00")],
] as const)("%s doesn't pay a bill again that was paid on another device in the meantime", async (name, account, choice, renewed) => {
  await open(name);
  await choose(account, "4121");
  await choice();
  await press("Pay");
  // The review has to be open before the bill is paid elsewhere. Otherwise the form could already
  // have loaded the new amount, and the check at confirmation wouldn't be tested.
  await screen.findByRole("button", { name: "Confirm" });
  // Booking on the card's ledger plays the part of the other device: 24,650 less 24,650 leaves 0
  // due.
  bookOnCard(creditCards.find(({ creditCard }) => creditCard.value === key)!, -24_650, "Payment received, thank you");
  await press("Confirm");
  expect(await screen.findByText("The amount due has changed. Please choose again.")).toBeVisible();
  await back();
  await renewed();
  await press("Pay");
  // With 0 due, a second attempt must be stopped by an invalid field before it gets to the review.
  await waitFor(() => expect(document.querySelector("[aria-invalid=true]")).toBeVisible());
  // The messages alone don't prove that no money was moved, so the calls are searched for a
  // payment, too.
  expect(bank.calls.filter(({ address }) => address.startsWith("PATCH payments/transfers/creditCard"))).toEqual([]);
});

test("a paid bill isn't paid again if the bank then omits the amounts due", async () => {
  await open("card-pay");
  await choose("Source Account", "4121");
  await pick(/^Total Amount Due: ₹\s24,650/);
  await press("Pay");
  await screen.findByRole("button", { name: "Confirm" });
  // Set up after the review is open: the amounts are there when the bill is chosen and missing
  // when they are read again. An amount that is now missing has to count as changed. Answers
  // without a `creditCard` pass through as they are.
  tell(`GET accounts/cards/credit/${key}`, ({ creditCard, ...told }: { creditCard?: CreditCard }) => ({
    ...told,
    ...(creditCard && { creditCard: { ...creditCard, totalAmountDue: undefined, minimumAmountDue: undefined } }),
  }));
  await press("Confirm");
  expect(await screen.findByText("The amount due has changed. Please choose again.")).toBeVisible();
});

// The payment is already waiting for approval when the bill gets paid, so the approver has to see
// the present amounts next to the requested one: 1,97,200 to pay, but 0 due.
test("an approver of a card's payment sees if the bill was paid in the meantime", async () => {
  await open("card-pay", { as: "maker" });
  await pick(/^Total Amount Due: ₹\s1,97,200/);
  await choose("Source Account", "9001");
  await press("Pay");
  await press("Confirm");
  await screen.findAllByText("Pending for Approval");
  bookOnCard(creditCards.find(({ creditCard }) => creditCard.value === companys)!, -197_200, "Payment received, thank you");
  await openNewestRequest();
  expect(await beside("Amount")).toBe("₹ 1,97,200.00");
  expect(await beside("Total Amount Due")).toBe("₹ 0.00");
  expect(await beside("Outstanding")).toBe("₹ 62,000.00");
  await press("Approve");
  await screen.findByText("Completed");
  // Once the request is completed, the present debt would no longer help with the decision and
  // isn't shown.
  expect(screen.queryByText("Outstanding")).toBeNull();
});

test("an approver of a replacement card sees its service request number", async () => {
  const address = { line1: "Plot 22", line2: "", line3: "", line4: "", city: "Pune", state: "MH", country: "IN", zipCode: "411038" };
  // Sets the status in the sandbox directly, so the test can start with the replacement and
  // needn't block the card through its own form.
  creditCards.find(({ creditCard }) => creditCard.value === companys)!.cardStatus = "HTL";
  // Sends the maker's request without a form, because this test is about the approver's view.
  await send("maker", `POST accounts/cards/credit/${companys}/replace`, { deliveryOption: "COR", address });
  await openNewestRequest();
  await press("Approve");
  expect(await beside("Status")).toBe("Under Progress");
  expect(await beside("Service Request Number")).toMatch(/SRV\d+/);
});

// One form sends two requests here, the block and the replacement, and the confirmation shows a
// service request number for both.
test("a lost card can be blocked, and a replacement sent to the customer's address", async () => {
  const dashboard = await open("block-card");
  await choose("Select Card", "Travel");
  await choose("Reason", "Lost");
  await pick("Yes");
  await pick("My Address");
  await choose("Address Type", "Residence");
  await press("Continue");
  await press("Confirm");
  expect(await screen.findByText("Card blocked successfully")).toBeVisible();
  expect(await beside("Block Card service Request Number")).toMatch(/SRV\d+/);
  expect(await beside("Replacement Card service Request Number")).toMatch(/SRV\d+/);
  // The reason "Lost" is sent as its code "L". Exactly one change of status is expected, with
  // nothing about the replacement in it.
  expect(bank.sent(`PUT accounts/cards/credit/${key}/status`)).toEqual([{ statusType: "HTL", statusUpdateReason: { hotlistReason: "L" } }]);
  // Choosing "My Address" is what becomes "COR" in the request.
  expect(bank.sent(`POST accounts/cards/credit/${key}/replace`).at(-1)).toMatchObject({ deliveryOption: "COR" });

  // The card's page is opened in the same dashboard and must show the new status, not the one from
  // before the block.
  await dashboard.loadComponent("card-details", { id: { value: key, displayValue: "" } });
  expect(await screen.findByText("Hotlisted")).toBeVisible();

  // The debt on the blocked card still has to be paid, so this card comes before those without a debt.
  await dashboard.loadComponent("card-pay", {});
  expect(await screen.findByRole("radio", { name: /^Outstanding: ₹\s34,650/ })).toBeEnabled();
});

test("a card can be blocked even if the bank doesn't respond about any card's limit", async () => {
  // Holds the call for all cards in the sandbox. A list that waits for its cards together is
  // delayed by any one of them, so no card's limit may be needed here.
  for (const { creditCard } of creditCards) bank.hold(`GET accounts/cards/credit/${creditCard.value}/limit`);
  await open("block-card");
  await userEvent.click(await screen.findByRole("combobox", { name: "Select Card" }));
  // The option can't be expected at once: `cardList` waits three seconds for details that are
  // optional before it lists a card without them. The search therefore has ten seconds, and the
  // whole test twenty.
  expect(await screen.findByRole("option", { name: /Travel/ }, { timeout: 10_000 })).toBeVisible();
}, 20_000);

// The form then gets a card with an empty `limits` list and renders `HideSubmit` in place of the
// fields, which is why the button has to be gone.
test("no new limits can be requested for a card whose current ones can't be read", async () => {
  bank.fail(`GET accounts/cards/credit/${key}/limit`);
  await open("credit-card-limits");
  await choose("Select Card", "Travel");
  expect(screen.queryByRole("button", { name: "Review" })).toBeNull();
});

// Blocking and cancelling are hard to take back, so a preselected card that the customer overlooks
// could be the wrong one.
test.each(["block-card", "cancellation"] as const)("%s doesn't preselect one of several cards", async (name) => {
  await open(name);
  const card = await screen.findByRole("combobox", { name: "Select Card" });
  await userEvent.click(card);
  // Makes sure that there is a choice at all. With a single card, the empty field would say
  // nothing about several.
  expect((await screen.findAllByRole("option")).length).toBeGreaterThan(1);
  expect(card).toHaveValue("");
});

test("a replacement card that the bank refused at first can be ordered later, but only once", async () => {
  const dashboard = await open("block-card");
  // The address is entered twice, first together with the block and later in the separate order.
  const sendHome = async () => {
    await pick("My Address");
    await choose("Address Type", "Residence");
  };
  await choose("Select Card", "Travel");
  await choose("Reason", "Lost");
  await pick("Yes");
  await sendHome();
  await press("Continue");
  // Refuses the replacement but not the block. The card is then blocked without a new one on its
  // way, and the message has to say so, together with the bank's own reason.
  bank.fail(`POST accounts/cards/credit/${key}/replace`, 400, "Nothing is sent there at present.");
  await press("Confirm");
  expect(await screen.findByText("The replacement card was not ordered. Nothing is sent there at present.")).toBeVisible();

  await press("Replacement Card");
  await sendHome();
  await press("Review");
  await press("Confirm");
  expect(await beside("Service Request Number")).toMatch(/SRV\d+/);
  // The refused order counts as well: one that failed and one that succeeded make two.
  expect(bank.sent(`POST accounts/cards/credit/${key}/replace`)).toHaveLength(2);

  // Now an order is being processed, so the form has to announce it instead of taking another.
  await dashboard.loadComponent("card-details", { id: { value: key, displayValue: "" } });
  await press("Replacement Card");
  expect(await screen.findByText(/The bank is working on it/)).toBeVisible();
});

// Goes through two cards in turn: the first is in use and has its international usage turned off,
// the second still has to be activated.
test("a card's page shows its limits, and lets the customer change its international usage and activate it", async () => {
  const dashboard = await open("card-details");
  const limits = await screen.findByRole("table", { name: "Limits" });
  expect(limits).toHaveTextContent("Credit");
  expect(limits).toHaveTextContent("1,65,350.00");
  await flip("International Usage");
  await press("Yes");
  expect(await screen.findByRole("switch", { name: "International Usage", checked: false })).toBeVisible();
  // The switch starts out on, so flipping it sends false. The single entry shows that flipping and
  // confirming cause one call together.
  expect(bank.sent(`PUT accounts/cards/credit/${key}/internationalusage`)).toEqual([
    { creditCard: key, isInternationalUsageAllowed: false },
  ]);

  await dashboard.loadComponent("card-details", { id: { value: keyOf("5100000000004147"), displayValue: "" } });
  await flip("Activate Card");
  await choose("Reason", "New");
  await press("Activate");
  expect(await screen.findByText("Service Request Number")).toBeVisible();

  // Opens the same card again. The pending activation has to be recognised from the bank's data,
  // and the notice takes the place of the switch.
  await dashboard.loadComponent("card-details", { id: { value: keyOf("5100000000004147"), displayValue: "" } });
  expect(await screen.findByText(/You have already requested this/)).toBeVisible();
  expect(screen.queryByRole("switch", { name: "Activate Card" })).toBeNull();
});

test.each([
  ["add-on-card", "CREDIT_CARD_SUPPLIMENTARY"],
  ["credit-card-limits", "UPDATE_CARD_LIMIT"],
] as const)("%s says if the bank is already processing the same request", async (name, requestType) => {
  // Puts the request into the sandbox before the screen is opened, as if it had been sent earlier.
  // The message has to contain the number that is returned here.
  const number = raise(users[0]!, requestType, "CR", { value: key, displayValue: "" });
  await open(name);
  await choose("Select Card", "4121");
  expect(await screen.findByText(`You have already requested this: ${number}. The bank is working on it.`)).toBeVisible();
  // The two forms label their button differently, so the pattern covers both names.
  expect(screen.queryByRole("button", { name: /Review|Apply/ })).toBeNull();
});

test("a new billing day can't be requested again while the bank is processing it", async () => {
  await open("card-details");
  await press("Change Billing Cycle Day");
  // The anchors restrict the match to the option 10 itself.
  await choose("Billing Cycle Day", "^10$");
  await press("Proceed");
  // The dialog's page has to notice the new request by itself, since nothing is opened again in
  // this test.
  expect(await screen.findByText(/You have already requested this: SRV\d+/)).toBeVisible();
  expect(screen.queryByRole("button", { name: "Change Billing Cycle Day" })).toBeNull();
});

test("auto pay can be set up only once, and later be deleted", async () => {
  await open("auto-pay");
  await choose("Select Card", "4139"); // an add-on card, whose bill is part of the primary card's
  expect(await screen.findByText("This facility is not available on this card.")).toBeVisible();
  await choose("Select Card", "Travel");
  await pick("Yes");
  await pick("Specify");
  await enter("Amount", "5000");
  await choose("Account Number", "4121");
  await press("Review");
  await press("Confirm");
  await screen.findByText("Service Request Number");
  expect(await beside("Status")).toContain("Under Progress");
  // A specified amount is sent as "SAD" together with `repaymentAmount`. The total due is "TAD",
  // as the deletion at the end of this test shows.
  expect(bank.sent(`POST accounts/cards/credit/${key}/repayment`)).toEqual([
    {
      repayMode: "A",
      repaymentAmountType: "SAD",
      accountId: { value: "100100004121", displayValue: expect.any(String) },
      partyId: "000412",
      repaymentAmount: inr(5000),
    },
  ]);

  // Removes the rendered screen first. With two screens in the document, a query could find the
  // elements of the old one.
  cleanup();
  await open("auto-pay");
  await choose("Select Card", "Travel");
  expect(await screen.findByText(/You have already requested this: SRV\d+/)).toBeVisible();
  expect(screen.queryByRole("button", { name: "Review" })).toBeNull();

  cleanup();
  // This user's card already has an order for the total due, so the form offers to update or
  // delete it and preselects its present type.
  await open("auto-pay", { as: "careful" });
  await choose("Select Card", "5276");
  expect(await screen.findByText("Amount for Auto Pay")).toBeVisible();
  expect(await beside("Amount for Auto Pay")).toContain("Total Due");
  await pick("Update Auto Pay");
  expect(await screen.findByRole("radio", { name: "Total Due" })).toBeChecked();
  await pick("Delete Auto Pay");
  await press("Review");
  await press("Confirm");
  await giveCode();
  await screen.findByText("Service Request Number");
  // Finds the deletion by the end of its address, because the key of this user's card isn't known
  // here.
  const removal = bank.calls.find(({ address }) => /^DELETE .*repayment$/.test(address))!;
  // Although the order is to be removed, the request still describes it, with its type and the
  // card's party.
  expect(bank.sent(removal.address)[0]).toMatchObject({ repayMode: "A", repaymentAmountType: "TAD", partyId: "000527" });
});

test("auto pay of a blocked card can only be deleted, and continues until then", async () => {
  const card = creditCards.find(({ partyId }) => partyId === "000527")!;
  // The card is blocked while its order exists. Updating is no longer offered, but the customer
  // must still be able to see and delete the order.
  card.cardStatus = "HTL";
  await open("auto-pay", { as: "careful" });
  await choose("Select Card", "5276");
  await pick("Delete Auto Pay");
  expect(screen.queryByRole("radio", { name: "Update Auto Pay" })).toBeNull();
  expect(await beside("Account Number")).toContain("5271");
  await press("Review");
  await press("Confirm");
  await giveCode();
  await screen.findByText("Service Request Number");
  expect(screen.getByText(/Bills that are due before the bank has processed it will still be paid/)).toBeVisible();

  cleanup();
  card.cardType = "ADDON"; // the bank returns the primary card's order for it, too
  await open("auto-pay", { as: "careful" });
  await choose("Select Card", "5276");
  expect(await screen.findByText("This facility is not available on this card.")).toBeVisible();

  cleanup();
  // In contrast to the card above, this blocked card has no order that could be deleted, so the
  // form has nothing left to offer.
  creditCards.find(({ creditCard }) => creditCard.value === key)!.cardStatus = "HTL";
  await open("auto-pay");
  await choose("Select Card", "Travel");
  expect(await screen.findByText("This facility is not available on this card.")).toBeVisible();

  cleanup();
  // The debt is the part of the limit that isn't available, so making both amounts equal brings it
  // to 0. The card then loses its payment button, but auto pay concerns future bills and stays.
  for (const limit of creditCards.find(({ creditCard }) => creditCard.value === key)!.limits) limit.available = limit.total;
  await open("card-details", { params: { id: { value: key, displayValue: "" } } });
  expect(await screen.findByRole("button", { name: "Auto Pay" }), "even if there is no debt").toBeVisible();
  expect(screen.queryByRole("button", { name: "Card Payment" })).toBeNull();
});

// `days` is the due date counted from today and `least` the minimum amount. The rows follow
// `dueText`: a bill due today (0) is still in time, one from yesterday (-1) with 100 to pay is
// overdue, and one from yesterday with a minimum of 0 gives no text.
test.each([
  ["due", 0, 100, /Amount due on/],
  ["past due", -1, 100, /Past due since/],
  ["partly paid, with the rest due on the next bill", -1, 0, undefined],
])("a card's tile shows the right text for a bill that is %s", async (_, days, least, told) => {
  const details = { totalAmountDue: inr(500), minimumAmountDue: inr(least), paymentDueDate: day(days) };
  tell(`GET accounts/cards/credit/${key}`, ({ creditCard }: { creditCard: object }) => ({ creditCard: { ...creditCard, ...details } }));
  await open("widgets/creditcard/summary");
  const tile = await screen.findByRole("button", { name: /4121/ });
  // The pattern ignores case and so excludes both texts, "Amount due on" and "Past due since".
  if (told) expect(tile).toHaveTextContent(told);
  else expect(tile).not.toHaveTextContent(/due/i);
});

// Calls the flows' `request` functions directly with entered values; no screen is needed to check
// what would be sent.
test("requests for cards use the bank's names for amounts and reasons, and omit those that don't apply", () => {
  const card = { id: { value: key, displayValue: "" }, cardCurrency: "INR" } as CreditCard;
  // Starting from the flow's own initial values keeps the object complete, and the lines below
  // replace just what this test is about.
  const further = {
    ...addOnCard.rules.initialValues({}),
    card,
    relationship: "SON",
    nameOnCard: "NILA",
    credit: 50_000,
    cash: 10_000,
    delivery: newDelivery(),
  };
  expect(addOnCard.rules.request(further)).toMatchObject({ creditLimit: inr(50_000), cashLimit: inr(10_000) });
  // Null means that nothing was entered. The property has to be absent then, not merely without a
  // value.
  expect(addOnCard.rules.request({ ...further, credit: null })).not.toHaveProperty("creditLimit");
  expect(cardLimits.rules.request({ card, CR: null, CA: 20_000 })).toEqual({ creditCardId: card.id, CA: inr(20_000) });
  const reasonOf = (reason: string) =>
    cancellation.rules.request({ card, reason, reasonDesc: "Lost my job", comment: "" }) as { statusUpdateReason: object };
  // The customer's own words go along with "OTH". With "RLC" they are dropped, although they are
  // still among the entered values. An empty comment is sent in both cases.
  expect(reasonOf("OTH").statusUpdateReason).toEqual({ cancelReason: "OTH", reasonDesc: "Lost my job", comment: "" });
  expect(reasonOf("RLC").statusUpdateReason).toEqual({ cancelReason: "RLC", comment: "" });
});

test("a card's transactions are listed whatever the bank calls the list, and even if they have no keys", async () => {
  // Renames the list to `entries` and the date to `valueDate`, and copies just four fields, so any
  // key of a transaction is lost.
  tell(`GET accounts/cards/credit/${key}/statements/transactions`, ({ transactions: entries }: { transactions: AccountTransaction[] }) => ({
    entries: entries.map(({ description, amount, transactionType, date: valueDate }) => ({
      description,
      amount,
      transactionType,
      valueDate,
    })),
  }));
  await open("card-statement");
  const table = await screen.findByRole("table", { name: "Transaction List" });
  // The digits right before the description belong to the date, so the row also shows that
  // `valueDate` was understood.
  expect(within(table).getByRole("row", { name: /\d{4} Airline tickets/ })).toBeVisible();
});

test("statements that were found stay visible if another search fails", async () => {
  await open("card-statement");
  await press("Pre-Generated Statement");
  // Last year is complete on whatever day the test runs, so the result doesn't depend on the
  // current month.
  await choose("Year", `^${new Date().getFullYear() - 1}$`);
  await choose("Month", "All Months");
  await press("Search");
  const table = await screen.findByRole("table", { name: "Pre Generated Statement List" });
  await choose("Month", "Jan");
  // Set up after the first search has filled the table, so that just the second one fails.
  bank.fail(`GET accounts/cards/credit/${key}/statements`);
  await press("Search");
  // The button is enabled again when the failed search is over. Without this wait, the table could
  // be checked while the answer is still to come.
  await waitFor(() => expect(screen.getByRole("button", { name: "Search" })).toBeEnabled());
  // This is the element found before the failure, so it must have stayed in the document and not
  // been replaced by another table.
  expect(table).toBeVisible();
});

test("a negative debt can't be chosen as the amount to pay", async () => {
  // The debt is the total less what is available. With 500 more available than the total, it
  // becomes -500, as it would after an overpayment.
  tell(`GET accounts/cards/credit/${key}/limit`, ({ limitDTO }: { limitDTO: CreditCard["limits"] }) => ({
    limitDTO: limitDTO.map((limit) => ({ ...limit, available: { ...limit.total, amount: limit.total.amount + 500 } })),
  }));
  await open("card-pay");
  await choose("Select Card", "4121");
  expect(await screen.findByRole("radio", { name: /^Outstanding: -₹\s500/ })).toBeDisabled();
  // The negative amount must not disable the other choices.
  expect(screen.getByRole("radio", { name: /^Total Amount Due/ })).toBeEnabled();
});

test("the limits of an add-on card can't exceed those of the primary card", async () => {
  await open("add-on-card");
  await choose("Select Card", "4121");
  expect(await screen.findByText(/Cannot exceed ₹\s2,00,000/)).toBeVisible();
  expect(screen.getByText(/Cannot exceed ₹\s40,000/)).toBeVisible();
  await enter("Required Credit Limit", "10000");
  // The cash limit is bound by two values, the primary card's 40,000 and the credit limit that was
  // just entered. The smaller one, 10,000, counts.
  expect(screen.getByText(/Cannot exceed ₹\s10,000/)).toBeVisible(); // for the cash limit
});

test("an add-on card can only have a cash limit if the primary card has one", async () => {
  // Leaves just the credit limit in the answer, so the primary card has no cash limit that could
  // be shared.
  tell(`GET accounts/cards/credit/${key}/limit`, ({ limitDTO }: { limitDTO: CreditCard["limits"] }) => ({
    limitDTO: limitDTO.filter(({ type }) => type === "CR"),
  }));
  await open("add-on-card");
  await choose("Select Card", "4121");
  await choose("Relationship", "Son");
  // The name contains a typographic apostrophe, which has to be sent as a plain one.
  await enter("Name on Card", "J. P. O’BRIEN");
  await enter("Required Credit Limit", "10000");
  expect(screen.queryByLabelText("Required Cash Limit")).toBeNull();
  await pick("My Address");
  await choose("Address Type", "Residence");
  await press("Apply");
  await press("Confirm");
  expect(await screen.findByText("Your new add on card request has been submitted.")).toBeVisible();
  const [sent] = bank.sent(`POST accounts/cards/credit/${key}/supplementary`);
  expect(sent).toMatchObject({ nameOnCard: "J. P. O'BRIEN" });
  // The field was not offered, so the request must not mention a cash limit in any form, not even
  // as 0.
  expect(sent).not.toHaveProperty("cashLimit");
});

// A row names the flow, the bank's list with its reasons, a card that can be chosen there and the
// button that leads to the review.
test.each([
  ["block-card", "cardHotlistReasons", "4139", "Continue"],
  ["cancellation", "cardCancelReasons", "4139", "Continue"],
  ["activate-card", "cardActivationReasons", "4147", "Review"],
] as const)("%s also offers reasons that only this bank has", async (name, list, card, review) => {
  // Adds a reason to the bank's own list. It can reach the form from this answer only, so a fixed
  // list of reasons would fail here.
  tell(`GET enumerations/${list}`, ({ enumRepresentations: [{ data }] }: { enumRepresentations: [{ data: object[] }] }) => ({
    enumRepresentations: [{ data: [...data, { code: "NR", description: "Never received" }] }],
  }));
  await open(name);
  await choose("Select Card", card);
  await choose("Reason", "Never received");
  // Blocking also asks about a replacement. The answer "No" makes an address unnecessary.
  if (name === "block-card") await pick("No");
  await press(review);
  // The review has to show the description of the added reason, not its code.
  await waitFor(async () => expect(await beside("Reason")).toContain("Never received"));
});

// On this form, a button called “Cancel” could be mistaken for the one that cancels the card.
test("when a card is cancelled, no other button of the form or review is called “Cancel”", async () => {
  await open("cancellation");
  await choose("Select Card", "4139");
  await choose("Reason", "Too many charges");
  expect(screen.queryByRole("button", { name: "Cancel" })).toBeNull();
  await press("Continue");
  // Waits for the review to appear. The check after it would otherwise look at the form a second
  // time.
  await screen.findByRole("button", { name: "Confirm" });
  expect(screen.queryByRole("button", { name: "Cancel" })).toBeNull();
});

test("a card's limits can be changed, but the cash limit can't exceed the credit limit", async () => {
  await open("credit-card-limits");
  await choose("Select Card", "4121");
  await screen.findByText("Current Credit Limit");
  expect(await beside("Current Credit Limit")).toContain("2,00,000.00");
  expect(await beside("Current Cash Limit")).toContain("40,000.00");
  await enter("New Credit Limit", "30000");
  await press("Review");
  expect(screen.getByRole("textbox", { name: "New Cash Limit" })).toBeInvalid(); // it can't stay at 40,000
  // Raises the credit limit to 1,00,000. That allows 60,000 for cash, which is more than the
  // present 40,000 but within the new credit limit.
  await enter("New Credit Limit", "100000");
  expect(screen.getByText(/^Cannot exceed/)).toHaveTextContent("1,00,000.00");
  await enter("New Cash Limit", "60000");
  await press("Review");
  await press("Confirm");
  expect(await screen.findByText("Your request to update card limit has been submitted.")).toBeVisible();
  // One request is expected: the first press on Review was stopped by the invalid cash limit. The
  // card is identified by the address, so the body has nothing but the two limits.
  expect(bank.sent(`PUT accounts/cards/credit/${key}/limit`)).toEqual([{ CR: inr(100_000), CA: inr(60_000) }]);
});

test("a PIN is only reset if the card details and the date of birth are right, and both new PINs match", async () => {
  await open("creditcard-reset-pin");
  await choose("Select Card", "Travel");
  const today = new Date();
  // The expiry date is calculated, since a fixed one would pass some day. `Date` carries surplus
  // months over: in March, 2 + 20 = 22 is November of the next year.
  const month = new Date(today.getFullYear(), today.getMonth() + 20);
  // Months count from 0 in `Date` but from 1 on the card, and the field expects two digits, so
  // March is entered as "03".
  await enter("Expiry Date on Card (mm)", `${month.getMonth() + 1}`.padStart(2, "0"));
  await enter("Expiry Date on Card (yy)", `${month.getFullYear()}`.slice(2));
  await type("CVV Number", "999");
  await press("Validate");
  expect(await screen.findByText("These card details are incorrect.")).toBeVisible();
  await type("CVV Number", "123");
  await press("Validate");

  await screen.findByLabelText("Enter OTP");
  await type("Enter OTP", bank.codes[0]!.code);
  await type("Enter New PIN", "4711");
  await type("Re-enter New PIN", "4712");
  await enter("Date of Birth", "13 Apr 1986");
  await press("Reset Pin");
  expect(await screen.findByText("Pins entered does not match")).toBeVisible();
  await type("Re-enter New PIN", "4711");
  // The first PIN has to survive the message about the second, or the customer would have to enter
  // both again.
  expect(screen.getByLabelText("Enter New PIN")).toHaveValue("4711");
  expect(document.body.innerHTML.match(/<[^<]* value="\d+"[^>]*>/g) ?? []).toEqual([]); // the PIN isn't in the markup either
  await press("Reset Pin");
  // A wrong date of birth gives the same message as the wrong CVV number did above.
  expect(await screen.findByText("These card details are incorrect.")).toBeVisible();
  await enter("Date of Birth", "12 Apr 1986"); // the code is still valid
  await press("Reset Pin");
  expect(await screen.findByText("Completed")).toBeVisible();
});

test("a maker's card payment awaits approval, and the approver sees the card and the amount", async () => {
  await open("card-pay", { as: "maker" });
  await choose("Select Card", "9018");
  await pick("Specify");
  // The amount has decimals, so that the approver's view also proves that they are kept.
  await enter("Amount", "1000.50");
  await choose("Source Account", "9001");
  await press("Pay");
  await press("Confirm");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();

  await openNewestRequest();
  expect(await beside("Card Number")).toContain("9018");
  expect(await beside("Amount")).toContain("1,000.50");
  await press("Approve");
  expect(await screen.findByText("Completed")).toBeVisible();
});

// The rows give the last part of the address, the change that is sent, and then the new and the
// present value as the approver reads them. A boolean has to appear as "Yes" or "No".
test.each([
  ["limit", { CR: inr(600_000) }, "₹ 6,00,000.00", "₹ 5,00,000.00"],
  ["billcycle", { billingCycleDay: 10 }, "10", "15"],
  ["internationalusage", { creditCard: keyOf("5100000000009018"), isInternationalUsageAllowed: false }, "No", "Yes"],
])("an approver sees a card's new %s next to the current one", async (setting, change, next, present) => {
  await send("maker", `PUT accounts/cards/credit/${keyOf("5100000000009018")}/${setting}`, change);
  await openNewestRequest();
  expect(await screen.findByText(next)).toBeVisible();
  expect(screen.getByText(present)).toBeVisible();
});

test("auto pay offers only accounts in the card's currency, and an approver sees that it's a new order", async () => {
  await open("auto-pay", { as: "maker" });
  await choose("Select Card", "9018");
  await pick("Yes");
  await pick("Total Due");
  await userEvent.click(await screen.findByRole("combobox", { name: "Account Number" }));
  const offered = (await screen.findAllByRole("option")).map(({ textContent }) => textContent);
  // Two statements are compared at once. At least one account has to be offered, because the
  // absence of account 9003 would prove nothing in an empty list.
  expect([offered.length > 0, offered.some((text) => text?.includes("9003"))]).toEqual([true, false]); // this account is in dollars
  await userEvent.click(screen.getByRole("option", { name: /9001/ }));
  await press("Review");
  await press("Confirm");
  await screen.findByText("Pending for Approval");

  await openNewestRequest();
  expect(await beside("Auto Pay")).toContain("Create Auto Pay");
});

test("a new billing day is confirmed, even if the bank sets it at once and returns no number", async () => {
  // The empty answer contains no service request number, and the page has to confirm the change
  // without one.
  tell(`PUT accounts/cards/credit/${key}/billcycle`, () => ({}));
  await open("card-details", { params: { id: { value: key, displayValue: "" } } });
  await press("Change Billing Cycle Day");
  await choose("Billing Cycle Day", "^10$");
  await press("Proceed");
  expect(await screen.findByText("Change Billing Cycle Day submitted successfully.")).toBeVisible();
});

// Two settings of one page are sent for approval and sent back in turn. Editing has to reopen the
// dialog of the right one, and a new request may replace just the one that it was edited from.
test("a billing day that was sent back is preselected again in its dialog on the card's page", async () => {
  await open("card-details", { as: "maker", params: { id: { value: keyOf("5100000000009018"), displayValue: "" } } });
  const change = async (day: string) => {
    await choose("Billing Cycle Day", `^${day}$`);
    await press("Proceed");
    await screen.findByText("Pending for Approval");
  };
  await press("Change Billing Cycle Day");
  await change("10");
  await openNewestRequest();
  await press("Request Modification");
  await screen.findByText("Sent Back for Modification.");

  // The newest request is the first in the list. It's kept here as the same object, so that
  // `replacedBy` can be read after more requests have been added in front of it.
  const sentBack = transactions[0]!;
  await openNewestRequest("maker");
  await press("Edit");
  expect(await screen.findByRole("combobox", { name: "Billing Cycle Day" })).toHaveValue("10");
  // Closes the dialog without sending and then changes another setting. This must not count as the
  // new version of the billing day request.
  await press("Cancel");
  await flip("International Usage");
  await press("Yes");
  await screen.findByText("Pending for Approval");
  expect(sentBack.replacedBy, "it's another request from the same page").toBeUndefined();

  // Now the request for international usage is sent back as well. Editing it leads to the same
  // page, where the billing day's dialog has to stay closed.
  await openNewestRequest();
  await press("Request Modification");
  await screen.findByText("Sent Back for Modification.");
  await openNewestRequest("maker");
  await press("Edit");
  // Waits for the page to be drawn, as a dialog couldn't be found before that in any case.
  await screen.findByRole("switch", { name: "International Usage" });
  expect(screen.queryByRole("dialog"), "the dialog for the billing day").toBeNull();

  cleanup();
  // The billing day request is no longer the newest, so it's opened by its id.
  await open("transaction-detail", { as: "maker", params: { transactionId: sentBack.transactionId } });
  await press("Edit");
  await change("5");
  // This time the change was sent from the edited request, so the new one has to refer to it. The
  // snapshot holds the day as text.
  expect(transactions[0]).toMatchObject({ replaces: sentBack.transactionId, transactionSnapshot: { billingCycleDay: "5" } });
});

// `ask` makes the first request, starting from an opened screen. `again` repeats it after Edit has
// brought the maker back to the form.
test.each([
  {
    what: "a card's activation",
    async ask() {
      // The sandbox's card gets a status in which its page offers the activation.
      creditCards.find(({ creditCard }) => creditCard.value === companys)!.cardStatus = "IAT";
      await open("card-details", { as: "maker", params: { id: { value: companys, displayValue: "" } } });
      await flip("Activate Card");
      await choose("Reason", "New");
      await enter("Comment", "For the new buyer");
      await press("Activate");
    },
    async again() {
      // The comment was typed in the first time and has to be filled in again from the request
      // that was sent back.
      expect(await screen.findByRole("textbox", { name: "Comment" })).toHaveValue("For the new buyer");
      await press("Review");
      await press("Activate");
    },
  },
  {
    what: "a card's e-statement",
    async ask() {
      await open("card-statement", { as: "maker", params: { id: { value: companys, displayValue: "" } } });
      // The steps are the same both times, so the first request uses those of `again`.
      await this.again();
    },
    async again() {
      // Checks that the card is selected, whether it comes from the screen's parameters or from
      // the request that was sent back.
      expect(await screen.findByRole("combobox", { name: "Card Number" })).toHaveValue("5100 00XX XXXX 9018");
      for (const button of ["E-Statement", "Proceed", "Confirm"]) await press(button);
    },
  },
])("after $what was sent back, the maker can request it again, which replaces the first request", async (request) => {
  await request.ask();
  await screen.findByText("Pending for Approval");
  // Taken before the second request exists. Afterwards the first place in the list belongs to the
  // replacement.
  const [sentBack] = transactions;
  await openNewestRequest();
  await press("Request Modification");
  await screen.findByText("Sent Back for Modification.");
  await openNewestRequest("maker");
  await press("Edit");
  await request.again();
  await screen.findByText("Pending for Approval");
  expect(sentBack!.replacedBy).toBe(transactions[0]!.transactionId);
});

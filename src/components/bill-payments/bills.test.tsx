/*
 * Drives the bill payment screens as a customer or a company's user would, against a sandbox bank.
 * A typical test opens a screen, fills it in by its visible labels, goes through `Review` and
 * `Proceed`, then checks the page or, through `bank.sent`, the request. To play the bank's part,
 * tests change the sandbox's records directly, hold or fail a response, or move the clock. Where a
 * test opens a second screen, `cleanup` first removes the old one if queries could otherwise find
 * its elements.
 */
import { billers } from "@sandbox/bills/data/billers";
import { registeredBillers } from "@sandbox/bills/data/registered-billers";
import { inr } from "@sandbox/data/amounts";
import { creditCards, debitCards, newCreditCard } from "@sandbox/data/cards";
import { parties } from "@sandbox/data/parties";
import { transactions } from "@sandbox/server/approval";
import { moveOn } from "@sandbox/server/clock";
import { cleanup, fireEvent, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { dayFromToday } from "@/base-models/dates";
import { device } from "@/base-models/device";
import { formatDate } from "@/base-models/formatters";
import { pendingCalls } from "@/base-models/service-base";
import { bank, loseAnswer, tell } from "@/test/bank";
import { agree, back, beside, choose, enter, flip, menu, open, openNewestRequest, pick, press, rowOf, sentBack } from "@/test/open";

/**
 * Returns the sandbox's own record and not a copy, so a test can change what the bank knows:
 * setting `ebill` to undefined, for example, settles the bill.
 */
const registrationOf = (nickname: string) => registeredBillers.find(({ billerNickName }) => billerNickName === nickname)!;

/** Chooses an action from the menu of a biller in the list. */
async function act(nickname: string, action: string) {
  await menu(nickname, action);
}

test("a biller can be added and paid by credit card, and the payment is in the history", async () => {
  await open("register-biller");
  await press("Schools and Colleges");
  expect(await screen.findByText("Currently no billers are available under the selected category")).toBeVisible();
  // A category without places is cleared again by `billerChoice`, which brings the tiles back.
  // Waiting for one of them makes sure that `Review` is pressed while no category is chosen.
  await screen.findByRole("button", { name: "Water" });
  await press("Review");
  expect(await screen.findByText("Please choose an option.")).toBeVisible();
  await press("Water");
  expect(screen.queryByText(/Currently no billers/), "the message was about another category").toBeNull();
  // This place has no name of its own, so its label is put together from city, state and country
  // by `areaText`.
  await choose("Biller Location", "Pune ,Maharashtra ,India");
  await choose("Select Biller", "River Valley");
  await enter("Biller Nickname", "Water");
  await enter("Customer Name", "Asha Verma");
  // The space makes the number invalid, and the nickname is taken as well, so one press of
  // `Review` has to report both errors.
  await enter("Connection Number", "RV 1");
  await press("Review");
  expect(await screen.findByText("Water is already in use. Please give a different nickname.")).toBeVisible();
  expect(screen.getByText(/alphanumeric format/)).toBeVisible();
  await enter("Biller Nickname", "Summer house");
  await enter("Connection Number", "RV1");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Biller added successfully.")).toBeVisible();
  // Comparing the whole array also proves that exactly one request was sent, so the refused
  // attempts above sent nothing. The number is sent under the ID of its label, and `autopay` as a
  // string.
  expect(bank.sent("POST registeredBillers")).toEqual([
    expect.objectContaining({ autopay: "false", relationshipDetails: [{ labelId: "3031", value: "RV1" }], location: { id: "22" } }),
  ]);
  await press("View Bills");
  await press("Pay Summer house");
  await pick("Credit Cards");
  await choose("Pay From", "4121");
  await enter("Expiry Date", "13/28");
  await press("Review");
  expect(await screen.findByText("Please enter valid data")).toBeVisible();
  await enter("Expiry Date", "0228"); // as on the card, but without the slash, which is missing on a phone's number keys
  await enter("Bill Amount", "100.5");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Payment done successfully !")).toBeVisible();
  // The entry 0228 means February 2028. It's sent as the last day of that month, which is the
  // 29th, as 2028 is a leap year.
  expect(bank.sent("POST ebillPayments")).toEqual([
    expect.objectContaining({
      billAmount: { currency: "INR", amount: 100.5 },
      cardExpiryDate: "2028-02-29T00:00:00",
      paymentType: "CREDITCARD",
      payLater: "false",
    }),
  ]);
  await press("View Bills");
  await press("Payment History");
  expect(await screen.findByText("₹ 100.50")).toBeVisible();
});

test("a biller may ask for data of a type that the app doesn't know", async () => {
  const { specifications } = billers.find(({ name }) => name.startsWith("River Valley"))!;
  // Changes the sandbox's record before the screen reads it, as if the bank had introduced a new
  // type of data.
  Object.assign(specifications![0]!, { datatype: "REFERENCE" });
  await open("register-biller");
  await press("Water");
  await choose("Biller Location", "Pune");
  await choose("Select Biller", "River Valley");
  await enter("Biller Nickname", "Summer house");
  await enter("Customer Name", "Asha Verma");
  // The angle brackets are refused although the type is unknown, while the hyphen and the slash in
  // RV-1/7 are accepted below. An unknown type thus still gets a check, but a wider one than
  // letters and digits.
  await enter("Connection Number", "RV<1>");
  await press("Review");
  expect(await screen.findByText("Please enter valid data")).toBeVisible();
  await enter("Connection Number", "RV-1/7");
  await press("Review");
  expect(await beside("Connection Number")).toBe("RV-1/7");
});

test("choosing another credit card clears the expiry date", async () => {
  // The customer needs a second card to switch to. An expiry date belongs to one card, so keeping
  // it would pair it with the wrong number.
  creditCards.push(newCreditCard(parties.asha, "5100000000007777", 200_000));
  await open("manage-bill-payments");
  await press("Pay Water");
  await pick("Credit Cards");
  await choose("Pay From", "4121");
  await enter("Expiry Date", "02/2028");
  await choose("Pay From", "7777");
  expect(screen.getByRole("textbox", { name: "Expiry Date" })).toHaveValue("");
});

test("a payment that was sent back requires another biller if its own takes no payments any more", async () => {
  await open("quick-bill-payment", { as: "maker" });
  await choose("Category", "Water");
  await choose("Biller Location", "Pune");
  await choose("Select Biller", "River Valley");
  await enter("Connection Number", "RV1");
  await enter("Bill Amount", "100");
  await press("Review");
  await press("Proceed");
  await screen.findAllByText(/pending/i);
  // The biller stops taking payments after the request was made, so the form that is opened again
  // holds a choice that is no longer offered.
  billers.find(({ name }) => name.startsWith("River Valley"))!.status = "INACTIVE";
  await sentBack("maker", "approver");
  // The amount appears once the stored request has been loaded. Pressing `Review` earlier would
  // check a form that isn't filled in yet.
  await waitFor(() => expect(screen.getByRole("textbox", { name: "Bill Amount" })).toHaveValue("100"));
  await press("Review");
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Select Biller" })).toBeInvalid());
});

test("an overdue bill is refused if the biller takes no late payments, and a bill on auto pay asks first", async () => {
  await open("manage-bill-payments");
  // Finds the row through its button, as a string given as `name` has to match in full: "Pay
  // Water" doesn't match "Pay Water at the farm".
  const entry = async (nickname: string) => (await screen.findByRole("button", { name: `Pay ${nickname}` })).closest("tr");
  expect(await entry("Shop electricity")).toHaveTextContent("Past Due");
  expect(await entry("Water"), "due today").not.toHaveTextContent("Past Due");
  await press("Pay Shop electricity");
  expect(await screen.findByText(/Late Payment not allowed/)).toBeVisible();
  // Without `Continue` the dialog is a refusal. For a bill on auto pay, the same press leads to a
  // question that can be agreed to.
  expect(screen.queryByRole("button", { name: "Continue" })).toBeNull();
  await userEvent.keyboard("{Escape}");
  await press("Pay Parents electricity");
  // Declining has to leave the list usable, so the same bill can be tried again.
  await press("No");
  await press("Pay Parents electricity");
  await press("Continue");
  await waitFor(() => expect(screen.getByRole("textbox", { name: "Bill Amount" }), "including the late fee").toHaveValue("1,030"));
  // One hundredth above the 1,030 that is due, to test the exact limit.
  await enter("Bill Amount", "1030.01");
  await press("Review");
  expect(await screen.findByText("Modified amount can not exceed the original bill amount")).toBeVisible();
});

test("an overdue bill can be paid with its late fee, even if the bank's total doesn't include that", async () => {
  // The total is now 980, less than the 1,030 that a late payer owes. A limit taken from the total
  // would refuse the amount entered below.
  registrationOf("Parents electricity").ebill!.totalAmount = inr(980);
  await open("manage-bill-payments");
  await press("Pay Parents electricity");
  await press("Continue");
  await choose("Pay From", "4121");
  await enter("Bill Amount", "1030");
  await press("Review");
  await screen.findByRole("button", { name: "Proceed" });
  // The bill was due yesterday, which is what makes the late fee apply.
  expect(await beside("Bill Due Date")).toBe(formatDate(dayFromToday(-1)));
});

// The bill is due in six days. Until then 2,480.50 settles it; on the eighth day 2,530.50 is
// needed, which is 50 more. The date of the payment counts here, not the day on which it's
// requested.
test.each([
  ["on which it is due", 6, "2480.5"],
  ["after that", 8, "2530.5"],
])("a bill that is to be paid on the day %s is settled by the amount that applies then", async (_, days, amount) => {
  await open("manage-bill-payments");
  await press("Pay Home electricity");
  await choose("Pay From", "4121");
  await enter("Bill Amount", amount);
  await pick("Later");
  await enter("Payment Date", dayFromToday(days));
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Your request has been accepted.")).toBeVisible();
  // Goes one day past the payment date, so that the payment is no longer in the future. The
  // billers are then read from the bank before the record is checked.
  moveOn(days + 1);
  await bank.caller("retail")("GET registeredBillers");
  // A settled bill may be gone or may have been followed by a new one. The optional access and the
  // comparison with the old ID accept both.
  expect(registrationOf("Home electricity").ebill?.billId, "the bill is settled").not.toBe("B4501");
});

/**
 * Checks the message and also that the amount can't be entered, since a message above a working
 * form would still let the customer pay twice.
 */
const isPaidAlready = async () => {
  expect(await screen.findByText("This bill is no longer due.")).toBeVisible();
  expect(screen.queryByRole("textbox", { name: "Bill Amount" })).toBeNull();
};

test("a bill that was paid in the meantime can't be paid again, but its biller can be paid without a bill", async () => {
  await open("manage-bill-payments");
  // The list has to be on the page before the bill is removed. Otherwise it would be read without
  // the bill, and there would be no outdated entry to press.
  await screen.findByRole("button", { name: "Pay Water" });
  registrationOf("Water").ebill = undefined;
  await press("Pay Water");
  await isPaidAlready();
  expect(screen.queryByRole("button", { name: "Review" })).toBeNull();
  // The list is read anew from here on and knows that no bill is due, so the same button now opens
  // a payment without a bill.
  cleanup();
  await open("manage-bill-payments");
  await press("Pay Water");
  expect(await screen.findByRole("textbox", { name: "Bill Amount" })).toHaveValue("");
  expect(await beside("Bill Due Date")).toBe("No Bills Due");
  cleanup();
  const favourite = { nickName: "50400412", accountName: "River Valley Water Board", amount: 123 };
  await open("bill-payments", { params: favourite });
  expect(await screen.findByRole("textbox", { name: "Bill Amount" }), "the favourite's amount, as no bill is due").toHaveValue("123");
});

test("after going back from the review, a bill that was paid in the meantime can no longer be paid", async () => {
  await open("bill-payments");
  // The pattern is anchored because other nicknames, such as "Water at the farm", contain the word
  // too.
  await choose("Pay to", /^Water$/);
  await choose("Pay From", "Household");
  await press("Review");
  await screen.findByRole("button", { name: "Proceed" });
  // The bill is settled while the review is open. The form has to notice this when the customer
  // returns, and not rely on what it read before.
  registrationOf("Water").ebill = undefined;
  await back();
  await isPaidAlready();
});

test.each(["pay-bill", "bill-payments"])(
  "a request from %s that was sent back can't pay a bill that was paid in the meantime",
  async (form) => {
    // `Mill water` already has a request that awaits approval, so the test adds a biller of its
    // own. The copy is shallow: its details and its bill are replaced by new objects, as changing
    // them in place would change `Mill water` too.
    const office = { ...registrationOf("Mill water"), id: "598", billerNickName: "Office water" };
    office.relationshipDetails = [{ ...office.relationshipDetails[0]!, value: "77" }];
    office.ebill = { ...office.ebill!, billId: "B77" };
    registeredBillers.push(office);
    // One form is reached by the button of a bill in the list, the other is opened directly and
    // asks for the biller itself.
    await open(form === "pay-bill" ? "manage-bill-payments" : form, { as: "maker" });
    if (form === "pay-bill") await press("Pay Office water");
    else await choose("Pay to", "Office water");
    await choose("Pay From", "9001");
    await enter("Bill Amount", "84300"); // more than the bill, which this biller accepts
    await press("Review");
    await press("Proceed");
    await screen.findAllByText(/pending/i);
    // The bill is settled between the request and its return to the maker.
    office.ebill = undefined;
    await sentBack("maker", "approver");
    await isPaidAlready();
  },
);

test("if a quick payment is for a biller that the customer has added, it leads to the regular payment with its checks", async () => {
  await open("quick-bill-payment");
  await choose("Category", "Electricity");
  await choose("Biller Location", "Western Maharashtra");
  await choose("Select Biller", "Lakeside Power");
  // This is the saved number without its last digit. It must not count as a match, so the quick
  // payment stays open until the number is complete.
  await enter("Consumer Number", "5020041");
  expect(screen.getByRole("textbox", { name: "Bill Amount" })).toBeVisible();
  await enter("Consumer Number", "50200412");
  expect(await screen.findByText(/saved this biller as Shop electricity/)).toBeVisible();
  expect(screen.queryByRole("textbox", { name: "Bill Amount" })).toBeNull();
  // The link leads to the payment with the biller's own rules, which refuses this overdue bill.
  // The quick form must not be a way around them.
  await press("Pay");
  expect(await screen.findByText(/Late Payment not allowed/)).toBeVisible();
});

test("a quick payment waits for the list of the customer's own billers, and lets the user read it again after a failure", async () => {
  await open("manage-bill-payments");
  await screen.findByRole("button", { name: "Pay Home electricity" });
  // The list could be read a moment ago, but the quick payment's attempt fails. Without the list
  // it can't tell whether the biller is one of the customer's own.
  bank.fail("GET registeredBillers", 500, "Your billers can't be read now.");
  await press("Quick Bill Pay");
  await choose("Category", "Electricity");
  await choose("Biller Location", "Pune");
  await choose("Select Biller", "Hilltop Electricity");
  await enter("Consumer Number", "50100412");
  // Holds the response to the next attempt, which makes the time of waiting observable: the amount
  // must stay hidden until the list has arrived.
  const release = bank.hold("GET registeredBillers");
  await press("Review");
  await press("Try again");
  expect(screen.queryByRole("textbox", { name: "Bill Amount" })).toBeNull();
  release();
  expect(await screen.findByText(/saved this biller as Home electricity/)).toBeVisible();
});

// The bill is 2,480.50. A limit of the same amount covers it, while 2,480 falls short by half a
// rupee and leaves the bill to the customer. The second pattern matches only a text that doesn't
// contain "Auto Pay".
test.each([
  ["covers", 2_480.5, /Auto Pay/],
  ["leaves to the customer", 2_480, /^(?!.*Auto Pay)/],
])("auto pay is shown only if it pays the bill: one that it %s", async (_, limit, status) => {
  const debitAccount = { value: "100100004121", displayValue: "" };
  const autopayInstructions = { paymentType: "CASA" as const, debitAccount, limitAmount: inr(limit) };
  Object.assign(registeredBillers.find(({ id }) => id === "501")!, { autopay: true, autopayInstructions });
  await open("manage-bill-payments");
  const pay = await screen.findByRole("button", { name: "Pay Home electricity" });
  expect(pay.closest("tr")).toHaveTextContent(status);
  await press("Pay Home electricity");
  // Paying by hand asks first only if auto pay would pay the bill as well. With the lower limit
  // the form opens at once, and there is no such button.
  if (limit === 2_480.5) await press("Continue");
  expect(await screen.findByLabelText("Bill Amount")).toBeVisible();
});

test("a biller that takes no payments is refused before anything is entered", async () => {
  // 302 is the ID of the company behind `Home electricity`, not of the customer's registration,
  // which has the ID 501.
  billers.find(({ id }) => id === "302")!.status = "INACTIVE";
  await open("manage-bill-payments");
  await press("Pay Home electricity");
  expect(await screen.findByRole("dialog")).toHaveTextContent("This biller isn't accepting payments now.");
  expect(screen.queryByRole("button", { name: "Continue" })).toBeNull();
});

test("an identifier is still shown if the biller has removed its label", async () => {
  // With its specifications gone, the biller no longer says what the number is called. The general
  // label "Relationship Number" takes its place, so the value doesn't vanish from the page.
  billers.find(({ id }) => id === "302")!.specifications = [];
  await open("manage-bill-payments");
  await press("Pay Home electricity");
  expect(await beside("Relationship Number")).toBe("50100412");
});

test("an amount above the user's limits is refused, but one above today's balance only causes a warning", async () => {
  await open("manage-bill-payments");
  await press("Pay Water at the farm");
  expect(await screen.findByText("From ₹ 1.00 to ₹ 10,00,000.00")).toBeVisible();
  await choose("Pay From", "4121");
  // 10.005 has three decimals, and the last figure has 14 digits where the rule for amounts allows
  // 13. Both get the same message, as `billAmount` uses one text for the two cases.
  for (const [amount, wrong] of [
    ["-5", "Amount should be greater than 0"],
    ["10.005", "Amount should be lesser than 1 trillion"],
    ["12345678901234", "Amount should be lesser than 1 trillion"],
  ] as const) {
    await enter("Bill Amount", amount);
    await press("Review");
    expect(await screen.findByText(wrong), amount).toBeVisible();
  }
  // One rupee above the user's limit of 10,00,000, which is a million in Indian grouping.
  await enter("Bill Amount", "1000001");
  await press("Review");
  expect(await screen.findByText("Please enter at most ₹ 10,00,000.00.")).toBeVisible();
  await enter("Bill Amount", "999999");
  expect(await screen.findByText(/This exceeds today's account balance/)).toBeVisible();
  // Today's balance says nothing about a later day, so the warning has to go once the payment is
  // postponed.
  await pick("Later");
  expect(screen.queryByText(/exceeds today's account balance/)).toBeNull();
  await enter("Payment Date", "2031-02-03");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText(/03 Feb 2031/)).toBeVisible();
});

test("the cost of a bill in another currency is shown in the form, in the review and to the approver", async () => {
  await open("manage-bill-payments", { as: "maker" });
  await press("Pay Singapore office");
  await choose("Pay From", "9003");
  await enter("Bill Amount", "100");
  // The two accounts are in different currencies, so choosing another one has to fetch a new
  // quote: 100 × 0.7536 is 75.36 dollars, and 100 × 62.70 is 6,270 rupees.
  expect(await screen.findByText("At the rate of $ 0.7536 this costs $ 75.36.")).toBeVisible();
  await choose("Pay From", "9001");
  expect(await screen.findByText("At the rate of ₹ 62.70 this costs ₹ 6,270.00.")).toBeVisible();
  await press("Review");
  expect(await screen.findByText("₹ 6,270.00")).toBeVisible();
  await press("Proceed");
  await screen.findByText("Pending for Approval");
  await openNewestRequest();
  // The cost isn't part of what is sent. `aboutPayment` works it out again for the approver from
  // the stored account and amount.
  expect(await screen.findByText("₹ 6,270.00")).toBeVisible();
});

test("a late response about a previous category or place is ignored", async () => {
  await open("register-biller");
  // Both responses are held before they are asked for: the places of the first category, and the
  // billers of the place that is chosen first. They arrive only after the customer has moved on.
  const answers = [bank.hold("GET operationalareas?categoryId=15"), bank.hold("GET billers?categoryId=11&operationalAreaId=23")];
  await press("Schools and Colleges"); // which has no billers
  // Once a category is chosen, the tiles give way to lists, so the next one is chosen from a
  // field.
  await choose("Category", "Mobile");
  await choose("Biller Location", "Singapore");
  await choose("Biller Location", "Western Maharashtra");
  for (const answer of answers) answer();
  // Waits until the late responses have been processed. Checking for the missing message any
  // sooner would pass without proving anything.
  await waitFor(() => expect(pendingCalls.get()).toBe(0));
  expect(screen.queryByText(/Currently no billers/)).toBeNull();
  // Had the late list for Singapore replaced the current one, this biller couldn't be chosen.
  await choose("Select Biller", "Sparrow Mobile");
  expect(await screen.findByRole("textbox", { name: "Biller Nickname" })).toBeVisible();
});

test("if Pay is pressed for several bills, only the last one opens, whatever the order of the responses", async () => {
  await open("manage-bill-payments");
  // The responses for the first two bills are held, while the third one arrives at once. The bill
  // that was pressed last is therefore shown before the others are answered.
  const answers = [bank.hold("GET registeredBillers/501"), bank.hold("GET registeredBillers/511")];
  await press("Pay Home electricity");
  await press("Pay Gas"); // this bill can't be paid, so its response would open a dialog
  await press("Pay Water");
  expect(await screen.findByText("River Valley Water Board")).toBeVisible();
  for (const answer of answers) answer();
  // The held responses have to be through before the absence of a dialog means anything.
  await waitFor(() => expect(pendingCalls.get()).toBe(0));
  expect(screen.queryByRole("dialog")).toBeNull();
  expect(screen.getByText("River Valley Water Board")).toBeVisible();
});

test("a bill doesn't replace a dialog that was opened while the bill was loading", async () => {
  await open("manage-bill-payments");
  const answer = bank.hold("GET registeredBillers/501");
  await press("Pay Home electricity");
  // Opens a dialog about another bill while the first is still on its way. The customer is now
  // busy with this one, so the late response must neither close it nor lead to the payment.
  await menu("Gas", "Detailed Bill");
  expect(await screen.findByRole("dialog")).toBeVisible();
  answer();
  await waitFor(() => expect(pendingCalls.get()).toBe(0));
  expect(screen.getByRole("dialog")).toHaveTextContent(/Gas/);
});

test("a search hides the groups without a match, and says if there is none at all", async () => {
  await open("manage-bill-payments");
  expect(await screen.findAllByRole("table")).toHaveLength(3);
  await userEvent.type(screen.getByRole("searchbox"), "old mobile");
  // `others` has to be empty: a group without a match disappears with its table and doesn't stay
  // behind as an empty one.
  const [table, ...others] = screen.getAllByRole("table");
  expect(others).toEqual([]);
  expect(within(table!).getByText("Suspended by bank")).toBeVisible();
  // The letters are added to the text that is already there, which turns it into "old mobileer"
  // and matches nothing.
  await userEvent.type(screen.getByRole("searchbox"), "er");
  expect(await screen.findByText(/^No matches found\. Please make sure you have entered the correct biller nickname/)).toBeVisible();
});

test("a bill that another user has already requested to pay can't be requested again", async () => {
  await open("manage-bill-payments", { as: "maker" });
  await press("Pay Mill water");
  // The form only warns, as it can still be filled in and reviewed. The request itself is refused
  // after `Proceed`.
  expect(await screen.findByText(/^A request for this already awaits approval: \d+, made by Sunil \(clerk\) on/)).toBeVisible();
  await choose("Pay From", "9001");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Another request for this already awaits approval.")).toBeVisible();
});

test("a company's recharge awaits approval, and the approver sees the biller's name", async () => {
  await open("quick-bill-payment", { as: "maker" });
  await choose("Category", "Mobile");
  await choose("Biller Location", "Singapore");
  await choose("Select Biller", "Harbour Telecom");
  await enter("Consumer Number", "42");
  await choose("Pay From", "Operations");
  await enter("Bill Amount", "20");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
  expect(screen.getByRole("button", { name: "Pay Another Bill" })).toBeVisible();
  expect(screen.getByRole("button", { name: "Add Biller" })).toBeVisible();
  await openNewestRequest();
  // The approver's page gets the name through `fetchBiller`, by the ID in the request, and the
  // label of the number from the same record.
  expect(await screen.findByText("Harbour Telecom")).toBeVisible();
  expect(screen.getByText("Consumer Number")).toBeVisible();
});

test("a biller can only be deleted once its auto pay is switched off", async () => {
  await open("manage-bill-payments");
  await act("Parents electricity", "Delete Biller");
  await agree("Delete Biller");
  // The refusal comes after the customer has agreed to the deletion. The biller stays in the list,
  // so its auto pay can be switched off next.
  expect(await screen.findByText(/Please close the auto pay/)).toBeVisible();
  await act("Parents electricity", "Manage Biller");
  await flip("Auto Pay");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Biller updated successfully.")).toBeVisible();
  // Switching off auto pay doesn't leave out the instructions: they are sent with an account whose
  // values are null.
  expect(bank.sent("PUT registeredBillers/503")).toEqual([
    expect.objectContaining({
      autopay: "false",
      autopayInstructions: expect.objectContaining({ debitAccount: { value: null, displayValue: null } }),
    }),
  ]);
  await press("View Bills");
  await act("Parents electricity", "Delete Biller");
  await agree("Delete Biller");
  expect(await screen.findByText("Biller deleted successfully.")).toBeVisible();
  // The message alone could be shown without a call, so the test also looks for the request among
  // those that the bank received.
  await waitFor(() => expect(bank.calls.some(({ address }) => address === "DELETE registeredBillers/503")).toBe(true));
});

test("a biller can be deleted from the list right after its bill was paid", async () => {
  await open("manage-bill-payments");
  await press("Pay Home electricity");
  await choose("Pay From", "4121");
  await press("Review");
  await press("Proceed");
  // Goes back to the list from the confirmation instead of opening it anew, so the list has to
  // cope with a bill that was paid in the same session.
  await press("View Bills");
  await act("Home electricity", "Delete Biller");
  await agree("Delete Biller");
  expect(await screen.findByText("Biller deleted successfully.")).toBeVisible();
});

test("scheduled payments that have already started keep their start date if something else is changed", async () => {
  // The date is taken before the clock moves. Twenty days later it's in the past, and a change of
  // the nickname must neither move it nor be refused because of it.
  const { startDate } = registeredBillers.find(({ id }) => id === "506")!.autopayInstructions;
  moveOn(20);
  await open("manage-bill-payments");
  await act("Life insurance", "Manage Biller");
  await enter("Biller Nickname", "Policy");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Biller updated successfully.")).toBeVisible();
  expect(bank.sent("PUT registeredBillers/506")).toMatchObject([{ autopayInstructions: { startDate } }]);
});

test("an approver sees which biller is to be changed or deleted, and a request that was sent back can be made again", async () => {
  await open("modify-biller", { as: "maker" });
  await choose("Select Biller", "Mill water");
  await enter("Biller Nickname", "Dye works water");
  await enter("Connection Number", "MILL9");
  await press("Review");
  await press("Proceed");
  await screen.findByText("You have successfully initiated the transaction.");
  await openNewestRequest();
  expect(await screen.findByText("MILL9")).toBeVisible();
  // The request changes the nickname too. The old one has to be shown as well, since it's the name
  // by which the approver can tell which biller is meant.
  expect(screen.getByText("Mill water")).toBeVisible();
  await press("Request Modification");
  await screen.findByText("Sent Back for Modification.");
  await openNewestRequest("maker");
  await press("Edit");
  // The form has to start from the values of the returned request, not from the biller as the bank
  // still has it.
  expect(await screen.findByRole("textbox", { name: "Connection Number" })).toHaveValue("MILL9");
  cleanup();

  await open("manage-bill-payments", { as: "maker" });
  await act("Mill water", "Delete Biller");
  await agree("Delete Biller");
  await screen.findByText("You have successfully initiated the transaction.");
  await openNewestRequest();
  expect(await screen.findByRole("heading", { name: "Delete Biller" })).toBeVisible();
  expect(await screen.findByText("Mill water")).toBeVisible();
  // The newest request comes first in `transactions`. This one is remembered now, because the next
  // request will take its place at the front.
  const [sentBack] = transactions;
  await press("Request Modification");
  await screen.findByText("Sent Back for Modification.");
  await openNewestRequest("maker");
  await press("Edit");
  // A deletion has no form to correct, so `Edit` leads back to the list, where it's requested
  // again.
  await act("Mill water", "Delete Biller");
  await agree("Delete Biller");
  await screen.findByText("You have successfully initiated the transaction.");
  // The new request has to name the old one as its predecessor, so that the returned request
  // doesn't stay open beside it.
  expect(sentBack!.replacedBy).toBe(transactions[0]!.transactionId);
  await openNewestRequest();
  await press("Approve");
  expect(await screen.findByText("You have successfully approved the transaction")).toBeVisible();
  expect(await beside("Status")).toBe("Completed");
});

test("users who may only view aren't offered to change or delete billers, card limits or instructions", async () => {
  await open("manage-bill-payments", { as: "viewer" });
  const bill = within(await rowOf("Mill water"));
  // Comparing the full list of buttons shows that neither paying nor a menu with changes is
  // offered, whatever their labels are.
  expect(bill.getAllByRole("button").map(({ textContent }) => textContent)).toEqual(["Detailed Bill"]);
  cleanup();
  await open("card-details", { as: "viewer" });
  // The switch stays visible because its position is information for a viewer. It's disabled,
  // whereas the buttons for changes are left out.
  expect(await screen.findByRole("switch", { name: "International Usage" })).toBeDisabled();
  expect(screen.queryByRole("button", { name: /Update|Change|Redeem|Closure|Renewal|Auto Pay/ })).toBeNull();
  cleanup();
  await open("scheduled-payments", { as: "viewer" });
  await press("xxxxxxxx9002");
  expect(await screen.findByText("Every month")).toBeVisible();
  expect(screen.queryByRole("button", { name: /Stop|Cancel|Repeat/ })).toBeNull();
});

test("auto pay from an add-on card is only for new billers, and a limit below the current bill causes a warning", async () => {
  await open("register-biller");
  await press("Electricity");
  await choose("Biller Location", "Pune ,Maharashtra ,India");
  await choose("Select Biller", "Hilltop Electricity");
  await enter("Biller Nickname", "Studio");
  await enter("Customer Name", "Asha Verma");
  await enter("Consumer Number", "42");
  await flip("Auto Pay");
  await pick("Credit Cards");
  await choose("Pay From", "4139");
  await pick("Limit Amount");
  await enter("Limit Amount", "1500");
  await press("Review");
  expect(await screen.findByText("Pay From")).toBeVisible();
  expect(screen.queryByText("Frequency"), "auto pay pays whenever there is a bill").toBeNull();
  await press("Proceed");
  expect(await screen.findByText("Biller added successfully.")).toBeVisible();
  expect(await beside("Category")).toContain("Electricity");
  // Unlike the review, the confirmation leaves this row out.
  expect(screen.queryByText("Customer Name"), "the confirmation only shows what identifies the biller").toBeNull();
  const [sent] = bank.sent("POST registeredBillers") as [{ autopayInstructions: object }];
  expect(sent.autopayInstructions).toMatchObject({ paymentType: "CREDITCARD", limitAmount: { currency: "INR", amount: 1500 } });

  await open("modify-biller");
  await choose("Select Biller", "Studio");
  // The card was accepted when the biller was added, so it has to remain selected here, although
  // it isn't offered for choosing to the biller checked below.
  expect(await screen.findByDisplayValue(/4139/), "the add-on card is still selected").toBeVisible();
  cleanup();
  await open("modify-biller");
  await choose("Select Biller", "Parents electricity");
  // The bill is 1,030.00 with its late fee, so auto pay with this limit would leave it unpaid. The
  // warning appears while the limit is entered, without a press of `Review`.
  await enter("Limit Amount", "979.99");
  expect(await screen.findByText("Your bill of ₹ 1,030.00 is above this limit and won't be paid automatically.")).toBeVisible();
  await pick("Credit Cards");
  await userEvent.click(await screen.findByRole("combobox", { name: "Pay From" }));
  expect(await screen.findByRole("option", { name: /4121/ })).toBeVisible();
  expect(screen.queryByRole("option", { name: /4139/ }), "add-on cards are only offered for new billers").toBeNull();
});

/**
 * Blocks the debit cards whose displayed number matches, by changing the sandbox's records. The
 * default is the state that lasts for good; `INACTIVE` is a block for a time.
 */
const blockDebitCards = (numbers: RegExp, cardStatus: "HOTLISTED" | "INACTIVE" = "HOTLISTED") => {
  for (const card of debitCards) if (numbers.test(card.cardNo.displayValue)) card.cardStatus = cardStatus;
};
const withdrawnCard = /^This biller can't be paid from 4000.*4121\. Please choose another/;

test.each([
  ["for good", "HOTLISTED"],
  ["for a time", "INACTIVE"],
] as const)("if the card that pays a biller is blocked %s, no payment is announced until another one is chosen", async (_, status) => {
  blockDebitCards(/4121$/, status);
  await open("scheduled-payments");
  // The tab shows a count, so it appears in this form once the payments have been read. Only then
  // does the missing entry mean that none is announced.
  await screen.findByRole("tab", { name: /^All \(\d/ });
  expect(screen.queryByText("Life insurance")).toBeNull();
  cleanup();
  await open("manage-bill-payments");
  expect(await rowOf("Life insurance")).not.toHaveTextContent("Scheduled Pay");
  await act("Life insurance", "Manage Biller");
  expect(await screen.findByText(withdrawnCard)).toBeVisible();
  await pick("Credit Cards");
  // The message concerns the blocked card, so it has to go as soon as another means of payment is
  // picked, even before a card is chosen.
  await waitFor(() => expect(screen.queryByText(withdrawnCard)).toBeNull());
  await choose("Pay From", "4121");
  await press("Review");
  await press("Proceed");
  await press("View Bills");
  // With a usable card the scheduled payments are announced again, which shows that the block had
  // only suspended them.
  expect(await rowOf("Life insurance")).toHaveTextContent("Scheduled Pay");
});

test("a biller with scheduled payments from a blocked debit card can still be paid by hand, and deleted", async () => {
  // This pattern matches any character, so no debit card is left to fall back on.
  blockDebitCards(/./);
  await open("manage-bill-payments");
  await press("Pay Life insurance");
  expect(await screen.findByRole("textbox", { name: "Bill Amount" })).toBeVisible();
  cleanup();
  await open("manage-bill-payments");
  await act("Life insurance", "Manage Biller");
  // The message is tied to the field as its description, so a screen reader announces it together
  // with the field.
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Pay From" })).toHaveAccessibleDescription(withdrawnCard));
  await press("Delete Biller");
  await agree("Delete Biller");
  expect(await screen.findByText("Biller deleted successfully.")).toBeVisible();
});

test("switching from auto pay to scheduled pay selects an account again", async () => {
  await open("modify-biller");
  await choose("Select Biller", /^Water$/);
  // The first turn switches auto pay on, the second changes to scheduled pay. The account has to
  // be selected after each, as a switch that clears it would leave the field empty.
  for (const way of ["Auto Pay", "Scheduled Pay"]) {
    await flip(way);
    await waitFor(() => expect(screen.getByRole("combobox", { name: "Pay From" }), way).toHaveDisplayValue(/4121/));
  }
});

test("the review of a recharge shows its plan, and the history lists it by its reference number", async () => {
  await open("quick-recharge");
  await choose("Category", "Mobile");
  await choose("Biller Location", /Maharashtra/);
  await choose("Select Biller", "Kite Mobile");
  await choose("Select Plan", /299/);
  await pick("Debit Cards");
  // The card is selected without the customer's help, so the test waits for this before it chooses
  // another operator. Only then does it show that the selection survives the change.
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Pay From" })).toHaveDisplayValue(/^4000/));
  await choose("Select Biller", "Sparrow Mobile");
  expect(screen.getByRole("textbox", { name: "Recharge Amount" }), "another operator has other plans").toHaveValue("");
  expect(screen.getByRole("combobox", { name: "Pay From" }), "the selected card stays").toHaveDisplayValue(/^4000/);
  await pick("Account");
  await choose("Select Biller", "Kite Mobile");
  // The plan has to be chosen again, because it was dropped together with the amount when the
  // operator changed.
  await choose("Select Plan", /299/);
  await enter("Mobile Number", "9800000412");
  await choose("Pay From", "4121");
  await press("Review");
  await screen.findByRole("button", { name: "Proceed" });
  expect(await beside("Plan")).toMatch(/days/);
  await press("Proceed");
  // The reference is read before `cleanup` removes the confirmation, as it's needed to find the
  // payment in the history.
  const reference = await beside("Reference Number");
  cleanup();
  await open("payment-history");
  expect(await screen.findByText(reference)).toBeVisible();
});

test("after a lost response, the same bill is only paid again after a question, but another bill without one", async () => {
  // Makes the same payment each time, with the same biller, account and amount, and stops just
  // before it's sent. The second run must therefore be recognised as a repetition.
  const payWater = async () => {
    await open("manage-bill-payments");
    await press("Pay Water at the farm");
    await choose("Pay From", "4121");
    await enter("Bill Amount", "75");
    await press("Review");
    await screen.findByRole("button", { name: "Proceed" });
  };
  await payWater();
  // Has to come before `Proceed`, so that it applies to this payment. Without the response the app
  // can't know whether the bank has paid, so it offers to check instead of reporting a failure.
  loseAnswer("POST ebillPayments");
  await press("Proceed");
  await screen.findByRole("button", { name: "Check Now" });
  cleanup();
  // This is a different payment, made while the outcome of the first is still open. It has to go
  // through without a question.
  await open("quick-recharge");
  await choose("Category", "Mobile");
  await choose("Biller Location", /Maharashtra/);
  await choose("Select Biller", "Sparrow Mobile");
  await choose("Pay From", "4121");
  await enter("Recharge Amount", "50");
  await enter("Customer Id", "77");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Payment done successfully !")).toBeVisible();
  cleanup();
  await payWater();
  await press("Proceed");
  // Sending the first payment again could pay it twice, so the customer has to decide.
  expect(await screen.findByRole("dialog", { name: "Send Again?" })).toBeVisible();
});

test("if none of a biller's identifiers is required, one of them must be entered nevertheless", async () => {
  await open("quick-recharge");
  await choose("Category", "Mobile");
  await choose("Biller Location", /Maharashtra/);
  await choose("Select Biller", "Sparrow Mobile");
  await choose("Pay From", "4121");
  await enter("Recharge Amount", "50");
  // No identifier has been entered. Without one the biller couldn't tell whose account to top up,
  // so the form asks for it although none is marked as required.
  await press("Review");
  expect(await screen.findByText("Please fill in this field.")).toBeVisible();
  await enter("Customer Id", "77");
  await press("Review");
  expect(await screen.findByRole("button", { name: "Proceed" })).toBeVisible();
});

test("a payment for a later day is shown as pending", async () => {
  await open("manage-bill-payments");
  await press("Pay Water at the farm");
  await choose("Pay From", "4121");
  await enter("Bill Amount", "75");
  await pick("Later");
  await enter("Payment Date", dayFromToday(40));
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Your request has been accepted.")).toBeVisible();
  expect(screen.getByText("Pending")).toBeVisible();
  expect(screen.queryByText("Payment done successfully !")).toBeNull();
  // The confirmation shows the reference as 16 digits and nothing else, which is how the pattern
  // finds it without a label.
  const reference = screen.getByText(/^\d{16}$/).textContent!;

  cleanup();
  await open("payment-history");
  // The payment hasn't been made, so the test looks for it among the upcoming ones.
  await choose("Select Period", "Upcoming Payments");
  expect(await screen.findByText(reference)).toBeVisible();
});

test("the payment history can be downloaded as a PDF, even if the bank lists no file types", async () => {
  // Replaces the bank's list of file types with an answer that has no list in it. The download
  // then has to know the type for a PDF by itself.
  tell("GET enumerations/mediatype", () => ({}));
  await open("payment-history");
  await press("Download History");
  // The file is requested from the address of the history itself, with the type and the format
  // added to the query.
  await waitFor(() => expect(bank.calls.at(-1)!.address).toMatch(/^GET ebillPayments\?.*media=application\/pdf&mediaFormat=pdf$/));
});

test("a payment whose day came while it awaited approval is made at once, and the approver is told so", async () => {
  await open("manage-bill-payments", { as: "maker" });
  await press("Pay Singapore office");
  await enter("Bill Amount", "500");
  await pick("Later");
  await enter("Payment Date", dayFromToday(2));
  await press("Review");
  await press("Proceed");
  await screen.findByText("Pending for Approval");
  // Has to be worked out before the clock moves: three days from now is the day on which the
  // request will be approved. After `moveOn(3)` the same call would give a day three days later.
  const paid = formatDate(dayFromToday(3));
  moveOn(3);
  await openNewestRequest("director");
  expect(await screen.findByText(/This payment will be made as soon as/)).toBeVisible();
  await press("Approve");
  expect(await screen.findByText("Completed")).toBeVisible();
  // The payment was planned for the second day but is made on the third. The confirmation has to
  // show the day on which the bank paid, as `paidToday` does.
  expect(screen.getByText("Payment Date").closest("div")).toHaveTextContent(paid);
  cleanup();
  await open("payment-history", { as: "maker" });
  expect(await rowOf("Harbour Telecom")).toHaveTextContent(paid);
});

test("an approver who decides after the payment date sees that the bill will be paid at once, and what it costs now", async () => {
  await bank.caller("approver")("GET transactions");
  // Finds the request by its task code and keeps its position in the list, so that the same one
  // can be opened before and after the clock moves.
  const ofMillWater = transactions.findIndex(({ taskDTO }) => taskDTO.id === "PC_F_BLPMT");
  await openNewestRequest("approver", ofMillWater);
  expect(await beside("Bill Amount")).toBe("₹ 84,200.75");
  // On the requested day nothing has changed yet, so there is neither a notice nor a second
  // amount. `amountDue` returns undefined unless the payment date has passed.
  expect(screen.queryByText(/This payment will be made|Amount Due/)).toBeNull();
  const asked = formatDate(dayFromToday(0));
  moveOn(15);
  await openNewestRequest("approver", ofMillWater);
  expect(await screen.findByText(`Payment date: ${asked}. This payment will be made as soon as it's approved.`)).toBeVisible();
  // The bill is overdue by now, so `amountDue` returns its late amount, 50 more than the 84,200.75
  // that was requested. The requested amount itself stays as it was.
  expect(await beside("Amount Due")).toBe("₹ 84,250.75");
});

test("a bill that is to be paid on a later day can be paid again once that payment is cancelled", async () => {
  await open("manage-bill-payments");
  await press("Pay Home electricity");
  await pick("Later");
  await enter("Payment Date", dayFromToday(3));
  await press("Review");
  await press("Proceed");
  await screen.findByText("Your request has been accepted.");
  cleanup();
  await open("manage-bill-payments");
  expect(await screen.findByText(/^Scheduled for/)).toBeVisible();
  // While the payment is planned, the list offers no second one for the same bill.
  expect(screen.queryByRole("button", { name: "Pay Home electricity" })).toBeNull();
  cleanup();
  await open("scheduled-payments");
  await press(/Hilltop Electricity/);
  await press("Delete Upcoming Payment");
  // Shows what is about to be cancelled, with its amount, before the customer confirms.
  expect(await screen.findByText("₹ 2,480.50")).toBeVisible();
  await press("Proceed");
  await screen.findByText("The upcoming payment was deleted. It won't be made.");
  cleanup();
  await open("manage-bill-payments");
  // With the payment cancelled, the bill is open again and would stay unpaid if the button didn't
  // return.
  expect(await screen.findByRole("button", { name: "Pay Home electricity" })).toBeVisible();
});

test("on a phone, a biller can be deleted by swiping its row, but not by scrolling past it", async () => {
  vi.spyOn(device, "small", "get").mockReturnValue(true);
  await open("manage-bill-payments");
  const row = await rowOf("Home electricity");
  // Puts a finger down at one point and lifts it at an offset from there. A negative `x` is a
  // movement to the left.
  const draw = (x: number, y: number) => {
    fireEvent.touchStart(row, { touches: [{ clientX: 300, clientY: 300 }] });
    fireEvent.touchEnd(row, { changedTouches: [{ clientX: 300 + x, clientY: 300 + y }] });
  };
  // The first movement goes farther down than sideways, as in scrolling, and the second is too
  // short. The third, 90 to the left with a drift of 5, counts as a swipe.
  draw(-90, 200);
  draw(-40, 0);
  expect(screen.queryByRole("dialog")).toBeNull();
  draw(-90, 5);
  // The swipe only asks the question; nothing is deleted until the customer agrees.
  expect(await screen.findByText("Are you sure you want to delete this biller?")).toBeVisible();
});

/*
 * Drives the credit card screens against a simulated bank. The helpers open a screen as a certain
 * user and fill it in by its labels, and bank.sent returns what reached an address. Requests by
 * maker and adminmaker wait for approval, and openNewestRequest then shows the latest one to an
 * approver. To set up a case, tests change the sandbox's cards, alter an answer with tell or make
 * a call fail, and do so before the screen reads the data.
 */
import { creditCards, keyOf } from "@sandbox/data/cards";
import { cleanup, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import type { CreditCardList } from "@/records/credit-cards";
import { bank, tell } from "@/test/bank";
import { beside, choose, enter, menu, open, openNewestRequest, pick, press, tick } from "@/test/open";

// The parts depend on each other: staff validate what the customer has just registered, and the
// customer finds it active only after the approval.
test("a customer registers a card, the bank's staff validate it, and the customer deletes the registration", async () => {
  await open("Credit-Card-registration");
  await choose("Credit Card Number", "Travel");
  await choose("Account Number", "4121");
  await tick("Standing Instruction");
  await enter("Valid from", "1 Jan 2030");
  await enter("Valid to", "31 Dec 2030");
  await enter("Maximum Amount for Standing Instruction", "15000");
  await press("Submit");
  expect(await screen.findByRole("checkbox", { name: "Standing Instruction", checked: true })).toHaveAttribute("readonly");
  await press("Confirm");
  await screen.findByText("Completed");

  // Removes the previous user's screen, as the queries that follow could otherwise find its
  // elements.
  cleanup();
  await open("Credit-Card-validation", { as: "adminmaker" });
  expect(await screen.findByText("Asha Verma")).toBeVisible();
  // Takes the last row, where the registration from above is expected.
  await userEvent.click(screen.getAllByRole("checkbox").at(-1)!);
  await press("Submit");
  await press("Yes");
  await screen.findByText("Pending for Approval");
  await openNewestRequest("adminapprover");
  expect(await screen.findByText("Asha Verma")).toBeVisible();
  await press("Approve");
  await screen.findByText("Completed");

  cleanup();
  await open("Credit-Card-registration-list");
  expect(await screen.findByText("Active")).toBeVisible();
  await menu(/Actions/, "Delete");
  await press("Yes");
  expect(await screen.findByText(/entry deletion before you confirm/)).toBeVisible();
  await press("Confirm");
  expect(await screen.findByText("Completed")).toBeVisible();
});

test("an approver sees which card's registration is to be deleted", async () => {
  await open("Credit-Card-registration-list", { as: "maker" });
  await menu(/Actions/, "Delete");
  await press("Yes");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  // The approver's screen starts from the stored request, so it has to find the card and the
  // amount without the maker's form.
  await openNewestRequest();
  expect(await screen.findByRole("heading", { name: "Delete Credit Card Registration" })).toBeVisible();
  expect(await screen.findByText(/9018$/)).toBeVisible();
  expect(screen.getByText("₹ 30,000.00")).toBeVisible();
});

test("the form shows a registration's card and maximum amount even if the card has a foreign currency", async () => {
  // Changes only the currency in the bank's answer, so the registration itself stays as it was.
  tell<CreditCardList>("GET accounts/cards/credit", ({ creditcards, ...others }) => ({
    ...others,
    creditcards: creditcards?.map((card) => ({ ...card, cardCurrency: "USD" })),
  }));
  await open("Credit-Card-registration-list", { as: "maker" });
  await menu(/Actions/, "Edit");
  // Waits for the card first, so that the amount is checked with the card in USD already in place.
  await waitFor(() => expect(screen.getByRole("combobox", { name: /^Credit Card Number/ })).toHaveDisplayValue(/9018/));
  expect(screen.getByRole("textbox", { name: "Maximum Amount for Standing Instruction" })).toHaveValue("30,000");
});

test("the registration of a blocked card can be deleted, but not edited", async () => {
  // Has to happen before the screen opens, so that the list is read with the card blocked.
  creditCards.find(({ creditCard }) => creditCard.displayValue.endsWith("9018"))!.cardStatus = "HTL";
  await open("Credit-Card-registration-list", { as: "maker" });
  expect(await screen.findByRole("button", { name: /^Delete/ })).toBeVisible(); // the only action needs no menu
});

// Without a reason, the settings for approval choose the review by the status type, here CLD,
// instead of asking the product's.
test("an approver can review the closure of a card, though the request contains no reason", async () => {
  await open("credit-card-closure", { as: "maker" });
  await choose("Select a Card :", "9018");
  await tick("I Agree");
  await press("Review");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  await openNewestRequest();
  // The current status comes first, followed by the requested one.
  expect(await beside("Card Status")).toContain("Active Cancelled");
  expect(await screen.findByRole("button", { name: "Approve" })).toBeVisible();
});

test("a card that is registered isn't offered again", async () => {
  await open("Credit-Card-registration", { as: "maker" });
  // The text can appear more than once, so the first match is enough.
  expect((await screen.findAllByText("There is no other card to register."))[0]).toBeVisible();
});

test("no card can be registered while the list of registered cards can't be read", async () => {
  // Without this list the form can't tell which cards are already registered, so it must not go
  // on. Submit moves the focus to the button that reads the list again.
  bank.fail("GET cz/v1/creditCardRegistrations");
  await open("Credit-Card-registration");
  const again = await screen.findByRole("button", { name: "Try again" });
  await press("Submit");
  await waitFor(() => expect(again).toHaveFocus());
});

// Each case gives the screen, the option to pick if there is one, the body and address of the
// expected request, and the status at the end.
test.each([
  [
    "credit-card-closure",
    undefined,
    { statusType: "CLD", statusUpdateReason: {} },
    `PUT accounts/cards/credit/${keyOf("5100000000004121")}/status`,
    "Under Progress",
  ],
  ["credit-card-renewal", "Do Not Renew", { renew: false }, `PUT cz/v1/creditCards/${keyOf("5100000000004121")}/renewal`, "Completed"],
])("%s is only sent with the holder's consent", async (name, choice, body, address, outcome) => {
  await open(name);
  await choose("Select a Card :", "Travel");
  // Closure is the case without an option, and the one that shows what is still due on the card.
  if (choice) await pick(choice);
  else expect(await screen.findByRole("group", { name: "Due before the card is closed" })).toHaveTextContent("34,650.00");
  await press("Review");
  // Review was pressed without the consent, so nothing may have been sent.
  expect(bank.sent(address)).toEqual([]);
  await tick("I Agree");
  bank.fail(`GET accounts/cards/credit/${keyOf("5100000000004121")}`); // not needed, as the chosen card is already loaded
  await press("Review");
  await press("Confirm");
  expect(await beside("Status")).toBe(outcome);
  // Compares the whole list, so a request that was sent twice would fail as well.
  expect(bank.sent(address)).toEqual([body]);
});

test("an approver sees both the current and the requested renewal setting of a card", async () => {
  // The flow shows no current value for a card whose setting is undefined, so the card needs one
  // before the comparison can be tested.
  creditCards.find(({ creditCard }) => creditCard.displayValue.endsWith("9018"))!.renewal = true;
  await open("credit-card-renewal", { as: "maker" });
  await choose("Select a Card :", "9018");
  await pick("Do Not Renew");
  await tick("I Agree");
  await press("Review");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  await openNewestRequest();
  // The first "Renew" is the current setting and "Do Not Renew" the requested one.
  expect(await beside("Renewal")).toMatch(/^Renew Do Not Renew$/);
});

test("only a card with a credit balance is offered for a refund, and the refund can only be requested once", async () => {
  await open("credit-card-refund");
  await userEvent.click(await screen.findByRole("combobox", { name: "Select a Card :" }));
  await userEvent.click(await screen.findByRole("option", { name: /5100/ })); // the only one that is offered
  expect(await beside("Credit Balance")).toContain("1,250.40");
  await tick("I Agree");
  await press("Review");
  await press("Confirm");
  expect(await beside("Status")).toBe("Under Progress");

  cleanup();
  await open("credit-card-refund");
  // The first request is still in progress, so choosing the same card shows its number and leaves
  // no way to the review.
  await choose("Select a Card :", "5100");
  expect(await screen.findByText(/You have already requested this: SRV\d+/)).toBeVisible();
  expect(screen.queryByRole("button", { name: "Review" })).toBeNull();
});

test("if the activation of a card has been requested on one screen, it can't be requested again on the other", async () => {
  await open("activate-card");
  await choose("Select Card", "4147");
  await choose("Reason", "New");
  await press("Review");
  await press("Activate");
  await screen.findByText("Service Request Number");

  cleanup();
  await open("credit-card-activation");
  // The consent screen passes ACTIVATE_CARD as once, and under it the request from the other
  // screen has to be found, although that one was made with a reason.
  await choose("Select a Card :", "4147");
  expect(await screen.findByText(/You have already requested this: SRV\d+/)).toBeVisible();
  expect(screen.queryByRole("button", { name: "Review" })).toBeNull();
});

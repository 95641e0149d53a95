import { creditCards, keyOf } from "@sandbox/data/cards";
import { cleanup, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import type { CreditCardList } from "@/records/credit-cards";
import { bank, tell } from "@/test/bank";
import { beside, choose, enter, menu, open, openNewestRequest, pick, press, tick } from "@/test/open";

test("a customer registers a card, the bank's staff validate it, and the customer ends it", async () => {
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

  cleanup();
  await open("Credit-Card-validation", { as: "adminmaker" });
  expect(await screen.findByText("Asha Verma")).toBeVisible();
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

test("an approver reads which card is registered no longer", async () => {
  await open("Credit-Card-registration-list", { as: "maker" });
  await menu(/Actions/, "Delete");
  await press("Yes");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  await openNewestRequest();
  expect(await screen.findByRole("heading", { name: "Delete Credit Card Registration" })).toBeVisible();
  expect(await screen.findByText(/9018$/)).toBeVisible();
  expect(screen.getByText("₹ 30,000.00")).toBeVisible();
});

test("what is registered of a card in another currency than the bank's stands in the form that changes it", async () => {
  tell<CreditCardList>("GET accounts/cards/credit", ({ creditcards, ...others }) => ({
    ...others,
    creditcards: creditcards?.map((card) => ({ ...card, cardCurrency: "USD" })),
  }));
  await open("Credit-Card-registration-list", { as: "maker" });
  await menu(/Actions/, "Edit");
  await waitFor(() => expect(screen.getByRole("combobox", { name: /^Credit Card Number/ })).toHaveDisplayValue(/9018/));
  expect(screen.getByRole("textbox", { name: "Maximum Amount for Standing Instruction" })).toHaveValue("30,000");
});

test("an approver reads which card is to be closed, though its holder only consents and gives no reason", async () => {
  await open("credit-card-closure", { as: "maker" });
  await choose("Select a Card :", "9018");
  await tick("I Agree");
  await press("Review");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  await openNewestRequest();
  expect(await beside("Card Status")).toContain("Active Cancelled");
  expect(await screen.findByRole("button", { name: "Approve" })).toBeVisible();
});

test("a card that is registered isn't offered again", async () => {
  await open("Credit-Card-registration", { as: "maker" });
  expect((await screen.findAllByText("There is no other card to register."))[0]).toBeVisible();
});

test("a card is registered only once it's known which ones are", async () => {
  bank.fail("GET cz/v1/creditCardRegistrations");
  await open("Credit-Card-registration");
  const again = await screen.findByRole("button", { name: "Try again" });
  await press("Submit");
  await waitFor(() => expect(again).toHaveFocus());
});

test.each([
  [
    "credit-card-closure",
    undefined,
    { statusType: "CLD", statusUpdateReason: {} },
    `PUT accounts/cards/credit/${keyOf("5100000000004121")}/status`,
    "Under Progress",
  ],
  ["credit-card-renewal", "Do Not Renew", { renew: false }, `PUT cz/v1/creditCards/${keyOf("5100000000004121")}/renewal`, "Completed"],
])("%s takes the holder's consent", async (name, choice, body, address, outcome) => {
  await open(name);
  await choose("Select a Card :", "Travel");
  if (choice) await pick(choice);
  else expect(await screen.findByRole("group", { name: "Due before the card is closed" })).toHaveTextContent("34,650.00");
  await press("Review");
  expect(bank.sent(address)).toEqual([]);
  await tick("I Agree");
  bank.fail(`GET accounts/cards/credit/${keyOf("5100000000004121")}`); // the card chosen is known
  await press("Review");
  await press("Confirm");
  expect(await beside("Status")).toBe(outcome);
  expect(bank.sent(address)).toEqual([body]);
});

test("an approver reads what was to follow a card until now, and what is asked for", async () => {
  creditCards.find(({ creditCard }) => creditCard.displayValue.endsWith("9018"))!.renewal = true;
  await open("credit-card-renewal", { as: "maker" });
  await choose("Select a Card :", "9018");
  await pick("Do Not Renew");
  await tick("I Agree");
  await press("Review");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  await openNewestRequest();
  expect(await beside("Renewal")).toMatch(/^Renew Do Not Renew$/);
});

test("what the bank owes on a card is shown before it's asked for, and on no other card", async () => {
  await open("credit-card-refund");
  await userEvent.click(await screen.findByRole("combobox", { name: "Select a Card :" }));
  await userEvent.click(await screen.findByRole("option", { name: /5100/ })); // the only one
  expect(await beside("Credit Balance")).toContain("1,250.40");
  await tick("I Agree");
  await press("Review");
  await press("Confirm");
  expect(await beside("Status")).toBe("Under Progress");

  cleanup();
  await open("credit-card-refund");
  await choose("Select a Card :", "5100");
  expect(await screen.findByText(/You have already requested this: SRV\d+/)).toBeVisible();
  expect(screen.queryByRole("button", { name: "Review" })).toBeNull();
});

test("a card whose activation was asked for on its own page isn't offered it again by consent", async () => {
  await open("activate-card");
  await choose("Select Card", "4147");
  await choose("Reason", "New");
  await press("Review");
  await press("Activate");
  await screen.findByText("Service Request Number");

  cleanup();
  await open("credit-card-activation");
  await choose("Select a Card :", "4147");
  expect(await screen.findByText(/You have already requested this: SRV\d+/)).toBeVisible();
  expect(screen.queryByRole("button", { name: "Review" })).toBeNull();
});

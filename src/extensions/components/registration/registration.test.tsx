/*
 * Tests registration and password recovery by going through the screens as a customer would,
 * against the sandbox bank. The helpers fill in the steps that several tests share, and the tests
 * then check the visible messages, the requests the bank received and the sandbox's own user data.
 * Leaving the page is replaced by a spy, so a redirect to the login page can be checked without
 * happening.
 */
import { ledger } from "@sandbox/data/ledger";
import { users } from "@sandbox/data/users";
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, it, vi } from "vitest";
import { bank, tell } from "@/test/bank";
import { choose, enter, pick, press, type } from "@/test/open";
import { tellCode, visit } from "@/test/visit";

/**
 * Shared by the tests in this file. The empty implementation keeps the page in place when the code
 * under test wants to leave it.
 */
const left = vi.spyOn(location, "assign").mockImplementation(() => {});

const userNamed = (name: string) => users.find(({ userName }) => userName === name);

/**
 * Completes the step that names an account, including the captcha and the code sent to the phone.
 * The captcha's image has to be there before its code is looked up, as the lookup expects to find
 * one.
 */
async function nameAccount(account: string, mobile: string) {
  await enter("Current/Saving Account Number*", account);
  await enter("Registered Mobile Number*", mobile);
  await screen.findByAltText("Image Captcha");
  await enter("Enter Captcha", bank.codes.find(({ purpose }) => purpose === "captcha")!.code);
  await press("Submit");
  await tellCode();
}

/** Returns a card's expiry date as MMYY. */
const expiry = () => {
  const today = new Date();
  // A month above 11 runs over into later years, so adding 30 always gives a date two and a half
  // years ahead. In January 2025, month 0 + 30 is July 2027, and the result is "0727". The day
  // defaults to the first, so no short month is skipped.
  const date = new Date(today.getFullYear(), today.getMonth() + 30);
  return `${`${date.getMonth() + 1}`.padStart(2, "0")}${date.getFullYear() % 100}`;
};

async function proveCard() {
  await type("Enter ATM Expiry (MMYY)*", expiry());
  await type("Enter ATM Pin*", "1234");
  await press("Submit");
}

async function choosePassword(label: string, repeat: string, password: string) {
  await type(label, password);
  await type(repeat, password);
}

// Covers the whole path with a card: going back and forward between steps, a refused pair of equal
// passwords, and the accepted pair.
it("a customer registers with a debit card, and sets a password for transactions", async () => {
  await visit("registration", "user-credentials");
  await enter("ATM cum Debit Card Number*", "4000 1004 0000 7341");
  await enter("Customer ID*", "000734");
  await nameAccount("100400007341", "9800000734");
  await screen.findByLabelText("Enter ATM Pin*");
  // The entries have to survive both directions: the customer ID is still filled in after going
  // back, and the card step can be completed after going forward.
  history.back(); // to look at the entries again
  expect(await screen.findByRole("textbox", { name: "Customer ID*" })).toHaveValue("000734");
  history.forward();
  await proveCard();

  await pick("Set both Login and transaction Password");
  await choosePassword("Enter Login Password", "Re Enter Login Password", "Harb0ur#view");
  // Deliberately the same as the login password, to provoke the message that the two must differ.
  await choosePassword("Transaction Password", "Re Enter Transaction Password", "Harb0ur#view");
  await userEvent.click(screen.getByRole("checkbox"));
  await press("Submit");
  expect(await screen.findByText("Your login password and transaction password must differ.")).toBeVisible();
  await userEvent.clear(screen.getByLabelText("Transaction Password"));
  await userEvent.clear(screen.getByLabelText("Re Enter Transaction Password"));
  await choosePassword("Transaction Password", "Re Enter Transaction Password", "Light#h0use");
  await press("Submit");
  expect(await screen.findByText(/your Net Banking User Id is 000734/)).toBeVisible();
  // Reads the sandbox's user, which shows that each password was stored in its own field and not
  // swapped.
  expect(userNamed("000734")).toMatchObject({ password: "Harb0ur#view", tpin: "Light#h0use" });

  const [request] = bank.sent("POST registration");
  // The mobile number was typed without a country code, and the request is expected to contain it
  // with 91 in front.
  expect(request).toMatchObject({ transactionType: "custid", transactionValue: "000734", partyId: null, mobileNumber: "919800000734" });
  // Searches the whole request as text, so the account and card numbers mustn't appear as typed in
  // any field, including nested ones.
  expect(JSON.stringify(request)).not.toMatch(/100400007341|4000 1004/);
});

// The user ID is shown only after the code was entered, and the page is left only once the
// customer presses the button.
it("a customer who is already registered is told their user ID after entering the code from their phone", async () => {
  await visit("registration", "user-credentials");
  await enter("ATM cum Debit Card Number*", "4000 1001 0000 4121");
  await enter("Customer ID*", "000412");
  await nameAccount("100100004121", "9800000412");
  expect(await screen.findByText("You are already registered. Your user ID is retail.")).toBeVisible();
  expect(left).not.toHaveBeenCalled(); // the user ID would no longer be visible on the next page
  await press("Login");
  expect(left).toHaveBeenCalledWith("/index.html?module=login");
});

it("a customer sets a new password after naming an account and one of its transactions", async () => {
  // Takes the amount of the account's last debit in the ledger, so the test follows the sandbox's
  // data instead of a fixed number.
  const { amount } = ledger.findLast(({ key, transactionType }) => key.accountId === "100100004121" && transactionType === "D")!;
  await visit("recovery", "user-info-details");
  // Submits without a choice first, to see that one is demanded.
  await press("Submit");
  expect(await screen.findByText("Please select one of the option.")).toBeVisible();
  await pick("Set password without Debit Card Details");
  await enter("Amount", `${amount.amount}`);
  await nameAccount("100100004121", "9800000412");
  // Comparing with a list of one element also proves that the request was sent exactly once, so
  // the submission without a choice sent none.
  expect(bank.sent("POST registration")).toEqual([expect.objectContaining({ transactionType: "debittransaction" })]);

  expect(await screen.findByRole("textbox", { name: "Amount" })).not.toHaveValue("");
  await enter("Customer ID*", "000412");
  await enter("Date of Birth*", "12 Apr 1986");
  await press("Submit");
  // Gives the user a transaction password equal to the login password tried next, so that the
  // first attempt is refused. This changes the sandbox's user directly.
  userNamed("retail")!.tpin = "Harb0ur#view";
  await choosePassword("Enter Login Password", "Re Enter Login Password", "Harb0ur#view");
  await userEvent.click(screen.getByRole("checkbox"));
  await press("Submit");
  expect(await screen.findByText(/must differ/)).toBeVisible();
  await userEvent.clear(screen.getByLabelText("Enter Login Password"));
  await choosePassword("Enter Login Password", "Re Enter Login Password", "Light#h0use");
  await press("Submit");
  expect(await screen.findByText(/Login Password is now set/)).toBeVisible();
  expect(userNamed("retail")!.password).toBe("Light#h0use");
});

// Opens the last screen of each family directly. The redirect may come after the first rendering,
// so the test waits for it.
it.each([
  ["registration", "user-creation-final"],
  ["recovery", "user-info-final"],
])("a password can't be chosen without the previous steps: %s", async (family, name) => {
  await visit(family, name);
  await waitFor(() => expect(left).toHaveBeenCalledWith("/index.html?module=login"));
});

// The field's label changes with the account type, so the emptied field is looked up by its new
// label.
it("choosing another account type clears the account number", async () => {
  await visit("registration", "user-credentials");
  await enter("Current/Saving Account Number*", "100400007341");
  await choose("Account Type", "Loan Account");
  await waitFor(() => expect(screen.getByLabelText("Loan Account Number*")).toHaveValue(""));
});

it("if the bank lists no cards, the one that was typed is verified", async () => {
  // Answers the reading of cards with an empty object, which leaves no listed card to compare the
  // typed one with.
  tell("GET CZRegistration", () => ({}));
  await visit("registration", "user-credentials");
  await enter("ATM cum Debit Card Number*", "4000 1004 0000 7341");
  await enter("Customer ID*", "000734");
  await nameAccount("100400007341", "9800000734");
  await proveCard();
  // A function, so that each attempt of `waitFor` looks at the calls made by then. The expected
  // list has one element, so a second check of the card would fail the test. The number is
  // expected without the spaces in which it was typed.
  const checks = () => bank.calls.filter(({ address }) => address.endsWith("/verifyDebitCardDtls"));
  await waitFor(() => expect(checks()).toMatchObject([{ body: { debitCardNumber: "4000100400007341" } }]));
});

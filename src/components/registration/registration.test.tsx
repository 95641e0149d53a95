/*
 * Runs registration through its screens against the sandbox's data. The first test goes from the
 * account's details through the verification code to the new login, and the second shows that a
 * card with a wrong expiry date is refused and can then be corrected.
 */
import { creditCards } from "@sandbox/data/cards";
import { users } from "@sandbox/data/users";
import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { beforeEach, expect, it, vi } from "vitest";
import { bank } from "@/test/bank";
import { choose, enter, press, type } from "@/test/open";
import { tellCode, visit } from "@/test/visit";

vi.spyOn(location, "assign").mockImplementation(() => {});
beforeEach(() => {
  document.documentElement.dataset.bankLayer = "off";
});

it("registers an account holder with the username of their choice", async () => {
  await visit("registration", "user-credentials");
  await choose("Account Type", "Credit Card");
  // This number is left behind on purpose: changing the account type must clear it, which the
  // request checked below proves.
  await enter("Credit Card Number", "5100000000004121");
  await choose("Account Type", "Current or Savings");
  await press("Continue");
  expect(await screen.findByText("Debit Card Number is mandatory")).toBeVisible();
  expect(screen.getByText("Debit Card Pin is mandatory")).toBeVisible();

  const entries = { "Customer ID": "000734", "Account Number": "100400007341", "First Name": "Kiran", "Last Name": "Joshi" };
  for (const [label, text] of Object.entries(entries)) await enter(label, text);
  await enter("Email ID", "kiran.joshi@example.com");
  await enter("Date of Birth", "17 Feb 1991");
  // Typed in groups, as on a card. `register` removes the spaces before sending.
  await enter("Debit Card Number", "4000 1004 0000 7341");
  await type("Debit Card Pin", "1234");
  await press("Continue");
  await tellCode();
  // The list has exactly one request, so the first "Continue", with mandatory fields empty, sent
  // nothing.
  expect(bank.sent("POST registration")).toEqual([expect.objectContaining({ accountType: "CSA", creditCardNumber: "" })]);

  await enter("User Name", "kiran.j");
  await type("Password", "Harb0ur#view");
  await type("Re Enter Password", "Harb0ur#view");
  await press("Sign Up");
  // The terms haven't been accepted yet, so the first "Sign Up" only shows this message.
  expect(await screen.findByText("Please accept the Terms and Conditions")).toBeVisible();
  await userEvent.click(screen.getByRole("checkbox"));
  await press("Sign Up");
  expect(await screen.findByText(/successfully registered yourself/)).toBeVisible();
  expect(users.at(-1)).toMatchObject({ userName: "kiran.j", password: "Harb0ur#view" });
});

it("accepts a credit card only with the correct expiry date", async () => {
  await visit("registration", "user-credentials");
  await choose("Account Type", "Credit Card");
  const entries = { "Credit Card Number": "5100 0000 0000 4121", "Name as on Card": "Asha Verma", "Email Id": "asha.verma@example.com" };
  for (const [label, text] of Object.entries(entries)) await enter(label, text);
  await enter("Date of Birth", "12 Apr 1986");
  await type("CVV Number", "123");
  const { expiryDate } = creditCards.find(({ ownerName }) => ownerName === "Asha Verma")!;
  // Turns a date such as "2029-08-31" into "29" and "08", in the order year, month.
  const [year = "", month] = expiryDate.slice(2).split("-");
  // One year too late, but still in the form MM/YY, so the field accepts it and the refusal comes
  // from the bank.
  await enter("Credit Card Expiry Date", `${month}/${Number(year) + 1}`);
  await press("Continue");
  expect(await screen.findByText("These details don't match our records.")).toBeVisible();
  // Only the date is entered again. The CVV is still there, because `register` forgets the secrets
  // only after a successful answer.
  await enter("Credit Card Expiry Date", `${month}/${year}`);
  await press("Continue");
  expect(await screen.findByLabelText("Verification Code")).toBeVisible();
});

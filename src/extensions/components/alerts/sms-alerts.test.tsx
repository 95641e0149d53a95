/*
 * Runs the two SMS alert screens against a test bank and checks both what the customer sees and
 * the exact requests that the bank received. The bank's replies can be altered with tell before a
 * screen opens, and bank.sent returns the bodies sent to one endpoint in order. The cases cover a
 * normal change, a missing mobile number, a conflicting change from elsewhere, and accounts with
 * and without a message language.
 */
import { cleanup, screen, waitFor } from "@testing-library/react";
import { expect, test } from "vitest";
import type { SmsRegData } from "@/records/alerts";
import { bank, tell } from "@/test/bank";
import { choose, enter, flip, open, press } from "@/test/open";
import { createSmsReg } from "./sms-reg-dereg/model";

test("a customer switches alerts from debits to credits and sets a minimum amount", async () => {
  await open("sms-reg-dereg");
  // Debits start on and credits off in the test bank, so one flip of each gives the N and Y
  // expected below.
  await flip("SMS Alert on Debits");
  await flip("SMS Alert on Credits");
  await enter("Minimum Credit Amount", "2500.5");
  await press("Submit");
  expect(await screen.findByText("₹ 2,500.50")).toBeVisible();
  const [accounts, least] = [/xxxxxxxx4122/, "Minimum Credit Amount"].map((text) => screen.getByText(text));
  expect(accounts!.compareDocumentPosition(least!), "the minimum amount is a detail, so it comes after the accounts").toBe(
    Node.DOCUMENT_POSITION_FOLLOWING,
  );
  // The debit minimum is sent empty because its alert is now off, and the credit minimum travels
  // as plain text without separators.
  expect(bank.sent("POST cz/v1/smsalertreg")).toEqual([
    { creditAlertFlg: "Y", debitAlertFlg: "N", minAmtCredit: "2500.5", minAmtDebit: "" },
  ]);
});

test("a customer without a mobile number can't register for SMS alerts", async () => {
  tell("GET me/party", ({ party }: { party: object }) => ({ party: { ...party, contacts: [] } }));
  await open("sms-reg-dereg");
  expect(await screen.findByText(/^Mobile No not available/)).toBeVisible();
  expect(screen.getByRole("button", { name: "Submit" })).toBeDisabled();
});

test("alerts that were changed in another window aren't overwritten: the customer sees them and enters the new amount again", async () => {
  const elsewhere: SmsRegData = { creditAlertFlg: "Y", debitAlertFlg: "Y", minAmtCredit: "1500", minAmtDebit: "1000" };
  await open("sms-reg-dereg");
  await enter("Minimum Debit Amount", "2000");
  // Saves through the model while the screen stays open, so the registration that the screen read
  // earlier is out of date when Submit is pressed.
  await createSmsReg(elsewhere);
  await press("Submit");
  expect(await screen.findByText(/This has changed. You're now seeing the latest version/)).toBeVisible();
  // Seeing 1,500 proves that the form was read again, which also dropped the 2000 typed before, so
  // the amount is entered a second time.
  await waitFor(() => expect(screen.getByRole("textbox", { name: "Minimum Credit Amount" })).toHaveValue("1,500"));
  await enter("Minimum Debit Amount", "2000");
  await press("Submit");
  expect(await screen.findByText("₹ 2,000.00")).toBeVisible();
  // The save made from elsewhere is also in this list, so only the last request belongs to the
  // screen.
  expect(bank.sent("POST cz/v1/smsalertreg").at(-1)).toEqual({ ...elsewhere, minAmtDebit: "2000" });
});

test("the language of an account's messages can be changed if the bank has set one for the account", async () => {
  await open("vernacular-sms", { as: "maker" });
  await choose("Select Account", "9003");
  expect(await screen.findByText("No Mapping Available")).toBeVisible();
  expect(screen.queryByRole("button", { name: "Review" })).toBeNull();
  // Removes the first screen, so that the queries below can't match its elements.
  cleanup();
  await open("vernacular-sms");
  await choose("Select Account", "4121");
  expect(await screen.findByText("English")).toBeVisible();
  await choose("Select New Language", "தமிழ்");
  await press("Review");
  await press("Confirm");
  expect(await screen.findByText("Transaction Complete successfully")).toBeVisible();
  expect(bank.sent("PUT cz/v1/smsLanguage/100100004121")).toEqual([{ language: "ta" }]);
});

/*
 * Checks how the transaction password is locked and then unlocked by a debit card, against the
 * simulated bank. Most tests start from `openLocked`, which locks the password through the screen
 * itself and returns to the page with the card number filled in. They differ in what follows:
 * wrong entries, a new password, leaving halfway, or repeated wrong PINs.
 */
import { debitCards } from "@sandbox/data/cards";
import { screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { enter, open, press, type } from "@/test/open";

/**
 * Takes the expiry date from the sandbox's card, so the tests keep working if that data changes.
 * The account must have a card there.
 */
const expiryOf = (accountId: string) => {
  const { expiryDate } = debitCards.find((card) => card.accountId.value === accountId)!;
  // Turns a date that starts with year and month into MMYY: "2027-09-30" gives "09" + "27" =
  // "0927".
  return expiryDate.slice(5, 7) + expiryDate.slice(2, 4);
};
const typePin = (pin: string) => type("Enter ATM Card Pin", pin);

async function openLocked() {
  const dashboard = await open("lock-txn-pwd");
  await press("Lock");
  await press("Confirm");
  expect(await screen.findByText("Your transaction password is now locked.")).toBeVisible();
  // Locking ends on a confirmation, so the page has to be loaded again to show the form for
  // unlocking.
  await dashboard.loadComponent("lock-txn-pwd");
  await enter("Provide Your Card Number", "4000100100004121");
  return dashboard;
}

test("the transaction password is locked, and unlocked by the details of a debit card", async () => {
  await openLocked();
  // Both entries are wrong in form: there is no month 13, and the PIN lacks a digit.
  await enter("Enter ATM Card Expiry Date", "1390");
  await typePin("123");
  await press("Unlock");
  expect(await screen.findByText("Debit Card Pin should be of 4 digits")).toBeVisible();
  expect(screen.getByText("Debit Card Expiry should be of 4 characters")).toBeVisible();

  await enter("Enter ATM Card Expiry Date", expiryOf("100100004121"));
  await typePin("1234");
  await press("Unlock");
  expect(await screen.findByText("Your transaction password is now unlocked.")).toBeVisible();
});

test("a user who has locked the transaction password can generate a new one", async () => {
  await openLocked();
  await press("Generate New Transaction Password");
  expect(await screen.findByRole("heading", { name: "Generate New Transaction Password" })).toBeVisible();
});

test("if the user leaves the page while the password is being unlocked, the card details are still sent", async () => {
  const dashboard = await openLocked();
  await enter("Enter ATM Card Expiry Date", expiryOf("100100004121"));
  await typePin("1234");
  // Holds back the salt that the encryption of the PIN needs, so the unlocking is still under way
  // when the user leaves.
  const goOn = bank.hold("POST salt");
  await press("Unlock");
  // Leaving the page clears the form, yet the request must still carry the card number that was
  // entered.
  await dashboard.loadComponent("debit-card-list");
  goOn();
  await waitFor(() => expect(bank.sent("PUT cz/v1/transactionPassword/unlock")).toMatchObject([{ cardNo: "4000100100004121" }]));
});

test("after three wrong PINs, even the right one is refused", async () => {
  await openLocked();
  await enter("Enter ATM Card Expiry Date", expiryOf("100100004121"));
  // The first three PINs are wrong and the fourth is right, but by then the attempts are used up.
  for (const pin of ["4321", "4322", "4323", "1234"]) {
    await typePin(pin);
    await press("Unlock");
    const alert = await screen.findByRole("alert");
    expect(alert).toHaveTextContent(pin === "1234" ? "These details were incorrect too many times." : "These card details are incorrect.");
    // Closes the message, so that the next round can't find the old one instead of its own.
    await userEvent.click(within(alert).getByRole("button"));
  }
});

test("a user who may only view can also lock their own password", async () => {
  await open("lock-txn-pwd", { as: "viewer" });
  await press("Lock");
  await press("Confirm");
  // This button belongs to the confirmation, so it shows that the lock went through.
  expect(await screen.findByRole("button", { name: "Go To Dashboard" })).toBeVisible();
});

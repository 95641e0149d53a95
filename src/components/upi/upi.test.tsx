/*
 * Runs the UPI screens from the user's side: the tests open a screen by its name, act through
 * labels and buttons, and check the texts that appear. Where the screen doesn't tell enough,
 * bank.sent gives the bodies that reached the test bank. Names and addresses such as Ravi Menon
 * and ravi@HollinBank belong to the bank's data, so a change there can break several tests at
 * once.
 */
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { dayFromToday } from "@/base-models/dates";
import { bank } from "@/test/bank";
import { agree, beside, choose, enter, giveCode, menu, open, openTab, pick, press } from "@/test/open";

const inAWeek = () => dayFromToday(7);

test("a new VPA is entered without the bank's handle, and only accepted if it's available", async () => {
  await open("create-vpa");
  // This address is taken: the transfer test below finds Ravi Menon as its holder.
  await enter("Enter VPA", "ravi");
  await press("Check Availability");
  expect(await screen.findByText("Unavailable")).toBeVisible();
  await enter("Enter VPA", "asha2027");
  await press("Check Availability");
  expect(await screen.findByText("asha2027@HollinBank: Available")).toBeVisible();
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("VPA Created Successfully")).toBeVisible();
  // Fields that aren't listed are ignored, but the array's length must match. The refused name
  // therefore mustn't have led to a second call.
  expect(bank.sent("POST virtualPaymentAddresses")).toMatchObject([{ id: "asha2027@HollinBank" }]);
});

test("the confirmation of a deletion shows which VPA was deleted", async () => {
  await open("manage-vpa");
  await menu("ashaverma@HollinBank", "Delete VPA");
  await agree("Delete VPA");
  await screen.findByRole("heading", { name: "Delete VPA Confirmation" });
  expect(await beside("VPA")).toBe("ashaverma@HollinBank");
});

test("a beneficiary who no longer exists can't be paid, and another has to be chosen", async () => {
  // No beneficiary has this ID, so the form opens with a choice that it can't keep.
  await open("transfer-payee-upi", { params: { payeeId: "9999" } });
  await enter("Amount", "15");
  await press("Review");
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Beneficiary VPA" })).toBeInvalid());
});

test("a transfer to a VPA requires that it exists, and the review shows its holder", async () => {
  await open("adhoc-transfer-vpa");
  await enter("Beneficiary VPA", "nobody@HollinBank");
  // The @ in the pattern keeps it from matching ashaverma@HollinBank too.
  await choose("Transfer From", "^asha@");
  await enter("Amount", "15");
  await press("Review");
  // This is the text of AnyVpa's check, which appears when holderOf returns undefined for the
  // entered address.
  expect(await screen.findByText("VPA ID nobody@HollinBank is invalid")).toBeVisible();
  await enter("Beneficiary VPA", "ravi@HollinBank");
  await press("Review");
  expect(await screen.findByText("Ravi Menon")).toBeVisible();
  await press("Proceed");
  expect(await screen.findByText("Transaction Completed Successfully.")).toBeVisible();
});

test("a request for money can be rejected, or paid after a review", async () => {
  await open("upi-pending-request");
  await menu("Kiran Joshi", "Reject");
  await press("Yes");
  expect(await screen.findByText("Request deleted Successfully")).toBeVisible();
  // Rejecting one request must leave the other in the list, still open for payment.
  await menu("Ravi Menon", "Approve");
  await press("Confirm");
  expect(await screen.findByText("Transaction Completed Successfully.")).toBeVisible();
  expect(screen.getAllByText("Reference Number"), "only the payment's number is shown, not the request's").toHaveLength(1);
});

test("a bill is split exactly among its contributors, and the entries are kept after Back", async () => {
  await open("split-money-list");
  await press("Proceed");
  expect(await screen.findByText(/Please add at least one contributor/)).toBeVisible();
  // The assertion holds because findAllByRole rejects if it finds no checkbox, so the array has a
  // last element.
  await userEvent.click((await screen.findAllByRole("checkbox")).at(-1)!);
  await press("Add Adhoc Contributor"); // this contributor is already chosen, and is asked only once
  await enter("Contributor Name", "The bakery");
  await enter("VPA Id", "CornerBakery@HollinBank");
  await press("Proceed");
  await choose("Receive Funds in", "^asha@");
  // The odd hundredth shows how the rest is shared out: between the user and one contributor,
  // 100.01 becomes 50.01 for the user and 50 for the bakery. If the bakery counted twice, there
  // would be three shares and the user's would be far smaller.
  await enter("Enter Amount", "100.01");
  await enter("Valid Till", inAWeek());
  const own = screen.getByRole("textbox", { name: "user Amount" });
  expect(own).toHaveValue("50.01");
  // Now 50 + 50 = 100, which is 0.01 short of the bill, so the form must refuse it.
  await enter("user Amount", "50");
  await press("Proceed");
  expect(await screen.findByText(/Sum of amount contributed does not match/)).toBeVisible();
  history.back(); // returns to the choice of contributors
  await screen.findByRole("button", { name: "Add Adhoc Contributor" });
  await press("Proceed");
  expect(await screen.findByRole("textbox", { name: "Enter Amount" })).toHaveValue("100.01");
  // The edited 50 proves that the entry itself was kept. A newly calculated share would be 50.01
  // again.
  expect(screen.getByRole("textbox", { name: "user Amount" })).toHaveValue("50");
  // Replaces the edited share with the calculated one, so that the sum matches and the bill can be
  // sent.
  await press("Equally");
  await press("Proceed");
  await press("Confirm");
  expect(await screen.findByText("Split Money submitted successfully.")).toBeVisible(); // not “completed”, as the others haven't paid yet
  // A single entry is expected, so the two refused attempts mustn't have reached the bank.
  expect(bank.sent("POST payments/transfers/upi/splitBills")).toMatchObject([
    { userAmount: { amount: 50.01 }, contributors: [{ amount: { amount: 50 } }] },
  ]);
});

test("once the maximum number of contributors is reached, the screen says so and no more can be added", async () => {
  await open("split-money-list");
  await userEvent.click((await screen.findAllByRole("checkbox")).at(-1)!);
  // The contributor ticked above and these four make five. The check at the start of each round
  // runs with one, two, three and four contributors, so the message mustn't appear before the
  // fifth.
  for (const name of ["kiran", "ravi", "asha", "ashaverma"]) {
    expect(screen.queryByText(/maximum count of contributors/)).toBeNull();
    await press("Add Adhoc Contributor");
    await enter("Contributor Name", name);
    await enter("VPA Id", `${name}@HollinBank`);
    await press("Done");
  }
  expect(await screen.findByText(/maximum count of contributors/)).toBeVisible();
  expect(screen.getByRole("button", { name: "Add Adhoc Contributor" })).toBeDisabled();
});

test("the history shows requests and transfers, or says that the customer has no VPA", async () => {
  await open("transaction-history");
  expect((await screen.findAllByText("Ravi Menon"))[0]).toBeVisible();
  // Searches the table alone, so the customer's name elsewhere on the page doesn't matter.
  expect(within(screen.getByRole("table")).queryByText("Asha Verma"), "others are named, not the customer").toBeNull();
  // Leaves half a date range, which the search must refuse, marking the empty field as invalid.
  await userEvent.clear(screen.getByLabelText("From Date"));
  await press("Search");
  expect(await screen.findByText("Please enter both start and end dates of date range")).toBeVisible();
  expect(screen.getByLabelText("From Date")).toBeInvalid();
  await open("transaction-history", { as: "saver" });
  expect((await screen.findAllByText("You do not have a VPA"))[0]).toBeVisible();
});

test("a beneficiary can be saved by VPA, and the transfer form says that they can't be paid yet", async () => {
  await open("upi-payee");
  await enter("Beneficiary Name", "Kiran");
  await enter("Beneficiary VPA", "kiran@HollinBank");
  await enter("Nick Name", "Kiran J");
  await press("Review");
  // The name comes from the bank, as only "Kiran" and "Kiran J" were entered. This shows that the
  // address was looked up.
  expect(await screen.findByText("Kiran Joshi")).toBeVisible();
  await press("Proceed");
  await press("Transfer Money");
  await choose("Beneficiary VPA", "Kiran J");
  expect(await screen.findByText(/You can't pay this beneficiary yet/)).toBeVisible();
});

test("friends can be asked for their shares, and pay them", async () => {
  await open("create-fund-request");
  await enter("Title", "Picnic");
  await enter("Amount", "100");
  await enter("Notes", "Bread and cheese");
  await press("Add");
  await pick("Percentage");
  await enter("enter email or mobile", "ravi.menon@example.com");
  // One percent of the amount remains unassigned, so the review must be refused.
  await enter("Percentage", "99");
  await press("Done");
  await press("Review");
  expect(await screen.findByText("Total amount given not equal to the amount to be distributed")).toBeVisible();
  // With one friend, an equal split gives them the whole 100, the sum that they pay at the end.
  await pick("Equally");
  await press("Review");
  await press("Proceed");
  await press("Request Money");
  await openTab("Sent Request");
  expect(await screen.findByText("Picnic")).toBeVisible();

  // Removes the first customer's screens, so that later queries can't find their texts. The bank
  // keeps the request, which the friend then receives.
  cleanup();
  await open("requested-funds-summary", { as: "careful" });
  await openTab("Received Request");
  expect(await screen.findByText("Bread and cheese")).toBeVisible();
  await menu("Picnic", "Pay");
  await press("Yes");
  await giveCode();
  expect(await beside("Paid To")).toContain("Asha Verma");
  expect(screen.getByText("₹ 100.00")).toBeVisible();
});

test("a friend's request is no longer listed after it has expired", async () => {
  // The time has to move before the screen opens, so that the list is read after the expiry.
  bank.moveOn(13);
  await open("requested-funds-summary");
  expect(await screen.findByText("No requests")).toBeVisible();
});

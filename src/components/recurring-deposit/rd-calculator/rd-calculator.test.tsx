/*
 * Runs the calculator that works out the monthly instalment for a savings goal, from the entered
 * goal to the deposit form that opens with the result. The tests act as a user through the helpers
 * open, choose, enter and press, then read the form and the requests recorded by bank. Where a
 * test needs other products than the bank normally returns, it calls tell before open, because the
 * screen asks for the products once it is open.
 */
import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import type { DepositProduct } from "@/records/deposits";
import { bank, tell } from "@/test/bank";
import { choose, enter, open, press } from "@/test/open";

// Covers the calculator from end to end: a result, a changed goal, a reset, a new calculation and
// the booking of the deposit.
test("a calculated instalment can be opened as a deposit, but only until the goal is changed", async () => {
  Object.assign(document.documentElement.dataset, { bankLayer: "off" });
  await open("rd-calculator", { as: "saver" });
  await choose("Product", /^Recurring Deposit$/);
  await enter("Target Amount", "100000");
  await choose("Deposit Tenure: Years", "2 Years");
  await choose("Deposit Tenure: Months", /^0 Month/);
  await press("Calculate");
  expect(await screen.findByRole("button", { name: /^Proceed/ })).toBeVisible();
  // Product and amount stay as they were. A new tenure alone makes the result outdated, so the
  // button to book it must be gone without another press on Calculate.
  await choose("Deposit Tenure: Years", "5 Years");
  expect(screen.queryByRole("button", { name: /^Proceed/ })).toBeNull();
  await enter("Inflation Rate", "4");
  await press("Reset");
  // Reset brings back the initial rate of 1 % rather than an empty field, while the amount does
  // become empty.
  expect(screen.getByLabelText("Inflation Rate")).toHaveValue("1 %");
  expect(screen.getByLabelText("Target Amount")).toHaveValue("");
  await choose("Product", /^Recurring Deposit$/);
  await enter("Target Amount", "100000");
  await choose("Deposit Tenure: Years", "5 Years");
  await choose("Deposit Tenure: Months", /^0 Month/);
  // Starting from 1 % after the reset, two steps up and one down give 1 + 1 + 1 - 1 = 2, the rate
  // expected in the request below.
  await press("Click here to increase Inflation Rate");
  await press("Click here to increase Inflation Rate");
  await press("Click here to reduce Inflation Rate");
  await press("Calculate");
  await press("Proceed to Recurring Deposit Booking");
  // Calculate was pressed twice in this test, so the last request is the one made after the reset.
  expect(bank.sent("POST calculators/deposit/installments").at(-1)).toMatchObject({ inflationRate: 2 });
  expect(await screen.findByRole("combobox", { name: "Deposit Tenure: Years" })).toHaveValue("5 Years");
  await choose("Source Account", "8151");
  await choose("Pay To", "Internal Account");
  await choose("Branch", "Mumbai Main");
  await enter("Principal & Interest Credit Account Number", "100100004121");
  await enter("Confirm Principal & Interest Credit Account Number", "100100004121");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Request Submitted Successfully.")).toBeVisible();
  const source = { value: "100400008151", displayValue: "xxxxxxxx8151" };
  // An internal account travels as a plain number in account with type I, and accountId stays
  // null. The source account, in contrast, is an object with its full and its masked number.
  expect(bank.sent("POST accounts/deposit").at(-1)).toMatchObject({
    holdingPattern: "SINGLE",
    parties: [{ partyName: "Tara Venkataraghavan Subramanian" }],
    payInInstruction: [{ accountId: source, branchId: "1004", percentage: 100 }],
    payoutInstructions: [{ type: "I", accountId: null, account: "100100004121", beneficiaryName: null, payoutComponentType: "P" }],
  });
});

test("a product without limits accepts any instalment", async () => {
  Object.assign(document.documentElement.dataset, { bankLayer: "off" });
  // Removes amountParameters from each product, so there is no minimum or maximum to compare the
  // instalment with.
  tell("GET products/deposit?", ({ tdProductDTOList }: { tdProductDTOList: DepositProduct[] }) => ({
    tdProductDTOList: tdProductDTOList.map(({ amountParameters, ...product }) => product),
  }));
  await open("rd-calculator", { as: "saver" });
  await choose("Product", /^Recurring Deposit$/);
  await enter("Target Amount", "100");
  await choose("Deposit Tenure: Years", "5 Years");
  await choose("Deposit Tenure: Months", /^0 Month/);
  await press("Calculate");
  await press("Proceed to Recurring Deposit Booking");
  expect(await screen.findByRole("combobox", { name: "Deposit Tenure: Years" })).toHaveValue("5 Years");
  // A goal of 100 over 60 months is less than 2 a month even before interest, and this tiny
  // instalment must still reach the deposit form.
  expect(screen.getByRole("textbox", { name: "Deposit Amount" })).toHaveValue("1");
});

test("a goal can be in any currency of the product, which the deposit then has, too", async () => {
  Object.assign(document.documentElement.dataset, { bankLayer: "off" });
  // Adds dollars to the currencies of each product, with limits of 5 and 900, and keeps the
  // existing ones.
  tell("GET products/deposit?", ({ tdProductDTOList }: { tdProductDTOList: DepositProduct[] }) => ({
    tdProductDTOList: tdProductDTOList.map((product) => ({
      ...product,
      amountParameters: [...product.amountParameters, { currency: "USD", minAmount: { amount: 5 }, maxAmount: { amount: 900 } }],
    })),
  }));
  await open("rd-calculator", { as: "saver" });
  await choose("Product", /^Recurring Deposit$/);
  await userEvent.selectOptions(screen.getByRole("combobox", { name: "Currency" }), "USD");
  await enter("Target Amount", "12000");
  await choose("Product", /^Brimora Rupellia$/); // this product is also available in dollars
  await choose("Product", /^Recurring Deposit$/);
  // Switching to another product that has the same currency and back must not empty the amount.
  expect(screen.getByRole("textbox", { name: "Target Amount" })).toHaveValue("12,000");
  await choose("Deposit Tenure: Years", "5 Years");
  await choose("Deposit Tenure: Months", /^0 Month/);
  await press("Calculate");
  await press("Proceed to Recurring Deposit Booking");
  // 12,000 over 60 months would be 200 without interest. The calculated 177 lies within the added
  // limits of 5 and 900, so it can be booked.
  expect(await screen.findByRole("textbox", { name: "Deposit Amount" })).toHaveValue("177");
  expect(screen.getByRole("combobox", { name: "Currency" })).toHaveValue("USD");
  // Matching against an array also checks its length, so exactly one calculation may have been
  // sent.
  expect(bank.sent("POST calculators/deposit/installments")).toMatchObject([{ maturityAmount: { currency: "USD", amount: 12_000 } }]);
});

import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { choose, enter, open, press } from "@/test/open";
import { maturityOf } from "./create-goal/maturity";
import { contributionOf, outside } from "./goal";
import { sharesOf } from "./goal-calculator/goal-calculator.screen";
import type { GoalProduct } from "./model";
import { wrongEnd, wrongStart } from "./standing";

const rupees = (amount: number) => ({ amount, currency: "INR" });
const soon = (days: number) => new Date(Date.now() + days * 86_400_000).toISOString().slice(0, 10);

test("a goal is calculated, then opened with the calculator's figures", async () => {
  await open("goal-category-select", { params: { calculateGoal: true } });
  await userEvent.click(await screen.findByRole("button", { name: /Vacation/ }));
  expect(screen.queryByText("Cruise"), "it has expired").toBeNull();
  await press("Beach");
  await enter("Enter Goal Amount", "9999");
  await press("Proceed");
  expect(await screen.findByText(/Amount should be between .*10,000.* & .*10,00,000/)).toBeVisible();
  await enter("Enter Goal Amount", "100000");
  await press("Proceed");

  await enter("Have you already saved something for it?", "100001");
  await enter("Years", "1");
  await press("Calculate Goal");
  expect(await screen.findByText("Initial amount cannot be greater than Goal Amount")).toBeVisible();
  await enter("Have you already saved something for it?", "10000");
  await press("Calculate Goal");
  expect((await screen.findByText("Your Monthly Contribution")).nextSibling).toHaveTextContent("7,288.00");
  await press("Set your goal now!");

  await enter("Name your Goal", "Two weeks at the sea");
  expect(screen.getByRole("combobox", { name: "Months" })).toBeDisabled();
  await choose("Account number for initial contribution", "4121");
  await userEvent.click(screen.getByRole("checkbox", { name: "Yes, I would like to set standing instructions." }));
  await waitFor(() => expect(screen.getByRole("textbox", { name: /Monthly contribution amount/ })).toHaveValue("7,288"));
  await choose("Contribution Account Number", "4122");
  await enter("Which will be the contribution Start date?", soon(10));
  await enter("Which will be the contribution End date?", soon(400));
  await press("Create");
  expect(await screen.findAllByText("Standing Instructions End date cannot exceed Goal End Date")).toHaveLength(2);
  await enter("Which will be the contribution End date?", soon(300));
  await press("Create");
  await press("Proceed");
  expect(await screen.findByText("Your goal has been successfully created!")).toBeVisible();
  expect(bank.sent("POST goals")).toEqual([
    {
      goalName: "Two weeks at the sea",
      categoryId: "GC03",
      subCategoryId: "GC0301",
      productId: "GL01",
      targetAmount: rupees(100_000),
      tenure: { year: 1, month: 0 },
      initialDepositAmount: rupees(10_000),
      initialDepositAccount: expect.objectContaining({ value: "100100004121" }),
      payinDetails: {
        frequency: "Monthly",
        contributionAmount: rupees(7288),
        debitAccount: expect.objectContaining({ value: "100100004122" }),
        startDate: soon(10),
        endDate: soon(300),
      },
      payoutDetails: { mode: "Self", selfAccountId: expect.objectContaining({ value: "100100004121" }) },
      contentId: null,
    },
  ]);
});

test("amounts, shares and days of a goal", () => {
  const product = (maxAmount: number | null) => ({
    goalAmountParameters: [{ currency: "INR", minAmount: { amount: 100 }, maxAmount: { amount: maxAmount } }],
  });
  const wrong = (most: number | null, amount: number) => outside(product(most) as GoalProduct, amount);
  expect([wrong(500, 100), wrong(500, 500), wrong(null, 1e9), wrong(0, 1e9)]).toEqual([false, false, false, false]);
  expect(wrong(500, 500.01)).toMatch("between");
  expect(wrong(0, 99)).toMatch("more than");

  expect([2.5, 2.49].map((amount) => contributionOf({ contributionAmount: rupees(amount) }).amount)).toEqual([3, 2]);
  expect(sharesOf({ targetAmount: rupees(1000), interestAmount: rupees(25) })).toEqual({ youPay: 97, wePay: 3 });

  const from = new Date(2026, 0, 31);
  expect([maturityOf({ year: 0, month: 1 }, from), maturityOf({ year: 1, month: 1 }, from)]).toEqual(["2026-03-03", "2027-03-03"]);

  expect(wrongStart("2026-01-02", "")).toBe(false);
  expect(wrongStart("2026-01-02", "2026-01-02")).toBe("SI start date and end date can not be same");
  expect(wrongStart("2026-01-03", "2026-01-02")).toBe("SI start date can not be greater than the SI end date");
  expect(wrongEnd("2026-01-03", "2026-01-02")).toBe("SI end date can not be less than the SI start date");
});

/*
 * Opens the widget with the sample customers of the simulated bank and checks the order of the
 * bills, the ways to pay and the text for a customer without billers.
 */
import { screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { open, press } from "@/test/open";

test("bills are sorted by due date and can be paid from the widget, except an overdue one whose biller takes no late payments", async () => {
  await open("my-bills");
  expect(await screen.findByText("5 bills to pay")).toBeVisible();
  const bills = within(screen.getByRole("list", { name: "My Bills List" })).getAllByRole("listitem");
  // The names are read from the page in their displayed order, so this checks the sorting as well
  // as the selection.
  expect(bills.map((bill) => bill.querySelector("strong")!.textContent)).toEqual([
    "Shop electricity",
    "Parents electricity",
    "Water",
    "Home electricity",
    "Gas",
  ]);
  expect(within(bills[0]!).getByText("Past Due")).toBeVisible();
  // No name is needed to find the button, but getByRole would fail if the row had more than one.
  await userEvent.click(within(bills[0]!).getByRole("button"));
  expect(await screen.findByText(/Late Payment not allowed/)).toBeVisible();
  // queryByRole returns null for a missing element, where getByRole would throw. Without
  // "Continue" there is no way on to the payment.
  expect(screen.queryByRole("button", { name: "Continue" })).toBeNull();
  await userEvent.keyboard("{Escape}");
  expect(within(bills[1]!).getByRole("button", { name: "Pay Parents electricity" })).toBeVisible();
  // This bill is due in zero days, the case in which a word replaces the count.
  expect(within(bills[2]!).getByText(/, today/)).toBeVisible();
  await press("Pay Home electricity");
  // The form opens with the amount of the chosen bill already filled in.
  expect(await screen.findByRole("textbox", { name: "Bill Amount" })).toHaveValue("2,480.50");
});

test("without billers, the widget says that there is no data, not that all bills are paid", async () => {
  await open("my-bills", { as: "texan" });
  expect(await screen.findByText("No Data To Display")).toBeVisible();
});

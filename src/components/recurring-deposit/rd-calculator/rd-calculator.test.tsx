import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { choose, enter, open, press } from "@/test/open";

test("what is to be saved for a goal leads on to the deposit, as long as the goal is the same", async () => {
  Object.assign(document.documentElement.dataset, { bankLayer: "off" });
  await open("rd-calculator", { as: "saver" });
  await choose("Product", /^Recurring Deposit$/);
  await enter("Target Amount", "100000");
  await choose("Deposit Tenure: Years", "2 Years");
  await choose("Deposit Tenure: Months", /^0 Month/);
  await press("Calculate");
  expect(await screen.findByRole("button", { name: /^Proceed/ })).toBeVisible();
  await choose("Deposit Tenure: Years", "5 Years");
  expect(screen.queryByRole("button", { name: /^Proceed/ })).toBeNull();
  await enter("Inflation Rate", "4");
  await press("Reset");
  expect(screen.getByLabelText("Inflation Rate")).toHaveValue("1 %");
  expect(screen.getByLabelText("Target Amount")).toHaveValue("");
  await choose("Product", /^Recurring Deposit$/);
  await enter("Target Amount", "100000");
  await choose("Deposit Tenure: Years", "5 Years");
  await choose("Deposit Tenure: Months", /^0 Month/);
  await press("Calculate");
  await press("Proceed to Recurring Deposit Booking");
  expect(await screen.findByRole("combobox", { name: "Deposit Tenure: Years" })).toHaveValue("5 Years");
});

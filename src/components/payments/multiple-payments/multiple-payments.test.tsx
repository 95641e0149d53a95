import { screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { choose, enter, open, press } from "@/test/open";

test("saved transfers are sent at once, unsaved ones only left behind after a question", async () => {
  await open("multiple-payments");
  await press("Review");
  expect(await screen.findByText("At least one transaction must be saved to proceed.")).toBeVisible();
  await choose("Transfer To", "Ravi Menon");
  expect(await screen.findByText(/due within the next 7 days/)).toBeVisible();
  await enter("Amount", "12.50");
  await press("Save");
  await press("Add Another Payment");
  await press("Review");
  const question = await screen.findByRole("dialog", { name: "Warning" });
  expect(within(question).getByText(/You have 1 unsaved transaction/)).toBeVisible();
  await userEvent.click(within(question).getByRole("button", { name: "Yes" }));
  expect(await screen.findByText(/You have initiated 1 new fund transfers/)).toBeVisible();
  await press("Proceed");
  expect(await screen.findByText("Transfers initiated successfully.")).toBeVisible();
  await press("Multiple Transfers Status");
  expect(await screen.findByText("Completed")).toBeVisible();
  expect(bank.sent("POST payments/transfers/internal")).toHaveLength(1);
});

import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { open, press } from "@/test/open";

test("a customer closes a way into the bank, but not the one in use", async () => {
  await open("access-point-details");
  expect(await screen.findByRole("switch", { name: "Internet Banking Access" })).toBeDisabled();
  await userEvent.click(screen.getByRole("switch", { name: "Mobile Banking Access" }));
  await press("Save");
  expect(await screen.findByText("Transaction Completed Successfully.")).toBeVisible();
  await open("access-point-details");
  expect(await screen.findByRole("switch", { name: "Mobile Banking Access" })).not.toBeChecked();
});

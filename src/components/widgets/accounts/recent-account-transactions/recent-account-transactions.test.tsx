import { screen, waitFor, within } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { choose, open, press } from "@/test/open";

test("what happened last on any account is shown, with the way to its statement", async () => {
  await open("recent-account-transactions");
  expect(within(await screen.findByRole("table")).getAllByRole("row")).toHaveLength(6);
  await choose("Select Account", "1,50,000"); // a deposit
  await screen.findByText("Opening balance");
  await press("View Statement");
  await waitFor(() => expect(bank.calls.at(-1)!.address).toContain("accounts/deposit/D4132/transactions"));
});

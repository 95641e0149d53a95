/*
 * Tests the widget as a whole against the simulated bank, and Latest alone with a fetch function
 * that records its calls.
 */
import { MantineProvider } from "@mantine/core";
import { render, screen, waitFor, within } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import type { OwnAccount } from "@/records/accounts";
import { bank } from "@/test/bank";
import { choose, open, press } from "@/test/open";
import { Latest } from "./latest";

test("the latest transactions of any account are shown, with a link to its statement", async () => {
  await open("recent-account-transactions");
  // Latest asks for five transactions, so with the heading there are six rows.
  expect(within(await screen.findByRole("table")).getAllByRole("row")).toHaveLength(6);
  await choose("Select Account", "1,50,000"); // a deposit
  await screen.findByText("Opening balance");
  await press("View Statement");
  await waitFor(() => expect(bank.calls.at(-1)!.address).toContain("accounts/deposit/D4132/transactions"));
});

test("transactions are read once for an account, even if its record has changed, and again for another account", async () => {
  const fetch = vi.fn(async (_account: OwnAccount) => []);
  // The cast allows a record with few fields. That is enough, because Latest compares id.value and
  // this fetch ignores its argument.
  const shown = (id: string, nickname: string) => (
    <MantineProvider env="test">
      <Latest account={{ id: { value: id }, accountNickname: nickname } as OwnAccount} fetch={fetch} />
    </MantineProvider>
  );
  const { rerender } = render(shown("A1", "Savings"));
  rerender(shown("A1", "Household"));
  rerender(shown("A2", "Travel"));
  // Three renders lead to two reads: the renamed A1 is a new object with the same id, so it isn't
  // read again.
  expect(fetch.mock.calls.map(([account]) => account.id.value)).toEqual(["A1", "A2"]);
});

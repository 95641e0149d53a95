/*
 * Checks what two screens do with a chosen account that has dropped out of the list of real
 * accounts. `leave` cuts that list down to one account, then a stored structure or a returned
 * transfer is opened, and the assertions look at what the comboboxes hold and what may be sent.
 */
import { screen, waitFor } from "@testing-library/react";
import { expect, test } from "vitest";
import type { RealAccount } from "@/records/virtual-accounts";
import { bank, tell } from "@/test/bank";
import { choose, enter, open, press, sentBack } from "@/test/open";

/**
 * Call this before the screen that should see the shorter list opens. The transfer test calls it
 * only after its first submission, which still needs the full list.
 */
const leave = (number: string) =>
  tell<{ accounts: RealAccount[] }>("GET accounts/vamAccounts", ({ accounts }) => ({
    accounts: accounts.filter(({ realAccountNo }) => realAccountNo.value === number),
  }));

const choice = (name: string) => screen.findByRole("combobox", { name });

test("renaming a structure keeps its accounts, even if the user has no access to its real account", async () => {
  leave("100300009003");
  await open("virtual-account-structure-create", { as: "maker", params: { structureCode: "STR7001" } });
  // The missing account stays visible by its last four digits, and the request below still carries
  // its full number.
  expect(await choice("Real Account Number")).toHaveValue("xxxxxxxx9001 (no longer offered)");
  await enter("Structure Name", "Stalls");
  await press("Build Structure");
  await press("Submit");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  // The tree travels as a flat list: VA9001007 names VA9001005 as its parent, which in turn names
  // VA9001004.
  expect(bank.sent("PUT virtualAccounts/structures/STR7001")).toEqual([
    expect.objectContaining({
      structureDesc: "Stalls",
      realAccountNo: "100300009001",
      accounts: [
        { virtualAccountNo: "VA9001004" },
        { virtualAccountNo: "VA9001005", parentAccountNo: "VA9001004" },
        { virtualAccountNo: "VA9001007", parentAccountNo: "VA9001005" },
        { virtualAccountNo: "VA9001006", parentAccountNo: "VA9001004" },
      ],
    }),
  ]);
});

// The length of `held` also tells the cases apart: three comboboxes if the real account is kept,
// two empty ones if it isn't.
test.each([
  ["keeps all its entries, even if only one account can be chosen", "100300009001", [/9001/, /VA9001001/, /VA9001002/]],
  ["asks for another account if the previous one is no longer available", "100300009003", [/^$/, /^$/]],
])("a transfer that was sent back %s", async (_, left, held) => {
  await open("create-move-money", { as: "maker" });
  await choose("Real Account Number", "9001");
  await choose("Transfer From", "VA9001001");
  await choose("Transfer To", "VA9001002");
  await enter("Amount", "100");
  await press("Move Money");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  leave(left);
  await sentBack("maker", "approver");
  // Waits until the shortened list has arrived, so that the values aren't judged too early.
  // `hidden` also finds options of a closed list.
  await screen.findAllByRole("option", { name: new RegExp(`^x+${left.slice(-4)}`), hidden: true });
  await waitFor(() => {
    const shown = screen.getAllByRole<HTMLInputElement>("combobox").map(({ value }) => value);
    expect(shown).toEqual(held.map((text) => expect.stringMatching(text)));
  });
  if (held.length === 3) expect(await screen.findByRole("textbox", { name: "Amount" })).toHaveValue("100");
  await press("Move Money");
  // Only the complete transfer reaches the confirmation. The other stops at the empty account,
  // which is marked as invalid.
  if (held.length === 3) await press("Confirm");
  else await waitFor(async () => expect(await choice("Real Account Number")).toBeInvalid());
});

/*
 * Tests what staff can do with wallets, from the KYC status and the reports to the limits, by
 * using the screens as a user would. The results are checked on the screen, in the calls that
 * `bank` has recorded and in the sandbox's own data. Where a second user is involved, the test
 * opens another screen in that role.
 */
import { walletLimits, wallets } from "@sandbox/data/wallets";
import { cleanup, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank, tell } from "@/test/bank";
import { beside, choose, enter, open, openNewestRequest, press } from "@/test/open";

test("staff find a holder and complete the KYC status, and the approver sees the old and the new status", async () => {
  await open("report", { as: "adminmaker" });
  await choose("KYC Status", "Pending");
  await press("Search");
  await press("Farida");
  await screen.findByRole("heading", { name: "KYC Management" });
  await choose("KYC Status", "Completed");
  await enter("Comments", "Passport seen");
  await press("Review");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  const [{ updatedWallets }] = bank.sent("PUT wallets/kyc") as [{ updatedWallets: [Record<string, unknown>] }];
  // Fields sent as null are left out, so the comparison covers just those with a value.
  const said = Object.entries(updatedWallets[0]).filter(([, value]) => value !== null);
  expect(Object.fromEntries(said)).toEqual({
    walletId: "660012",
    emailId: "farida.shaikh@example.com",
    kycStatus: "COM",
    kycComments: "Passport seen",
    version: 1,
  });
  // The change by adminmaker is only pending so far; the wallet gets the new status once
  // adminapprover has approved it.
  await openNewestRequest("adminapprover");
  expect(await beside("KYC Status")).toMatch(/Pending.*Completed/);
  await press("Approve");
  await waitFor(() => expect(wallets[1]).toMatchObject({ kycStatus: "COM", kycComments: "Passport seen" }));
});

test("staff can add a comment for a holder without a KYC status", async () => {
  // Removes the status from every wallet in the listing before the screen receives it.
  tell("GET wallets", ({ listWallets }: { listWallets: object[] }) => ({
    listWallets: listWallets.map((one) => ({ ...one, kycStatus: undefined })),
  }));
  await open("report", { as: "adminmaker" });
  await press("Search");
  await press("Farida");
  await enter("Comments", "Passport asked for");
  await press("Review");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  // A missing status is sent as null. The last call is taken, as there may be earlier ones.
  expect(bank.sent("PUT wallets/kyc").at(-1)).toMatchObject({ updatedWallets: [{ kycStatus: null, kycComments: "Passport asked for" }] });
});

test("a holder's activity is found by their user ID, and can't be searched without a holder", async () => {
  await open("wallet-activity");
  // Removes the holder's screen, so that the following queries find only the report.
  cleanup();
  await open("report", { as: "adminmaker" });
  await choose("Report", "User Activity");
  await press("Search");
  await screen.findByText("Please enter an email or a mobile number.");
  await enter("Mobile Number", "9811111111");
  await press("Search");
  await screen.findByText("No data to display.");
  await enter("Mobile Number", "9800000412");
  await press("Search");
  expect((await screen.findAllByRole("row", { name: /Asha Verma.*9800000412/ })).length).toBeGreaterThan(0);
  // Search is pressed three times but the audit is read once: the first search has no holder, and
  // the second has a number that leads to no user ID. The third finds the holder by mobile number
  // and searches with the email as user ID.
  const reads = bank.calls.map(({ address }) => address).filter((address) => address.startsWith("GET audit/search"));
  expect(reads).toEqual(["GET audit/search?auditType=1&userID=asha.verma@example.com&startTime=&endTime="]);
});

test("payments from wallets can't exceed the limit that staff have set", async () => {
  // Unlike the KYC change by adminmaker, this one by adminapprover is completed at once, without
  // another approval.
  await open("wallet-configuration", { as: "adminapprover" });
  await press("Edit");
  await userEvent.clear(await screen.findByRole("textbox", { name: "Wallet Debit limit" }));
  await press("Save");
  expect(await screen.findByText("Wallet Debit limit cannot be blank")).toBeVisible();
  await enter("Wallet Debit limit", "100");
  await press("Save");
  await press("Confirm");
  await screen.findByText("Completed");
  expect(walletLimits.debit).toBe(100);
  cleanup();
  await open("wallet-pay");
  await enter("Pay Who", "farida.shaikh@example.com");
  // Just above the limit of 100. The form accepts the amount, and the refusal appears only after
  // confirming.
  await enter("Amount", "100.5");
  await press("Pay");
  await press("Confirm");
  await screen.findByText("The maximum per payment from a wallet is INR 100.00.");
});

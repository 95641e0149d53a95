/*
 * Runs the donation forms against a simulated bank and checks what customers see as well as what
 * is sent. The first test follows one donation through receipt, print and favourite, so its later
 * parts need the earlier ones. The second takes a donation from its maker to the approval. The
 * last one checks that returned requests keep their entries, also in a form that isn't about
 * donations.
 */
import { accounts } from "@sandbox/data/accounts";
import { inr } from "@sandbox/data/amounts";
import { ledger } from "@sandbox/data/ledger";
import { screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { nls as common } from "@/resources/nls/payments-common";
import { bank, tell } from "@/test/bank";
import { beside, enter, open, openNewestRequest, press } from "@/test/open";

test("a donation is debited from the account, and its receipt can be read and printed again", async () => {
  const account = accounts.find(({ id }) => id.value === "100100004121")!;
  // The number has to be kept now, because the balance of this same object is read again after the
  // donation.
  const before = account.currentBalance.amount;
  const dashboard = await open("army-relief");
  expect(await screen.findByRole("textbox", { name: "City" })).not.toHaveValue("");
  // This is 0.02 above the highest amount, 99,999,999,999,999.98, so the form has to refuse it.
  await enter("Amount", "100000000000000");
  await press("Transfer");
  expect(await screen.findByText(/^Please enter at most .*999.98/)).toBeVisible();
  await enter("Amount", "101.50");
  // An empty mobile number mustn't hold up the donation, in contrast to one that consists of
  // spaces.
  await userEvent.clear(screen.getByRole("textbox", { name: "Mobile Number" }));
  expect(await screen.findByText("Branch Address Line 1")).toBeVisible();
  await press("Transfer");
  expect(await screen.findByText(/request for Army Relief Fund Transfer/)).toBeVisible();
  expect(screen.getByText("Branch Address")).toBeVisible();
  expect(await screen.findByText("Maharashtra")).toBeVisible();
  await press("Confirm");
  expect(await screen.findByText("Transaction Completed Successfully.")).toBeVisible();
  expect(await screen.findByText(/Formal Receipt for claiming Income Tax Exemption/)).toBeVisible();
  const number = await beside("Reference Number");
  expect(screen.queryByText("Host Reference Number")).toBeNull();
  // The newest booking has to carry the number from the page, which ties the confirmation to this
  // very donation.
  expect(ledger.at(-1)!.key.transactionReferenceNumber).toBe(number);
  // Comparing the whole list also proves that the donation was sent exactly once, although the
  // button was pressed before with an amount that was too high.
  expect(bank.sent("POST cz/v1/armyrelieffund")).toEqual([
    expect.objectContaining({
      accountHolderName: "Asha Verma",
      pancard: expect.objectContaining({ type: "PAN", id: { value: "ABCPV1234A", displayValue: "ABCPV1234A" } }),
      branchAddress: expect.objectContaining({ state: "", zipCode: "" }),
    }),
  ]);
  // The difference of two decimal fractions is rarely exact in floating point, hence the
  // tolerance.
  expect(before - account.currentBalance.amount).toBeCloseTo(101.5, 5);
  await press("Add Favourite");
  await press("Yes");
  await screen.findByText(common.favourite.favoriteSuccess);

  tell("GET armyrelieffund/listreceipts", ({ receipts: donations }) => ({ donations })); // banks use different names for this list
  await dashboard.loadNamed("army-receipts");
  // The donation was made during this test, so a search from today to today has to find it.
  const today = new Date().toLocaleDateString("en-GB", { day: "2-digit", month: "short", year: "numeric" });
  await enter("From Date", today);
  await enter("To Date", today);
  await press("Search");
  await press(/^Details of/);
  expect(await screen.findByText("Rupees One Hundred One and Paise Fifty Only")).toBeVisible();
  expect(await beside("Pan Card")).toContain("ABCPV1234A");
  expect(await beside("Bank Reference No")).toContain(number);
  expect(await beside("Branch Address 1")).not.toBe("");
  await press("Print / Download");
  // The dots stand for any character and thus also match the slashes of the address, which would
  // need escaping.
  const printed = /^GET cz.v1.armyrelieffund.print\?hostrefno=\d+&media=application.pdf$/;
  await waitFor(() => expect(bank.calls.map(({ address }) => address)).toContainEqual(expect.stringMatching(printed)));

  await dashboard.loadNamed("favorites");
  const card = within(await screen.findByRole("region", { name: "Army Welfare Fund" }));
  await userEvent.click(card.getByRole("button", { name: "Pay Now" }));
  // The amount comes from the favourite, but the city is filled in from the donor's record again.
  expect(await screen.findByRole("textbox", { name: "Amount" })).toHaveValue("101.50");
  expect(screen.getByRole("textbox", { name: "City" })).not.toHaveValue("");
});

test("an approver sees the fund and the purpose of a company's donation", async () => {
  await open("pm-relief", { as: "maker" });
  expect(await screen.findByRole("textbox", { name: "Mobile Number" })).toHaveValue("9800000900");
  await enter("Amount", "75");
  await enter("Purpose", "Flood relief");
  // The hyphen makes the number invalid. The form has to stay open with a message until it's
  // corrected.
  await enter("Phone Number", "020-1");
  await press("Transfer");
  expect(await screen.findByText("Only Numbers are allowed and less than 15 characters")).toBeVisible();
  await enter("Phone Number", "0201");
  await press("Transfer");
  expect(await screen.findByText("PM CARES Fund")).toBeVisible();
  await press("Confirm");
  await waitFor(() => expect(bank.sent("POST cz/v1/pmrelieffund")).toMatchObject([{ amount: inr(75) }]));
  await screen.findByText("Pending for Approval");
  // From here on the rows are built from the stored request. The purpose was sent as `address2`
  // and has to reappear as a purpose.
  await openNewestRequest();
  expect(await screen.findByText("PM CARES Fund")).toBeVisible();
  expect(screen.getByText("Flood relief")).toBeVisible();
  await press("Approve");
  await screen.findByText("Completed");
});

// The given entries are those of a returned request. In the donation, the city "Salem" makes
// `opened` stop before it would put the donor's own address in its place.
test.each([
  ["army-relief", { amount: 101, city: "Salem" }, "City"],
  ["lpg-id-updation", { lpgId: "70000000900000001", name: "Salem" }, "Name"],
])("%s keeps the previous entries if the request was sent back", async (name, refilled, label) => {
  await open(name, { as: "maker", params: { refilled } });
  expect(await screen.findByRole("textbox", { name: label })).toHaveValue("Salem");
});

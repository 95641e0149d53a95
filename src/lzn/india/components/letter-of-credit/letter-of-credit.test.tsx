/*
 * Takes a maker through one letter of credit: banks, revolving terms and drafts first, then goods
 * under a license, and finally the same goods without it. The steps build on each other, as the
 * draft saved first is the one updated later. The sandbox's last application shows the result of
 * the later saves, while the recorded request shows what the first save sent.
 */
import { applications } from "@sandbox/trade/data/applications";
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { choose, enter, open, pick, press } from "@/test/open";

Object.assign(document.documentElement.dataset, { bankLayer: "off", market: "india" });

test("a bank can be entered by its address, and goods can be covered by a license", async () => {
  await open("lc-nav-bar", { as: "maker" });
  await press("Cotton from London");
  await pick("Bank Address", "Credit Available With");
  await enter("Bank Address", "Thames Bank");
  // More than one address on the page can have this line, and the last one is meant.
  await userEvent.type(screen.getAllByRole("textbox", { name: /^Address Line 3/ }).at(-1)!, "London");
  await pick("Confirm", "Confirmation Instruction");
  await choose("Requested Confirmation Party", "Confirming Bank");
  await pick("Bank Address", "Bank Details");
  await enter("Bank Name", "Seine Bank");
  await pick("Yes", "Revolving");
  await enter("Repeat Frequency", "3");
  await pick("Yes", "Drafts");
  await enter("Draft Amount", "125000");
  await press("Done");
  await press(/Shipment Details/);
  await press("Save As Draft");
  await enter("Draft Name", "Plain");
  await press("Save");
  await press("Yes");

  await pick("Yes", "License Details");
  await press("Add License");
  await enter("License Number", "IMP-1");
  await enter("License Type", "General");
  await enter("Amount", "500");
  // One more than the license amount of 500, to provoke the message below. The balance of 200 then
  // passes.
  await enter("Balance", "501");
  await press("Done");
  expect(await screen.findByText(/^Please enter at most .*500.00/)).toBeVisible();
  await enter("Balance", "200");
  await press("Done");
  await press("Save As Draft");
  await screen.findByText(/Plain draft updated successfully/);
  const goods = {
    code: "COTTON",
    underLicense: true,
    licenseDetailsDTOs: [{ licenseNumber: "IMP-1", type: "General", amount: 500, balance: 200 }],
  };
  // The amount typed as text arrives as a number, in the currency of the credit.
  const billingDraft = { id: 1, amount: { amount: 125_000, currency: "USD" }, draftName: null, draweeBankId: "Thames Bank", tenor: 0 };
  expect(applications.at(-1)!.form).toMatchObject({ goods: [goods] });

  await press("Yes");
  await pick("No", "License Details");
  await press("Save As Draft");
  // No message is awaited after this save, so the stored form is polled until the change arrives.
  await waitFor(() => expect(applications.at(-1)!.form).toMatchObject({ goods: [{ code: "COTTON", underLicense: false }] }));
  // `expect.anything()` matches neither null nor undefined, so the check passes if the list is
  // empty in either way or left out.
  expect(applications.at(-1)!.form).not.toMatchObject({ goods: [{ licenseDetailsDTOs: expect.anything() }] });

  // This request was sent before any license was entered, hence `underLicense: false` and the null
  // list below.
  const [first] = bank.sent("POST letterofcredits");
  // The bank's name and its third address line are joined by an underscore.
  expect(first).toMatchObject({
    bankAddress: "Thames Bank_London",
    availableWith: null,
    validBICCode: false,
    requestedConfirmationPartyDetails: { name: "Seine Bank" },
    revolvingDetails: { revolvingType: "TIME", frequency: 3, frequencyUnit: "MONTHS" },
    billingDrafts: [billingDraft],
    goods: [{ code: "COTTON", noOfUnits: null, pricePerUnit: null, underLicense: false, licenseDetailsDTOs: null }],
  });
});

/*
 * Edits an existing event of each channel as an administrator, up to the review of the changes.
 * The first test goes on to confirm and checks what the bank receives.
 */
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { enter, open, openTab, press } from "@/test/open";

test("an administrator can change the bank's reply to a message, but not use an unknown placeholder", async () => {
  await open("sms-banking-search", { as: "adminmaker" });
  await press("Balance Enquiry");
  await press("Edit");
  // A doubled opening brace types a single one, so the field contains "You have {balanec}."
  await enter("Response", "You have {{balanec}.");
  await press("Save");
  await screen.findByText(/^"balanec" isn't a data attribute/);
  await enter("Response", "You have {{balance}.");
  await press("Save");
  expect(await screen.findByText(/You initiated changes for SMS Banking/)).toBeVisible();
  await press("Confirm");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
  // The response arrives with single braces, and the attribute that its placeholder names is sent
  // along with it.
  expect(bank.sent("PUT smsBanking/events/1")).toEqual([
    expect.objectContaining({ response: "You have {balance}.", dataAttributes: [expect.objectContaining({ name: "balance" })] }),
  ]);
});

test("an event for missed calls can be changed even if the bank's number isn't a mobile number", async () => {
  await open("sms-banking-search", { as: "adminmaker" });
  await openTab("Missed Call");
  await press("Mini Statement");
  await press("Edit");
  await enter("Event Name", "Last Entries");
  await press("Save");
  expect(await screen.findByText(/You initiated changes for Missed Call Banking/)).toBeVisible();
  // The test changes only the name. The number passes the check on Save as it is and appears in
  // the review.
  expect(screen.getByText("18000000412")).toBeVisible();
});

import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { enter, open, press } from "@/test/open";

test("an administrator changes what the bank answers to a message", async () => {
  await open("sms-banking-search", { as: "adminmaker" });
  await press("Balance Enquiry");
  await press("Edit");
  await enter("Response", "You have {{balance}.");
  await press("Save");
  expect(await screen.findByText(/You initiated changes for SMS Banking/)).toBeVisible();
  await press("Proceed");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
  expect(bank.sent("PUT smsBanking/events/1")).toEqual([
    expect.objectContaining({ response: "You have {balance}.", dataAttributes: [expect.objectContaining({ name: "balance" })] }),
  ]);
});

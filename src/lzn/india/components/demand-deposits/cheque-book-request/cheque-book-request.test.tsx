/*
 * Orders three cheque books through the form, then checks the confirmation and the request that
 * reached the test bank.
 */
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { choose, open, pick, press } from "@/test/open";

test("several cheque books can be ordered at once, without a choice of the size", async () => {
  // Has to come before `open`, so that the screen is loaded for this market.
  Object.assign(document.documentElement.dataset, { bankLayer: "off", market: "india" });
  await open("cheque-book-request");
  await choose("Select Account", "4121");
  await choose("Type of Cheque Book", "^Personalised");
  await choose("Number of Cheque Books", "3");
  expect(screen.queryByRole("combobox", { name: "Number of Leaves per Book" })).toBeNull();
  await pick("My Address");
  await choose("Address Type", "Postal");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText(/^Your request has been accepted\. Your cheque book will be delivered/)).toBeVisible();
  // Comparing with a list of one entry also proves that the request was sent exactly once.
  expect(bank.sent("POST accounts/demandDeposit/100100004121/chequeBooks")).toEqual([expect.objectContaining({ noOfChequeBooks: "3" })]);
});

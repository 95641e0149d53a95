/*
 * Runs the cheque screens through the user interface. The first test follows a single cheque from
 * submission to deletion, so its steps depend on their order: the URN read from the confirmation
 * is needed for the status search, and the cheque number finds the row to delete. The second test
 * covers a change of the account's currency.
 */
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { getDate } from "@/base-models/dates";
import { formatDate } from "@/base-models/formatters";
import { agree, beside, choose, enter, menu, open, press } from "@/test/open";

/**
 * Enters the values one at a time, in the order in which the object lists them, and finds each
 * field by its label.
 */
const fill = async (values: Record<string, string>) => {
  for (const [label, value] of Object.entries(values)) await enter(label, value);
};

test("a cheque is submitted, found, looked up and deleted", async () => {
  const today = formatDate(getDate());
  const dashboard = await open("fetch-cheque");
  await fill({ "From Date": today, "To Date": today });
  await press("Review");
  await press("Confirm");
  // The period has no cheques yet, so the row found at the end must come from the submission in
  // between.
  expect(await screen.findByText("No record found.")).toBeVisible();

  await dashboard.loadComponent("submit-cheque");
  await choose("Select Account", "4121");
  await fill({
    Amount: "25000",
    "Cheque Number": "412115",
    "Name of the Payee": "Ravi-Menon",
    "Cheque Issued Date": today,
    "Micr Code": "41100203",
  });
  // The hyphen in the name and the eight digits of the MICR code are both wrong, so one press has
  // to bring up both messages.
  await press("Review");
  expect(await screen.findByText("Invalid Name.")).toBeVisible();
  expect(screen.getByText("Please enter valid 9 digit MICR code.")).toBeVisible();

  await fill({ "Name of the Payee": "Ravi Menon", "Micr Code": "411002034" });
  await press("Review");
  await press("Confirm");
  const urn = await beside("URN");

  await dashboard.loadComponent("cheque-status");
  // No cheque has this URN, which covers the null result before the real one is entered.
  await enter("URN", "1");
  await press("Next");
  expect(screen.getByText("You initiated a request for Cheque Status. Please review details before you confirm!")).toBeVisible();
  await press("Submit");
  expect(await screen.findByText("No record found.")).toBeVisible();
  await enter("URN", urn);
  await press("Next");
  await press("Submit");
  expect(await screen.findByText("Accepted")).toBeVisible();
  // The form's field has the same label and comes first, so the last match is the one in the
  // result. The value is in the element next to it.
  const requestId = screen.getAllByText("Request ID").at(-1)!.nextSibling!.textContent!;
  await enter("Request ID", `${requestId} `); // with a space, as it may be copied
  await press("Next");
  await press("Submit");
  expect(await screen.findByText("Accepted")).toBeVisible();

  await dashboard.loadComponent("fetch-cheque");
  await fill({ "From Date": today, "To Date": today });
  await press("Review");
  await press("Confirm");
  await menu("412115", "Delete");
  await agree("Delete");
  expect(await screen.findByRole("heading", { name: "Delete Cheque Confirmation" })).toBeVisible();
  expect(await screen.findByText("Transaction Completed Successfully.")).toBeVisible();
});

test("choosing an account in another currency clears the amount", async () => {
  await open("submit-cheque", { as: "maker" });
  await choose("Select Account", "9001");
  await enter("Amount", "5000");
  await choose("Select Account", "9003");
  // The figure was meant in the first account's currency, so it mustn't carry over to the second.
  expect(screen.getByRole("textbox", { name: "Amount" })).toHaveValue("");
});

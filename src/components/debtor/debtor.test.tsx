/*
 * Tests the debtor screens against the simulated bank. One test goes from adding a debtor to
 * asking for money, so its later steps need the debtor that the earlier ones created. The other
 * uploads and removes a photo.
 */
import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { dayFromToday } from "@/base-models/dates";
import { bank } from "@/test/bank";
import { choose, enter, menu, open, press } from "@/test/open";

test("a debtor can only be added with a valid IBAN, and can then be asked for money", async () => {
  await open("add-new-debtor");
  await enter("Debtor Name", "Pierre Martin");
  // Differs from the valid number below only in its last digit, 8 instead of 9, so the check
  // digits 76 no longer fit.
  await enter("Debtor IBAN", "FR76 3000 6000 0112 3456 7890 188");
  await enter("Account Name", "Pierre Martin");
  await enter("Bank BIC Code", "PARBFRPPXXX");
  await enter("Nickname", "Pierre");
  await press("Review");
  expect(await screen.findByText("Please enter a valid IBAN")).toBeVisible();
  // Lower case and spaces are accepted here. The review further down shows the same number in
  // capitals and without spaces.
  await enter("Debtor IBAN", "fr76 3000 6000 0112 3456 7890 189");
  await press("Review");
  await press("Proceed");
  await press("Manage Debtors");
  await screen.findByRole("button", { name: "Add New Debtors" });
  await menu("Pierre", "Request Money");
  await choose("Credit Account", "4121");
  await choose("Request In", "GBP");
  await enter("Amount", "75");
  // The field takes `getDate()` as its earliest day, so the test enters a later one.
  await enter("Receive On", dayFromToday(1));
  await press("Review");
  expect(await screen.findByText("Pierre (FR7630006000011234567890189)")).toBeVisible();
  await press("Proceed");
  expect(await screen.findByText("Request Money submitted successfully.")).toBeVisible(); // no money has come yet
  // The new debtor's id stands in the middle of the address and isn't known here, so only both
  // ends are compared.
  const request = bank.calls.find(({ address }) => address.startsWith("POST payments/debtors/") && address.endsWith("/requests"));
  expect(request?.body).toMatchObject({ amount: { amount: 75, currency: "GBP" } });
});

test("a debtor's photo is uploaded, and removed again", async () => {
  await open("debtor-group-list");
  // Several buttons can match the name, and the first is enough.
  await userEvent.click((await screen.findAllByRole("button", { name: /Claire/ }))[0]!);
  await userEvent.upload(
    await screen.findByLabelText(/Photo/, { selector: "input" }),
    new File(["x"], "claire.png", { type: "image/png" }),
  );
  expect(await screen.findByText("Debtor Photo Uploaded Successfully")).toBeVisible();
  await press("Remove Photo");
  expect(await screen.findByText("Debtor Photo Removed Successfully")).toBeVisible();
});

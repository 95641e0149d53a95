/*
 * Runs the search and the alert form against the sandbox bank, and checks both what the user sees
 * and what is sent. The form has two lists with their own "Add" and "Delete" buttons, data
 * attributes first and messages last, so the tests pick buttons by position. Adding a section or
 * changing their order would make them press the wrong ones.
 */
import { alerts } from "@sandbox/data/alerts";
import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { choose, enter, open, openNewestRequest, press } from "@/test/open";

// The copy button appears because both new messages keep the same default category, recipient and
// locale, which is how WordingFields finds the email.
test("a push notification can be copied from the alert's email", async () => {
  await open("alerts-maintenance-search", { as: "adminapprover" });
  await enter("Template Code", "PC_PAYEE");
  await press("Search");
  await press("PC_PAYEE");
  await press("Edit");
  // The last "Add" belongs to the messages. It is looked up again for each use, as the page may
  // have changed in between.
  const add = async () => (await screen.findAllByRole("button", { name: "Add" })).at(-1)!.click();
  await add();
  // No delivery mode has to be chosen here, since newWording starts as an email.
  await enter("Email Subject", "A new payee");
  await enter("Email Message", "Was it you?");
  await press("Done");
  await add();
  await choose("Delivery Mode", "Push Notification");
  await press("Copy content from Email");
  expect(screen.getByRole("textbox", { name: "Message Title" })).toHaveValue("A new payee");
  await press("Done");
  await press("Save");
  await press("Confirm");
  expect(await screen.findByText("Completed")).toBeVisible();
  const [sent] = bank.sent("PUT alerts/PC_PAYEE") as [{ wordings: object[] }];
  // The alert already has two messages, so the added ones start at index 2.
  expect(sent.wordings.slice(2)).toEqual([
    expect.objectContaining({ destinationType: "EMAIL", message: "Was it you?" }),
    expect.objectContaining({ destinationType: "PUSH", subject: "A new payee", message: "Was it you?" }),
  ]);
});

// Covers both directions of the check: first a message with an unknown placeholder, then an
// attribute removed from under a valid message.
test("a message can't contain unknown placeholders, and a data attribute that a message uses can't be removed", async () => {
  await open("alert-template", { as: "adminapprover", params: { id: "PC_PAYEE" } });
  await press("Edit");
  (await screen.findAllByRole("button", { name: "Add" })).at(-1)!.click();
  await choose("Delivery Mode", "Push Notification");
  await enter("Message Title", "A new payee");
  // In user-event's syntax {{ types a single brace, so the message reads "{payee} has {Account
  // No}."
  await enter("Notification Message", "{{payee} has {{Account No}.");
  await press("Done");
  expect(await screen.findByText(/^"Account No" isn't a data attribute/)).toBeVisible();
  await enter("Notification Message", "{{payee} is new.");
  await press("Done");
  // The first "Delete" is that of the attribute payee. The message was accepted before, so the
  // error has to come from the rule for attributes when saving.
  await userEvent.click(screen.getAllByRole("button", { name: "Delete" })[0]!);
  await press("Save");
  expect(await screen.findByText(/^"payee" isn't a data attribute/)).toBeVisible();
});

test("an alert can be changed if it has a placeholder that only the bank fills in", async () => {
  // Changes the sandbox data before the form loads it, so {bankName} is already in the alert when
  // editing starts, though no attribute has that name.
  Object.assign(alerts.find(({ id }) => id === "PC_PAYEE")!.wordings[0]!, { message: "{bankName} has a new payee, {payee}." });
  await open("alert-template", { as: "adminapprover", params: { id: "PC_PAYEE" } });
  await press("Edit");
  await enter("Template description", "A payee is new");
  // The first "Add" belongs to the data attributes. Changing that list makes its rule run over the
  // message with {bankName}.
  (await screen.findAllByRole("button", { name: "Add" }))[0]!.click();
  await enter("Data Attribute", "account");
  await press("Save");
  expect(await screen.findByRole("button", { name: "Confirm" })).toBeVisible();
});

// Category is part of what makes a message unique, so a second SMS to customers in English is
// accepted if its category differs.
test("an alert can have different messages by category of recipient, and the approver sees the category", async () => {
  await open("alert-template", { as: "adminmaker", params: { id: "PC_PAYEE" } });
  await press("Edit");
  (await screen.findAllByRole("button", { name: "Add" })).at(-1)!.click();
  await choose("Recipient Category", "Corporate");
  // Filled in while the message is still an email, so that choosing SMS afterwards has a subject
  // to clear.
  await enter("Email Subject", "A new payee");
  await choose("Delivery Mode", "SMS");
  await enter("SMS Message Text", "{payee} is new.");
  await press("Done");
  await press("Save");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  const [sent] = bank.sent("PUT alerts/PC_PAYEE") as [{ wordings: object[] }];
  expect(sent.wordings.at(-1), "an SMS, which has no subject").not.toHaveProperty("subject");
  await openNewestRequest("adminapprover");
  expect(await screen.findByText("Party, Customer, SMS, English")).toBeVisible();
  expect(screen.getByText("Corporate, Customer, SMS, English")).toBeVisible();
});

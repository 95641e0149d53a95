import { alerts } from "@sandbox/data/alerts";
import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { choose, enter, open, openNewestRequest, press } from "@/test/open";

test("an alert gets words for another way, copied from its e-mail", async () => {
  await open("alerts-maintenance-search", { as: "adminapprover" });
  await enter("Template Code", "PC_PAYEE");
  await press("Search");
  await press("PC_PAYEE");
  await press("Edit");
  const add = async () => (await screen.findAllByRole("button", { name: "Add" })).at(-1)!.click();
  await add();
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
  expect(sent.wordings.slice(2)).toEqual([
    expect.objectContaining({ destinationType: "EMAIL", message: "Was it you?" }),
    expect.objectContaining({ destinationType: "PUSH", subject: "A new payee", message: "Was it you?" }),
  ]);
});

test("an alert has no gap where it names a value: what it doesn't have is refused, and what it names isn't taken away", async () => {
  await open("alert-template", { as: "adminapprover", params: { id: "PC_PAYEE" } });
  await press("Edit");
  (await screen.findAllByRole("button", { name: "Add" })).at(-1)!.click();
  await choose("Delivery Mode", "Push Notification");
  await enter("Message Title", "A new payee");
  await enter("Notification Message", "{{payee} has {{Account No}.");
  await press("Done");
  expect(await screen.findByText(/^"Account No" is none of the data attributes/)).toBeVisible();
  await enter("Notification Message", "{{payee} is new.");
  await press("Done");
  await userEvent.click(screen.getAllByRole("button", { name: "Delete" })[0]!);
  await press("Save");
  expect(await screen.findByText(/^"payee" is none of the data attributes/)).toBeVisible();
});

test("an alert in which the bank itself fills in a value beside the data attributes can be changed", async () => {
  Object.assign(alerts.find(({ id }) => id === "PC_PAYEE")!.wordings[0]!, { message: "{bankName} has a new payee, {payee}." });
  await open("alert-template", { as: "adminapprover", params: { id: "PC_PAYEE" } });
  await press("Edit");
  await enter("Template description", "A payee is new");
  (await screen.findAllByRole("button", { name: "Add" }))[0]!.click();
  await enter("Data Attribute", "account");
  await press("Save");
  expect(await screen.findByRole("button", { name: "Confirm" })).toBeVisible();
});

test("words are told apart by the kind of their recipient, too, which an approver reads", async () => {
  await open("alert-template", { as: "adminmaker", params: { id: "PC_PAYEE" } });
  await press("Edit");
  (await screen.findAllByRole("button", { name: "Add" })).at(-1)!.click();
  await choose("Recipient Category", "Corporate");
  await enter("Email Subject", "A new payee");
  await choose("Delivery Mode", "SMS");
  await enter("SMS Message Text", "{payee} is new.");
  await press("Done");
  await press("Save");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  const [sent] = bank.sent("PUT alerts/PC_PAYEE") as [{ wordings: object[] }];
  expect(sent.wordings.at(-1), "without an e-mail's subject").not.toHaveProperty("subject");
  await openNewestRequest("adminapprover");
  expect(await screen.findByText("Party, Customer, SMS, English")).toBeVisible();
  expect(screen.getByText("Corporate, Customer, SMS, English")).toBeVisible();
});

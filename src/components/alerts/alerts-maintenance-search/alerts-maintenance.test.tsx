import { screen } from "@testing-library/react";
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

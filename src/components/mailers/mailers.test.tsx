/*
 * Drives the mailer screens as a user would, against the test bank. The tests cover writing a
 * mailer with its checks and approval, finding and deleting a stored one, and what an approver
 * sees of a requested deletion. The role matters: a maker's change waits for approval, while the
 * approver's own deletion takes effect at once.
 */
import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank, send } from "@/test/bank";
import { agree, enter, open, openNewestRequest, press } from "@/test/open";

test("a mailer to several users awaits approval, and the approver sees its text", async () => {
  await open("mailers-base", { as: "adminmaker" });
  await press("Create");
  await screen.findByRole("button", { name: "Save" });
  await enter("Mailer Code", "STRIKE");
  await enter("Mailer Description", "Strike");
  // A new mailer can't be sent before today, so this past date must bring up the message expected
  // below.
  await enter("Send Date", "01 Jan 2020");
  await enter("Expiry Date", "31 Dec 2099");
  expect(await screen.findByText(/^Enter a date/)).toBeVisible();
  // This equals the expiry date, which is allowed: the expiry date's minimum is the send date
  // itself.
  await enter("Send Date", "31 Dec 2099");
  await enter("Subject", "Strike on Monday");
  await enter("Theme", "Opening hours");
  await userEvent.click(await screen.findByRole("textbox", { name: "Mail Body" }));
  await userEvent.paste("Branches are closed.");
  // No segment, user or party has been chosen yet, so the first attempt to save must fail.
  await press("Save");
  expect(await screen.findByText("Select at least one Recipient")).toBeVisible();
  // The field for user IDs is hidden behind this button while it has no value.
  await press("Add List of User ID");
  // The comma separates two IDs; the request below must contain both as a list.
  await userEvent.type(screen.getByRole("combobox", { name: "List of User ID" }), "retail, careful");
  await press("Save");
  await press("Confirm");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
  expect(bank.sent("POST mailers")).toEqual([expect.objectContaining({ code: "STRIKE", users: ["retail", "careful"], roles: [] })]);

  await openNewestRequest("adminapprover");
  expect(await screen.findByText("Branches are closed.")).toBeVisible();
  expect(screen.getByText("Opening hours")).toBeVisible();
  await press("Approve");
});

test("a stored mailer can be found and, after a question, deleted", async () => {
  await open("mailers-base", { as: "adminapprover" });
  await enter("Mailer Code", "FEST");
  await press("Search");
  await press("FESTIVAL");
  expect(await screen.findByText("All of us wish you a happy festival.")).toBeVisible();
  expect(screen.getByText("Expired")).toBeVisible();
  await press("Delete");
  await agree("Delete");
  expect(await screen.findByText("Mailer Deleted successfully.")).toBeVisible();
});

test("an approver who decides whether a mailer is deleted sees its name and its text", async () => {
  const [mailer] = (await send("adminmaker", "GET mailers?code=FESTIVAL")).body.mailers;
  // Status 202 means that the deletion was accepted but not yet carried out, so the mailer still
  // exists for the approver to look at.
  expect((await send("adminmaker", `DELETE mailers/${mailer.messageId.value}`)).status).toBe(202);
  await open("latest-pending-approvals", { as: "adminapprover" });
  expect(await screen.findByRole("cell", { name: "Festival greetings" })).toBeVisible();
  await openNewestRequest("adminapprover");
  expect(await screen.findByText("All of us wish you a happy festival.")).toBeVisible();
});

/*
 * Checks that messages opened from the pop-up appear in the full mailbox, and that "Back" leads to
 * the right folder.
 */
import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { back, open, openTab } from "@/test/open";

test('an unread message opens in the mailbox, from where "Back" leads to its folder', async () => {
  await open("mini-mailbox");
  expect(await screen.findByRole("tab", { name: "Alerts (3)" })).toBeVisible();
  await userEvent.click(screen.getByText("Re :Card not accepted abroad"));
  expect(await screen.findByText(/We have allowed your card abroad/)).toBeVisible();
  await back();
  expect(await screen.findByRole("radio", { name: "Inbox" })).toBeChecked();
});

test("a new alert is opened as an alert, and counts as read", async () => {
  await open("mini-mailbox");
  await openTab("Alerts (3)");
  await userEvent.click(screen.getByText("Salary credited"));
  expect(await screen.findByText(/was credited to your account/)).toBeVisible();
  // An alert can't be answered, unlike a mail, so the missing button proves how it was opened.
  expect(screen.queryByRole("button", { name: "Reply" })).toBeNull();
  await back();
  // The count has dropped from 3 to 2 because opening the alert marked it as read.
  expect(await screen.findByRole("tab", { name: "Alerts (2)", selected: true })).toBeVisible();
  expect(await screen.findByText("1–10 of 23")).toBeVisible();
});

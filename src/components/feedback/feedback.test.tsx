/*
 * Follows feedback through its whole life: rating on the page, being asked after a transaction,
 * turning that off and on, and having no form at all. The tests check both the visible result and
 * the requests that reached the bank.
 */
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { enter, open, pick, press } from "@/test/open";

/**
 * Finds a star by its accessible name, e.g. "4 of 5".
 */
const rate = async (stars: number) => pick(`${stars} of 5`);

test("a rating can have a comment, but only of letters and digits", async () => {
  await open("feedback-capture");
  await rate(4);
  // The "&" is neither a letter, a digit nor a space, so it breaks the rule.
  await enter("Comment", "Quick & easy");
  await press("Submit");
  expect(await screen.findByText("Invalid Comment.")).toBeVisible();
  await enter("Comment", "Quick and easy");
  await press("Submit");
  expect(await screen.findByText("Thank you for your feedback!")).toBeVisible();
  // Exactly one request shows that the rejected comment was never sent. It has no
  // `referenceNumber`, as there was no transaction.
  expect(bank.sent("POST feedback")).toEqual([{ templateId: "GENERAL", rating: 4, comment: "Quick and easy" }]);
});

test("the user is asked for feedback after a transaction, can turn this off, and can turn it on again in the settings", async () => {
  const transactionResponse = { status: { referenceNumber: "R-1" }, getResponseStatus: () => 201, getResponseHeader: () => null };
  await open("confirm-screen", { params: { transactionResponse } });
  await press("Never ask me again");
  await waitFor(() => expect(screen.queryByText("Please rate your overall experience")).toBeNull());
  // The other preferences are sent along, so turning off the questions keeps them.
  expect(bank.sent("PUT me/preferences")).toMatchObject([{ otpDeliveryMode: "SMS", feedbackEnabled: false }]);

  await open("generic-settings");
  const preference = await screen.findByRole("switch", { name: "Feedback Preferences" });
  expect(preference).not.toBeChecked();
  await userEvent.click(preference);
  await waitFor(() => expect(bank.sent("PUT me/preferences").at(-1)).toMatchObject({ feedbackEnabled: true }));
});

test("users for whom there is no feedback form see a message", async () => {
  await open("feedback-capture", { as: "adminmaker" });
  expect(await screen.findByRole("dialog", { name: "Message" })).toHaveTextContent("currently unavailable");
  await press("OK");
  await waitFor(() => expect(screen.queryByRole("dialog")).toBeNull());
});

/*
 * Fills in the statement forms as a customer would and follows them to the review, and for a
 * statement by post on to the confirmation. The dates lie 40 and 10 days before today, so that
 * they stay in order and within the maximum length whenever the tests run.
 */
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { dayFromToday } from "@/base-models/dates";
import { formatDate } from "@/base-models/formatters";
import { beside, choose, enter, open, press } from "@/test/open";

test("the review opens, whatever name the form for a savings account's statement was opened by", async () => {
  await open("demand-deposit-statement-request");
  await enter("From Date", formatDate(dayFromToday(-40)));
  await enter("To Date", formatDate(dayFromToday(-10)));
  await choose("Select Account Number", /4121/);
  await press("Review");
  expect(await screen.findByRole("heading", { name: "Request Historical Statement" })).toBeVisible();
});

test.each([
  ["demandDeposit", "Request Historical Statement"],
  ["deposit?module=CON&module=ISL", "Statement Request"],
])("if the list of accounts is %s, the review of a statement by post is called %s", async (moduleURL, header) => {
  await open("physical-statement", { params: { moduleURL } });
  // Fits a number with 4121 or 4131 in it, so that one line can choose an account from either
  // list.
  await choose("Select Account Number", /41[23]1/);
  const [from, to] = [-40, -10].map((days) => formatDate(dayFromToday(days)));
  await enter("From Date", from!);
  await enter("To Date", to!);
  await press("Review");
  expect(await screen.findByRole("heading", { name: header })).toBeVisible();
  expect(await beside("From Date")).toContain(from!);
  expect(await beside("To Date")).toContain(to!);
  await press("Proceed");
  expect(await screen.findByText("Your request has been accepted.")).toBeVisible();
  // The request is accepted but still pending, as the statement has yet to be sent.
  expect(await beside("Status")).toBe("Under Progress");
});

import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { formatDate } from "@/base-models/formatters";
import { choose, enter, open, press } from "@/test/open";

test.each([
  ["demandDeposit", "Request Historical Statement"],
  ["deposit?module=CON&module=ISL", "Statement Request"],
])("a request by post for an account of %s is called: %s", async (moduleURL, header) => {
  await open("physical-statement", { params: { moduleURL } });
  await choose("Select Account Number", /41[23]1/);
  await enter("From Date", formatDate(new Date()));
  await enter("To Date", formatDate(new Date()));
  await press("Review");
  expect(await screen.findByRole("heading", { name: header })).toBeVisible();
  await press("Proceed");
  expect(await screen.findByText("Your request has been accepted.")).toBeVisible();
});

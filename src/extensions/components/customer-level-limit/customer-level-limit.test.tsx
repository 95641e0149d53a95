/*
 * Takes a customer through the limit screens against a simulated bank, from the choice of a
 * package through the review to the outcome. The first test is one long sequence in which each
 * part needs the state that the one before it left: only a package that was requested can appear
 * as the modified limit when it is deleted.
 */
import { parties } from "@sandbox/data/parties";
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { beside, choose, open, press } from "@/test/open";

test("a customer requests another limit package and cancels the request, but more than five lakh requires a visit to the branch", async () => {
  await open("customer-level-limit");
  await choose("Select limit package", "Retail Premium");
  await press("Change Limit");
  // Several elements can match, as the field's message and the note below the form share this
  // wording.
  expect((await screen.findAllByText(/Please contact your branch/))[0]).toBeVisible();
  await choose("Select limit package", "Retail Careful");
  await press("Change Limit");
  // Fails the first attempt only: the second Confirm, on the same review, succeeds.
  bank.fail("POST cz/v1/customerLimit", 400, "This package isn't open to you.");
  await press("Confirm");
  expect(await screen.findByText("This package isn't open to you.")).toBeVisible();
  expect(screen.queryByText("Limit has been submitted")).toBeNull();
  await press("Confirm");
  expect(await screen.findByText("Limit has been submitted")).toBeVisible();
  // The attempt that failed was a POST to the same address, so the last one is checked.
  expect(bank.sent("POST cz/v1/customerLimit").at(-1)).toEqual({ packageId: "RETAIL_CAREFUL" });

  await press("Done");
  expect(await screen.findByText(/^Retail Standard/)).toBeVisible(); // the new package applies from tomorrow
  await press("Delete Limit");
  // The form has a row named Modified Limit too, so the review must be open before that row is
  // read.
  await screen.findByRole("button", { name: "Confirm" });
  expect(await beside("Modified Limit"), "the package that was requested").toMatch(/^Retail Careful/);
  await press("Confirm");
  expect(await screen.findByText("Limit has been deleted.")).toBeVisible();
  history.back();
  // The review doesn't open again, as there is nothing left to confirm.
  expect(await screen.findByRole("heading", { level: 1, name: "Dashboard" })).toBeVisible();
});

test("a customer without a phone number can't change the limit package", async () => {
  const details = parties.asha.personalDetails;
  const { mobileNumber } = details;
  // Changes the shared sample data, so the number is put back at the end.
  details.mobileNumber = "";
  await open("customer-level-limit");
  await choose("Select limit package", "Retail Careful");
  await press("Change Limit");
  expect(await screen.findByText(/please update your phone number/)).toBeVisible();
  details.mobileNumber = mobileNumber;
});

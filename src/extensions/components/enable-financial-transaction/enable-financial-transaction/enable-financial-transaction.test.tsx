/*
 * Submits the setting unchanged and then changed, with a detour back from the review, and checks
 * what reaches the bank.
 */
import { screen, waitFor } from "@testing-library/react";
import { expect, test } from "vitest";
import { pendingCalls } from "@/base-models/service-base";
import { bank } from "@/test/bank";
import { open, pick, press } from "@/test/open";

test("financial transactions can be switched off, and an unchanged setting isn't sent", async () => {
  await open("enable-financial-transaction");
  await press("Submit");
  expect(await screen.findByText("The Financial Transaction Facility has already been enabled.")).toBeVisible();
  await press("Okay");
  await pick("Disabled");
  await press("Submit");
  await screen.findByRole("button", { name: "Confirm" });
  history.back(); // to look at the form again
  await screen.findByRole("radio", { name: "Disabled" });
  // Submit compares the choice with the setting that was read, so all calls must have finished.
  await waitFor(() => expect(pendingCalls.get()).toBe(0));
  await press("Submit");
  await press("Confirm");
  await screen.findByRole("button", { name: "Go To Dashboard" });
  // A single `false` shows that the first Submit sent nothing and that Disabled outlived the way
  // back.
  expect(bank.sent("PUT cz/v1/financialTransaction/facility")).toEqual([{ enabled: false }]);
});

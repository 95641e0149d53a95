/*
 * Follows a change from the maker's tick to the approver's review, first submitting without a
 * change to see that it is stopped.
 */
import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { beside, open, openNewestRequest, pick, press } from "@/test/open";

test("only changed checks are sent, and the approver sees the names of the transactions", async () => {
  await open("clari5-efrms", { as: "adminmaker" });
  await pick("External");
  const before = await screen.findByRole("checkbox", { name: "ENQUE, Domestic Transfer" });
  expect(before).toBeChecked();
  await press("Submit");
  expect(await screen.findByText("Nothing was changed.")).toBeVisible();
  await userEvent.click(before);
  await press("Submit");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  // Just the changed check is sent, with both flags, including the untouched `decide`, and without
  // its name; the approver's page therefore has to look the name up.
  expect(bank.sent("PUT cz/v1/fraudChecks")).toEqual([{ fraudChecks: [{ taskCode: "PC_F_DOM", enque: "N", decide: "Y" }] }]);
  await openNewestRequest("adminapprover");
  expect(await beside("Domestic Transfer")).toContain("DECIDE");
});

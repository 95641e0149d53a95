/*
 * Runs the landing, inquire and add screens against sandbox data, through the texts a user sees.
 * The tests cover a change and a first mapping, a conflict with another user, and a request sent
 * back to its maker. Using tick on a checked box clears it, so the outcome depends on which
 * purposes the data holds at the start.
 */
import { linkages } from "@sandbox/payments/data/purposes";
import { cleanup, screen, waitFor } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { open, openNewestRequest, press, tick } from "@/test/open";

const linkage = (taskCode: string, purposeCode: string) => ({ taskCode, purposeCode });

test("the purposes of a payment type can be changed after a question but not all removed, and an approver sees the first ones", async () => {
  await open("task-purpose-landing", { as: "adminapprover" });
  await press("International Transfer");
  await press("Edit");
  // International Transfer starts with these two purposes, so the two ticks leave nothing chosen
  // and Save shows the notice.
  await tick("Family maintenance");
  await tick("Others");
  await press("Save");
  expect(await screen.findByText("Please select at least one purpose")).toBeVisible();
  await press("Ok");
  await tick("Savings");
  await press("Save");
  await press("Yes");
  expect(await screen.findByText("Successfully updated task purpose mapping for International Transfer")).toBeVisible();
  expect(bank.sent("PUT purposes/linkages")).toEqual([{ linkageList: [linkage("PC_F_IT", "SAV")] }]);
  cleanup();

  await open("task-purpose-landing", { as: "adminmaker" });
  // This type has no purposes yet, so the landing page opens the add flow, which needs no Edit
  // step.
  await press("Internal Transfer");
  await tick("Others");
  await press("Review");
  expect(await screen.findByText("Mapping - Internal Transfer")).toBeVisible();
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  expect(bank.sent("POST purposes/linkages")).toEqual([{ linkageList: [linkage("PC_F_INTRNL", "OTH")] }]);
  await openNewestRequest("adminapprover");
  expect(await screen.findByText("Mapping - Internal Transfer")).toBeVisible();
});

test("after another user's change the user sees the current purposes, and can then save", async () => {
  await open("task-purpose-landing", { as: "adminapprover" });
  await press("International Transfer");
  await press("Edit");
  await tick("Others");
  // Stands for another user's change: it alters the stored data after the page has read it, so the
  // next save finds a difference.
  linkages.push(linkage("PC_F_IT", "SAV"));
  await press("Save");
  await press("Yes");
  expect(await screen.findByText("This has changed. You're now seeing the latest version.")).toBeVisible();
  // The test never ticked Savings, so the check mark can only come from the stored mapping.
  await waitFor(() => expect(screen.getByRole("checkbox", { name: "Savings" })).toBeChecked());
  // Showing the stored purposes ticked Others again, so it has to be cleared once more.
  await tick("Others");
  await press("Save");
  await press("Yes");
  await screen.findByText(/^Successfully updated/);
});

test("purposes that an approver has sent back are selected again when their maker edits them", async () => {
  await open("task-purpose-landing", { as: "adminmaker" });
  await press("International Transfer");
  await press("Edit");
  await tick("Savings");
  await press("Save");
  await press("Yes");
  await screen.findByText("Pending for Approval");
  await openNewestRequest("adminapprover");
  await press("Request Modification");
  await screen.findByText("Sent Back for Modification.");
  await openNewestRequest("adminmaker");
  await press("Edit");
  await press("Edit"); // the page shows the purposes before they can be edited
  expect(await screen.findByRole("checkbox", { name: "Savings" })).toBeChecked();
});

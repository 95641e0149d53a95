/*
 * Runs the mapping screens as a user would, by labels and buttons, and checks the visible texts.
 * The first two tests also compare the exact body that the bank was sent. The chosen user matters:
 * a change by adminmaker ends as "Pending for Approval" and must be opened by adminapprover, while
 * a mapping created by adminapprover is "Completed" at once.
 */
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank, send } from "@/test/bank";
import { choose, enter, open, openNewestRequest, press, tick } from "@/test/open";

test("the subjects of a group can be changed, but not all removed", async () => {
  await open("mapping-base", { as: "adminmaker" });
  await press("Search");
  expect(await screen.findByText("Please provide at least one search input.")).toBeVisible();
  await choose("Group Code", "SERVICE DESK-Answers to customers");
  await press("Search");
  await press("SERVICE");
  expect(await screen.findByText(/Payments and bills/)).toBeVisible();
  await press("Edit");
  // The mapping already has some subjects, so the first tick selects all of them and the second
  // clears them all. Only then does Save meet an empty selection.
  await tick("All Subjects");
  await tick("All Subjects");
  await press("Save");
  expect(await screen.findByText("Please select at least one of the subject")).toBeVisible();
  await tick("Loans and deposits");
  await press("Save");
  expect(await screen.findByText(/editing User Group Subject Map/)).toBeVisible();
  await press("Confirm");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
  // The id is only in the URL. The body has the group's value "3", not its label, and just the one
  // subject ticked after the clearing.
  expect(bank.sent("PUT userGroupSubjectMap/1")).toEqual([
    { mappingCode: "SERVICE", mappingDescription: "Everyday questions", groupId: "3", subjects: ["LOAN"] },
  ]);
  await openNewestRequest("adminapprover");
  expect(await screen.findByText("Loans and deposits")).toBeVisible();
  expect(screen.getByText("SERVICE DESK-Answers to customers")).toBeVisible();
});

test("a new mapping can contain all subjects, and cancelling it asks first", async () => {
  await open("mapping-base", { as: "adminapprover" });
  await press("Create");
  await screen.findByRole("button", { name: "Save" });
  await press("Cancel");
  expect(await screen.findByText("Are you sure you want to cancel this transaction ?")).toBeVisible();
  // "No" must return to the open form, as the next steps fill it in.
  await press("No");
  await enter("Mapping Code", "OTHER");
  await enter("Mapping Description", "All the rest");
  await choose("Group Code", "CHECKERS");
  await tick("All Subjects");
  await press("Save");
  await press("Confirm");
  expect(await screen.findByText("Completed")).toBeVisible();
  expect(bank.sent("POST userGroupSubjectMap")).toEqual([
    { mappingCode: "OTHER", mappingDescription: "All the rest", groupId: "1", subjects: ["ACC", "CRD", "LOAN", "PAY", "OTH"] },
  ]);
});

test("a mapping opens with the changes that another user has made since the search", async () => {
  await open("mapping-base", { as: "adminmaker" });
  await choose("Group Code", "SERVICE DESK-Answers to customers");
  await press("Search");
  // Waits until the old record is in the results, so that the change below comes after the search.
  await screen.findByRole("button", { name: "SERVICE" });
  const changed = { mappingCode: "SERVICE", mappingDescription: "Only loans now", groupId: "3", subjects: ["LOAN"] };
  expect((await send("adminapprover", "PUT userGroupSubjectMap/1", changed)).status).toBe(200);
  await press("SERVICE");
  expect(await screen.findByText("Only loans now")).toBeVisible();
  expect(screen.queryByText(/Payments and bills/)).toBeNull();
});

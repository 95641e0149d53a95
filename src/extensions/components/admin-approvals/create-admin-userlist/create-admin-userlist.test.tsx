/*
 * Tests the lists of branch staff from the search to the approval, with one refused change and one
 * that reaches the approver.
 */
import { cleanup, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { beside, choose, open, openNewestRequest, press } from "@/test/open";

test("an employee of one branch can't be added to another, and the approver of a list sees its branch and staff", async () => {
  await open("create-admin-userlist", { as: "adminapprover" });
  // This branch has no staff yet, so the button offers to create a list.
  await choose("Branch Code", "1001");
  await press("Search");
  await screen.findByText("No Record Found");
  await press("Create New List");
  await press("Add");
  await choose("Add User", "Manoj Kulkarni");
  await press("Save");
  await press("Confirm");
  // The person added already belongs to branch 1004, and the message names both the user ID and
  // that branch.
  expect(await screen.findByText("adminmaker works for branch 1004.")).toBeVisible();

  // Without this, texts of the first screen could satisfy the searches that follow.
  cleanup();
  await open("create-admin-userlist", { as: "adminmaker" });
  await choose("Branch Code", "1004");
  await press("Search");
  // The button's other label shows that branch 1004 has staff already. The list is saved
  // unchanged, which is enough to create a request.
  await press("Map / Un-Map List");
  await press("Save");
  await press("Confirm");
  await screen.findByText("Maintenance submitted for approval.");
  await openNewestRequest("adminapprover");
  // The approver needs the branch as well as the names, since the names alone don't tell whose
  // list it is.
  expect(await beside("Branch Code")).toContain("1004");
  expect(await screen.findByText("adminapprover")).toBeVisible();
});

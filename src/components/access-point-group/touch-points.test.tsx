/*
 * Goes through the maintenance of touch points, their groups and transaction groups as staff do,
 * by labels and buttons, and then checks with `bank.sent` what the bank received. The steps of a
 * test build on each other: a request has to be made before an approver can open it.
 */
import { cleanup, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { agree, enter, open, openNewestRequest, press, tick } from "@/test/open";

test("staff can create a touch point, and a group of at least two", async () => {
  await open("access-point-search", { as: "adminapprover" });
  await press("Search");
  expect(await screen.findByText("Please enter either Touch Point id or Touch Point name.")).toBeVisible();
  await press("Ok");
  await press("Create");
  await screen.findByRole("switch", { name: "Headless Mode" });
  await enter("Touch Point Id", "APKIOSK");
  await enter("Touch Point Name", "Kiosk");
  await press("Save");
  await press("Confirm");
  expect(await screen.findByText("Completed")).toBeVisible();
  // Nobody entered the type or the status, so both come from the initial values of a new touch
  // point.
  expect(bank.sent("POST accessPoints")).toEqual([expect.objectContaining({ id: "APKIOSK", type: "INT", status: "Y" })]);
  // Removes the finished screen, whose "Completed" could otherwise be taken for that of the next
  // one.
  cleanup();

  await open("access-point-group-view", { as: "adminapprover" });
  await enter("Group Code", "BRANCHES");
  await enter("Group Description", "In the branch");
  // The touch points are inside this branch, so it has to be opened before one can be ticked.
  await press("Details of Select all internal Touch Points");
  await tick("Mobile Application");
  await press("Save");
  expect(await screen.findByText("Please select more than one Touch Points")).toBeVisible();
  await tick("Mobile Browser");
  await press("Save");
  await press("Confirm");
  expect(await screen.findByText("Completed")).toBeVisible();
  // Compares the whole body, so the test also fails if the mark `isNew` is sent.
  expect(bank.sent("POST accessPointGroups")).toEqual([
    { accessPointGroupId: "BRANCHES", description: "In the branch", type: "INT", accessPoints: ["APMOBAPP", "APMOBRESP"] },
  ]);
});

test("an approver sees the transactions of a changed group, and a group that a limit package uses can't be deleted", async () => {
  // A change by this user has to wait for approval, while those by the approver above are
  // completed at once. The next steps need such a waiting request.
  await open("transaction-group-create", { as: "adminmaker", params: { id: "DRAFTS" } });
  await press("Edit");
  // The transaction is already chosen, so this removes it and leaves only the domestic one.
  await tick("International Demand Draft");
  await press("Save");
  await press("Confirm");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
  expect(bank.sent("PUT taskGroups/DRAFTS")).toEqual([expect.objectContaining({ taskDTOs: [{ id: "PC_F_DOMDRAFT" }] })]);
  // Holds back the transactions until `answer` is called, so that the screen can be checked while
  // it's still loading.
  const answer = bank.hold("GET resourceTasks");
  await openNewestRequest("adminapprover");
  await screen.findByText("Execution Pending");
  expect(screen.queryByRole("button", { name: "Approve" })).toBeNull(); // approvers can't decide before the details have loaded
  answer();
  expect(await screen.findByText("Domestic Demand Draft")).toBeVisible();
  cleanup();

  await open("transaction-group-create", { as: "adminapprover", params: { id: "TRANSFERS" } });
  await press("Delete");
  await agree("Delete");
  // The refusal appears only after the user has agreed to delete.
  expect(await screen.findByText("A limit package uses this transaction group.")).toBeVisible();
});

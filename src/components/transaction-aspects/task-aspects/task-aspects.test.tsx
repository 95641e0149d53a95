/*
 * Tests the task aspects screen by working through it as a maker and then as an approver.
 * openTransfers picks the transaction on which both tests start. The first test sends a change and
 * compares the bank's data before and after the approval through hasAspect; the second alters the
 * bank's answer before the screen opens.
 */
import { hasAspect } from "@sandbox/data/tasks";
import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import type { CatalogueTask } from "@/records/tasks";
import { tell } from "@/test/bank";
import { flip, open, openNewestRequest, press } from "@/test/open";

async function openTransfers(): Promise<void> {
  await open("task-aspects", { as: "adminmaker" });
  await userEvent.type(await screen.findByRole("combobox", { name: "Transaction" }), "Internal Transfer"); // there are too many to list
  await userEvent.click(await screen.findByRole("option", { name: /^Internal Transfer/ }));
}

test("turning off the approval also turns off the grace period, and the approver sees which transaction is changed", async () => {
  await openTransfers();
  // Until Edit is pressed, the switches can be read but not changed, and there is nothing to
  // review.
  expect(await screen.findByRole("switch", { name: "Approval" })).toBeDisabled();
  expect(screen.queryByRole("button", { name: "Review" })).toBeNull();
  await press("Edit");
  const approval = await screen.findByRole("switch", { name: "Approval" });
  // This has to come before the click on Approval, which disables the Grace Period switch.
  await flip("Grace Period");
  await userEvent.click(approval);
  expect(screen.getByRole("switch", { name: "Grace Period" })).toBeDisabled();
  expect(screen.getByRole("switch", { name: "Grace Period" })).not.toBeChecked();
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
  // Proceed leaves a pending request, so the bank's data still has the old aspect.
  expect(hasAspect("PC_F_INTRNL", "approval")).toBe(true);

  await openNewestRequest("adminapprover");
  expect(await screen.findByText("Internal Transfer")).toBeVisible();
  // The old value comes before the new one.
  expect(screen.getByText("Approval", { selector: "dt" }).parentElement).toHaveTextContent(/Yes.*No/);
  await press("Approve");
  await screen.findByText("Completed");
  expect(hasAspect("PC_F_INTRNL", "approval")).toBe(false);
});

test("a grace period is also shown for a transaction that can't need approval", async () => {
  tell<{ task: CatalogueTask }>("GET resourceTasks/PC_F_INTRNL", ({ task }) => ({
    task: { ...task, aspects: task.aspects!.filter(({ taskAspect }) => taskAspect !== "approval") },
  }));
  await openTransfers();
  expect(await screen.findByRole("switch", { name: "Grace Period" })).toBeVisible();
  expect(screen.queryByRole("switch", { name: "Approval" })).toBeNull();
});

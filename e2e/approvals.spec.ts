/*
 * Checks how requests pass from those who make them to those who decide on them. In each test,
 * somebody opens the newest matching entry under "Pending for Approvals" and decides through a
 * shared helper. The first test makes its own request and returns to the maker to read the
 * decision, while the other two work on requests that are already waiting when they begin.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { find, openNewest, pick, press, start } from "./signed-in";

/**
 * The remark goes in first, since the press on the button named by the action sends the decision.
 */
async function decide(page: Page, action: string, remarks: string) {
  await page.getByLabel("Remarks (Optional)").fill(remarks);
  await press(page, action);
}

test("a maker sees why an approver has rejected a request", async ({ page, code }) => {
  test.slow(); // three people take part
  await start(page, "maker", code);
  await find(page, "Stop Cheque");
  await pick(page, "Select Account Number", "9001");
  await page.getByLabel("Cheque Number").fill("900112");
  await page.getByLabel("Specify Reason").fill("Lost");
  await press(page, "Review");
  await press(page, "Proceed");
  await expect(page.getByText("Pending for Approval")).toBeVisible();

  await start(page, "approver", code);
  await openNewest(page, "Pending for Approvals", "Non Financial", "Accounts", "Stop/Unblock Cheque");
  // The entry was chosen by its kind, so the cheque number confirms that it is the maker's request
  // before it is rejected.
  await expect(page.getByRole("main")).toContainText("900112");
  await decide(page, "Reject", "It turned up again");
  await expect(page.getByText("You have rejected the request.")).toBeVisible();

  await start(page, "maker", code);
  const log = page.getByRole("region", { name: "Activity Log" });
  // The log is narrowed step by step, from "Non Financial" to "Accounts" to the topmost row about
  // a cheque.
  await log.getByText("Non Financial", { exact: true }).click();
  await log.getByRole("button", { name: /^Accounts/ }).click();
  await page.getByRole("row").filter({ hasText: "Stop/Unblock Cheque" }).first().getByRole("button").first().click();
  await expect(page.getByRole("main")).toContainText("It turned up again");
});

test("a large payment needs the approval of two directors, one after the other", async ({ page, code }) => {
  test.slow();
  // The order matters: the first approval leaves the payment pending, and the second completes it.
  // Both directors find the payment by its amount, 24,00,000.00, which is 2,400,000 in Indian
  // digit grouping.
  for (const [director, status, words] of [
    ["approver", "Pending Approval", "You have successfully approved the request. It is pending for further approval."],
    ["director", "Completed", "You have successfully approved the transaction"],
  ] as const) {
    await start(page, director, code);
    await openNewest(page, "Pending for Approvals", "Financial", "Payments", "24,00,000.00");
    await decide(page, "Approve", "Fine");
    await expect(page.getByText(words)).toBeVisible();
    await expect(page.getByRole("main")).toContainText(status);
  }
});

test("a change by one of the bank's staff is approved by another", async ({ page, code }) => {
  await start(page, "adminapprover", code);
  await openNewest(page, "Pending for Approvals", "Non Financial", "Administrative Maintenance", "User Group");
  await expect(page.getByRole("main")).toContainText("NIGHT SHIFT");
  await decide(page, "Approve", "");
  await expect(page.getByText("Approved Successfully.")).toBeVisible();
});

import { screen, within } from "@testing-library/react";
import { expect, test } from "vitest";
import { choose, open, press } from "@/test/open";

/** What stands behind a label. */
const beside = (window: HTMLElement, label: string) => within(window).getByText(label).nextElementSibling?.textContent;

test("who pays reads what may be paid now, and by which limits, at each touch point", async () => {
  await open("payments-money-transfer", { params: { transferDataPayee: undefined } });
  await press("View Limits");
  const window = await screen.findByRole("dialog", { name: "My Limits" });

  await within(window).findByText("Daily Transfer Limit");
  expect(beside(window, "Max Amount")).toContain("10,00,000.00");
  expect(beside(window, "Max Amount :")).toContain("10,00,000.00");
  expect(within(window).getByText("Monthly Transfer Limit")).toBeVisible();

  await choose("Select channel to view its limits", "Mobile Application");
  expect(await within(window).findAllByText(/2,00,000.00/)).not.toHaveLength(0);
  expect(within(window).queryByText("Monthly Transfer Limit")).toBeNull();

  await choose("Select channel to view its limits", "Partner Application");
  expect(await within(window).findAllByText("No Limits Found")).toHaveLength(1); // those of all touch points hold here, too
});

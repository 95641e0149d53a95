/*
 * Checks what screens and menus offer, by user and by device. `offered` opens a screen as a given
 * user and collects the labels, which the tests compare between a maker and a viewer, or between a
 * large and a small device.
 */
import { cleanup, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { device } from "@/base-models/device";
import { pendingCalls } from "@/base-models/service-base";
import { filterMenu } from "@/framework/elements/core/menu/filter-menu";
import { open } from "@/test/open";

/** Returns the labels of a screen's buttons, and of the actions in the menu of its first row. */
async function offered(as: string, name: string, params = {}): Promise<string[]> {
  await open(name, { as, params });
  // Labels read before the calls have ended could lack buttons that depend on the answers.
  await waitFor(() => expect(pendingCalls.get()).toBe(0));
  const [more] = screen.queryAllByRole("button", { name: /^Actions for/ });
  if (more) await userEvent.click(more);
  return [...screen.queryAllByRole("button"), ...screen.queryAllByRole("menuitem")].map(
    (one) => one.getAttribute("aria-label") ?? one.textContent ?? "",
  );
}

test.each([
  ["debtor-group-list", ["Add New Debtors"]],
  ["debit-card-list", ["Apply for New Debit Card"]],
  ["manage-bill-payments", ["Add Biller", "Manage Biller", "Delete Biller"]],
  ["trade-finance-application-tracker", ["Delete"]],
])("on %s, a user who may only view sees no buttons that open a form or change anything", async (name, ways) => {
  // The maker's run proves that these labels exist. Without it, a renamed button would let the
  // viewer's check pass unnoticed.
  expect(await offered("maker", name)).toEqual(expect.arrayContaining(ways));
  // Removes the maker's screen, whose buttons the next queries would otherwise find too.
  cleanup();
  expect((await offered("viewer", name)).filter((way) => ways.includes(way))).toEqual([]);
});

test("phones show no links to upload a file of payments", async () => {
  expect(await offered("maker", "quick-links")).toContain("File Upload");
  cleanup();
  // `small` is replaced as a getter, so the screen has to be opened again to be drawn for a phone.
  vi.spyOn(device, "small", "get").mockReturnValue(true);
  expect(await offered("maker", "quick-links")).not.toContain("File Upload");
  const menu = [{ name: "file-upload" }, { name: "file-view" }];
  expect(filterMenu(menu, { fatcaCheckRequired: false, userData: {}, viewsOnly: false })).toEqual([{ name: "file-view" }]);
});

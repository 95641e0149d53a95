/*
 * Compares what a maker and a viewer are offered on the same screens. Each case opens its screen
 * twice, once per user, and `offered` turns the buttons and the first row's menu into a list of
 * labels.
 */
import { cleanup, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { pendingCalls } from "@/base-models/service-base";
import { open } from "@/test/open";

/** What users may do on a screen: its buttons, with those behind the menu of its first row. */
async function offered(as: string, name: string, params = {}): Promise<string[]> {
  await open(name, { as, params });
  await waitFor(() => expect(pendingCalls.get()).toBe(0));
  // A screen without such a menu gives undefined here, and then only its buttons count.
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
])("%s offers who may only view nothing that leads to a form or changes anything", async (name, ways) => {
  expect(await offered("maker", name)).toEqual(expect.arrayContaining(ways));
  cleanup();
  // Only the listed labels are forbidden. Other buttons may remain for the viewer.
  expect((await offered("viewer", name)).filter((way) => ways.includes(way))).toEqual([]);
});

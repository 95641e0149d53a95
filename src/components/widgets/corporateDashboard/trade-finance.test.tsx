/*
 * Tests the trade finance widgets through what users see: each test opens a screen in a role, acts
 * on it by its visible texts and checks what appears or which screen is entered.
 */
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { tell } from "@/test/bank";
import { choose, open, press } from "@/test/open";

test("trade instruments that expire soon are counted, with totals in the local currency", async () => {
  await open("trade-instruments", { as: "viewer" });
  const kinds = await screen.findByRole("navigation", { name: "Trade Instruments" });
  const counts = () =>
    within(kinds)
      .getAllByRole("button")
      .map(({ textContent }) => textContent);
  // A tile's label, total and count run together without spaces, so the last digit is the count:
  // "₹ 24,00,000.00" and then 1.
  expect(counts()).toEqual([
    "Import LCTotal Amount ₹ 24,00,000.001",
    "Export LCTotal Amount ₹ 0.000",
    "Outward GuaranteeTotal Amount ₹ 16,82,000.001", // 20,000 dollars
  ]);
  expect(screen.getByText("1003ILC00042")).toBeVisible();
  await userEvent.click(within(kinds).getByRole("button", { name: /Outward/ }));
  expect(screen.getByText("1003OGB00072")).toBeVisible();
  expect(screen.getByText("$ 20,000.00")).toBeVisible();

  // The guarantees are open at this point, but a new duration goes back to the import tile, so the
  // import instrument is visible again.
  await choose("Select the expiry duration", "Expiry in 30 days");
  expect(await screen.findByText("1003ILC00042")).toBeVisible();
  // At the 84.1 rupees per dollar that the guarantee above implies, 90,000 dollars are 75,69,000;
  // with 15,00,000 that makes 90,69,000, followed by the count 2.
  expect(await screen.findByRole("button", { name: /Export LC/ })).toHaveTextContent("₹ 90,69,000.002"); // 90,000 dollars and 15 lakh
});

test("if the bank returns no trade instruments, the counts are zero", async () => {
  // Has to be in place before the screen opens, since opening it reads the summary.
  tell("GET tradefinance/summary", () => ({}));
  await open("trade-instruments", { as: "viewer" });
  // Without a total the tile has no amount line, so the count follows the label directly.
  expect(await screen.findByRole("button", { name: /Export LC/ })).toHaveTextContent("Export LC0");
  expect(screen.getByText("No data to display")).toBeVisible();
});

test("the links lead makers to new transactions, and others to existing ones", async () => {
  const maker = await open("trade-finance-links", { as: "maker", params: { type: "maker" } });
  await press("Letter Of Credit");
  await waitFor(() => expect(maker.entry).toMatchObject({ name: "lc-nav-bar" }));
  // Removes the first screen, or its link with the same label could still be found.
  cleanup();
  const viewer = await open("trade-finance-links", { as: "viewer", params: { type: "viewer" } });
  await press("Letter Of Credit");
  await waitFor(() => expect(viewer.entry).toMatchObject({ name: "import-lc" }));
});

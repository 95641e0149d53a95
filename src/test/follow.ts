/*
 * Replaces whatever page a test has rendered with the tracker, and hands back its dashboard only
 * once the chosen product's heading has appeared.
 */
import { cleanup, screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { open } from "./open";

/** Opens the latest application for a product with this status from the application tracker. */
export async function follow(product: string, status: string, as = "retail") {
  cleanup();
  const dashboard = await open("application-tracking-base", { as });
  const list = within(await screen.findByRole("table", { name: "Submitted Applications" }));
  // Takes the topmost row containing both texts, so this is the latest application only while the
  // table lists newest first.
  const row = list.getAllByRole("row").find(({ textContent }) => textContent!.includes(product) && textContent!.includes(status))!;
  await userEvent.click(within(row).getByRole("button", { name: product }));
  await screen.findByRole("heading", { name: product });
  return dashboard;
}

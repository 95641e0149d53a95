/*
 * Accepts the offer of a submitted loan in the gamma market and checks that the application then
 * counts as completed.
 */
import { screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { back, beside, open, press } from "@/test/open";

Object.assign(document.documentElement.dataset, { market: "gamma" });
// The market is set in the environment as well as in the document.
vi.stubEnv("MARKET", "gamma");

test("a loan is paid out once its offer is accepted, without further actions", async () => {
  await open("application-tracking-base");
  const list = within(await screen.findByRole("table", { name: "Submitted Applications" }));
  await userEvent.click(list.getByRole("button", { name: "New Car Loan" }));
  await screen.findByText("Action Required");
  await press(/Offer Letter Acceptance/);
  for (const box of await screen.findAllByRole("checkbox")) await userEvent.click(box);
  await press("Accept");
  expect(await screen.findByText("You have accepted the offer")).toBeVisible();
  await back();
  // Polls, as the status may change only some time after the return to the application.
  await waitFor(async () => expect(await beside("Status")).toContain("Submission Completed"));
  expect(screen.queryByText("Action Required")).toBeNull();
});

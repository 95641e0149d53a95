/*
 * Walks through one change to Email and, after the cooling period, its deletion, then checks which
 * requests were accepted.
 */
import { cleanup, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { bank } from "@/test/bank";
import { giveCode, open, pick, press } from "@/test/open";

test("the delivery mode of one-time passwords can be changed, and reset to the bank's default", async () => {
  const dashboard = await open("otprequestmode");
  await pick("SMS");
  expect(screen.queryByRole("button", { name: "Delete" })).toBeNull(); // the bank's default mode is already in use
  await press("Submit");
  expect(await screen.findByText(/same as Current Mode/)).toBeVisible();
  await pick("Email");
  await press("Submit");
  await press("Confirm");
  await giveCode();
  await waitFor(() => expect(dashboard.headerName).toBe("OTP delivery Mode-Confirm"));
  // Exactly one match shows that the message isn't repeated in a notification beside the
  // confirmation.
  expect(await screen.findAllByText("Your OTP delivery mode changes in 24 hours.")).toHaveLength(1);

  await dashboard.loadComponent("otprequestmode");
  expect(await screen.findByText(/^Email, from ./)).toBeVisible();

  // 25 hours, or 90,000,000 ms, is just past the 24-hour cooling period. Only Date is faked, so
  // the timers behind the waiting queries still run.
  const tomorrow = Date.now() + 25 * 3_600_000;
  vi.useFakeTimers({ toFake: ["Date"], now: tomorrow });
  cleanup();
  await open("otprequestmode");
  await press("Delete");
  expect(await screen.findByRole("dialog", { name: "Warning" })).toBeVisible();
  // Escape must leave the page as it was, since Delete is pressed again right after.
  await userEvent.keyboard("{Escape}");
  await press("Delete");
  await press("Yes");
  await press("Confirm");
  await giveCode();
  await screen.findByText("Your OTP delivery mode changes in 24 hours.");
  // Failed calls are left out, so an attempt that is refused and then repeated counts once.
  const made = bank.calls.filter(({ address, status }) => address.endsWith("getotpmodedetails") && status < 300);
  expect(made.map(({ body }) => body)).toEqual([
    { mode: "EMAIL", action: "UPDATE" },
    { mode: "EMAIL", action: "DELETE" },
  ]);
});

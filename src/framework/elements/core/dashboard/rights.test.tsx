/*
 * Runs whole journeys through the dashboard while the bank's list of what the user may open is
 * incomplete. Each test calls offer before open, so that the shortened list is in place when the
 * user's data is read. The tests cover paying, approving, and the duties that come before
 * everything else.
 */
import { act, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { menuEntriesOf, menuOf } from "@/framework/elements/core/menu/menu-item";
import { tell } from "@/test/bank";
import { choose, enter, open, press, rowOf } from "@/test/open";

/**
 * The list is optional: offer passes an answer without it on unchanged, and filters it otherwise.
 */
interface Me {
  segment?: "RETAIL" | "CORP";
  authorizedUIComponents?: string[];
  userProfile: object;
}

/** Shortens the bank's list of what the user may open. `more` replaces parts of the user's profile. */
const offer = (isOffered: (name: string, segment: "RETAIL" | "CORP") => boolean, more: object = {}) =>
  tell("GET me", (me: Me) =>
    me.authorizedUIComponents
      ? {
          ...me,
          userProfile: { ...me.userProfile, ...more },
          authorizedUIComponents: me.authorizedUIComponents.filter((name) => isOffered(name, me.segment!)),
        }
      : me,
  );

/** For a bank whose list contains only menu entries, but nothing that these open or contain. */
const isEntry = (name: string, segment: "RETAIL" | "CORP") =>
  menuEntriesOf(menuOf(segment)).some(({ item }) => (item.component ?? item.name) === name);

// isEntry leaves no widgets in the list, nor screens behind the entries, unless the menu names
// them too. The payment has to get through to its confirmation nevertheless.
test("a customer can pay if the bank's list contains only menu entries", async () => {
  offer(isEntry);
  await open("payments-money-transfer");
  expect(await screen.findByRole("button", { name: "Add New Beneficiary" })).toBeVisible();
  await choose("Transfer To", /^Ravi Menon.*Internal/);
  await enter("Amount", "50");
  await press("Review");
  await press("Proceed");
  await screen.findByText("Transaction Completed Successfully.");
  expect(screen.queryByText("Access Denied")).toBeNull();
});

// The second case removes every name that contains "payment" in lower case, for example
// "payments-money-transfer", and keeps the rest of the list.
test.each([
  ["only the menu's entries", isEntry],
  ["no form for payments", (name: string) => !/payment/.test(name)],
])("an approver can decide on a transfer if the bank's list contains %s", async (_, isOffered) => {
  offer(isOffered);
  history.replaceState(null, "", "/home.html");
  await open("", { as: "approver" });
  await userEvent.click(await screen.findByText("Payments (3)"));
  const row = await rowOf("₹ 24,00,000.00");
  await userEvent.click(within(row).getByRole("button"));
  await press("Approve");
  await screen.findByText(/successfully approved the request/);
});

// The third value is the component for the user's duty. For the saver, -1 day means that the
// password has expired, whereas the newcomer's profile stays as it is.
test.each([
  ["newcomer", {}, "configuration-base"],
  ["saver", { pwdExpiryWarningDays: -1 }, "force-change-password"],
])("%s has to do what is required first, whatever the bank offers and wherever they go", async (as, more, duty) => {
  // Everything stays in the list except the duty itself, which must appear all the same.
  offer((name) => name !== duty, more);
  history.replaceState(null, "", "/home.html?module=trends");
  const dashboard = await open("", { as });
  expect(await screen.findByRole("button", { name: "Submit" })).toBeVisible();
  // Tries to leave for the user's home while the duty is open. The module must remain "trends".
  act(() => dashboard.switchModule(dashboard.currentRole));
  expect(dashboard.application, "the module that the user wanted to open").toBe("trends");
  history.replaceState(null, "", "/home.html?module=home");
  // replaceState fires no popstate event, so the test dispatches one to make the dashboard read
  // the new address.
  window.dispatchEvent(new PopStateEvent("popstate")); // Back, after a reload
  await waitFor(() => expect(dashboard.application).toBe("home"));
  expect(await screen.findByRole("button", { name: "Submit" })).toBeVisible();
});

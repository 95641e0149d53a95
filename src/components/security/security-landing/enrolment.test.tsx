/*
 * Follows the setup of a phone login from the password to the stored secret, and checks the
 * transaction passcode and the rule for weak codes. Some tests work through the screens, while the
 * one for PIN and pattern calls enrollUser directly with a stubbed dashboard. The phone's
 * preferences live in localStorage, which is therefore emptied before each test.
 */
import { users } from "@sandbox/data/users";
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { beforeEach, expect, test, vi } from "vitest";
import { PinPattern, Preferences } from "@/base-models/plugins/shell";
import type { DashboardContext } from "@/framework/dashboard-context";
import { bank } from "@/test/bank";
import { giveCode, open, press } from "@/test/open";
import { setPattern } from "../set-pattern/view-model";
import { isWeak } from "../set-pin/passcode";
import { setPin } from "../set-pin/view-model";

beforeEach(() => localStorage.clear());

// The first column completes the test's name; the second sets how the bank refuses.
test.each([
  ["", () => {}],
  [", even if the bank refuses with status 200", () => bank.refuseInside()],
])("a phone is registered at the bank only after its user has entered the right password and agreed%s", async (_, manners) => {
  manners();
  await open("security-landing", { params: { type: "touchID" } });
  const password = await screen.findByLabelText("Enter Password");
  await userEvent.type(password, "wrong");
  await press("Proceed");
  expect(await screen.findByText("Invalid Password")).toBeVisible();
  await userEvent.type(password, "Sandbox@1");
  await press("Proceed");
  await screen.findByText("Allow Application to store your device ID?");
  // The password is already accepted here, yet nothing may be registered until the user allows it.
  expect(bank.sent("POST mobileClient")).toEqual([]);
  await press("Allow");
  expect(await screen.findByText("Fingerprint Authentication Error:")).toBeVisible(); // a browser has no fingerprint reader
  expect(bank.sent("POST mobileClient")).toHaveLength(1);
});

// The columns are the name, the view model, the secret, the value stored on the phone and the
// screen that follows.
test.each([
  ["pin", setPin, "13579", "pin", "set-transaction-passcode"],
  ["pattern", setPattern, "14789", "pattern-visible", "login-method-ready"],
] as const)(
  "a confirmed %s unlocks the phone, and a pattern that was hidden stays hidden",
  async (_, viewModel, secret, preference, next) => {
    const loadComponent = vi.fn(async () => {});
    // The stub holds just what enrollment uses: the user's name as the owner, and loadComponent
    // for the next screen.
    const dashboard = { loadComponent, userData: { userProfile: { userName: "retail" } } } as unknown as DashboardContext;
    const vm = viewModel({ name: "", params: { JWTToken: "token" }, rootModel: {}, dashboard });
    await vm.enrollUser("token", secret);
    expect(await PinPattern.unlock({ secret })).toEqual({ token: "token" });
    expect((await Preferences.get({ key: "alternate_preference" })).value).toBe(preference);
    expect(loadComponent).toHaveBeenCalledWith(next, expect.anything(), {});
    if (preference !== "pattern-visible") return;
    // Now the user has hidden the pattern. As the stored value starts with "pattern-", enrolling a
    // new pattern leaves it alone instead of resetting it to "pattern-visible".
    await Preferences.set({ key: "alternate_preference", value: "pattern-invisible" });
    await vm.enrollUser("token", "3698");
    expect((await Preferences.get({ key: "alternate_preference" })).value).toBe("pattern-invisible");
  },
);

test("a transaction passcode that was entered twice is saved at the bank", async () => {
  await open("set-transaction-passcode");
  for (const name of ["Set Transaction Passcode", "Confirm Transaction Passcode"]) {
    await userEvent.click(await screen.findByRole("textbox", { name }));
    // The keys go to whichever field has the focus, which is why each field is clicked first.
    await userEvent.keyboard("2468135");
  }
  await press("Proceed");
  await giveCode();
  await waitFor(() => expect(users[0]!.passcode).toBe("2468135"));
});

test("a passcode is weak if its digits are all the same or count up or down", () => {
  expect(["11111", "12345", "54321", "1234567"].every(isWeak)).toBe(true);
  // Near misses: 11112 breaks the repetition at its end, 13579 rises in steps of two, and 12344
  // stops counting at the last digit.
  expect(["11112", "13579", "12344"].some(isWeak)).toBe(false);
});

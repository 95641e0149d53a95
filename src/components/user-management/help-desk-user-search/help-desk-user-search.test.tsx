/*
 * Follows an employee of the help desk into a customer's screens and back, against the simulated
 * bank. Entering and leaving both reload the page in a browser; here `location.assign` is replaced
 * by a mock, and the tests call `load` themselves to play the part of the new page. The cases
 * cover the view without changes, the ways in which it ends, an expired session and unsent
 * entries.
 */
import { MantineProvider } from "@mantine/core";
import { act, cleanup, render, screen, waitFor } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { FailedCall } from "@/base-models/request";
import { baseService, sessionExpired } from "@/base-models/service-base";
import { chooseEntity } from "@/framework/elements/core/dashboard/chosen-entity";
import { createDashboard } from "@/framework/elements/core/dashboard/dashboard";
import { Shell } from "@/framework/elements/core/shell/shell";
import { takeReason } from "@/framework/session/sign-in-again";
import { lookAs } from "@/framework/session/view-as-customer";
import { mainModel } from "@/framework/view-model/main-model";
import { bank, signIn, tell } from "@/test/bank";
import { calm } from "@/test/fill-in";
import { choose, enter, open, press } from "@/test/open";

/** Loads the page again, as the browser would. */
async function load() {
  // Unmounts the old page and resets the shared state by hand, because modules outlive a simulated
  // reload while a real one would start them afresh.
  cleanup();
  sessionExpired.set(false);
  mainModel.init();
  const dashboard = createDashboard(mainModel);
  await act(() => dashboard.begin());
  render(
    <MantineProvider env="test">
      <Shell dashboard={dashboard} />
    </MantineProvider>,
  );
  return dashboard;
}

test("the help desk can view a customer's screens without changing anything, and return to its own", async () => {
  // The mock keeps the test environment from navigating and counts the reloads: one on entering
  // the customer's screens, a second on leaving them.
  const left = vi.spyOn(location, "assign").mockImplementation(() => {});
  await open("help-desk-user-search", { as: "adminmaker" });
  await choose("User Type", "Retail");
  await press("Search");
  expect(await screen.findByText("Please enter either user name or party id.")).toBeVisible();
  expect(screen.getByRole("textbox", { name: "User Name" }), "the party ID would be enough").not.toBeRequired();
  await enter("User Name", "nobody");
  await press("Search");
  expect(await screen.findByText("No such record found.")).toBeVisible();
  await enter("User Name", "retail");
  await press("Search");
  await press("See the User's Screens");
  await waitFor(() => expect(left).toHaveBeenCalledTimes(1));

  // From here on the dashboard belongs to the customer, so `userProfile` names "retail" although
  // "adminmaker" signed in.
  const dashboard = await load();
  expect(dashboard.userData.userProfile!.userName).toBe("retail");
  expect(await screen.findByText("You are logged on behalf of Asha Verma (retail)")).toBeVisible();
  await act(() => dashboard.loadNamed("message-base"));
  await press(/^Re :Card/);
  await screen.findByText(/We have allowed your card abroad/);
  // `queryByText` looks just once, so the page has to settle first; otherwise a late notice would
  // go unseen and the check would pass wrongly.
  await calm();
  expect(screen.queryByText("You have view access only."), "opening a message doesn't try to mark it as read").toBeNull();
  for (const name of ["pmjjy-mainpage", "view-redeem-deposits"]) {
    await act(() => dashboard.loadNamed(name));
    expect(await screen.findByText(/^Only the customer can open this partner's page/), "staff would act as her there").toBeVisible();
  }
  expect(screen.queryByText("You have view access only.")).toBeNull();
  await act(() => dashboard.loadNamed("cheggout-integration"));
  await waitFor(() => expect(screen.getByTitle(/^Only the customer/)).toBeDisabled());
  // Sends a change directly through the service, which shows that the refusal doesn't depend on a
  // disabled button.
  const change = baseService.add({ url: "cz/v1/transactionPassword", body: { tpin: "7654321" } });
  await expect(change).rejects.toBeInstanceOf(FailedCall);
  dashboard.askBeforeLoss(() => true);
  await press("Back to My Own Screens");
  await waitFor(() => expect(left).toHaveBeenCalledTimes(2));
  // `dispatchEvent` returns false if a listener cancels the event. True therefore means that
  // leaving isn't held up, despite the callback registered with `askBeforeLoss` above.
  expect(window.dispatchEvent(new Event("beforeunload", { cancelable: true })), "the browser doesn't ask").toBe(true);
  expect(bank.sent("PUT helpDeskSession")).toHaveLength(1);
  expect((await load()).userData.userProfile!.userName).toBe("adminmaker");
});

// Each case pairs the words that complete the test's title with the action that ends the
// customer's view.
test.each<[string, () => unknown]>([
  ["they are closed in another window", () => dispatchEvent(new StorageEvent("storage", { key: "look-ended", newValue: "1" }))],
  [
    "the bank refuses a request from them",
    async () => {
      // Opens a view of another customer, "saver", at the bank, so the next request from the
      // screens of "retail" is refused. Its failure is swallowed because the test judges the page
      // instead.
      await baseService.add({ url: "helpDeskSession", headers: { "X-Helpdesk-Key": "" }, body: { userName: "saver" } });
      await baseService.fetch({ url: "mailbox/mails" }).catch(() => {});
    },
  ],
  [
    "the bank returns the employee's own user",
    () => {
      // Makes the bank name the employee although a customer's view is expected, then reloads so
      // that the page meets this answer.
      tell("GET me", () => ({ userProfile: { userName: "adminmaker", firstName: "Manoj", lastName: "Kulkarni" } }));
      return load();
    },
  ],
])("a customer's screens are closed once %s, and the employee returns to their own unit", async (_, end) => {
  vi.spyOn(location, "assign").mockImplementation(() => {});
  signIn("adminmaker");
  // Chosen before the customer's view starts, so that the last check can tell whether the employee
  // gets this unit back.
  chooseEntity("QUMA_SG");
  await lookAs("retail", "adminmaker");
  await load();
  expect(await screen.findByText("You are logged on behalf of Asha Verma (retail)")).toBeVisible();
  await act(async () => void (await end()));
  expect(await screen.findByText("You've Left This User's Screens")).toBeVisible();
  expect(screen.queryByText(/on behalf of/)).toBeNull();
  await press("Back to My Own Screens");
  // Passes the bank's own answer through again. Without this, the case that replaced it would
  // still return "adminmaker" from the fake, and the next check would prove nothing.
  tell("GET me", (me) => me);
  expect((await load()).userData.userProfile!.userName).toBe("adminmaker");
  // Several requests for "GET me" have been made by now, and `findLast` picks the one from the
  // final reload.
  expect(bank.calls.findLast(({ address }) => address === "GET me")!.headers?.get("X-Target-Unit")).toBe("QUMA_SG");
});

test("if the employee's own session has expired, both the customer's screens and the login form say so", async () => {
  vi.spyOn(location, "assign").mockImplementation(() => {});
  signIn("adminmaker");
  await lookAs("retail", "adminmaker");
  await load();
  bank.expire();
  await act(() => baseService.fetch({ url: "mailbox/mails" }).catch(() => {}));
  expect(await screen.findByText("Session Expired")).toBeVisible();
  await press("Login");
  // Loading may fail now that the session has expired. That is ignored, since what counts is the
  // reason left for the login form.
  await load().catch(() => {});
  expect(takeReason()).toBe("Your session has expired.");
});

test("employees with unsent entries are asked before a customer's screens replace them", async () => {
  vi.spyOn(location, "assign").mockImplementation(() => {});
  // Leaves an entry unsent on one screen before moving to the search, so that `hasUnsent` has
  // something to find.
  const dashboard = await open("transaction-group-create", { as: "adminmaker" });
  await enter("Group Code", "NIGHT");
  await act(() => dashboard.loadNamed("help-desk-user-search"));
  await choose("User Type", "Retail");
  await enter("User Name", "retail");
  await press("Search");
  await press("See the User's Screens");
  await press("No");
  // After No, the bank must not have been asked to open a view; after Yes, exactly one request is
  // expected.
  expect(bank.sent("POST helpDeskSession")).toEqual([]);
  await press("See the User's Screens");
  await press("Yes");
  await waitFor(() => expect(bank.sent("POST helpDeskSession")).toEqual([{ userName: "retail" }]));
});

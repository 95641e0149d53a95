/*
 * Checks the first login by what the user sees and by what is posted to me/loginFlow. Most tests
 * change the shared loginSteps array in place and then open the dashboard as "newcomer"; the order
 * matters, as the steps are read on opening. The last test needs no screen: it drives the view
 * model of the terms step directly, with fake timers.
 */
import { loginSteps } from "@sandbox/sign-in/data/login-steps";
import { cleanup, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, it, vi } from "vitest";
import type { ComponentParams } from "@/framework/screen";
import { nls } from "@/resources/nls/user-login-configuration";
import { bank, tell } from "@/test/bank";
import { choose, enter, giveCode, open, press } from "@/test/open";
import { termsAndConditions } from "../terms-and-conditions/view-model";
import type { LoginFlow } from "./view-model";

it("leads a new user through the steps that this app has, and then to the dashboard", async () => {
  // Keeps the page from being left, and records the address that finish leads to.
  const left = vi.spyOn(location, "assign").mockImplementation(() => {});
  // Calling splice(0) empties the shared array and returns its former entries, from which the
  // terms step is taken.
  const [terms] = loginSteps.splice(0).filter(({ loginConfigId }) => loginConfigId === "ACCEPT_TERMS_CONDS");
  // No screen is registered for the first ID, so skipUnknownSteps must report it as done, although
  // it is mandatory, and go on to the terms.
  loginSteps.push({ loginConfigId: "CHOOSE_A_TREE", mandatory: true }, terms!);
  const { menuNavigationAvailable } = await open("", { as: "newcomer" });
  expect(menuNavigationAvailable).toBe(false);

  await press("Accept");
  await screen.findByText("Please accept the terms and conditions");
  // The only post is the one for the skipped step, so accepting without the tick must not have
  // completed the terms.
  expect(bank.sent("POST me/loginFlow")).toEqual([{ loginConfigId: "CHOOSE_A_TREE" }]);

  // If the bank refuses, loadNextComponent stops at completeStep, before it changes the list or
  // the count. The step therefore stays on screen and Accept can be pressed again.
  bank.fail("POST me/loginFlow", 500, "Not now.");
  await userEvent.click(screen.getByLabelText("I agree to the terms and conditions."));
  await press("Accept");
  await screen.findByText("Not now.");
  await press("Accept");
  await press("Go To Dashboard");
  await waitFor(() => expect(left).toHaveBeenCalledWith("/home.html?module=home"));
  expect(bank.sent("POST me/loginFlow").at(-1)).toEqual({ loginConfigId: "ACCEPT_TERMS_CONDS" });
});

it("opens the page that the user had asked for when signing in", async () => {
  const left = vi.spyOn(location, "assign").mockImplementation(() => {});
  const wanted = "homeModule=login&homeComponent=login-options";
  history.replaceState(null, "", `/home.html?${wanted}`);
  // Without steps, the closing section with its button appears straight away.
  loginSteps.splice(0);
  await open("", { as: "newcomer" });
  await press("Go To Dashboard");
  expect(left).toHaveBeenCalledWith(`/home.html?${wanted}`);
  // Restores the address, as the tests in this file share one location and history.
  history.replaceState(null, "", "/home.html");
});

it("still shows the progress after a reload", async () => {
  sessionStorage.clear(); // removes the progress of previous users
  const steps = ["SETUP_SECURITY_QUESTIONS", "ACCEPT_TERMS_CONDS"].map((loginConfigId) => ({ loginConfigId, mandatory: false }));
  loginSteps.splice(0, loginSteps.length, ...steps);
  await open("", { as: "newcomer" });
  await press("Skip");
  await screen.findByRole("button", { name: "Accept" });
  // Unmounting and opening again acts as a reload, since sessionStorage survives with the count of
  // steps done.
  cleanup();
  await open("", { as: "newcomer" });
  // One step is done and one is still listed, so the progress is 1 of 2, or 50 percent.
  await waitFor(() => expect(screen.getByRole("progressbar")).toHaveAttribute("aria-valuenow", "50"));
});

it("shows the step's heading again when the user comes back to it", async () => {
  loginSteps.splice(0, loginSteps.length, { loginConfigId: "SETUP_SECURITY_QUESTIONS", mandatory: false });
  const dashboard = await open("", { as: "newcomer" });
  await press("Set Now");
  await screen.findByRole("combobox", { name: "Question 1" });
  // Goes back from the questions to the step's first screen while the step itself is still open.
  dashboard.hideDetails();
  await screen.findByRole("button", { name: "Set Now" });
  expect(dashboard.headerName).toBe("Security Questions Option");

  await press("Set Now");
  await choose("Question 1", "first pet");
  await enter("Answer 1", "Rex");
  await choose("Question 2", "city");
  await enter("Answer 2", "Nagpur");
  await press("Review");
  await press("Proceed");
  await giveCode();
  await screen.findByText("Confirmation");
  expect(screen.queryByRole("button", { name: "More Security Setting" }), "hidden, as it would lead away from the next step").toBeNull();
});

// Each row holds the end of the test's title, the call to answer differently, and the answer.
it.each<[string, string, () => object]>([
  ["they have been answered", "GET me/securityQuestion", () => [{ questionId: "1" }]],
  ["they have been answered, in a response with other names", "GET me/securityQuestion", () => ({ anyName: [{ questionId: "1" }] })],
  ["the bank has none", "GET securityQuestion", () => ({})],
])("skips a new user's security questions if %s", async (_, address, answer) => {
  // As the step is mandatory and nothing is pressed, the dashboard button can only appear if the
  // step was passed over automatically.
  loginSteps.splice(0, loginSteps.length, { loginConfigId: "SETUP_SECURITY_QUESTIONS", mandatory: true });
  tell(address, answer);
  await open("", { as: "newcomer" });
  expect(await screen.findByRole("button", { name: "Go To Dashboard" })).toBeVisible();
});

it("opens the terms two seconds after their step has appeared, unless the user has left it", () => {
  vi.useFakeTimers();
  const step = termsAndConditions(nls)({ dashboard: {} } as ComponentParams<object, LoginFlow>);
  step.opened();
  step.closed();
  // This goes well past the two seconds, so a timer that survived closed would have opened the
  // terms by now.
  vi.advanceTimersByTime(3000);
  expect(step.tncTab).toBe(false);
  // Opening again must start a full new wait: still nothing after 1999 ms, and the terms at 2000
  // ms.
  step.opened();
  vi.advanceTimersByTime(1999);
  expect(step.tncTab).toBe(false);
  vi.advanceTimersByTime(1);
  expect(step.tncTab).toBe(true);
});

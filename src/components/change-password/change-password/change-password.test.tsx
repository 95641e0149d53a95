/*
 * Runs the change-password screen in the test app against the simulated bank, both as an ordinary
 * screen and as a step of the first login. Each test opens the screen as a sandbox user, fills in
 * the form through `change`, and then checks the page, the requests the bank received and the
 * stored password. `bank.fail` and `loseAnswer` set up a failure before the action that runs into
 * it.
 */
import { users } from "@sandbox/data/users";
import { loginSteps } from "@sandbox/sign-in/data/login-steps";
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { beforeEach, expect, it } from "vitest";
import { bank, loseAnswer } from "@/test/bank";
import { open, press } from "@/test/open";

/**
 * The lookup retries until the label appears, so it also works just after a screen has opened or
 * changed.
 */
const box = (label: string) => screen.findByLabelText(label);

/**
 * Typing adds to what a field already holds, so the three fields have to be empty before this is
 * called.
 */
async function change(current: string, next: string) {
  await userEvent.type(await box("Current Password"), current);
  await userEvent.type(await box("New Password"), next);
  await userEvent.type(await box("Re-enter Password"), next);
  await press("Submit");
}

/**
 * Looks the user up anew on each call, so it returns the password as it is after the change.
 */
const passwordOf = (name: string) => users.find(({ userName }) => userName === name)!.password;

it("changes a signed-in user's password, and clears the fields after a refusal", async () => {
  await open("change-password", { as: "retail" });
  await change("Sandbox@1", "Sandbox@1");
  expect(await box("New Password")).toHaveAccessibleDescription("Please enter a different Password");
  expect(bank.sent("PUT me/credentials")).toHaveLength(0);

  // A new password equal to the current one stops the form before anything is sent, so nothing has
  // emptied the fields yet.
  await userEvent.clear(await box("Current Password"));
  await userEvent.clear(await box("New Password"));
  for (const [typed, state] of [
    ["Asha#Harb0ur", "broken"],
    ["Harb#12-04-1986", "broken"],
    ["Harb0ur#view", "met"],
  ]) {
    // Checks the hint while typing, without submitting: the first two entries break the rule and
    // the third meets it.
    await userEvent.type(await box("New Password"), typed!);
    const rule = screen.getByText(/Not contain your personal details/).closest("li");
    await waitFor(() => expect(rule).toHaveAttribute("data-state", state));
    await userEvent.clear(await box("New Password"));
  }
  for (const personal of ["Asha#Harb0ur", "Harb#12-04-1986"]) {
    // The bank refuses these, and the view model then clears all three fields. They must also be
    // valid again, without complaints about being empty.
    await change("Sandbox@1", personal);
    await screen.findByText("The new password contains your personal details.");
    for (const label of ["Current Password", "New Password", "Re-enter Password"]) {
      await waitFor(async () => expect(await box(label)).toHaveValue(""));
      expect(await box(label)).toBeValid();
    }
  }

  // Without the key the encryption fails before the request is made, which is the one failure that
  // keeps the entries.
  bank.fail("GET publicKey", 500, "Not now.");
  await change("Sandbox@1", "Harb0ur#view");
  await screen.findByText("Not now.");
  await press("Submit"); // the password wasn't sent, so the entries are still there
  await screen.findByText("Your password has been changed");
  expect(passwordOf("retail")).toBe("Harb0ur#view");
  // Covers the refused attempts too, since "Asha#Harb0ur" contains the same text.
  expect(JSON.stringify(bank.sent("PUT me/credentials"))).not.toContain("Harb0ur");
});

it("asks before it sends the same change again after a lost response", async () => {
  await open("change-password", { as: "retail" });
  // The bank carries out the change, but its answer never arrives.
  loseAnswer("PUT me/credentials");
  await change("Sandbox@1", "Harb0ur#view");
  expect(await screen.findByText(/password may already have been changed/)).toBeVisible();
  await change("Sandbox@1", "Harb0ur#view");
  await screen.findByRole("dialog", { name: "Send Again?" });
  await press("No");
  expect(bank.sent("PUT me/credentials")).toHaveLength(1);
  expect(passwordOf("retail")).toBe("Harb0ur#view");
});

// Applies to the tests above as well. Without the second step, the one with the "Accept" button
// directly follows the password change.
beforeEach(() => {
  loginSteps.splice(1, 1);
});

it("is a new user's first step, and lets them continue after the bank has failed to complete it", async () => {
  await open("", { as: "newcomer" });
  await screen.findByRole("button", { name: "Logout" });
  // "Logout" and "Skip" are rendered together, so once the first is there, the absence of the
  // second means something.
  expect(screen.queryByRole("button", { name: "Skip" })).toBeNull();
  // Fails the step's completion, which comes after the password has already been changed. "Next"
  // then tries it again.
  bank.fail("POST me/loginFlow", 500, "Not now.");
  await change("Sandbox@1", "Harb0ur#view");
  await screen.findByText("Not now.");
  expect(passwordOf("newcomer")).toBe("Harb0ur#view");
  await press("Next");
  await screen.findByRole("button", { name: "Accept" });
  expect(bank.sent("POST me/loginFlow")).toContainEqual({ loginConfigId: "CHANGE_PASSWORD" });
});

it("can be skipped by a new user if the bank doesn't require it", async () => {
  // Has to happen before the screen opens and loads the steps.
  loginSteps[0]!.mandatory = false;
  await open("", { as: "newcomer" });
  await press("Skip");
  await screen.findByRole("button", { name: "Accept" });
  // Skipping reports the step as done in the same way as a change does, but sends no password.
  expect(bank.sent("POST me/loginFlow")).toEqual([{ loginConfigId: "CHANGE_PASSWORD" }]);
  expect(passwordOf("newcomer")).toBe("Sandbox@1");
});

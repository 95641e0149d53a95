/*
 * Runs the recovery pages against the sandbox bank, through what a user sees and types. The tests
 * cover the full password reset, going back to enter another username, and the request for a
 * forgotten user ID. They also inspect the requests that the bank received.
 */
import { users } from "@sandbox/data/users";
import { screen } from "@testing-library/react";
import { beforeEach, expect, it, vi } from "vitest";
import { bank } from "@/test/bank";
import { enter, press, type } from "@/test/open";
import { tellCode, visit } from "@/test/visit";

/**
 * Replaces the real navigation, so that leaving for the login page is only recorded and can be
 * checked.
 */
const left = vi.spyOn(location, "assign").mockImplementation(() => {});
beforeEach(() => {
  document.documentElement.dataset.bankLayer = "off";
});

it("lets users set a new password after entering the code that was sent to their phone", async () => {
  await visit("recovery", "user-information");
  await press("Continue");
  // Both required fields are empty, hence two messages; the next check shows that nothing was sent
  // to the bank.
  expect(await screen.findAllByText("Please fill in this field.")).toHaveLength(2);
  expect(bank.sent("POST credentials/forgotCredentials")).toHaveLength(0);

  await enter("Username", "retail");
  // One day off the date that is accepted below, to show that a wrong answer keeps the user on
  // this page.
  await enter("Date of Birth", "13 Apr 1986");
  await press("Continue");
  expect(await screen.findByText("These details don't match our records.")).toBeVisible();
  await enter("Date of Birth", "12 Apr 1986");
  await press("Continue");

  await tellCode();
  await type("New Password", "Harb0ur#view");
  await type("Re-enter Password", "Harb0ur#view");
  await press("Submit");
  expect(await screen.findByText(/Password changed successfully!/)).toBeVisible();
  expect(users.find(({ userName }) => userName === "retail")!.password).toBe("Harb0ur#view");
  // Searches the whole request as text, so the typed password would be found in whichever property
  // it was sent.
  expect(JSON.stringify(bank.sent("PUT credentials/changeCredentials"))).not.toContain("Harb0ur");
  await press("Login");
  expect(left).toHaveBeenCalledWith("/index.html?module=login");
});

it("doesn't continue with the previous user's code if another username is entered after going back", async () => {
  await visit("recovery", "user-information");
  await enter("Username", "retail");
  await enter("Date of Birth", "12 Apr 1986");
  await press("Continue");
  await screen.findByLabelText(/Verification Code/);
  history.back();
  await enter("Username", "saver");
  // The listener has to be in place before `history.forward()`, as the event comes later. Without
  // waiting for it, the check below could pass on the page that is still shown from before.
  const gone = new Promise((resolve) => addEventListener("popstate", resolve, { once: true }));
  history.forward();
  await gone;
  // Going forward leads back to this form, because the code belongs to "retail" while "saver" is
  // now entered.
  expect(await screen.findByRole("textbox", { name: "Username" })).toHaveValue("saver");
});

it("has a forgotten user ID sent to the customer", async () => {
  await visit("recovery", "user-information");
  await press("Don't remember your Username ?");
  await enter("Email", "asha.verma@example.com");
  await enter("Date of Birth", "12 Apr 1986");
  await press("Continue");
  expect(await screen.findByText(/Username sent successfully/)).toBeVisible();
  // The date typed as "12 Apr 1986" is sent as "1986-04-12". Comparing the whole list also proves
  // that there was just one request.
  expect(bank.sent("POST credentials/forgotUserId")).toEqual([{ emailId: "asha.verma@example.com", dateOfBirth: "1986-04-12" }]);
});

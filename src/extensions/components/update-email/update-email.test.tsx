/*
 * Plays through the email screens as a user would, against sandbox data. Fields, buttons and
 * messages are found by their visible wording, so a changed text in the bundle breaks these tests
 * too. The stored address is compared directly in the sandbox's party record.
 */
import { parties } from "@sandbox/data/parties";
import { configuration } from "@sandbox/users/data/profile-configuration";
import { screen, waitFor } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { enter, giveCode, open, press } from "@/test/open";

test("a new email address is only stored once its code was entered, and can't be changed again for a while", async () => {
  const dashboard = await open("update-email");
  // The registered address in capitals has to be refused as well, which shows that the comparison
  // ignores case.
  await enter("New Email:", parties.asha.personalDetails.email.toUpperCase());
  await press("Update");
  await screen.findByText("Entered Email Id is same as the current Email Id");
  await enter("New Email:", "asha@new.example.com");
  await press("Update");
  await enter("Enter OTP:", "000");
  await press("Confirm");
  await screen.findByText("The OTP entered is invalid.");
  // Confirms the same wrong code a second and third time. After these three attempts the user has
  // to request another code.
  await press("Confirm");
  await press("Confirm");
  await screen.findByText("Too many wrong codes. Please request another one.");
  await press("Regenerate OTP");
  await waitFor(() => expect(screen.getByLabelText("Enter OTP:")).toHaveFocus());
  // Requesting another code also has to clear the wrong one, so that the next entry starts from an
  // empty field.
  expect(screen.getByLabelText("Enter OTP:")).toHaveValue("");
  await enter("Enter OTP:", bank.codes[0]!.code);
  await press("Confirm");
  await giveCode(); // the second factor is needed, too: another person at an open session could read the code sent to their own address
  await screen.findByText(/updated and verified successfully/);
  expect(parties.asha.personalDetails.email).toBe("asha@new.example.com");

  // Opens the screen again in the same session. The refusal comes after pressing Update, before a
  // code is asked for.
  await dashboard.loadComponent("update-email");
  await enter("New Email:", "asha@newer.example.com");
  await press("Update");
  await screen.findByText("Email ID is already updated within last 15 days");
});

test("an email address can't be changed after staff have disabled this", async () => {
  // Changes the shared configuration object before the screen is opened, so the refusal covers the
  // whole run of the screen.
  configuration.contactDetails.find(({ fieldName }) => fieldName === "EMAIL")!.editable = "N";
  await open("update-email");
  await enter("New Email:", "asha@new.example.com");
  await press("Update");
  expect(await screen.findByText("This can't be changed here.")).toBeVisible();
});

test("a registered email address can only be verified once", async () => {
  const dashboard = await open("verify-email", { as: "newcomer" });
  await press("Continue");
  await enter("Enter OTP:", bank.codes[0]!.code);
  await press("Confirm");
  await screen.findByText(/Your Email id is verified successfully/);
  await dashboard.loadComponent("verify-email");
  await screen.findByText("Email ID is already verified.");

  // An empty address is checked before the verified state, so the message differs from the one
  // seen just above.
  parties.nila.personalDetails.email = "";
  await open("verify-email", { as: "newcomer" });
  await screen.findByText(/Your Email is not updated/);
});

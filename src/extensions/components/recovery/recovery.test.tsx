/*
 * Plays whole recovery journeys against the test bank: finding a forgotten user ID, unlocking or
 * activating one, and setting a new password. The tests share the `users` records and change them
 * directly, so a test prepares its user before or while the screen is open and afterwards reads
 * the same record to see what the bank did. Captchas and one-time codes are looked up in
 * `bank.codes`, which is why the helpers wait for the prompt before they read. `bank.sent` then
 * shows the request bodies, including whether a secret went out in plain text.
 */
import { keptOf } from "@sandbox/data/user-records";
import { users } from "@sandbox/data/users";
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, it, vi } from "vitest";
import { bank } from "@/test/bank";
import { back, choose, enter, press, type } from "@/test/open";
import { visit } from "@/test/visit";

// Records a move to another page without making it, so the test's own page stays in place.
vi.spyOn(location, "assign").mockImplementation(() => {});

/**
 * Searches afresh on each call and matches the exact name, so the copy that one test adds as
 * "000412" is not picked up here.
 */
const retail = () => users.find(({ userName }) => userName === "retail")!;
/**
 * Sets the lock together with its type. `locked` alone, as in the test of regaining access, is a
 * lock that users can remove themselves.
 */
function lockByStaff(): void {
  retail().locked = true;
  keptOf(retail()).lockType = "MANUAL";
}
/**
 * Takes the first code whose purpose contains the text, with case respected. It throws if there is
 * none, so the bank must have issued the code before this is called.
 */
const read = (purpose: string) => bank.codes.find((code) => code.purpose.includes(purpose))!.code;

async function readCaptcha() {
  // The image shows that the bank has issued a captcha; reading earlier could find no code.
  await screen.findByAltText("Image Captcha");
  await enter("Enter Captcha", read("captcha"));
}

/** Enters the one-time code that the bank asks for. */
async function giveCode(purpose: string) {
  await screen.findByRole("dialog", { name: "Verification" });
  await screen.findByText(/OTP has been sent/);
  // The keys go to whichever element has the focus, so this relies on the dialog focusing its code
  // field.
  await userEvent.keyboard(`${read(purpose)}{Enter}`);
}

async function identify() {
  await enter("User Id*", "retail");
  await enter("Date of Birth/Date of Incorporation*", "12 Apr 1986");
  await enter("Account Number*", "100100004121");
}

it("customers see their user IDs after entering a code, in the order in which the bank returns them", async () => {
  // Gives one customer two user IDs. Sorted by name, "000412" would come before "retail", so the
  // order expected below would fail if the screen sorted them.
  users.push({ ...retail(), userName: "000412" });
  await visit("recovery", "user-recovery-info");
  await enter("Customer ID*", "000412");
  // The last digit is wrong: the customer's number ends in 412, not 413.
  await enter("Mobile Number*", "9800000413");
  await readCaptcha();
  await press("Submit");
  expect(await screen.findByText("These details don't match our records.")).toBeVisible();
  // The rejected captcha has to be gone before a new one is typed, or the late clearing could wipe
  // out the new entry.
  await waitFor(() => expect(screen.getByLabelText("Enter Captcha")).toHaveValue(""));

  await enter("Mobile Number*", "9800000412");
  await readCaptcha();
  await press("Submit");
  await screen.findByText(/Kindly verify the details/);
  await press("Submit");
  await giveCode("Forgotten");
  expect(await screen.findByText("retail")).toBeVisible();
  // Line breaks add nothing to the text content, so the label and both user IDs run together.
  await waitFor(() => expect(screen.getByRole("status")).toHaveTextContent(/is\/are:Your user name are as followsretail000412$/));
  // The country's 91 is put before the ten digits entered: 9800000412 becomes 919800000412.
  expect(bank.sent("POST cz/v1/credentials/forgotUserId")).toContainEqual({ partyId: "000412", mobileNumber: "919800000412" });
});

it.each([
  ["UNLOCK", "Unlock User", /Your User ID is unlocked/, "unlock"],
  ["ACTIVATE", "Activate User", /Your User ID is Activated/, "activate"],
])("a user regains access: %s", async (mode, action, done, address) => {
  retail().locked = true;
  await visit("recovery", "unlock-user-id", { mode });
  await identify();
  await enter("PAN Number", "ABCPV");
  await press(action);
  expect(await screen.findByText("Invalid PAN Number")).toBeVisible();
  await choose("Identification", "AADHAAR Number");
  // A number typed for one kind of identification must not be carried over to another.
  expect(await screen.findByRole("textbox", { name: "AADHAAR Number" })).toHaveValue("");
  await enter("AADHAAR Number", "234500000412");
  await readCaptcha();
  await press(action);
  expect(await screen.findByText("xxxxxx0412")).toBeVisible();
  await press("Confirm");
  await giveCode("User ID");
  expect(await screen.findByText(done)).toBeVisible();
  expect(retail().locked).toBe(false);
  // Two requests are expected: the first makes the bank ask for the code, and the second follows
  // once it has been entered.
  expect(bank.sent(`POST cz/v1/userid/${address}/retail`)).toHaveLength(2);
  expect(JSON.stringify(bank.sent(`POST cz/v1/userid/init${address}/retail`))).not.toContain("234500000412");
});

it.each([
  ["locked", "The bank has locked your user ID. Please contact your branch.", lockByStaff],
  ["deactivated", "Your user ID is not active. Please contact your branch.", () => Object.assign(retail(), { revoked: true })],
])("a user whose ID was %s by the bank's staff has to contact the branch", async (_, reason, close) => {
  close();
  await visit("recovery", "unlock-user-id", { mode: "UNLOCK" });
  await identify();
  await enter("PAN Number", "ABCPV1234A");
  await readCaptcha();
  await press("Unlock User");
  expect(await screen.findByText(reason)).toBeVisible();
});

it("a user who can prove their identity sets a new password", async () => {
  await visit("recovery", "user-information");
  await identify();
  await choose("Identification", "Debit Card Number");
  await enter("Debit Card Number", "4000100100004121");
  await enter("Mobile Number*", "9800000412");
  await userEvent.click(screen.getByRole("checkbox"));
  await readCaptcha();
  await press("Continue");

  const choosePassword = async () => {
    await type("New Password", "Harb0ur#view");
    await type("Re-enter Login Password", "Harb0ur#view");
    await press("Continue");
  };
  await choosePassword();
  // Twelve of the card's sixteen digits are masked, which leaves 4121.
  expect(await screen.findByText("xxxxxxxxxxxx4121")).toBeVisible();
  await back();
  await readCaptcha();
  await press("Continue");
  // Going back closes the password step, so the password has to be chosen again, while the
  // identification is kept.
  expect(await screen.findByLabelText("New Password")).toHaveValue("");
  await choosePassword();
  await press("Confirm");
  await giveCode("New password");
  expect(await screen.findByText(/Login Password is now set/)).toBeVisible();
  expect(retail().password).toBe("Harb0ur#view");
  const [{ pwd }] = bank.sent(bank.calls.find(({ address }) => address.includes("resetpwd/reset/"))!.address) as [{ pwd: string }];
  // The password has twelve characters and a "#", so it could not match this pattern unencrypted.
  expect(pwd).toMatch(/^[\w%]{300,}$/);
});

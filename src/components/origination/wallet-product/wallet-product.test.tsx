/*
 * Drives the wallet sign-up through its rendered pages, and checks both what the user sees and
 * which requests the bank got. The first test goes from the start page to the login, with wrong
 * entries on the way, and each step relies on the state that the steps before it left. The other
 * two cover a mobile number that is changed after its code was used, and a forgotten password.
 */
import { balanceOf, walletAt } from "@sandbox/data/wallets";
import { screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { choose, enter, press, type } from "@/test/open";
import { visit } from "@/test/visit";

/**
 * The box may still hold a wrong code from an earlier try, so it is cleared before typing. The
 * label's case matters: the two code boxes are found by differently written patterns.
 */
const typeCode = async (label: RegExp, code: string) => {
  const box = await screen.findByLabelText(label);
  await userEvent.clear(box);
  await userEvent.type(box, code);
};

test("a visitor opens a wallet, and gets the money that was sent to them before", async () => {
  await visit("origination", "wallet-product");
  await press("Sign up");
  await enter("Mobile Number", "98000");
  await press("Receive Code");
  // The form itself has to stop "98000", so no code may have been requested yet.
  expect(bank.sent("POST wallets/registration/securityCode/mobile")).toEqual([]);
  await enter("Mobile Number", "9811122233");
  await press("Receive Code");

  await typeCode(/verification code/, "000000");
  await press("Continue");
  await screen.findByText("Verification code does not match. Please enter a valid verification code");
  // The same wrong code is sent a second and a third time, after which another message asks for a
  // new code.
  await press("Continue");
  await press("Continue");
  await screen.findByText("Too many wrong codes. Please request another one.");
  for (const _ of [1, 2, 3]) {
    await press("Regenerate OTP");
    await screen.findByText("OTP sent again");
  }
  await press("Regenerate OTP");
  await screen.findByText("OTP can be send for maximum 3 times only");
  // Four clicks, but three requests: the fourth only changed the notice.
  expect(bank.sent("PUT wallets/registration/securityCode/mobile")).toEqual(Array(3).fill({ mobileNumber: "9811122233" }));
  await typeCode(/verification code/, bank.codes[0]!.code);
  await press("Continue");

  await choose("Salutation", "Others");
  await enter("Your own salutation", "Prof");
  await enter("First Name", "Kiran");
  await enter("Last Name", "Joshi");
  await choose("Gender", "Female");
  await enter("Date of Birth", "17/02/1991");
  await enter("Email", "kiran.joshi@example.com");
  await type("Password", "Wallet@2026");
  await type("Confirm Password", "Wallet@2025");
  await press("Submit");
  const notice = await screen.findByRole("dialog", { name: "Error" });
  expect(notice).toHaveTextContent("Password doesn't matches");
  await userEvent.click(within(notice).getByRole("button", { name: "Ok" }));
  // Two different passwords empty both boxes, so the next "Submit" finds the password blank.
  for (const label of ["Password", "Confirm Password"]) expect(screen.getByLabelText(label)).toHaveValue("");
  await press("Submit");
  expect((await screen.findAllByText("Password cannot be blank")).length).toBeGreaterThan(0);
  // Neither the differing nor the blank passwords may lead to a code for the e-mail address.
  expect(bank.sent("POST wallets/registration/securityCode/email")).toEqual([]);
  await type("Password", "Wallet@2026");
  await type("Confirm Password", "Wallet@2026");
  await press("Submit");
  expect(await screen.findByText(/^Check your Email Id/)).toBeVisible();
  await typeCode(/Verification Code/, bank.codes[0]!.code);
  // The form behind the code entry has a "Submit" button as well; the last one belongs to the code
  // entry.
  userEvent.click(screen.getAllByRole("button", { name: "Submit" }).at(-1)!);
  await screen.findByText("You now own a digital wallet!");
  // The entered "17/02/1991" is sent as "19910217" plus six zeros, and the user's own salutation
  // replaces the code for "Others". `toMatchObject` ignores further fields, such as the names and
  // the encrypted password.
  expect(bank.sent("POST wallets/registration")).toMatchObject([
    {
      partyOnBoardingDTO: { individualDTO: { salutation: "Prof", birthDate: "19910217000000", gender: "F", isMarketingConsent: false } },
      walletDTO: { emailId: "kiran.joshi@example.com" },
      credentialsDTO: { username: "kiran.joshi@example.com" },
    },
  ]);
  // The page doesn't wait for the claim, so the money may arrive after the confirmation is shown.
  await waitFor(() => expect(balanceOf(walletAt("9811122233")!).amount).toBe(75));
  await press("Get Started");
  expect(await screen.findByRole("textbox", { name: "User ID" })).toBeVisible();
});

test("if the mobile number was changed, the browser's Forward doesn't skip the new code", async () => {
  await visit("origination", "wallet-product");
  await press("Sign up");
  await enter("Mobile Number", "9811122244");
  await press("Receive Code");
  await typeCode(/verification code/, bank.codes[0]!.code);
  await press("Continue");
  // Getting this far leaves two later stages in the history, the code page and this one, that
  // Forward could reopen.
  await screen.findByRole("textbox", { name: "First Name" });
  history.back();
  await screen.findByLabelText(/verification code/);
  history.back();
  await enter("Mobile Number", "9811122255");
  for (const _ of [1, 2]) {
    // The listener is added before `forward()`, so the event can't be missed. Without the wait,
    // the check could pass on the page that is still shown from before.
    const gone = new Promise((resolve) => addEventListener("popstate", resolve, { once: true }));
    history.forward();
    await gone;
    expect(await screen.findByRole("textbox", { name: "Mobile Number" })).toHaveValue("9811122255");
  }
});

test("a user who has forgotten the wallet's password isn't asked for an account", async () => {
  await visit("origination", "wallet-product");
  await press("Forgot Password ?");
  expect(await screen.findByRole("textbox", { name: "Date of Birth" })).toBeVisible();
  // `queryByRole` gives null if nothing matches, where `getByRole` would throw.
  expect(screen.queryByRole("textbox", { name: /Account/ })).toBeNull();
});

/*
 * Covers registration after the application is submitted, once through a link sent to a
 * co-applicant and once directly. Both tests open the review with the settings `plain` and
 * `wholeKeys`, which this market's journey uses too. The simulated bank records the link and the
 * code it sends, and the tests take them from there as a recipient would.
 */
import { configuration } from "@sandbox/data/configuration";
import { screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { enter, pick, press, tick, type } from "@/test/open";
import { openReview } from "@/test/open-step";
import { visit } from "@/test/visit";

Object.assign(document.documentElement.dataset, { market: "alpha" });

test("an applicant who registers by a link confirms the e-mail address with a code, using this market's own service", async () => {
  await openReview({
    as: "retail",
    product: "PGTD1",
    applicants: ["Asha", "Leena"],
    given: { settings: { plain: true, wholeKeys: true } },
  });
  await press("Submit Application");
  await press("Send Link");
  await screen.findByText(/Registration link has been sent/);
  // What was sent last is a link here, so the reference number is taken from the part after the
  // question mark.
  const regRefNo = new URLSearchParams(bank.codes[0]!.code.split("?")[1]).get("regRefNo")!;

  await visit("origination", "product-base", { context: "index", regRefNo });
  await type("Enter Password", "Monsoon#27");
  await enter("Confirm Email", "leena@example.com");
  await type("Confirm Password", "Monsoon#27");
  await press("Terms and Conditions");
  // Escape closes the terms, so that the checkbox on the page behind them can be ticked.
  await userEvent.keyboard("{Escape}");
  await tick(/I have read/);
  await press("Register");
  const dialog = within(await screen.findByRole("dialog", { name: /Verification/ }));
  // Read afresh, since the first entry is now the verification code and no longer the link.
  await userEvent.type(dialog.getByLabelText(/Verification Code/), bank.codes[0]!.code);
  await userEvent.click(dialog.getByRole("button", { name: "Submit" }));
  expect(await screen.findByText("You have been successfully registered!")).toBeVisible();
  // The address is compared literally, including its spelling, because it is what distinguishes
  // this market's service.
  expect(bank.calls.map(({ address }) => address)).toContain(
    `PUT registration/prospect/varificationCode/validateAndResend/${regRefNo}/authentication`,
  );
});

test("if the bank doesn't check e-mail addresses, a new user needs no code, and an existing one is asked to log in", async () => {
  await openReview({ product: "PGTD1", given: { settings: { plain: true, wholeKeys: true } } });
  // Has to be set before the application is submitted and the registration form is used.
  configuration.OriginationConfig!.ORIG_PI_EMAIL_VERIFICATION_REQUIRED = "N";
  await press("Submit Application");
  await pick("Yes", /Skip set up/);
  await enter("Confirm Email", "vikas@example.com");
  for (const label of ["Enter Password", "Confirm Password"]) await type(label, "Monsoon#27");
  await press("Terms and Conditions");
  await userEvent.keyboard("{Escape}");
  await tick(/I have read/);
  // The failure applies to one request: the first "Register" leads to the login button, the second
  // one goes through.
  bank.fail("POST registration/prospect", 400, "This email address is already registered.");
  await press("Register");
  expect(await screen.findByRole("button", { name: "Login" })).toBeVisible();
  await press("Register");
  expect(await screen.findByText("Application Reference Number")).toBeVisible();
  // Neither attempt has requested a code.
  expect(bank.sent("POST me/emailVerification/otp")).toEqual([]);
});

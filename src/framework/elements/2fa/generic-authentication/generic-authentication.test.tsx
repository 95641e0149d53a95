/*
 * Tests the second-factor window from the refused call to its outcome, against a sandbox bank. A
 * test usually opens the page, starts a call without awaiting it, answers the challenge by
 * keyboard or mouse, and then awaits the call. The sandbox's users, codes and recorded calls are
 * shared state that the helpers read and change. Where the sandbox can't produce a challenge,
 * `ask` calls the challenge function directly with a made-up one.
 */
import { cheques } from "@sandbox/accounts/data/cheques";
import { authenticationMaintenances, segmentOf } from "@sandbox/data/authentication-maintenances";
import type { Factor } from "@sandbox/data/records/users";
import { users } from "@sandbox/data/users";
import { askFor } from "@sandbox/server/factor";
import { screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { observer } from "mobx-react-lite";
import { beforeAll, expect, test, vi } from "vitest";
import { messages } from "@/base-models/messages";
import { type Answer, FailedCall } from "@/base-models/request";
import { authViewModel, type Challenge, onTFAScreen, showAuthScreen } from "@/base-models/second-factor";
import { baseService } from "@/base-models/service-base";
import { Component, locateComponent, setAuthorised } from "@/framework/component";
import type { DashboardContext } from "@/framework/dashboard-context";
import { bank, signIn } from "@/test/bank";
import { failure } from "@/test/calls";
import { beside, press, type } from "@/test/open";
import { show } from "@/test/show";

/**
 * Loaded before the first test, so that loading a screen doesn't use up the time a test waits for
 * its heading.
 */
const screens = ["otp-screen", "tpin-screen", "otp-tpin-screen", "hotp-screen", "time-based-otp-screen", "security-questions"];
beforeAll(() =>
  Promise.all(
    ["generic-authentication", "offline-otp-screen", "digisign-auth-screen", ...screens].map((name) => locateComponent(name, "2fa")),
  ),
);

/**
 * Stands in for the app's shell: the window exists just while `onTFAScreen` is set. Tests can
 * therefore take a vanished dialog as the end of the challenge.
 */
const Page = observer(() => onTFAScreen.get() && <Component name="generic-authentication" family="2fa" />);

/**
 * The dashboard has just the few members given here; a test that needs another, such as
 * `loadNamed`, adds it to the returned object. Tests also read the flags that the screens set on
 * it.
 */
const open = () => {
  const dashboard = { userData: {}, otpEntered: false, refenableotp: "" } as DashboardContext;
  signIn("retail");
  show(<Page />, dashboard);
  return dashboard;
};

const address = "accounts/demandDeposit/100100004121/issuedCheques";

/** Makes the user's transactions require a second factor, and stops one of the user's cheques. */
function stopCheque(factor: Factor): Promise<Answer> {
  // Has to precede the request, because the sandbox decides on the challenge when the request
  // arrives.
  askFor(users.find(({ userName }) => userName === "retail")!, factor);
  const { chequeNumber } = cheques.find(({ accountId, status }) => accountId.value === "100100004121" && status === "N")!;
  // The promise stays pending until the challenge is answered or cancelled. A test that awaited it
  // at once would never reach the window.
  return baseService.patch({ url: address, body: { chequeInstructionType: "STOP", startChequeNumber: chequeNumber } });
}

/**
 * The bank's codes are listed newest first, so this finds the latest code of the given length,
 * also after a resend.
 */
const codeSent = (length = 6) => bank.codes.find(({ code }) => code.length === length)!.code;
const keys = (text: string) => userEvent.keyboard(text);
const heading = (name: string) => screen.findByRole("heading", { name });

/** Returns the last second factor that was sent to the bank. Encrypted values are replaced by "encrypted". */
const proof = () => {
  // The latest call with this header counts, since a wrong attempt leaves an earlier one in the
  // list.
  const answer = JSON.parse(
    bank.calls.findLast(({ headers }) => headers.has("X-CHALLENGE_RESPONSE"))!.headers.get("X-CHALLENGE_RESPONSE")!,
  );
  // Length tells encrypted values from plain ones. An array is kept as it is: two answers become
  // "[object Object],[object Object]" as a string, which has 31 characters, far below 300.
  return Object.fromEntries(Object.entries(answer).map(([name, value]) => [name, String(value).length > 300 ? "encrypted" : value]));
};

// The entries and the expected answers are functions because the code doesn't exist until the bank
// has sent its challenge. In the OTP_TPIN row, two tabs lead from the password to the code, as
// another control lies between them.
test.each<[Factor, title: string, () => Promise<unknown>, answer: () => object]>([
  ["OTP", "Transaction Authorisation", () => keys(`${codeSent()}{Enter}`), () => ({ otp: "encrypted" })],
  ["TPIN", "Transaction Password Verification", () => keys("1234567{Enter}"), () => ({ authType: "TPIN", tpin: "encrypted" })],
  [
    "OTP_TPIN",
    "Transaction Authorisation",
    () => keys(`1234567{Tab}{Tab}${codeSent()}{Enter}`),
    () => ({ authType: "OTP_TPIN", otp: "encrypted", tpin: "encrypted" }),
  ],
  ["HOTP", "Soft Token Verification", () => keys(`${codeSent()}{Enter}`), () => ({ hotp: codeSent() })],
  ["TOTP", "Soft Token Verification", () => keys(`${codeSent()}{Enter}`), () => ({ totp: codeSent() })],
  [
    "SEC_QUE",
    "Security Question Maintenance",
    async () => {
      // Lower case and a trailing space must not make the answer fail. The expectation below names
      // the other answer, which has to arrive as typed.
      await type("In which city were you born?", "pune ");
      await type("What was the name of your first pet?", "REX{Enter}");
    },
    () => ({ questionAnswers: expect.arrayContaining([{ questionId: "1", answer: "REX" }]) }),
  ],
  ["PKI", "Transaction for Digital Signature Maintenance", () => keys("{Enter}"), () => ({ authType: "PKI", placeHolder: "" })],
])("a call that requires %s succeeds as soon as the user has provided it", async (factor, title, act, answer) => {
  open();
  const call = stopCheque(factor);
  expect(await heading(title)).toBeVisible();
  await act();
  expect((await call).getResponseStatus()).toBe(200);
  expect(proof()).toMatchObject(answer());
  // The window closes in a later render than the one in which the call settles, hence the wait.
  await waitFor(() => expect(screen.queryByRole("dialog")).toBeNull());
});

test("one signature confirms all parts of a batch", async () => {
  open();
  askFor(users.find(({ userName }) => userName === "retail")!, "PKI");
  // Each part of a batch carries its body as JSON text, not as an object.
  const payload = JSON.stringify({ chequeInstructionType: "STOP", startChequeNumber: "412110", reason: "Lost" });
  const call = baseService.batch(
    { url: "batch" },
    {},
    {
      batchDetailRequestList: [
        { methodType: "GET", uri: { value: "/accounts/demandDeposit" } },
        { methodType: "PATCH", uri: { value: "/accounts/demandDeposit/{id}/issuedCheques", params: { id: "100100004121" } }, payload },
      ],
    },
  );
  // One Enter has to do. If the bank asked again for another part, the call would stay pending and
  // the test would time out.
  await heading("Transaction for Digital Signature Maintenance");
  await keys("{Enter}");
  expect((await call).batchDetailResponseDTOList.map(({ status }) => status)).toEqual([200, 200]);
});

/**
 * Finds the window by its usual title. A call with `secondCall` has that text as its title
 * instead, so this helper doesn't suit it.
 */
const dialog = () => within(screen.getByRole("dialog", { name: "Verification" }));

test("after a wrong code, the user sees how many attempts are left and can try again", async () => {
  open();
  const call = stopCheque("OTP");
  await heading("Transaction Authorisation");
  const attemptsLeft = () => beside("Attempts Left");
  expect(await attemptsLeft()).toBe("3");
  // Five digits are one too few, so the field reports the error itself. The "x" is dropped and the
  // second Enter sends nothing either: the single 417 is the bank's first request for a code.
  await keys("12345{Enter}");
  expect(await screen.findByText("Enter Correct OTP")).toBeVisible();
  await keys("x{Enter}");
  expect(bank.calls.filter(({ status }) => status === 417)).toHaveLength(1);
  for (const left of ["2", "1"]) {
    // The click selects what is in the field. In the first round that is "12345", which the zeros
    // then replace; without the click they would be added to it.
    await userEvent.click(screen.getByLabelText("One Time Password (OTP)"));
    await keys("000000{Enter}");
    expect(await dialog().findByText("Your entry is wrong or no longer valid.")).toBeVisible();
    expect(await attemptsLeft()).toBe(left);
  }
  expect(screen.queryByText("Enter Correct OTP")).toBeNull();
  await keys(`${codeSent()}{Enter}`);
  expect((await call).getResponseStatus()).toBe(200);
});

test("after the last wrong attempt, the call fails and the window closes", async () => {
  open();
  // `failure` takes up the rejection from the start, so that it doesn't count as unhandled while
  // the test is still typing.
  const call = failure(stopCheque("TPIN"));
  await heading("Transaction Password Verification");
  for (const left of ["2", "1"]) {
    await keys("0000000{Enter}");
    // The old number stays until the bank has answered, so the next attempt has to wait for the
    // new one.
    await waitFor(() => expect(dialog().getByText(left)).toBeVisible());
  }
  await keys("0000000{Enter}");
  expect(await call).toMatchObject({ status: 403 });
  await waitFor(() => expect(screen.queryByRole("dialog")).toBeNull());
  const errors = messages.filter(({ severity }) => severity === "error");
  // One error is left, since the form closes the earlier ones before it sends each attempt.
  expect(errors.map(({ detail }) => detail)).toEqual(["Too many wrong attempts. Your user is locked."]);
});

test("if staff have set up two levels of authentication, the user is asked for one after the other", async () => {
  open();
  const targetValue = segmentOf(users.find(({ userName }) => userName === "retail")!)!;
  const levels = [{ authenticationType: "OTP" as const }, { authenticationType: "TPIN" as const }];
  // This entry takes precedence over the user's own factor: HOTP is set below, yet the bank asks
  // for OTP and then TPIN.
  authenticationMaintenances.push({ targetType: "SEGMENT", targetValue, maintenances: [{ taskCode: "CH_N_CIN", levels }], version: 1 });
  const call = stopCheque("HOTP");
  await heading("Transaction Authorisation");
  await keys(`${codeSent()}{Enter}`);
  await heading("Transaction Password Verification");
  // The second level arrives as a new challenge, like the one after a wrong answer. As its kind
  // differs from the first, the form doesn't report an error.
  expect(dialog().queryByRole("alert")).toBeNull();
  await keys("1234567{Enter}");
  expect((await call).getResponseStatus()).toBe(200);
  // The list is shared, so the entry is removed again for the tests that follow.
  authenticationMaintenances.pop();
});

test("the user can request another code after a minute, until the bank refuses to send more", async () => {
  // The faked clock also runs on with real time; otherwise the queries that wait for an element
  // would never poll. For the same reason, a second may pass before the countdown is read below.
  vi.useFakeTimers({ shouldAdvanceTime: true });
  const user = userEvent.setup({ advanceTimers: vi.advanceTimersByTime });
  open();
  const call = stopCheque("OTP_TPIN");
  await heading("Transaction Authorisation");
  expect(screen.getByText(/OTP Over Call will be enabled in (60|59) seconds/)).toBeVisible();
  const first = codeSent();
  // Codes by text and by call count towards the same limit: three requests succeed and the fourth
  // is refused. Each one restarts the minute, so the clock is moved on every time.
  for (const way of ["Regenerate OTP", "OTP over Call", "Regenerate OTP"]) {
    vi.advanceTimersByTime(60_000);
    await user.click(await screen.findByRole("button", { name: way }));
    expect(await screen.findByRole("dialog", { name: "Message" })).toHaveTextContent("OTP resent successfully.");
    await user.click(screen.getByRole("button", { name: "Okay" }));
    await waitFor(() => expect(screen.getByLabelText("Enter One Time Password (OTP)")).toHaveFocus());
  }
  vi.advanceTimersByTime(60_000);
  await user.click(await screen.findByRole("button", { name: "Regenerate OTP" }));
  expect(await dialog().findByText("Maximum number of Resend OTP reached.")).toBeVisible();
  expect(codeSent()).not.toBe(first);
  await user.click(screen.getByLabelText("Enter Transaction Password"));
  await user.keyboard(`1234567{Tab}{Tab}${codeSent()}{Enter}`);
  await call;
  vi.useRealTimers();
});

test("if two calls need a second factor, the user is asked for one at a time, and cancelling fails only the one shown", async () => {
  open();
  const profile = { attr_name: "EMAIL", attr_value: "asha@example.com" };
  const calls = [stopCheque("OTP"), baseService.update({ url: "me/party", body: profile })];
  await heading("Transaction Authorisation");
  // Both challenges must be pending before the order is checked. The newest code comes first in
  // the list, so the second call's reference is the first element.
  await waitFor(() => expect(bank.codes).toHaveLength(2));
  const [second, first] = bank.codes.map(({ reference }) => reference);
  expect(await screen.findByText(first!)).toBeVisible();
  // Left in the field on purpose. If the next challenge kept these two digits, its six-digit code
  // would become eight digits long and fail.
  await keys("12");
  await press("Cancel");
  expect(messages.at(-1)?.detail).toBe("You didn't confirm, so nothing has changed.");
  expect(await screen.findByText(second!)).toBeVisible();
  await keys(`${codeSent()}{Enter}`);
  const ended = await Promise.allSettled(calls);
  expect(ended.map(({ status }) => status)).toEqual(["rejected", "fulfilled"]);

  // A further challenge must not appear beneath the warning from the earlier cancellation.
  const again = failure(stopCheque("OTP"));
  await heading("Transaction Authorisation");
  expect(messages.map(({ detail }) => detail)).not.toContain("You didn't confirm, so nothing has changed.");
  await press("Cancel");
  await again;
});

test("cancelling a call that follows a confirmed one doesn't say that nothing has changed", async () => {
  open();
  askFor(users.find(({ userName }) => userName === "retail")!, "OTP");
  const profile = { attr_name: "EMAIL", attr_value: "asha@example.com" };
  // `secondCall` both titles the window and keeps the cancellation silent, because the call before
  // it has already taken effect.
  const call = failure(baseService.update({ url: "me/party", body: profile, secondCall: "Replacement Card" }));
  expect(await screen.findByRole("dialog", { name: "Replacement Card" })).toBeVisible();
  await press("Cancel");
  expect((await call).serverMessage, "the bank's request for a second factor isn't the reason for the failure").toEqual({});
  expect(messages.map(({ detail }) => detail)).not.toContain("You didn't confirm, so nothing has changed.");
});

test("the password is checked before the code", async () => {
  const dashboard = open();
  const call = failure(stopCheque("OTP_TPIN"));
  await heading("Transaction Authorisation");
  await press("Submit");
  expect(await screen.findByText("Enter Correct Transaction Password")).toBeVisible();
  expect(screen.queryByText("Enter Correct OTP")).toBeNull();
  // The failed check has moved the focus to the password, so the keys go there without a click.
  await keys("1234567{Enter}");
  expect(await screen.findByText("Enter Correct OTP")).toBeVisible();
  expect(dashboard.otpEntered).toBe(false);
  // Escape closes the window, which cancels the challenge and ends the call as aborted.
  await userEvent.keyboard("{Escape}");
  expect(await call).toMatchObject({ status: 0, statusText: "abort" });
});

test("a soft token's code can be typed, but not pasted", async () => {
  open();
  const call = stopCheque("TOTP");
  const field = await screen.findByLabelText("One Time Password");
  await userEvent.click(field);
  await userEvent.paste("123456");
  expect(field).toHaveValue("");
  // Unlike the field with boxes, this one keeps the letter and reports it. Three backspaces then
  // remove "12a" before the real code is typed.
  await keys("12a{Enter}");
  expect(field).toHaveAccessibleDescription("Enter only numbers");
  await keys("{Backspace}{Backspace}{Backspace}");
  await keys(`${codeSent()}{Enter}`);
  await call;
});

test("the user can request a code by SMS instead of using the token", async () => {
  const dashboard = open();
  const call = stopCheque("HARD_TOKEN");
  await type("Token Number:", "AB12");
  await userEvent.click(screen.getByLabelText("Offline OTP"));
  await keys("000000000{Enter}");
  expect(await screen.findByText("Your entry is wrong or no longer valid.")).toBeVisible();
  expect(proof()).toEqual({ authType: "HARD_TOKEN", offlineOTP: "000000000", tokenNumber: "AB12", referenceNo: bank.codes[0]!.reference });
  const { reference } = bank.codes[0]!;
  // Fails the next request for an SMS code. The token's field is then shown again, and the second
  // press succeeds.
  bank.fail(`POST cz/v1/2fa/${reference}/enableonlineotp`);
  await press("SMS OTP");
  expect(await screen.findByText(/^Regenerate OTP will be enabled in/)).toBeVisible();
  await screen.findByLabelText("Token Number:");
  await press("SMS OTP");
  await screen.findByLabelText("One Time Password (OTP)");
  expect(dashboard.refenableotp).toBe(bank.codes[0]!.reference);
  await keys(`${codeSent()}{Enter}`);
  await call;
  // The answer keeps the kind of the original challenge, but the token number and the offline code
  // typed earlier are no longer part of it.
  expect(proof()).toEqual({ authType: "HARD_TOKEN", otp: codeSent(), referenceNo: bank.codes[0]!.reference });
  expect(dashboard.refenableotp).toBe("");
});

test("a pasted code replaces what was typed", async () => {
  open();
  const call = stopCheque("OTP");
  await heading("Transaction Authorisation");
  const code = screen.getByLabelText("One Time Password (OTP)");
  await waitFor(() => expect(code).toHaveFocus());
  // The letter is dropped, so the backspace removes the 3 and "12" remains. The paste then
  // replaces both digits, and its space and line break are stripped.
  await keys("12a3{Backspace}");
  expect(code).toHaveValue("12");
  await userEvent.paste(` ${codeSent()}\n`);
  await keys("{Enter}");
  await call;
});

/** Asks for a second factor like a bank that sends a challenge without a message text. The first answer is refused with a new challenge. */
function ask(challenge: Partial<Challenge>, url = "payments") {
  // Values in `more` win over those of the challenge, so the second refusal has reference number
  // 101 instead of 100.
  const refused = (more = {}) => {
    const header = JSON.stringify({ referenceNo: "100", scope: "USER", ...challenge, ...more });
    return new FailedCall(417, { message: { code: "PERN_AUTH_0003" } }, () => header);
  };
  const answers: object[] = [];
  // The callback takes the place of the repeated request. Throwing leads to a new challenge,
  // returning ends the call. `answers` fills up while the test runs.
  const call = showAuthScreen(refused(), { url }, async (headers) => {
    answers.push(JSON.parse(headers["X-CHALLENGE_RESPONSE"]!));
    if (answers.length === 1) throw refused({ referenceNo: "101", attemptsLeft: 1 });
  });
  return { answers, call };
}

test("if the bank refuses a code with a new challenge and no text, the app shows its own error and the new reference number", async () => {
  open();
  const { answers, call } = ask({ authType: "SOFT_TOKEN", scope: "PARTY" });
  const number = await screen.findByLabelText("Reference Number");
  expect(number).toHaveAttribute("readonly");
  await userEvent.click(screen.getByLabelText("Edit"));
  // The 7 is added to the 100 in the field, so 1007 is sent. After the refusal, the new number 101
  // replaces the edited one.
  await userEvent.type(number, "7");
  await type("One Time Password", "1{Enter}");
  expect(await dialog().findByText("The OTP entered is invalid.")).toBeVisible();
  expect(await screen.findByLabelText("Reference Number")).toHaveValue("101");
  await type("One Time Password", "2{Enter}");
  await call;
  expect(answers).toEqual([
    { totp: "1", referenceNo: "1007" },
    { totp: "2", referenceNo: "101" },
  ]);
});

test("a user without security questions is offered to set them up, and the bank refuses a confirmation without answers", async () => {
  const dashboard = open();
  dashboard.loadNamed = vi.fn();
  setAuthorised(["view-user-security-question"], null);
  users.find(({ userName }) => userName === "retail")!.questions = [];
  const call = failure(stopCheque("SEC_QUE"));
  await screen.findByText("Security Questions has not been set up yet");
  expect(screen.queryByRole("button", { name: "Submit" })).toBeNull();
  await press("Set up now");
  expect(dashboard.loadNamed).toHaveBeenCalledWith("view-user-security-question", undefined);
  // The screen offers no Submit button here, so the empty answer is sent through the view model to
  // see how the bank responds.
  const { submit2fa, challenge } = authViewModel.get()!;
  submit2fa({ referenceNo: challenge.referenceNo, questionAnswers: [] });
  expect(await call).toMatchObject({ status: 400, responseJSON: { message: { code: "PERN_AUTH_0013" } } });
});

test("a user with fewer security questions than required is asked to set up another one", async () => {
  open();
  ask({ authType: "SEC_QUE", questionIDs: [] });
  expect(await screen.findByText("Please set up at least one more security question to continue")).toBeVisible();
});

test("if a security question can't be loaded, the user can still answer the others", async () => {
  open();
  bank.fail("GET securityQuestion/question/1");
  const { answers } = ask({ authType: "SEC_QUE", questionIDs: ["1", "2"] });
  await type("In which city were you born?", "Pune{Enter}");
  // The call isn't awaited, because `ask` refuses the first answer. What counts is that the
  // question that failed to load is left out of it.
  await waitFor(() => expect(answers).toEqual([{ referenceNo: "100", questionAnswers: [{ questionId: "2", answer: "Pune" }] }]));
});

test("nothing is sent if the user cancels while the second factor is being prepared", async () => {
  open();
  const { answers, call } = ask({ authType: "OTP" });
  await screen.findByRole("dialog");
  // Both functions are taken before cancelling, as the view model may be gone afterwards.
  const { submit2fa, cancel } = authViewModel.get()!;
  cancel();
  await submit2fa({ otp: "123456", referenceNo: "100" });
  await expect(call).rejects.toMatchObject({ statusText: "abort" });
  expect(answers).toEqual([]);
});

test("cancelling the challenge during login signs the user out", async () => {
  open();
  const left = vi.spyOn(location, "assign").mockImplementation(() => {});
  // The address "me" marks the challenge as part of the login, for which cancelling means signing
  // out.
  ask({ authType: "OTP" }, "me");
  await heading("Login Challenge OTP");
  await press("Cancel");
  await waitFor(() => expect(left).toHaveBeenCalledWith("/index.html?module=login"));
  expect(bank.calls.at(-1)).toMatchObject({ address: "DELETE session", status: 200 });
});

/*
 * Checks the message box through its exported functions and reads the result as "severity: text"
 * strings. The box is one list shared by the tests, so it is emptied before each of them. A
 * response from the bank is imitated by a `FailedCall`, while null with texts stands for the app's
 * own messages. Times are moved by hand, since messages and prompts come and go by timers.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { closeMessage, closeNotificationMessages, closeRemarks, messages, showMessages } from "./messages";
import { FailedCall, type ServerMessage } from "./request";
import { closeAuthScreen, showAuthScreen, tpinExpiredFlag } from "./second-factor";

beforeEach(() => {
  vi.useFakeTimers();
  // Unlike `closeNotificationMessages`, this removes messages without their `onClose`, so a
  // callback of one test isn't called in the next.
  messages.clear();
});
afterEach(() => {
  vi.useRealTimers();
});

const messageTexts = () => messages.map(({ detail, severity }) => `${severity}: ${detail}`);
/**
 * The challenge is returned whichever header is asked for, and null stands for a missing one.
 */
const failed = (message: ServerMessage, status = 400, challenge?: string) => new FailedCall(status, { message }, () => challenge ?? null);

it.each<[string, ServerMessage, string[]]>([
  ["the message", { code: "A", detail: "Can&#39;t", type: "INFO" }, ["info: Can't"]],
  ["a message with other field names", { errorCode: "A", errorMessage: "No" }, ["error: No"]],
  [
    "the errors of the fields instead of the message",
    {
      code: "A",
      detail: "Invalid",
      validationError: [
        { errorCode: "B", errorMessage: "Name" },
        { errorCode: "C", errorMessage: "City" },
      ],
    },
    ["error: Name", "error: City"],
  ],
  ["the message if no field is named", { code: "A", detail: "Invalid", validationError: [] }, ["error: Invalid"]],
  [
    "related messages, even if the message itself is hidden",
    { code: "PERN_UM_042", detail: "x", relatedMessage: [{ code: "B", detail: "Why" }] },
    ["error: Why"],
  ],
  ["the message without a code", { detail: "No" }, ["error: No"]],
  ["nothing without a text", { code: "A" }, []],
])("shows %s, once, in addition to the app's own messages", (_, message, expected) => {
  showMessages(null, ["Verified"], "INFO");
  showMessages(failed(message));
  // The repeated response must add nothing: its texts and codes are already in the box.
  showMessages(failed(message));
  expect(messageTexts()).toEqual(["info: Verified", ...expected]);
});

// Without a code, the text itself becomes the `summary`. Either way the bank's message has one,
// and that is what `closeRemarks` spares.
it.each([{ code: "A", detail: "Refused" }, { detail: "Refused" }])(
  "`closeRemarks` closes the page's own error, but not the bank's message: %o",
  (message) => {
    showMessages(failed(message));
    showMessages(null, ["Choose a row."]);
    closeRemarks();
    expect(messageTexts()).toEqual(["error: Refused"]);
  },
);

it("shows a message once if the bank sends it both with and without a code, in either order", () => {
  const answers = [failed({ code: "A", detail: "Refused" }), failed({ detail: "Refused" })];
  for (const inOrder of [answers, answers.toReversed()]) {
    // Without this, the second order would find the message of the first and prove nothing.
    closeNotificationMessages();
    for (const answer of inOrder) showMessages(answer);
    expect(messageTexts()).toEqual(["error: Refused"]);
  }
});

it("shows the app's own texts each time, and calls back when one is closed", () => {
  const closed = vi.fn();
  showMessages(null, ["Saved", "Saved"], "SUCCESS", closed);
  showMessages(null, ["Wrong"], "ERROR");
  // Still within the four seconds after which a success closes, so both "Saved" remain for the
  // comparison.
  vi.advanceTimersByTime(3000);
  showMessages(null, ["Wrong"], "ERROR");
  expect(messageTexts()).toEqual(["success: Saved", "success: Saved", "error: Wrong", "error: Wrong"]);
  // Removal goes by the object, not by its text, so the second "Saved" stays until the next line.
  closeMessage(messages[0]!);
  closeNotificationMessages("success");
  expect(closed).toHaveBeenCalledTimes(2);
  expect(messageTexts()).toEqual(["error: Wrong", "error: Wrong"]);
  closeNotificationMessages();
  expect(messageTexts()).toEqual([]);
});

it("closes messages about a success by itself after four seconds, and calls back only once", () => {
  const closed = vi.fn();
  for (const severity of ["SUCCESS", "CONFIRMATION", "WARN", "DONE", "ERROR"]) showMessages(null, [severity], severity, closed);
  // The timer of this message still runs out later, but finds it gone and doesn't call back again.
  closeMessage(messages[0]!);
  vi.advanceTimersByTime(3999);
  expect(messages).toHaveLength(4);
  vi.advanceTimersByTime(1);
  expect(messageTexts()).toEqual(["warn: WARN", "done: DONE", "error: ERROR"]);
  // One call is for SUCCESS, closed by hand, the other for CONFIRMATION, closed by its timer.
  expect(closed).toHaveBeenCalledTimes(2);
});

it("replaces earlier messages by a prompt for the second factor, for four seconds", () => {
  const invitation = { code: "PERN_AUTH_0003", detail: "Challenged" };
  showMessages(null, ["Earlier"], "ERROR");
  // There is no prompt for this kind, and none can be read from "{" below. So earlier messages
  // stay, and the invitation isn't shown either.
  showMessages(failed(invitation, 417, '{"authType":"SEC_QUE"}'));
  showMessages(failed(invitation, 417, "{"));
  expect(messageTexts()).toEqual(["error: Earlier"]);
  const challenge = failed(invitation, 417, '{"authType":"OTP"}');
  // The prompt appears only while this screen is open. The `catch` keeps a rejection from being
  // reported as unhandled.
  showAuthScreen(challenge, { url: "transfers" }, async () => {}).catch(() => {});
  showMessages(challenge);
  expect(messageTexts()).toEqual([]);
  // Earlier messages went at once, the prompt comes after 1000 ms, and its closing is due 5000 ms
  // after the call: four seconds on view.
  vi.advanceTimersByTime(1000);
  expect(messageTexts()).toEqual(["info: Please enter the OTP below to proceed."]);
  vi.advanceTimersByTime(4000);
  expect(messageTexts()).toEqual([]);

  showMessages(challenge);
  closeAuthScreen(); // before the prompt is shown
  vi.advanceTimersByTime(1000);
  expect(messageTexts()).toEqual([]);
});

it("notes that the transaction password has expired", () => {
  // The flag is set only for status 417. As the code isn't the invitation's, the message is shown
  // like an ordinary error.
  showMessages(failed({ code: "PERN_TPIN_EXPIRED", detail: "Expired" }, 417));
  expect(tpinExpiredFlag.get()).toBe(true);
  expect(messageTexts()).toEqual(["error: Expired"]);
});

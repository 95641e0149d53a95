/*
 * Takes two challenges through the screens as the phone app shows them. A refused call opens the
 * screen, the keyboard fills it in, and the callback reads the answer from the header that
 * `showAuthScreen` passes to it.
 */
import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { observer } from "mobx-react-lite";
import { beforeAll, expect, test, vi } from "vitest";
import { FailedCall } from "@/base-models/request";
import { onTFAScreen, showAuthScreen } from "@/base-models/second-factor";
import { Component, locateComponent } from "@/framework/component";
import { signIn } from "@/test/bank";
import { show } from "@/test/show";

// Vitest moves these mocks above the imports, so the screens already find a phone when they load.
// The other exports of the device module stay real.
vi.mock("@/base-models/device", async (original) => ({ ...(await original<object>()), shellDevice: "ANDROID" }));
vi.mock("@/base-models/platform", () => ({ getInstance: async () => ({ callBehaviour: () => "" }) }));

beforeAll(() =>
  Promise.all(["generic-authentication", "tpin-screen", "offline-otp-tpin-screen"].map((name) => locateComponent(name, "2fa"))),
);

const Page = observer(() => onTFAScreen.get() && <Component name="generic-authentication" family="2fa" />);

// The passcode of the first case arrives encrypted, so only its form is checked: at least 300
// letters, digits, underscores or percent signs. In the second case, the answer holds the values
// just as they were typed.
test.each([
  ["TPIN", "7654321{Enter}", { tpin: expect.stringMatching(/^[\w%]{300,}$/) }],
  ["OTP_TPIN", "7654321{Tab}{Tab}AB12{Tab}123456789{Enter}", { tpin: "7654321", tokenNumber: "AB12", offlineOTP: "123456789" }],
])("in the phone app, the passcode has seven digits and a token replaces the SMS: %s", async (authType, typed, answer) => {
  signIn("retail");
  show(<Page />);
  const refused = new FailedCall(417, undefined, () => JSON.stringify({ authType, referenceNo: "100" }));
  const call = showAuthScreen(refused, { url: "payments" }, async (headers) => JSON.parse(headers["X-CHALLENGE_RESPONSE"]!));
  await screen.findByLabelText(/Transaction Passcode$/);
  // Typing needs no click first, because the passcode field takes the focus.
  await userEvent.keyboard(typed);
  expect(await call).toEqual({ authType, referenceNo: "100", ...answer });
});

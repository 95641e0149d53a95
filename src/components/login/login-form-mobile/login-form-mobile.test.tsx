/*
 * Tests the login with a PIN from the form to the leaving of the page, against the test bank.
 * Before each test a phone is registered, its token is stored behind a PIN, and the PIN field is
 * opened, so a test can begin by typing. Preferences and the record of page changes are shared,
 * and therefore reset each time.
 */
import { screen, waitFor } from "@testing-library/react";
import { beforeEach, expect, it, vi } from "vitest";
import { PinPattern, Preferences } from "@/base-models/plugins/shell";
import { baseService } from "@/base-models/service-base";
import { Component, provide } from "@/framework/component";
import { publicModel } from "@/framework/view-model/public-model";
import { bank, signIn } from "@/test/bank";
import { press, type } from "@/test/open";
import { show } from "@/test/show";
import pinLogin from "../pin-login/pin-login.screen";
import loginForm from "./login-form-mobile.screen";
import { askForPush } from "./push-question";

// Hoisted above the imports, so that modules which look at the user agent while loading already
// see the phone app.
vi.hoisted(() => vi.spyOn(navigator, "userAgent", "get").mockReturnValue("Android quma-mobile"));

/**
 * Records where the login leads, without leaving the page.
 */
const left = vi.spyOn(location, "assign").mockImplementation(() => {});
const widget = { username: "", digisignFlag: false, landingModule: "", landingComponent: "" };

/**
 * Registers the phone for the user who is signed in, so `signIn` has to come first. The answer
 * holds the token that the PIN will release.
 */
const addPhone = (): Promise<{ JWTToken: string }> => baseService.add({ url: "mobileClient", data: "{}" });

/** Opens the field for the PIN, on the phone of a user who has set one up. */
beforeEach(async () => {
  // Calls from an earlier test would otherwise break the check that the page was not left.
  left.mockClear();
  localStorage.clear();
  await Preferences.set({ key: "SERVER_TYPE", value: "NONTLV" });
  signIn("retail");
  const { JWTToken: token } = await addPhone();
  await PinPattern.enroll({ owner: "retail", secret: "13579", token });
  // Must be stored before the form is shown, as the form reads it on opening to decide whether to
  // offer "Login with Pin".
  await Preferences.set({ key: "alternate_preference", value: "pin" });

  // Ends the session used for registering, so that only the token can open one.
  signIn();
  publicModel.init();
  // The form loads the PIN screen by its name and family, so both have to be registered under
  // exactly these.
  provide("login-form-mobile", "login", loginForm);
  provide("pin-login", "login", pinLogin);
  show(<Component name="login-form-mobile" family="login" rootModel={widget} />);
  await press("Login with Pin");
});

/**
 * Retries until the alert has the text. A part of it is enough, so "Quick login failed." matches
 * the longer message.
 */
const alert = (text: string) => waitFor(() => expect(screen.getByRole("alert")).toHaveTextContent(text));
const typePin = (pin: string) => type("Enter Pin", pin);

it("logs in with the right PIN after a wrong one, and asks whether the app may send notifications", async () => {
  await typePin("00000");
  await alert("Invalid Pin");
  await typePin("13579");
  // The question comes before the page is left, so the login can't finish without an answer.
  await press("Allow");
  await waitFor(() => expect(left).toHaveBeenCalledWith("/home.html"));
  expect((await Preferences.get({ key: "push_status" })).value).toBe("ALLOWED");
});

it("asks each user of the phone only once whether the app may send notifications, even if they take turns", async () => {
  const status = async () => (await Preferences.get({ key: "push_status" })).value;
  const answer = async (user: string, button: string) => {
    const asked = askForPush(user);
    await press(button);
    await asked;
  };
  await answer("retail", "Allow");
  // Differs only in case, so it's the same user. If a question came up here, nobody would answer
  // it and the test would time out.
  await askForPush("Retail");
  await answer("saver", "Disallow");
  // Puts the saver's answer aside and brings back the one of "retail", without a question.
  await askForPush("retail");
  expect(await status()).toBe("ALLOWED");
  await askForPush("saver");
  expect(await status()).toBe("DISALLOWED");

  await Preferences.remove({ key: "push_status" }); // as after switching notifications off
  // The last user was "saver", whose answer has just been removed. The one of "retail" was kept
  // under its own key and is still found; "saver" has none left and is asked again.
  await askForPush("retail");
  await answer("saver", "Allow");
});

it("forgets the PIN after three wrong attempts, and no longer offers it", async () => {
  // The characters only make the loop run three times.
  for (const _ of "123") {
    await typePin("00000");
    await screen.findByRole("alert");
  }
  await alert("Maximum number of attempts have been exceeded");
  expect(screen.getByLabelText("Password")).toBeVisible();
  expect(screen.queryByRole("button", { name: "Login with Pin" })).toBeNull();
  // Even the right PIN is refused now, so the lock is kept by the plugin and not just by the form.
  await expect(PinPattern.unlock({ secret: "13579" })).rejects.toMatchObject({ code: "locked" });
});

// Each row lets one request fail. A status below 500 gives the text of that step, so 401 at
// `validateDevice` says "Quick login failed.", while 503 at the same step gives the general text.
it.each([
  ["POST session/nonce", 401, "Token validation failed."],
  ["PUT mobileClient/validateDevice", 401, "Quick login failed."],
  ["GET me", 401, "User Authentication for quick login failed."],
  ["PUT mobileClient/validateDevice", 503, "Login failed. Please login after sometime."],
])("if %s fails with status %i, says why the PIN login failed and leaves no session", async (address, status, text) => {
  bank.fail(address, status);
  await typePin("13579");
  await alert(text);
  expect(screen.getByLabelText("Password")).toBeVisible();
  // Once the nonce request has succeeded there is a session, so in the later rows this holds only
  // if the failed login has ended it.
  expect((await fetch("/pern/v1/me")).status).toBe(401);
});

it("doesn't call the PIN wrong if there is no connection", async () => {
  // Only the next request fails, so the second attempt reaches the bank. A rejected fetch has no
  // status, which leads to the text about the connection.
  vi.spyOn(globalThis, "fetch").mockRejectedValueOnce(new TypeError("Failed to fetch"));
  await typePin("13579");
  await alert("Please Check your Internet Connection");
  await press("Login with Pin");
  await typePin("13579");
  await press("Allow");
  await waitFor(() => expect(left).toHaveBeenCalledWith("/home.html"));
});

it("ends the session if the user goes back to the password while the PIN login is still running", async () => {
  // Holds back the answer to the last step, when the session is already open but the login isn't
  // finished.
  const release = bank.hold("GET me");
  await typePin("13579");
  await waitFor(() => expect(bank.calls.at(-1)).toMatchObject({ address: "GET me" }));
  await press("Close pin login");
  release();
  await waitFor(() => expect(bank.calls.at(-1)).toMatchObject({ address: "DELETE session", status: 200 }));
  // Checked after the session has ended, when a late redirect would already have shown.
  expect(left).not.toHaveBeenCalled();
});

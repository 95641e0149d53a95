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

vi.hoisted(() => vi.spyOn(navigator, "userAgent", "get").mockReturnValue("Android quma-mobile"));

const left = vi.spyOn(location, "assign").mockImplementation(() => {});
const widget = { username: "", digisignFlag: false, landingModule: "", landingComponent: "" };

const addPhone = (): Promise<{ JWTToken: string }> => baseService.add({ url: "mobileClient", data: "{}" });

/** The phone of a user who has set up a PIN, at its next start. */
beforeEach(async () => {
  left.mockClear();
  localStorage.clear();
  await Preferences.set({ key: "SERVER_TYPE", value: "NONTLV" });
  signIn("retail");
  const { JWTToken: token } = await addPhone();
  await PinPattern.enroll({ owner: "retail", secret: "13579", token });
  await Preferences.set({ key: "alternate_preference", value: "pin" });

  signIn();
  publicModel.init();
  provide("login-form-mobile", "login", loginForm);
  provide("pin-login", "login", pinLogin);
  show(<Component name="login-form-mobile" family="login" rootModel={widget} />);
  await press("Login with Pin");
});

const alert = (text: string) => waitFor(() => expect(screen.getByRole("alert")).toHaveTextContent(text));
const typePin = (pin: string) => type("Enter Pin", pin);

it("signs in by the PIN, and asks once whether it may send notifications", async () => {
  await typePin("00000");
  await alert("Invalid Pin");
  await typePin("13579");
  await press("Allow");
  await waitFor(() => expect(left).toHaveBeenCalledWith("/home.html"));
  expect((await Preferences.get({ key: "push_status" })).value).toBe("ALLOWED");
});

it("forgets the PIN after the third wrong one", async () => {
  for (const _ of "123") {
    await typePin("00000");
    await screen.findByRole("alert");
  }
  await alert("Maximum number of attempts have been exceeded");
  await expect(PinPattern.unlock({ secret: "13579" })).rejects.toMatchObject({ code: "locked" });
});

it.each([
  ["POST session/nonce", "Token validation failed."],
  ["PUT mobileClient/validateDevice", "Quick login failed."],
  ["GET me", "User Authentication for quick login failed."],
])("asks for the password where %s is refused", async (address, text) => {
  bank.fail(address, 401);
  await typePin("13579");
  await alert(text);
  expect(screen.getByLabelText("Password")).toBeVisible();
});

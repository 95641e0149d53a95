import { screen, waitFor } from "@testing-library/react";
import { beforeEach, expect, test, vi } from "vitest";
import { open, press } from "@/test/open";
import type { FacebookScript } from "./facebook/facebook.screen";
import type { LinkedInScript } from "./linkedin/linkedin.screen";
import { socialNetworks } from "./networks";

const appended = vi.spyOn(document.head, "append");
/** Simulates that the network's script loads, or fails to load. */
const scripts = (arrive: boolean) =>
  appended.mockImplementation(
    (script) => void queueMicrotask(() => (script as HTMLScriptElement)[arrive ? "onload" : "onerror"]?.(new Event("") as never)),
  );

beforeEach(() => {
  appended.mockClear();
  socialNetworks.facebook = { script: "https://network.example/sdk.js", id: "1234567890123456" };
  socialNetworks.linkedin = { script: "https://work.example/in.js", id: "abcdefghij1234" };
});

test("a network that isn't set up or can't be reached is shown as not available", async () => {
  socialNetworks.facebook.script = "";
  await open("social-media", { params: { social_media_type: "facebook" } });
  expect(await screen.findByText("Facebook isn't available here.")).toBeVisible();
  expect(appended).not.toHaveBeenCalled();
  socialNetworks.facebook.script = "https://network.example/blocked.js";
  scripts(false);
  document.body.replaceChildren();
  await open("social-media", { params: { social_media_type: "facebook" } });
  expect(await screen.findByText("Facebook isn't available here.")).toBeVisible();
});

test("after the user has signed in, the screen receives the network's response", async () => {
  scripts(true);
  const callback = vi.fn();
  const network = {
    init: vi.fn(),
    getLoginStatus: (then) => then({ status: "unknown" }),
    login: vi.fn((then) => then({ authResponse: {} })),
    api: vi.fn((_url, _query, then) => then({ name: "Asha" })),
  } satisfies FacebookScript;
  vi.stubGlobal("FB", network);
  await open("social-media", { params: { social_media_type: "facebook", api: "USER_FRIENDS", callback } });
  await press("Click Here to Login to Facebook");
  await waitFor(() => expect(callback).toHaveBeenCalledWith({ name: "Asha" }));
  expect(network.init).toHaveBeenCalledWith({ appId: "1234567890123456", cookie: true, xfbml: true, status: true, version: "v2.9" });
  expect(network.login).toHaveBeenCalledWith(expect.anything(), { scope: "public_profile,email,user_friends" });
  expect(network.api.mock.calls[0]?.[0]).toBe("me/friends");
});

test("the user is signed out of the professional network as soon as the profile has arrived", async () => {
  scripts(true);
  const events: unknown[] = [];
  const network = {
    init: vi.fn(),
    User: { authorize: (then) => then(), logout: () => events.push("signed out") },
    API: { Profile: () => ({ fields: () => ({ result: (then) => then({ firstName: "Asha" }) }) }) },
  } satisfies LinkedInScript;
  vi.stubGlobal("IN", network);
  await open("social-media", { params: { social_media_type: "linkedin", callback: (answer: unknown) => events.push(answer) } });
  await press("Click Here to Login to LinkedIn");
  expect(events).toEqual([{ firstName: "Asha" }, "signed out"]);
});

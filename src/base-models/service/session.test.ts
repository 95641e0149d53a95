/*
 * Sends calls through `baseService` to a simulated bank and checks how the service layer handles
 * request tokens, second factors and sessions that end. The bank can hold back a response, issue
 * codes and expire a session, while a stubbed `fetch` gives the responses that a test wants to
 * dictate. The outcome is read from the caller's promise, from observables such as `onTFAScreen`,
 * and from the calls that reached the bank. An observer of `sessionExpired` is an input as well:
 * `endSession` ignores a 419 without one, so some tests run an `autorun` in the dialog's place.
 */
import { users } from "@sandbox/data/users";
import { waitFor } from "@testing-library/react";
import { autorun } from "mobx";
import { beforeEach, describe, expect, it, test, vi } from "vitest";
import { authViewModel, closeAuthScreen, onTFAScreen } from "@/base-models/second-factor";
import { baseService, endReason, getFirstTokens, sessionExpired } from "@/base-models/service-base";
import { mainModel } from "@/framework/view-model/main-model";
import { publicModel } from "@/framework/view-model/public-model";
import { bank, signIn } from "@/test/bank";
import {
  address,
  answerWith,
  callAnything,
  count,
  done,
  failure,
  fetchPreferences,
  messageTexts,
  savePreferences,
  savings,
  stopCheque,
} from "@/test/calls";

callAnything();

describe("request tokens", () => {
  it("are enough for any number of parallel calls, whenever the responses arrive", async () => {
    const release = [bank.hold("GET accounts"), bank.hold("POST session/nonce")];
    // `throttle: false` keeps the reads from sharing one call, so 40 are really sent. The writes
    // have different ids, so that none is refused as a repetition of a pending one.
    const reads = Array.from({ length: 40 }, () => baseService.fetch({ url: "accounts", throttle: false }));
    const writes = Array.from({ length: 40 }, (_, id) => failure(baseService.remove({ url: "contents/{id}" }, { id })));
    for (const letGo of release.reverse()) letGo();
    await Promise.all(reads);
    for (const { status } of await Promise.all(writes)) expect(status).toBe(404); // without a valid token it would be 403
    expect(count("POST session/nonce")).toBeLessThan(10);
  });

  it("delay no call while there are some left", async () => {
    await fetchPreferences();
    const release = bank.hold("POST session/nonce");
    // The refill is held during the whole loop and each call is awaited, so a call that waited for
    // it would hang the test. The count of 2 includes the refill that is still held.
    for (let call = 0; call < 14; call++) await baseService.fetch({ url: "accounts", throttle: false });
    expect(count("POST session/nonce")).toBe(2);
    release();
  });

  it("are kept after a lost connection or an unreadable header", async () => {
    await fetchPreferences();
    const { fetch } = globalThis;
    vi.stubGlobal("fetch", () => Promise.reject(new TypeError("offline")));
    await failure(baseService.fetch({ url: "accounts" }));
    // `keepTokens` finds no list in these: the first isn't JSON, the second parses to null, and
    // the third has a number as its `nonce`. The tokens that are already there must stay.
    for (const header of ["{", "null", '{"nonce":5}']) {
      vi.stubGlobal("fetch", async () => Response.json(done, { headers: { "x-nonce": header } }));
      await savePreferences("red");
    }
    vi.stubGlobal("fetch", fetch);
    for (let call = 0; call < 20; call++) await savePreferences(`${call}`);
    expect(await fetchPreferences()).toMatchObject({ colour: "19" });
  });
});

describe("a second factor", () => {
  beforeEach(() => {
    users.find(({ userName }) => userName === "retail")!.factor = "OTP";
  });
  const isChallenged = () => waitFor(() => expect(onTFAScreen.get()).toBe(true));
  // The default is evaluated at each call, so `answer()` looks up the code for the challenge that
  // is on the screen at that moment, even if it has replaced an earlier one.
  const answer = (code = bank.codes.find(({ reference }) => reference === authViewModel.get()?.challenge.referenceNo)!.code) =>
    authViewModel.get()!.submit2fa({ otp: code, referenceNo: authViewModel.get()!.challenge.referenceNo });

  it("is requested until it's right, and the caller gets only the final response", async () => {
    const call = stopCheque();
    await isChallenged();
    expect(authViewModel.get()?.challenge).toMatchObject({ authType: "OTP", attemptsLeft: 3 });
    await answer("wrong");
    expect(authViewModel.get()?.challenge).toMatchObject({ attemptsLeft: 2 });
    expect(messageTexts()).toEqual(["Your entry is wrong or no longer valid."]);
    await answer();
    expect((await call).getResponseStatus()).toBe(200);
    expect(onTFAScreen.get()).toBe(false);
  });

  it("is requested for one call after the other", async () => {
    const ended: string[] = [];
    const end = (name: string) => () => ended.push(name);
    const profile = { attr_name: "EMAIL", attr_value: "asha@example.com" };
    stopCheque().then(end("cheque"), end("cheque failed"));
    await isChallenged();
    const first = authViewModel.get();
    baseService.update({ url: "me/party", body: profile }).then(end("profile"), end("profile failed"));
    // Two codes mean that the bank has challenged the second call as well. The screen must still
    // hold the first challenge, or the user would enter the code of one call for the other.
    await waitFor(() => expect(bank.codes).toHaveLength(2));
    expect(authViewModel.get()).toBe(first);
    await answer();
    await waitFor(() => expect(authViewModel.get()?.currentContext.url).toBe("me/party"));
    await answer();
    await waitFor(() => expect(ended).toEqual(["cheque", "profile"]));
  });

  it("fails the call if the user cancels, and is requested again at the next try", async () => {
    const error = vi.fn();
    const call = stopCheque(error);
    await isChallenged();
    expect(error).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ status: 417 }));
    authViewModel.get()!.cancel();
    expect(await failure(call)).toMatchObject({ status: 0, statusText: "abort" });
    const again = stopCheque();
    await isChallenged();
    await answer();
    await again;
  });

  it("fails all reads that share the call if the user leaves the screen", async () => {
    const challenge = { headers: { "x-challenge": '{"authType":"OTP","referenceNo":"1"}' }, status: 417 };
    const fetch = answerWith(() => Response.json({}, challenge));
    // Both reads have the same address, so `readShared` gives them one call. Leaving the screen
    // rejects it for both and removes it from the shared reads at once, so the third read is sent
    // again: 2 calls for 3 reads.
    const readers = [failure(fetchPreferences()), failure(fetchPreferences())];
    await isChallenged();
    closeAuthScreen();
    for (const reader of readers) expect(await reader).toMatchObject({ statusText: "abort" });
    fetchPreferences().catch(() => {});
    await isChallenged();
    expect(fetch).toHaveBeenCalledTimes(2);
  });

  it("that is being sent when the user leaves still returns the final response to the caller", async () => {
    const call = stopCheque();
    await isChallenged();
    // Held after the challenge has arrived, so it's the second sending, with the code, that waits.
    // Closing the screen now mustn't reject the call, as the bank may already be carrying it out.
    const release = bank.hold(`PATCH ${address(savings)}`);
    const sending = answer();
    closeAuthScreen();
    expect(onTFAScreen.get()).toBe(false);
    release();
    await sending;
    expect((await call).getResponseStatus()).toBe(200);
  });

  it("fails the call if its challenge can't be read", async () => {
    answerWith(() => Response.json({ message: { code: "PERN_AUTH_0003" } }, { status: 417, headers: { "x-challenge": "{" } }));
    expect(await failure(savePreferences("red"))).toMatchObject({ status: 417 });
    expect(onTFAScreen.get()).toBe(false);
  });
});

describe("the end of a session", () => {
  it("opens the dialog, and no more calls are sent", async () => {
    await fetchPreferences();
    // Observing `sessionExpired` sets `hasDialog`, without which `endSession` ignores the 419.
    // Disposing of the autorun at the end unsets it again.
    const dialog = autorun(() => sessionExpired.get());
    bank.expire();
    expect(await failure(savePreferences("red"))).toMatchObject({ status: 419 });
    expect(sessionExpired.get()).toBe(true);
    expect(await failure(savePreferences("red"))).toMatchObject({ statusText: "abort" });
    expect(bank.sent("PUT me/preferences")).toHaveLength(1);
    dialog();
  });

  it("opens the dialog without a reason if the bank gives none", async () => {
    const dialog = autorun(() => sessionExpired.get());
    vi.stubGlobal("fetch", async () => new Response(null, { status: 419 }));
    await failure(savePreferences("red"));
    expect([sessionExpired.get(), endReason.get()]).toEqual([true, ""]);
    dialog();
  });

  it("doesn't stop calls on a page without the dialog, unless the user has signed out", async () => {
    await fetchPreferences();
    // Nothing observes `sessionExpired` here, so the 419 doesn't stop the page: the second write
    // is still sent and gets the bank's 401. The 420 further down stops it even so.
    bank.expire();
    expect(await failure(savePreferences("red"))).toMatchObject({ status: 419 });
    expect(await failure(savePreferences("red"))).toMatchObject({ status: 401 });

    signIn("retail");
    const release = bank.hold("GET accounts");
    const late = failure(baseService.fetch({ url: "accounts" }));
    await baseService.invalidateSession();
    release();
    expect(await late).toMatchObject({ status: 420 });
    expect(await failure(savePreferences("red"))).toMatchObject({ statusText: "abort" });
  });

  it.each([
    ["a refusal with a reason", 403, "Your user is locked."],
    ["a response that the user isn't logged in", 401, ""],
  ])("is noticed after %s if the bank no longer knows the user", async (_, status, reason) => {
    const dialog = autorun(() => sessionExpired.get());
    await baseService.fetch({ url: "me" });
    const { fetch } = globalThis;
    // `mine` is the status for the page's own check of `me`, which follows a refusal. With 200 the
    // check goes on to the bank, where `count` sees it. Another status is answered here.
    const refuse = async (mine: number) => {
      vi.stubGlobal("fetch", async (address: string, init: object) => {
        if (!address.endsWith("/me")) return Response.json({ message: { detail: "Your user is locked." } }, { status });
        return mine === 200 ? fetch(address, init) : Response.json({}, { status: mine });
      });
      await failure(baseService.fetch({ url: "parties", throttle: false }));
    };
    await refuse(200);
    await waitFor(() => expect(count("GET me")).toBe(2));
    expect(sessionExpired.get()).toBe(false);
    await refuse(401);
    await waitFor(() => expect(sessionExpired.get()).toBe(true));
    expect(endReason.get()).toBe(reason);
    dialog();
  });

  it("that belonged to an earlier page isn't reported to a visitor", async () => {
    const { fetch } = globalThis;
    // There's a single 419 to give away: the first request gets it, and later ones reach the bank.
    // The read succeeds, so it was sent again.
    const answers = [Response.json({}, { status: 419 })];
    publicModel.init();
    vi.stubGlobal("fetch", async (...call: Parameters<typeof fetch>) => answers.pop() ?? fetch(...call));
    await baseService.fetch({ url: "enumerations/locale" });
    expect(messageTexts()).toEqual([]);
  });
});

test("a page starts again without the previous user's data if the browser's session now belongs to another user", async () => {
  const left = vi.spyOn(location, "replace").mockImplementation(() => {});
  await baseService.fetch({ url: "me" });
  sessionStorage.setItem("mine", "1");
  const browser = bank.browser("maker"); // a form of another site has replaced the session
  vi.stubGlobal("fetch", browser);
  // The old session's tokens don't fit the new one, hence the 403. Once the page knows that
  // another user is signed in, `beginForAnother` stops its calls, removes the stored data and
  // loads the signed-in page.
  expect(await failure(baseService.fetch({ url: "accounts" }))).toMatchObject({ status: 403 });
  await waitFor(() => expect(left).toHaveBeenCalledWith("/home.html"));
  expect(await failure(baseService.fetch({ url: "accounts", throttle: false }))).toMatchObject({ statusText: "abort" });
  expect(sessionStorage).toHaveLength(0);
});

it("signs a user in by form and code, and keeps the first tokens for the next page", async () => {
  signIn();
  const form = "j_username=careful&j_password=Sandbox%401";
  const challenged = await baseService.login(form, "", "N");
  const { referenceNo } = JSON.parse(challenged.headers.get("x-challenge")!);
  expect((await baseService.otpLogin("j_username=careful", bank.codes[0]!.code, false, referenceNo)).status).toBe(200);
  // Starts the next page, which takes the login's tokens from `sessionStorage` and can write
  // without asking for any. `takeTokens` also removes them there, so the page started after this
  // one has to ask the bank once.
  mainModel.init();
  await getFirstTokens();
  expect(await baseService.fetch({ url: "me" })).toMatchObject({ userProfile: { userName: "careful" } });
  await savePreferences("red");
  expect(count("POST session/nonce")).toBe(0);
  mainModel.init();
  await getFirstTokens(); // no login has left tokens for this page
  expect(count("POST session/nonce")).toBe(1);

  await baseService.login("j_username=maker&j_password=Sandbox%401", "", "N");
  // Sent past `baseService`, so the tokens saved for the next page are still those of the first
  // login. `wasHandedOn` recognises them when they're refused, as the user isn't known yet, and
  // the page goes on with new ones.
  await fetch("/pern/j_security_check", { method: "POST", body: "j_username=retail&j_password=Sandbox%401" }); // in another window
  mainModel.init();
  await getFirstTokens();
  expect(await baseService.fetch({ url: "me" })).toMatchObject({ userProfile: { userName: "retail" } });
  await savePreferences("blue");
  expect(messageTexts()).toEqual([]);
});

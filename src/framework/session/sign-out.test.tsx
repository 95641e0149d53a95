/*
 * Checks how a session ends, by the user's wish or after a cancelled login, while the bank
 * answers, can't be reached or is still busy with a request. The offline tests replace `fetch`
 * with one that rejects, and an `online` event then cuts short the wait between two tries. Results
 * are read from the `DELETE session` calls, the pending mark in the local storage and `signedOut`,
 * which the tests share.
 */
import { screen, waitFor } from "@testing-library/react";
import { beforeEach, expect, test, vi } from "vitest";
import { questions } from "@/base-models/questions";
import { baseService } from "@/base-models/service-base";
import { UntilSignedOut } from "@/framework/elements/core/signed-out/signed-out";
import { bank, signIn } from "@/test/bank";
import { show } from "@/test/show";
import { endUnwantedSession, isLogoutPending, signedOut, signOut } from "./sign-out";

const left = vi.spyOn(location, "assign").mockImplementation(() => {});
const calls = () => bank.calls.filter(({ address }) => address === "DELETE session").length;

beforeEach(() => {
  // `leave` returns at once while this is set, so a value left by the previous test would make the
  // next sign-out do nothing.
  signedOut.set(false);
  localStorage.clear();
  left.mockClear();
  signIn("retail");
});

test("signing out ends the session at the bank and leaves nothing in the browser but the language", async () => {
  sessionStorage.setItem("user-locale", "ar");
  sessionStorage.setItem("sessionStorageData", '{"mine":1}');
  await signOut();
  await waitFor(() => expect(left).toHaveBeenCalledWith("/index.html?module=login"));
  // The empty local storage covers the pending mark too, which is set before the bank is told and
  // removed after its answer.
  expect([{ ...sessionStorage }, localStorage.length, calls()]).toEqual([
    { "user-locale": "ar", "sign-in-reason": expect.stringMatching(/^You have been successfully logged out/) },
    0,
    1,
  ]);
});

test("without a connection, signing out hides the user's data at once and ends the session later", async () => {
  show(<UntilSignedOut>Balance: 12,000</UntilSignedOut>);
  const { fetch } = globalThis;
  vi.stubGlobal("fetch", () => Promise.reject(new TypeError("Failed to fetch")));
  const leaving = signOut();
  expect(await screen.findByText(/We can't reach the bank to finish this./)).toBeVisible();
  expect(screen.queryByText(/Balance/)).toBeNull();
  expect([isLogoutPending(), left.mock.calls.length]).toEqual([true, 0]); // so that a page that is opened in the meantime continues
  vi.stubGlobal("fetch", fetch);
  dispatchEvent(new Event("online"));
  await leaving;
  expect([calls(), isLogoutPending(), left.mock.calls.length]).toEqual([1, false, 1]);
});

test("a sign-out that the bank doesn't know of yet stays pending if the user goes to another site", async () => {
  vi.stubGlobal("fetch", () => Promise.reject(new TypeError("Failed to fetch")));
  const leaving = signOut();
  // "delayed" is set right before the wait for `online` begins, so the event below is sure to be
  // heard.
  await waitFor(() => expect(signedOut.get()).toBe("delayed"));
  // `persisted` tells that the browser may keep the page and bring it back, so its code could
  // still go on.
  dispatchEvent(Object.assign(new Event("pagehide"), { persisted: true }));
  dispatchEvent(new Event("online"));
  // The sign-out may not finish while the bank can't be reached, so this waits 50 ms at most.
  await Promise.race([leaving, new Promise((resolve) => setTimeout(resolve, 50))]);
  expect(isLogoutPending()).toBe(true);
});

test("the session of a cancelled login ends once the bank can be reached, and the page can be used until then", async () => {
  const { fetch } = globalThis;
  vi.stubGlobal("fetch", () => Promise.reject(new TypeError("Failed to fetch")));
  // This resolves although the bank wasn't reached, because the next try runs on its own and isn't
  // awaited.
  await endUnwantedSession();
  expect([isLogoutPending(), signedOut.get()]).toEqual([true, false]);
  vi.stubGlobal("fetch", fetch);
  dispatchEvent(new Event("online"));
  await waitFor(() => expect([calls(), isLogoutPending()]).toEqual([1, false]));
});

test("signing out while a request is pending asks first, and the user can stay", async () => {
  const release = bank.hold("PUT me/preferences");
  const saved = baseService.update({ url: "me/preferences", body: { colour: "red" } });
  await waitFor(() => expect(bank.calls.some(({ address }) => address === "PUT me/preferences")).toBe(true));
  // Staying comes first: it must send nothing and leave `signedOut` unset, or the second sign-out
  // wouldn't ask again.
  for (const [yes, heard] of [
    [false, 0],
    [true, 1],
  ] as const) {
    const leaving = signOut();
    await waitFor(() => expect(questions.map(({ text }) => text)).toEqual([expect.stringMatching("still being processed")]));
    questions[0]!.answer(yes);
    await leaving;
    expect(calls()).toBe(heard);
  }
  release();
  await saved.catch(() => {}); // its session has ended
});

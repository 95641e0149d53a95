/*
 * Signs out while the bank refuses to end the session, and answers the question that follows. The
 * page may be left only once the bank has ended the session, and not at all if the user chooses to
 * stay.
 */
import { waitFor } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { questions } from "@/framework/base-models/questions";
import { bank, signIn } from "@/test/bank";
import { signOut } from "./sign-out";

/**
 * Records where the page would go without leaving it. Both tests share this spy.
 */
const left = vi.spyOn(location, "assign").mockImplementation(() => {});
const calls = () => bank.calls.filter(({ address }) => address === "DELETE session").length;

test("only who is signed out at the bank is told so, and only the language is kept", async () => {
  signIn("retail");
  sessionStorage.setItem("user-locale", "ar");
  sessionStorage.setItem("sessionStorageData", '{"mine":1}');
  // Runs once per character, so two calls fail: the first attempt and the first retry. The third
  // succeeds.
  for (const _ of "12") bank.fail("DELETE session");
  // Not awaited yet, as it can't finish before the questions are answered.
  const leaving = signOut();
  await waitFor(() => expect(questions).toHaveLength(1));
  expect(questions[0]!.title).toBe("You Are Still Signed In");
  questions[0]!.answer(true);
  await waitFor(() => expect(calls()).toBe(2));
  expect(left).not.toHaveBeenCalled();
  await waitFor(() => expect(questions).toHaveLength(1));
  questions[0]!.answer(true);
  await leaving;
  await waitFor(() => expect(left).toHaveBeenCalledWith("/index.html?module=login"));
  expect({ ...sessionStorage }).toEqual({ "user-locale": "ar" });
});

test("who stays is still signed in", async () => {
  signIn("retail");
  // Otherwise the navigation of the test above would still count.
  left.mockClear();
  bank.fail("DELETE session");
  const leaving = signOut();
  await waitFor(() => expect(questions).toHaveLength(1));
  questions[0]!.answer(false);
  await leaving;
  expect(left).not.toHaveBeenCalled();
});

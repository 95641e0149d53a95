/*
 * Tests both ways to set a new transaction password: with the current one, and with a one-time
 * code if it was forgotten. Both fill in the same form and compare the sandbox user's stored value
 * before or after the bank's answer.
 */
import { tpin, users } from "@sandbox/data/users";
import { screen, waitFor } from "@testing-library/react";
import { expect, test } from "vitest";
import { authViewModel } from "@/base-models/second-factor";
import { bank } from "@/test/bank";
import { open, press, type } from "@/test/open";

/**
 * Leaves the current password to the caller, since only one of the two screens asks for it.
 */
const choose = async (password: string) => {
  await type("New Transaction Password", password);
  await type("Re-enter New Transaction Password", password);
  await press("Submit");
};
const tpinOf = (name: string) => users.find(({ userName }) => userName === name)!.tpin;

test("the transaction password can be changed with the current one, and must differ from the login password", async () => {
  await open("change-tpin");
  await type("Current Transaction Password", "7654321");
  await choose("Harb0ur#view");
  expect(await screen.findByText("The current transaction password is incorrect.")).toBeVisible();
  // Each refusal empties the form, so the current password has to be typed again for each attempt.
  await type("Current Transaction Password", tpin);
  await choose("Sandbox@1");
  expect(await screen.findByText("Your login password and transaction password must differ.")).toBeVisible();
  await type("Current Transaction Password", tpin);
  await choose("Harb0ur#view");
  expect(await screen.findByText("Your transaction password has been changed.")).toBeVisible();
  expect(tpinOf("retail")).toBe("Harb0ur#view");
});

test("a forgotten transaction password can be replaced with a one-time code", async () => {
  await open("set-tpin");
  await choose("Harb0ur#view");
  // The request now waits for the second factor, and until the code is confirmed the old
  // transaction password remains in place.
  await waitFor(() => expect(authViewModel.get()).toBeDefined());
  expect(tpinOf("retail")).toBe(tpin);
  const { challenge, submit2fa } = authViewModel.get()!;
  // Passes the code straight to the view model instead of typing it into a dialog. The reference
  // number ties it to this challenge.
  await submit2fa({ otp: bank.codes[0]!.code, referenceNo: challenge.referenceNo });
  expect(await screen.findByText("Your transaction password has been changed.")).toBeVisible();
  expect(tpinOf("retail")).toBe("Harb0ur#view");
});

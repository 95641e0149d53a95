/*
 * Encrypts values with the key of the sandbox's bank and has that bank's own code decrypt them.
 */
import { decrypted, encryption } from "@sandbox/server/encryption";
import { expect, test } from "vitest";
import { bank, signIn } from "@/test/bank";
import { encrypt } from "./encrypt";

test("the bank reads what was encrypted, in the same order and with one salt", async () => {
  signIn();
  const secrets = await encrypt(["Sandbox@1", "गुप्त शब्द "]);
  expect(secrets.map(decrypted)).toEqual(["Sandbox@1", "गुप्त शब्द "]);
  expect(await encrypt("1234")).toHaveLength(1);
  // One for each call, not for each value: three values were encrypted in two calls.
  expect(bank.sent("POST salt")).toHaveLength(2);
});

test("a bank without a key gets the values as typed", async () => {
  signIn();
  encryption.enabled = false;
  expect(await encrypt("1234")).toEqual(["1234"]);
  expect(bank.sent("POST salt")).toHaveLength(0);
});

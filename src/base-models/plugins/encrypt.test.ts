/*
 * Runs the encryption of passwords against the sandbox bank and decrypts the results with the
 * sandbox's own code. The requests that the bank has recorded show how often a key or salt was
 * fetched.
 */
import { decrypted, encryption } from "@sandbox/server/encryption";
import { expect, test } from "vitest";
import { bank, signIn, tell } from "@/test/bank";
import { encrypt, getReady } from "./encrypt";

test("the bank can decrypt values that were encrypted together, in the same order and with one salt", async () => {
  type Key = { publicKeyDTO: Record<string, string> };
  // Some banks don't send the key a second time under this name.
  tell("GET publicKey", ({ publicKeyDTO: { publicKey: _, ...key } }: Key) => ({ publicKeyDTO: key }));
  signIn();
  const secrets = await encrypt(["Sandbox@1", "गुप्त शब्द "]);
  expect(secrets.map((secret) => decrypted(String(secret)))).toEqual(["Sandbox@1", "गुप्त शब्द "]);
  const [bare] = await encrypt("1234", "bare");
  expect(decrypted(String(bare), "bare")).toBe("1234");
  expect(() => decrypted(String(bare))).toThrow();
  expect(await encrypt("1234")).toHaveLength(1);
  // One salt for each call of `encrypt`, not for each value: the pair, the bare PIN and the last
  // PIN make three.
  expect(bank.sent("POST salt")).toHaveLength(3);
});

test("values stay as entered if the bank has no key", async () => {
  signIn();
  encryption.enabled = false;
  expect(await encrypt("1234")).toEqual(["1234"]);
  expect(bank.sent("POST salt")).toHaveLength(0);
});

test("a key that was requested in advance is used once, and requested again if that failed", async () => {
  signIn();
  const countReads = () => bank.calls.filter(({ address }) => address === "GET publicKey").length;
  getReady();
  await encrypt("1234");
  expect(countReads()).toBe(1);
  await encrypt("1234");
  // The first `encrypt` has used up the key from `getReady`, so the second requests its own: 1 + 1
  // = 2.
  expect(countReads()).toBe(2);
  bank.fail("GET publicKey");
  getReady();
  // The failed advance request doesn't reach the caller, as `encrypt` then fetches a key and salt
  // anew.
  expect((await encrypt("1234")).map((secret) => decrypted(String(secret)))).toEqual(["1234"]);
});

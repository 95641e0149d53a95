/*
 * Runs `signIn` against the test bank with an unusable public key.
 */
import { expect, test } from "vitest";
import { bank, signIn as open, tell } from "@/test/bank";
import { signIn } from "./sign-in";

test("if the bank's key is invalid, the password isn't sent and the login ends as an outage, not as a connection problem", async () => {
  // Encryption fails with this key, `signIn` turns that error into an undefined form, and the
  // outage is returned before any login request.
  tell("GET publicKey", () => ({ publicKeyDTO: { modulus: "string", publicExponent: "string" } }));
  open();
  expect(await signIn({ username: "retail", password: "Sandbox@1", userType: "", epiLogin: false })).toEqual({ kind: "outage", text: "" });
  expect(bank.sent("POST j_security_check")).toHaveLength(0);
});

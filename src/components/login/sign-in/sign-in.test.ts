import { expect, test } from "vitest";
import { bank, signIn as open, tell } from "@/test/bank";
import { signIn } from "./sign-in";

test("a password isn't sent where the bank's key can't be read, and that isn't the user's connection", async () => {
  tell("GET publicKey", () => ({ publicKeyDTO: { modulus: "string", publicExponent: "string" } }));
  open();
  expect(await signIn({ username: "retail", password: "Sandbox@1", userType: "", epiLogin: false })).toEqual({ kind: "outage", text: "" });
  expect(bank.sent("POST j_security_check")).toHaveLength(0);
});

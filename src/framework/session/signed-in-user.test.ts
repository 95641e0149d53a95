/*
 * Checks that a lookup refused for its outdated request tokens is repeated: the first 200 belongs
 * to the first lookup, the 403 and the last 200 to the second.
 */
import { expect, test, vi } from "vitest";
import { publicModel } from "@/framework/view-model/public-model";
import { bank, signIn } from "@/test/bank";
import { signedInUser } from "./signed-in-user";

test("the user is found even if a login in another window has replaced the session and the page's request tokens", async () => {
  signIn("retail");
  publicModel.init();
  await signedInUser(); // the response brings tokens
  vi.stubGlobal("fetch", bank.browser("retail"));
  expect(await signedInUser()).toMatchObject({ userName: "retail" });
  expect(bank.calls.filter(({ address }) => address === "GET me").map(({ status }) => status)).toEqual([200, 403, 200]);
});

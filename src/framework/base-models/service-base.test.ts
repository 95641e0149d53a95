/*
 * Checks that request tokens are fetched ahead of the first call.
 */
import { expect, it } from "vitest";
import { bank, signIn } from "@/test/bank";
import { baseService } from "./service-base";

it("gets request tokens before the first call", async () => {
  signIn("retail");
  // `toMatchObject` tolerates further members, such as the methods added to an answer.
  await expect(baseService.fetch({ url: "me" })).resolves.toMatchObject({ segment: "RETAIL" });
  expect(bank.calls.map(({ address }) => address)).toEqual(["POST session/nonce", "GET me"]);
});

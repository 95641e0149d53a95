import { expect, test } from "vitest";
import type { DashboardContext } from "@/framework/dashboard-context";
import { bank, signIn } from "@/test/bank";
import { codeDelivery } from "./code-delivery";

// The forms in which a number is registered or changed are the bank's own.
test.each<[where: string, Partial<DashboardContext>, address: RegExp]>([
  ["usual way", {}, /^POST 2fa\/77\/resend$/],
  ["number that is being registered", { regOTPMobResendFirstScreen: true }, /^POST cz\/v1\/2fa\/77\/resend$/],
  ["number that is being changed", { currentMobResend: true }, /^POST cz\/v1\/2fa\/77\/[^/]+\/resend$/],
])("another code goes to the %s", async (_, state, address) => {
  signIn("retail");
  await codeDelivery("77", { userData: {}, ...state } as DashboardContext)
    .resend()
    .catch(() => {}); // the bank knows no such challenge
  expect(bank.calls.map(({ address }) => address).filter((address) => address.includes("2fa/77"))).toEqual([
    expect.stringMatching(address),
  ]);
});

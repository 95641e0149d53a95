import { expect, test } from "vitest";
import type { DashboardContext } from "@/framework/dashboard-context";
import { bank, signIn } from "@/test/bank";
import { codeDelivery } from "./code-delivery";

// The screens that register or change a mobile number belong to the bank and aren't part of this project. So the dashboard's flags are set
// here.
test.each<[where: string, Partial<DashboardContext>, address: RegExp]>([
  ["in the usual way", {}, /^POST 2fa\/77\/resend$/],
  ["for a number that is being registered", { regOTPMobResendFirstScreen: true }, /^POST cz\/v1\/2fa\/77\/resend$/],
  ["for a number that is being changed", { currentMobResend: true }, /^POST cz\/v1\/2fa\/77\/[^/]+\/resend$/],
])("another code is requested %s", async (_, state, address) => {
  signIn("retail");
  await codeDelivery("77", { userData: {}, ...state } as DashboardContext)
    .resend()
    .catch(() => {}); // the sandbox doesn't know this challenge
  expect(bank.calls.map(({ address }) => address).filter((address) => address.includes("2fa/77"))).toEqual([
    expect.stringMatching(address),
  ]);
});

import { parties } from "@sandbox/data/parties";
import { configured } from "@sandbox/settings/system-configuration";
import { expect, test } from "vitest";
import type { DashboardContext } from "@/framework/dashboard-context";
import { mainModel } from "@/framework/view-model/main-model";
import { bank, signIn } from "@/test/bank";
import { createDashboard } from "../dashboard";
import { startNotices } from "./start-notices";

/** What a user is told whose password expires in some days. */
async function noticesFor(user: string, pwdExpiryWarningDays: number, segment = "RETAIL"): Promise<string[]> {
  signIn(user);
  await createDashboard(mainModel).begin(); // what he is offered is known now
  const reader = {
    userData: { userProfile: { pwdExpiryWarningDays, partyId: { value: "000412" } } },
    appData: { segment },
  } as DashboardContext;
  return (await startNotices(reader)).map(({ kind, name }) => name ?? kind);
}

test("a customer is asked for an e-mail address that the bank lacks or hasn't verified, and told when the password expires", async () => {
  expect(await noticesFor("retail", 0)).toEqual([]);
  expect(await noticesFor("newcomer", 3)).toEqual(["verify-email", "pwd-expiry-alert"]);
  parties.asha.personalDetails.email = "";
  expect(await noticesFor("retail", 0)).toEqual(["update-email"]);
  expect(await noticesFor("retail", 0, "CORP")).toEqual([]);
});

test("a customer is told once the KYC should have been renewed", async () => {
  bank.moveOn(21);
  expect(await noticesFor("retail", 0)).toEqual(["reKYCDueDetail"]);
});

test("without the bank's layer, nobody is asked for what its screens alone can do", async () => {
  document.documentElement.dataset.bankLayer = "off";
  bank.moveOn(21);
  expect(await noticesFor("newcomer", 3)).toEqual(["pwd-expiry-alert"]);
  expect(await noticesFor("retail", 0)).toEqual([]);
  delete document.documentElement.dataset.bankLayer;
});

test("administrators are told of an entity that lacks what it needs", async () => {
  expect(await noticesFor("adminmaker", 0, "ADMIN")).toEqual([]);
  configured.delete("QUMA_BU");
  expect(await noticesFor("adminmaker", 0, "ADMIN")).toEqual(["systemConfigPending"]);
});

test("what can't be asked keeps no other notice back", async () => {
  bank.fail("GET me/party");
  expect(await noticesFor("retail", 3)).toEqual(["pwd-expiry-alert"]);
});

/*
 * Checks which notices startNotices returns for several sandbox users. Each test first changes
 * what the simulated bank or the page reports, then calls noticesFor, which signs the user in,
 * lets the dashboard begin, and reduces the notices to names. The expected lists also fix the
 * order of the notices.
 */
import { parties } from "@sandbox/data/parties";
import { configured } from "@sandbox/settings/system-configuration";
import { expect, test } from "vitest";
import type { DashboardContext } from "@/framework/dashboard-context";
import { mainModel } from "@/framework/view-model/main-model";
import { bank, signIn } from "@/test/bank";
import { createDashboard } from "../dashboard";
import { startNotices } from "./start-notices";

/** Returns the notices for a user whose password expires in this number of days. */
async function noticesFor(user: string, pwdExpiryWarningDays: number, segment = "RETAIL"): Promise<string[]> {
  signIn(user);
  await createDashboard(mainModel).begin(); // loads what the user may open
  // Holds just the fields that decide here. firstLoginFlowDone is undefined rather than false, so
  // the early return doesn't apply, and the missing txnPwdExpiryWarningDays counts as 0, which
  // gives no notice.
  const reader = {
    userData: { userProfile: { pwdExpiryWarningDays, partyId: { value: "000412" } } },
    appData: { segment },
  } as DashboardContext;
  return (await startNotices(reader)).map(({ kind, name }) => name ?? kind);
}

test("a customer is asked for a missing or unverified e-mail address, and told if the password expires soon", async () => {
  expect(await noticesFor("retail", 0)).toEqual([]);
  expect(await noticesFor("newcomer", 3)).toEqual(["verify-email", "pwd-expiry-alert"]);
  parties.asha.personalDetails.email = "";
  expect(await noticesFor("retail", 0)).toEqual(["update-email"]);
  // The address is still missing, but e-mail and KYC are checked for the segment RETAIL only.
  expect(await noticesFor("retail", 0, "CORP")).toEqual([]);
});

test("a customer is told if the KYC is overdue", async () => {
  bank.moveOn(21);
  expect(await noticesFor("retail", 0)).toEqual(["reKYCDueDetail"]);
});

test("without the bank's layer, there are no notices about what only its screens can do", async () => {
  document.documentElement.dataset.bankLayer = "off";
  bank.moveOn(21);
  // The password notice depends on the number of days alone, not on canOpen, so 3 days still
  // produce it.
  expect(await noticesFor("newcomer", 3)).toEqual(["pwd-expiry-alert"]);
  expect(await noticesFor("retail", 0)).toEqual([]);
  delete document.documentElement.dataset.bankLayer;
});

test("administrators are told if their entity's configuration is incomplete", async () => {
  expect(await noticesFor("adminmaker", 0, "ADMIN")).toEqual([]);
  configured.delete("QUMA_BU");
  expect(await noticesFor("adminmaker", 0, "ADMIN")).toEqual(["systemConfigPending"]);
});

test("if one notice can't be checked, the others still appear", async () => {
  // Only the e-mail check reads the party. Its failure ends that check, and the 3 days still lead
  // to the password notice.
  bank.fail("GET me/party");
  expect(await noticesFor("retail", 3)).toEqual(["pwd-expiry-alert"]);
});

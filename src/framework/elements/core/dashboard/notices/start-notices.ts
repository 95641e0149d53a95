import { unlessFailed } from "@/base-models/calls/unless-failed";
import { baseService } from "@/base-models/service-base";
import type { DashboardContext } from "@/framework/dashboard-context";
import { canOpen } from "@/framework/elements/api/links/offered";
import { fetchOwnParty, fetchUpdatedEmailDetails, type Party } from "@/records/parties";
import type { Notice } from "./notice";

const quietly = { showMessage: false, selfLoader: true };

const fetchConfiguration = (): Promise<{ isComplete?: boolean }> => baseService.fetch({ url: "systemConfiguration", ...quietly });

/** Returns the screen on which the customer has to enter or verify their e-mail address. Undefined if nothing is to be done. */
async function screenForEmail(): Promise<string | undefined> {
  const party: Partial<Party> | undefined = await fetchOwnParty(quietly);
  if (!party?.personalDetails) return undefined; // the bank has returned no data about the customer
  if (!party.personalDetails.email) return "update-email";
  const { verificationFlag } = await fetchUpdatedEmailDetails(quietly);
  return verificationFlag === "N" ? "verify-email" : undefined;
}

/** True if the customer should already have confirmed their data (KYC). */
async function isReKYCDue(customerId: string): Promise<boolean> {
  const { isOverdue }: { isOverdue: boolean } = await baseService.add({
    url: "KYC/reKYC",
    version: "cz/v1",
    readOnly: true,
    body: { customerId },
    ...quietly,
  });
  return isOverdue;
}

/** Returns the notices for a user who has just signed in. */
export async function startNotices({ userData, appData, isEpiModule }: DashboardContext): Promise<Notice[]> {
  const { pwdExpiryWarningDays = 0, txnPwdExpiryWarningDays = 0 } = userData.userProfile ?? {};
  // Notices would lead away from what the user has to do first.
  if (userData.firstLoginFlowDone === false || pwdExpiryWarningDays < 0) return [];
  const notices: Notice[] = [];
  if (appData.segment === "RETAIL" && !isEpiModule) {
    // There is no notice if the data can't be read, or if the user can't open the screen that it leads to.
    const name = await unlessFailed(screenForEmail);
    if (name && canOpen(name)) notices.push({ kind: "verifyEmailModal", name });
    const customerId = userData.userProfile?.partyId.value;
    const isDue = customerId && canOpen("update-re-kyc") && (await unlessFailed(() => isReKYCDue(customerId)));
    if (isDue) notices.push({ kind: "reKYCDueDetail" });
  }
  if (appData.segment === "ADMIN" && canOpen("system-configuration-home")) {
    const { isComplete } = await unlessFailed(fetchConfiguration, { isComplete: true });
    if (isComplete === false) notices.push({ kind: "systemConfigPending" });
  }
  if (pwdExpiryWarningDays > 0) notices.push({ kind: "pwd-expiry-alert" });
  if (txnPwdExpiryWarningDays > 0) notices.push({ kind: "txn-pwd-expiry-alert" });
  if (txnPwdExpiryWarningDays < 0) notices.push({ kind: "txn-pwd-expired" });
  return notices;
}

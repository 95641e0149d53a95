import { baseService } from "@/framework/base-models/service-base";
import type { DashboardContext } from "@/framework/dashboard-context";
import type { Notice } from "./notice";

interface Party {
  party?: { personalDetails?: { email?: string } };
}

const quietly = { showMessage: false, selfLoader: true };

const fetchPartyDetails = (): Promise<Party> => baseService.fetch({ url: "me/party", ...quietly });
const fetchUpdatedEmailDetails = (): Promise<{ verificationFlag: string }> =>
  baseService.fetch({ url: "updateemail/emailupdverdetails", version: "cz/v1", ...quietly });

/** What a user is told right after signing in. */
export async function startNotices({ userData, appData, isEpiModule }: DashboardContext): Promise<Notice[]> {
  const notices: Notice[] = [];
  if (appData.segment === "RETAIL" && !isEpiModule) {
    const [{ party }, { verificationFlag }] = await Promise.all([fetchPartyDetails(), fetchUpdatedEmailDetails()]);
    if (!party?.personalDetails?.email) notices.push({ kind: "verifyEmailModal", name: "update-email" });
    else if (verificationFlag === "N") notices.push({ kind: "verifyEmailModal", name: "verify-email" });
  }
  if (userData.userProfile && userData.userProfile.pwdExpiryWarningDays > 0) notices.push({ kind: "pwd-expiry-alert" });
  return notices;
}

import { showMessages } from "@/base-models/messages";
import { keepPhoneLogin, readPhoneLogin } from "@/base-models/platform/phone-login";
import { PinPattern } from "@/base-models/plugins/shell";
import type { DashboardContext } from "@/framework/dashboard-context";

/** The ways to sign in on a phone without user ID and password. */
export type LoginMethod = "pin" | "pattern" | "touchID" | "faceID";

/** The screen that opened the setup. During the first login, it leads to the next step. */
export interface Opener {
  loadNextComponent?(): Promise<void>;
}

interface Enrolment {
  dashboard: DashboardContext;
  /** The token that the bank issued to this phone. */
  token: string;
  /** The PIN or pattern. Fingerprints and faces are checked by the phone itself. */
  secret?: string;
  /** Returns the message for the phone's error code. */
  failure: (code: string) => string;
}

/** The value that the phone stores for each method, for its next login. */
const preferences: Record<LoginMethod, string> = { pin: "pin", pattern: "pattern-visible", touchID: "touchid", faceID: "faceid" };

/** Makes this method the user's login on the phone. Returns false and shows the reason if that fails. */
export async function enroll(method: LoginMethod, { dashboard, token, secret, failure }: Enrolment): Promise<boolean> {
  try {
    await PinPattern.enroll({ owner: dashboard.userData.userProfile!.userName, secret, token });
    const value = await readPhoneLogin();
    // If the previous method was a pattern, too, the user's choice to show or hide it remains.
    if (method !== "pattern" || !value?.startsWith("pattern-")) await keepPhoneLogin(preferences[method]);
    return true;
  } catch (error) {
    showMessages(null, [failure((error as { code: string }).code)]);
    return false;
  }
}

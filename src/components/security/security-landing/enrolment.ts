import { showMessages } from "@/base-models/messages";
import { keepPhoneLogin, readPhoneLogin } from "@/base-models/platform/phone-login";
import { PinPattern } from "@/base-models/plugins/shell";
import type { DashboardContext } from "@/framework/dashboard-context";

/** What can stand for user id and password on a phone. */
export type LoginMethod = "pin" | "pattern" | "touchID" | "faceID";

/** The first login, where setting up another way to sign in is one of its steps. */
export interface Opener {
  loadNextComponent?(): Promise<void>;
}

interface Enrolment {
  dashboard: DashboardContext;
  /** What the bank has given for this phone. */
  token: string;
  /** The PIN or pattern. A finger or a face is the phone's own business. */
  secret?: string;
  /** Says why the phone refused, by its code. */
  failure: (code: string) => string;
}

/** What the phone remembers about the method, for its next login. */
const preferences: Record<LoginMethod, string> = { pin: "pin", pattern: "pattern-visible", touchID: "touchid", faceID: "faceid" };

/** Has the phone sign this user in by the method from now on. Says whether it does. */
export async function enroll(method: LoginMethod, { dashboard, token, secret, failure }: Enrolment): Promise<boolean> {
  try {
    await PinPattern.enroll({ owner: dashboard.userData.userProfile!.userName, secret, token });
    const value = await readPhoneLogin();
    // Whoever has hidden the pattern doesn't have the next one shown.
    if (method !== "pattern" || !value?.startsWith("pattern-")) await keepPhoneLogin(preferences[method]);
    return true;
  } catch (error) {
    showMessages(null, [failure((error as { code: string }).code)]);
    return false;
  }
}

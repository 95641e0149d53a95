import { closeNotificationMessages, showMessages } from "@/base-models/messages";
import type { AuthViewModel } from "@/base-models/second-factor";
import { nls } from "@/resources/nls/otp-screen";

/**
 * Cancels a challenge and tells the user that the request wasn't confirmed. That isn't said if the second factor is already being sent, or
 * if the call follows one that was just confirmed: its outcome is shown with that of the first call. During login, the user is signed out
 * instead.
 */
export async function cancelAuthenticationScreen({ currentContext, sending, cancel }: AuthViewModel): Promise<void> {
  closeNotificationMessages("error");
  if (currentContext.url !== "me") {
    cancel();
    if (!sending && !currentContext.secondCall) showMessages(null, [nls.notConfirmed], "WARN");
    return;
  }
  const { signOut } = await import("@/framework/session/sign-out");
  return signOut();
}

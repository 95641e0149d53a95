import { closeNotificationMessages, showMessages } from "@/base-models/messages";
import type { AuthViewModel } from "@/base-models/second-factor";
import { nls } from "@/resources/nls/otp-screen";

/** Closes a challenge without an answer, and says so, as the answer may have been given already. Whoever gives up while signing in is signed out again. */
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

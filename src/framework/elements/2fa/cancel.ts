import { closeNotificationMessages } from "@/base-models/messages";
import type { AuthViewModel } from "@/base-models/second-factor";

/** Closes a challenge without an answer. Whoever gives up while signing in is signed out again. */
export async function cancelAuthenticationScreen({ currentContext, cancel }: AuthViewModel): Promise<void> {
  closeNotificationMessages("error");
  if (currentContext.url !== "me") return cancel();
  const { signOut } = await import("@/framework/view-model/sign-out");
  return signOut();
}

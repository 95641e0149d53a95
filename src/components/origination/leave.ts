import { saveHandoff, switchPage } from "@/base-models/page";
import { baseService } from "@/base-models/service-base";
import { isNeededElsewhere } from "@/framework/session/session-in-use";

/** Where an applicant follows what becomes of the application. */
const tracker = { component: "application-tracking-base", module: "application-tracking", query: { context: "index" } };

/** A customer's application begins with what the bank knows: it is worth signing in first. The product that was chosen stays so. */
export const logIn = (): void => switchPage({ module: "login", redirect_url: location.search.slice(1) });

/**
 * A visitor's session ends with the visit: whoever uses the browser next would find the application in it. While he still applies in another window,
 * only this one forgets it.
 */
const endVisitorSession = async (userId: string) => {
  if (userId) return;
  if (await isNeededElsewhere()) saveHandoff();
  else await baseService.invalidateSession();
};

/** Leaves for the tracker, by way of the login where nobody has signed in. */
export async function trackApplication(userId: string): Promise<void> {
  await endVisitorSession(userId);
  switchPage({ homeComponent: tracker }, true);
}

export async function goHome(userId: string): Promise<void> {
  await endVisitorSession(userId);
  if (userId) switchPage({}, true);
  else switchPage({ module: "pre-login" });
}

import { saveHandoff, switchPage } from "@/base-models/page";
import { baseService } from "@/base-models/service-base";
import { isNeededElsewhere } from "@/framework/session/session-in-use";

/** The screen where applicants track their applications. */
const tracker = { component: "application-tracking-base", module: "application-tracking", query: { context: "index" } };

/**
 * Opens the login page, which then returns to the chosen product. Customers save time by logging in first, as their application is filled
 * in with what the bank knows.
 */
export const logIn = (): void => switchPage({ module: "login", redirect_url: location.search.slice(1) });

/**
 * Ends a visitor's session, as the next person who uses the browser would otherwise find the application. If the visitor is still applying
 * in another window, only this window forgets it.
 */
const endVisitorSession = async (userId: string) => {
  if (userId) return;
  if (await isNeededElsewhere()) saveHandoff();
  else await baseService.invalidateSession();
};

/** Opens the application tracker. Visitors have to log in first. */
export async function trackApplication(userId: string): Promise<void> {
  await endVisitorSession(userId);
  switchPage({ homeComponent: tracker }, true);
}

export async function goHome(userId: string): Promise<void> {
  await endVisitorSession(userId);
  if (userId) switchPage({}, true);
  else switchPage({ module: "pre-login" });
}

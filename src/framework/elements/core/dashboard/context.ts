import { configuration } from "@/base-models/constants/constants";
import type { FailedCall } from "@/base-models/request";
import { endReason, endSession, sessionExpired } from "@/base-models/service-base";
import { wear } from "@/framework/brand";
import { setAuthorised } from "@/framework/component";
import { helpDesk } from "@/framework/session/help-desk";
import { signInAgain } from "@/framework/session/sign-in-again";
import type { ApplicationContext, PageModel } from "@/framework/view-model/generic-view-model";
import { nls } from "@/resources/nls/dashboard";

/** Reads who the user is, and sets the brand, the configuration and the user's rights accordingly. */
export async function readContext(page: PageModel): Promise<ApplicationContext> {
  wear(page.fetchCurrentBrand());
  const context = await page.perform();
  configuration.userSegment = context.segment;
  configuration.customerNo = context.userData.userProfile?.partyId.value ?? "";
  configuration.timezoneOffset = context.config.timezoneOffset;
  configuration.bankConfig = context.config;
  const { authorizedUIComponents: named, authorizedModules, segment } = context;
  configuration.componentAccessControlEnabled = named !== null;
  // If the bank's list contains reviews, it's complete.
  const unjudged = segment && named?.length && !named.some(isReview) ? (await import("./rights")).unjudgedBy(named, segment) : undefined;
  setAuthorised(named ?? [], authorizedModules, unjudged);
  return context;
}

const isReview = (name: string) => name.startsWith("review-");

/** The statuses of responses that mean that the user must sign in. */
const notSignedIn = [401, 403, 419, 420];

/** Makes the user sign in again if a call failed because there was no session. Returns false if it failed for another reason. */
export function leadToLogin({ status, message }: FailedCall): boolean {
  const reason = [403, 419, 420].includes(status) && message;
  // Once one call has found that the session is over, others fail for reasons of their own. A user who has never signed in needs no reason.
  const ended = sessionExpired.get() && (endReason.get() || nls.sessionExpired);
  if (!ended && !notSignedIn.includes(status)) return false;
  // Only the view of the customer may have ended. The help desk's employee can still be signed in.
  if (helpDesk()) endSession(420, reason || undefined);
  else signInAgain(reason || ended || undefined);
  return true;
}

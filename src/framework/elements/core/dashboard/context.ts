import { configuration } from "@/base-models/constants/constants";
import type { FailedCall } from "@/base-models/request";
import { endReason, endSession, sessionExpired } from "@/base-models/service-base";
import { wear } from "@/framework/brand";
import { setAuthorised } from "@/framework/component";
import { helpDesk } from "@/framework/session/help-desk";
import { signInAgain } from "@/framework/session/sign-in-again";
import type { ApplicationContext, PageModel } from "@/framework/view-model/generic-view-model";
import { nls } from "@/resources/nls/dashboard";

/** Learns who the user is, and lets the rest of the app know what follows from that. */
export async function readContext(page: PageModel): Promise<ApplicationContext> {
  wear(page.fetchCurrentBrand());
  const context = await page.perform();
  configuration.userSegment = context.segment;
  configuration.customerNo = context.userData.userProfile?.partyId.value ?? "";
  configuration.timezoneOffset = context.config.timezoneOffset;
  configuration.bankConfig = context.config;
  const { authorizedUIComponents: named, authorizedModules, segment } = context;
  configuration.componentAccessControlEnabled = named !== null;
  // A list that names reviews names all there is.
  const unjudged = segment && named?.length && !named.some(isReview) ? (await import("./rights")).unjudgedBy(named, segment) : undefined;
  setAuthorised(named ?? [], authorizedModules, unjudged);
  return context;
}

const isReview = (name: string) => name.startsWith("review-");

/** Answers that mean that the user must sign in. */
const notSignedIn = [401, 403, 419, 420];

/** False where the failure has another reason. */
export function leadToLogin({ status, message }: FailedCall): boolean {
  const reason = [403, 419, 420].includes(status) && message;
  // Once a call has learnt that the session is over, the others fail in ways of their own. Whoever has never signed in needs no reason.
  const ended = sessionExpired.get() && (endReason.get() || nls.sessionExpired);
  if (!ended && !notSignedIn.includes(status)) return false;
  // Where the customer can't be seen, the one who has signed in still is.
  if (helpDesk()) endSession(420, reason || undefined);
  else signInAgain(reason || ended || undefined);
  return true;
}

import type { FailedCall } from "@/framework/base-models/request";
import { setAuthorised } from "@/framework/component";
import { configuration } from "@/framework/constants/constants";
import type { ApplicationContext, PageModel } from "@/framework/view-model/generic-view-model";
import { signInAgain } from "@/framework/view-model/sign-in-again";

/** Learns who the user is, and lets the rest of the app know what follows from that. */
export async function readContext(page: PageModel): Promise<ApplicationContext> {
  const context = await page.perform();
  configuration.userSegment = context.segment;
  configuration.timezoneOffset = context.config.timezoneOffset ?? 0;
  configuration.bankConfig = context.config;
  configuration.componentAccessControlEnabled = context.authorizedUIComponents !== null;
  setAuthorised(context.authorizedUIComponents ?? [], context.authorizedModules);
  return context;
}

/** Answers that mean that the user must sign in. */
const notSignedIn = [401, 403, 419, 420];

/** False where the failure has another reason. */
export function leadToLogin({ status, message }: FailedCall): boolean {
  if (!notSignedIn.includes(status)) return false;
  signInAgain(status === 401 ? undefined : message); // who has never signed in needs no reason
  return true;
}

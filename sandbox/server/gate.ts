import { holds } from "../data/entitlements";
import { preferencesOf } from "../data/party-preferences";
import { accessPoints } from "../data/roles";
import { taskTypes } from "../data/tasks";
import { withoutTransactions } from "../data/transaction-passwords";
import { businessUnitsOf, recordOf } from "../data/user-records";
import type { User } from "../data/users";
import { refuse } from "./refusal";

/** The touch point that a request comes from. The phone's app sends its device key with requests, or names itself in the user agent. */
export const touchPointOf = (headers: Headers): string =>
  headers.has("deviceKey") || headers.get("User-Agent")?.includes("quma-mobile") ? "APMOBAPP" : "APINTERNET";

/** The business units that the user has access to by the touch point of this request. */
export function reachedBy(user: User, headers: Headers): ReturnType<typeof businessUnitsOf> {
  const wanted = touchPointOf(headers);
  const { userAccessPointRelationshipList: given } = recordOf(user);
  return businessUnitsOf(user).filter(({ businessUnitCode: unit }) =>
    given.some(({ accessPointId, determinantValue, status }) => accessPointId === wanted && determinantValue === unit && status),
  );
}

/**
 * Why a user has no access by this touch point. Undefined if they have. It's checked at sign-in and at each request, so that open sessions
 * end, too.
 */
export function barred(user: User, headers: Headers): string | undefined {
  const wanted = touchPointOf(headers);
  const { description, status } = accessPoints.find(({ id }) => id === wanted)!;
  const given = reachedBy(user, headers)[0] === businessUnitsOf(user)[0]; // the user's home unit
  const preferences = preferencesOf(user.party.id.value);
  if (user.revoked) return "Your user ID is not active. Please contact your branch.";
  if (status !== "Y" || !given) return `You can't log in through ${description}. Please contact your branch.`;
  if (preferences?.channelAccess === false) return "Your company has no access to internet banking. Please contact your branch.";
  if (user.segment === "CORPADMIN" && !preferences?.corporateAdministrator)
    return "Your company no longer has its own administrators. Please contact your branch.";
  return undefined;
}

/**
 * Refuses a transaction that the user's role doesn't include, or a financial one if the user has switched these off. This is checked
 * before anyone confirms or approves it.
 */
export function checkTask(user: User, taskCode: string): void {
  if (!holds(user, taskCode, taskCode.includes("_I_") ? "View" : "Perform"))
    refuse("PERN_COM_0403", "Your role doesn't include this transaction.", 403);
  if (withoutTransactions.has(user) && taskTypes.FINANCIAL!.test(taskCode))
    refuse("PERN_TPW_0006", "Transaction is not allowed. The Financial Transaction Facility is disabled.");
}

import { holds } from "../data/entitlements";
import { preferencesOf } from "../data/party-preferences";
import { accessPoints } from "../data/roles";
import { taskTypes } from "../data/tasks";
import { withoutTransactions } from "../data/transaction-passwords";
import { businessUnitsOf, recordOf } from "../data/user-records";
import type { User } from "../data/users";
import { refuse } from "./refusal";

/** The way into the bank by which a request has come: the phone's app names its device with each call, and itself to the web server. */
export const touchPointOf = (headers: Headers): string =>
  headers.has("deviceKey") || headers.get("User-Agent")?.includes("quma-mobile") ? "APMOBAPP" : "APINTERNET";

/** The business units in which a user may work by the way on which he has come. */
export function reachedBy(user: User, headers: Headers): ReturnType<typeof businessUnitsOf> {
  const wanted = touchPointOf(headers);
  const { userAccessPointRelationshipList: given } = recordOf(user);
  return businessUnitsOf(user).filter(({ businessUnitCode: unit }) =>
    given.some(({ accessPointId, determinantValue, status }) => accessPointId === wanted && determinantValue === unit && status),
  );
}

/** Why a user may not be at the bank by this way; nothing if he may. It is asked at the login and at each call, so that open sessions end. */
export function barred(user: User, headers: Headers): string | undefined {
  const wanted = touchPointOf(headers);
  const { description, status } = accessPoints.find(({ id }) => id === wanted)!;
  const given = reachedBy(user, headers)[0] === businessUnitsOf(user)[0]; // his home
  const preferences = preferencesOf(user.party.id.value);
  if (user.revoked) return "Your user ID is not active. Please contact your branch.";
  if (status !== "Y" || !given) return `You have no access by ${description}. Please contact your branch.`;
  if (preferences?.channelAccess === false) return "Your company has no access to internet banking. Please contact your branch.";
  if (user.segment === "CORPADMIN" && !preferences?.corporateAdministrator)
    return "Your company has no administrators of its own any more. Please contact your branch.";
  return undefined;
}

/** What each transaction asks before anybody confirms or approves it: what the bank, the company and the user himself have set. */
export function checkTask(user: User, taskCode: string): void {
  if (!holds(user, taskCode, taskCode.includes("_I_") ? "View" : "Perform"))
    refuse("PERN_COM_0403", "Your role doesn't have this transaction.", 403);
  if (withoutTransactions.has(user) && taskTypes.FINANCIAL!.test(taskCode))
    refuse("PERN_TPW_0006", "Transaction is not allowed. The Financial Transaction Facility is disabled.");
}

import type { WithRequired } from "@/base-models/values";
import type { AuthenticationMaintenance as AppMaintenance } from "@/records/authentication";
import type { Level } from "../server/factor";
import { stored } from "../server/state";
import type { Factor } from "./records/users";
import { enterpriseRoleOf, segments } from "./roles";
import { keptOf } from "./user-records";
import type { User } from "./users";

/** The second factors that transactions require from the users of a segment, in order. */
export interface AuthenticationMaintenance extends Omit<WithRequired<AppMaintenance, "version">, "targetType"> {
  /** The app only maintains them for segments. */
  targetType: "SEGMENT" | "USER" | "PARTY";
}

export const authenticationMaintenances = stored((): AuthenticationMaintenance[] => []);

/** The segment that staff have assigned to a user, otherwise the first one for this type of user. */
export const memberOf = (user: User): string | undefined =>
  keptOf(user).segmentCode ?? segments.find(({ enterpriseRole }) => enterpriseRole === enterpriseRoleOf[user.segment])?.code;

/** The segment that decides on a user's limits, second factors, products and looks. Undefined if it's switched off. */
export const segmentOf = (user: User): string | undefined => {
  const own = memberOf(user);
  return segments.some(({ code, status }) => code === own && status === "ENABLED") ? own : undefined;
};

/** The sandbox's own names of second factors, if the bank's settings call them something else. */
const factors: Record<string, Factor> = { SOFT_TOKEN: "TOTP" };

/** The second factors that staff have set up for a transaction in the user's segment. Undefined if they haven't set up any. */
export function maintainedLevels(user: User, taskCode: string): Level[] | undefined {
  const own = authenticationMaintenances.find(({ targetValue }) => targetValue === segmentOf(user));
  const levels = own?.maintenances.find((one) => one.taskCode === taskCode)?.levels;
  return levels?.map(({ authenticationType: type, noOfQuestions }) => ({ factor: factors[type] ?? (type as Factor), noOfQuestions }));
}

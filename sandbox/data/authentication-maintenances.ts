import type { Having } from "@/base-models/values";
import type { AuthenticationMaintenance as AppMaintenance } from "@/records/authentication";
import type { Level } from "../server/factor";
import { stored } from "../server/state";
import type { Factor } from "./records/users";
import { enterpriseRoleOf, segments } from "./roles";
import { keptOf } from "./user-records";
import type { User } from "./users";

/** The second factors that transactions ask a segment's users for, in order. */
export interface AuthenticationMaintenance extends Omit<Having<AppMaintenance, "version">, "targetType"> {
  /** Staff maintain those of segments. */
  targetType: "SEGMENT" | "USER" | "PARTY";
}

export const authenticationMaintenances = stored((): AuthenticationMaintenance[] => []);

/** A user whom nobody has put into a segment belongs to the first one of his kind. */
export const memberOf = (user: User): string | undefined =>
  keptOf(user).segmentCode ?? segments.find(({ enterpriseRole }) => enterpriseRole === enterpriseRoleOf[user.segment])?.code;

/** The segment whose limits, factors, products and looks a user has: none where his is switched off. */
export const segmentOf = (user: User): string | undefined => {
  const own = memberOf(user);
  return segments.some(({ code, status }) => code === own && status === "ENABLED") ? own : undefined;
};

/** What the bank calls the factors, and the sandbox. */
const factors: Record<string, Factor> = { SOFT_TOKEN: "TOTP" };

/** What staff have set up for a transaction; undefined where they have said nothing of it. */
export function maintainedLevels(user: User, taskCode: string): Level[] | undefined {
  const own = authenticationMaintenances.find(({ targetValue }) => targetValue === segmentOf(user));
  const levels = own?.maintenances.find((one) => one.taskCode === taskCode)?.levels;
  return levels?.map(({ authenticationType: type, noOfQuestions }) => ({ factor: factors[type] ?? (type as Factor), noOfQuestions }));
}

import { unlessFailed } from "@/base-models/calls/unless-failed";
import { Component, useDashboard } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import type { UserType } from "@/records/users";
import { fetchLimitsInForce, fetchOwnLimitOptions } from "./lists";

interface Props {
  /** An observable record: the ID of the chosen package by touch point, group of touch points, or "GLOBAL". */
  limits: Record<string, string>;
  userType: UserType;
  unit: string;
  /** Set for an existing user, whose current packages are then shown, too. */
  userId?: string;
  /** The packages that the user has been given in this unit, in the same format as `limits`. They can always be kept. */
  given?: Record<string, string>;
}

/** The fields for a user's limit packages in one unit. */
export function LimitChoices({ limits, userType, unit, userId, given = {} }: Props) {
  const administrator = useDashboard().userData.userProfile!;
  const offered = useReading(async () => ({
    packages: await fetchOwnLimitOptions(userType, unit, administrator, Object.values(given)),
    inForce: userId ? await unlessFailed(() => fetchLimitsInForce(userId)) : undefined,
  }));
  return <Loaded reading={offered}>{(found) => <Component name="access-point-mapping" params={{ ...found, limits }} />}</Loaded>;
}

import { unlessFailed } from "@/base-models/calls/unless-failed";
import { Component, useDashboard } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import type { UserType } from "@/records/users";
import { fetchLimitsInForce, fetchOwnLimitOptions } from "./lists";

interface Props {
  /** An observable record: the chosen package by where it holds. */
  limits: Record<string, string>;
  userType: UserType;
  unit: string;
  /** Whom the bank has already, with the packages that hold for him. */
  userId?: string;
  /** Those that he was given there, by where they hold: he may keep them. */
  given?: Record<string, string>;
}

/** The limit packages that a user of this type gets in a unit. */
export function LimitChoices({ limits, userType, unit, userId, given = {} }: Props) {
  const administrator = useDashboard().userData.userProfile!;
  const offered = useReading(async () => ({
    packages: await fetchOwnLimitOptions(userType, unit, administrator, Object.values(given)),
    inForce: userId ? await unlessFailed(() => fetchLimitsInForce(userId)) : undefined,
  }));
  return <Loaded reading={offered}>{(found) => <Component name="access-point-mapping" params={{ ...found, limits }} />}</Loaded>;
}

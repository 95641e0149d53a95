import { Component, useDashboard } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { fetchOwnLimitOptions } from "./lists";
import type { UserType } from "./model";

interface Props {
  /** An observable record: the chosen package by where it holds. */
  limits: Record<string, string>;
  userType: UserType;
  unit: string;
}

/** The limit packages that a user of this type gets in a unit. */
export function LimitChoices({ limits, userType, unit }: Props) {
  const administrator = useDashboard().userData.userProfile!;
  const offered = useReading(() => fetchOwnLimitOptions(userType, unit, administrator));
  return <Loaded reading={offered}>{(packages) => <Component name="access-point-mapping" params={{ packages, limits }} />}</Loaded>;
}

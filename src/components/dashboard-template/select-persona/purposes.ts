import { optionsOf } from "@/framework/elements/api/display/options";
import { fetchSegmentChoices } from "@/framework/elements/api/people/mapping-targets";
import { allComponents } from "@/framework/registry";
import type { DashboardClass } from "@/records/dashboards";
import { fetchRolesByName } from "@/records/roles";
import type { UserType } from "../catalogue";
import { nls as types } from "../dashboard-types.texts";

interface Choice {
  value: string;
  label: string;
}

/** The customers' modules that have a page. Staff have none but their home. */
function modulesOf(userType: UserType): Choice[] {
  if (userType === "administrator") return [];
  const families = new Set(allComponents().map(({ family }) => family));
  return optionsOf(types.modules).filter(({ value }) => value === "home" || families.has(`widgets/${value}`));
}

/** What a dashboard of each class can be for. That for a type of user needs no more. */
export const purposes: Record<DashboardClass, (userType: UserType) => Promise<readonly Choice[]> | Choice[]> = {
  SEGMENT: (userType) => fetchSegmentChoices({ enterpriseRole: userType, status: "ENABLED" }),
  APPLICATION_ROLE: fetchRolesByName,
  MODULE: modulesOf,
  USER_TYPE: () => [],
};

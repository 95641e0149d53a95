import { optionsOf } from "@/framework/elements/api/display/options";
import { fetchSegmentChoices } from "@/framework/elements/api/people/mapping-targets";
import type { DashboardClass } from "@/records/dashboards";
import { fetchRolesByName } from "@/records/roles";
import type { UserType } from "@/records/users";
import { nls as types } from "../dashboard-types.texts";

interface Choice {
  value: string;
  label: string;
}

/** The customers' modules. Staff have none but their home. */
const modulesOf = (userType: UserType): Choice[] => (userType === "administrator" ? [] : optionsOf(types.modules));

/** What a dashboard of each class can be for. That for a type of user needs no more. */
export const purposes: Record<DashboardClass, (userType: UserType) => Promise<readonly Choice[]> | Choice[]> = {
  SEGMENT: (userType) => fetchSegmentChoices({ enterpriseRole: userType, status: "ENABLED" }),
  APPLICATION_ROLE: fetchRolesByName,
  MODULE: modulesOf,
  USER_TYPE: () => [],
};

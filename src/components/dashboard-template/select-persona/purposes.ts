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

/** Returns the modules of customers. Staff have only their home page. */
const modulesOf = (userType: UserType): Choice[] => (userType === "administrator" ? [] : optionsOf(types.modules));

/** Returns what a dashboard of each class can be designed for. For a type of user, there is nothing more to choose. */
export const purposes: Record<DashboardClass, (userType: UserType) => Promise<readonly Choice[]> | Choice[]> = {
  SEGMENT: (userType) => fetchSegmentChoices({ enterpriseRole: userType, status: "ENABLED" }),
  APPLICATION_ROLE: fetchRolesByName,
  MODULE: modulesOf,
  USER_TYPE: () => [],
};

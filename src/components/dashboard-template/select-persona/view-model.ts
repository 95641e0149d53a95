/*
 * Keeps the choices for a new template and turns them into the input of the design step. The
 * options for a dashboard's purpose depend on the class and user type in `chosen`, while
 * `beginnings` is read by the field that shows it. `design` combines both, and reuses the earlier
 * design while its starting point is unchanged.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { optionsOf } from "@/framework/elements/api/display/options";
import { dependentOptions } from "@/framework/elements/api/fields/dependent-options";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { DashboardClass } from "@/records/dashboards";
import { fetchUserTypes } from "@/records/roles";
import type { UserType } from "@/records/users";
import { nls as types } from "../dashboard-types.texts";
import { type Design, designOf } from "../design";
import { fetchBeginnings } from "./beginnings";
import { purposes } from "./purposes";

export type Persona = ReturnType<typeof persona>;

export const persona = ({ dashboard }: ComponentParams) => {
  const chosen = observable({
    dashboardName: "",
    dashboardDescription: "",
    enterpriseRole: "",
    dashboardClass: "" as DashboardClass | "",
    dashboardClassValue: "",
    /** The ID of the page that the design starts with. */
    beginning: "",
  });
  /** The design from the next step, which is kept while the user is here, and what it started with. */
  let design: Design;
  let begunWith = "";
  return viewModel({
    chosen,
    choices: dependentOptions(chosen, {
      enterpriseRole: fetchUserTypes,
      dashboardClass: () => optionsOf(types.classes),
      dashboardClassValue: ({ dashboardClass, enterpriseRole }) => purposes[dashboardClass as DashboardClass](enterpriseRole as UserType),
    }),
    beginnings: reading(fetchBeginnings),

    design() {
      const { beginning, dashboardClass, ...named } = chosen;
      const begun = this.beginnings.value?.find(({ value }) => value === beginning);
      // With USER_TYPE there is no value to choose, so "retailuser" itself becomes
      // `dashboardClassValue`. Without a matching beginning, the layout is empty.
      const template = {
        ...named,
        dashboardClass: dashboardClass as DashboardClass,
        dashboardClassValue: named.dashboardClassValue || named.enterpriseRole,
        layout: { layout: begun?.layout.layout ?? {} },
      };
      // Going back to change only the name keeps the widgets already placed; another user type or
      // beginning replaces them. With no beginning the key is still "retailuser ", which differs
      // from the initial "", so the first call creates a design.
      const beginsWith = `${named.enterpriseRole} ${beginning}`;
      if (beginsWith !== begunWith) design = observable(designOf(template.layout));
      begunWith = beginsWith;
      return dashboard.loadComponent("dashboard-create", { template, names: chosen, design });
    },
  });
};

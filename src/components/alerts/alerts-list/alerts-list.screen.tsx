import { device } from "@/base-models/device";
import { Component } from "@/framework/component";
import { field } from "@/framework/elements/api/fields/field";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls } from "../alerts-list.texts";
import { ModuleCards } from "../module-cards";
import { type ModuleId, modules } from "../modules";

interface Params {
  /** The customer's user, where the staff choose. */
  userId?: string;
}

const alertsList = ({ params }: ComponentParams<Params>) =>
  viewModel({
    params,
    module: "PI" as ModuleId,
    /** Keep each module's page while its choice is reviewed, and while another module's is open. */
    holders: Object.fromEntries(modules.map(({ id }) => [id, {}])) as Record<ModuleId, object>,
  });

/** Which alerts the user wants, module by module. On a small screen each module is a page of its own. */
export default screen(
  alertsList,
  (vm) =>
    device.small ? (
      <ModuleCards ids={modules.map(({ id }) => id)} {...vm.params} />
    ) : (
      <NavBar
        label={nls.labels.navBarDescription}
        options={modules.map(({ id, label, Icon }) => ({ id, label, icon: <Icon size={18} aria-hidden /> }))}
        {...field(vm, "module")}
      >
        <Component
          key={vm.module}
          name="alerts-subscription"
          params={{ ...vm.params, moduleId: vm.module }}
          holder={vm.holders[vm.module]}
        />
      </NavBar>
    ),
  { heading: nls.header },
);

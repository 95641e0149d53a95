import { device } from "@/base-models/device";
import { Component } from "@/framework/component";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { confirmDiscard } from "@/framework/elements/core/shell/leave-visit";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls } from "../alerts-list.texts";
import { whose } from "../alerts-subscription/whose";
import { ModuleCards } from "../module-cards";
import { type ModuleId, modules } from "../modules";

interface Params {
  /** The customer's user for whom the bank's staff choose alerts. Undefined if users choose for themselves. */
  userId?: string;
}

const alertsList = ({ params }: ComponentParams<Params>) =>
  viewModel({
    params,
    module: "PI" as ModuleId,
    /** Keeps the state of the module's page while its choices are reviewed. */
    holder: {},
    isChanged: false,
    change() {
      this.isChanged = true;
    },
    /** Asks before changes are lost, because each module is saved separately. */
    async choose(module: ModuleId) {
      if (module === this.module || (this.isChanged && !(await confirmDiscard()))) return;
      Object.assign(this, { module, holder: {}, isChanged: false });
    },
  });

/** The alerts that a user wants to receive, by module. On a small screen, each module has a page of its own. */
export default screen(
  alertsList,
  (vm) =>
    device.small ? (
      <>
        {vm.params.userId && (
          <PageSection>
            <Rows rows={whose(vm.params.userId)} />
          </PageSection>
        )}
        <ModuleCards ids={modules.map(({ id }) => id)} {...vm.params} />
      </>
    ) : (
      <NavBar
        label={nls.labels.navBarDescription}
        options={modules.map(({ id, label, Icon }) => ({ id, label, icon: <Icon size={18} aria-hidden /> }))}
        value={vm.module}
        onChange={vm.choose}
      >
        <section onChange={vm.change}>
          <Component key={vm.module} name="alerts-subscription" params={{ ...vm.params, moduleId: vm.module }} holder={vm.holder} />
        </section>
      </NavBar>
    ),
  { heading: nls.header },
);

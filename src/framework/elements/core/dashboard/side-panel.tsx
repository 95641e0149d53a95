import { Drawer } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { NamedComponent } from "@/framework/component";
import { nls as generic } from "@/resources/nls/generic";
import type { DashboardModel } from "./dashboard";

/** Shows a component in a panel next to the page. */
export default observer(({ dashboard: { panel, closePanel } }: { dashboard: DashboardModel }) => (
  <Drawer
    opened={panel !== null}
    onClose={closePanel}
    position="right"
    size="lg"
    title={panel?.heading}
    closeButtonProps={{ "aria-label": generic.common.closeDialog }}
  >
    {panel && <NamedComponent name={panel.name} rootModel={panel.record} />}
  </Drawer>
));

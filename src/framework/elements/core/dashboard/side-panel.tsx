import { Drawer } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { Component } from "@/framework/component";
import type { DashboardModel } from "./dashboard";

/** A component beside the page. */
export default observer(({ dashboard: { panel, closePanel } }: { dashboard: DashboardModel }) => (
  <Drawer opened={panel !== null} onClose={closePanel} position="right" size="lg" title={panel?.heading}>
    {panel && <Component name={panel.name} rootModel={panel.record} />}
  </Drawer>
));

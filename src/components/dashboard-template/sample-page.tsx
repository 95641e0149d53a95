import { Text, VisuallyHidden } from "@mantine/core";
import { Fragment, type ReactNode, useLayoutEffect, useMemo, useState } from "react";
import { baseService } from "@/base-models/service-base";
import { Dashboard, useDashboard } from "@/framework/component";
import type { DashboardContext } from "@/framework/dashboard-context";
import { widgetsOf } from "@/framework/elements/core/dashboard/layout";
import { WidgetGrid } from "@/framework/elements/core/dashboard/widget-grid";
import type { DashboardLayout, DashboardSize } from "@/records/dashboards";
import { widgetLabel } from "./catalogue";
import { nls } from "./dashboard-types.texts";
import { presentSize } from "./design";
import styles from "./sample-page.module.css";
import { SizeBar } from "./size-bar";

/**
 * Makes the widgets inside it read sample data. They're shown only once this is set, and it ends when they are removed, however the user
 * leaves the page.
 */
function SampleData({ children }: { children: ReactNode }) {
  const [ready, setReady] = useState(false);
  useLayoutEffect(() => {
    baseService.props("previewing", true);
    setReady(true);
    return () => baseService.props("previewing", false);
  }, []);
  return ready && children;
}

/**
 * Returns the dashboard for the widgets in a preview. They see that they are on a dashboard, and can't change anything on the real page.
 */
const ofWidgets = (dashboard: DashboardContext): DashboardContext =>
  new Proxy(dashboard, {
    get: (real, name: keyof DashboardContext) => (name === "isDashboard" ? true : real[name]),
    set: () => true,
  });

const aroundWidgets = { isDashboardCreateFlow: true };

interface Props {
  layout: DashboardLayout;
  /** The size that is shown first. */
  currentView?: DashboardSize;
  /** True for the user's own home page. It contains their real accounts, since samples could be mistaken for them. */
  own?: boolean;
}

/** Shows what a dashboard looks like on each screen size. Nothing in it can be pressed. */
export function SamplePage({ layout, own, currentView = own ? presentSize() : "large" }: Props) {
  const dashboard = useDashboard();
  const [size, setSize] = useState(currentView);
  const inside = useMemo(() => ofWidgets(dashboard), [dashboard]);
  const widgets = useMemo(() => widgetsOf(layout, size, undefined, false), [layout, size]);
  const names = widgets
    .flatMap((widget) => (widget.children.length ? widget.children : widget))
    .map(({ name, family }) => widgetLabel({ componentName: name, module: family.replace("widgets/", "") }));
  const Data = own ? Fragment : SampleData;
  return (
    <SizeBar value={size} onChange={setSize}>
      {!own && (
        <Text size="sm" c="dimmed" mb="xs">
          {nls.samples}
        </Text>
      )}
      <VisuallyHidden>{names.join(", ")}</VisuallyHidden>
      <div className={styles.screen} data-size={size} inert>
        <Data>
          <Dashboard value={inside}>
            <WidgetGrid key={size} widgets={widgets} forTablet={size === "medium"} rootModel={aroundWidgets} />
          </Dashboard>
        </Data>
      </div>
    </SizeBar>
  );
}

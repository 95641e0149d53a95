import { Anchor, Skeleton } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { type CSSProperties, useEffect, useMemo, useRef, useState } from "react";
import { getDeviceSize, shellDevice } from "@/framework/base-models/device";
import { NamedComponent } from "@/framework/component";
import { Failed } from "@/framework/elements/api/calls/loaded";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { nls } from "@/resources/nls/dashboard";
import { nls as generic } from "@/resources/nls/generic";
import styles from "./content.module.css";
import type { DashboardModel } from "./dashboard";
import { type Widget, widgetsOf } from "./layout";

/** Widgets that are out of sight on a phone are made as the user comes near them. */
const firstOnPhone = 5;

/** A module's own page. */
export default observer(({ dashboard }: { dashboard: DashboardModel }) => {
  const { layout, userData, application, currentRole } = dashboard;
  const deviceSize = getDeviceSize();
  const size = deviceSize === "xl" ? "large" : deviceSize;
  const roles = userData.userProfile?.roles;
  const widgets = useMemo(() => layout && widgetsOf(layout, size, roles, shellDevice !== ""), [layout, size, roles]);
  const [shown, setShown] = useState(firstOnPhone);
  const end = useRef<HTMLDivElement>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the mark comes with the widgets
  useEffect(() => {
    if (!end.current) return;
    const nearing = new IntersectionObserver(([mark]) => mark?.isIntersecting && setShown((count) => count + firstOnPhone), {
      rootMargin: "400px",
    });
    nearing.observe(end.current);
    return () => nearing.disconnect();
  }, [widgets]);

  if (dashboard.layoutFailed) return <Failed onRetry={dashboard.retryLayout} />;
  if (!widgets) return <Skeleton h={240} />;
  if (!widgets.length)
    return (
      <EmptyState title={nls.nothingHere} text={application === currentRole ? nls.useMenu : undefined}>
        {application !== currentRole && (
          <Anchor component="button" type="button" onClick={() => dashboard.switchModule(currentRole)}>
            {generic.common.backToDashboard}
          </Anchor>
        )}
      </EmptyState>
    );
  const now = size === "small" ? widgets.slice(0, shown) : widgets;
  return (
    <div className={styles.widgets}>
      {now.map((widget, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a widget may come twice, and none moves
        <Panel key={at} widget={widget} place={`${at}`} dashboard={dashboard} />
      ))}
      {now.length < widgets.length && <div ref={end} />}
    </div>
  );
});

const Panel = ({ widget, place, dashboard }: { widget: Widget; place: string; dashboard: DashboardModel }) => (
  <div className={styles.widget} style={{ "--twelfths": widget.twelfths } as CSSProperties}>
    {widget.name && (
      <NamedComponent
        name={widget.name}
        family={widget.family}
        params={widget.params}
        holder={dashboard.holderAtHome(`${place} ${widget.name}`)}
        placeholder={<Skeleton h={180} />}
      />
    )}
    {widget.children.map((child, at) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: as above
      <Panel key={at} widget={child} place={`${place}.${at}`} dashboard={dashboard} />
    ))}
  </div>
);

import { Skeleton } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useEffect, useMemo, useRef, useState } from "react";
import { getDeviceSize, shellDevice } from "@/framework/base-models/device";
import { Component, later } from "@/framework/component";
import styles from "./content.module.css";
import type { DashboardModel } from "./dashboard";
import type { Widget } from "./layout";

const SidePanel = later(() => import("./side-panel"));

/** What the user works on: the screen opened last, or the module's widgets. */
export const Content = observer(({ dashboard }: { dashboard: DashboardModel }) => {
  const { entry, modalComponent, panel } = dashboard;
  const main = useRef<HTMLElement>(null);
  // A new screen is read from its start, by eye, keyboard and screen reader alike.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new entry counts
  useEffect(() => {
    if (!main.current?.contains(document.activeElement)) main.current?.focus({ preventScroll: true });
  }, [entry]);
  return (
    <main id="main" ref={main} tabIndex={-1} className={styles.content} aria-busy={dashboard.opening}>
      {entry ? (
        <Component key={`${entry.family}/${entry.name}/${keyOf(entry.holder)}`} {...entry} placeholder={<Waiting />} />
      ) : (
        dashboard.isDashboard && <Widgets key={dashboard.application} dashboard={dashboard} />
      )}
      {modalComponent && <Component name={modalComponent} rootModel={dashboard} />}
      {panel && <SidePanel dashboard={dashboard} />}
    </main>
  );
});

const Waiting = () => (
  <>
    <Skeleton h={44} mb="md" />
    <Skeleton h={240} />
  </>
);

const keys = new WeakMap<object, number>();
let lastKey = 0;
const keyOf = (holder: object) => {
  if (!keys.has(holder)) keys.set(holder, ++lastKey);
  return keys.get(holder);
};

/** Widgets that are out of sight on a phone are made as the user comes near them. */
const firstOnPhone = 5;

const Widgets = observer(({ dashboard }: { dashboard: DashboardModel }) => {
  const { layout, userData } = dashboard;
  const deviceSize = getDeviceSize();
  const size = deviceSize === "xl" ? "large" : deviceSize;
  const [widgets, setWidgets] = useState<Widget[] | null>(null);
  const [shown, setShown] = useState(firstOnPhone);
  const end = useRef<HTMLDivElement>(null);
  const roles = userData.userProfile?.roles;
  useEffect(() => {
    if (!layout) return;
    let current = true;
    import("./layout").then(({ widgetsOf }) => current && setWidgets(widgetsOf(layout, size, roles, shellDevice !== "")));
    return () => {
      current = false;
    };
  }, [layout, size, roles]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the mark comes with the widgets
  useEffect(() => {
    if (!end.current) return;
    const nearing = new IntersectionObserver(([mark]) => mark?.isIntersecting && setShown((count) => count + firstOnPhone), {
      rootMargin: "400px",
    });
    nearing.observe(end.current);
    return () => nearing.disconnect();
  }, [widgets]);
  const all = useMemo(() => widgets ?? [], [widgets]);
  if (!widgets) return <Waiting />;
  const now = size === "small" ? all.slice(0, shown) : all;
  return (
    <div className={styles.widgets}>
      {now.map((widget, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a widget may come twice, and none moves
        <Panel key={at} widget={widget} />
      ))}
      {now.length < all.length && <div ref={end} />}
    </div>
  );
});

const Panel = ({ widget }: { widget: Widget }) => (
  <div className={styles.widget} style={{ "--twelfths": widget.twelfths } as React.CSSProperties}>
    {widget.name && <Component name={widget.name} family={widget.family} params={widget.params} placeholder={<Skeleton h={180} />} />}
    {widget.children.map((child, at) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: as above
      <Panel key={at} widget={child} />
    ))}
  </div>
);

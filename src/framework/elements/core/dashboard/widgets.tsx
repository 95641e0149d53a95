import { Anchor, Skeleton } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useEffect, useMemo, useRef, useState } from "react";
import { enqueueTask } from "@/base-models/background-tasks";
import { getDeviceSize, shellDevice } from "@/base-models/device";
import { whenAnswered } from "@/base-models/service-base";
import { readBeforeShowing } from "@/framework/component";
import { Failed } from "@/framework/elements/api/calls/failed";
import { LoadingMark } from "@/framework/elements/api/calls/loading-mark";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { nls } from "@/resources/nls/dashboard";
import { nls as generic } from "@/resources/nls/generic";
import type { DashboardModel } from "./dashboard";
import { type Widget, widgetsOf } from "./layout";
import { WidgetGrid, widgetPlaces } from "./widget-grid";

/** How many widgets a phone shows once the very first one has loaded, and how many are added each time the user comes near the end. */
const firstOnPhone = 5;
const moreOnPhone = 4;

/**
 * How long the first widgets may wait for their data before they are rendered without it, in ms. This also waits until the page is idle, so
 * that a response that is already there needs no placeholder.
 */
const drawnAfter = 50;

/** Returns the widgets at the top: the first of each column. */
function firstRow(widgets: Widget[]): Widget[] {
  let width = 0;
  const beside = widgets.filter(({ twelfths }) => {
    width += twelfths;
    return width <= 12;
  });
  return beside.map((widget) => ({ ...widget, children: widget.children.slice(0, 1) }));
}

/** Shows the widgets of a module's home. */
export default observer(({ dashboard }: { dashboard: DashboardModel }) => {
  const { layout, userData, application, currentRole } = dashboard;
  const deviceSize = getDeviceSize();
  const size = deviceSize === "xl" ? "large" : deviceSize;
  const roles = userData.userProfile?.roles;
  const widgets = useMemo(() => layout && widgetsOf(layout, size, roles, shellDevice !== ""), [layout, size, roles]);
  const single = useMemo(() => widgets?.flatMap((widget) => (widget.children.length ? widget.children : widget)) ?? [], [widgets]);
  const [shown, setShown] = useState(firstOnPhone);
  const [showsMore, setShowsMore] = useState(dashboard.holders.size > 0); // a returning user finds everything as they left it
  const [read, setRead] = useState(showsMore);
  const end = useRef<HTMLDivElement>(null);
  const first = useMemo(() => widgets && (size === "small" ? single.slice(0, 1) : firstRow(widgets)), [widgets, single, size]);
  useEffect(() => {
    if (!first || read) return;
    const left = new AbortController();
    const reads = widgetPlaces(first, dashboard.holderAtHome).map((place) => readBeforeShowing(place, dashboard, left.signal));
    Promise.race([Promise.all(reads), new Promise((resolve) => setTimeout(enqueueTask, drawnAfter, resolve))]).finally(() => setRead(true));
    return () => left.abort();
  }, [first, read, dashboard]);
  // The other widgets wait, so that those at the top load and render first.
  useEffect(() => {
    if (widgets) whenAnswered().then(() => setShowsMore(true));
  }, [widgets]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the mark is rendered with the widgets, and may still be visible after some more
  useEffect(() => {
    if (!end.current || !showsMore) return;
    const nearing = new IntersectionObserver(([mark]) => mark?.isIntersecting && setShown((count) => count + moreOnPhone), {
      rootMargin: "400px",
    });
    nearing.observe(end.current);
    return () => nearing.disconnect();
  }, [widgets, shown, showsMore]);

  if (dashboard.layoutFailed) return <Failed onRetry={dashboard.retryLayout} />;
  if (!widgets || !first || !read) return <Skeleton data-waiting h={240} />;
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
  // On a phone, all widgets are in one column.
  const now = !showsMore ? first : size === "small" ? single.slice(0, shown) : widgets;
  return (
    <>
      <WidgetGrid widgets={now} forTablet={size === "medium" && !!layout?.layout?.medium?.length} holderAt={dashboard.holderAtHome} />
      {!showsMore && <LoadingMark />}
      {size === "small" && shown < single.length && <div ref={end} />}
    </>
  );
});

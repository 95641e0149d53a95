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

/** A phone shows one widget while the bank is asked for it, then the first five. The others are made as the user comes near them, some at once. */
const firstOnPhone = 5;
const moreOnPhone = 4;

/**
 * How many milliseconds the first widgets may take to read before they are drawn without, as soon as the page has nothing else to do: an answer
 * that has come already isn't preceded by its placeholder.
 */
const drawnAfter = 50;

/** What stands at the top: the first of each column. */
function firstRow(widgets: Widget[]): Widget[] {
  let width = 0;
  const beside = widgets.filter(({ twelfths }) => {
    width += twelfths;
    return width <= 12;
  });
  return beside.map((widget) => ({ ...widget, children: widget.children.slice(0, 1) }));
}

/** A module's own page. */
export default observer(({ dashboard }: { dashboard: DashboardModel }) => {
  const { layout, userData, application, currentRole } = dashboard;
  const deviceSize = getDeviceSize();
  const size = deviceSize === "xl" ? "large" : deviceSize;
  const roles = userData.userProfile?.roles;
  const widgets = useMemo(() => layout && widgetsOf(layout, size, roles, shellDevice !== ""), [layout, size, roles]);
  const single = useMemo(() => widgets?.flatMap((widget) => (widget.children.length ? widget.children : widget)) ?? [], [widgets]);
  const [shown, setShown] = useState(firstOnPhone);
  const [showsMore, setShowsMore] = useState(dashboard.holders.size > 0); // whoever comes back finds all as he has left it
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
  // What is seen first has the bank and the processor for itself.
  useEffect(() => {
    if (widgets) whenAnswered().then(() => setShowsMore(true));
  }, [widgets]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the mark comes with the widgets, and may be in sight still after some more
  useEffect(() => {
    if (!end.current || !showsMore) return;
    const nearing = new IntersectionObserver(([mark]) => mark?.isIntersecting && setShown((count) => count + moreOnPhone), {
      rootMargin: "400px",
    });
    nearing.observe(end.current);
    return () => nearing.disconnect();
  }, [widgets, shown, showsMore]);

  if (dashboard.layoutFailed) return <Failed onRetry={dashboard.retryLayout} />;
  if (!widgets || !first || !read) return <Skeleton h={240} />;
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
  // Columns mean nothing on a phone.
  const now = !showsMore ? first : size === "small" ? single.slice(0, shown) : widgets;
  return (
    <>
      <WidgetGrid widgets={now} forTablet={size === "medium" && !!layout?.layout?.medium?.length} holderAt={dashboard.holderAtHome} />
      {!showsMore && <LoadingMark />}
      {size === "small" && shown < single.length && <div ref={end} />}
    </>
  );
});

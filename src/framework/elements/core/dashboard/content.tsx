import { Skeleton } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { type ReactNode, type RefObject, useEffect, useRef } from "react";
import { objectKey } from "@/base-models/object-key";
import { pageTitle } from "@/base-models/page";
import { questions } from "@/base-models/questions";
import { Dashboard, lazyComponent, NamedComponent } from "@/framework/component";
import { verifications } from "@/framework/elements/api/forms/verification";
import { useArrival } from "./arrival";
import styles from "./content.module.css";
import type { DashboardModel } from "./dashboard";
import { useEntriesNoted } from "./entries";
import type { HistoryEntry } from "./history";
import { ownDashboard } from "./own-dashboard";

const WaitingPage = () => (
  <>
    <Skeleton data-waiting h={44} mb="md" />
    <Skeleton h={240} />
  </>
);

const SidePanel = lazyComponent(() => import("./side-panel"));
const CodeWindow = lazyComponent(() => import("@/framework/elements/api/forms/code-window"));
const Question = lazyComponent(() => import("./question"));
const Widgets = lazyComponent(() => import("./widgets"), <WaitingPage />);

/** Shows the present screen or, if there is none, the module's widgets. `children` are shown above. */
export const Content = observer(({ dashboard, children }: { dashboard: DashboardModel; children?: ReactNode }) => {
  const { entry, modalComponent, panel } = dashboard;
  const main = useRef<HTMLElement>(null);
  const work = useRef<HTMLDivElement>(null);
  const page = entry ?? dashboard.holders;
  const isNamed = !!dashboard.title;
  // Moves the focus to the start of a new screen, for keyboards and screen readers, unless the screen has already set it to one of its own
  // fields. If a window or menu is open, such as the search, this waits until it has closed. It also waits for the screen's code, as only
  // the screen has a heading, which names the page. If the heading comes later, the page is announced again.
  // biome-ignore lint/correctness/useExhaustiveDependencies: must run for each new page, and once it has a heading
  useEffect(() => {
    const closing = new MutationObserver(start);
    closing.observe(document.body, { childList: true, subtree: true });
    const soon = setTimeout(start); // a screen that has loaded before sets its heading only now
    return () => {
      clearTimeout(soon);
      closing.disconnect();
    };

    function start(): void {
      const { activeElement: focused } = document;
      if (focused?.closest("[role=dialog], [role=menu]") || work.current?.querySelector("[data-waiting]")) return;
      clearTimeout(soon);
      closing.disconnect();
      if (work.current?.contains(focused)) return;
      main.current?.blur(); // so that a page that still has the focus is announced again
      main.current?.focus({ preventScroll: true });
    }
  }, [page, isNamed]);
  useArrival(work, page);
  useFocusKept(work, main);
  useEntriesNoted(dashboard);
  return (
    <main
      id="main"
      ref={main}
      tabIndex={-1}
      aria-label={dashboard.title || pageTitle}
      className={styles.main}
      aria-busy={dashboard.opening}
    >
      {children}
      <div ref={work} className={styles.content}>
        {entry ? (
          <Dashboard value={ownDashboard(dashboard, entry)}>
            <NamedComponent
              key={`${entry.family}/${entry.name}/${objectKey(entry.holder)}`}
              {...(entry.family && !entry.denied ? entry : instead(entry))}
              placeholder={<WaitingPage />}
            />
          </Dashboard>
        ) : (
          dashboard.isDashboard && <Widgets key={objectKey(dashboard.holders)} dashboard={dashboard} />
        )}
        {modalComponent && <NamedComponent name={modalComponent} rootModel={dashboard} />}
        {panel && <SidePanel dashboard={dashboard} />}
        {verifications[0] && <CodeWindow key={verifications[0].resource} verification={verifications[0]} />}
        {questions[0] && <Question key={questions[0].id} {...questions[0]} />}
      </div>
    </main>
  );
});

/** Moves the focus to the page if the focused element has been removed, e.g. with an answered question or a deleted row. */
function useFocusKept(work: RefObject<HTMLElement | null>, page: RefObject<HTMLElement | null>): void {
  useEffect(() => {
    const area = work.current!;
    let last: Element | null = null;
    const remember = ({ target }: FocusEvent) => {
      last = target as Element;
    };
    const removals = new MutationObserver(() => {
      if (!last || last.isConnected) return;
      last = null;
      if (document.activeElement === document.body) page.current?.focus({ preventScroll: true });
    });
    area.addEventListener("focusin", remember);
    removals.observe(area, { childList: true, subtree: true });
    return () => {
      area.removeEventListener("focusin", remember);
      removals.disconnect();
    };
  }, [work, page]);
}

/** Returns what to show in place of a screen that doesn't exist or that the user may not open. */
const instead = ({ name, holder, denied }: HistoryEntry) => ({
  name: denied ? "access-denied" : "not-available",
  family: "core",
  params: { name },
  holder,
});

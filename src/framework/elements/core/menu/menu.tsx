/*
 * Renders the menu as nested lists of buttons. The filtered groups follow the user's data, and the
 * current entry follows the dashboard's history. A new current entry replaces the open groups by
 * its own path; in between, clicks change them. A chosen entry closes the menu and goes to the
 * dispatcher, and the screen that it opens comes back through the dashboard as the current entry.
 */
import { UnstyledButton } from "@mantine/core";
import { IconChevronRight } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { type KeyboardEvent, useEffect, useMemo, useState } from "react";
import { format } from "@/base-models/formatters";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { openersOf } from "@/framework/elements/core/dashboard/history";
import { LanguageChoice } from "@/framework/elements/core/shell/language-choice";
import { nls as footer } from "@/resources/nls/footer";
import { nls } from "@/resources/nls/menu";
import { filterMenu } from "./filter-menu";
import { Greeting } from "./greeting";
import { entryLabel } from "./label";
import styles from "./menu.module.css";
import { menuOptionSelect } from "./menu-dispatch";
import { type MenuItem, menuEntriesOf, menuOf } from "./menu-item";

/** Shows everything that the user may open, in groups. On each level, only one group is open at a time. */
export default observer(({ dashboard }: { dashboard: DashboardModel }) => {
  const { fatcaCheckRequired, userData, appData, currentRole, viewsOnly, application, entry } = dashboard;
  // `menuOf` builds new objects at each call. Without the memo, each render would give a new
  // `current`, whose effect sets `open` and so causes the next render.
  const groups = useMemo(
    () => (appData.segment ? filterMenu(menuOf(appData.segment), { fatcaCheckRequired, userData, viewsOnly }) : []),
    [appData.segment, fatcaCheckRequired, userData, viewsOnly],
  );
  const current = useMemo(() => {
    const entries = menuEntriesOf(groups);
    // An entry's own name comes first, as several entries can share a component: `pay_gst` and
    // `generate_receipt` both open `goods-service-tax`.
    const named = (name: string) => entries.find(({ item }) => item.name === name) ?? entries.find(({ item }) => item.component === name);
    const way = openersOf(entry).flatMap(({ name, params }) => {
      const chosen = chosenFor(params);
      const found = named(chosen ?? name.replace(/^review-/, ""));
      // Screens without an entry drop out. The others are bare if they were chosen in the menu or
      // have no parameters, so weren't opened for a record.
      return found ? [{ ...found, isBare: !!chosen || !Object.keys(params).length }] : [];
    });
    // A form that was opened for a record belongs to the list that led there, if both are in the same menu group.
    const [first] = way;
    return (
      (!first?.isBare && way.find(({ isBare, way: [...groups] }) => isBare && groups.at(-1) === first?.way.at(-1))) ||
      first ||
      named(application)
    );
  }, [groups, entry, application]);

  const [open, setOpen] = useState<MenuItem[]>([]);
  // Runs only for a new current entry, so groups that the user opens or closes stay that way until
  // then.
  useEffect(() => {
    if (current) setOpen(current.way);
  }, [current]);

  const choose = (action: () => unknown) => {
    dashboard.changeMenuState("close");
    action();
  };

  const list = (items: MenuItem[], level = 0) => (
    <ul>
      {items.map((item) => {
        // `open` holds one group per level, the outermost first. A click on level 1 keeps
        // `open[0]` and drops everything deeper.
        const isOpen = open[level]?.name === item.name;
        return (
          <li key={item.name}>
            {item.submenus ? (
              <>
                <UnstyledButton
                  className={styles.item}
                  aria-expanded={isOpen}
                  onClick={() => setOpen([...open.slice(0, level), ...(isOpen ? [] : [item])])}
                >
                  <span>{entryLabel(item)}</span>
                  <IconChevronRight size={16} aria-hidden />
                </UnstyledButton>
                {isOpen && list(item.submenus, level + 1)}
              </>
            ) : (
              <UnstyledButton
                ref={item === current?.item ? reveal : undefined}
                className={styles.item}
                aria-current={item === current?.item ? "page" : undefined}
                title={format(nls.menu.groups.clickhere, { name: entryLabel(item) })}
                onClick={() => choose(() => menuOptionSelect(item, dashboard))}
              >
                <span>{entryLabel(item)}</span>
              </UnstyledButton>
            )}
          </li>
        );
      })}
    </ul>
  );

  return (
    <nav aria-label={footer.menuButton} className={styles.menu} onKeyDown={moveFocus}>
      <Greeting dashboard={dashboard} />
      <UnstyledButton
        className={styles.item}
        aria-current={!entry && application === currentRole ? "page" : undefined}
        onClick={() => choose(() => dashboard.switchModule(currentRole))}
      >
        {nls.menu.groups.DASHBOARD}
      </UnstyledButton>
      {list(groups)}
      <div className={styles.language}>
        {/* Staff work in English. */}
        {dashboard.appData.segment !== "ADMIN" && <LanguageChoice title={nls.changeLanguage} />}
      </div>
    </nav>
  );
});

/** The name of the entry by which a screen was opened. */
const chosenFor = (params: { jsonData?: MenuItem }) => params.jsonData?.name;

/** Scrolls the menu to an entry that may be out of sight, as the search has opened it. The page itself doesn't move. */
function reveal(entry: HTMLElement | null): void {
  // React passes null when it detaches the ref. As the function is the same at each render, it
  // runs only when the mark moves or its button appears or goes.
  let list = entry?.parentElement;
  while (list && getComputedStyle(list).overflowY === "visible") list = list.parentElement;
  if (!entry || !list) return;
  const [{ top, bottom }, place] = [entry.getBoundingClientRect(), list.getBoundingClientRect()];
  // If the list spans 100 to 500, an entry at 520 to 560 scrolls it by 60, one at 70 to 110 by
  // -30, and one in sight by 0.
  list.scrollTop += Math.min(0, top - place.top) + Math.max(0, bottom - place.bottom);
}

/** Moves the focus between the menu's visible entries by the arrow keys, Home and End. */
function moveFocus(event: KeyboardEvent<HTMLElement>) {
  // Closed groups aren't rendered, so these are just the buttons in sight or within scrolling.
  const items = [...event.currentTarget.querySelectorAll("button")];
  const at = items.indexOf(event.target as HTMLButtonElement);
  const next = { ArrowDown: at + 1, ArrowUp: at - 1, Home: 0, End: -1 }[event.key];
  // Other elements, such as the language field, keep their own arrow keys.
  if (at < 0 || next === undefined) return;
  event.preventDefault();
  // Wraps around: with 5 buttons, down from the last gives 5 % 5 = 0, and up from the first gives
  // -1, which `at` takes as the last.
  items.at(next % items.length)?.focus();
}

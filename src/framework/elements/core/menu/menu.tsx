import { UnstyledButton } from "@mantine/core";
import { IconChevronRight } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { useMemo, useState } from "react";
import { nls } from "@/extensions/resources/nls/menu";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { filterMenu } from "./filter-menu";
import styles from "./menu.module.css";
import { menuOptionSelect } from "./menu-dispatch";
import { labelOf, type MenuItem, menuOf } from "./menu-item";

const views: Record<string, string> = nls.roles;

/** All that the user may open, in groups of which one is open at a time. */
export default observer(({ dashboard }: { dashboard: DashboardModel }) => {
  const { fatcaCheckRequired, appData, currentRole } = dashboard;
  const groups = useMemo(
    () => (appData.segment ? filterMenu(menuOf(appData.segment), { fatcaCheckRequired }) : []),
    [appData.segment, fatcaCheckRequired],
  );
  const here = dashboard.entry?.name.replace(/^review-/, "") ?? dashboard.application;
  const [open, setOpen] = useState<string | undefined>(() => groups.find((group) => holds(group, here))?.name);

  const choose = (item: MenuItem) => {
    dashboard.changeMenuState("close");
    menuOptionSelect(item, dashboard);
  };
  return (
    <nav aria-label={nls.menu.groups.DASHBOARD} className={styles.menu}>
      {views[currentRole] && (
        <p className={styles.view}>
          {nls.roles.currentView} <strong>{views[currentRole]}</strong>
        </p>
      )}
      <ul>
        <li>
          <UnstyledButton
            className={styles.group}
            aria-current={dashboard.isDashboard && here === currentRole ? "page" : undefined}
            onClick={() => {
              dashboard.changeMenuState("close");
              dashboard.switchModule(currentRole);
            }}
          >
            {nls.menu.groups.DASHBOARD}
          </UnstyledButton>
        </li>
        {groups.map((group) => (
          <li key={group.name}>
            <UnstyledButton
              className={styles.group}
              aria-expanded={open === group.name}
              onClick={() => setOpen(open === group.name ? undefined : group.name)}
            >
              {labelOf(group)}
              <IconChevronRight size={16} aria-hidden />
            </UnstyledButton>
            {open === group.name && (
              <ul className={styles.entries}>
                {group.submenus!.map((item) => (
                  <li key={item.name}>
                    <UnstyledButton
                      className={styles.entry}
                      aria-current={here === item.name ? "page" : undefined}
                      onClick={() => choose(item)}
                    >
                      {labelOf(item)}
                    </UnstyledButton>
                  </li>
                ))}
              </ul>
            )}
          </li>
        ))}
      </ul>
    </nav>
  );
});

const holds = (group: MenuItem, name: string) => !!group.submenus?.some((item) => item.name === name);

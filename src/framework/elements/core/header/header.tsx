import { Burger, UnstyledButton } from "@mantine/core";
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { MenuSearch } from "@/framework/elements/core/menu/menu-search";
import { bank } from "@/resources/bank";
import { nls } from "@/resources/nls/header";
import styles from "./header.module.css";
import { OptionsButton } from "./options-button";
import { Unread } from "./unread";

const { labels } = nls.topProfile;

interface Props {
  dashboard: DashboardModel;
  /** More buttons. */
  children?: ReactNode;
}

export const Header = observer(({ dashboard, children }: Props) => {
  const free = dashboard.menuNavigationAvailable;
  return (
    <header className={styles.header}>
      {free && (
        <Burger
          visibleFrom="sm" // a phone has it in its tab bar
          hiddenFrom="md"
          size="sm"
          opened={dashboard.menuOpen}
          onClick={() => dashboard.changeMenuState("toggle")}
          aria-label={labels.toggleInner}
        />
      )}
      <UnstyledButton className={styles.logo} onClick={() => dashboard.switchModule(dashboard.currentRole)} title={labels.logo_title}>
        {bank.name}
      </UnstyledButton>
      {free && <MenuSearch dashboard={dashboard} />}
      {children}
      {free && <Unread dashboard={dashboard} />}
      {dashboard.userData.userProfile && <OptionsButton dashboard={dashboard} />}
    </header>
  );
});

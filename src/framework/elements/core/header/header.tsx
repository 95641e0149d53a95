/*
 * Lays out the top bar: the logo, whatever the caller passes as children, and the controls that
 * the user may have at the moment. The burger, the search and the unread counts depend on whether
 * the menu is available, the options button only on a loaded profile. The logo is there in either
 * case and leads back to the module of the current role.
 */
import { Burger, UnstyledButton } from "@mantine/core";
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { MenuSearch } from "@/framework/elements/core/menu/menu-search";
import { useScrolled } from "@/framework/elements/core/shell/use-scrolled";
import { bank } from "@/resources/bank";
import { nls } from "@/resources/nls/header";
import styles from "./header.module.css";
import { OptionsButton } from "./options-button";
import { UnreadCount } from "./unread";

const { labels } = nls.topProfile;

interface Props {
  dashboard: DashboardModel;
  /** More buttons. */
  children?: ReactNode;
}

/** How far the page has to be scrolled before the header has a shadow, in px. */
const raisedFrom = 60;

export const Header = observer(({ dashboard, children }: Props) => {
  // Doesn't govern the options button, so a user with a profile can still log out while the menu
  // isn't available.
  const free = dashboard.menuNavigationAvailable;
  const isRaised = useScrolled(raisedFrom);
  // React writes `false` into a data attribute as the text "false", which a selector for
  // `[data-raised]` would still match. `undefined` leaves the attribute out.
  return (
    <header className={styles.header} data-raised={isRaised || undefined}>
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
      {free && <UnreadCount dashboard={dashboard} />}
      {dashboard.userData.userProfile && <OptionsButton dashboard={dashboard} />}
    </header>
  );
});

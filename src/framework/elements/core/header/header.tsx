import { ActionIcon, Burger, Indicator, Menu, UnstyledButton } from "@mantine/core";
import { IconBell, IconMail, IconUserCircle } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { useEffect, useRef, useState } from "react";
import { nls } from "@/extensions/resources/nls/header";
import { format, formatDate } from "@/framework/base-models/formatters";
import { bank } from "@/framework/constants/bank";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { EntitySwitch } from "@/framework/elements/core/entity-switch/entity-switch";
import { MenuSearch } from "@/framework/elements/core/menu/menu-search";
import { signOut } from "@/framework/view-model/sign-out";
import styles from "./header.module.css";
import { getMailCount, showBranchCode } from "./model";
import { type Option, profilePopupAction } from "./options";

const { labels } = nls.topProfile;

/** What the options menu offers; an administrator has no accounts or transaction password of their own. */
const choices: Option[] = [
  "profile",
  "setAccount",
  "enableFinancialTx",
  "setTxLimits",
  "lockTxPwd",
  "generateNewTxPwd",
  "changeLoginPwd",
  "changeTxPwd",
];
const forAdministrators: Option[] = ["profile", "setTxLimits"];

export const Header = observer(({ dashboard }: { dashboard: DashboardModel }) => {
  const profile = dashboard.userData.userProfile;
  const administrator = dashboard.appData.segment === "ADMIN";
  const free = dashboard.menuNavigationAvailable;
  const [branchCode, setBranchCode] = useState<string>();
  useEffect(() => {
    if (administrator)
      showBranchCode().then(
        (answer) => setBranchCode(answer.branchCode),
        () => {},
      );
  }, [administrator]);
  if (!profile) return null;
  const lastLoginDate = formatDate(profile.lastLoggedInDateTime ?? "", "dateTimeFormat");
  return (
    <header className={styles.header}>
      {free && (
        <Burger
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
      {free && <Unread dashboard={dashboard} />}
      <Menu position="bottom-end" width={300}>
        <Menu.Target>
          <ActionIcon variant="subtle" color="gray" size="lg" aria-label={nls.openProfileLauncher} title={nls.openProfileLauncherTitle}>
            <IconUserCircle />
          </ActionIcon>
        </Menu.Target>
        <Menu.Dropdown>
          <div className={styles.user}>
            <strong>{format(nls.welcomeRetail, profile)}</strong>
            {lastLoginDate && <span>{format(branchCode ? nls.lastLoginBranch : nls.lastLogin, { lastLoginDate, branchCode })}</span>}
            <EntitySwitch dashboard={dashboard} />
          </div>
          <Menu.Divider />
          {free &&
            (administrator ? forAdministrators : choices).map((choice) => (
              <Menu.Item key={choice} onClick={() => profilePopupAction(choice, dashboard)}>
                {labels[choice]}
              </Menu.Item>
            ))}
          <Menu.Divider />
          <Menu.Item onClick={() => profilePopupAction("feedback", dashboard)}>{labels.feedback}</Menu.Item>
          <Menu.Item
            onClick={() => {
              dashboard.modalComponent = "about";
            }}
          >
            {labels.about}
          </Menu.Item>
          <Menu.Item onClick={signOut} title={labels.logoutTitle}>
            {labels.logout}
          </Menu.Item>
        </Menu.Dropdown>
      </Menu>
    </header>
  );
});

/** Mails and notices that wait. The notification centre tells this place when their number changes. */
function Unread({ dashboard }: { dashboard: DashboardModel }) {
  const holder = useRef<HTMLDivElement>(null);
  const [unread, setUnread] = useState(0);
  useEffect(() => {
    getMailCount().then(
      ({ summary }) => setUnread(summary.items.reduce((sum, item) => sum + item.unReadCount, 0)),
      () => {},
    );
    const place = holder.current;
    const changed = (event: Event) => setUnread((event as CustomEvent<number>).detail);
    place?.addEventListener("notificationUpdated", changed);
    return () => place?.removeEventListener("notificationUpdated", changed);
  }, []);
  return (
    <div id="mailbox-holder" ref={holder} className={styles.unread}>
      <ActionIcon
        variant="subtle"
        color="gray"
        size="lg"
        aria-label={labels.openMail}
        onClick={() => dashboard.loadComponent("mailbox-base")}
      >
        <IconMail />
      </ActionIcon>
      <Indicator label={<span className="badge">{unread}</span>} size={16} disabled={unread === 0} offset={6}>
        <ActionIcon
          variant="subtle"
          color="gray"
          size="lg"
          aria-label={labels.notifications}
          onClick={() => dashboard.loadComponent("notification-list")}
        >
          <IconBell />
        </ActionIcon>
      </Indicator>
    </div>
  );
}

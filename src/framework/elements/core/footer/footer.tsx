/*
 * Offers each user the tabs that fit their segment and role and whose screen or module they may
 * open, and marks the one they are in. A press opens the menu, loads a screen or switches the
 * module. The bar observes the dashboard, so the mark follows its entry, application and role.
 */
import { UnstyledButton } from "@mantine/core";
import {
  type Icon,
  IconBuildingBank,
  IconCoins,
  IconHome,
  IconListCheck,
  IconMenu2,
  IconReceiptTax,
  IconSend,
  IconUser,
} from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { isModuleAuthorised } from "@/framework/component";
import { canOpen } from "@/framework/elements/api/links/offered";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { openersOf } from "@/framework/elements/core/dashboard/history";
import { nls } from "@/resources/nls/footer";
import styles from "./footer.module.css";

interface Tab {
  name: keyof typeof nls;
  Icon: Icon;
  /** The module that it shows. */
  module?: string;
  /** The screen that it opens, with its family. */
  opens?: [component: string, family: string];
  /** Returns true for users who have this tab. Without it, all users have it. */
  serves?: (user: DashboardModel) => boolean;
}

const isRetail = ({ appData }: DashboardModel) => appData.segment === "RETAIL";
const company = ({ appData }: DashboardModel) => appData.segment === "CORP";
const approver = ({ currentRole }: DashboardModel) => currentRole === "checker";

/**
 * The tabs appear in this order. One with neither `module` nor `opens` stands for the module of
 * the user's current role, except for the menu button.
 */
const tabs: Tab[] = [
  { name: "home", Icon: IconHome },
  { name: "accounts", Icon: IconBuildingBank, module: "demand-deposits", serves: isRetail },
  { name: "payments", Icon: IconSend, opens: ["payments-money-transfer", "payments"], serves: isRetail },
  { name: "txnlogs", Icon: IconListCheck, opens: ["work-box-maker", "widgets/corporateDashboard"], serves: company },
  { name: "fx4u", Icon: IconCoins, opens: ["forex-txn", "forex-transaction"], serves: (user) => company(user) && !approver(user) },
  { name: "tax", Icon: IconReceiptTax, opens: ["tax-payment-single-level-txns", "payments"], serves: approver },
  { name: "profile", Icon: IconUser, opens: ["profile", "base-components"] },
  { name: "menuButton", Icon: IconMenu2 },
];

/** The phone's tab bar. */
export default observer(({ dashboard }: { dashboard: DashboardModel }) => {
  // Home has the current role as its module, so it is marked only while there is no entry.
  // Accounts has a module of its own and stays marked when one of its screens is open, unless a
  // tab with `opens` matches that screen or one that led to it.
  const { entry, application, currentRole } = dashboard;
  const choose = ({ name, module = currentRole, opens }: Tab) => {
    // Has to be checked first: the menu button has no screen and no module, so it would otherwise
    // switch to the module of the current role, as Home does.
    if (name === "menuButton") return dashboard.changeMenuState("open");
    if (!opens) return dashboard.switchModule(module);
    // The tuple has the component first, but the path needs the family first: Payments loads
    // "payments/payments-money-transfer".
    const [component, family] = opens;
    dashboard.loadNamed(`${family}/${component}`);
  };
  // Home and the menu button have neither a screen nor a module and so pass both checks.
  const isThere = ({ opens, module }: Tab) => (!opens || canOpen(...opens)) && (!module || isModuleAuthorised(module));
  const offered = tabs.filter((tab) => (tab.serves?.(dashboard) ?? true) && isThere(tab));
  /** The tab of the present screen or of one that led to it. If there is none, the tab of the module counts. */
  const current =
    offered.find(({ opens }) => opens && openersOf(entry).some((screen) => screen.name === opens[0])) ??
    offered.find(
      ({ name, module = currentRole, opens }) =>
        !opens && name !== "menuButton" && application === module && (!entry || module !== currentRole),
    );
  return (
    <nav aria-label={nls.navigation} className={styles.footer}>
      {offered.map((tab) => (
        <UnstyledButton
          key={tab.name}
          className={styles.tab}
          aria-current={tab === current ? "page" : undefined}
          onClick={() => choose(tab)}
        >
          <tab.Icon size={22} aria-hidden />
          {nls[tab.name]}
        </UnstyledButton>
      ))}
    </nav>
  );
});

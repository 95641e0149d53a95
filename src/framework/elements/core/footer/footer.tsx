import { UnstyledButton } from "@mantine/core";
import { type Icon, IconCoins, IconHome, IconListCheck, IconMenu2, IconReceiptTax, IconUser } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { registerComponent } from "@/framework/registry";
import { nls } from "@/resources/nls/footer";
import styles from "./footer.module.css";

interface Tab {
  name: keyof typeof nls;
  Icon: Icon;
  /** The screen that it opens, with its family. */
  opens?: [component: string, family: string];
  only?: "CORP" | "RETAIL";
}

const tabs: Tab[] = [
  { name: "home", Icon: IconHome },
  { name: "txnlogs", Icon: IconListCheck, opens: ["work-box-maker", "corporateDashboard"], only: "CORP" },
  { name: "fx4u", Icon: IconCoins, opens: ["forex-txn", "forex-transaction"], only: "CORP" },
  { name: "tax", Icon: IconReceiptTax, opens: ["tax-payment-single-level-txns", "payments"], only: "RETAIL" },
  { name: "profile", Icon: IconUser, opens: ["profile", "base-components"] },
  { name: "menuButton", Icon: IconMenu2 },
];

/** The phone's tab bar. */
export default observer(({ dashboard }: { dashboard: DashboardModel }) => {
  const { segment } = dashboard.appData;
  const here = dashboard.entry?.name;
  const actions: Record<string, () => void> = {
    home: () => dashboard.switchModule(dashboard.currentRole),
    menuButton: () => dashboard.changeMenuState("open"),
  };
  const open = ([component, family]: [string, string]) => {
    registerComponent(component, family);
    dashboard.loadComponent(component);
  };
  return (
    <nav aria-label={nls.navigation} className={styles.footer}>
      {tabs
        .filter(({ only }) => !only || only === segment)
        .map(({ name, Icon, opens }) => (
          <UnstyledButton
            key={name}
            className={styles.tab}
            aria-current={(opens ? here === opens[0] : name === "home" && !here) ? "page" : undefined}
            onClick={() => (opens ? open(opens) : actions[name]!())}
          >
            <Icon size={22} aria-hidden />
            {nls[name]}
          </UnstyledButton>
        ))}
    </nav>
  );
});

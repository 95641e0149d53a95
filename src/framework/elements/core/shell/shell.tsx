/*
 * Assembles the page of a signed-in user around the present screen. The size of the device and the
 * state of the dashboard decide which menus, bars and notices are there, and an expired session
 * replaces all of it with a notice. The header, the heading and the messages are part of this
 * code, while the menus, the footer and the banner are loaded separately. The menus and the footer
 * also wait for the content, so that they don't compete with it.
 */
import { Drawer } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { device } from "@/base-models/device";
import { onTFAScreen } from "@/base-models/second-factor";
import { sessionExpired, whenAnswered } from "@/base-models/service-base";
import { Component, Dashboard, lazyComponent } from "@/framework/component";
import { Content } from "@/framework/elements/core/dashboard/content";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { Header } from "@/framework/elements/core/header/header";
import { MessageBox } from "@/framework/elements/core/message-box/message-box";
import { NewRelease } from "@/framework/elements/core/new-release/new-release";
import { OfflineNotification } from "@/framework/elements/core/offline-notification/offline-notification";
import { helpDesk } from "@/framework/session/help-desk";
import { bank } from "@/resources/bank";
import { nls } from "@/resources/nls/dashboard";
import { nls as generic } from "@/resources/nls/generic";
import { BackToTop } from "./back-to-top";
import { Heading } from "./heading";
import { Progress } from "./progress";
import SessionExpired from "./session-expired";
import styles from "./shell.module.css";
import own from "./signed-in.module.css";

// The banner is loaded with the page: if it came later, it would push the content down from under the user's finger.
const Banner = lazyComponent(() => import("@/framework/elements/core/banner/banner"));

/** Loads the parts around the content, after waiting for the content itself, but not for long. */
const parts = async () => {
  // Each of the three elements below calls this for itself, so each waits before its import.
  await whenAnswered(500);
  return import("./parts");
};

/**
 * `lazyComponent` expects a module with a default export, so the named export is wrapped in an
 * object that looks like one. The three imports share one module, which the browser loads and runs
 * once.
 */
const Menu = lazyComponent(async () => ({ default: (await parts()).Menu }));
const DockedMenu = lazyComponent(async () => ({ default: (await parts()).DockedMenu }));
const Footer = lazyComponent(async () => ({ default: (await parts()).Footer }));
/**
 * This bar and the notices don't go through `parts`: their import starts without waiting for the
 * content.
 */
const HelpDeskBar = lazyComponent(() => import("@/framework/elements/core/help-desk-bar/help-desk-bar"));
const Notices = lazyComponent(() => import("@/framework/elements/core/dashboard/notices/notices"));

/** The signed-in page: header, menu, the present screen, footer. */
export const Shell = observer(({ dashboard }: { dashboard: DashboardModel }) =>
  // Without a session, nothing about its user stays visible.
  sessionExpired.get() ? <SessionExpired /> : <Page dashboard={dashboard} />,
);

/**
 * With `menuNavigationAvailable`, a large device has the docked menu and the side menu, a small
 * one the footer, and one in between only the docked menu. Devices that aren't large also get the
 * menu in a drawer, which opens with `menuOpen`. The banner is hidden rather than removed away
 * from the dashboard, so it keeps its state and needn't be built again on return. The help desk's
 * bar needs both the user's profile and a help desk session.
 */
const Page = observer(({ dashboard }: { dashboard: DashboardModel }) => (
  <Dashboard.Provider value={dashboard}>
    <a href="#main" className="skip">
      {nls.skipToMainContent}
    </a>
    <Progress opening={dashboard.opening} />
    <OfflineNotification />
    <NewRelease />
    {dashboard.userData.userProfile && helpDesk() && <HelpDeskBar dashboard={dashboard} />}
    <div className={styles.page}>
      <Header dashboard={dashboard}>
        {dashboard.menuNavigationAvailable && !device.small && (
          <div className={dashboard.appData.segment.endsWith("ADMIN") ? undefined : own.docked}>
            <DockedMenu dashboard={dashboard} />
          </div>
        )}
      </Header>
      <div className={own.body}>
        {dashboard.menuNavigationAvailable && device.large && (
          <div className={own.side}>
            <Menu dashboard={dashboard} />
          </div>
        )}
        <div className={own.column}>
          <div className={styles.work}>
            {dashboard.ready && (
              <div hidden={!dashboard.isDashboard}>
                <Banner />
              </div>
            )}
            <MessageBox page={dashboard.entry ?? dashboard.holders} />
            <Content dashboard={dashboard}>
              <Heading dashboard={dashboard} />
            </Content>
          </div>
          <BackToTop />
        </div>
      </div>
      {dashboard.menuNavigationAvailable && device.small && <Footer dashboard={dashboard} />}
    </div>
    {!device.large && (
      <Drawer
        opened={dashboard.menuOpen}
        onClose={() => dashboard.changeMenuState("close")}
        size="xs"
        title={bank.name}
        closeButtonProps={{ "aria-label": generic.common.closeDialog }}
      >
        <Menu dashboard={dashboard} />
      </Drawer>
    )}
    {dashboard.notices.length > 0 && <Notices dashboard={dashboard} />}
    {onTFAScreen.get() && <Component name="generic-authentication" family="2fa" />}
  </Dashboard.Provider>
));

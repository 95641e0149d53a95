import { Anchor } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { Fragment } from "react";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import type { Crumb } from "@/framework/elements/core/dashboard/history";
import { nls } from "@/resources/nls/dashboard";
import styles from "./breadcrumb.module.css";

/** How many screens fit on a line of a small desktop, besides the home. */
const most = 3;

/** Shows links to the module's home and to the last screens that led to the present one. */
export const Breadcrumb = observer(({ dashboard }: { dashboard: DashboardModel }) => {
  const [home, ...screens] = dashboard.breadcrumbs.slice(0, -1);
  // A user who goes back and forth has been on a screen several times, and a form, its review and its outcome often have the same title.
  // Only the last screen with each title is shown.
  const isLast = ({ title }: Crumb, at: number) => !screens.slice(at + 1).some((later) => later.title === title);
  const others = screens.filter((crumb, at) => crumb.title && crumb.title !== dashboard.title && isLast(crumb, at));
  const named = others.slice(-most);
  if (!home) return null;
  const { application, currentRole, userData } = dashboard;
  const ownHome = userData.userProfile ? nls.headers.dashboard : nls.home;
  const homeName = (application !== currentRole && home.title) || ownHome;
  return (
    <nav className={styles.way} aria-label={nls.breadcrumb}>
      {[home, ...named].map((crumb) => (
        <Fragment key={dashboard.breadcrumbs.indexOf(crumb)}>
          {crumb !== home && <span>{">"}</span>}
          <Anchor
            size="sm"
            href={`?module=${dashboard.application}`}
            onClick={(event) => {
              event.preventDefault();
              dashboard.onBreadCrumbChange(crumb);
            }}
          >
            {crumb === home ? homeName : crumb.title}
          </Anchor>
        </Fragment>
      ))}
    </nav>
  );
});

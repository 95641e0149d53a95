import { Anchor, Breadcrumbs } from "@mantine/core";
import { observer } from "mobx-react-lite";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { nls } from "@/resources/nls/dashboard";

/** As many screens as fit beside the title. */
const most = 3;

/** The way from the module's home to the present screen. */
export const Breadcrumb = observer(({ dashboard }: { dashboard: DashboardModel }) => {
  const [home, ...screens] = dashboard.breadcrumbs.slice(0, -1);
  // A form, its review and its outcome often have one name: the way back leads to the last of them.
  const others = screens.filter(({ title }, at) => title && title !== dashboard.title && title !== screens[at + 1]?.title);
  const named = others.slice(-most);
  if (!home) return null;
  return (
    <Breadcrumbs separator=">" component="nav" aria-label={nls.breadcrumb}>
      {[home, ...named].map((crumb) => (
        <Anchor
          key={dashboard.breadcrumbs.indexOf(crumb)}
          size="sm"
          href={`?module=${dashboard.application}`}
          onClick={(event) => {
            event.preventDefault();
            dashboard.onBreadCrumbChange(crumb);
          }}
        >
          {crumb === home ? (dashboard.userData.userProfile ? nls.headers.dashboard : nls.home) : crumb.title}
        </Anchor>
      ))}
    </Breadcrumbs>
  );
});

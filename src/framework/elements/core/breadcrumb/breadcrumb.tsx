import { Anchor, Breadcrumbs } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { nls as menu } from "@/extensions/resources/nls/menu";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { nls } from "@/resources/nls/dashboard";

const labels: Record<string, string> = menu.menu.groups;

/** The screens opened since the module's home; choosing one goes back to it. */
export const Breadcrumb = observer(({ dashboard }: { dashboard: DashboardModel }) => {
  const trail = dashboard.breadcrumbs.filter((crumb) => crumb.type === "home" || labels[crumb.label]);
  if (trail.length < 2) return null;
  return (
    <Breadcrumbs separator=">" component="nav" aria-label={nls.headers.overview}>
      {trail.map((crumb) => (
        <Anchor key={crumb.label} component="button" type="button" size="sm" onClick={() => dashboard.onBreadCrumbChange(crumb)}>
          {crumb.type === "home" ? nls.headers.dashboard : labels[crumb.label]}
        </Anchor>
      ))}
    </Breadcrumbs>
  );
});

import { format } from "@/base-models/formatters";
import { fetchOnlyList } from "@/base-models/service-base";
import type { DashboardLayout, DashboardTemplate } from "@/records/dashboards";
import type { UserType } from "@/records/users";
import { nls as types } from "../dashboard-types.texts";
import { fetchTemplates } from "../dashboards";
import { fetchModulePage } from "../own-dashboard";
import { nls as personas } from "../quma-module-list.texts";
import { nls } from "./texts";

/** A layout that a new template can begin with. */
interface Beginning {
  value: string;
  label: string;
  layout: DashboardLayout;
}

const groups: Record<UserType, keyof typeof personas> = { retailuser: "RETAIL", corporateuser: "CORPORATE", administrator: "ADMIN" };

/** A page. It may have no layout if there are no widgets on it. */
type Original = Pick<DashboardTemplate, "dashboardId" | "dashboardClassValue"> & Partial<Pick<DashboardTemplate, "layout">>;

/** Reads the default home pages for a group of users. */
const fetchDashboards = (segment: string): Promise<Original[]> => fetchOnlyList({ url: "dashboards/default", query: { segment } });

const fetchDashboardDesign = async (segment: string, module: string): Promise<Original> => ({
  ...(await fetchModulePage({ module, segment })),
  dashboardClassValue: module,
});

/** Reads the pages and templates that already exist for a type of user. With `module`, only those for this module. */
export async function fetchBeginnings(userType: UserType, module?: string): Promise<Beginning[]> {
  const group = groups[userType];
  const names: Record<string, string> = { ...types.modules, ...personas[group] };
  const [pages, templates] = await Promise.all([
    module && module !== "home" ? [await fetchDashboardDesign(group, module)] : fetchDashboards(group),
    fetchTemplates(userType, module ? "MODULE" : undefined),
  ]);
  return [
    ...pages.map(({ dashboardId, dashboardClassValue: page, layout = {} }) => ({
      value: dashboardId,
      label: format(nls.present, { name: names[page] ?? page }),
      layout,
    })),
    ...templates.map(({ dashboardId, dashboardName, layout }) => ({ value: dashboardId, label: dashboardName, layout })),
  ];
}

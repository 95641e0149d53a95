import { isAuthorised } from "@/framework/component";
import { findComponent } from "@/framework/registry";
import type { DashboardEntry, DashboardLayout, DashboardSize } from "@/records/dashboards";

export interface DashboardDTO {
  dashboardId?: string;
  layout?: DashboardLayout;
}

/** A widget as it is shown: only those that exist and that the user may see are left. */
export interface Widget {
  name: string;
  family: string;
  params: Record<string, unknown>;
  twelfths: number;
  children: Widget[];
}

const forApprovers = ["work-box-maker", "latest-pending-approvals", "my-approved-list"];

/** Whoever has no roles that the bank tells sees the approvals, too. */
export function widgetsOf({ layout = {} }: DashboardLayout, size: DashboardSize, roles: string[] | undefined, phone: boolean): Widget[] {
  const sized = layout[size];
  const entries = sized?.length ? sized : (layout.defaultLayout ?? []);
  const withoutApprovals = !!roles?.length && (phone || !roles.includes("ALL_TRANSACTIONS"));
  return entries
    .filter((entry) => (entry.childPanel?.length ? true : mayShow(entry)))
    .filter(({ componentName = "" }) => !(withoutApprovals && forApprovers.includes(componentName)))
    .map((entry) => ({ ...widgetOf(entry), children: entry.childPanel?.filter(mayShow).map(widgetOf) ?? [] }));
}

const familyOf = (entry: Pick<DashboardEntry, "module">) => `widgets/${entry.module}`;

const mayShow = ({ componentName, module }: DashboardEntry) =>
  !!componentName && findComponent(componentName, familyOf({ module })) !== undefined && isAuthorised(componentName);

function widgetOf(entry: DashboardEntry): Widget {
  const inputs = inputsOf(entry.data);
  return {
    name: entry.componentName ?? "",
    family: familyOf(entry),
    // Widgets read their inputs as parameters, as `data` or as the data of that.
    params: { ...inputs, data: { ...inputs, data: inputs } },
    twelfths: Number(entry.style?.slice(6)) || 12,
    children: [],
  };
}

/** A widget's inputs as a record. */
export function inputsOf(data: DashboardEntry["data"]): Record<string, unknown> {
  if (typeof data !== "string") return data ?? {};
  try {
    return JSON.parse(data.replaceAll("'", '"'));
  } catch {
    return {};
  }
}

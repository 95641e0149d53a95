import { isAuthorised } from "@/framework/component";
import { findComponent } from "@/framework/registry";
import type { DashboardEntry, DashboardLayout, DashboardSize } from "@/records/dashboards";

export interface DashboardDTO {
  dashboardId?: string;
  layout?: DashboardLayout;
}

/** A widget as it's shown on a page. Widgets that don't exist, or that the user may not see, have been removed. */
export interface Widget {
  name: string;
  family: string;
  params: Record<string, unknown>;
  twelfths: number;
  children: Widget[];
}

const forApprovers = ["work-box-maker", "latest-pending-approvals", "my-approved-list"];

/**
 * Returns the widgets of a layout for one size of device. If the bank returns the user's roles, lists of approvals are left out in the
 * phone's app, and for users without the role `ALL_TRANSACTIONS`.
 */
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
    // Widgets read their inputs from their parameters, from `data` or from `data.data`.
    params: { ...inputs, data: { ...inputs, data: inputs } },
    twelfths: Number(entry.style?.slice(6)) || 12,
    children: [],
  };
}

/** Returns a widget's inputs as a record. It's empty if they can't be read. */
export function inputsOf(data: DashboardEntry["data"]): Record<string, unknown> {
  if (typeof data !== "string") return data ?? {};
  try {
    return JSON.parse(data.replaceAll("'", '"'));
  } catch {
    return {};
  }
}

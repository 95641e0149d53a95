import type { DashboardLayout, DashboardTemplate, KeptMapping, OwnDashboard } from "@/records/dashboards";
import { dashboardEntriesOf, homesOfRoles, type PlacedWidget } from "@/records/first-dashboards";
import { day } from "../../data/dates";
import { enterpriseRoleOf } from "../../data/roles";
import { recordOf } from "../../data/user-records";
import type { User } from "../../data/users";
import { stored } from "../../server/state";
import { wholePageOf } from "./dashboards";
import { inForce } from "./mappings";

const design = (widgets: PlacedWidget[]): DashboardLayout => {
  const entries = dashboardEntriesOf(widgets);
  return { name: null, titleName: null, layout: { large: entries, medium: entries, small: entries } };
};

/** The dashboards that staff have designed. They take effect through mappings. */
export const templates = stored((): DashboardTemplate[] => [
  {
    dashboardId: "1001",
    dashboardName: "Savings First",
    dashboardDescription: "Deposits and their calculator before all else",
    dashboardClass: "SEGMENT",
    dashboardClassValue: "SENIOR",
    enterpriseRole: "retailuser",
    creationDate: day(-60),
    layout: design([
      ["accounts", "financial-summary", 8],
      ["calculators", "td-calculator", 4],
      ["term-deposits", "td-list", 12],
    ]),
  },
  {
    dashboardId: "1002",
    dashboardName: "Payments Desk",
    dashboardDescription: "For makers who pay all day",
    dashboardClass: "APPLICATION_ROLE",
    dashboardClassValue: "Maker",
    enterpriseRole: "corporateuser",
    creationDate: day(-20),
    layout: design([
      ["corporateDashboard", "work-box-maker", 12],
      ["corporateDashboard", "recent-payments", 12],
      ["corporateDashboard", "limits-widget", 6, { type: "USER" }],
    ]),
  },
]);

type DashboardMapping = Omit<KeptMapping, "dashboardDetails">;

export const dashboardMappings = stored((): DashboardMapping[] => []);

/** The home pages that users have designed for themselves. */
export const ownDashboards = stored(() => new Map<User, OwnDashboard>());

/** The name of a user's home page. It's also the name of the user's role. */
export function homeOf({ segment, duty = "maker" }: User): string {
  if (segment === "RETAIL") return "home";
  const role = duty === "approver" ? "checker" : duty;
  return { CORP: role, CORPADMIN: `corporateadmin${role}`, ADMIN: `admin${role}` }[segment];
}

/** The names of a user's home pages. A viewer who can also approve has two. */
export const homesFor = (user: User): string[] =>
  user.duty === "viewer" && user.roles.includes("ALL_TRANSACTIONS") ? [homeOf(user), "checker"] : [homeOf(user)];

const isForRole = ({ dashboardClass }: DashboardTemplate) => dashboardClass === "APPLICATION_ROLE";

/** True if a template is meant for this page of a user. Templates that aren't for a module are home pages. */
function fits(template: DashboardTemplate, user: User, module: string): boolean {
  const { enterpriseRole, dashboardClass, dashboardClassValue: value } = template;
  if (enterpriseRole !== enterpriseRoleOf[user.segment]) return false;
  const isHome = homesFor(user).includes(module);
  if (dashboardClass === "MODULE") return value === module || (isHome && value === "home");
  return isHome && (!isForRole(template) || recordOf(user).applicationRoles.includes(value));
}

/** The original page of a module. */
export const originalOf = (module: string): Pick<DashboardTemplate, "dashboardId" | "layout"> => ({
  dashboardId: module,
  layout: wholePageOf(module),
});

/**
 * The dashboard on a module's page: the template that is mapped to the user, otherwise the original page. A home page that the user has
 * designed isn't considered here.
 * Users who ask for the home page of another role get their own.
 */
export function dashboardOf(user: User, asked: string, unit?: string | null): Pick<DashboardTemplate, "dashboardId" | "layout"> {
  const module = homesOfRoles.test(asked) && !homesFor(user).includes(asked) ? homeOf(user) : asked;
  const original = originalOf(module);
  const fitting = dashboardMappings.flatMap((mapping) => {
    const template = templates.find(({ dashboardId }) => dashboardId === mapping.dashboardId);
    return template && fits(template, user, module) ? { ...mapping, template } : [];
  });
  // If there are several for the same target, the last one applies. Those for the user's role come last, so that they win.
  fitting.sort((a, b) => Number(isForRole(a.template)) - Number(isForRole(b.template)));
  const template = inForce(fitting, user, unit)?.template;
  if (!template) return original;
  const { layout } = template;
  return { ...template, layout: { ...layout, titleName: layout.titleName ?? original.layout.titleName } };
}

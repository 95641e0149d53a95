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

/** What users have composed for themselves. */
export const ownDashboards = stored(() => new Map<User, OwnDashboard>());

/** The home of each kind of user: also the name of the role in which he works. */
export function homeOf({ segment, duty = "maker" }: User): string {
  if (segment === "RETAIL") return "home";
  const role = duty === "approver" ? "checker" : duty;
  return { CORP: role, CORPADMIN: `corporateadmin${role}`, ADMIN: `admin${role}` }[segment];
}

/** A viewer who may approve, too, goes to and fro between two homes. */
export const homesFor = (user: User): string[] =>
  user.duty === "viewer" && user.roles.includes("ALL_TRANSACTIONS") ? [homeOf(user), "checker"] : [homeOf(user)];

const isForRole = ({ dashboardClass }: DashboardTemplate) => dashboardClass === "APPLICATION_ROLE";

/** Whether a template is meant for this page of this user. All but those for modules are homes. */
function fits(template: DashboardTemplate, user: User, module: string): boolean {
  const { enterpriseRole, dashboardClass, dashboardClassValue: value } = template;
  if (enterpriseRole !== enterpriseRoleOf[user.segment]) return false;
  const isHome = homesFor(user).includes(module);
  if (dashboardClass === "MODULE") return value === module || (isHome && value === "home");
  return isHome && (!isForRole(template) || recordOf(user).applicationRoles.includes(value));
}

/** The page that a module begins with. */
export const originalOf = (module: string): Pick<DashboardTemplate, "dashboardId" | "layout"> => ({
  dashboardId: module,
  layout: wholePageOf(module),
});

/**
 * What a user finds on a module's page, unless he has composed his own home: the template mapped to him, else what the bank began with.
 * Whoever asks for the home of another role gets his own.
 */
export function dashboardOf(user: User, asked: string, unit?: string | null): Pick<DashboardTemplate, "dashboardId" | "layout"> {
  const module = homesOfRoles.test(asked) && !homesFor(user).includes(asked) ? homeOf(user) : asked;
  const original = originalOf(module);
  const fitting = dashboardMappings.flatMap((mapping) => {
    const template = templates.find(({ dashboardId }) => dashboardId === mapping.dashboardId);
    return template && fits(template, user, module) ? { ...mapping, template } : [];
  });
  // Among those for the same target the last one counts: let it be one for the user's role.
  fitting.sort((a, b) => Number(isForRole(a.template)) - Number(isForRole(b.template)));
  const template = inForce(fitting, user, unit)?.template;
  if (!template) return original;
  const { layout } = template;
  return { ...template, layout: { ...layout, titleName: layout.titleName ?? original.layout.titleName } };
}

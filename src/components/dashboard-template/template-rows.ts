/*
 * Turns a template, stored or still a draft, into labelled rows. The names behind its codes have
 * to be looked up first, which is why the result is a promise.
 */
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { nameOfTarget } from "@/framework/elements/api/people/mapping-targets";
import type { DashboardTemplate } from "@/records/dashboards";
import { nls } from "./dashboard-types.texts";
import { type Draft, purposeOf } from "./dashboards";

/** Returns the rows that describe a template. */
export async function templateRows(template: Draft<DashboardTemplate>): Promise<SectionedRows> {
  // The two lookups don't depend on each other, so they run together. If either fails, no rows are
  // returned.
  const [purpose, userType] = await Promise.all([
    purposeOf(template),
    nameOfTarget({ mappedType: "ROLE", mappedValue: template.enterpriseRole }),
  ]);
  // The label of the last row depends on the template's class, as does the meaning of the purpose
  // beside it.
  return [
    { label: nls.templateName, value: template.dashboardName },
    { label: nls.description, value: template.dashboardDescription },
    { label: nls.userType, value: userType },
    { label: nls.classes[template.dashboardClass], value: purpose },
  ];
}

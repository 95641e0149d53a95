/*
 * Holds the texts for creating a mapping. The screen fills the placeholders in choice from a
 * template, so ID 12 with the name Main gives "12 Main".
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("dashboard-mapping", {
  heading: "Create Mapping",
  mapping: "Mapping your templates",
  help: "One dashboard template can be linked to multiple User, Party, Role or Entity.",
  selectType: "Select Dashboard Type",
  template: "Template",
  choice: "{dashboardId} {dashboardName}",
  incomplete: "Please select valid parameters to continue",
  none: "No dashboard templates available currently. Do you want to design new template?",
  design: "Design Dashboard",
});

/*
 * Holds the texts of the dashboard designer, including its message for an empty desktop design.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("dashboard-create", {
  header: "Personalize Dashboard",
  designTemplate: "Design Dashboard",
  noEmptyDashboard: "Add at least one widget to the desktop dashboard.",
  preview: "Preview",
});

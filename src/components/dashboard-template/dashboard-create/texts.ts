import { bundle } from "@/resources/bundle";

export const nls = bundle("dashboard-create", {
  header: "Personalize Dashboard",
  designTemplate: "Design Dashboard",
  noEmptyDashboard: "Put at least one widget on the desktop's dashboard.",
  preview: "Preview",
});

import { bundle } from "@/resources/bundle";

export const nls = bundle("entity-switch", {
  entity: {
    currentView: "Current Entity",
    userDashboards: "My Dashboards",
  },
});

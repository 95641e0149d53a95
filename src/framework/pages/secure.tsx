import { switchPage } from "@/framework/base-models/page";
import { createDashboard } from "@/framework/elements/core/dashboard/dashboard";
import { Shell } from "@/framework/elements/core/shell/shell";
import { mainModel } from "@/framework/view-model/main-model";
import { start } from "./start";

mainModel.init();
const dashboard = createDashboard(mainModel);
start(<Shell dashboard={dashboard} />);

dashboard.begin().catch(() => {
  // Nobody is signed in: the way leads through the login form and back to here.
  switchPage({ module: "login", redirect_url: location.search.slice(1) }, false);
});

// For trying screens out before the menu leads to them.
if (import.meta.env.DEV) Object.assign(window, { dashboard });

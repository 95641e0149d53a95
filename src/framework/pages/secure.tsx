import { provide } from "@/framework/component";
import { createDashboard } from "@/framework/elements/core/dashboard/dashboard";
import error from "@/framework/elements/core/error/error";
import { Shell } from "@/framework/elements/core/shell/shell";
import { mainModel } from "@/framework/view-model/main-model";
import { start } from "./start";

mainModel.init();
provide("error", "core", error); // it has to be there when nothing can be loaded
const dashboard = createDashboard(mainModel);
start(<Shell dashboard={dashboard} />);

dashboard.begin();

// For trying screens out before the menu leads to them.
if (import.meta.env.DEV) Object.assign(window, { dashboard });

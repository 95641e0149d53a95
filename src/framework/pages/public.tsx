import { provide } from "@/framework/component";
import { createDashboard } from "@/framework/elements/core/dashboard/dashboard";
import { PublicShell } from "@/framework/elements/core/shell/public-shell";
import { publicModel } from "@/framework/view-model/public-model";
import { start } from "./start";

publicModel.init();

// The sign-in form is what nearly everybody comes for: it is there without the registry of all the other components.
const [box, form] = await Promise.all([
  import("@/extensions/components/widgets/login_bkp/login-form/login-form.screen"),
  import("@/components/login/login-form-web/login-form-web.screen"),
]);
provide("login-form", "widgets/login_bkp", box.default);
provide("login-form-web", "login", form.default);

const dashboard = createDashboard(publicModel);
dashboard.begin();
start(<PublicShell dashboard={dashboard} />);

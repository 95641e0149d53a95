import { messages } from "@/framework/base-models/messages";
import { FailedCall } from "@/framework/base-models/request";
import { createDashboard } from "@/framework/elements/core/dashboard/dashboard";
import { Shell } from "@/framework/elements/core/shell/shell";
import { mainModel } from "@/framework/view-model/main-model";
import { signInAgain } from "@/framework/view-model/sign-in-again";
import { start } from "./start";

mainModel.init();
const dashboard = createDashboard(mainModel);
start(<Shell dashboard={dashboard} />);

dashboard.begin().catch((error) => {
  if (!(error instanceof FailedCall)) throw error;
  signInAgain(error.status === 401 ? undefined : (messages.at(-1)?.detail ?? error.message)); // 401: nobody was signed in
});

// For trying screens out before the menu leads to them.
if (import.meta.env.DEV) Object.assign(window, { dashboard });

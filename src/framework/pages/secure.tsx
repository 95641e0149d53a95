import { prefetch, shown } from "@/base-models/prefetch";
import { getFirstTokens, whenAnswered, whenIdle } from "@/base-models/service-base";
import { provide } from "@/framework/component";
import { createDashboard } from "@/framework/elements/core/dashboard/dashboard";
import { loadExpected } from "@/framework/elements/core/dashboard/first-widgets";
import error from "@/framework/elements/core/error/error";
import { Shell } from "@/framework/elements/core/shell/shell";
import { isLogoutPending, signOut } from "@/framework/session/sign-out";
import { mainModel } from "@/framework/view-model/main-model";
import { startPage } from "./start";

const home = [() => import("@/framework/elements/core/dashboard/widgets"), () => import("@/framework/registry"), loadExpected];
const loadHome = () => {
  for (const load of home) load().catch(() => {}); // whoever needs it asks again
};

// The browser may run this page while its user still signs in: the code is there then, and all that has to do with the user begins now.
if (document.prerendering) loadHome();
await shown();

mainModel.init();

// Otherwise what the user's home needs comes while the bank is asked who the user is, not before: nothing may hold that question up.
getFirstTokens().finally(loadHome);

provide("error", "core", error); // it has to be there when nothing can be loaded
const dashboard = createDashboard(mainModel);
startPage(<Shell dashboard={dashboard} />);

/** Opened by a key, and what is typed next belongs to it. */
const search = () => import("@/framework/elements/core/menu/menu-search-results");
const options = () => import("@/framework/elements/core/header/options-menu");
/** Wanted once the connection is lost. */
const lookUp = () => import("@/framework/elements/core/look-up/look-up");

async function loadSoonNeeded(): Promise<void> {
  await prefetch([search]);
  await whenIdle(1000);
  await prefetch([options, lookUp]);
}

if (isLogoutPending()) signOut();
else dashboard.begin(whenAnswered).then(loadSoonNeeded);

// For trying screens out before the menu leads to them.
if (import.meta.env.DEV) Object.assign(window, { dashboard });

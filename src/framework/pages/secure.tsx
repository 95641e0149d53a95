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
  for (const load of home) load().catch(() => {}); // it's requested again when it's needed
};

// The browser may prerender this page while the user is still signing in. Only the code is loaded then; everything about the user starts
// once the page is visible.
if (document.prerendering) loadHome();
await shown();

mainModel.init();

// Otherwise, the home's code is loaded while the bank is asked who the user is, and not before, as nothing may delay that request.
getFirstTokens().finally(loadHome);

provide("error", "core", error); // it has to be there when nothing can be loaded
const dashboard = createDashboard(mainModel);
startPage(<Shell dashboard={dashboard} />);

/** Loaded first, as it's opened by a key, and what the user types next is meant for it. */
const search = () => import("@/framework/elements/core/menu/menu-search-results");
const options = () => import("@/framework/elements/core/header/options-menu");
/** Needed when the connection is lost, so it has to be there before. */
const lookUp = () => import("@/framework/elements/core/look-up/look-up");

async function loadSoonNeeded(): Promise<void> {
  await prefetch([search]);
  await whenIdle(1000);
  await prefetch([options, lookUp]);
}

if (isLogoutPending()) signOut();
else dashboard.begin(whenAnswered).then(loadSoonNeeded);

// Lets developers open screens that aren't in the menu yet.
if (import.meta.env.DEV) Object.assign(window, { dashboard });

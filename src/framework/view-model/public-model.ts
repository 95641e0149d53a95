import { baseService } from "@/base-models/service-base";
import type { PageModel } from "./generic-view-model";
import { forgetHelpDesk } from "./help-desk";
import { mainModel } from "./main-model";
import { endVisit } from "./sign-out";
import { beginVisit, hasEntered } from "./visit";

const login = { name: "login-page", family: "login" };

/** The public home needs no request: its layout comes with the page. */
const layout = { defaultLayout: [{ componentName: "product-home", module: "pre-login", data: {}, style: "", childPanel: [] }] };
const dashboards = { "pre-login": { layout } };

const homes = { login, login_bkp: login, adminlogin: login, "epi-transaction": login };

/** The page that everybody sees: the ways in, and what can be done without signing in. */
export const publicModel: PageModel = {
  ...mainModel,
  init() {
    forgetHelpDesk();
    mainModel.init();
    baseService.props("nonceEnabled", false); // request tokens come with a session
    baseService.props("forVisitors", true);
  },
  /** Who gives up what he has begun leaves nothing of it to whoever comes next. */
  atHome(module, forget) {
    if (hasEntered()) {
      forget();
      endVisit(module);
    }
    beginVisit();
  },
  /** Nobody has chosen a look yet. */
  fetchCurrentBrand: async () => ({}),
  async perform() {
    const named = new URLSearchParams(location.search).get("module") ?? "";
    const module = Object.hasOwn({ ...homes, ...dashboards }, named) ? named : "login";
    return {
      userData: {},
      currentModule: { moduleName: module },
      menuNavigationAvailable: false,
      config: {},
      localCurrency: "",
      segment: "",
      authorizedUIComponents: null,
      authorizedModules: [],
      dashboards,
      homes,
      role: module,
    };
  },
};

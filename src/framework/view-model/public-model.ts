import { enqueueTask } from "@/base-models/background-tasks";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { configuration } from "@/base-models/constants/constants";
import { handoff, QueryParams } from "@/base-models/page";
import { baseService } from "@/base-models/service-base";
import { askForUser } from "@/framework/session/signed-in-user";
import type { BankConfiguration } from "@/records/banks";
import { forgetHelpDesk } from "../session/help-desk";
import { endVisit, keptForSignIn } from "../session/sign-out";
import { beginVisit, hasEntered, isBackFromElsewhere } from "../session/visit";
import { bankPage } from "./bank-page";
import type { PageModel } from "./generic-view-model";

const login = { name: "login-page", family: "login" };

/** The layout of the public home page. It needs no request, as it comes with the page. */
const layout = { defaultLayout: [{ componentName: "product-home", module: "pre-login", data: {}, style: "", childPanel: [] }] };
const dashboards = { "pre-login": { layout } };

/** The only component that continues with what a visitor has entered before the page was loaded. */
const application = "product-base";

const homes = { login, login_bkp: login, adminlogin: login, "epi-transaction": login };

/** Returns the bank's configuration, e.g. its time zone and currency. Empty if visitors can't read it. */
async function placeOfBank(): Promise<Partial<BankConfiguration>> {
  const request = { url: "bankConfiguration", showMessage: false, selfLoader: true } as const;
  const answer = await unlessFailed(() => baseService.fetch<{ bankConfigurationDTO?: BankConfiguration }>(request));
  return answer?.bankConfigurationDTO ?? {};
}

/** The public page: the login, and everything that is possible without it. */
export const publicModel: PageModel = {
  ...bankPage,
  init() {
    forgetHelpDesk();
    bankPage.init();
    baseService.props("nonceEnabled", false); // request tokens come with a session
    baseService.props("forVisitors", true);
  },
  /** If a visitor leaves something that was entered, ends the visit, so that the next person can't see it. */
  atHome(module, forget) {
    if (hasEntered()) {
      forget();
      endVisit({ module });
    }
    beginVisit();
  },
  /** A brand belongs to a user, and none is signed in. */
  fetchCurrentBrand: async () => ({}),
  async perform() {
    const query = new URLSearchParams(location.search);
    const named = query.get("module") ?? "";
    const module = Object.hasOwn({ ...homes, ...dashboards }, named) ? named : "login";
    // A screen may need the bank's date, so it waits for the configuration. The login doesn't need it, and is shown at once.
    const isAsked = query.has("homeComponent");
    const goesOn = !isBackFromElsewhere() && query.get("homeComponent") === application;
    const isLeft = !goesOn && handoff() && !keptForSignIn();
    if (isLeft) endVisit(isAsked ? QueryParams.get() : { module }, true); // the visitor has left the application, e.g. by typing an address
    if (!isAsked)
      enqueueTask(async () => {
        unlessFailed(askForUser); // after Back, a customer may still be signed in
        const bankConfig = await placeOfBank();
        Object.assign(configuration, { bankConfig, timezoneOffset: bankConfig.timezoneOffset });
      });
    return {
      userData: {},
      currentModule: { moduleName: module },
      menuNavigationAvailable: false,
      config: isAsked ? await placeOfBank() : {},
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

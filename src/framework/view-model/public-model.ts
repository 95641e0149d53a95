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

/** The public home needs no request: its layout comes with the page. */
const layout = { defaultLayout: [{ componentName: "product-home", module: "pre-login", data: {}, style: "", childPanel: [] }] };
const dashboards = { "pre-login": { layout } };

/** What visitors have begun goes on there alone. */
const application = "product-base";

const homes = { login, login_bkp: login, adminlogin: login, "epi-transaction": login };

/** By whose clock a day begins, and in which currency the books are kept, if the bank tells visitors. */
async function placeOfBank(): Promise<Partial<BankConfiguration>> {
  const request = { url: "bankConfiguration", showMessage: false, selfLoader: true } as const;
  const answer = await unlessFailed(() => baseService.fetch<{ bankConfigurationDTO?: BankConfiguration }>(request));
  return answer?.bankConfigurationDTO ?? {};
}

/** The page that everybody sees: the ways in, and what can be done without signing in. */
export const publicModel: PageModel = {
  ...bankPage,
  init() {
    forgetHelpDesk();
    bankPage.init();
    baseService.props("nonceEnabled", false); // request tokens come with a session
    baseService.props("forVisitors", true);
  },
  /** Whoever gives up what he has begun leaves nothing of it to whoever comes next. */
  atHome(module, forget) {
    if (hasEntered()) {
      forget();
      endVisit({ module });
    }
    beginVisit();
  },
  /** Nobody has chosen a look yet. */
  fetchCurrentBrand: async () => ({}),
  async perform() {
    const query = new URLSearchParams(location.search);
    const named = query.get("module") ?? "";
    const module = Object.hasOwn({ ...homes, ...dashboards }, named) ? named : "login";
    // A screen may need the bank's day. The ways in don't, and are there at once.
    const isAsked = query.has("homeComponent");
    const goesOn = !isBackFromElsewhere() && query.get("homeComponent") === application;
    const isLeft = !goesOn && handoff() && !keptForSignIn();
    if (isLeft) endVisit(isAsked ? QueryParams.get() : { module }, true); // by an address that the visitor has typed
    if (!isAsked)
      enqueueTask(async () => {
        unlessFailed(askForUser); // Back leads here, too, and signs nobody out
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

import { FailedCall } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { UserData } from "@/framework/dashboard-context";
import type { BankConfiguration } from "@/records/banks";
import { type ToldUser, wholeUser } from "@/records/own-user";
import type { UserSegment } from "@/records/users";
import { bankPage } from "./bank-page";
import type { Home, PageModel } from "./generic-view-model";

interface Me extends Omit<UserData, "userProfile"> {
  userProfile?: ToldUser;
  segment?: UserSegment;
  authorizedUIComponents?: string[] | null;
  authorizedModules?: string[] | null;
}

/** Returns the segment that a home page is made for. Used if the bank doesn't return the user's segment. */
function segmentAt(home: string): UserSegment {
  if (/^(admin|corporateadmin)/.test(home)) return home.startsWith("admin") ? "ADMIN" : "CORPADMIN";
  return /^(maker|checker|viewer)$/.test(home) ? "CORP" : "RETAIL";
}

/** The home pages of users for whom the bank names none, by segment. */
const firstHomes: Record<UserSegment, string> = { RETAIL: "home", CORP: "maker", CORPADMIN: "corporateadminmaker", ADMIN: "adminmaker" };

/** True if a module is the home page of a role. The address may still contain that of the previous user. */
const isHome = (module: string) => /^(home|viewer|(corporateadmin|admin)?(maker|checker))$/.test(module);

/** Returns the component that the user has to complete before anything else, e.g. the first login. Undefined if there is none. */
function duty({ firstLoginFlowDone, userProfile }: Me): Home | undefined {
  if (firstLoginFlowDone === false) return { name: "configuration-base", family: "user-login-configuration" };
  return userProfile && (userProfile.pwdExpiryWarningDays ?? 0) < 0
    ? { name: "force-change-password", family: "change-password" }
    : undefined;
}

/** The signed-in page. */
export const mainModel: PageModel = {
  ...bankPage,

  async perform() {
    const [me, { bankConfigurationDTO }] = await Promise.all([
      baseService.fetch<Me>({ url: "me", showMessage: false }),
      baseService.fetch<{ bankConfigurationDTO: BankConfiguration }>({ url: "bankConfiguration" }),
    ]);
    if (!me.userProfile || !bankConfigurationDTO) throw new FailedCall(502); // a response without them is unusable
    const query = new URLSearchParams(location.search);
    const own = me.dashboardResponse?.dashboardDTOs?.map(({ dashboardClassValue }) => dashboardClassValue) ?? [];
    const home = duty(me);
    const asked = query.get("module") ?? "";
    const role = own.find((one) => one === asked) ?? own[0] ?? firstHomes[me.segment ?? "RETAIL"];
    return {
      userData: { ...me, userProfile: wholeUser(me.userProfile) },
      currentModule: { moduleName: !asked || isHome(asked) ? role : asked, home },
      menuNavigationAvailable: !home && query.get("menuNavigationAvailable") !== "false",
      config: bankConfigurationDTO,
      localCurrency: bankConfigurationDTO.localCurrency,
      segment: me.segment ?? segmentAt(role),
      authorizedUIComponents: me.authorizedUIComponents ?? null,
      authorizedModules: me.authorizedModules ?? null,
      dashboards: {},
      homes: {},
      role,
    };
  },

  fetchCurrentBrand: () => baseService.fetch({ url: "me/brand", optional: true, showMessage: false, selfLoader: true }),
};

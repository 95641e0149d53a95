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

/** For whom a home is made, where the bank doesn't say to which segment the user belongs. */
function segmentAt(home: string): UserSegment {
  if (/^(admin|corporateadmin)/.test(home)) return home.startsWith("admin") ? "ADMIN" : "CORPADMIN";
  return /^(maker|checker|viewer)$/.test(home) ? "CORP" : "RETAIL";
}

/** The home of whoever has none that the bank names. */
const firstHomes: Record<UserSegment, string> = { RETAIL: "home", CORP: "maker", CORPADMIN: "corporateadminmaker", ADMIN: "adminmaker" };

/** Whether a module is the home of a role. Whoever was signed in before may have left his own in the address. */
const isHome = (module: string) => /^(home|viewer|(corporateadmin|admin)?(maker|checker))$/.test(module);

/** What has to be done before anything else. */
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
    if (!me.userProfile || !bankConfigurationDTO) throw new FailedCall(502); // an answer without them is none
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

/*
 * Each call builds a new object, so two dashboards share neither their permissions nor the
 * observable parts nested in them. Those parts are observable on their own, so a change to one of
 * their fields can be followed even while the outer object is still plain. The functions at the
 * end keep no state here: each reaches the bank's service or the platform at the moment it's
 * called.
 */
import { observable } from "mobx";
import { getInstance } from "@/base-models/platform";
import { baseService } from "@/base-models/service-base";
import { qumaAnalytics } from "@/base-models/usage-analytics";
import type { CancelQuestion, DashboardContext } from "@/framework/dashboard-context";

// Initial values of the dashboard context, and its functions that don't depend on the page.
export const contextDefaults = () => ({
  isDashboard: false,
  isHelpAvailable: false,
  headerName: null as string | null,
  headerCaption: null as string | null,
  application: "",
  helpComponent: observable({ componentName: "" }),
  userData: {} as DashboardContext["userData"],
  modalComponent: null as string | null,
  isConfirmScreenVisited: false,
  backAllowed: false,
  cancelQuestion: null as CancelQuestion | null,
  beforeBack: null as DashboardContext["beforeBack"],
  appData: observable({ segment: "", localCurrency: "" } as DashboardContext["appData"]),
  qumaAnalytics,
  fabRequired: true,
  fatcaCheckRequired: false,
  isEpiModule: false,
  isReviewScreen: false,
  currentMobResend: false,
  otpEntered: false,
  refenableotp: "",
  regOTPMobResendFirstScreen: false,
  topMenuSelected: null as string | null,
  showDockedMenu: true,
  permissions: new Set<string>() as ReadonlySet<string>,
  userPreference: observable({ partyID: "", currencyFormat: "" }),

  getTaxonomyDefinition: (className: string): ReturnType<DashboardContext["getTaxonomyDefinition"]> =>
    baseService.fetch({ url: "taxonomies/{className}", lists: ["fields"] }, { className }),
  // Resolves once the platform has been told to print. What the behaviour returns isn't awaited,
  // so a caller can't learn from this when printing has ended.
  async print(): Promise<void> {
    (await getInstance()).callBehaviour("print");
  },
  async closeApp(): Promise<void> {
    (await getInstance()).callBehaviour("closeApp");
  },
});

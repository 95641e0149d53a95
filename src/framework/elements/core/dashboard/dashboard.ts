import { observable, observableRef, reaction, runInAction } from "mobx";
import { enqueueTask } from "@/framework/base-models/background-tasks";
import { addEvent } from "@/framework/base-models/events";
import { closeNotificationMessages } from "@/framework/base-models/messages";
import { handedOff, QueryParams, wasProgrammatic } from "@/framework/base-models/page";
import { getInstance } from "@/framework/base-models/platform";
import { closeAuthScreen } from "@/framework/base-models/second-factor";
import { baseService } from "@/framework/base-models/service-base";
import { qumaAnalytics } from "@/framework/base-models/usage-analytics";
import { webAnalytics } from "@/framework/base-models/web-analytics";
import { setwebhelpID, showWebHelp } from "@/framework/base-models/web-help";
import { type Located, locate, setAuthorised } from "@/framework/component";
import { configuration } from "@/framework/constants/constants";
import type { DashboardContext } from "@/framework/dashboard-context";
import type { Home, PageModel } from "@/framework/view-model/generic-view-model";
import { nls } from "@/resources/nls/dashboard";
import { addEntry, addHome, type Entry, forgetEntries, placeNow, recorded, replaceByHome } from "./history";
import type { LayoutRecord } from "./layout";
import type { Notice } from "./notices/notice";

/** The dashboard as the shell's own elements see it: the context that components get, and what the page shows. */
export type DashboardModel = ReturnType<typeof createDashboard>;

export interface Crumb {
  label: string;
  type: "home" | "component";
}

interface Panel {
  name: string;
  record: object;
  heading: string;
  closed?: () => void;
}

export function createDashboard(page: PageModel) {
  let latest = 0;
  let lastParams: object = {};
  let layouts: Record<string, LayoutRecord> = {};
  let homes: Record<string, Home | undefined> = {};

  const dashboard = observable(
    {
      isDashboard: false,
      isHelpAvailable: false,
      headerName: null as string | null,
      headerCaption: null as string | null,
      application: "",
      helpComponent: { componentName: "" },
      userData: {} as DashboardContext["userData"],
      modalComponent: null as string | null,
      isConfirmScreenVisited: false,
      backAllowed: false,
      appData: { segment: "", localCurrency: "" } as DashboardContext["appData"],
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
      userPreference: { partyID: "", currencyFormat: "" },

      /** The application context has arrived. */
      ready: false,
      menuNavigationAvailable: false,
      /** The module that the user's role starts with: the menus lead home to it. */
      currentRole: "",
      /** The screen in the content area; none while the module's widgets are shown. */
      entry: null as Entry | null,
      /** The widgets of the module, once they are known. */
      layout: null as LayoutRecord | null,
      panel: null as Panel | null,
      /** A screen is being read. The present one stays until it is there. */
      opening: false,
      notices: [] as Notice[],
      /** The menu is drawn over the page, where there is no room beside it. */
      menuOpen: false,
      breadcrumbs: [{ label: "home", type: "home" }] as Crumb[],

      /** Asks who the user is and shows the home that the address or the user's role names. */
      async begin(): Promise<void> {
        const context = await page.perform();
        configuration.userSegment = context.segment;
        configuration.timezoneOffset = context.config.timezoneOffset ?? 0;
        configuration.bankConfig = context.config;
        configuration.componentAccessControlEnabled = context.authorizedUIComponents !== null;
        setAuthorised(context.authorizedUIComponents ?? [], context.authorizedModules);
        const { moduleName, home } = context.currentModule;
        layouts = context.dashboards;
        homes = { ...context.homes, [moduleName]: home ?? context.homes[moduleName] };
        runInAction(() => {
          this.userData = context.userData;
          Object.assign(this.appData, { segment: context.segment, localCurrency: context.localCurrency });
          this.userPreference.partyID = context.userData.userProfile?.partyId.value ?? "";
          this.menuNavigationAvailable = context.menuNavigationAvailable;
          this.currentRole = context.role;
          this.ready = true;
        });
        const query = QueryParams.get(); // the address keeps little of it
        replaceByHome(moduleName);
        this.showHome(moduleName, query);
        if (!context.userData.userProfile) return;
        (await getInstance()).callBehaviour("postLogin");
        const { startNotices } = await import("./notices/start-notices");
        this.notices.push(...(await startNotices(this).catch(() => [])));
        this.fatcaCheckRequired = this.menuNavigationAvailable && !!this.userPreference.partyID;
      },

      async loadComponent(name: string, params: object = {}, context?: object): Promise<void> {
        if (!name) return;
        const attempt = ++latest;
        this.opening = true;
        closeNotificationMessages("error");
        closeAuthScreen();
        const place = await locate(name, undefined, this.entry?.family).catch((): Located | null => null);
        if (attempt !== latest) return; // another screen was asked for meanwhile
        leave();
        const entry: Entry = { name, family: place?.family, params, rootModel: context ?? {}, holder: {}, scrolled: 0 };
        lastParams = params;
        addEntry(this.application, entry);
        tell({ event: "COMPONENT", attributes: { module: entry.family ?? "", component: name } });
        runInAction(() => {
          this.breadcrumbs.push({ label: name, type: "component" });
          this.isConfirmScreenVisited = false;
          this.showDockedMenu = true;
          show(entry, true);
        });
        window.scrollTo(0, 0);
        if (configuration.enableAxe) enqueueTask(async () => (await import("@/framework/base-models/accessibility")).runAxe());
      },

      switchModule(module?: string | true | null): void {
        if (module === true) {
          this.modalComponent = "confirm-dialog";
          return;
        }
        leave();
        addHome(module || this.application);
        enter(module || this.application);
        window.scrollTo(0, 0);
      },

      /** Shows a module's home component or, where it has none, its widgets. */
      async showHome(module: string, query: object = QueryParams.get()): Promise<void> {
        const attempt = ++latest;
        this.application = module;
        setwebhelpID(`${module}-dashboard`);
        const home = homes[module];
        if (home) {
          show({ ...home, params: { ...query, sessionStorageData: handedOff() }, rootModel: {}, holder: {}, scrolled: 0 }, false);
          return;
        }
        runInAction(() => {
          clear();
          this.entry = null;
          this.layout = null;
          this.backAllowed = false;
          this.isDashboard = true;
        });
        if (layouts[module]) return showLayout(layouts[module]);
        const level = this.userData.dashboardResponse?.resolutionLevel ?? "MODULE";
        const { dashboardDTO } = await page.fetchModules(level, module).catch(() => ({ dashboardDTO: undefined }));
        if (!dashboardDTO) return;
        layouts[module] = dashboardDTO.layout;
        if (attempt === latest) showLayout(dashboardDTO.layout);
      },

      hideDetails(): void {
        history.back();
      },
      resetModalComponent(): void {
        this.modalComponent = null;
      },
      openRightPanel(name: string, record: object, heading: string, closed?: () => void): void {
        this.panel = { name, record: Object.assign(record, { closeHandler: this.closePanel }), heading, closed };
      },
      closePanel(): void {
        const panel = this.panel;
        this.panel = null;
        panel?.closed?.();
      },
      /** Goes back as many steps as there are screens after the chosen one's first showing. */
      onBreadCrumbChange(crumb: Crumb): void {
        if (crumb.type === "home") this.switchModule();
        if (crumb.type === "home" || crumb.label === placeNow().page) return;
        const steps = this.breadcrumbs.length - 1 - this.breadcrumbs.findIndex(({ label }) => label === crumb.label);
        this.breadcrumbs.splice(-steps);
        history.go(-steps);
      },
      changeMenuState(action: "open" | "close" | "toggle"): void {
        if (this.menuNavigationAvailable) this.menuOpen = action === "toggle" ? !this.menuOpen : action === "open";
      },
      getTaxonomyDefinition: (className: string): ReturnType<DashboardContext["getTaxonomyDefinition"]> =>
        baseService.fetch({ url: "taxonomies/{className}" }, { className }),
      async onDockedMenuSelect(): Promise<void> {
        this.closePanel();
        this.modalComponent = null;
      },
      /** Makes another business unit the current one; the page starts anew for it. */
      resetLayout(entity: string): void {
        configuration.currentEntity = entity;
        layouts = {};
        this.begin();
      },
      print(): void {
        window.print();
      },
      async closeApp(): Promise<void> {
        (await getInstance()).callBehaviour("closeApp");
      },
    },
    { entry: observableRef, layout: observableRef, panel: observableRef, userData: observableRef, qumaAnalytics: false },
    { autoBind: true },
  );

  function clear() {
    dashboard.headerName = null;
    dashboard.headerCaption = null;
    dashboard.isHelpAvailable = false;
    dashboard.fabRequired = true;
    dashboard.opening = false;
    closeAuthScreen();
  }

  function show(entry: Entry, backAllowed: boolean) {
    runInAction(() => {
      clear();
      dashboard.isDashboard = false;
      dashboard.backAllowed = backAllowed;
      dashboard.helpComponent.componentName = entry.name;
      dashboard.entry = entry;
    });
  }

  function showLayout(layout: LayoutRecord) {
    const titles: Record<string, string> = nls.headers;
    runInAction(() => {
      dashboard.layout = layout;
      dashboard.headerName = titles[layout.titleName ?? ""] ?? titles.dashboard!;
      dashboard.headerCaption = titles[layout.titleCaption ?? ""] ?? null;
    });
  }

  function enter(module: string) {
    closeNotificationMessages();
    dashboard.breadcrumbs.splice(1);
    dashboard.isConfirmScreenVisited = false;
    dashboard.modalComponent = null;
    tell({ event: "MODULE", attributes: { module } });
    dashboard.showHome(module);
  }

  function leave() {
    if (dashboard.entry) dashboard.entry.scrolled = window.scrollY;
  }

  function tell(event: { event: string; attributes: Record<string, string> }) {
    qumaAnalytics.addEvent(event);
    webAnalytics("trackPageView", { userId: dashboard.userData.userProfile?.userName ?? "" });
  }

  /** Back and Forward: the address says where the user wants to be. */
  function moved() {
    if (wasProgrammatic()) return;
    const place = placeNow();
    const entry = recorded(place);
    if (dashboard.isConfirmScreenVisited || place.module !== dashboard.application || (place.page && !entry)) {
      // Never back into a finished transaction, nor into one that a reload has cut off.
      const module = dashboard.isConfirmScreenVisited ? dashboard.application : place.module || dashboard.application;
      replaceByHome(module);
      enter(module);
    } else if (entry) {
      latest++;
      show({ ...entry, previousState: lastParams }, true);
      requestAnimationFrame(() => window.scrollTo(0, entry.scrolled));
    } else {
      dashboard.showHome(place.module);
    }
  }

  addEvent("history", { element: window, eventName: "popstate", eventHandler: moved });
  showWebHelp();
  history.scrollRestoration = "manual";
  reaction(
    () => dashboard.isConfirmScreenVisited,
    (visited) => visited && forgetEntries(),
  );
  return dashboard;
}

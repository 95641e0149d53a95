import { observable, reaction, runInAction, when } from "mobx";
import { enqueueTask } from "@/base-models/background-tasks";
import { cancelReadThen } from "@/base-models/calls/read-then";
import { configuration } from "@/base-models/constants/constants";
import { addEvent } from "@/base-models/events";
import { withLabel } from "@/base-models/formatters";
import { closeEarlierMessages, closeNotificationMessages } from "@/base-models/messages";
import { QueryParams, wasProgrammatic } from "@/base-models/page";
import { getInstance } from "@/base-models/platform";
import { withdrawQuestions } from "@/base-models/questions";
import { FailedCall } from "@/base-models/request";
import { closeAuthScreen } from "@/base-models/second-factor";
import { type ConflictCheck, checkBaseline } from "@/base-models/service/changes";
import { newScreenState, type ReturnedRequest } from "@/base-models/service/state";
import { baseService, leavePage, leaveReads, sessionExpired, skipReadCache } from "@/base-models/service-base";
import { qumaAnalytics } from "@/base-models/usage-analytics";
import { webAnalytics } from "@/base-models/web-analytics";
import { setwebhelpID, showWebHelp } from "@/base-models/web-help";
import {
  isAuthorised,
  isModuleAuthorised,
  type Located,
  locateComponent,
  MissingComponent,
  type ViewState,
  withElements,
} from "@/framework/component";
import { type OpenArgs, type ScreenName, viewModel } from "@/framework/screen";
import { helpDesk } from "@/framework/session/help-desk";
import { followSession } from "@/framework/session/other-windows";
import { noteUserShown } from "@/framework/session/session-in-use";
import type { PageModel } from "@/framework/view-model/generic-view-model";
import type { DashboardLayout } from "@/records/dashboards";
import { nls } from "@/resources/nls/dashboard";
import { askedFor, homeParams, lasting, payment } from "./asked-for";
import { checkEntity, chooseEntity, restoreEntity } from "./chosen-entity";
import { leadToLogin, readContext } from "./context";
import { contextDefaults } from "./context-defaults";
import { goBack, hasClosed, hasGoneForward } from "./covers";
import { loadFirstWidgets, loadFollowUp } from "./first-widgets";
import { guardWork, mayForget } from "./guard-work";
import {
  addEntry,
  addHome,
  type Crumb,
  forgetEntries,
  forgetEntry,
  forgetFlow,
  goingOn,
  type HistoryEntry,
  hasStayed,
  isHere,
  openersOf,
  placeInMenu,
  placeNow,
  recorded,
  replaceByHome,
  returned,
  stepsOver,
} from "./history";
import { createHomes } from "./homes";
import { isAskedFor, type Notice } from "./notices/notice";
import { isOutcome, tellLost, tellOutcome } from "./own-dashboard";
import { rightPanel } from "./right-panel";
import { showPressed } from "./show-pressed";

/** The dashboard for the shell's own elements: the context that components receive, and what the page shows. */
export type DashboardModel = ReturnType<typeof createDashboard>;

const home: Crumb = { label: "home" };

/** How long the page waits for its home's code before it's rendered without it, in ms. */
const drawnAfter = 200;

/** How long a user needs to read a transaction's outcome, in ms. If they go back sooner, it's repeated in a message. */
const readWithin = 1000;

export function createDashboard(page: PageModel) {
  let latest = 0;
  let lastParams: object = {};
  /** When the outcome of the last transaction was shown, as a timestamp in ms. */
  let endedAt = 0;
  const homes = createHomes(page);

  const dashboard = viewModel({
    ...contextDefaults(),
    ...rightPanel(),

    /** True once it's known who the user is and what they may open. */
    ready: false,
    menuNavigationAvailable: false,
    /** The user's role, which is also the module of their home. The menus lead there. */
    currentRole: "",
    get viewsOnly(): boolean {
      return ["viewer", "checker"].includes(this.currentRole);
    },
    /** The screen in the content area. Null while the module's widgets are shown. */
    entry: null as HistoryEntry | null,
    /** The widgets of the module, once they are known. */
    layout: null as DashboardLayout | null,
    /** The states of what the present home shows, by place. */
    holders: new Map<string, ViewState>(),
    /** True if the layout of the widgets couldn't be read. */
    layoutFailed: false,
    /** True while a screen is loading. The present one stays until then. */
    opening: false,
    notices: observable([] as Notice[]),
    /** True while the menu is open over the page, which is only possible if there is no room for it at the side. */
    menuOpen: false,
    /** The breadcrumb: the screens from the module's home to the present one. */
    breadcrumbs: [home],

    /**
     * The present screen's title. If it's unclear by itself, such as "Top Up", it includes the menu group, as the menu isn't always
     * visible.
     */
    get title(): string | null {
      const place = placeInMenu(this.entry);
      return place && this.headerName ? withLabel(place, this.headerName) : this.headerName;
    },

    /** Reads who the user is, and shows the home that the address or the user's role determines. Notices wait until `calm` has resolved. */
    async begin(calm?: () => Promise<void>): Promise<void> {
      await meetUser();
      if (!this.userData.userProfile) return;
      const user = helpDesk()?.staff ?? this.userData.userProfile.userName;
      followSession(user);
      noteUserShown(user);
      (await getInstance()).callBehaviour("postLogin");
      await calm?.();
      const { startNotices } = await import("./notices/start-notices");
      this.notices.push(...(await startNotices(this).catch(() => [])));
      this.fatcaCheckRequired = this.menuNavigationAvailable && !!this.userPreference.partyID;
    },

    loadComponent<Name extends ScreenName>(name: Name, ...[params, opener]: OpenArgs<Name>): Promise<void> {
      return this.loadNamed(name, params, opener as object);
    },
    async loadNamed(asked: string, params: object = {}, opener?: object, openedBy?: HistoryEntry, holder: ViewState = {}): Promise<void> {
      const [, wanted = this.entry?.family, name] = /^(?:(.+)\/)?(.+)$/.exec(asked) ?? [];
      if (!name) return;
      if (this.userData.userProfile && !this.ready && !(await hasMet())) return location.reload();
      const attempt = ++latest;
      if ((params as ConflictCheck).baseline) await checkBaseline(params);
      if (attempt !== latest) return;
      this.opening = true;
      turnAway();
      closeAuthScreen();
      const code = locateComponent(name, undefined, wanted);
      // As a review can be sent, the code for its outcome is loaded with it: the user must see that in any case.
      const end = name.startsWith("review-") && locateComponent("confirm-screen");
      const place = await Promise.all([code, end]).then(
        ([found]) => found,
        (error): Located | "missing" | "lost" => {
          if (error instanceof MissingComponent) return "missing";
          console.error(error);
          return "lost";
        },
      );
      const family = typeof place === "object" ? place.family : undefined;
      const denied = await isDenied(name, family);
      if (attempt !== latest) return; // the user has chosen another screen in the meantime
      if (place === "lost") {
        this.opening = false;
        return tellLost(name); // the present screen stays, with the user's entries
      }
      leavePage(); // only now, as a transaction's outcome may be shown on this screen until here
      // A finished transaction doesn't appear in the breadcrumb of the next screens. The confirmation's own links reset
      // `isConfirmScreenVisited` before they open one, so the screen's name counts, too.
      const finished = this.isConfirmScreenVisited || this.entry?.name === "confirm-screen";
      const before = finished
        ? this.breadcrumbs.slice(0, 1)
        : [...this.breadcrumbs.slice(0, -1), { ...this.breadcrumbs.at(-1)!, title: this.title }];
      const trail = [...before, { label: name }];
      // A screen that is opened from a confirmation sends new requests.
      const replaces = finished || !openedBy ? undefined : goingOn(name, opener, openedBy);
      const entry: HistoryEntry = {
        name,
        family,
        params,
        rootModel: opener ?? {},
        holder,
        trail,
        openedBy,
        dealings: newScreenState(replaces, finished ? undefined : openedBy?.dealings),
        denied,
      };
      lastParams = params;
      addEntry(this.application, entry);
      tell({ event: "COMPONENT", attributes: { module: family ?? "", component: name } });
      runInAction(() => {
        this.isConfirmScreenVisited = false;
        this.showDockedMenu = true;
        show(entry, true);
      });
      if (isOutcome(name)) {
        endedAt = Date.now();
        this.isConfirmScreenVisited = true; // already here, as the user may go back before the screen is rendered
      }
      if (configuration.enableAxe) enqueueTask(async () => (await import("@/base-models/accessibility")).runAxe());
    },

    switchModule(asked?: string | true | null): void {
      if (!this.ready) {
        if (this.entry) location.reload(); // the bank couldn't say who the user is
        return; // otherwise, the home is shown as soon as the user is known
      }
      if (asked === true) {
        this.modalComponent = "confirm-dialog";
        return;
      }
      // Until the user has done what is required first, they stay in the module that they wanted to open.
      const module = homes.hasDuty() ? this.application : asked;
      const leaves = module ? !isModuleAuthorised(module) : homes.isAsked(this.application);
      const wanted = leaves ? ownHome() : module || this.application;
      addHome(wanted);
      homes.beginAnew(wanted);
      enter(wanted);
    },

    /** Shows a module's home component or, if it has none, its widgets. */
    async showHome(module: string, query = QueryParams.get()): Promise<void> {
      const attempt = ++latest;
      if (!homes.isAsked(module)) page.atHome?.(module, forget);
      const left = homes.asLeft(module);
      /** The page's title, if the user returns from a home to the same one. Its widgets stay, and so must the title that they have set. */
      const stays = this.isDashboard && left === this.holders && this.headerName;
      this.application = module;
      this.holders = left;
      setwebhelpID(`${module}-dashboard`);
      const component = homes.screenOf(module);
      if (component) {
        const params = await homeParams(component, query);
        // A screen that the user has to complete first is always allowed.
        const denied = homes.isAsked(module) && (await isDenied(component.name, component.family));
        if (attempt !== latest) return;
        show({ ...component, params, rootModel: {}, holder: this.holderAtHome(component.name), trail: [home], denied }, false);
        return;
      }
      runInAction(() => {
        clear();
        this.entry = null;
        this.layout = null;
        this.layoutFailed = false;
        this.breadcrumbs = [home];
        this.backAllowed = false;
        this.isDashboard = true;
      });
      const homeLayout = homes.layoutOf(module);
      if (homeLayout) {
        showLayout(homeLayout);
        if (stays) runInAction(() => (this.headerName = stays));
        return;
      }
      if (module === this.currentRole) loadFirstWidgets(module, true).then(() => loadFollowUp(module));
      const layout = await homes.readLayout(module, this.userData);
      if (attempt !== latest) return;
      if (layout === "failed") this.layoutFailed = true;
      else if (layout && !homes.layoutOf(module) && module !== ownHome()) {
        replaceByHome(ownHome()); // a link had opened a screen there, and its family has no home
        await this.showHome(ownHome());
      } else if (layout) showLayout(layout);
      else sessionExpired.set(true);
    },
    retryLayout(): void {
      skipReadCache();
      this.showHome(this.application);
    },
    /** Returns the state of one place of the present home. It's kept until the user chooses the home again. */
    holderAtHome(place: string): ViewState {
      const holder = this.holders.get(place) ?? {};
      this.holders.set(place, holder);
      return holder;
    },

    screenStack() {
      return openersOf(this.entry);
    },
    resumeRequest(request?: ReturnedRequest): void {
      baseService.goOnWith(request);
    },
    askBeforeLoss(hasEntries: () => boolean): void {
      if (this.entry) this.entry.beforeLoss = hasEntries;
    },
    hideDetails(): void {
      if (this.beforeBack?.()) this.modalComponent = "confirm-back";
      else goBack(1);
    },
    async returnTo(name: string, params?: object): Promise<void> {
      const way = this.breadcrumbs.map(({ label }, at) => (at ? label : homes.screenOf(this.application)?.name));
      if (way.includes(name)) return goBack(way.length - 1 - way.lastIndexOf(name));
      // After a transaction, the screens that led to it are no longer in the history. If the user returns to one of them, or to a widget
      // on the home page, its lists are as they left them.
      const atHome = [...this.holders].find(([place]) => place.endsWith(` ${name}`))?.[1];
      const left = openersOf(dashboard.entry).find((entry) => entry.name === name)?.holder ?? atHome;
      await dashboard.loadNamed(name, params, undefined, dashboard.entry ?? undefined, left && withElements(left));
    },
    forget(): void {
      if (this.entry) forgetEntry(this.entry);
    },
    finish(): void {
      this.forget();
      goBack(1);
    },
    resetModalComponent(): void {
      this.modalComponent = null;
    },
    /** Goes back to a screen in the breadcrumb. */
    onBreadCrumbChange(crumb: Crumb): void {
      if (crumb === this.breadcrumbs[0]) this.switchModule();
      else goBack(this.breadcrumbs.length - 1 - this.breadcrumbs.indexOf(crumb));
    },
    changeMenuState(action: "open" | "close" | "toggle"): void {
      if (this.menuNavigationAvailable) this.menuOpen = action === "toggle" ? !this.menuOpen : action === "open";
    },
    async onDockedMenuSelect(): Promise<void> {},
    /** Changes the business unit, for which the page starts again. If there are unsaved entries, the user is asked first. */
    async resetLayout(entity: string): Promise<void> {
      if (!this.ready) await hasMet();
      if (!(await mayForget(dashboard))) return;
      leave();
      chooseEntity(entity);
      forget();
      runInAction(() => {
        clear();
        this.entry = null;
        this.layout = null;
        this.isDashboard = true;
        this.ready = false;
      });
      await meetUser();
    },
    async renewHome(): Promise<void> {
      const { userData } = (await page.perform().catch(() => null)) ?? this;
      for (const user of [this.userData, userData]) homes.renew(user); // the bank may have returned no homes before, or returns none now
      this.userData = userData;
    },
    /** Switches to another of the user's own dashboards, which becomes their home. */
    changeView(role: string): void {
      this.currentRole = role;
      this.switchModule(role);
    },
  });

  const isDenied = async (name: string, family?: string) =>
    !!family && !isAuthorised(name) && !(await import("@/framework/elements/api/links/offered")).canOpen(name, family);
  const ownHome = () => (dashboard.userData.userProfile ? dashboard.currentRole : "pre-login");

  /**
   * Waits until the user is known in the chosen business unit, whose home would replace a screen that is opened before. Returns false if
   * that has failed.
   */
  async function hasMet(): Promise<boolean> {
    await when(() => dashboard.ready || !!dashboard.entry);
    return dashboard.ready;
  }

  /** Reads who the user is and what they may open, and shows the home. */
  async function meetUser() {
    try {
      restoreEntity();
      const context = await readContext(page);
      checkEntity(context.userData.userProfile?.accessibleEntities);
      const { home } = context.currentModule;
      const wanted = await askedFor(!!context.userData.userProfile);
      const target = home ? undefined : wanted;
      const moduleName = target?.family ?? context.currentModule.moduleName;
      const query = QueryParams.get(); // read now, as the address keeps little of it
      const kept = target && (await lasting(target, query));
      homes.learn(context, moduleName, home, target);
      // Requests the home's data before the page is rendered, if the home's code is there soon enough, and then its layout.
      if (!home && !target && context.userData.userProfile) {
        await Promise.race([loadFirstWidgets(moduleName, true), new Promise((resolve) => setTimeout(resolve, drawnAfter))]);
        homes.readLayout(moduleName, context.userData);
      }
      runInAction(() => {
        dashboard.userData = context.userData;
        Object.assign(dashboard.appData, { segment: context.segment, localCurrency: context.localCurrency });
        dashboard.userPreference.partyID = context.userData.userProfile?.partyId.value ?? "";
        dashboard.isEpiModule = target?.name === payment;
        dashboard.menuNavigationAvailable = context.menuNavigationAvailable && !dashboard.isEpiModule;
        dashboard.currentRole = context.role;
        dashboard.ready = true;
      });
      // Keeps the requested screen in the address, also for a reload.
      const waiting = home && wanted && !query.redirect_url && { redirect_url: location.search.slice(1) };
      replaceByHome(moduleName, { ...kept, ...waiting });
      dashboard.showHome(moduleName, query);
    } catch (error) {
      if (!(error instanceof FailedCall)) throw error;
      if (!leadToLogin(error)) show({ name: "error", family: "core", params: {}, rootModel: {}, holder: {}, trail: [home] }, false);
    }
  }

  /** Forgets all screens and the states of the homes, so that nothing of another business unit or visitor is shown again. */
  function forget() {
    forgetEntries();
    homes.forget();
  }

  /** Called when the user leaves the present screen. Its requests for data and its questions no longer matter. */
  function leave() {
    turnAway();
    leavePage();
  }

  /** Does the same, except for what the screen has sent: the outcome is still shown there if nothing else has opened by then. */
  function turnAway() {
    closeEarlierMessages();
    cancelReadThen();
    withdrawQuestions();
    leaveReads();
  }

  function clear() {
    baseService.props("dealings", newScreenState());
    dashboard.headerName = null;
    dashboard.headerCaption = null;
    dashboard.beforeBack = null;
    dashboard.cancelQuestion = null;
    dashboard.isHelpAvailable = false;
    dashboard.fabRequired = true;
    dashboard.opening = false;
    dashboard.modalComponent = null;
    dashboard.notices.replace(dashboard.notices.filter((notice) => !isAskedFor(notice)));
    dashboard.menuOpen = false;
    dashboard.closePanel();
    closeAuthScreen();
  }

  function show(entry: HistoryEntry, backAllowed: boolean) {
    runInAction(() => {
      clear();
      entry.dealings ??= newScreenState();
      baseService.props("dealings", entry.dealings);
      dashboard.isDashboard = false;
      dashboard.backAllowed = backAllowed;
      dashboard.helpComponent.componentName = entry.name;
      dashboard.entry = entry;
      dashboard.breadcrumbs = entry.trail;
    });
  }

  function showLayout(layout: DashboardLayout) {
    const titles: Record<string, string> = nls.headers;
    runInAction(() => {
      dashboard.layout = layout;
      dashboard.headerName = titles[layout.titleName ?? ""] ?? (dashboard.userData.userProfile ? titles.dashboard! : null);
      dashboard.headerCaption = titles[layout.titleCaption ?? ""] ?? null;
    });
  }

  function enter(module: string) {
    cancelReadThen();
    leavePage();
    closeNotificationMessages();
    dashboard.isConfirmScreenVisited = false;
    tell({ event: "MODULE", attributes: { module } });
    dashboard.showHome(module);
  }

  function tell(event: { event: string; attributes: Record<string, string> }) {
    qumaAnalytics.addEvent(event);
    webAnalytics("trackPageView", { userId: dashboard.userData.userProfile?.userName ?? "" });
  }

  /** Called after Back and Forward. The address says where the user wants to be. */
  function moved() {
    if (wasProgrammatic() || hasClosed() || hasGoneForward(isHere()) || hasStayed()) return;
    const place = placeNow();
    const entry = recorded(place);
    const isGone = dashboard.isConfirmScreenVisited || (place.page && !entry);
    const isFinished = dashboard.isConfirmScreenVisited || place.page === "confirm-screen";
    const steps = isGone && stepsOver(isFinished && dashboard.breadcrumbs.length > 1);
    if (steps) return history.go(steps);
    leave();
    if (isGone) {
      // Back never leads into a finished transaction, or to a screen that was lost by a reload.
      const module = dashboard.isConfirmScreenVisited ? dashboard.application : place.module || dashboard.application;
      const { entry: left } = dashboard;
      replaceByHome(module);
      enter(module);
      if (left && isOutcome(left.name) && Date.now() - endedAt < readWithin) tellOutcome(dashboard, left);
      return;
    }
    if (entry) {
      latest++;
      dashboard.application = place.module;
      show({ ...entry, previousState: lastParams }, true);
    } else dashboard.showHome(place.module);
    returned();
  }

  addEvent("history", { element: window, eventName: "popstate", eventHandler: moved });
  showWebHelp();
  history.scrollRestoration = "manual";
  guardWork(dashboard);
  showPressed(dashboard);
  reaction(
    () => dashboard.isConfirmScreenVisited,
    (visited) => {
      if (!visited) return;
      if (dashboard.entry) forgetFlow(dashboard.entry);
      homes.forget();
      dashboard.breadcrumbs = dashboard.breadcrumbs.filter((_, at, { length }) => !at || at === length - 1);
    },
  );
  return dashboard;
}

import { configuration } from "@/base-models/constants/constants";
import { pending } from "./service/pending";
import { currentLogin } from "./session/current-login";
import { endPage } from "./session/current-page";

type Value = string | number | boolean | null | undefined;

/** What the opened page reads from its address. */
export interface PageArguments {
  module?: string;
  /** The component that the page opens with, of `homeModule`; or both in one record with further query values. */
  homeComponent?: string | { module: string; component: string; query?: Record<string, Value> };
  homeModule?: string;
  context?: string;
  sideMenuOption?: string;
  /** The query of the page to return to after login. */
  redirect_url?: string;
  menuNavigationAvailable?: string | boolean;
}

/** The page's own, before a screen gives it another. */
export const pageTitle = document.title;

const handOffKey = "sessionStorageData";

/** Nothing where another page of the bank has left something that can't be read. */
function keptAs(key: string): object | undefined {
  try {
    return JSON.parse(sessionStorage.getItem(key) ?? "null") ?? undefined;
  } catch {
    return undefined;
  }
}

const keepAs = (key: string, record?: object): void =>
  record ? sessionStorage.setItem(key, JSON.stringify(record)) : sessionStorage.removeItem(key);

/** Where a login's answer is still to come, the page waits for it: the next one would know nothing of that. */
export function leaveOnceAnswered(goOn: () => void): void {
  endPage();
  if (currentLogin.sent) pending(currentLogin.sent).then(goOn);
  else goOn();
}

/** Leaves for the signed-in page or the public one. `handOff` reaches the opened page's home component. */
export function switchPage(query: PageArguments, secure = false, handOff?: object): void {
  if (handOff) saveHandoff(handOff);
  const { homeComponent: home, ...values } = query;
  const opened =
    typeof home === "object" ? { homeModule: home.module, homeComponent: home.component, ...home.query } : { homeComponent: home };
  const { securePage, publicPage } = configuration.pages;
  leaveOnceAnswered(() => location.assign(QueryParams.add(secure ? securePage : publicPage, { ...values, ...opened })));
}

/** What the page before handed on. It outlives a reload. */
export const handoff = (): object | undefined => keptAs(handOffKey);

/** Changes what a reload of the page finds handed on; without a record, nothing. */
export const saveHandoff = (record?: object): void => keepAs(handOffKey, record);

/** Loads the page anew. Until then nothing more is entered in this one, and what it does leaves alone what the next one begins with. */
export function reloadPage(): void {
  document.body.inert = true;
  leaveOnceAnswered(() => location.reload());
}

export const isLoadingAnew = (): boolean => document.body.inert;

const reloadKey = "loaded-anew";

/** What the page left for itself before it was loaded anew. */
export const keptForReload = (): object | undefined => keptAs(reloadKey);

/** Leaves something for the page itself, should it be loaded anew; without a record, nothing. */
export const keepForReload = (record?: object): void => keepAs(reloadKey, record);

/** Whoever has left a page while it was loaded anew leaves nothing of it for the next one, which may be another user's. */
export function forgetPageBefore(): void {
  const [loaded] = performance.getEntriesByType("navigation") as PerformanceNavigationTiming[];
  if (loaded?.type !== "reload") keepForReload();
}

const queryOf = (address: string) => new URLSearchParams(address.slice(address.indexOf("?") + 1).split("#")[0]);

function get(name?: "", address?: string): Record<string, string>;
function get(name: string, address?: string): string | undefined;
function get(name?: string, address = location.search) {
  const query = queryOf(address);
  return name ? (query.get(name) ?? undefined) : Object.fromEntries(query);
}

export const QueryParams = {
  /** A value of the page's query or of another address, which may also be a query alone. Without a name all of them. */
  get,

  /** Fills the address's `{name}` places and adds the other values as its query. */
  add(address: string, values: Record<string, Value>): string {
    const further = new URLSearchParams();
    const places = new Set<string>();
    const filled = address.replace(/\{(\w+)\}/g, (_, name) => {
      places.add(name);
      return encodeURIComponent(values[name] ?? "");
    });
    for (const [name, value] of Object.entries(values)) if (value != null && !places.has(name)) further.append(name, String(value));
    return `${further}` ? `${filled}${filled.includes("?") ? "&" : "?"}${further}` : filled;
  },
};

let byTheApp = false;

/** Says that the next step back in the history is the app's own, which the dashboard leaves to the screen that makes it. */
export function programmaticBack(own: boolean): void {
  byTheApp = own;
}

/** Whether the step just made was the app's own. It counts for one step. */
export function wasProgrammatic(): boolean {
  const own = byTheApp;
  byTheApp = false;
  return own;
}

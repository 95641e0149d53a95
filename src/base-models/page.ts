import { configuration } from "@/base-models/constants/constants";
import { pending } from "./service/pending";
import { currentLogin } from "./session/current-login";
import { endPage } from "./session/page-signal";

type Value = string | number | boolean | null | undefined;

/** The values that a page reads from its address. */
export interface PageArguments {
  module?: string;
  /**
   * The component with which the page opens; `homeModule` is its module. A record names both, and may have further values for the query.
   */
  homeComponent?: string | { module: string; component: string; query?: Record<string, Value> };
  homeModule?: string;
  context?: string;
  sideMenuOption?: string;
  /** The query of the page to return to after login. */
  redirect_url?: string;
  menuNavigationAvailable?: string | boolean;
}

/** The page's own title, before a screen changes it. */
export const pageTitle = document.title;

const handOffKey = "sessionStorageData";

/** Reads a record from the session storage. Undefined if there is none, or if another page of the bank has left something unreadable. */
function keptAs(key: string): object | undefined {
  try {
    return JSON.parse(sessionStorage.getItem(key) ?? "null") ?? undefined;
  } catch {
    return undefined;
  }
}

const keepAs = (key: string, record?: object): void =>
  record ? sessionStorage.setItem(key, JSON.stringify(record)) : sessionStorage.removeItem(key);

/** Leaves the page, but first waits for the response to a pending login, as the next page wouldn't learn of it. */
export function leaveOnceAnswered(goOn: () => void): void {
  endPage();
  if (currentLogin.sent) pending(currentLogin.sent).then(goOn);
  else goOn();
}

/** Opens the signed-in page or the public one. `handOff` is passed on to that page's home component. */
export function switchPage(query: PageArguments, secure = false, handOff?: object): void {
  if (handOff) saveHandoff(handOff);
  const { homeComponent: home, ...values } = query;
  const opened =
    typeof home === "object" ? { homeModule: home.module, homeComponent: home.component, ...home.query } : { homeComponent: home };
  const { securePage, publicPage } = configuration.pages;
  leaveOnceAnswered(() => location.assign(QueryParams.add(secure ? securePage : publicPage, { ...values, ...opened })));
}

/** Returns what the previous page has passed on, also after a reload. */
export const handoff = (): object | undefined => keptAs(handOffKey);

/** Changes what the page finds passed on to it after a reload. Without a record, there is nothing. */
export const saveHandoff = (record?: object): void => keepAs(handOffKey, record);

/**
 * Reloads the page. Until then the user can't enter anything, and the page must not change what it has saved for the next one: see
 * `isLoadingAnew`.
 */
export function reloadPage(): void {
  document.body.inert = true;
  leaveOnceAnswered(() => location.reload());
}

export const isLoadingAnew = (): boolean => document.body.inert;

const reloadKey = "loaded-anew";

/** Returns what the page saved for itself before it was reloaded. */
export const keptForReload = (): object | undefined => keptAs(reloadKey);

/** Saves something for this page in case it's reloaded. Without a record, the saved one is removed. */
export const keepForReload = (record?: object): void => keepAs(reloadKey, record);

/** Removes what an earlier page saved for its reload, unless this page was opened by that reload: the next user may be another person. */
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
  /**
   * Returns a value from the query of the page or of another address, which may also be only a query. Without a name, returns all values.
   */
  get,

  /** Fills the address's `{name}` placeholders and adds the other values as its query. */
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

/** Announces that the next step back in the history is the app's own. The dashboard leaves that to the screen that takes it. */
export function programmaticBack(own: boolean): void {
  byTheApp = own;
}

/** True if the last step back was the app's own. It returns this only once per step. */
export function wasProgrammatic(): boolean {
  const own = byTheApp;
  byTheApp = false;
  return own;
}

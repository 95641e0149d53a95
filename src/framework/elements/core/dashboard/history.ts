import type { ReturnedRequest, ScreenState } from "@/base-models/service/state";
import type { ViewState } from "@/framework/component";
import { takeSpare } from "./covers";
import { scrollBackTo } from "./scroll";

/** An entry of the breadcrumb. */
export interface Crumb {
  /** The component's name, or "home". */
  label: string;
  /** The screen's title when the user left it. */
  title?: string | null;
}

/** A screen in the browser's history, with everything that is needed to show it again as the user left it. */
export interface HistoryEntry {
  name: string;
  /** Undefined if the component doesn't exist. */
  family?: string;
  /** True if the user may not open the screen. */
  denied?: boolean;
  params: object;
  rootModel: object;
  previousState?: unknown;
  holder: ViewState;
  /** The screen from which it was opened. Undefined if the user chose it from a menu. */
  openedBy?: HistoryEntry;
  dealings?: ScreenState;
  /** Returns something truthy if the browser has to ask before the screen's entries are lost. */
  beforeLoss?: (() => unknown) | null;
  /** The screen's breadcrumb, which ends with the screen itself. */
  trail: Crumb[];
}

/** Returns the menu group of a screen, or of the form that a review belongs to. Undefined if the screen's title is clear without it. */
export function placeInMenu(entry: HistoryEntry | null | undefined): string | undefined {
  if (!entry) return undefined;
  return (entry.params as { place?: string }).place ?? (entry.name.startsWith("review-") ? placeInMenu(entry.openedBy) : undefined);
}

/** Returns a screen and those that led to it, the last one first. */
export function openersOf(last: HistoryEntry | null): HistoryEntry[] {
  const way: HistoryEntry[] = [];
  for (let entry = last ?? undefined; entry; entry = entry.openedBy) way.push(entry);
  return way;
}

/**
 * Returns the request that was sent back if a newly opened screen continues with it. That's the case for its form, which the request's own
 * page opens, for the form's further steps, which share its view model, and for its review. Other screens send new requests. If another
 * user has changed the record, the maker continues from the record's page instead of the request's.
 */
export function goingOn(name: string, opener: object | undefined, { dealings, openedBy }: HistoryEntry): ReturnedRequest | undefined {
  const replaces = dealings?.replaces;
  if (replaces?.overtaken) return { ...replaces, began: undefined, overtaken: false };
  const isItsPage = openedBy?.dealings?.replaces !== replaces;
  return isItsPage || opener || name.includes("review") ? replaces : undefined;
}

interface Place {
  module: string;
  page: string;
  state: string;
}

const entries = new Map<string, HistoryEntry>();
let count = 0;

/** The scroll position of each address when the user left it, in px. */
const scrolled = new Map<string, number>();
let here = location.search;

/** The addresses in the browser's history since the page was loaded, and the user's position among them. */
const addresses: string[] = [];
let at: number = history.state?.at ?? 0;

/** Returns what an address names: the module, the screen and the number of its showing. */
export const placeNow = (address = location.search): Place => {
  const query = new URLSearchParams(address);
  return { module: query.get("module") ?? "", page: query.get("page") ?? "", state: query.get("state") ?? "" };
};

export const recorded = ({ page, state }: Place): HistoryEntry | undefined => {
  const entry = entries.get(state);
  return entry?.name === page ? entry : undefined;
};

/** Returns the present screen and those to which Back leads. */
export const entriesBehind = (): HistoryEntry[] => addresses.slice(0, at + 1).flatMap((address) => recorded(placeNow(address)) ?? []);

/** Adds a screen to the browser's history. Each showing has a state value of its own, so that none overwrites another's parameters. */
export function addEntry(module: string, entry: HistoryEntry): void {
  const state = String(++count);
  entries.set(state, entry);
  goToPlace({ module, page: entry.name, state });
}

export function addHome(module: string): void {
  const place = placeNow();
  if (place.module !== module || place.page) goToPlace({ module });
  else window.scrollTo(0, 0);
}

/**
 * Replaces the present address by that of a home. If `kept` contains `redirect_url`, that is the query of the page to open once the user
 * has done what this home requires.
 */
export function replaceByHome(module: string, kept: Record<string, string> = {}): void {
  at = history.state?.at ?? at;
  history.replaceState({ at }, "", address({ ...kept, module }));
  here = location.search;
  addresses[at] = here;
  window.scrollTo(0, 0);
}

function goToPlace(place: Partial<Place>): void {
  scrolled.set(here, window.scrollY);
  const next = address({ ...linkTo(place.module), ...place });
  at++;
  if (takeSpare()) history.replaceState({ at }, "", next);
  else history.pushState({ at }, "", next);
  here = location.search;
  addresses.length = at; // the way forward is gone
  addresses.push(here);
  window.scrollTo(0, 0);
}

/**
 * Returns the link by which a module's home was opened. It stays in the address, so that reloading one of the module's screens leads back
 * to that home.
 */
function linkTo(module?: string): Record<string, string> {
  const { module: present, page, state, redirect_url, ...link } = Object.fromEntries(new URLSearchParams(location.search));
  const isWhole = page || !state; // a link with a "state" of its own can't be kept, as the screens' would replace that
  return module === present && link.homeComponent && isWhole ? link : {};
}

/** After Back or Forward: true if the address is still that of the present screen. */
export const isHere = (): boolean => location.search === here;

const isForgotten = (address = "") => {
  const place = placeNow(address);
  return !!place.page && !recorded(place);
};

/**
 * After Back or Forward to a screen that no longer exists: returns how many steps lead to the next one that does. If there is none ahead,
 * they lead back again. After Back from a finished flow, they lead to where the flow started, which becomes the home. Returns 0 if the home
 * can be shown at once.
 */
export function stepsOver(isFinished: boolean): number {
  const now: number = history.state?.at ?? at;
  if (now === at || !placeNow(addresses[now] ?? "").page) return 0;
  if (isFinished && now < at) {
    let first = at;
    while (isForgotten(addresses[first - 1])) first--;
    return first - now;
  }
  let next = now;
  while (isForgotten(addresses[next])) next += Math.sign(now - at);
  return (addresses[next] ? next : Math.min(now, at)) - now;
}

/** After such steps: true if the user is where they were before, and nothing has changed. */
export const hasStayed = (): boolean => history.state?.at === at && isHere() && !isForgotten(here);

/** After Back or Forward: scrolls to where the user left the page. */
export function returned(): void {
  scrolled.set(here, window.scrollY);
  here = location.search;
  at = history.state?.at ?? at;
  scrollBackTo(scrolled.get(here) ?? 0);
}

/** Forgets all screens, e.g. those of another user or business unit. */
export const forgetEntries = (): void => entries.clear();

const isEmpty = (given: object) => !Object.keys(given).length;

/**
 * Forgets the flow that ends with this screen, as it's never shown again. The flow started with the last screen that was opened without
 * parameters and view model: the one before may be another form that is still being filled in.
 */
export function forgetFlow(last: HistoryEntry): void {
  const way = openersOf(last);
  const first = way.findIndex(({ params, rootModel }) => isEmpty(params) && isEmpty(rootModel));
  forgetAll(first < 0 ? way : way.slice(0, first + 1));
}

/** Forgets one screen alone. */
export const forgetEntry = (entry: HistoryEntry): void => forgetAll([entry]);

function forgetAll(finished: HistoryEntry[]): void {
  const holders = new Set(finished.map(({ holder }) => holder));
  for (const [state, { holder }] of entries) if (holders.has(holder)) entries.delete(state);
  for (const entry of finished) entry.beforeLoss = null;
}

/** Returns the address with this query. While the user is signing in, it keeps `redirect_url`, the page to open after that. */
const address = (query: Record<string, string>) => {
  const back = new URLSearchParams(location.search).get("redirect_url");
  return `${location.pathname}?${new URLSearchParams({ ...(back && { redirect_url: back }), ...query })}`;
};

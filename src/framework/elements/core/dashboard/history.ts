import type { ReturnedRequest, ScreenState } from "@/base-models/service/state";
import type { ViewState } from "@/framework/component";
import { takeSpare } from "./covers";
import { scrollBackTo } from "./scroll";

/** A screen on the way from the module's home to the present one. */
export interface Crumb {
  /** The component's name, or "home". */
  label: string;
  /** What the screen called itself when the user left it. */
  title?: string | null;
}

/** One screen in the browser's history, kept with all that it needs to come back as the user left it. */
export interface HistoryEntry {
  name: string;
  /** None where the component doesn't exist. */
  family?: string;
  /** The bank doesn't offer it to the user. */
  denied?: boolean;
  params: object;
  rootModel: object;
  previousState?: unknown;
  holder: ViewState;
  /** The screen that led to it. None where the user chose it from a menu. */
  openedBy?: HistoryEntry;
  dealings?: ScreenState;
  /** Whether the browser asks before its user loses what he has entered there. */
  beforeLoss?: (() => unknown) | null;
  /** The way to it, itself included. */
  trail: Crumb[];
}

/** Where the menu has a screen, or the form that a review belongs to, if its title says too little without it. */
export function placeInMenu(entry: HistoryEntry | null | undefined): string | undefined {
  if (!entry) return undefined;
  return (entry.params as { place?: string }).place ?? (entry.name.startsWith("review-") ? placeInMenu(entry.openedBy) : undefined);
}

/** A screen and those that led to it, the last one first. */
export function openersOf(last: HistoryEntry | null): HistoryEntry[] {
  const way: HistoryEntry[] = [];
  for (let entry = last ?? undefined; entry; entry = entry.openedBy) way.push(entry);
  return way;
}

/**
 * The request that was sent back, for a screen that goes on with it: its form, which its own page opens, the form's further steps, which work on
 * the form's record, and its review. What else is opened on the way sends requests of its own. Where the form was overtaken, its maker begins
 * with the record's page in place of the request's.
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

/** How far each address was scrolled when the user left it. */
const scrolled = new Map<string, number>();
let here = location.search;

/** The browser's history since the page was loaded, by address, and where in it the user is. */
const addresses: string[] = [];
let at: number = history.state?.at ?? 0;

/** What the address says: the module, the screen and which of its showings. */
export const placeNow = (address = location.search): Place => {
  const query = new URLSearchParams(address);
  return { module: query.get("module") ?? "", page: query.get("page") ?? "", state: query.get("state") ?? "" };
};

export const recorded = ({ page, state }: Place): HistoryEntry | undefined => {
  const entry = entries.get(state);
  return entry?.name === page ? entry : undefined;
};

/** The present screen and those to which Back leads, with all that was entered there. */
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

/** `redirect_url` is the query of the page that waits until the user has done what this home asks for. */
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

/** The link by which a module's home was opened: who loads one of its screens anew comes back to that home. */
function linkTo(module?: string): Record<string, string> {
  const { module: present, page, state, redirect_url, ...link } = Object.fromEntries(new URLSearchParams(location.search));
  const isWhole = page || !state; // some links have a "state" of their own, which the screens' takes the place of
  return module === present && link.homeComponent && isWhole ? link : {};
}

/** After Back or Forward: whether the address is still that of what is shown. */
export const isHere = (): boolean => location.search === here;

const isForgotten = (address = "") => {
  const place = placeNow(address);
  return !!place.page && !recorded(place);
};

/**
 * After Back or Forward to what is gone: how many steps lead on to what is still there or, where nothing is ahead, back again. After Back from a
 * finished flow they lead to where that began, which becomes the home. None where the home can stand at once.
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

/** After such steps: the user is where he was, and nothing has changed. */
export const hasStayed = (): boolean => history.state?.at === at && isHere() && !isForgotten(here);

/** After Back or Forward: the user finds the page where it was left. */
export function returned(): void {
  scrolled.set(here, window.scrollY);
  here = location.search;
  at = history.state?.at ?? at;
  scrollBackTo(scrolled.get(here) ?? 0);
}

/** Forgets all screens, as another user's or unit's. */
export const forgetEntries = (): void => entries.clear();

const isEmpty = (given: object) => !Object.keys(given).length;

/**
 * Forgets the flow that ends with this screen, as it is never shown again. What was opened with nothing of the screen before has begun there: that
 * one may be another form, still to be filled in.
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

/** While somebody is on the way to sign in, the address keeps where that way leads to. */
const address = (query: Record<string, string>) => {
  const back = new URLSearchParams(location.search).get("redirect_url");
  return `${location.pathname}?${new URLSearchParams({ ...(back && { redirect_url: back }), ...query })}`;
};

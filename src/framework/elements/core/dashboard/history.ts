import type { Holder } from "@/framework/component";

/** One screen in the browser's history, kept with all that it needs to come back as the user left it. */
export interface Entry {
  name: string;
  /** None where the component doesn't exist. */
  family?: string;
  params: object;
  rootModel: object;
  previousState?: unknown;
  holder: Holder;
  /** Where the page was scrolled to when the user left it. */
  scrolled: number;
}

interface Place {
  module: string;
  page: string;
  state: string;
}

const entries = new Map<string, Entry>();
let count = 0;

/** What the address says: the module, the screen and which of its showings. */
export const placeNow = (): Place => {
  const query = new URLSearchParams(location.search);
  return { module: query.get("module") ?? "", page: query.get("page") ?? "", state: query.get("state") ?? "" };
};

export const recorded = ({ page, state }: Place): Entry | undefined => {
  const entry = entries.get(state);
  return entry?.name === page ? entry : undefined;
};

/** Adds a screen to the browser's history. Each showing has a state value of its own, so that none overwrites another's parameters. */
export function addEntry(module: string, entry: Entry): void {
  const state = String(++count);
  entries.set(state, entry);
  history.pushState(null, "", address({ module, page: entry.name, state }));
}

export const replaceByHome = (module: string): void => history.replaceState(null, "", address({ module }));

export function addHome(module: string): void {
  const place = placeNow();
  if (place.module !== module || place.page) history.pushState(null, "", address({ module }));
}

/** A finished flow is never shown again, so nothing of it is kept. */
export const forgetEntries = (): void => entries.clear();

/** While somebody is on the way to sign in, the address keeps where that way leads to. */
const address = (query: Partial<Place>) => {
  const back = new URLSearchParams(location.search).get("redirect_url");
  return `${location.pathname}?${new URLSearchParams({ ...query, ...(back && { redirect_url: back }) })}`;
};

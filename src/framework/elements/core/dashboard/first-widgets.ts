import { prefetch } from "@/base-models/prefetch";
import { whenIdle } from "@/base-models/service-base";
import { locateComponent } from "@/framework/component";

type Widgets = [family: string, ...names: string[]][];

/** Their names stand in addresses, where anybody may have written what every object has, such as "constructor". */
const byHome = <Kept>(kept: Record<string, Kept>) => new Map(Object.entries(kept));

/** What a home shows first, and first what has to ask twice, unless the bank has another layout for it: the widgets' family and names. */
const homes = byHome<Widgets>({
  home: [["widgets/accounts", "recent-account-transactions", "financial-summary"]],
  maker: [["widgets/corporateDashboard", "work-box-maker", "account-financial-summary", "recent-payments"]],
  checker: [["widgets/corporateDashboard", "latest-pending-approvals", "my-approved-list", "account-financial-summary"]],
  adminmaker: [["widgets/corporateDashboard", "work-box-maker", "work-snapshot"]],
  adminchecker: [["widgets/corporateDashboard", "latest-pending-approvals", "my-approved-list"]],
});

/** What follows them. */
const below = byHome<Widgets>({
  home: [
    ["widgets/bill-payments", "my-bills"],
    ["widgets/dashboard", "quick-links"],
    ["widgets/calculators", "tools"],
  ],
});

/** Loads them while the bank is asked for the layout, with what they and the banner above them read where a user is signed in. */
export function loadFirstWidgets(role: string, signedIn = false): Promise<void> {
  loadBanner(signedIn).catch(() => {}); // it asks again
  return loadWidgets(homes.get(role), signedIn);
}

async function loadBanner(signedIn: boolean): Promise<void> {
  const { fetchMessages } = await import("@/framework/elements/core/banner/banner");
  if (signedIn) await fetchMessages();
}

async function loadWidgets(widgets: Widgets = [], signedIn = false): Promise<void> {
  const load = async (name: string, family: string) => {
    const { screen } = await locateComponent(name, family);
    if (signedIn) screen.prefetch?.().catch(() => {}); // the widget asks again
  };
  const all = widgets.flatMap(([family, ...names]) => names.map((name) => load(name, family)));
  await Promise.allSettled(all); // whoever needs one that is missing asks again
}

const key = "expected-home";

/** Loads both for whoever is about to sign in. The next page then finds them in the browser, and reads the first in before it knows its user. */
export async function expectHome(role: string): Promise<void> {
  sessionStorage.setItem(key, role);
  await loadFirstWidgets(role);
  await loadWidgets(below.get(role));
}

let expected: string | null = null;

/** Of who has just signed in, the home's first widgets read what they show while the bank is still asked who that is. */
export async function loadExpected(): Promise<void> {
  expected ??= sessionStorage.getItem(key);
  sessionStorage.removeItem(key);
  if (expected) await loadFirstWidgets(expected, !document.prerendering);
}

/** What most of these users open next. It comes when nothing else has to, and the elements of all forms with it. */
const followUps = byHome({ home: ["payments-money-transfer", "demand-deposit-transactions"], maker: ["payments-money-transfer"] });

export async function loadFollowUp(role: string): Promise<void> {
  const next = followUps.get(role);
  if (!next) return;
  await whenIdle(1000); // until then the home needs the connection itself
  prefetch(next.map((name) => () => locateComponent(name)));
}

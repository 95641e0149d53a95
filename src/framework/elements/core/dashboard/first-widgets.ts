import { prefetch } from "@/base-models/prefetch";
import { whenIdle } from "@/base-models/service-base";
import { locateComponent } from "@/framework/component";

type Widgets = [family: string, ...names: string[]][];

/** Returns a `Map`, as the names come from addresses. In an object, a name like "constructor" would find an inherited member. */
const byHome = <Kept>(kept: Record<string, Kept>) => new Map(Object.entries(kept));

/** The first widgets of each home, by family, unless the bank has another layout. Widgets that need two requests in a row come first. */
const homes = byHome<Widgets>({
  home: [["widgets/accounts", "recent-account-transactions", "financial-summary"]],
  maker: [["widgets/corporateDashboard", "work-box-maker", "account-financial-summary", "recent-payments"]],
  checker: [["widgets/corporateDashboard", "latest-pending-approvals", "my-approved-list", "account-financial-summary"]],
  adminmaker: [["widgets/corporateDashboard", "work-box-maker", "work-snapshot"]],
  adminchecker: [["widgets/corporateDashboard", "latest-pending-approvals", "my-approved-list"]],
});

/** The widgets that follow them. */
const below = byHome<Widgets>({
  home: [
    ["widgets/bill-payments", "my-bills"],
    ["widgets/dashboard", "quick-links"],
    ["widgets/calculators", "tools"],
  ],
});

/** Loads a home's first widgets and the banner while the layout is still being read. If a user is signed in, also requests their data. */
export function loadFirstWidgets(role: string, signedIn = false): Promise<void> {
  loadBanner(signedIn).catch(() => {}); // the banner requests it again
  return loadWidgets(homes.get(role), signedIn);
}

async function loadBanner(signedIn: boolean): Promise<void> {
  const { fetchMessages } = await import("@/framework/elements/core/banner/banner");
  if (signedIn) await fetchMessages();
}

async function loadWidgets(widgets: Widgets = [], signedIn = false): Promise<void> {
  const load = async (name: string, family: string) => {
    const { screen } = await locateComponent(name, family);
    if (signedIn) screen.prefetch?.().catch(() => {}); // the widget requests it again
  };
  const all = widgets.flatMap(([family, ...names]) => names.map((name) => load(name, family)));
  await Promise.allSettled(all); // a widget that couldn't be loaded is requested again when it's shown
}

const key = "expected-home";

/**
 * Loads a home's widgets while the user is still signing in. The next page then finds them in the browser's cache, and loads the first ones
 * before it knows the user.
 */
export async function expectHome(role: string): Promise<void> {
  sessionStorage.setItem(key, role);
  await loadFirstWidgets(role);
  await loadWidgets(below.get(role));
}

let expected: string | null = null;

/** Right after a login, loads the home's first widgets and their data while the bank is still asked who the user is. */
export async function loadExpected(): Promise<void> {
  expected ??= sessionStorage.getItem(key);
  sessionStorage.removeItem(key);
  if (expected) await loadFirstWidgets(expected, !document.prerendering);
}

/** The screens that most users of a home open next. They are loaded when nothing else is, and bring the elements of all forms with them. */
const followUps = byHome({ home: ["payments-money-transfer", "demand-deposit-transactions"], maker: ["payments-money-transfer"] });

export async function loadFollowUp(role: string): Promise<void> {
  const next = followUps.get(role);
  if (!next) return;
  await whenIdle(1000); // until then the home needs the connection itself
  prefetch(next.map((name) => () => locateComponent(name)));
}

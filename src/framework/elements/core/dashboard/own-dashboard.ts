import { messages, showMessages } from "@/base-models/messages";
import { missed } from "@/base-models/service-base";
import { locateComponent, type ViewState } from "@/framework/component";
import type { ComponentParams } from "@/framework/screen";
import { nls } from "@/resources/nls/dashboard";
import type { DashboardModel } from "./dashboard";
import { forgetEntry, type HistoryEntry, openersOf } from "./history";

/** What a view model says of itself where its screen can't be shown. */
export interface Notice {
  notice: { text: string; severity: "DONE" | "INFO" | "ERROR" };
}

/** The screens that end a transaction, which its user has to hear of in any case. */
const outcomes = ["confirm-screen", "multiple-bill-payments-status", "multiple-purchase-status"];

/** Says that a screen's code couldn't be had, once. If it was to end a transaction, the bank has that all the same. */
export function tellLost(name: string): void {
  const text = outcomes.includes(name) ? nls.endNotLoaded : nls.notLoaded;
  if (!messages.some(({ detail }) => detail === text)) showMessages(null, [text]);
}

export const isOutcome = (name: string): boolean => outcomes.includes(name);

/** Tells in a message what such a screen would say, or has said too briefly to be read. */
export async function tellOutcome(
  dashboard: DashboardModel,
  { name, params, rootModel, openedBy }: Pick<HistoryEntry, "name" | "params" | "rootModel" | "openedBy">,
): Promise<void> {
  const place = await locateComponent(name).catch(() => undefined);
  if (!place) return tellLost(name);
  const unseen = ownDashboard(dashboard, { name, params, rootModel, holder: {}, trail: [], openedBy });
  const { notice } = place.screen.create({ name, params, rootModel, dashboard: unseen } satisfies ComponentParams) as Notice;
  showMessages(null, [notice.text], notice.severity);
}

const made = new WeakMap<ViewState, DashboardModel>();

/**
 * The dashboard as one screen has it. An answer may come when its user is busy with something else: then the screen that waited for it
 * leads nowhere any more, and what has become of a transaction is told in a message.
 */
export function ownDashboard(dashboard: DashboardModel, entry: HistoryEntry): DashboardModel {
  const { holder } = entry;
  const existing = made.get(holder);
  if (existing) return existing;

  const isShown = () => {
    let entry = dashboard.entry;
    while (entry && entry.holder !== holder) entry = entry.openedBy ?? null;
    return entry !== null;
  };
  const ignored = () => {};
  const late: Partial<DashboardModel> = {
    switchModule: ignored,
    hideDetails: ignored,
    finish: () => forgetEntry(entry),
    openRightPanel: ignored,
    resumeRequest: ignored,
    loadComponent: (name, ...[params, opener]) => late.loadNamed!(name, params, opener as object),
    async loadNamed(name, params = {}, rootModel = {}) {
      if (!isOutcome(name)) return;
      missed(entry.dealings?.made);
      forgetEntry(entry); // what led there is as its user left it: whoever sends the same from there is asked
      await tellOutcome(dashboard, { name, params, rootModel, openedBy: entry });
    },
  };
  const open: Pick<DashboardModel, "loadComponent" | "loadNamed" | "screenStack" | "forget"> = {
    screenStack: () => openersOf(entry),
    forget: () => forgetEntry(entry),
    loadComponent: (name, ...[params, opener]) => open.loadNamed(name, params, opener as object),
    async loadNamed(name, params, opener) {
      await dashboard.loadNamed(name, params, opener, dashboard.entry ?? undefined);
      // The user may have chosen another screen while it was on its way.
      if (dashboard.entry?.params !== params) await late.loadNamed!(name, params, opener);
    },
  };
  const own = new Proxy(dashboard, {
    get(all, name: keyof DashboardModel) {
      if (name in late && !isShown()) return late[name];
      return name in open ? open[name as keyof typeof open] : all[name];
    },
    set(all, name, value) {
      if (!(name in all)) return true; // a screen adds nothing to what all share
      const title = name === "headerName" || name === "headerCaption";
      return (title && !isShown()) || Reflect.set(all, name, value);
    },
  });
  made.set(holder, own);
  return own;
}

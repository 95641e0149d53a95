import { messages, showMessages } from "@/base-models/messages";
import { missed } from "@/base-models/service-base";
import { locateComponent, type ViewState } from "@/framework/component";
import type { ComponentParams } from "@/framework/screen";
import { nls } from "@/resources/nls/dashboard";
import type { DashboardModel } from "./dashboard";
import { forgetEntry, type HistoryEntry, openersOf } from "./history";

/** The message that a view model provides in case its screen can't be shown. */
export interface Notice {
  notice: { text: string; severity: "DONE" | "INFO" | "ERROR" };
}

/** The screens that show a transaction's outcome. The user must learn it in any case. */
const outcomes = [
  "confirm-screen",
  "confirm-screen-print",
  "facility-origination-confirm",
  "loan-origination-confirm",
  "multiple-bill-payments-status",
  "multiple-purchase-status",
];

/**
 * Says in a message that a screen couldn't be loaded, but not twice at a time. If it was to show a transaction's outcome, the message says
 * that the bank has the request.
 */
export function tellLost(name: string): void {
  const text = outcomes.includes(name) ? nls.endNotLoaded : nls.notLoaded;
  if (!messages.some(({ detail }) => detail === text)) showMessages(null, [text]);
}

export const isOutcome = (name: string): boolean => outcomes.includes(name);

/** Shows a transaction's outcome as a message, if its screen couldn't be shown, or was left too soon to be read. */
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
 * Returns the dashboard for one screen. If a response arrives after the user has left the screen, the screen can no longer open others, and
 * a transaction's outcome is shown as a message.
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
      forgetEntry(entry); // the screens before it stay as the user left them, and sending the same from there asks first
      await tellOutcome(dashboard, { name, params, rootModel, openedBy: entry });
    },
  };
  const open: Pick<DashboardModel, "loadComponent" | "loadNamed" | "screenStack" | "forget"> = {
    screenStack: () => openersOf(entry),
    forget: () => forgetEntry(entry),
    loadComponent: (name, ...[params, opener]) => open.loadNamed(name, params, opener as object),
    async loadNamed(name, params, opener) {
      await dashboard.loadNamed(name, params, opener, dashboard.entry ?? undefined);
      // The user may have chosen another screen while this one was loading.
      if (dashboard.entry?.params !== params) await late.loadNamed!(name, params, opener);
    },
  };
  const own = new Proxy(dashboard, {
    get(all, name: keyof DashboardModel) {
      if (name in late && !isShown()) return late[name];
      return name in open ? open[name as keyof typeof open] : all[name];
    },
    set(all, name, value) {
      if (!(name in all)) return true; // a screen can't add members to what all screens share
      const title = name === "headerName" || name === "headerCaption";
      return (title && !isShown()) || Reflect.set(all, name, value);
    },
  });
  made.set(holder, own);
  return own;
}

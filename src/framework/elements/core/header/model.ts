import type { Answer, Request } from "@/base-models/request";
import { baseService, fetchRecord } from "@/base-models/service-base";

/** How many wait unread: mails (M), alerts (A) or the bank's notices (B). */
interface UnreadItem {
  messageType: "M" | "A" | "B";
  unReadCount: number;
}

export async function logOutAtBank(): Promise<Answer> {
  navigator.serviceWorker?.controller?.postMessage("logout");
  return baseService.remove({ url: "session", headers: { "X-Helpdesk-Key": "" }, showMessage: false, dataType: "text" });
}

export const fetchBranchCode = (): Promise<{ branchCode?: string }> =>
  baseService.fetch({ url: "adminCreateMap/adminUserIdRead", version: "cz/v1", showMessage: false });

export async function fetchMailCount(
  how: Pick<Request, "showMessage" | "throttle"> & { query?: { msgFlag: "T" } } = {},
): Promise<readonly UnreadItem[]> {
  const summary: { items?: UnreadItem[] } | undefined = await fetchRecord("summary", { url: "mailbox/count", selfLoader: true, ...how });
  return summary?.items ?? [];
}

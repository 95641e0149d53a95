import type { Answer, Request } from "@/base-models/request";
import { baseService, fetchRecord } from "@/base-models/service-base";

/** What waits unread: mails (M), alerts (A) and the bank's notices (B). */
export interface MailCount {
  items: { messageType: "M" | "A" | "B"; unReadCount: number }[];
}

export async function logOutAtBank(): Promise<Answer> {
  navigator.serviceWorker?.controller?.postMessage("logout");
  return baseService.remove({ url: "session", showMessage: false, dataType: "text" });
}

export const showBranchCode = (): Promise<{ branchCode?: string }> =>
  baseService.fetch({ url: "adminCreateMap/adminUserIdRead", version: "cz/v1", showMessage: false });

export const getMailCount = (how: Pick<Request, "showMessage" | "throttle"> & { query?: { msgFlag: "T" } } = {}): Promise<MailCount> =>
  fetchRecord("summary", { url: "mailbox/count", selfLoader: true, ...how });

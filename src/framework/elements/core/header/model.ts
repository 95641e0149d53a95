import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { UserData } from "@/framework/dashboard-context";

/** What waits unread: mails (M), alerts (A) and the bank's notices (B). */
export interface MailCount {
  summary: { items: { messageType: "M" | "A" | "B"; unReadCount: number }[] };
}

export async function logOut(): Promise<Answer> {
  navigator.serviceWorker?.controller?.postMessage("logout");
  return baseService.remove({ url: "session" });
}

export const showLoginTime = (): Promise<UserData> => baseService.fetch({ url: "me" });

export const showBranchCode = (): Promise<{ branchCode?: string }> =>
  baseService.fetch({ url: "adminCreateMap/adminUserIdRead", version: "cz/v1", showMessage: false });

export const helpDeskSessionOut = (data: string): Promise<Answer> => baseService.update({ url: "helpDeskSession", data });

export const getMailCount = (): Promise<MailCount> =>
  baseService.fetch({ url: "mailbox/count?msgFlag=T", showMessage: false, selfLoader: true });

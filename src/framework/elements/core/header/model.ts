import type { Request } from "@/base-models/request";
import { baseService, fetchRecord } from "@/base-models/service-base";

/** The number of unread messages of one type: mails (M), alerts (A) or the bank's notices (B). */
interface UnreadItem {
  messageType: "M" | "A" | "B";
  unReadCount: number;
}

export const fetchBranchCode = (): Promise<{ branchCode?: string }> =>
  baseService.fetch({ url: "adminCreateMap/adminUserIdRead", version: "cz/v1", showMessage: false });

export async function fetchMailCount(
  how: Pick<Request, "showMessage" | "throttle"> & { query?: { msgFlag: "T" } } = {},
): Promise<readonly UnreadItem[]> {
  const summary: { items?: UnreadItem[] } | undefined = await fetchRecord("summary", { url: "mailbox/count", selfLoader: true, ...how });
  return summary?.items ?? [];
}

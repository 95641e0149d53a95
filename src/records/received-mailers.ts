import type { Request } from "@/base-models/request";
import { fetchList } from "@/base-models/service-base";

/** One of the bank's messages to many, as it stands in the user's mailbox. The screens call it a notification. */
export interface ReceivedMailer {
  mapId: string;
  userId: string;
  status: "U" | "R" | "D";
  mailerUserMapDTO: { subject: string; messageBody: string; receivedDate: string };
  /** What stands above every page until the user puts it away. */
  bannerBody?: string;
}

/** By itself, as every home reads them, too, for what stands above it. */
export const fetchReceivedMailers = (
  how: Pick<Request, "showMessage" | "selfLoader"> & { query?: { isBanner: true } } = {},
): Promise<readonly ReceivedMailer[]> =>
  fetchList("mailerUserMapDTOs", { url: "mailbox/mailers", mockedUrl: "design-dashboard/data/corporateDashboard/mailbox", ...how });

import type { Request } from "@/base-models/request";
import { fetchList } from "@/base-models/service-base";

/** A message that the bank has sent to many users, as it's shown in one user's mailbox. The screens call it a notification. */
export interface ReceivedMailer {
  mapId: string;
  userId: string;
  status: "U" | "R" | "D";
  mailerUserMapDTO: { subject: string; messageBody: string; receivedDate: string };
  /** Text of a banner that is shown above every page until the user closes it. */
  bannerBody?: string;
}

/** Lists the notifications in the user's mailbox, or only those with a banner for the top of the page. */
export const fetchReceivedMailers = (
  how: Pick<Request, "showMessage" | "selfLoader"> & { query?: { isBanner: true } } = {},
): Promise<readonly ReceivedMailer[]> =>
  fetchList("mailerUserMapDTOs", { url: "mailbox/mailers", mockedUrl: "design-dashboard/data/corporateDashboard/mailbox", ...how });

import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import { isoOf } from "@/framework/elements/api/fields/date-text";
import type {
  Collection,
  Guarantee,
  LetterOfCredit,
  TradeApplicationEntry,
  TradeApplicationStatus,
  TradeApplicationType,
} from "@/records/trade-finance";
import type { Amount } from "@/records/values";

export const amountOf = ({ amount }: TradeApplicationEntry) => amount?.amount != null && (amount as Amount);

/** How far back applications are shown. */
export type Duration = "7D" | "15D" | "1M" | "3M" | "6M" | "1Y";

/** The first day of a period. A day that its month lacks becomes one of the next month. */
export function periodStart(duration: Duration, last: Date): string {
  const first = new Date(last);
  const count = Number.parseInt(duration, 10);
  if (duration.endsWith("D")) first.setDate(first.getDate() - count);
  else first.setMonth(first.getMonth() - count * (duration.endsWith("Y") ? 12 : 1));
  return isoOf(first);
}

export interface WantedApplications {
  status: TradeApplicationStatus;
  partyId: string;
  type: TradeApplicationType | "ALL";
  duration: Duration;
}

export async function fetchApplications({
  status,
  partyId,
  type,
  duration,
}: WantedApplications): Promise<readonly TradeApplicationEntry[]> {
  const { currentDate }: { currentDate: { valueDate: string } } = await baseService.fetch({ url: "payments/currentDate" });
  const today = currentDate.valueDate.slice(0, 10);
  const answer: { tradeApplicationDTOList?: TradeApplicationEntry[] } = await baseService.fetch({
    url: "tradeApplications",
    query: { status, partyId, processCode: type, toDate: today, fromDate: periodStart(duration, new Date(`${today}T00:00`)) },
  });
  return answer.tradeApplicationDTOList ?? [];
}

/** An application with what was filled in. */
interface FollowedApplication {
  tradeApplicationDTO: TradeApplicationEntry;
  letterOfCredit?: LetterOfCredit;
  bankGuarantee?: Guarantee;
  bill?: Collection;
}

export const fetchApplication = (id: string): Promise<FollowedApplication> => baseService.fetch({ url: "tradeApplications/{id}" }, { id });

const saved = { LETTER_OF_CREDIT: "letterofcredits", BANK_GUARANTEE: "bankguarantees" } as const;

export const canDelete = ({ type, status }: TradeApplicationEntry): boolean => status === "DRAFT" && type !== "BILLS";

/** Whether the draft is gone. */
export async function deleteDraft({ type, id }: TradeApplicationEntry): Promise<boolean> {
  const place = saved[type as keyof typeof saved];
  const { status }: Answer<{ status?: { result?: string } }> = await baseService.remove({ url: `${place}/{id}` }, { id });
  return status?.result === "SUCCESSFUL";
}

/*
 * Reads trade finance applications from the bank, as a filtered list or singly with the form
 * behind them, and deletes drafts. The list's period ends on the date that the bank supplies, and
 * its start is computed from that date.
 */
import type { Answer, Resulting } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { fetchPeriodDate } from "@/records/business-day";
import type {
  Collection,
  Guarantee,
  LetterOfCredit,
  TradeApplicationEntry,
  TradeApplicationStatus,
  TradeApplicationType,
} from "@/records/trade-finance";
import { type Duration, periodStart } from "./periods";

/**
 * Returns false if there is no amount. Zero passes the check, since only null and undefined are
 * ruled out.
 */
export const amountOf = ({ amount }: TradeApplicationEntry) => amount?.amount != null && (amount as Amount);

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
  // The date comes first because both ends of the period depend on it. Adding T00:00 makes
  // JavaScript read it as local midnight. A bare date would be read as UTC, which is still the
  // previous day in time zones west of it.
  const today = await fetchPeriodDate();
  const tradeApplicationDTOList: TradeApplicationEntry[] = await fetchList("tradeApplicationDTOList", {
    url: "tradeApplications",
    query: {
      status,
      partyId,
      applicationDate: "",
      processCode: type,
      applicationId: "",
      toDate: today,
      fromDate: periodStart(duration, new Date(`${today}T00:00`)),
    },
  });
  return tradeApplicationDTOList;
}

/** An application with the form that was filled in for it: a letter of credit, a guarantee or a bill for collection. */
interface FollowedApplication {
  tradeApplicationDTO: TradeApplicationEntry;
  letterOfCredit?: LetterOfCredit;
  bankGuarantee?: Guarantee;
  bill?: Collection;
}

export const fetchApplication = (id: string): Promise<FollowedApplication> =>
  baseService.fetch(
    {
      url: "tradeApplications/{id}",
      lists: ["letterOfCredit.goods", "letterOfCredit.document", "bankGuarantee.bankGuaranteeContract", "bill.goods", "bill.document"],
    },
    { id },
  );

/**
 * The path under which drafts of a type are kept. Bills have no entry, which is why canDelete
 * refuses them.
 */
const saved = { LETTER_OF_CREDIT: "letterofcredits", BANK_GUARANTEE: "bankguarantees" } as const;

export const canDelete = ({ type, status }: TradeApplicationEntry): boolean => status === "DRAFT" && type !== "BILLS";

/** Deletes a draft. Returns true if the bank confirms that it's deleted. */
export async function deleteDraft({ type, id }: TradeApplicationEntry): Promise<boolean> {
  // Relies on canDelete having been checked: the cast hides from the compiler that a bill has no
  // path here.
  const place = saved[type as keyof typeof saved];
  const { status }: Answer<Resulting> = await baseService.remove(
    { url: `${place}/{id}`, recordUrl: `${place}/drafts/{id}`, saysResult: true },
    { id },
  );
  // An answer without a status counts as not deleted.
  return status?.result === "SUCCESSFUL";
}

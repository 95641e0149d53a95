import { unlessLate } from "@/base-models/calls/unless-late";
import { dayOf, getDate } from "@/base-models/dates";
import { fetchRecord } from "@/base-models/service-base";

/** Reads the bank's current booking date. If the bank returns none, it's today. */
export async function fetchCurrentDate(): Promise<string> {
  const day = await fetchRecord<{ valueDate?: string } | undefined>("currentDate", {
    url: "payments/currentDate",
    mockedUrl: "design-dashboard/data/liquidity-management/current-date",
  });
  return dayOf(day?.valueDate ?? getDate("ISO_DATE"));
}

/** Returns the bank's current booking date for a period to start with, or today if it can't be read in time. */
export const fetchPeriodDate = (): Promise<string> => unlessLate(fetchCurrentDate, getDate("ISO_DATE"));

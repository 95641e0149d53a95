import { dayOf, getDate } from "@/base-models/dates";
import { fetchRecord } from "@/base-models/service-base";

/** The day on which the bank books now: today, unless it says otherwise. */
export async function fetchCurrentDate(): Promise<string> {
  const day = await fetchRecord<{ valueDate?: string } | undefined>("currentDate", {
    url: "payments/currentDate",
    mockedUrl: "design-dashboard/data/liquidity-management/current-date",
  });
  return dayOf(day?.valueDate ?? getDate("ISO_DATE"));
}

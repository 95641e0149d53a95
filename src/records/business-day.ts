import { dayOf } from "@/base-models/dates";
import { fetchRecord } from "@/base-models/service-base";

/** The day on which the bank books now. */
export async function fetchCurrentDate(): Promise<string> {
  const { valueDate } = await fetchRecord<{ valueDate: string }>("currentDate", {
    url: "payments/currentDate",
    mockedUrl: "design-dashboard/data/liquidity-management/current-date",
  });
  return dayOf(valueDate);
}

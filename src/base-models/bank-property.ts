import type { CallOptions } from "./request";
import { fetchList } from "./service-base";

/** Returns what the bank has configured under a name: `bankProperty("dayoneconfig", "PORTAL_URL")`. Undefined if there is nothing. */
export async function bankProperty(category: string, property: string, how?: CallOptions): Promise<string | undefined> {
  const [found]: { propertyValue: string }[] = await fetchList(
    "configResponseList",
    { url: "configurations/base/{category}/properties/{property}", throttle: false, ...how, optional: true },
    { category, property },
  );
  return found?.propertyValue;
}

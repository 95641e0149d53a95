import type { CallOptions } from "./request";
import { fetchList } from "./service-base";

/** What the bank has configured under a name, if anything: `bankProperty("dayoneconfig", "PORTAL_URL")`. */
export async function bankProperty(category: string, property: string, how?: CallOptions): Promise<string | undefined> {
  const [found]: { propertyValue: string }[] = await fetchList(
    "configResponseList",
    { url: "configurations/base/{category}/properties/{property}", throttle: false, ...how, optional: true },
    { category, property },
  );
  return found?.propertyValue;
}

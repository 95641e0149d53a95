import { baseService } from "./service-base";

interface Configured {
  configResponseList?: { propertyValue: string }[];
}

const fetchProperty = (category: string, property: string, showMessage: boolean): Promise<Configured> =>
  baseService.fetch(
    { url: "configurations/base/{category}/properties/{property}", throttle: false, showMessage, mayLack: true },
    { category, property },
  );

/** What the bank has configured under a name, if anything: `bankProperty("dayoneconfig", "PORTAL_URL")`. */
export async function bankProperty(category: string, property: string, showMessage = true): Promise<string | undefined> {
  const { configResponseList } = await fetchProperty(category, property, showMessage);
  return configResponseList?.[0]?.propertyValue;
}

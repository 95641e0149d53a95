import { localCurrency } from "../data/market";
import { by, get } from "../server/resource";

/** The bank's days are in UTC, so there is no difference in minutes. */
const timezoneOffset = 0;

export default [
  by("anyone", get("bankConfiguration", { bankConfigurationDTO: { localCurrency: localCurrency(), region: "INDIA", timezoneOffset } })),
];

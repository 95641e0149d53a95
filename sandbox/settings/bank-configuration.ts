import { localCurrency } from "../data/market";
import { by, get } from "../server/resource";

/** The bank keeps its days by UTC: it is no minute behind it. */
const timezoneOffset = 0;

export default [
  by("anyone", get("bankConfiguration", { bankConfigurationDTO: { localCurrency: localCurrency(), region: "INDIA", timezoneOffset } })),
];

import { localCurrency } from "../data/market";
import { by, get } from "../server/resource";

export default [by("anyone", get("bankConfiguration", { bankConfigurationDTO: { localCurrency: localCurrency(), region: "INDIA" } }))];

import { localCurrency } from "../data/market";
import { by, get } from "../server/resource";

const bankConfigurationDTO = { bankCode: "BRIM", bankName: "Brimora Bank", localCurrency: localCurrency(), region: "INDIA" };

export default [by("anyone", get("bankConfiguration", { bankConfigurationDTO, ...bankConfigurationDTO }))];

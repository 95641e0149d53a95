import { by, get } from "../server/resource";

const bankConfigurationDTO = { bankCode: "BRIM", bankName: "Brimora Bank", localCurrency: "INR", region: "INDIA" };

export default [by("anyone", get("bankConfiguration", { bankConfigurationDTO, ...bankConfigurationDTO }))];

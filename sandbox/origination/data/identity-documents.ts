import { localCurrency } from "../../data/market";

const common = { PAS: "Passport", DLN: "Driver's License" };
const foreign = { USM: "Military Identity Card", MCC: "Consular Identity Card", CDL: "Canadian Driver's License" };
const indian = { PAN: "PAN Card", AAD: "Aadhaar Card", VOT: "Voter's Identity Card" };
const american = { STI: "State Identity Card", TRI: "Tribal Identity Card", MDL: "Mexican Driver's License" };

/** Documents that applicants can prove their identity with. They depend on the bank's country. */
export const identityDocuments = (): Record<string, string> =>
  localCurrency() === "USD" ? { ...common, ...american, ...foreign } : { ...indian, ...common, ...foreign };

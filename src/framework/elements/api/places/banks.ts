import { FailedCall, filledIn } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { Bank } from "@/records/banks";
import { nls } from "@/resources/nls/bank-lookup";
import { enumeration } from "../calls/enumeration";
import type { Option } from "../display/options";
import { type Bound, currentOf } from "../fields/field-state";

export interface BankCriteria {
  bankName: string;
  branchName: string;
  city: string;
  state: string;
  country: string;
}

interface Network {
  /** What it calls its codes. */
  label: string;
  search: string;
  /** The list of its banks. */
  list: string;
  /** The type of its codes, where the list has several. */
  type?: string;
  countries?: () => Promise<readonly Option[]>;
}

const inCountries = () => enumeration("country");
const abroad = () => enumeration("intCountry", "cz/v1");

export type BankNetwork = "IFSC" | "SWIFT" | "BIC" | "NCC" | "SORT";

export const networks: Record<BankNetwork, Network> = {
  IFSC: { label: nls.ifscCode, search: nls.searchIfsc, list: "domesticClearingDetails", type: "INDIA" },
  SWIFT: { label: nls.swiftCode, search: nls.searchSwift, list: "bicCodeDetails", countries: abroad },
  BIC: { label: nls.bicCode, search: nls.searchBic, list: "bicCodeDetails", countries: abroad },
  NCC: { label: nls.ncc, search: nls.searchNCC, list: "nationalClearingDetails", countries: inCountries },
  SORT: { label: nls.sortCode, search: nls.searchSort, list: "nationalClearingDetails", type: "SORTCODE", countries: inCountries },
};

/** Where a code, or a search, belongs. */
export interface BankPlace {
  network: BankNetwork;
  /** The type of the code, where that isn't the network's usual one: "NEFT", "FEDWIRE". */
  codeType?: string;
  /** The network tells of every bank whose code is like the one that is asked for. */
  tellsAlike?: boolean;
}

const placeOf = ({ network, codeType }: BankPlace) => {
  const { list, type } = networks[network];
  return { list, type: codeType ?? type };
};

/** The bank of a code. The caller says what it means that there is none. */
export function fetchBank(place: BankPlace, code: string): Promise<Bank> {
  if (place.tellsAlike) return fetchAmongAlike(place, code);
  const { list, type } = placeOf(place);
  return type
    ? baseService.fetch({ url: "financialInstitution/{list}/{type}/{code}", showMessage: false }, { list, type, code })
    : baseService.fetch({ url: "financialInstitution/{list}/{code}", showMessage: false }, { list, code });
}

async function fetchAmongAlike(place: BankPlace, code: string): Promise<Bank> {
  const { list, type } = placeOf(place);
  const { listFinancialInstitution = [] }: { listFinancialInstitution?: Bank[] } = await baseService.fetch(
    {
      url: "financialInstitution/{list}",
      query: { financialInstitutionCodeSearchType: "S", financialInstitutionCode: code, network: type ?? "" },
      showMessage: false,
    },
    { list },
  );
  const found = listFinancialInstitution.find((bank) => bank.code.toLowerCase() === code.toLowerCase());
  if (!found) throw new FailedCall(404); // as if the bank had been asked for by itself
  return found;
}

/** Finds the bank of a code that was entered, and writes the code as the bank does. What the user has changed meanwhile stays. */
export async function settleBank(place: BankPlace, code: Bound<string>, bank: Bound<Bank | null>): Promise<void> {
  const entered = currentOf(code);
  if (!entered?.trim() || currentOf(bank)?.code === entered) return;
  const found = await fetchBank(place, entered.trim().toUpperCase());
  if (currentOf(code) !== entered) return;
  bank.onChange(found);
  code.onChange(found.code); // it may be longer than what was typed
}

interface FoundBanks {
  bankDetails: Bank[];
  /** There are more than the bank answers at once. */
  hasMore?: boolean;
}

export function searchBanks(place: BankPlace, given: BankCriteria): Promise<FoundBanks> {
  const { list, type } = placeOf(place);
  const query = filledIn(given);
  return type
    ? baseService.fetch({ url: "financialInstitution/{list}/{type}", query }, { list, type })
    : baseService.fetch({ url: "financialInstitution/{list}", query }, { list });
}

import { QueryPairs } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import { nls } from "@/resources/nls/bank-lookup";
import { enumeration } from "../calls/enumeration";
import type { Option } from "../display/options";
import type { PostalAddress } from "./postal-address";

/** A bank's branch as a clearing network knows it. */
export interface Bank {
  code: string;
  name: string;
  branchName?: string;
  branchAddress: Partial<PostalAddress>;
  city?: string;
  state?: string;
  country?: string;
}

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
}

const placeOf = ({ network, codeType }: BankPlace) => {
  const { list, type } = networks[network];
  return { list, type: codeType ?? type };
};

/** The bank of a code. The caller says what it means that there is none. */
export function fetchBank(place: BankPlace, code: string): Promise<Bank> {
  const { list, type } = placeOf(place);
  return type
    ? baseService.fetch({ url: "financialInstitution/{list}/{type}/{code}", showMessage: false }, { list, type, code })
    : baseService.fetch({ url: "financialInstitution/{list}/{code}", showMessage: false }, { list, code });
}

export interface FoundBanks {
  bankDetails: Bank[];
  /** There are more than the bank answers at once. */
  hasMore?: boolean;
}

export function searchBanks(place: BankPlace, given: BankCriteria): Promise<FoundBanks> {
  const { list, type } = placeOf(place);
  const criteria = new QueryPairs(Object.entries(given).filter(([, value]) => value));
  return type
    ? baseService.fetch({ url: "financialInstitution/{list}/{type}?{criteria}" }, { list, type, criteria })
    : baseService.fetch({ url: "financialInstitution/{list}?{criteria}" }, { list, criteria });
}

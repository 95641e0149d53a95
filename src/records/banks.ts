import { type Enumerated, enumerationOf } from "@/base-models/calls/enumeration";
import { FailedCall, omitEmpty } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { PostalAddress } from "@/records/locations";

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

export type BankNetwork = "IFSC" | "SWIFT" | "BIC" | "NCC" | "SORT";

interface Directory {
  list: "domesticClearingDetails" | "bicCodeDetails" | "nationalClearingDetails";
  type?: "INDIA" | "SORTCODE" | (string & {});
}

/** The bank's directory for each network and, if that contains several types of codes, the network's type. */
const directories: Record<BankNetwork, Directory> = {
  IFSC: { list: "domesticClearingDetails", type: "INDIA" },
  SWIFT: { list: "bicCodeDetails" },
  BIC: { list: "bicCodeDetails" },
  NCC: { list: "nationalClearingDetails" },
  SORT: { list: "nationalClearingDetails", type: "SORTCODE" },
};

/** The directory in which a bank is looked up or searched. */
export interface BankPlace {
  network: BankNetwork;
  /** The type of code, e.g. `NEFT` or `FEDWIRE`. If undefined, the network's usual type is used. */
  codeType?: string;
  /** True if the bank only offers a search for codes, which also returns banks with similar ones. */
  tellsAlike?: boolean;
}

const placeOf = ({ network, codeType }: BankPlace) => {
  const { list, type } = directories[network];
  return { list, type: codeType ?? type };
};

/** Reads the bank with this code. Fails without a message if there is none: the caller explains what that means. */
export function fetchBank(place: BankPlace, code: string): Promise<Bank> {
  if (place.tellsAlike) return fetchAmongAlike(place, code);
  const { list, type } = placeOf(place);
  return type
    ? baseService.fetch({ url: "financialInstitution/{list}/{type}/{code}", showMessage: false }, { list, type, code })
    : baseService.fetch({ url: "financialInstitution/{list}/{code}", showMessage: false }, { list, code });
}

async function fetchAmongAlike(place: BankPlace, code: string): Promise<Bank> {
  const { list, type } = placeOf(place);
  const listFinancialInstitution: Bank[] = await fetchList(
    "listFinancialInstitution",
    {
      url: "financialInstitution/{list}",
      query: { financialInstitutionCodeSearchType: "S", financialInstitutionCode: code, network: type ?? "" },
      showMessage: false,
    },
    { list },
  );
  const found = listFinancialInstitution.find((bank) => bank.code.toLowerCase() === code.toLowerCase());
  if (!found) throw new FailedCall(404); // the same failure as if a single bank had been requested
  return found;
}

interface FoundBanks {
  bankDetails?: Bank[];
  /** True if there are more results than the bank returns at once. */
  hasMore?: boolean;
}

export function searchBanks(place: BankPlace, given: BankCriteria): Promise<FoundBanks> {
  const { list, type } = placeOf(place);
  const query = omitEmpty(given);
  return type
    ? baseService.fetch({ url: "financialInstitution/{list}/{type}", query }, { list, type })
    : baseService.fetch({ url: "financialInstitution/{list}", query }, { list });
}

/** Settings that apply to the whole bank. */
export interface BankConfiguration {
  localCurrency: string;
  region: string;
  /** The bank's time zone, in minutes behind UTC. */
  timezoneOffset?: number;
}

/** Reads the bank's settings. While a dashboard is being designed, the sample data is returned instead. */
export const fetchBankConfiguration = (sample?: string): Promise<BankConfiguration> =>
  fetchRecord("bankConfigurationDTO", { url: "bankConfiguration", mockedUrl: sample });

/** Lists the networks for payments to other banks in the same country. */
export const fetchDomesticNetworks = (): Promise<readonly Enumerated[]> => enumerationOf("networkType", { REGION: "INDIA" });

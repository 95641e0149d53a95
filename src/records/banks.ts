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

/** The list of a network's banks, with the type of its codes where the list has several. */
const directories: Record<BankNetwork, Directory> = {
  IFSC: { list: "domesticClearingDetails", type: "INDIA" },
  SWIFT: { list: "bicCodeDetails" },
  BIC: { list: "bicCodeDetails" },
  NCC: { list: "nationalClearingDetails" },
  SORT: { list: "nationalClearingDetails", type: "SORTCODE" },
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
  const { list, type } = directories[network];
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
  if (!found) throw new FailedCall(404); // as if the bank had been asked for by itself
  return found;
}

interface FoundBanks {
  bankDetails?: Bank[];
  /** There are more than the bank answers at once. */
  hasMore?: boolean;
}

export function searchBanks(place: BankPlace, given: BankCriteria): Promise<FoundBanks> {
  const { list, type } = placeOf(place);
  const query = omitEmpty(given);
  return type
    ? baseService.fetch({ url: "financialInstitution/{list}/{type}", query }, { list, type })
    : baseService.fetch({ url: "financialInstitution/{list}", query }, { list });
}

/** What holds for the whole bank. */
export interface BankConfiguration {
  localCurrency: string;
  region: string;
  /** The bank's clock, in minutes behind UTC. */
  timezoneOffset?: number;
}

/** In the designer's preview `sample` stands for it. */
export const fetchBankConfiguration = (sample?: string): Promise<BankConfiguration> =>
  fetchRecord("bankConfigurationDTO", { url: "bankConfiguration", mockedUrl: sample });

/** The networks by which money reaches other banks of the country. */
export const fetchDomesticNetworks = (): Promise<readonly Enumerated[]> => enumerationOf("networkType", { REGION: "INDIA" });

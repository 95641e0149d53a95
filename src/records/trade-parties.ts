import { PartialResult } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { fetchList, fetchRecord } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import type { PostalAddress } from "@/records/locations";
import { fetchOwnParty, fetchOwnRelations, type Party } from "@/records/parties";
import type { BeneficiaryUse, TradeBeneficiary } from "@/records/trade-finance";

/** Returns the address for letters to a customer, i.e. the last of the postal addresses. Undefined if there is none. */
export const applicantAddress = ({ addresses = [] }: Party): PostalAddress | undefined =>
  addresses.findLast(({ type }) => type === "PST")?.postalAddress;

type TradeCustomer = Identifier & { name: string };

/**
 * Reads the user's own company and those linked to it. If the linked ones can't be read, the result is partial and only contains
 * the user's own.
 */
export async function fetchTradeCustomers(): Promise<readonly TradeCustomer[] | PartialResult<readonly TradeCustomer[]>> {
  const relations = unlessFailed(fetchOwnRelations);
  const { id, personalDetails } = await fetchOwnParty();
  const customer = { ...id, name: personalDetails.fullName };
  const linked = await relations;
  if (!linked) return new PartialResult([customer]);
  return [customer, ...linked.map(({ relatedParty, relatedPartyName: name }) => ({ ...relatedParty, name }))];
}

/** All beneficiaries, or those that can be chosen for one kind of application. */
export async function fetchTradeBeneficiaries(use?: BeneficiaryUse): Promise<readonly TradeBeneficiary[]> {
  const beneficiaryDTOs: TradeBeneficiary[] = await fetchList("beneficiaryDTOs", { url: "beneficiaries" });
  return use ? beneficiaryDTOs.filter(({ transactionTypeMap }) => (transactionTypeMap ?? []).includes(use)) : beneficiaryDTOs;
}

export const fetchTradeBeneficiary = (beneficiaryId: string): Promise<TradeBeneficiary> =>
  fetchRecord("beneficiaryDTO", { url: "beneficiaries/{beneficiaryId}" }, { beneficiaryId });

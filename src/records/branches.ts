import { baseService, fetchList, fetchRecord } from "@/framework/base-models/service-base";
import { unlessFailed } from "@/framework/elements/api/calls/unless-failed";
import type { Branch } from "@/records/locations";

interface Cities {
  cityDTOs: { code: string; description: string }[];
}

export const fetchCities = (): Promise<Cities["cityDTOs"]> => fetchRecord("cityDTOs", { url: "locations/country/all/city" });

/** The branches of a city or, without one, all of them. */
export const fetchBranches = (city = "all"): Promise<Branch[]> =>
  fetchList("branchAddressDTO", { url: "locations/country/all/city/{city}/branchCode" }, { city });

/** One branch with its address. */
export async function fetchBranch(branchCode: string): Promise<Branch | undefined> {
  const answer: { addressDTO?: Branch[] } = await baseService.fetch({ url: "locations/branches", query: { branchCode } });
  return answer.addressDTO?.[0];
}

/** The same for who only names it, or says where it is: he does without it if it can't be read. */
export const findBranch = async (branchCode: string | null | undefined): Promise<Branch | undefined> =>
  branchCode ? unlessFailed(() => fetchBranch(branchCode)) : undefined;

/** The branches as the options of a choice. */
export const branchOptions = (branches: readonly Branch[]) => branches.map(({ id, branchName }) => ({ value: id, label: branchName }));

import { baseService, fetchList, fetchRecord } from "@/framework/base-models/service-base";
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

/** The branches as the options of a choice. */
export const branchOptions = (branches: readonly Branch[]) => branches.map(({ id, branchName }) => ({ value: id, label: branchName }));

import { baseService } from "@/framework/base-models/service-base";
import type { PostalAddress } from "./postal-address";

/** A branch of the bank. */
export interface Branch {
  id: string;
  branchName: string;
  branchAddress?: { postalAddress: PostalAddress };
}

interface Cities {
  cityDTOs: { code: string; description: string }[];
}

export async function fetchCities(): Promise<Cities["cityDTOs"]> {
  const answer: Cities = await baseService.fetch({ url: "locations/country/all/city" });
  return answer.cityDTOs;
}

/** The branches of a city or, without one, all of them. */
export async function fetchBranches(city = "all"): Promise<Branch[]> {
  const answer: { branchAddressDTO: Branch[] } = await baseService.fetch({ url: "locations/country/all/city/{city}/branchCode" }, { city });
  return answer.branchAddressDTO;
}

/** One branch with its address. */
export async function fetchBranch(branchCode: string): Promise<Branch | undefined> {
  const answer: { addressDTO: Branch[] } = await baseService.fetch({ url: "locations/branches", query: { branchCode } });
  return answer.addressDTO[0];
}

/** The branches as the options of a choice. */
export const branchOptions = (branches: readonly Branch[]) => branches.map(({ id, branchName }) => ({ value: id, label: branchName }));

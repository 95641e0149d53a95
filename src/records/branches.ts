import { unlessFailed } from "@/base-models/calls/unless-failed";
import { fetchList, fetchOnlyList } from "@/base-models/service-base";
import type { Branch, PostalAddress } from "@/records/locations";

interface Cities {
  cityDTOs: { code: string; description: string }[];
}

export const fetchCities = (): Promise<Cities["cityDTOs"]> => fetchOnlyList({ url: "locations/country/all/city" });

/** Lists the branches of a city or, without a city, all branches. The list contains names, but no addresses. */
export const fetchBranches = (city = "all"): Promise<Branch[]> =>
  fetchList("branchAddressDTO", { url: "locations/country/all/city/{city}/branchCode" }, { city });

interface PlacedBranch extends Omit<Branch, "id"> {
  id?: string;
  branchCode?: string;
  branchAddress: { postalAddress: PostalAddress & { postalCode?: string } };
}

/**
 * Converts the record of a branch. Banks call its code `id` or `branchCode`, and the postal code `zipCode` or `postalCode`. A branch
 * without an address keeps only its code and name, as nothing can be sent there.
 */
function placedBranch({ branchCode = "", id = branchCode, branchName, branchAddress }: PlacedBranch): Branch {
  if (!branchAddress) return { id, branchName };
  const { postalCode, zipCode = postalCode, ...address } = branchAddress.postalAddress;
  return { id, branchName, branchAddress: { postalAddress: { ...address, zipCode } } };
}

/** All branches with their addresses. */
export const fetchPlacedBranches = async (branchCode?: string): Promise<Branch[]> =>
  (await fetchOnlyList<PlacedBranch>({ url: "locations/branches", query: { branchCode } })).map(placedBranch);

/** One branch with its address. */
export const fetchBranch = async (branchCode: string): Promise<Branch | undefined> => (await fetchPlacedBranches(branchCode))[0];

/** Reads a branch whose name a page shows. Undefined if there is no code, or if the branch can't be read. */
export const findBranch = async (branchCode: string | null | undefined): Promise<Branch | undefined> =>
  branchCode ? unlessFailed(() => fetchBranch(branchCode)) : undefined;

/** The branches as the options of a choice. */
export const branchOptions = (branches: readonly Branch[]) => branches.map(({ id, branchName }) => ({ value: id, label: branchName }));

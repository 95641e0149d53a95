import { unlessFailed } from "@/base-models/calls/unless-failed";
import { fetchList, fetchOnlyList } from "@/base-models/service-base";
import type { Branch, PostalAddress } from "@/records/locations";

interface Cities {
  cityDTOs: { code: string; description: string }[];
}

export const fetchCities = (): Promise<Cities["cityDTOs"]> => fetchOnlyList({ url: "locations/country/all/city" });

/** The branches of a city or, without one, all of them: their names, not where they are. */
export const fetchBranches = (city = "all"): Promise<Branch[]> =>
  fetchList("branchAddressDTO", { url: "locations/country/all/city/{city}/branchCode" }, { city });

interface PlacedBranch extends Omit<Branch, "id"> {
  id?: string;
  branchCode?: string;
  branchAddress: { postalAddress: PostalAddress & { postalCode?: string } };
}

/** By either name of its code, and of its postal code. To one without an address nothing can be sent: it is only named. */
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

/** A branch that is only named on a page: nothing where it can't be read. */
export const findBranch = async (branchCode: string | null | undefined): Promise<Branch | undefined> =>
  branchCode ? unlessFailed(() => fetchBranch(branchCode)) : undefined;

/** The branches as the options of a choice. */
export const branchOptions = (branches: readonly Branch[]) => branches.map(({ id, branchName }) => ({ value: id, label: branchName }));

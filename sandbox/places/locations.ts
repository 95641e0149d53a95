/*
 * Answers the questions a customer's form asks when choosing a branch: which cities have one,
 * which branches a city has, and the full address of one or all. Everything is computed from
 * `branches` at each request, so branches that staff add or delete show up at once.
 */
import { type Branch, branches } from "../data/branches";
import { pick } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, get } from "../server/resource";

const cityOf = ({ branchAddress }: Branch) => branchAddress.postalAddress.city;

/**
 * "all" stands for every city. Otherwise the name must match exactly, including its case.
 */
const inCity = (city: string) => (city === "all" ? branches : branches.filter((branch) => cityOf(branch) === city));

/**
 * Renames `zipCode` to `postalCode` and gives the ID a second time as `branchCode`.
 */
const placed = ({ id, branchName, branchAddress: { postalAddress } }: Branch) => {
  const { zipCode: postalCode, ...address } = postalAddress;
  return { id, branchCode: id, branchName, branchAddress: { postalAddress: { ...address, postalCode } } };
};

export default by("anyone", [
  get("locations/country/all/city", () => {
    // The set drops repeated cities. Sorting works on the new array, so `branches` keeps its
    // order.
    const cities = [...new Set(branches.map(cityOf))].sort();
    return { cityDTOs: cities.map((city) => ({ code: city, description: city })) };
  }),
  get("locations/country/all/city/{city}/branchCode", ({ city }) => ({
    branchAddressDTO: inCity(city).map((branch) => pick(branch, "id", "branchName")),
  })),
  get("locations/branches", ({ query }) => {
    // A missing or empty code selects all branches.
    const code = query.get("branchCode");
    const addressDTO = code ? branches.filter(({ id }) => id === code) : branches;
    return addressDTO.length ? { addressDTO: addressDTO.map(placed) } : refuse("PERN_LOC_0001", say`There is no branch ${code}.`, 404);
  }),
]);

/*
 * Answers lookups of banks from three fixed lists, one for each kind of clearing code. Each list
 * has a search, which filters it by the query and wraps the matches in bankDetails, and a lookup
 * by code for a single bank. The lists are constants, and no route changes them.
 */
import { one, where } from "./server/records";
import { get } from "./server/resource";

interface Bank {
  /**
   * Lookups for a single bank go by this field, so it has to be unique within a list. Names
   * aren't: Northern Bank is there for Delhi and for Mumbai.
   */
  code: string;
  name: string;
  branchName: string;
  city: string;
  state: string;
  country: string;
  branchAddress: { line1: string; city: string; country: string };
}

const bank = (code: string, name: string, city: string, state: string, country: string): Bank => ({
  code,
  name,
  branchName: city,
  city,
  state,
  country,
  branchAddress: { line1: `Main Street, ${city}`, city, country },
});

/** Other banks by the code of each clearing network. */
const networks = {
  INDIA: [
    bank("NRTH0000101", "Northern Bank", "Delhi", "DL", "IN"),
    bank("NRTH0000202", "Northern Bank", "Mumbai", "MH", "IN"),
    bank("HARB0000303", "Harbour Bank", "Kochi", "KL", "IN"),
  ],
  BIC: [bank("THMSGB2LXXX", "Thames Bank", "London", "", "GB"), bank("HDSNUS33XXX", "Hudson Bank", "New York", "NY", "US")],
  NCC: [bank("021000099", "Hudson Bank", "New York", "NY", "US"), bank("200099", "Thames Bank", "London", "", "GB")],
};

const search = (banks: Bank[]) => (query: URLSearchParams) =>
  where(banks, query, "city~", "state", "country", {
    // Needed because the query says bankName where the record says name. Part of the name is
    // enough, in any case: "north" finds both branches of Northern Bank.
    bankName: ({ name }, wanted) => name.toLowerCase().includes(wanted.toLowerCase()),
    branchName: ({ branchName }, wanted) => branchName.toLowerCase().includes(wanted.toLowerCase()),
  });

/**
 * No handler reads {type}: domestic lookups use the INDIA list and national ones the NCC list,
 * whatever it is.
 */
export default [
  get("financialInstitution/bicCodeDetails", ({ query }) => ({ bankDetails: search(networks.BIC)(query) })),
  get("financialInstitution/bicCodeDetails/{code}", ({ code }) => one(networks.BIC, code, "code")),
  get("financialInstitution/domesticClearingDetails/{type}", ({ query }) => ({ bankDetails: search(networks.INDIA)(query) })),
  get("financialInstitution/domesticClearingDetails/{type}/{code}", ({ code }) => one(networks.INDIA, code, "code")),
  get("financialInstitution/nationalClearingDetails/{type}", ({ query }) => ({ bankDetails: search(networks.NCC)(query) })),
  get("financialInstitution/nationalClearingDetails/{type}/{code}", ({ code }) => one(networks.NCC, code, "code")),
];

/*
 * Looks up other banks by code or by search, in three separate networks of sample data. The routes
 * search or read one network each, while checkBankCode and checkSwiftCode let other modules refuse
 * a code that isn't listed. Nothing here changes the data.
 */
import type { Bank as AppBank } from "@/records/banks";
import { findOrRefuse, pick, where } from "../server/records";
import { refuse, say } from "../server/refusal";
import { get } from "../server/resource";

interface Bank extends AppBank {
  branchAddress: { line1: string; city: string; country: string };
}

/**
 * Derives the branch name and address from the city, so that Delhi gives "Delhi Main Branch". The
 * state may be empty.
 */
const bank = (code: string, name: string, city: string, state: string, country: string): Bank => ({
  code,
  name,
  branchName: `${city} Main Branch`,
  city,
  state,
  country,
  branchAddress: { line1: "1 Market Street", city, country },
});

/** Other banks by the kind of their code: Indian ones, SWIFT codes, and national codes of other countries. */
const networks = {
  INDIA: [
    bank("NRTH0000101", "Northern Bank", "Delhi", "Delhi", "IN"),
    bank("NRTH0000202", "Northern Bank", "Mumbai", "Maharashtra", "IN"),
    bank("HARB0000303", "Harbour Bank", "Kochi", "Kerala", "IN"),
    ...["Agra", "Ajmer", "Amritsar", "Bhopal", "Indore", "Jaipur", "Kanpur", "Lucknow", "Meerut", "Nagpur", "Patna", "Varanasi"].map(
      (city, at) => bank(`NRTH00010${at + 10}`, "Northern Bank", city, "", "IN"),
    ),
  ],
  BIC: [
    bank("THMSGB2LXXX", "Thames Bank", "London", "", "GB"),
    bank("HDSNUS33XXX", "Hudson Bank", "New York", "New York", "US"),
    bank("PARBFRPPXXX", "Seine Bank", "Paris", "", "FR"),
    bank("ANTWBEBBXXX", "Scheldt Bank", "Antwerp", "", "BE"),
  ],
  NCC: [bank("021000099", "Hudson Bank", "New York", "New York", "US"), bank("200099", "Thames Bank", "London", "", "GB")],
};

/** Refuses a SWIFT code that no bank has. */
export function checkSwiftCode(code: string | null | undefined): void {
  // A missing code passes, so callers can hand over an optional field. An empty string is still
  // looked up.
  if (code != null) checkBankCode("BIC", code);
}

/** Refuses a code that no bank has in the network. */
export function checkBankCode(network: keyof typeof networks, code: string): void {
  // Compares the whole code, including case, unlike the search by prefix below. Payouts of goals
  // to a domestic account rely on this.
  if (!networks[network].some((bank) => bank.code === code)) refuse("PERN_BIC_0001", say`There is no bank with the code ${code}.`);
}

/** The most banks that a search returns. */
const most = 10;

const search = (banks: Bank[], query: URLSearchParams) => {
  const found = where(banks, query, "branchName~", "city~", "state~", "country", {
    // The query calls it bankName but the record has it as name, so this filter needs its own
    // function.
    bankName: ({ name }, wanted) => name.toLowerCase().includes(wanted.toLowerCase()),
  });
  // hasMore tells the caller to narrow the search. Unfiltered, the 15 Indian banks give 10 and
  // true, the 4 SWIFT ones give all and false.
  return { bankDetails: found.slice(0, most), hasMore: found.length > most };
};

/** A single bank by its code. It has fewer details than the results of a search. */
const bankOf = (network: keyof typeof networks, code: string) =>
  pick(findOrRefuse(networks[network], code, "code"), "code", "name", "branchAddress");

/**
 * The clearing search with type S compares only the first 8 characters, ignoring case: NRTH0000999
 * finds NRTH0000101 and NRTH0000202, but not NRTH0001010. A network other than the three named
 * gives an empty list. The {type} in the other paths isn't read.
 */
export default [
  get("financialInstitution/bicCodeDetails", ({ query }) => search(networks.BIC, query)),
  get("financialInstitution/bicCodeDetails/{code}", ({ code }) => bankOf("BIC", code)),
  get("financialInstitution/domesticClearingDetails?financialInstitutionCodeSearchType=S", ({ query }) => ({
    listFinancialInstitution: networks.INDIA.filter(
      ({ code }) =>
        ["NEFT", "RTGS", "IMPS"].includes(query.get("network")!) &&
        code.toLowerCase().startsWith(query.get("financialInstitutionCode")!.slice(0, 8).toLowerCase()),
    ),
  })),
  get("financialInstitution/domesticClearingDetails/{type}", ({ query }) => search(networks.INDIA, query)),
  get("financialInstitution/domesticClearingDetails/{type}/{code}", ({ code }) => bankOf("INDIA", code)),
  get("financialInstitution/nationalClearingDetails/{type}", ({ query }) => search(networks.NCC, query)),
  get("financialInstitution/nationalClearingDetails/{type}/{code}", ({ code }) => bankOf("NCC", code)),
];

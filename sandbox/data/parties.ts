import type { Identifier } from "@/base-models/values";
import { refuse, say } from "../server/refusal";
import { stored } from "../server/state";
import type { Address, Party } from "./records/parties";
import type { User } from "./records/users";

export type { Address, Party };

/**
 * The keys of some accounts, by number. At a bank, an account's key isn't its number, and these samples reveal code that confuses the two.
 */
const keys = new Map([
  ["100100004122", "A4122"],
  ["100400008152", "A8152"],
  ["100130004132", "D4132"],
  ["100140004141", "D4141"],
  ["100330009031", "D9031"],
]);
const numbers = new Map([...keys].map(([number, key]) => [key, number]));

/** The number that belongs to a key, as people write and type it. */
export const numberOf = ({ value }: Pick<Identifier, "value">): string => numbers.get(value) ?? value;

/** An identifier that is shown in full, not masked. */
export const openKey = (value: string): Identifier => ({ value, displayValue: value });

/** The identifier for a number: its key, and the masked number that users see, e.g. `xxxxxxxx4121`. */
export const identifier = (number: string): Identifier => ({
  value: keys.get(number) ?? number,
  displayValue: numberOf({ value: number }).replace(/.(?=.{4})/g, "x"),
});

function party(
  number: string,
  name: string,
  birthDate: string | undefined,
  taxNumber: string,
  mobileNumber: string,
  address: Address,
): Party {
  const [firstName = "", ...rest] = name.split(" ");
  const email = `${name.toLowerCase().replace(/\W+/g, ".")}@example.com`;
  return {
    id: openKey(number),
    personalDetails: { firstName, lastName: rest.join(" "), fullName: name, birthDate, email, mobileNumber, pepStatus: "No" },
    addresses: [
      { type: "RES", postalAddress: { ...address } },
      { type: "PST", postalAddress: { ...address } },
    ],
    identifications: [
      { type: "PAN", id: taxNumber },
      { type: "PASSPORT", id: `P1${number}` },
      { type: "AADHAAR", id: `234500${number}` },
    ],
  };
}

const company = (...details: Parameters<typeof party>): Party => ({ ...party(...details), isCompany: true });

export const parties = stored(() => ({
  asha: party("000412", "Asha Verma", "1986-04-12", "ABCPV1234A", "9800000412", {
    line1: "14 Lake View Road",
    line2: "Kothrud",
    city: "Pune",
    state: "MH",
    country: "IN",
    zipCode: "411038",
  }),
  ravi: party("000527", "Ravi Menon", "1979-11-03", "ABCPM5678B", "9800000527", {
    line1: "7 Marine Drive",
    city: "Kochi",
    state: "KL",
    country: "IN",
    zipCode: "682031",
  }),
  nila: party("000613", "Nila Kapoor", "1998-07-21", "ABCPK3456E", "9800000613", {
    line1: "5 Hill View",
    city: "Delhi",
    state: "DL",
    country: "IN",
    zipCode: "110016",
  }),
  /** A customer who doesn't use internet banking yet. */
  kiran: party("000734", "Kiran Joshi", "1991-02-17", "ABCPJ7890F", "9800000734", {
    line1: "22 Temple Street",
    city: "Mumbai",
    state: "MH",
    country: "IN",
    zipCode: "400012",
  }),
  /** Has deposits of every kind. */
  tara: party("000815", "Tara Venkataraghavan Subramanian", "1962-09-08", "ABCPS8150F", "9800000815", {
    line1: "9 Sea Face Road",
    line2: "Worli",
    city: "Mumbai",
    state: "MH",
    country: "IN",
    zipCode: "400030",
  }),
  /** Lives in the United States. */
  grace: party("000951", "Grace Miller", "1988-05-23", "ABCPM9510G", "5125550151", {
    line1: "412 Pecan Street",
    city: "Austin",
    state: "TX",
    country: "US",
    zipCode: "78701",
  }),
  company: company("000900", "Sample Textiles Ltd", "1994-08-16", "AAACS9012C", "9800000900", {
    line1: "Plot 22, Industrial Estate",
    line2: "Phase 2",
    city: "Coimbatore",
    state: "TN",
    country: "IN",
    zipCode: "641021",
  }),
  /** Linked to the company, with accounts of its own. */
  dyeWorks: company("000911", "Kaveri Dye Works", "2003-05-02", "AAACK9112C", "9800000911", {
    line1: "8 River Road",
    city: "Erode",
    state: "TN",
    country: "IN",
    zipCode: "638001",
  }),
  /** Also has accounts, but isn't linked to any party yet. */
  retailer: company("000922", "Northern Retail Ltd", "2011-01-20", "AAACN9223C", "9800000922", {
    line1: "Tower B, Ring Road",
    city: "Delhi",
    state: "DL",
    country: "IN",
    zipCode: "110024",
  }),
  /** Has no preferences yet. */
  mills: company("000933", "Malwa Cotton Mills", "1978-11-09", "AAACM9334C", "9800000933", {
    line1: "Mill Gate 3",
    city: "Indore",
    state: "MP",
    country: "IN",
    zipCode: "452003",
  }),
  /** May not use the bank's channels any more. */
  exporter: company("000944", "Harbour Exports", "2016-03-30", "AAACH9445C", "9800000944", {
    line1: "17 Willingdon Island",
    city: "Kochi",
    state: "KL",
    country: "IN",
    zipCode: "682003",
  }),
  bank: party("000001", "Head Office", undefined, "AAACB0001D", "9800000001", {
    line1: "1 Fort Road",
    city: "Mumbai",
    state: "MH",
    country: "IN",
    zipCode: "400001",
  }),
}));

/** Finds a party by its ID for an administrator. A company's administrator can only open their own company. */
export function partyFor({ segment, party }: User, partyId: string): Party {
  const found = Object.values(parties).find(({ id }) => id.value === partyId);
  if (segment !== "ADMIN" && found !== party) refuse("PERN_PTY_0001", "You can only manage your own company's records.", 403);
  return found ?? refuse("PERN_PTY_0002", say`There is no party "${partyId}".`, 404);
}

/*
 * Keeps at most one nominee per account, in a stored map under the account's id, and flags the
 * account as having one. A form's data has to pass checkNominee before register stores it, so a
 * refused nominee changes nothing. The seed sends its samples down the same path, except the one
 * for a joint account, which it writes straight into the map.
 */
import { type Account, accounts } from "../../data/accounts";
import { numberOf } from "../../data/parties";
import { now, today } from "../../server/clock";
import { refuse } from "../../server/refusal";
import type { Shaped } from "../../server/shape";
import { seed, stored } from "../../server/state";
import "./deposit-samples";
import { account } from "./deposit-shapes";

const address = {
  "country?": "text",
  "state?": "text",
  "city?": "text",
  "zipCode?": "text",
  "line1?": "text",
  "line2?": "text",
  "line3?": "text",
} as const;
/** True if an address has a code for its country or state. Nominees' addresses need names: "India", not "IN". */
const isCode = ({ country = "", state = "" }: Shaped<typeof address>) => [country, state].some((place) => /^[A-Z]{2,3}$/.test(place));

const contact = { "phone?": "text", "email?": "text" } as const;

/** A nominee as forms send it. Minors need a guardian. */
export const nomineeShape = {
  "accountId?": account,
  "accountType?": "text",
  "accountModule?": "text",
  "registrationNumber?": "text",
  name: "text",
  dateOfBirth: "date",
  relation: "text",
  minor: "flag",
  address,
  ...contact,
  "guardian?": { name: "text", address, ...contact, "age?": "number", "relation?": "text" },
} as const;

export type Nominee = Shaped<typeof nomineeShape> & { registrationNumber: string };

/** The nominees of accounts, by the account's key. */
export const nominees = stored(() => new Map<string, Nominee>());

/**
 * The day a person turns 18, as text that compares in date order with today(): "2008-05-14" gives
 * "2026-05-14". A birth on 29 February can give a day that doesn't exist, such as "2026-02-29",
 * which still sorts between 28 February and 1 March.
 */
const adultAt = (birth: string) => `${Number(birth.slice(0, 4)) + 18}${birth.slice(4, 10)}`;

/** Refuses a nominee that the bank doesn't register online. */
export function checkNominee(
  { holdingPattern }: Pick<Account, "holdingPattern">,
  { dateOfBirth, guardian, address }: Shaped<typeof nomineeShape>,
): void {
  if (isCode(address) || (guardian && isCode(guardian.address))) refuse("PERN_NOM_0004", "Please enter valid address");
  if (holdingPattern === "JOINT")
    refuse("PERN_NOM_0001", "Please note the facility of register nomination online is available for singly operated account only.");
  // Age is worked out from the date of birth, not from the form's minor flag. On the 18th birthday
  // itself no guardian is needed.
  if (adultAt(dateOfBirth) > today() && !guardian)
    refuse("PERN_NOM_0003", "Please enter guardian details since date of birth of nominee is less than 18 years.");
}

export function register(owner: Account, nominee: Shaped<typeof nomineeShape>): void {
  checkNominee(owner, nominee);
  const { id, type, module } = owner;
  // A changed nominee keeps the account's first registration number. Otherwise it is N and the
  // last six characters of the account's number.
  const registrationNumber = nominees.get(id.value)?.registrationNumber ?? `N${numberOf(id).slice(-6)}`;
  // The account's own id, type and module come after the spread, so they replace whatever the form
  // sent for them.
  nominees.set(id.value, { ...nominee, accountId: id, accountType: type, accountModule: module === "RD" ? "RD" : "", registrationNumber });
  owner.nomineeRegistered = true;
}

const sample = (name: string, dateOfBirth: string, relation: string, more: object = {}) => ({
  name,
  dateOfBirth,
  relation,
  minor: false,
  address: { country: "India", state: "Maharashtra", city: "Pune", zipCode: "411038", line1: "14 Lake View Road", line2: "Kothrud" },
  phone: "9800000413",
  ...more,
});

seed(() => {
  const dev = sample("Dev Verma", "1984-02-19", "SPOUSE");
  // The birth year moves with the clock, so this nominee stays a minor and needs the guardian to
  // pass the check.
  const mira = sample("Mira Subramanian", `${now().getFullYear() - 9}-05-14`, "GRANDCHILD", {
    minor: true,
    guardian: { name: "Arun Subramanian", relation: "SON", age: 38, phone: "9800000816", address: dev.address },
  });
  for (const [number, nominee] of [
    ["100100004121", dev],
    ["100130004131", dev],
    ["100400008151", mira],
    ["100430008210", mira],
  ] as const)
    register(accounts.find(({ id }) => id.value === number)!, nominee);
  // Nominees of joint accounts can only be registered at a branch.
  const joint = accounts.find(({ id }) => id.value === "100430008213")!;
  nominees.set(joint.id.value, { ...mira, accountId: joint.id, accountType: "TRD", accountModule: "", registrationNumber: "N008213" });
  joint.nomineeRegistered = true;
});

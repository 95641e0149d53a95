/*
 * Keeps which company has registered which party, and answers who deals with whom. Each stored row
 * is one relation, read in two directions: from the company that onboarded the party, or from the
 * party that was onboarded. Rows are built from customers or from made-up outsiders, and
 * `toCounterparty` turns them into the returned form. Other modules use `nameOf` to show a party
 * by name.
 */
import type { Counterparty, CounterpartyAddress, NewCounterparty } from "@/records/supply-chain";
import { day } from "../../data/dates";
import { type Party, parties } from "../../data/parties";
import { refuse } from "../../server/refusal";
import { stored } from "../../server/state";

/** A party that a company has registered with the bank to deal with it. Parties that are customers keep their customer number. */
interface StoredCounterparty extends NewCounterparty {
  /**
   * Not unique by itself: several companies can onboard the same party. Together with
   * `onboardedBy` it identifies the relation.
   */
  nonCustomerId: string;
  onboardedBy: string;
  onboardedOn: string;
  /** True if the company no longer deals with it. */
  isClosed?: boolean;
}

/**
 * Only the first address is used, and the party must have one.
 */
const addressOf = ({ addresses: [first] }: Party): CounterpartyAddress => {
  const { line1, line2, city, country, zipCode } = first!.postalAddress;
  return { addressLine1: line1, addressLine2: line2, city, country, pin: zipCode };
};

/**
 * `since` is an offset in days, negative for the past. The time is cut off, which leaves a plain
 * date.
 */
const customer = (party: Party, onboardedBy: Party, category: string, since: number): StoredCounterparty => ({
  nonCustomerId: party.id.value,
  onboardedBy: onboardedBy.id.value,
  onboardedOn: day(since).slice(0, 10),
  category,
  cif: "Y",
  countryCode: "IN",
  email: party.personalDetails.email,
  faxNumber: null,
  industry: null,
  mobileNumber: party.personalDetails.mobileNumber,
  name: party.personalDetails.fullName,
  phoneNumber: null,
  prefferedCommMode: "Email",
  registrationNumber: `U17${party.id.value}`,
  shortName: party.personalDetails.firstName,
  taxRefNo1: null,
  taxRefNo2: party.identifications[0]!.id,
  ScfTmNcAddressMasterDTO: [addressOf(party)],
});

/**
 * Starts from the company's own row and overwrites what differs, so any field not listed here
 * keeps the company's value. The made-up data follows from the ID and the name: NC000201 gets the
 * mobile number 9800020100, and "Deccan Ginning Co" the short name "Deccan".
 */
const outsider = (
  nonCustomerId: string,
  name: string,
  category: string,
  since: number,
  address: CounterpartyAddress,
): StoredCounterparty => ({
  ...customer(parties.company, parties.company, category, since),
  nonCustomerId,
  cif: "N",
  name,
  email: `${name.toLowerCase().replace(/\W+/g, ".")}@example.com`,
  mobileNumber: `98${nonCustomerId.slice(2)}00`,
  shortName: name.split(" ")[0]!,
  registrationNumber: `U18${nonCustomerId.slice(2)}`,
  taxRefNo2: "AABCD9001E",
  ScfTmNcAddressMasterDTO: [address],
});

export const counterparties = stored((): StoredCounterparty[] => [
  customer(parties.retailer, parties.company, "LARGE", -500),
  customer(parties.mills, parties.company, "MEDIUM", -480),
  customer(parties.dyeWorks, parties.company, "SMALL", -700),
  outsider("NC000201", "Deccan Ginning Co", "SMALL", -300, {
    addressLine1: "Plot 4",
    addressLine2: "Phase 2,",
    street: "Hill Road",
    city: "Adilabad",
    country: "IN",
    pin: "504001",
  }),
  // Has no program yet.
  outsider("NC000202", "Coast Boutiques", "MICRO", -20, { addressLine1: "3 Beach Road", city: "Kochi", country: "IN", pin: "682001" }),
  {
    ...outsider("NC000203", "Bombay Dye Mart", "MICRO", -900, {
      addressLine1: "7 Mill Lane",
      city: "Mumbai",
      country: "IN",
      pin: "400012",
    }),
    isClosed: true,
  },
  customer(parties.company, parties.retailer, "LARGE", -410),
]);

/**
 * Looks among the counterparties first, since outsiders aren't in `parties`, and closed ones are
 * found too. An ID that is known nowhere is returned as it is.
 */
export const nameOf = (partyId: string): string =>
  counterparties.find(({ nonCustomerId }) => nonCustomerId === partyId)?.name ??
  Object.values(parties).find(({ id }) => id.value === partyId)?.personalDetails.fullName ??
  partyId;

/**
 * `onboardedBy` and `isClosed` are taken out so that they don't reach the response. Without
 * anchors, the entry isn't a viewer and its list of anchors is empty.
 */
const toCounterparty = ({ onboardedBy: _, isClosed, ...entry }: StoredCounterparty, anchors: string[] = []): Counterparty => ({
  ...entry,
  viewer: anchors.length > 0,
  ScfTmNcRequestMasterDTO: anchors.map((anchorId) => ({ anchorId, anchorName: nameOf(anchorId) })),
  status: isClosed ? "Closed" : "Active",
  kycStatus: entry.cif === "Y" ? "Verified" : "Pending",
  isdCode: entry.countryCode === "IN" ? "91" : undefined,
});

/** With `A`, the parties that a company has onboarded. With `C`, the company itself with those that have onboarded it. Otherwise, both. */
export function counterpartiesOf(partyId: string, relation: string | null, withClosed = false): Counterparty[] {
  const own = counterparties
    .filter(({ onboardedBy, isClosed }) => onboardedBy === partyId && (withClosed || !isClosed))
    .map((entry) => toCounterparty(entry));
  const asOther = counterparties.filter(({ nonCustomerId }) => nonCustomerId === partyId);
  // However many companies have onboarded the party, it's returned once, made from its first row,
  // with all of them as anchors. If nobody has, the list is empty.
  const anchors = asOther.slice(0, 1).map((entry) =>
    toCounterparty(
      entry,
      asOther.map(({ onboardedBy }) => onboardedBy),
    ),
  );
  // A missing or unknown relation finds no entry here and therefore gets both lists.
  return { A: own, C: anchors }[relation ?? ""] ?? [...own, ...anchors];
}

/** Finds a party that has onboarded the company or was onboarded by it. Refused if there is no such party. */
export function associated(partyId: string, wanted: string): Counterparty {
  const own = counterparties.find(({ onboardedBy, nonCustomerId }) => onboardedBy === partyId && nonCustomerId === wanted);
  if (own) return toCounterparty(own);
  // The same relation in the other direction: here the wanted party is the one that did the
  // onboarding.
  const anchor = counterparties.some(({ onboardedBy, nonCustomerId }) => onboardedBy === wanted && nonCustomerId === partyId);
  const party = Object.values(parties).find(({ id }) => id.value === wanted);
  // An anchor has no row of its own in this relation, so its data must come from `parties`.
  if (!anchor || !party) refuse("PERN_SCF_0001", "You don't have access to this party.", 404);
  // Built for this response only and not stored. The party stands in as its own onboarder, which
  // `toCounterparty` drops again.
  return toCounterparty(customer(party, party, "LARGE", -900));
}

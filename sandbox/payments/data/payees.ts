import type { Amount, Identifier } from "@/base-models/values";
import type { Payee as AppPayee, PayeeGroup as AppPayeeGroup } from "@/records/payees";
import { accountNumbered, accounts } from "../../data/accounts";
import { branches } from "../../data/branches";
import { portraits } from "../../data/contents";
import { day } from "../../data/dates";
import { countedIn } from "../../data/forex";
import { local, localCurrency } from "../../data/market";
import type { Address } from "../../data/parties";
import type { User } from "../../data/users";
import { now, today } from "../../server/clock";
import { digits } from "../../server/digits";
import { refuse, say } from "../../server/refusal";
import { stored } from "../../server/state";
import { mayAdd } from "./payee-restrictions";

export type PayeeType = "INTERNAL" | "DOMESTIC" | "INTERNATIONAL" | "DEMANDDRAFT" | "PEERTOPEER" | "VPA";

/** One way of paying a person or firm. Members that a type doesn't need are missing. */
export interface Payee extends AppPayee {
  /** `INI` until the payee is confirmed and, if a maker has added it, approved. Only confirmed payees are listed and paid. */
  status: "ACT" | "INI";
  accessType: "SHARED" | "NONSHARED";
  createdBy: string;
  creatorName: Pick<User, "firstName" | "lastName">;
  /** When it was confirmed or its account last changed. The cooling period starts then. */
  activeSince: string;
  /** When it was first confirmed. */
  addedOn?: string;
  /** When its account was last replaced by another one. */
  movedOn?: string;
  /** Payments to it since the sandbox was started, in the bank's own currency. */
  paid: { at: string; amount: number }[];
  bankDetails?: { code: string; codeType?: string; name: string; city: string; country: string; address?: string };
  domesticPayeeType?: "INDIA";
  mobileNo?: string;
  mmid?: string;
  address?: Partial<Address>;
  /** Delivery details for drafts. */
  delivery?: { mode: string; address?: Partial<Address>; branchCode?: string };
  /** The limits that the customer has set for this payee. Changes apply from the next day. */
  limits?: PayeeLimits & { next?: PayeeLimits & { effectiveDate: string } };
}

export interface PayeeLimits {
  daily?: Amount;
  monthly?: Amount;
}

/** A person or firm, with each way of paying it. */
export interface PayeeGroup extends Omit<AppPayeeGroup, "listPayees"> {
  /** The party whose payee it is. */
  ownerId: string;
}

/** The account number of payees who are paid by mobile number and MMID. */
export const byMobile = "000000000000";

/** The branch that has this account, in the form of a payee's bank. */
export function branchOf(accountNumber: string) {
  const { id, branchAddress } = branches.find((branch) => accountNumber.startsWith(branch.id)) ?? branches[0]!;
  return { code: `BRIM000${id}`, name: "Brimora Bank", city: branchAddress.postalAddress.city, country: "IN" };
}

const northern = { code: "NRTH0000101", name: "Northern Bank", city: "Delhi", country: "IN" };
const harbour = { code: "HARB0000303", name: "Harbour Bank", city: "Kochi", country: "IN" };
const thames = { code: "THMSGB2LXXX", name: "Thames Bank", city: "London", country: "GB" };
const hudson = { code: "HDSNUS33XXX", name: "Hudson Bank", city: "New York", country: "US" };

type Way = Partial<Payee> & Pick<Payee, "payeeType">;
const internal = (accountNumber: string): Way => ({ payeeType: "INTERNAL", accountNumber, bankDetails: branchOf(accountNumber) });
const domestic = (accountNumber: string, bankDetails = northern): Way => ({
  payeeType: "DOMESTIC",
  domesticPayeeType: "INDIA",
  accountNumber,
  accountType: "SAVINGS",
  network: "NEFT",
  bankDetails,
});
const mobile = (mobileNo: string, mmid: string): Way => ({
  payeeType: "DOMESTIC",
  domesticPayeeType: "INDIA",
  accountNumber: byMobile,
  network: "IMPS",
  mobileNo,
  mmid,
});
const abroad = (accountNumber: string, bankDetails: typeof thames): Way => ({
  payeeType: "INTERNATIONAL",
  accountNumber,
  network: "SWI",
  bankDetails,
  address: { line1: "1 High Street", city: bankDetails.city, country: bankDetails.country },
});
const draft = (payAtCity: string, payAtCountry?: string): Way => ({
  payeeType: "DEMANDDRAFT",
  demandDraftPayeeType: payAtCountry ? "INT" : "DOM",
  payAtCity,
  payAtCountry,
  delivery: { mode: "BRN", branchCode: "1001", address: { ...branches[0]!.branchAddress.postalAddress } },
});

const people = {
  retail: { ownerId: "000412", firstName: "Asha", lastName: "Verma" },
  careful: { ownerId: "000527", firstName: "Ravi", lastName: "Menon" },
  maker: { ownerId: "000900", firstName: "Meera", lastName: "Iyer" },
  approver: { ownerId: "000900", firstName: "Arjun", lastName: "Rao" },
};
type Creator = keyof typeof people;

const samples = (): [groupId: string, by: Creator, name: string, ways: Way[], photo?: Identifier][] => {
  const ravi = accounts.find(({ partyName }) => partyName === "Ravi Menon")!.id.value;
  return [
    ["700", "retail", "Ravi Menon", [internal(ravi), { ...mobile("9800000527", "9210527"), nickName: "Ravi by mobile" }], portraits.blue],
    ["701", "retail", "Nila Kapoor", [{ ...domestic("330011223344"), contentId: portraits.sand }]],
    ["702", "retail", "Tom Hill", [abroad("GB00THMS12345678", thames)]],
    [
      "703",
      "retail",
      "Venkatanarasimharajuvaripeta Raghunathan and Daughters Jewellers",
      [domestic("440011223344", harbour), draft("Pune")],
    ],
    ["704", "retail", "Suresh Pillai", [mobile("9800000801", "9220801")]],
    ["705", "retail", "Oakfield College", [draft("London", "GB"), abroad("GB00THMS87654321", thames)]],
    [
      "706",
      "retail",
      "Leela Thomas",
      [
        { payeeType: "PEERTOPEER", transferMode: "EMAIL", transferValue: "leela.thomas@example.com" },
        { payeeType: "PEERTOPEER", transferMode: "MOBILE", transferValue: "9800000802", nickName: "Leela mobile" },
      ],
    ],
    ["707", "retail", "Corner Bakery", [{ payeeType: "VPA", vpaId: "cornerbakery@HollinBank" }]],
    ["708", "retail", "Added Just Now", [{ ...domestic("550011223344"), activeSince: day(-1 / 24) }]],
    ["709", "retail", "Added This Morning", [{ ...domestic("550011223355"), activeSince: day(-6 / 24) }]],
    ["720", "careful", "Asha Verma", [internal("100100004121")]],
    ["721", "careful", "Harbour Stores", [domestic("660011223344", harbour)]],
    ["710", "maker", "Cotton Mills", [domestic("330055667788")]],
    ["711", "maker", "Dye Works", [domestic("330099887766")]],
    ["712", "maker", "Nila Kapoor", [{ ...internal("100500006131"), accessType: "NONSHARED" }]],
    ["713", "approver", "Board Room Caterers", [{ ...domestic("330099880000"), accessType: "NONSHARED" }]],
    ["714", "maker", "Loom Repairs", [mobile("9800000803", "9230803")]],
    ["715", "maker", "Hudson Fibres", [abroad("US0011223344", hudson)]],
    // Three that can be paid together on one page.
    ["716", "maker", "Northern Retail Ltd", [internal("100500009221")]],
    ["717", "maker", "Malwa Cotton Mills", [internal("100400009331")]],
    ["718", "maker", "Harbour Exports", [internal("100200009441")]],
  ];
};

/** Payees are numbered after their group: those of group `701` are `7011`, `7012` and so on. */
export const payees = stored((): Payee[] =>
  samples().flatMap(([groupId, by, name, ways]) =>
    ways.map((way, index) => ({
      id: `${groupId}${index + 1}`,
      groupId,
      payeeName: name,
      nickName: name,
      accountName: way.accountNumber && name,
      status: "ACT",
      accessType: "SHARED",
      createdBy: by,
      creatorName: { firstName: people[by].firstName, lastName: people[by].lastName },
      activeSince: day(-90),
      paid: [],
      ...way,
    })),
  ),
);

export const payeeGroups = stored((): PayeeGroup[] =>
  samples().map(([groupId, by, name, , contentId]) => ({ groupId, name, ownerId: people[by].ownerId, contentId })),
);

export const payeeGroupsOf = ({ party }: User): PayeeGroup[] => payeeGroups.filter(({ ownerId }) => ownerId === party.id.value);

/** The payees that a user can see, including unconfirmed ones: all of their party, except those that other users keep to themselves. */
export const payeesOf = (user: User): Payee[] => {
  const groups = new Set(payeeGroupsOf(user).map(({ groupId }) => groupId));
  return payees.filter((payee) => groups.has(payee.groupId) && (payee.accessType === "SHARED" || payee.createdBy === user.userName));
};

/** One of the user's own payees; any other is refused. */
export const payeeOf = (user: User, id: string): Payee =>
  payeesOf(user).find((payee) => payee.id === id) ?? refuse("PERN_PY_0001", "This beneficiary isn't one of yours.", 404);

/** Identifies who is paid, whatever the payee is called. */
export const targetOf = ({ payeeType, accountNumber, bankDetails, mobileNo, mmid, transferValue, vpaId }: Partial<Payee>) =>
  [payeeType, accountNumber, bankDetails?.code, mobileNo, mmid, transferValue, vpaId].join(" ");

/** The part of an order that says who is paid: a saved payee or a one-time beneficiary. */
export const orderTo = ({ accountNumber, bankDetails, mobileNo, ...payee }: Partial<Payee> & Pick<Payee, "payeeName">) => ({
  payeeNickName: payee.nickName,
  payeeAccountName: payee.accountName ?? payee.payeeName,
  /** Payees who are paid by mobile number show that in place of an account. */
  creditAccountId: accountNumber ? { value: accountNumber, displayValue: mobileNo ?? accountNumber } : undefined,
  bankDetails,
  otherDetails: {
    address: payee.address,
    mobileNo,
    mmid: payee.mmid,
    transferMode: payee.transferMode,
    transferValue: payee.transferValue,
    payAtCity: payee.payAtCity,
    payAtCountry: payee.payAtCountry,
  },
});

/** Refuses a payee that the user already has, whose account doesn't exist, or who would be one too many today. */
export function checkNew(user: User, fields: PayeeFields, itself?: Payee): void {
  const others = payeesOf(user).filter((payee) => payee !== itself && payee.status === "ACT");
  if (others.some(({ nickName, payeeType }) => payeeType === fields.payeeType && nickName === fields.nickName))
    refuse("PERN_PY_0024", "You already have a beneficiary with this name.");
  if (fields.payeeType !== "DEMANDDRAFT" && others.some((payee) => targetOf(payee) === targetOf({ ...itself, ...fields })))
    refuse("PERN_PY_0031", "You have already added this beneficiary.");
  if (itself?.status !== "ACT") {
    const midnight = now().setHours(0, 0, 0, 0);
    const added = payees.filter(({ createdBy, addedOn }) => createdBy === user.userName && addedOn && Date.parse(addedOn) >= midnight);
    if (!mayAdd(user, fields, added)) refuse("PERN_PY_0037", "You've reached the maximum number of new beneficiaries for today.");
  }
  const named = accountNumbered(fields.accountNumber);
  if (fields.payeeType === "INTERNAL" && (named?.type !== "CSA" || named.status === "CLOSED"))
    refuse("PERN_PY_0036", "The bank has no such account.");
}

/** The data that is sent when a payee is added. */
export type PayeeFields = Partial<Payee> & Pick<Payee, "payeeType" | "payeeName" | "nickName">;

export function addGroup({ party }: User, name: string, contentId?: Identifier): PayeeGroup {
  const group = { groupId: digits(8), name, ownerId: party.id.value, contentId };
  payeeGroups.push(group);
  return group;
}

/** Stores a new payee. It can't be used until it's confirmed. */
export function addPayee(user: User, groupId: string, fields: PayeeFields): Payee {
  checkNew(user, fields);
  const payee: Payee = {
    accessType: "SHARED",
    ...fields,
    id: digits(8),
    groupId,
    status: "INI",
    createdBy: user.userName,
    creatorName: { firstName: user.firstName, lastName: user.lastName },
    activeSince: now().toISOString(),
    paid: [],
  };
  payees.push(payee);
  return payee;
}

const hours = (count: number) => ({ days: Math.floor(count / 24), hours: count % 24, minutes: 0, seconds: 0 });

/** How much can be sent to a new payee at first, by the time since it was confirmed. */
export const coolingPeriod = () => [
  { startDuration: hours(0), endDuration: hours(4), amount: local(0) },
  { startDuration: hours(4), endDuration: hours(24), amount: local(50_000) },
];

const paidSince = ({ paid }: Payee, time: number) => paid.reduce((sum, { at, amount }) => (Date.parse(at) >= time ? sum + amount : sum), 0);

const counted = (amount: Amount) => countedIn(localCurrency(), amount);

/** How much can still be sent to a payee in its cooling period, in the bank's own currency. Infinite afterwards. */
export function payableNow(payee: Payee, slots = coolingPeriod()): number {
  const age = (now().getTime() - Date.parse(payee.activeSince)) / 3_600_000;
  const slot = slots.find(({ endDuration: { days, hours, minutes } }) => age < days * 24 + hours + minutes / 60);
  return slot ? Math.max(0, counted(slot.amount) - paidSince(payee, Date.parse(payee.activeSince))) : Number.POSITIVE_INFINITY;
}

/** The customer's own limits for a payee as they apply today. */
export function limitsOf(payee: Payee): NonNullable<Payee["limits"]> {
  const { next, ...limits } = payee.limits ?? {};
  if (next && next.effectiveDate <= today()) payee.limits = { daily: next.daily, monthly: next.monthly };
  return payee.limits ?? limits;
}

/** Refuses a payment that this payee can't be sent now. */
export function checkPayee(payee: Payee, payment: Amount): void {
  if (payee.status !== "ACT") refuse("PERN_PY_0002", "This beneficiary isn't confirmed yet.");
  const amount = counted(payment);
  const most = payableNow(payee);
  if (amount > most)
    refuse(
      "PERN_PY_0003",
      most
        ? say`For one day after you add or change a beneficiary, there is a lower limit. You can send ${`${localCurrency()} ${most}`} more.`
        : "This beneficiary was just added or changed, and can't be paid yet.",
    );
  const { daily, monthly } = limitsOf(payee);
  const present = now();
  if (daily && paidSince(payee, new Date(present).setHours(0, 0, 0, 0)) + amount > counted(daily))
    refuse("PERN_PY_0006", "This is above your daily limit for this beneficiary.");
  if (monthly && paidSince(payee, new Date(present.getFullYear(), present.getMonth()).getTime()) + amount > counted(monthly))
    refuse("PERN_PY_0006", "This is above your monthly limit for this beneficiary.");
}

/** Notes what was sent to a payee. */
export function notePaid({ paid }: Payee, amount: Amount): void {
  paid.push({ at: now().toISOString(), amount: counted(amount) });
}
